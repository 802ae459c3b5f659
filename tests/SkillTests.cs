/*
 * Plays small fights between fighters built by FightRules and checks what skills, effects, anger,
 * buffs, target texts and level costs do to them. Apart from the plain arithmetic of thrown
 * skills, a test opens an app with FightRules.Begin before it builds anybody and disposes it at
 * its end. Time moves only through app.Pass, so the seconds handed to it decide which strikes,
 * waves and cooldowns have come due when a check runs. Health, anger and the list of running casts
 * are then read back from the fighters themselves.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class SkillTests
{
    const uint swing = 1;                                  // strikes after 0.35 s, binds its user for 0.7 s

    static (FighterActor, FighterActor) Two()
    {
        var (one, other) = (FightRules.Fighter(101, FightRules.Saved(101)), FightRules.Fighter(11001));
        FightRules.Teams([one], [other]);
        one.Plain();
        other.Plain();
        return (one, other);
    }

    [Fact]
    public void A_cast_belongs_to_its_user_and_ends_with_it()
    {
        using var app = FightRules.Begin();
        var (one, other) = Two();
        float full = other.Value(EAttribute.CurHp);

        // The last argument rules what happens while another cast still runs: false is refused,
        // true interrupts the running one.
        Assert.True(one.PropSkillContainer.UseSkill(swing, other, false));
        Assert.False(one.PropSkillContainer.UseSkill(swing, other, false));              // busy
        app.Pass(0.3, one, other);
        Assert.Equal(full, other.Value(EAttribute.CurHp));
        Assert.True(one.PropSkillContainer.UseSkill(swing, other, true));                // cuts the first one off before it strikes
        // The first cast would be 0.6 s old by now, past its strike at 0.35 s, while the second is
        // only 0.3 s old. Full health therefore proves that the first one is really gone.
        app.Pass(0.3, one, other);
        var cast = one.PropSkillContainer.Running[^1];
        Assert.Equal((full, false), (other.Value(EAttribute.CurHp), cast.IsGenEffect));
        // The second cast reaches 0.4 s and has struck.
        app.Pass(0.1, one, other);
        Assert.True(cast.IsGenEffect);
        float once = other.Value(EAttribute.CurHp);
        Assert.InRange(once, 1, full - 1);
        // Long past the 0.7 s that bind the user, so the cast has left the list, and it hasn't
        // struck a second time.
        app.Pass(2, one, other);
        Assert.Equal(once, other.Value(EAttribute.CurHp));
        Assert.Empty(one.PropSkillContainer.Running);

        one.PropSkillContainer.UseSkill(swing, other, false);
        one.SubCurHp(100_000);                             // sits down in the middle of the swing
        // One second would cover the strike at 0.35 s, but a fighter without health loses the
        // cast, and even a forced one is refused afterwards.
        app.Pass(1, one, other);
        Assert.Equal(once, other.Value(EAttribute.CurHp));
        Assert.False(one.PropSkillContainer.UseSkill(swing, other, true));
        Assert.False(other.PropSkillContainer.UseSkill(987654, one, false));             // no such skill, and nobody gets stuck in it
        Assert.True(other.IsCanMove());
    }

    /// <summary>
    /// The landing point lies 1.5 short of the enemy, on the thrower's side: 10 - 1.5 = 8.5 from
    /// the left, 10 + 1.5 = 11.5 from the right. With the enemy at 4.4 that would be 2.9, behind
    /// the thrower at 4, so the least way of 0.5 counts instead and gives 4.5.
    /// </summary>
    [Theory]
    [InlineData(4, 10, 8.5f)]
    [InlineData(12, 10, 11.5f)]
    [InlineData(4, 4.4f, 4.5f)]                            // however near the enemy stands, nothing flies backwards
    [InlineData(4, 3.2f, 3.5f)]
    public void Throws_roll_the_rest_of_the_way(float from, float to, float lands) => Assert.Equal(lands, SkillEffectDataBullet.Landing(from, to), 0.001f);

    /// <summary>The flood comes three times, 0.7 s apart, unless whoever has called it is stopped.</summary>
    [Theory, InlineData(false, 3), InlineData(true, 2)]
    public void What_a_skill_does_again_and_again_ends_with_it(bool isStopped, int waves)
    {
        using var app = FightRules.Begin();
        var (one, other) = Two();
        // No target is handed over, so the effect has to find its people through the target text.
        var cast = new SkillInst(1, one, new RecordSkill { SkillTarget = "2-3-2000" }, null);
        SkillEffectManager.DoEffect(cast, "持续施法-flood");
        var left = new List<float> { other.Value(EAttribute.CurHp) };
        // Thirty steps make 3 s, enough for three waves. Step 10 comes after 1 s, between the
        // second wave and the third, so the interrupted cast gets no further than two.
        for (int i = 0; i < 30; i++)
        {
            if (isStopped && i == 10) cast.InterruptSkill();
            app.Pass(0.1, other);
            // Holds the starting health and one entry for each drop, which is why the count of
            // waves is one less than its length.
            if (other.Value(EAttribute.CurHp) < left[^1]) left.Add(other.Value(EAttribute.CurHp));
        }
        Assert.Equal(waves, left.Count - 1);
    }

    [Fact]
    public void A_lucky_blow_never_heals()
    {
        using var app = FightRules.Begin();
        var (one, other) = Two();
        // With a negative rate a critical hit could turn its own sign round and give health
        // instead of taking it.
        one.PropAttrContainer.SetAttrFloatValue(EAttribute.CriticalDamageRate, 0, -3);
        foreach (uint type in new uint[] { 1, 2 })
        {
            // Both rounds start at 100, so that number divides loss from gain: type 1 may only end
            // at or below it, type 2 at or above it.
            other.Set(EAttribute.CurHp, 100);
            var row = new RecordSkillEffectHitValue { HitType = type, HitRateSwitch = 1, CritSwitch = 1, CritSwitchValue = 100, SkillHitValue = 20, AttactAddPercent = 100 };
            row.DealRecordData();
            new SkillEffectDataHitValue(row).DoEffectToCharacter(new SkillInst(1, one, new RecordSkill(), other), other);
            Assert.InRange(other.Value(EAttribute.CurHp), type == 1 ? 0 : 100, type == 1 ? 100 : 1000);
        }
    }

    [Fact]
    public void Anger_grows_with_blows_and_losses_and_the_power_skill_spends_it()
    {
        using var app = FightRules.Begin();
        var (one, other) = Two();
        one.PropSkillContainer.UseSkill(swing, other, false);
        // No time has passed since the cast began, so the anger comes with the use of the skill
        // and not with its strike.
        Assert.Equal(BattleFormula.ParamAnger_NomalAdd, one.Value(EAttribute.CurAnger));
        // Losing 95% of the health brings more anger than is needed, yet the value stops exactly
        // at the maximum.
        one.SubCurHp((int)(one.Value(EAttribute.MaxHp) * 0.95f));
        Assert.True(one.IsPowerFull());
        Assert.Equal(BattleFormula.ParamAnger_MaxValue, one.Value(EAttribute.CurAnger));
        // Outlasts the 0.7 s of the swing, so that the next cast isn't refused as busy.
        app.Pass(1, one);

        var choice = one.PropSkillContainer.PropAutoUseSkillData;
        one.PropSkillContainer.UseSkill(swing, other, false);
        choice.IsCalPowerSkill = true;
        app.Pass(1, one);
        Assert.Equal((one.ActiveSkillID, true), (choice.CurCanUseSkillID, choice.CurCanUseSkillIsAnger));
        Assert.True(one.PropSkillContainer.UseSkill(choice.CurCanUseSkillID, other, true));
        // Anger and choice are both cleared within UseSkill, as no time passes before this check.
        // A choice left standing would offer the power skill again without anger to pay for it.
        Assert.Equal((0, 0u), (one.Value(EAttribute.CurAnger), choice.CurCanUseSkillID));
    }

    /// <summary>What has rested long enough comes before the daily blow, in the order of the row; talents are no choice.</summary>
    [Theory, InlineData(31014, "5 213 202 5 213 202 5"), InlineData(51016, "4 215 4")]
    public void Who_fights_chooses_the_rare_skills_first(uint role, string order)
    {
        using var app = FightRules.Begin();
        var one = FightRules.Fighter(role);
        var used = new List<uint>();
        for (double time = 0; time < 20; time += 0.1)
        {
            // Zero means that nothing is ready.
            uint choice = one.PropSkillContainer.PropAutoUseSkillData.CurCanUseSkillID;
            // The skill is used before the list is looked at, so repeats do happen but are written
            // down once: a single 5 may stand for several daily blows in a row.
            if (choice != 0 && one.PropSkillContainer.UseSkill(choice, null, false) && used.LastOrDefault() != choice) used.Add(choice);
            app.Pass(0.1, one);
        }
        Assert.Equal(order, string.Join(' ', used));
    }

    [Fact]
    public void Buffs_take_back_exactly_what_they_gave()
    {
        using var app = FightRules.Begin();
        var (one, other) = (FightRules.Fighter(101), FightRules.Fighter(201));
        // Picks the attributes by their place in the enum, so a new one set between these two
        // bounds is checked as well.
        float[] All() => [.. Enum.GetValues<EAttribute>().Where(id => id is >= EAttribute.AttackSpeed and <= EAttribute.CriticalDamageRate and not (EAttribute.CurMp or EAttribute.MaxMp)).Select(one.Value)];
        var before = All();
        foreach (var row in TableManager.sTableState.AllStateRecord)                     // every buff of the game
        {
            var state = one.PropStateContainer.AddState(row.StateID)!;
            state.SetStateSrcCharacter(other);
            // A buff that is already running isn't added a second time; the answer is null.
            Assert.Null(one.PropStateContainer.AddState(row.StateID));
        }
        // Without this the comparison at the end would also hold if no buff had done anything.
        Assert.NotEqual(before, All());
        Assert.False(one.IsCanMove());                     // some of them stun
        one.PropStateContainer.AllState[0].ImmediatelyEndState();        // what is taken back early is not taken back twice
        one.PropStateContainer.ClearAllBuffData();
        Assert.True(one.IsCanMove());
        var after = All();
        // Adding and taking back floats leaves small rounding errors, hence the tolerance.
        for (int i = 0; i < before.Length; i++) Assert.Equal(before[i], after[i], 0.01f);
    }

    [Fact]
    public void Buffs_hurt_every_second_and_answer_blows_but_not_too_often()
    {
        using var app = FightRules.Begin();
        var (one, other) = Two();
        // Counts the rounds in which someone lost health, not how much. Health is read before the
        // blow, so what the blow causes at once counts too.
        int Losses(FighterActor who, int times, double seconds, Action? blow = null)
        {
            int losses = 0;
            for (int i = 0; i < times; i++)
            {
                float before = who.Value(EAttribute.CurHp);
                blow?.Invoke();
                app.Pass(seconds, one, other);
                if (who.Value(EAttribute.CurHp) < before) losses++;
            }
            return losses;
        }
        const uint burns = 5231, pricks = 5371;            // five times; whoever strikes, every 700 ms at most
        other.PropStateContainer.AddState(burns)!.SetStateSrcCharacter(one);
        // The tuple is worked out from left to right, so the buffs are counted after the eight
        // seconds: five losses, then three quiet rounds and an empty list.
        Assert.Equal((5, 0), (Losses(other, 8, 1), other.PropStateContainer.AllState.Count));

        ((RecordStateEffectConditionTrigger)StateManager.Instance.GetStateEffectRecord(4001)!).TriggerRate = 100;
        other.PropStateContainer.AddState(pricks);
        other.PropStateContainer.AddState(burns);          // nobody's blow: there is nobody to prick
        Assert.Equal(0, Losses(one, 3, 1));
        // Blows fall at 0, 0.5, 1, 1.5 and 2 s. Those at 0.5 and 1.5 come less than 700 ms after
        // an answer, which leaves three.
        Assert.Equal(3, Losses(one, 5, 0.5, () => other.OnBeHit_CommonDamage(1, one)));
        other.PropStateContainer.RemoveStateByID(pricks);
        Assert.Equal(0, Losses(one, 2, 1, () => other.OnBeHit_CommonDamage(1, one)));
    }

    /// <summary>
    /// The text gives side, number, reach and rule of choice. In "2-2-400-2" these are enemies, two
    /// of them, within 400, by rule 2: Z at x = 5 is out of reach while 500 still includes it, so X
    /// and Y remain. Asking for nine yields the three there are; zero people, a missing reach or an
    /// unknown side yields nobody.
    /// </summary>
    [Theory]
    [InlineData("1", "A")]
    [InlineData("1-2-300-1", "A")]                         // only oneself, whatever else it says
    [InlineData("2-2-500-2", "X Z")]                       // the nearest and the farthest within reach
    [InlineData("2-2-400-2", "X Y")]
    [InlineData("2-9-2000", "X Y Z")]
    [InlineData("2-1-2000-1", "Y")]                        // the most hurt
    [InlineData("3-1-2000-1", "B")]
    [InlineData("2-2-2000-3", "X Z")]                      // shields, helpers, strikers: the first and the last
    [InlineData("2-0-2000", "")]
    [InlineData("2-5", "")]
    [InlineData("4-3-2000", "")]
    public void Target_texts_find_their_people(string text, string found)
    {
        using var app = FightRules.Begin();
        FighterActor Make(uint role, string name, float x, int hurt)
        {
            var one = FightRules.Fighter(role);
            (one.PropName, one.PropPosition) = (name, new(x, 0, 0));
            one.SubCurHp(hurt);
            return one;
        }
        FighterActor user = Make(101, "A", 0, 0), friend = Make(201, "B", -1, 100);
        FightRules.Teams([user, friend], [Make(101, "X", 2, 0), Make(201, "Y", 3.5f, 200), Make(301, "Z", 5, 50)]);
        var cast = new SkillInst(1, user, new RecordSkill { SkillTarget = text }, null);
        // The list of targets is filled here from the text and the positions, so teams and places
        // must be set before.
        cast.RecalTarget();
        Assert.Equal(found, string.Join(' ', cast.GetAllAttackList().Select(c => c.PropName)));
    }

    /// <summary>What is no pair is left out, and told.</summary>
    [Theory, InlineData("401-5;1002-10", "401 5, 1002 10"), InlineData("401-5;;1002-10;", "401 5, 1002 10"), InlineData("7;1-2-3;402-9", "402 9"), InlineData("", "")]
    public void Levels_of_skills_have_their_price(string text, string costs)
    {
        using var app = FightRules.Begin();
        // Pairs are parted by semicolons and their two numbers by a dash. Of "7;1-2-3;402-9" only
        // the last piece has exactly two numbers and stays.
        var level = new SkillLevelData(new() { SkillID = swing, LevelupCost = text });
        Assert.Equal(costs, string.Join(", ", level.UpCostList.Select(cost => $"{cost.CostItemID} {cost.CostItemNum}")));
        // The single price is that of the first valid pair, or zeros when there is none.
        Assert.Equal(costs == "" ? "0 0" : costs.Split(", ")[0], $"{level.GetPassiveSkillCostId()} {level.GetPassiveSkillCostNum()}");
    }

    [Fact]
    public void Odd_rows_give_a_stand_in_and_no_stuck_character()
    {
        using var app = FightRules.Begin();
        var nobody = FightRules.Fighter(4711);
        Assert.True(nobody.Value(EAttribute.MaxHp) > 0 && nobody.PropName != "");

        var slow = FightRules.Fighter(101);
        // The speed is set to zero before the skills are set up again, so the setup has to cope
        // with it and still offer the daily blow.
        slow.Set(EAttribute.AttackSpeed, 0);
        slow.PropSkillContainer.InitAllAutoSkill();
        app.Pass(1.1, slow);
        Assert.Equal(slow.NormalSkillID, slow.PropSkillContainer.PropAutoUseSkillData.CurCanUseSkillID);

        foreach (var text in new[] { "什么-x", "伤害", "伤害-nothing", "加状态-99999", "子弹-nothing", "" })
            SkillEffectManager.DoEffect(new SkillInst(1, slow, new RecordSkill(), nobody), text);
        // Gives any effect that did start the time to show itself; the target must come out unhurt
        // and free to move.
        app.Pass(0.1, slow, nobody);
        Assert.True(nobody.IsHpFull() && nobody.IsCanMove());
    }
}
