/*
 * Checks how rows of the older tables are read from bytes, and how the small texts inside them are
 * taken apart. Every kind of row is first written empty and loaded again to compare its length
 * with a fixed list; a few kinds are then loaded from hand-written hex to check single fields.
 * Numbers stand with their lowest byte first and texts fill fields of fixed length, so one wrong
 * width shifts everything after it. The last cases feed in damaged data and look at what is kept,
 * skipped or logged.
 */
using System.Numerics;
using Orvelund.Game;
using Orvelund.Game.ByteRows;
using Orvelund.Net;
using Xunit;
using static Orvelund.Tests.TestServer;

namespace Orvelund.Tests;

/// <summary>Rows of the older tables are exactly the bytes that old files hold.</summary>
public class RowTests
{
    /// <summary>
    /// Name and length in bytes of each kind of row. A new subclass of ByteRow needs an entry here.
    /// There is no semicolon after the last one, because the empty piece behind it would have no
    /// length to read.
    /// </summary>
    const string cSizes = """
        AdvertAct 166; AllEffectRecord 140; AwardRecord 402; BuffBase 222; CaveDataRecord 272; CreateRoleRecord 13;
        EquipRandomAttributeRecord 260; EquipStrengthenRecord 400; EquipmentDataRecord 1048; EquipmentRecord 280; Fashion 352;
        FightScoreRecord 36; HordItem 372; InitObjRecord 538; ItemRecord 154; NewGuideTableRecord 918; Notification 548; NpcDialogRecord 9;
        NpcEventRecord 1100; NpcRecord 138; OpenFunctionRecord 12; PendantRecord 540; RankingAwardRecord 8; RewardpropertyRecord 284;
        RoleInfoRecord 176; RolePropertyRecord 60; RoleRecord 780; SelectRoleRecord 2841; ShareRecord 264; ShenQiParamRecord 20;
        TankMapObj 12; TankUniversalAudioTable 265; UpgradeExpRecord 24; VipTili 40;
        SkillBaseRecord 2531; SkillConfigRecord 520; SkillEvtAniRecord 12; SkillEvtCtrlRecord 20; SkillEvtDamageRecord 212;
        SkillEvtEffectRecord 449; SkillEvtSoundRecord 8; SkillUpRecord 20
        """;

    [Fact]
    public void Every_row_fills_its_bytes_and_begins_with_its_number()
    {
        using var app = Stage.Empty();
        var sizes = cSizes.Split(';', StringSplitOptions.TrimEntries).Select(row => row.Split(' ')).ToDictionary(row => row[0], row => int.Parse(row[1]));
        var kinds = typeof(ByteRow).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ByteRow))).ToArray();
        Assert.Equal(sizes.Keys.Order(), kinds.Select(kind => kind.Name).Order());
        foreach (var kind in kinds)
        {
            // A fresh row written out gives the full length, since even empty texts fill their
            // fields.
            var bytes = OlderRows.Write((ByteRow)Activator.CreateInstance(kind)!);
            Assert.Equal((kind.Name, sizes[kind.Name]), (kind.Name, bytes.Length));
            // The lowest byte comes first, so 7 in the first byte makes the row's number 7. The
            // extra byte at the end must be the only one left: a row that reads too much or too
            // little shows at once.
            bytes[0] = 7;
            var from = new ByteBuffer([.. bytes, 1]);
            Assert.Equal((7u, 1), (((ByteRow)Activator.CreateInstance(kind)!).Load(from), from.Left));
        }
    }

    /// <summary>
    /// Reads one row from hex. Blanks in the hex only separate the fields for the reader.
    /// </summary>
    static T Load<T>(string hex) where T : ByteRow, new()
    {
        var row = new T();
        row.Load(new ByteBuffer(Hex(hex)));
        return row;
    }

    [Fact]
    public void Rows_are_read_byte_by_byte_and_take_their_texts()
    {
        using var app = FightRules.Begin();
        // The position is a text in hundredths, with X before Z: "150,-300" becomes (1.5, 0, -3).
        string find = Text("150,-300", 32), dodge = TableHelper.GetTextByYYBID(1107);
        Assert.NotEmpty(dodge);
        // 53040000 is 0x0453 = 1107, the number of the text fetched above. Name and tip for death
        // are such numbers, and 0 gives an empty text.
        var npc = Load<NpcRecord>("0C000000 53040000 0200 05000000" + Text("ada", 32) + "09000000" + find + "5A00 00000000" + Text("wave", 32) + "01000000 02000000 53040000 00000000 0300");
        Assert.Equal((12u, dodge, 2, 5u, "ada", 9u, 90), (npc.mNpcID, npc.mNpcName, npc.mNpcType, npc.mRoleID, npc.mNpcHeadIcon, npc.mNpcLevel, npc.mNpcInitDir));
        Assert.Equal(("", "wave", 1u, 2u, dodge, "", 3), (npc.mNPCTitleStr, npc.mNpcEvent, npc.mMapIcon, npc.mWarningTime, npc.mDeadTip, npc.mBossTip, npc.mProgressType));
        Assert.Equal(new Vector3(1.5f, 0, -3), npc.mNpcTargetFindPos);

        // The fields 0500 here and 0900 below are the quality; the unknown 9 gets the same colour
        // as 5.
        var item = Load<ItemRecord>("01000000 53040000 0100 0200 03000000 04000000 0500" + Text("crate", 128) + "00000000");
        Assert.Equal(("[ff9600ff]" + dodge + "[-]", 2, "crate"), (item.ItemColorName, item.LevelLimit, item.DropResPath));
        Assert.Equal("[ff9600ff][-]", Load<ItemRecord>("01000000 00000000 0100 0200 03000000 04000000 0900" + Text("", 128) + "00000000").ItemColorName);      // no such quality

        // Texts and numbers alternate: "a" belongs to 2 and "b" to 3, and they are joined into
        // pairs.
        var pendant = Load<PendantRecord>("01000000" + Text("lamp", 128) + Text("a", 128) + "02000000" + Text("b", 128) + "03000000" + "04000000 05000000 06000000" + Text("x", 128) + "07000000");
        Assert.Equal([("a", 2u), ("b", 3u)], pendant.mPendantResPoint.Select(place => (place.res, place.point)));
        Assert.Equal((4u, 7u), (pendant.mTexResName, pendant.mType));
        var sound = Load<TankUniversalAudioTable>("01000000" + Text("bell", 256) + "50000000 02");
        // The volume is stored in percent, 0x50 = 80. A last byte of 2 does not mean a loop.
        Assert.Equal((0.8f, false), (sound.mVolume, sound.mIsLoop));
        // Stored in thousandths: 0xFA = 250 gives 0.25.
        Assert.Equal(0.25f, Load<UpgradeExpRecord>("01000000 02000000 03000000 FA000000 00000000 00000000").mAddAttack);

        // Number, text number and name take 2 + 4 + 64 = 70 bytes; the empty text fills the rest
        // of the 2531.
        var own = Load<SkillBaseRecord>("0100 00000000" + Text("Sweep", 64) + Text("", 2531 - 70));
        Assert.Equal("Sweep", own.pstrName);               // without a number the row's own text stays
    }

    [Fact]
    public void What_is_cut_or_wrong_leaves_one_line_in_the_log()
    {
        using var app = Stage.Empty();
        var heard = Stage.Told();
        var rows = RowStore.Instance;
        // A row takes 8 bytes. These 21 hold two whole rows and 5 bytes of a third, which is
        // dropped with one line in the log.
        rows.Read<RankingAwardRecord>(Hex("01000000 02000000 03000000 04000000 05000000 06"));
        Assert.Equal([1u, 3u], rows.All<RankingAwardRecord>().Select(row => row.mRankingID));
        Assert.Single(heard);
        Assert.Equal(4u, rows.Find<RankingAwardRecord>(3)!.mAwardNum);
        Assert.Null(rows.Find<TankMapObj>(3));

        // The empty piece is skipped without a word, but "401" without an amount leaves an entry
        // of zeros and a second line in the log.
        var award = new AwardRecord { AwardItemStr = "401-100;;402-5;401" };
        award.DealRecordData();
        Assert.Equal([(401u, 100u), (402u, 5u), (0u, 0u)], award.AwardItemList.Select(item => (item.ItemID, item.ItemNum)));
        Assert.Contains("解析奖励表格数据错误： 401", heard[1]);
    }

    [Fact]
    public void Texts_of_attributes()
    {
        using var app = Stage.Empty();
        // 3 is the smallest of the middle numbers and 12 the largest of the last ones. After a
        // failure the two hold int.MaxValue and 0.
        Assert.True(CStringAttrParser.ParseValueMinMax("1-5-9;2-3-12", out int min, out int max));
        Assert.Equal((3, 12), (min, max));
        Assert.False(CStringAttrParser.ParseValueMinMax("1-5", out min, out max));
        Assert.Equal((int.MaxValue, 0), (min, max));
        Assert.False(CStringAttrParser.ParseValueMinMax("1-x-9", out _, out _));

        var buffs = new List<uint>();
        // The second number of each pair is taken. A 0 and a piece without a pair are left out,
        // and 22 comes before 11.
        Assert.True(CStringAttrParser.ParseSkillBuffString("1-11;2-22;3-0;4", buffs));
        Assert.Equal([22u, 11u], buffs);
        // This parser takes the first number of each pair and adds to the list without emptying
        // it.
        Assert.True(CStringAttrParser.ParseCardEquipString("7-1;8;9-2", buffs));
        Assert.Equal([22u, 11u, 7u, 9u], buffs);

        // Volume in percent, fading in thousandths: 80, 500 and 250 become 0.8, 0.5 and 0.25.
        Assert.True(CStringAttrParser.ParseBuffSoundString("5-300-80-500-250", out ushort sound, out ushort interval, out float volume, out float fadeIn, out float fadeOut));
        Assert.Equal((5, 300, 0.8f, 0.5f, 0.25f), (sound, interval, volume, fadeIn, fadeOut));
        // A bad interval does not matter to whoever wants only the sound, but a missing fifth part
        // makes the whole text invalid and sets the sound to 0.
        Assert.True(CStringAttrParser.ParseBuffSoundString("7-x-80-500-250", out sound));
        Assert.Equal(7, sound);
        Assert.False(CStringAttrParser.ParseBuffSoundString("5-300-80-500", out sound));
        Assert.Equal(0, sound);

        CStringAttrParser.ParseSkillDefine("3-4-5", out int first, out int second);
        Assert.Equal((3, 4), (first, second));
        // An unreadable level counts as 0 and is no failure.
        Assert.True(CStringAttrParser.ParseCardSkill("12-x", out ushort skill, out ushort level));
        Assert.Equal((12, 0), (skill, level));
        var items = new List<stStringItemInfo>();
        // A piece without an amount is skipped, and a third number is ignored.
        Assert.True(CStringAttrParser.ParseAwardString("401-2;7;402-3-9", items));
        Assert.Equal([(401u, 2u), (402u, 3u)], items.Select(item => (item.dwID, item.dwNum)));
        Assert.False(CStringAttrParser.ParseAwardString(null, items));
    }
}
