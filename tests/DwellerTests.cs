/*
 * Puts the crew through healing, lessons, stuns, death and a missing model aboard a running ship.
 * Each test starts the ship with Stage.Ship, most of them from an account that a callback edits
 * first, then moves time on with Wait, Until or Host.Time and compares two views of a role: Who
 * gives the live actor, Saved the record kept for it. Both go through the running game, so they
 * are called after the ship has started. Jumps of Host.Time stand for hours in which nobody plays,
 * while Wait runs the frames that react to them.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class DwellerTests
{
    static DwellerActor Who(uint role) => Voyage.Dweller(role);
    /// <summary>
    /// Looks the record up anew on each call, so a check after a Wait sees what the game has
    /// written in the meantime.
    /// </summary>
    static DBRoleData Saved(uint role) => MainDataManager.Instance.GetRoleDataByID(role)!;

    [Fact]
    public void Coming_home_neither_heals_nor_hurts_and_rest_does_the_healing()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Full(account);
            // Three cases come aboard: 101 wounded with 200, 201 with nothing left, and all others
            // with the FullHp mark. That mark stays in the record, while the live actor turns it
            // into full health.
            foreach (var role in account.RoleData) role.CurHp = role.RoleID switch { 101 => 200, 201 => 0, _ => DBRoleData.FullHp };
        });
        // A role saved with 0 comes aboard with 1, so nobody arrives dead.
        Assert.Equal((200, 1, DBRoleData.FullHp), (Saved(101).CurHp, (int)Who(201).Value(EAttribute.CurHp), Saved(301).CurHp));
        Assert.True(Who(301).IsHpFull());
        Assert.Equal(200, Who(101).Value(EAttribute.CurHp));

        int rest = (int)BattleFormula.ParamHomeRevoverHp;
        // Healing comes once a second: 3.2 seconds hold three portions, and the odd 0.2 keeps the
        // check clear of the third one's edge.
        app.Wait(3.2);
        Assert.Equal(200 + 3 * rest, Saved(101).CurHp);
        // Just 3 below the top, so a portion larger than the gap has to stop at the maximum. The
        // two seconds after that show that health does not climb past it.
        Who(101).Set(EAttribute.CurHp, Who(101).Value(EAttribute.MaxHp) - 3);
        app.Wait(1.2);
        Assert.True(Who(101).IsHpFull());
        float full = Who(101).Value(EAttribute.CurHp);
        app.Wait(2);
        Assert.Equal(full, Who(101).Value(EAttribute.CurHp));

        Who(101).LevelupRole(3, 8);                        // whoever is well stays well
        Assert.True(Who(101).IsHpFull() && Who(101).Value(EAttribute.MaxHp) > full);
    }

    [Fact]
    public void Who_stays_on_board_rests_while_others_are_away()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Full(account);
            // Everybody starts with 1, and 101 alone gets a fighter index other than 0, which
            // counts as being away with the team.
            foreach (var role in account.RoleData) (role.CurHp, role.FighterIndex) = (1, role.RoleID == 101 ? 1u : 0);
        });
        MainSceneSystem.Instance.GotoScene(MainSceneSystem.cLoginSceneID);
        app.Until(() => MainSceneSystem.Instance.GetCurScene() is LoginScene && MainSceneSystem.Instance.IsInState("Running"));
        // Time jumps while the login scene runs and no ship is there to heal anyone by the second,
        // so the ten minutes have to be made good on the return.
        app.Host.Time = app.Host.Time.AddMinutes(10);
        MainSceneSystem.Instance.GotoScene(MainSceneSystem.cMainCityID);
        app.UntilHome();
        Assert.Equal((false, true), (Who(101).IsHpFull(), Who(201).IsHpFull()));
    }

    [Fact]
    public void Lessons_go_on_while_nobody_plays_but_only_in_the_right_room()
    {
        uint pupil = 0;
        void Learn(DBAccountData account)
        {
            Voyage.Full(account);
            // Filled in while the save is prepared, so Stage.Ship has to run before pupil is used.
            // The first one in the training room is taken because a role lesson is taught there.
            pupil = Array.Find(account.RoomData, room => room.RoomType == (uint)ERoomType.Training)!.HasRoleList[0];
        }
        using var app = Stage.Ship(save: Learn);
        var one = Who(pupil);
        // Three refusals: a level already reached, one above the maximum, and a passive skill at
        // an index that does not exist. They must leave nothing behind, or the valid start after
        // them would not begin cleanly.
        Assert.False(one.StartUpgrade(EUpgradeTarget.Role, 3, 0));       // has that level
        Assert.False(one.StartUpgrade(EUpgradeTarget.Role, (int)one.GetMaxLevel() + 1, 0));
        Assert.False(one.StartUpgrade(EUpgradeTarget.PassiveSkill, 2, 99));
        Assert.True(one.StartUpgrade(EUpgradeTarget.Role, 5, 0));
        app.Wait(0.5);
        // A row holds the time it takes to leave its level, so going from 3 to 5 costs rows 3 and
        // 4, not 4 and 5.
        uint Time(uint level) => TableHelper.GetAllLevelUpTime(level)!.RoleLevelUpTime;
        Assert.Equal((EUpgradeTarget.Role, 5, (int)(Time(3) + Time(4))), (one.GetUpgradeTarget(), one.GetUpgradeTarLevel(), one.GetUpgradeTotalTime()));

        // Half a second of the lesson is over. The jump leaves about 4.5 seconds and the wait 3.5,
        // so the level is still 3; the next jump of 5 seconds goes past the end.
        app.Host.Time = app.Clock.Utc.AddSeconds(one.GetUpgradeTotalTime() - 5);
        app.Wait(1);
        Assert.Equal(3u, one.GetCurLevel());
        Assert.True(one.StartUpgrade(EUpgradeTarget.StrengthenFight, 2, 0));             // for later: the workshop teaches it
        app.Host.Time = app.Clock.Utc.AddSeconds(5);
        app.Wait(1);
        Assert.Equal((5u, 5u), (one.GetCurLevel(), Saved(pupil).RoleLevel));
        Assert.True(one.IsInState(ECharacterState.Idle) && !one.IsUpgrading());

        Assert.True(MainSceneSystem.Instance.GetRoomsListByType(ERoomType.Research)![0].TryAssignDweller(one, 0));
        Assert.Equal((EUpgradeTarget.StrengthenFight, 2), (one.GetUpgradeTarget(), one.GetUpgradeTarLevel()));         // known before the arrival
        // Ends the lesson at once, whatever time it still needs.
        one.SetUpgradeFinish();
        Assert.Equal((2u, false), (one.GetStrengthenFightLevel(), one.IsUpgrading()));
    }

    /// <summary>Whoever has learned something is as good as somebody who has always known it.</summary>
    [Theory, InlineData(EUpgradeTarget.Role), InlineData(EUpgradeTarget.ActiveSkill), InlineData(EUpgradeTarget.StrengthenFight), InlineData(EUpgradeTarget.StrengthenProduce)]
    [InlineData(EUpgradeTarget.PassiveSkill), InlineData(EUpgradeTarget.PassiveSkill, 1)]
    public void Lessons_give_what_their_level_is_worth(EUpgradeTarget lesson, int index = 0)
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Late(account);
            // The room is chosen from the lesson, so the same steps serve each row of test data.
            Voyage.Put(account, 305, RoomKind.Teaching(lesson).Type);
        });
        var one = Who(305);
        int level = one.GetLevel(lesson, index);
        app.Until(() => !UIManagerSystem.Instance.IsHasOpendUI());
        app.Wait(1.1);
        Assert.True(one.StartUpgrade(lesson, level + 1, index));
        one.SetUpgradeFinish();
        // Lessons that teach a skill announce its name; the others have no skill here and are
        // recognised by " +".
        var banner = new DwellerLesson(one, lesson, index).Skill?.RecSkill?.SkillName ?? " +";
        app.Until(() => app.Keep.Find<UIFloatTextCtrl>()?.LabelMomentLine.Words.Contains(banner) == true);
        Assert.Equal((level + 1, false), (one.GetLevel(lesson, index), one.IsUpgrading()));
        // The twin is built from the record after the lesson, the way a loaded dweller is. Equal
        // values show that learning live and loading the result come to the same.
        var twin = RoleFactory.CreateDwellerActor();
        twin.InitDBSaveData(Saved(305));
        twin.InitCharacterData(305, Saved(305).RoleLevel);
        // Magic points, current and maximum, are left out of the comparison; the 0.01 allows for
        // float rounding.
        foreach (var id in Enum.GetValues<EAttribute>())
            if (id is >= EAttribute.AttackSpeed and <= EAttribute.MetalProduceRate and not (EAttribute.CurMp or EAttribute.MaxMp)) Assert.Equal(twin.Value(id), one.Value(id), 0.01f);
        Assert.Equal(twin.ActiveSkillID, one.ActiveSkillID);
    }

    [Fact]
    public void Two_lessons_in_one_room_follow_each_other_and_tell_their_time_at_once()
    {
        using var app = Stage.Ship(save: account =>
        {
            Voyage.Full(account);
            Voyage.Put(account, 101, ERoomType.Research);
        });
        var one = Who(101);
        app.Wait(1);
        // Both are accepted in the same moment; the second has to wait for the first. The lesson's
        // name is the message if one is refused.
        foreach (var lesson in new[] { EUpgradeTarget.ActiveSkill, EUpgradeTarget.StrengthenFight }) Assert.True(one.StartUpgrade(lesson, one.GetLevel(lesson, 0) + 1, 0), $"{lesson}");
        app.Wait(0.1);
        Assert.NotEqual("", one.GetAvatarObj.GetCharacterHeadUI()!.LabelUpgradeTime.Words);
        one.SetUpgradeFinish();
        app.Wait(0.1);
        // Ending the first lesson starts the second without another call, and its used time is
        // still near zero.
        Assert.Equal((true, EUpgradeTarget.StrengthenFight), (one.IsInState(ECharacterState.Upgrading), one.GetUpgradeTarget()));
        Assert.InRange(one.GetUpgradeUseTime(), 0, 2);
    }

    [Fact]
    public void Who_is_stunned_reels_until_the_last_stun_is_over_and_who_gets_up_again_is_whole()
    {
        using var app = Stage.Ship(save: Voyage.Full);
        var one = Who(101);
        app.Wait(1);
        one.PropStateContainer.AddState(501);
        one.PropStateContainer.AddState(502);
        // Two stuns overlap. With 501 gone, 502 still holds, so the request for IdleStand must not
        // replace the reeling.
        one.PropStateContainer.RemoveStateByID(501);
        one.PlayAnim(EAnimState.IdleStand);
        Assert.True(one.GetAvatarObj.IsPlayingAnim(EAnimState.Vertigo) && !one.IsCanMove());
        one.PropStateContainer.RemoveStateByID(502);
        Assert.True(one.GetAvatarObj.IsPlayingAnim(EAnimState.IdleStand) && one.IsCanMove());

        float most = one.Value(EAttribute.MaxHp);
        one.InitCharacterData(101, one.GetCurLevel());     // a second time takes no talent away
        Assert.Equal(most, one.Value(EAttribute.MaxHp), 0.01f);
        // The flag is static and outlives this actor. It has to be off again before the loop
        // below, where the same blow must kill.
        AllCommonData.sIsWuDi = true;
        one.SubCurHp(1_000_000);
        Assert.False(one.IsDead());
        AllCommonData.sIsWuDi = false;
        var figure = one.GetAvatarObj.PropSceneObject!.Get<Figure>()!;
        for (int time = 1; time <= 2; time++)              // each time the shadow goes, and comes back
        {
            one.SubCurHp(1_000_000);
            one.ChangeState(ECharacterState.Death);
            app.Wait(2.2);
            Assert.False(figure.Shadow);
            one.OnRecover();
            Assert.True(figure.Shadow);
        }
        Assert.False(one.IsDead() || one.GetAvatarObj.IsPlayingAnim(EAnimState.Die));
        Assert.Equal((most, true), (one.Value(EAttribute.MaxHp), one.GetCurHpInt() > 0));
    }

    [Fact]
    public void A_figure_that_is_missing_gets_a_stand_in()
    {
        using var app = Stage.Ship(save: Voyage.Full);
        var stranger = RoleFactory.CreateDwellerActor();
        stranger.InitDBSaveDataNew(101);
        stranger.InitCharacterData(101, 1);
        // There is no model of this name. Loading must still finish and leave a Figure, because
        // later code relies on having one.
        stranger.LoadObjResource("Role_999:Role_999");
        app.Wait(1);
        Assert.True(stranger.IsLoadObjResFinish());
        Assert.NotNull(stranger.GetAvatarObj.PropSceneObject!.Get<Figure>());
        stranger.ClearObjData();
        // Clearing a second time must do no harm.
        stranger.ClearObjData();
        Assert.False(stranger.IsCreateObj());
    }
}
