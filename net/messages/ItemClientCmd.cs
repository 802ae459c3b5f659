/*
 * Defines the item data that other message families share, from a bare id with an amount up to the
 * full description of an item. stItemInfo and t_MObject derive from WireRecord, and stItemInfo
 * fills the box contents in the country family. The other classes are plain holders that refer to
 * one another: EquipedObject to a t_Object, and t_Object and stObjLocInfo to a stObjectLocation.
 * Those references start as null, so check them before following them. Apart from
 * stObjectLocation, which has accessors and constructors, the classes consist of fields alone.
 */
namespace Orvelund.Net;

/// <summary>The items that messages of several families carry.</summary>
public static partial class ItemClientCmd
{
    /// <summary>
    /// The type 21 is the value of ItemType_Arrow in enumItemType; the other constants are ids of
    /// single items, so they are not to be compared with a type.
    /// </summary>
    public const int BOW_ARROW_ITEM_TYPE = 21, BOW_ARROW_ITEM_ID = 660, CROSSBOW_ARROW_ITEM_ID = 661, CANNOT_SELL_ARROW_ID = 800, LARGE_AMMOUNT_ARROW_ID = 801;
    public const int MAX_EQUIP_RANDOM_ATTRIBUTE = 5;

    /// <summary>So many of an item.</summary>
    public sealed class stItemInfo : WireRecord { public ushort item; public uint num; }

    /// <summary>An item as the lists of a player carry it.</summary>
    public sealed class t_MObject : WireRecord
    {
        /// <summary>
        /// All three are uint, including qwThisID, and t_Object uses the same width for it, so the
        /// ids can be compared without a cast.
        /// </summary>
        public uint qwThisID, dwObjectID, dwNum;
        /// <summary>
        /// Starts as five zeros, so indexes 0 to 4 can be read at once. The length follows the
        /// constant, and changing that changes the size of the array in each t_MObject.
        /// </summary>
        public uint[] randomAttr = new uint[MAX_EQUIP_RANDOM_ATTRIBUTE];
        public uint equipScore;
    }

    /// <summary>Where an item lies; a new one lies nowhere.</summary>
    public sealed class stObjectLocation(uint location, uint table, ushort _x, ushort _y)
    {
        public uint dwLocation = location, dwTableID = table;
        public ushort x = _x, y = _y;

        /// <summary>
        /// Nowhere is written as the highest value of each type: 4294967295 for location and table,
        /// 65535 for x and y. Zero is therefore an ordinary position, and a test for an unplaced
        /// item has to compare with MaxValue.
        /// </summary>
        public stObjectLocation() : this(uint.MaxValue, uint.MaxValue, ushort.MaxValue, ushort.MaxValue) { }
        /// <summary>
        /// Copies the four values into a new object. Assigning the reference would share one
        /// location, so that tab(5) on one item would move the other too. A null argument throws a
        /// NullReferenceException.
        /// </summary>
        public stObjectLocation(stObjectLocation other) : this(other.dwLocation, other.dwTableID, other.x, other.y) { }
        public uint loc() => dwLocation;
        public uint tab() => dwTableID;
        /// <summary>
        /// Changes the table and leaves location, x and y as they were, so moving an item to
        /// another place in that table means setting x and y as well.
        /// </summary>
        public void tab(uint table) => dwTableID = table;
        public ushort xpos() => x;
        public ushort ypos() => y;
    }

    /// <summary>
    /// dst is null until a caller sets it, which is different from a new stObjectLocation, whose
    /// fields hold the values for nowhere.
    /// </summary>
    public sealed class stObjLocInfo { public uint qwThisID; public stObjectLocation? dst; }
    public sealed class stItemCDInfo { public ushort id; public uint lastTime; }

    /// <summary>Up to four places of equipment and their levels; 255 stands for none.</summary>
    public sealed class stEquipLevelInfo { public byte[] pos = [255, 255, 255, 255]; public ushort[] poslevel = new ushort[4]; }

    /// <summary>
    /// info is null until set. Once there, its pos and poslevel both have four elements, and a
    /// place whose pos is 255 is unused whatever poslevel says at that index.
    /// </summary>
    public sealed class stEquipInfo { public uint item; public stEquipLevelInfo? info; }
    public sealed class EquipedObject { public byte byWhere; public t_Object? m_object; }

    /// <summary>A mount.</summary>
    public sealed class t_HorseData
    {
        public uint id;
        public string name = "";
        public uint lv;
        public ushort str, intel, dex, men, con, speed;
        public byte pdam, pdef, mdam, mdef;
        public ushort maxhp, maxmp;
        public uint callTime;
        /// <summary>
        /// A new mount starts as HORSE_STATE_PUTUP, the member with the value 0.
        /// </summary>
        public horseState state;
        public ushort poisonRes, lullRes, faintRes, chaosRes, freezeRes, petrifyRes, blindRes, slowRes;
        public uint horseid;
    }

    /// <summary>How often a blow drains, and how much.</summary>
    public sealed class leech { public ushort odds, effect; }

    /// <summary>An item with all that it could do.</summary>
    public sealed class t_Object
    {
        public uint qwThisID, dwObjectID;
        public string strName = "";
        /// <summary>
        /// Null at first, like fiveset, socket, hpleech and mpleech in this class, whereas strName
        /// and maker start as empty strings.
        /// </summary>
        public stObjectLocation? pos;
        public uint dwNum;
        public byte upgrade, kind;
        public ushort needlevel, maxlevel, auctiontype;
        public ushort[]? fiveset;
        public ushort dur, maxdur;
        public uint[]? socket;
        public uint buyprice, sellprice;
        public byte curtype;
        public ushort dtid;
        public uint dtime;
        public string maker = "";
        public uint color;
        public byte bind;
        public ushort str, inte, dex, spi, con, fivetype, fivepoint, durpoint, dursecond;
        public uint maxhp, maxmp, maxsp, pdamage, maxpdamage, mdamage, maxmdamage, pdefence, mdefence;
        /// <summary>
        /// All ushort, so none of these can hold a negative number. Subtracting two of them gives
        /// an int in C#, and an unchecked cast of -1 back to ushort becomes 65535.
        /// </summary>
        public ushort akspeed, mvspeed, atrating, akdodge, hpr, mpr, spr, poisondef, lulldef, reeldef, evildef, bitedef, chaosdef, colddef,
            petrifydef, blinddef, stabledef, slowdef, luredef, skillid, skillpoint, kindskillpoint, poison, lull, reel, evil, bite, chaos,
            cold, petrify, blind, stable, slow, lure;
        public leech? hpleech, mpleech;
        public ushort hptomp, incgold, doublexp, mf, dpddam, dmddam, bdam, rdam;
        public uint addhp, addmp, pdam, pdef, mdam, mdef;
        public ushort maxhprate, maxmprate, pdamrate, mdamrate, pdefrate, mdefrate, totalmaxhprate, totalmaxmprate, totalpdamrate,
            totalmdamrate, totalpdefrate, totalmdefrate, bang, bangdamage, twodefence, fatalrate, hitRecovery, xiXue, alldef, eqadd,
            ignorepdef, ignoremdef, bangdef, npcdamage;
        public uint realdam, realdef;
        public ushort activeSkill;
        public byte activeSkillLevel;
    }
}
