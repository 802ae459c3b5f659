/*
 * Tests skills from their rows to their effect: texts in the rows are parsed into skill records,
 * timelines and damage areas, and SkillInstance plays them against people in an Arena. Begin
 * places the fighters along x, OlderSkills.Use starts a skill whose attack messages land in a
 * list, and Play moves arena and skill on together. Most arena tests then compare who was hit,
 * what was sent and whether the skill has ended. The tests without an arena feed single rows to
 * the parsing classes, to the chain of skills and to the cool-down book. Systems and tables are
 * reached through shared instances, so rows and skills have to be loaded after the app or arena
 * exists.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Orvelund.Game.ByteRows;
using Orvelund.Net;
using Xunit;
using static Orvelund.Net.UserMagicClientCmd;

namespace Orvelund.Tests;

public class OlderSkillTests
{
    /// <summary>
    /// The numbers are the x positions of the first enemies; the others stay where the arena put
    /// them. Three enemies are made, so a fourth number would run past the list. The first own
    /// fighter stands at 0 on the same line, which makes each number the distance to him as well.
    /// </summary>
    static Arena Begin(params float[] strays)
    {
        var arena = new Arena(new Host(), "Stage_1", [101, 104], [10302, 10302, 10302], fights: false);
        OlderSkills.Load();
        for (int i = 0; i < strays.Length; i++) arena.Other.GetAllFighter()[i].PropPosition = new(strays[i], 0.2f, 1.3f);
        arena.Own.GetAllFighter()[0].PropPosition = new(0, 0.2f, 1.3f);
        return arena;
    }
    static void Play(Arena arena, SkillInstance use, double seconds = 3)
    {
        // Seconds are counted as sixty steps, and a broken step is played whole: 0.28 gives 16.8,
        // so 17 steps. The arena moves first and the skill after it, so the skill sees the
        // positions of the same step.
        for (int i = 0; i < seconds * 60; i++) { arena.Step(); use.UpdateSkillInst(); }
    }

    [Fact]
    public void A_sweep_hits_as_many_as_it_may_with_each_blow()
    {
        using var arena = Begin(1, 2, 3);
        var heard = new List<stAttackMagicClientCmd>();
        var owner = arena.Own.GetAllFighter()[0];
        var use = OlderSkills.Use(owner, OlderSkills.Sweep, heard);
        Play(arena, use, 0.28);
        Assert.Empty(heard);
        Assert.True(use.PropIsInRecoveryFrames);
        Play(arena, use, 0.2);
        // After 0.48 seconds the first of two blows has fallen. Three enemies are near, but the
        // blow may hit two, and it takes them in the order of the team. One message carries both,
        // and its dwDefenceTempID repeats the first.
        var hit = Assert.Single(heard);
        Assert.Equal(arena.Other.GetAllFighter().Take(2).Select(one => one.PropTempID), hit.dwTempIDList!.Select(one => one.dwTempID));
        Assert.Equal((hit.dwTempIDList![0].dwTempID, 9000), (hit.dwDefenceTempID, hit.dwTempIDList[0].byDirect));
        Assert.False(use.PropIsInRecoveryFrames);
        Play(arena, use);
        // The second blow raises the count to 2, and the skill has ended within its three seconds.
        // The next use below is silent, so the count has to stay there.
        Assert.Equal((2, true), (heard.Count, use.IsSkillInstEnd()));
        use = OlderSkills.Use(owner, OlderSkills.Sweep, heard);
        use.SetNotify(false);                              // what somebody else has found out already
        Play(arena, use);
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void A_charge_ends_at_the_first_enemy_or_at_its_end()
    {
        using var arena = Begin(5, 7, 8);
        var (owner, heard, all) = (arena.Own.GetAllFighter()[0], new List<stAttackMagicClientCmd>(), new List<stNullClientCmd>());
        arena.Own.GetAllFighter()[1].PropPosition = new(2, 0.2f, 1.3f);                    // a friend is no obstacle
        var use = OlderSkills.Use(owner, OlderSkills.Charge, heard);
        // Use has already set a listener for attacks; this adds a second one that takes all
        // messages, to show that the hit is told before the skill object is deleted.
        use.PropSendCmd += all.Add;
        Play(arena, use, 0.25);
        Assert.True(use.PropIsInPublicSkillCD);
        Play(arena, use, 0.1);
        Assert.False(use.PropIsInPublicSkillCD);
        Play(arena, use);
        // The charge halts about one short of the enemy at 5, having passed the friend at 2. Those
        // at 7 and 8 are out of reach, which leaves a single hit.
        Assert.InRange(owner.PropPosition.X, 3.7f, 4.1f);
        Assert.Equal(arena.Other.GetAllFighter()[0].PropTempID, Assert.Single(heard).dwDefenceTempID);
        Assert.Equal([typeof(stAttackMagicClientCmd), typeof(stDelSkillOBjClientCmd)], all.Select(message => message.GetType()));

        // With nobody in the way the charge runs its full length, from 0 to 9. The count stays at
        // 1, left over from the first charge, and rounding takes up what many small steps add to
        // the position.
        foreach (var stray in arena.Other.GetAllFighter()) stray.PropPosition = new(30, 0.2f, 1.3f);
        owner.PropPosition = new(0, 0.2f, 1.3f);
        Play(arena, OlderSkills.Use(owner, OlderSkills.Charge, heard));
        Assert.Equal((9, 1), (MathF.Round(owner.PropPosition.X, 3), heard.Count));
    }

    [Fact]
    public void A_volley_hits_nobody_twice_and_its_shots_end_with_it()
    {
        using var arena = Begin(2, 3, 4);
        var (owner, heard) = (arena.Own.GetAllFighter()[0], new List<stAttackMagicClientCmd>());
        // Counts shots by the name of their nodes directly under the scene; inactive ones are left
        // out, since a shot that is over may still hang there.
        int Shots() => arena.App.Scene.Children.Count(node => node.Active && node.Name.StartsWith("Fx_11", StringComparison.Ordinal));
        var use = OlderSkills.Use(owner, OlderSkills.Volley, heard);
        Play(arena, use, 0.4);
        Assert.InRange(Shots(), 1, 2);
        Play(arena, use);
        // Both sides are sorted because shots may land in another order than the team stands in.
        // Equal lists mean that each of the three is hit, and none of them twice.
        Assert.Equal(arena.Other.GetAllFighter().Select(one => one.PropTempID).Order(), heard.Select(hit => hit.dwDefenceTempID).Order());
        Assert.Equal(0, Shots());

        use = OlderSkills.Use(owner, OlderSkills.Volley, heard);
        Play(arena, use, 0.4);
        use.InterruptSkill();
        arena.Step();
        // An interruption takes away the shots in flight by the next step, yet the instance itself
        // has not ended. That is why the skill is played on afterwards: shots still due on its
        // timeline must not appear.
        Assert.Equal((0, false), (Shots(), use.IsSkillInstEnd()));
        Play(arena, use, 0.5);
        Assert.Equal(0, Shots());                          // nor do the others come

        use = OlderSkills.Use(owner, OlderSkills.Volley, heard);
        owner.SubCurHp(1000000);
        Play(arena, use, 0.1);
        Assert.True(use.IsSkillInstEnd());                 // whoever falls shoots no more
    }

    [Fact]
    public void An_effect_that_has_ended_by_itself_belongs_to_its_next_user()
    {
        using var arena = Begin(20, 20, 20);
        // A life this short lets effect 130 run out within the half second that is played, so that
        // the request below can be given the same effect object again. StopSkill must then leave
        // it alone, or it would end an effect that somebody else is using.
        TableHelper.GetEffectRecord(130)!.EffectLastTime = 100;
        var use = OlderSkills.Use(arena.Own.GetAllFighter()[0], OlderSkills.Sweep, []);
        Play(arena, use, 0.5);
        var effect = EffectSystem.Instance.CreateMountEffect(130, arena.Own.GetAllFighter()[1])!;
        arena.Step();
        use.StopSkill();
        Assert.True(effect.IsInUsing);
    }

    [Fact]
    public void A_skill_can_work_at_a_place_of_its_own()
    {
        using var arena = Begin(4.5f, 20, 20);
        OlderRows.Load(new SkillEvtEffectRecord { mSkillEffectID = 20, mUseEffectID = 121, mOffset = "100,0", mEffectHeight = 90 });
        OlderRows.Load(new SkillEvtDamageRecord { mSkillDamageID = 20, mDamageRange = "2-100", mOffset = "100,0", mScalePara = "0-10;1000-100" });
        var (owner, heard) = (arena.Own.GetAllFighter()[0], new List<stNullClientCmd>());
        // Each event reads start-type-row, so all three fall due at 500 and use row 20 of their
        // kind.
        var line = new SkillConfigData(new() { mSkillCfgEvts = "500-2-20;500-22-20;500-5-20" });                   // the second is for the other side's eyes
        var use = new SkillInstance { PropSendCmd = heard.Add };
        use.InitSkillData(owner, 1, line, new(new() { wdFollowOwner = 3, dwLastTime = 800, wdAtkCount = 1 }), true, Vector3.UnitX, 0.5f);
        // The last argument of InitSkillData is a share of the range: half of 8 along x, from an
        // owner at 0, gives 4.
        use._ResetSpecifiedPostion(8);
        Assert.Equal(new Vector3(4, 0.2f, 1.3f), use.PropSpecifiedPostion);
        use.SetTriggerSkillData(new(4, 0.2f, 1), 90);
        // The scale row grows from 10 percent at 0 to 100 percent at 1000. Held that long, the
        // radius of 100 hundredths is a full 1; not held at all it would be 0.1, too small for the
        // enemy at 4.5.
        use.SetSkillRechargeTime(1000);                    // held until it has its full size
        Assert.Equal(1000u, use.GetSkillRechageTime());
        use.StartSkill();
        use.SetCurSkillPlayedTime(900);                    // beyond its end
        Assert.Empty(heard);
        // The jump to 900 lies past dwLastTime of 800 and sets off nothing, nor does it spoil the
        // skill. The jump to 600 is within it and sets off the events of 500 that it has passed
        // over.
        use.SetCurSkillPlayedTime(600);
        Assert.Single(heard);
        arena.Step();
        arena.Step();
        Assert.Equal(new Vector3(4.5f, 0.3f, 1), Assert.Single(arena.App.Scene.Children, node => node.Active && node.Name.StartsWith("Fx_121", StringComparison.Ordinal)).Position);
    }

    /// <summary>
    /// Nothing but mObjType makes this an InitObj, and it has to be set in the constructor for the
    /// collision to be answered as one.
    /// </summary>
    sealed class Chest : ObjectBase { public Chest() => mObjType = EObjectType.InitObj; }

    [Fact]
    public void Shots_end_at_the_ground_and_at_walls()
    {
        using var arena = Begin(20, 20, 20);
        var effect = EffectSystem.Instance.CreatePosEffect(111, default)!;
        var use = new SkillInstance();
        // An instance that was never initialised has no owner, so even a hit on nothing at all,
        // which counts as terrain further down, is answered with None.
        Assert.Equal(EEffectCollType.eColType_None, use._OnSkillCollider(effect, null, default));                  // nobody's
        use = OlderSkills.Use(arena.Own.GetAllFighter()[0], OlderSkills.Volley, []);
        Assert.Equal(EEffectCollType.eColType_InitObj, use._OnSkillCollider(effect, new Chest(), default));
        Assert.Equal(EEffectCollType.eColType_None, use._OnSkillCollider(effect, arena.Own.GetAllFighter()[1], default));
        // Neither the chest nor a friend has used up the shot. This must be checked before the
        // room is hit, because that marks the effect for reclaiming and it stays marked.
        Assert.False(effect.IsCanReclaim);
        Assert.Equal(EEffectCollType.eColType_SceneObj, use._OnSkillCollider(effect, new KitchenRoom(), default));
        Assert.True(effect.IsCanReclaim);
        Assert.Equal(EEffectCollType.eColType_Terrain, use._OnSkillCollider(effect, null, default));
    }

    [Fact]
    public void Shapes_ask_people_where_they_stand()
    {
        using var arena = Begin(1, 2, 3);
        var strays = arena.Other.GetAllFighter();
        // He shares his x with the second stray, so height alone keeps him out of the shapes that
        // find that one.
        strays[2].PropPosition = new(2, 4.2f, 1.3f);       // on the next deck
        // The shapes take characters of both sides. The own team is moved far off, or Who would
        // find them missing from strays and write -1.
        foreach (var own in arena.Own.GetAllFighter()) own.PropPosition = new(-50, 0, 0);
        var at = new Vector3(0, 0.2f, 1.3f);
        string Who(List<Character> found) => string.Concat(found.Select(one => strays.IndexOf((FighterActor)one)).Order());
        Assert.Equal("0", Who(SkillInstance.GetAllCharInCircle(at, 1.5f)));
        Assert.Equal("01", Who(SkillInstance.GetAllCharInCircle(at, 2)));
        // The long side of the box is its z. A quarter turn about y lays it along x, where the
        // strays stand; without the turn it finds nobody.
        Assert.Equal("01", Who(SkillInstance.GetAllCharInBox(at, new(0.1f, 0, 2), Space.Rotation(new(0, 90, 0)))));
        Assert.Equal("", Who(SkillInstance.GetAllCharInBox(at, new(0.1f, 0, 2), Quaternion.Identity)));
        Assert.Equal("0", Who(SkillInstance.GetAllCharInLine(at, 1, new(1, 0, 0.1f))));
        Assert.Equal("01", Who(SkillInstance.GetAllCharInSector(at, 3, 60, Vector3.UnitX)));
        Assert.Equal("", Who(SkillInstance.GetAllCharInSector(at, 3, 60, -Vector3.UnitX)));
        // Sixty degrees reach 30 to either side. The direction (0.8, 0, 0.6) is about 37 degrees
        // away from x, so the first stray is 7 degrees outside and roughly 0.12 from the edge:
        // near enough for his body to touch it.
        Assert.Equal("0", Who(SkillInstance.GetAllCharInSector(at, 1.5f, 60, new(0.8f, 0, 0.6f))));       // just outside, but at its edge
        // The same circle found him before; the dead are left out.
        strays[0].SubCurHp(1000000);
        Assert.Equal("", Who(SkillInstance.GetAllCharInCircle(at, 1.5f)));
    }

    [Fact]
    public void Messages_tell_places_in_hundredths()
    {
        using var arena = Begin(1);
        var (owner, target, heard) = (arena.Own.GetAllFighter()[0], arena.Other.GetAllFighter()[0], new List<stNullClientCmd>());
        var use = new SkillInstance { PropSendCmd = heard.Add };
        // Before InitSkillData a start is refused, and InitSkillData itself refuses to work
        // without its two rows. Both answer false instead of throwing.
        Assert.False(use.StartSkill());
        Assert.False(use.InitSkillData(owner, 7, null, null, true, Vector3.UnitX, 1));
        Assert.True(use.InitSkillData(owner, 7, SkillSystem.Instance.GetSkillCfgData(1), SkillSystem.Instance.GetSkillRecordData(1), true, new(3, 9, 0), 0));
        // A range of 0 is raised to 0.01, and the direction loses its height and is brought to
        // length 1: (3, 9, 0) becomes (1, 0, 0).
        Assert.Equal((0.01f, Vector3.UnitX), (use.PropCurSkillRange, use.PropSkillDir));
        // A template for later attacks. The user 5 is kept in them, while num is counted anew from
        // the targets and attackPart is sent as 0.
        use.SetSendCmd(new() { dwUserTempID = 5, num = 3, attackPart = 2 });
        target.PropPosition = new(1.5f, 1, 0);
        use.SendSkillTriggerColliderCmd([target], new(1.5f, 2, -3));
        target.PropPosition = new(0, 0, -3);
        use.SendSkillTriggerColliderCmd([target], new(-1.5f, 2, -3));
        // No targets, no message: the three that are heard are two hits and the end.
        use.SendSkillTriggerColliderCmd([], default);
        use.SendStopSkillCmd(ESkillEndType.ESET_Interrupt);
        Assert.Equal(3, heard.Count);
        // Places are sent as whole hundredths, with z turned round: 1.5 becomes 150 and -3 becomes
        // 300. The cast brings back the sign of x, which would otherwise show as a huge number.
        var hits = heard.OfType<stAttackMagicClientCmd>().Select(hit => (hit.dwUserTempID, hit.attackPart, hit.num, (int)hit.xDes, hit.yDes, hit.zDes, hit.dwTempIDList![0].byDirect));
        Assert.Equal([(5u, 0, 1, 150, 300u, 200u, 0), (5u, 0, 1, -150, 300u, 0u, 9000)], hits);
        var end = (stAttackMagicEndClientCmd)heard[2];
        // The end message names the owner himself, not the 5 of the template, and its seq is the
        // instance number 7 given to InitSkillData.
        Assert.Equal((owner.PropTempID, 7, 1, 2), (end.dwUserTempID, end.seq, end.wdMagicType, end.endtype));
        use.ResetInstData();
        Assert.Equal((SkillInstance.cINVALID_SKILL_INST_ID, 0u, null), (use.PropCurSkillInstID, use.PropSkillRecordID, use.PropOwner));
    }

    [Fact]
    public void A_server_hears_of_hits()
    {
        using var arena = Begin(1);
        using var gate = new TestServer();
        NetSystem.Instance.SysInitial();
        NetSystem.Instance.ConnectServer("127.0.0.1", (ushort)gate.Port);
        NetSystem.Instance.SetPackAndEncrypt(true, false);
        // No PropSendCmd is set here, so the message takes its way through NetSystem to the test
        // server.
        var use = new SkillInstance();
        use.InitSkillData(arena.Own.GetAllFighter()[0], 1, SkillSystem.Instance.GetSkillCfgData(OlderSkills.Sweep), SkillSystem.Instance.GetSkillRecordData(OlderSkills.Sweep), true, Vector3.UnitX, 1);
        // The server answers in its own time, so each step serves the net once and then gives it a
        // millisecond.
        void Until(Func<bool> done) => arena.App.Until(done, each: () => { NetSystem.Instance.SysUpdate(); Thread.Sleep(1); });
        Until(NetSystem.Instance.IsConnected);
        use.SendSkillTriggerColliderCmd([arena.Other.GetAllFighter()[0]], default);
        Until(() => !gate.Heard.IsEmpty);
        // Byte 0 is the group of a message and byte 5 its kind within the group; the four bytes
        // between them are a stamp.
        Assert.Equal([DefineClientCmd.MAGIC_CLIENT_CMD, MAGIC_USERCMD_CLIENT], new[] { gate.Heard.First()[0], gate.Heard.First()[5] });
        NetSystem.Instance.SysFinalize();
    }

    /// <summary>
    /// The text is type-range. The range comes back as it is written, 150, while GetMaxCastRange
    /// divides by a hundred: 350 gives 3.5. A part that is no number counts as 0 or is passed over,
    /// and "1-350" has no greatest range.
    /// </summary>
    [Theory]
    [InlineData("2-150", ESkillDirType.EType_AutoDir, 150), InlineData("2", ESkillDirType.EType_AutoDir, 0), InlineData("3", ESkillDirType.EType_ActiveDir, 0), InlineData("4", ESkillDirType.EType_NoDir, 0), InlineData("2-x", ESkillDirType.EType_AutoDir, 0)]
    public void Directions(string text, ESkillDirType type, float range)
    {
        using var app = Stage.Empty();
        var skill = new SkillRecordData(new() { mUseSkillDir = text, mSkillRangePara = "10-350-x-30" });
        Assert.Equal((type, range, 3.5f), (skill.GetSkillDirType(), skill.GetAutoDirRange(), skill.GetMaxCastRange()));
        Assert.Equal(0, new SkillRecordData(new() { mSkillRangePara = "1-350" }).GetMaxCastRange());
    }

    /// <summary>
    /// The first number chooses the shape and the rest are hundredths, except for the angle:
    /// "3-300-90" is a sector of radius 3 and 90 degrees. A rectangle without its width, or a
    /// number that cannot be read, leaves no shape and no sizes.
    /// </summary>
    [Theory]
    [InlineData("2-150", EDamageShape.EType_Circle, 1.5, 0, 0, 0), InlineData("3-300-90", EDamageShape.EType_Sector, 3, 0, 0, 90)]
    [InlineData("1-200-50", EDamageShape.EType_Rectangle, 0, 2, 0.5, 0), InlineData("1-200", EDamageShape.EType_None, 0, 0, 0, 0), InlineData("2-x", EDamageShape.EType_None, 0, 0, 0, 0)]
    public void Areas_of_damage(string text, EDamageShape shape, float radius, float length, float width, float angle)
    {
        using var app = Stage.Empty();
        var damage = new SkillEvtDamage(new() { mDamageRange = text, mOffset = "100,50", mScalePara = "500-100;1500-200" }, 0);
        Assert.Equal((shape, radius, length, width, angle), (damage.GetDamageShapeType(), damage.GetRadius(), damage.GetLength(), damage.GetWidth(), damage.GetAngle()));
        // The first number of an offset goes forward along z and the second sideways along x:
        // "100,50" is (0.5, 0, 1).
        Assert.Equal(new Vector3(0.5f, 0, 1), damage.GetOffset());
        // Pairs are milliseconds and percent, and the scale runs evenly between them. One second
        // is halfway from 500 to 1500, so 1.5; earlier and later times keep the value of the
        // nearest end.
        Assert.Equal([1, 1.5f, 2], new[] { 0.2f, 1, 3 }.Select(damage.GetTimeChangedScale));
        // One point, two points at the same time and points in falling order span no time to
        // measure along, so the scale is 1.
        foreach (var same in (string[])["500-100", "500-100;500-200", "900-100;500-200"]) Assert.Equal(1, new SkillEvtDamage(new() { mScalePara = same }, 0).GetTimeChangedScale(0.5f));
    }

    [Fact]
    public void A_skill_answers_for_its_row()
    {
        using var app = Stage.Empty();
        (string Field, Func<SkillRecordData, object> Answer)[] answers =
        [
            ("mSkillQuality", skill => skill.GetSkillQuality()), ("bySerialType", skill => skill.GetbySerialType()), ("byBaseType", skill => skill.GetbyBaseType()),
            ("byBaseType", skill => (int)skill.GetSkillBaseType()), ("dwIntervalTime", skill => skill.GetdwIntervalTime()), ("dwPublicCD", skill => skill.GetdwPublicCD()),
            ("dwInitialCD", skill => skill.GetdwInitialCD()), ("dwCostMP", skill => skill.GetCostMP()), ("byPlayState", skill => skill.GetbyPlayState()), ("dwDis", skill => skill.GetUseDis()),
            ("wType", skill => skill.GetAtkType()), ("wCastType", skill => skill.GetCastType()), ("wHitCount", skill => skill.GetHitCount()), ("dwIcon", skill => skill.GetIconResName()),
            ("mSkillRangeResName", skill => skill.GetRangeResName()), ("mSkillRangePara", skill => skill.GetRangePara())
        ];
        foreach (var (name, answer) in answers)
        {
            // A fresh row with one field set to 10: an answer that reads another field gives
            // something else than "10". The value is converted to the type of the field and
            // compared as text, so numbers and strings share one loop.
            var (row, field) = (new SkillBaseRecord(), typeof(SkillBaseRecord).GetField(name)!);
            field.SetValue(row, Convert.ChangeType(10, field.FieldType));
            Assert.True($"{answer(new(row))}" == "10", name);
        }
        // Only the mark 1 means yes; 2 is not taken as one.
        Assert.Equal([false, true, false], new ushort[] { 0, 1, 2 }.Select(mark => new SkillRecordData(new() { wdCanSelectRange = mark }).GetIsCanSelectRange()));

        var (blow, turn) = (new SkillEvtDamageRecord(), new SkillEvtCtrlRecord { mPara1 = 50 });
        Assert.Same(blow, new SkillEvtDamage(blow, 0).GetDamageRecord());
        Assert.Same(turn, new SkillEvtControl(turn, 0).GetCtrlRecord());
        Assert.Equal(1.5f, new SkillEvtAnimation(new() { mSkillSpeed = 150 }, 0).GetActionSpeed());
        var effect = new SkillEvtEffect(new() { mTriggerSkill = "7", mChargePara = "1-1;2-2" }, 0, ESkillEffectFlag.EType_Common);
        Assert.Equal((ESkillEventType.ESET_Effect, "7", "1-1;2-2"), (effect.GetEventType(), effect.PropTriggerSkillInfo, effect.PropTimeChangeScaleInfo));
    }

    [Fact]
    public void A_timeline_plays_in_order_and_leaves_out_what_it_does_not_find()
    {
        using var app = Stage.Empty();
        var heard = Stage.Told();
        OlderRows.Load(new SkillEvtDamageRecord { mSkillDamageID = 4, mLoop = 1, mLoopTime = 300, mLoopCount = 2 });
        OlderRows.Load(new SkillEvtAniRecord { mSkillAniID = 4 });
        var line = new SkillConfigData(new() { mSkillCfgEvts = "400-1-4;100-5-4;0-1-4;50-5;", mIsEffectByScale = 2 });
        // The damage of row 4 starts at 100 and repeats twice, 300 apart, at 400 and 700. Events
        // are sorted by start, and at 400 the animation from the text stays ahead of the repeated
        // damage. The unfinished "50-5" is dropped without a word.
        Assert.Equal([0u, 100u, 400u, 400u, 700u], Enumerable.Range(0, line.GetEventCount()).Select(i => line.GetEvent(i).GetStartTimePos()));
        Assert.Equal([2u, 1u, 0u], Enumerable.Range(0, 5).Select(line.GetEvent).OfType<SkillEvtDamage>().Select(damage => damage.GetLeftLoopCount()));
        Assert.IsType<SkillEvtAnimation>(line.GetEvent(2));
        Assert.False(line.IsEffectByScale());
        Assert.Empty(heard);
        // A row that is not there, an unknown type and an unreadable start are each left out and
        // told of once, so three complaints.
        Assert.Equal(0, new SkillConfigData(new() { mSkillCfgEvts = "0-5-9;0-77-4;x-5-4" }).GetEventCount());
        Assert.Equal(3, heard.Count);

        SkillSystem.Instance.LoadAll();
        Assert.Null(SkillSystem.Instance.GetSkillRecordData(1));
        Assert.Null(SkillSystem.Instance.GetSkillCfgData(1));
    }

    [Fact]
    public void A_chain_of_skills_goes_on_for_whoever_is_quick()
    {
        using var app = Stage.Empty();
        app.Step(0.1);
        // Each pair is spacing-skill; the third has no readable spacing, so its skill is left out
        // too.
        var chain = new SkillBunch(new(new() { mSkillBunch = "500-1001;800-1002;x-1003" }), new(RoleFactory.CreateFighterActor()));
        Assert.Equal([500u, 800u], chain.SkillSpacingList);
        Assert.Equal([1001u, 1002u], chain.SkillIdList);
        Assert.Equal((true, false), (chain.BunchHaveSkill(1002), chain.BunchHaveSkill(1003)));
        uint After(double seconds) { app.Wait(seconds); return chain.GetCanUseSkillId(); }
        // Each question moves the chain on. The second comes 400 after the first, within its 500,
        // and gets 1002. After the last skill the chain begins anew, and the fourth question comes
        // 600 after 1001, too late to follow it. The elements are evaluated from left to right, so
        // the waits add up in this order.
        Assert.Equal([1001u, 1002u, 1001u, 1001u], [After(0), After(0.4), After(0.7), After(0.6)]);
        Assert.Equal(0u, new SkillBunch(new(new()), chain.MyContainer).GetCanUseSkillId());
    }

    [Fact]
    public void Cool_downs_are_kept_by_skill()
    {
        using var app = Stage.Empty();
        TimeSystem.Instance.SysInitial();
        var book = new CoolDownContainer();
        var ended = new List<uint>();
        book.OnSkillCdEnd = ended.Add;
        book.SetSkillCDData(1, 200);
        book.SetSkillCDData(2, 0);
        foreach (uint skill in (uint[])[1, 2, 3]) book.AddSkillToCD(skill);
        book.ForceSetSkillCD(2, 0);
        book.ForceSetSkillCD(3, 500);
        // Skill 2 has a length of 0 and still counts as cooling down before the book is run. Skill
        // 3 was never given a length, so neither adding nor forcing starts anything.
        Assert.Equal([true, true, false], Array.ConvertAll((uint[])[1, 2, 3], book.IsSkillInCD));         // no length, no cool-down
        app.Step(0.1);
        book.AddSkillToCD(1);                              // begins anew
        app.Step(0.15);
        book._RunSkillCD();
        // At 250 skill 1 would be over, had it not begun anew at 100: only 150 of its 200 have
        // passed. The next run comes at 350 and ends it.
        Assert.Equal([2u], ended);
        Assert.True(book.IsSkillInCD(1));
        app.Step(0.1);
        book._RunSkillCD();
        Assert.Equal([2u, 1u], ended);
        Assert.False(book.IsSkillInCD(1));
    }
}
