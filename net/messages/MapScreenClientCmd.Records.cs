/*
 * Defines the records that map messages embed, singly or in lists: characters, players, buildings,
 * pets, objects and traps. They derive from WireRecord, some through a chain in which a later
 * class adds a position to the fields it inherits, as from stNpcData over stMapNpcData to
 * stMapNpcDataPos. A field added to a base record thus changes the layout of its descendants and
 * of the messages that hold them. The CopyData methods update an existing record in place through
 * Wire.Copy.
 */
using static Orvelund.Net.DefineClientCmd;

namespace Orvelund.Net;

// What these messages carry.
public static partial class MapScreenClientCmd
{
    /// <summary>Somebody whom the server plays.</summary>
    public class stNpcData : WireRecord
    {
        public uint dwMapNpcDataPosition, dwNpcDataID;
        public ushort movespeed, attackspeed, byDirect;
        public byte level, campID;
        public uint defType;
        public ushort forceAvatar, pic, forceCard;
        public uint hp, maxhp;
        public byte fuctionBit, country;
    }

    public class stMapNpcData : stNpcData;
    /// <summary>
    /// Inherits all that stNpcData declares. It is used alone in the messages that add one NPC and
    /// as the list element of stMapDataMapScreenMobileClientCmd, so its layout is shared by both.
    /// </summary>
    public sealed class stMapNpcDataPos : stMapNpcData { public uint x, y; public ushort byDir; }

    /// <summary>A player on the map.</summary>
    public class stUserMobileData : WireRecord
    {
        public uint dwUserTempID;
        [Wide(NAME_SIZE_MAX)] public string username = "";
        public ushort dwBodyID;
        public byte dwCardQuality, dwCardStar;
        public ushort movespeed;
        public byte country, level, campID;
        public uint hp, maxhp, mp, maxmp, shieldhp;
        public byte pkMode, vip;
        public uint memberSkillID, npcFlag, driverSkillID;
        public byte[] countryPower = new byte[4];
        /// <summary>
        /// These lengths are fixed and no count is declared with them. The 24 matches attr in
        /// stUserChangeAttributeMapScreenClientCmd, so the two have to change together.
        /// </summary>
        public int[] tankAttribute = new int[24], equipType = new int[11];

        /// <summary>All but the energy, which only its owner knows.</summary>
        public void CopyData(stUserMobileData other) => Wire.Copy(other, this, nameof(mp), nameof(maxmp));
    }

    public class stMapUserMobileData : stUserMobileData;

    public sealed class stMapUserMobileDataPos : stMapUserMobileData
    {
        public uint x, y;
        public ushort byDir;
        public uint gunDirect;

        /// <summary>
        /// An overload, not an override: the declared type of the argument picks it, and an
        /// argument declared as stUserMobileData picks the inherited one. Both name mp and maxmp as
        /// exceptions, so a receiver with mp 40 still has 40 after copying from a record with mp 0.
        /// </summary>
        public void CopyData(stMapUserMobileDataPos other) => Wire.Copy(other, this, nameof(mp), nameof(maxmp));
    }

    /// <summary>How somebody looks.</summary>
    public sealed class stMapUserSculpt : WireRecord
    {
        public uint dwHorseID, dwHairID, dwBodyID, dwCardQuality, dwCardStar;

        /// <summary>
        /// No field names are given as exceptions, so unlike the player copies this one replaces
        /// the whole look.
        /// </summary>
        public void CopyData(stMapUserSculpt other) => Wire.Copy(other, this);
    }

    /// <summary>A building.</summary>
    public class stMapBuildingData : WireRecord
    {
        public uint dwMapBuildingTempID, dwBuildingDataID, x, y, dwContract;
        [Wide(NAME_SIZE_MAX)] public string pstrName = "", pstrUserName = "";
    }

    /// <summary>A pet.</summary>
    public sealed class stMapPetData : WireRecord
    {
        public uint tempID;
        [Wide(NAME_SIZE_MAX)] public string name = "";
        public byte masterType;
        public uint masterID;
        [Wide(NAME_SIZE_MAX)] public string masterName = "";
        public byte pet_type;
    }

    /// <summary>Something that lies on a map or stands there to be used.</summary>
    public sealed class stMapObjectData : WireRecord
    {
        public uint dwMapObjectTempID, dwObjectID, x, y, dir, wdNumber, dwOwner;
        public byte pickRange, pickType;
        public uint pickTag;
    }

    /// <summary>A trap.</summary>
    public sealed class stMapZoneDynData : WireRecord
    {
        public uint zoneDynTempId, zoneDynDataId;
        public byte trigger_state;
        public uint x, y, dir;
    }

    /// <summary>How many records of which kind follow.</summary>
    public sealed class MapData_ItemHeader : WireRecord { public ushort size; public byte type; }

    public sealed class stNpcTempID : WireRecord { public uint dwTempID; }
    public sealed class stNpcPosition : WireRecord { public uint dwTempID, x, y; public ushort byDir; }
    public sealed class stSimpleUserInfo : WireRecord { public uint dwUserTempID; [Wide(NAME_SIZE_MAX)] public string name = ""; }
    public sealed class stSkillStartTime : WireRecord { public uint tempid, skillid, seq; public ulong starttime; }
    public sealed class stCaveData : WireRecord { public byte type; public ushort value; }
    /// <summary>
    /// The base already has x and y, so a building carries two pairs of coordinates. The added pair
    /// needs its own names, as a second x and y would hide the inherited ones.
    /// </summary>
    public sealed class stMapBuildingDataPos : stMapBuildingData { public uint posX, posY; public ushort byDir; }
}
