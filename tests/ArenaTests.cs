/*
 * Fights battles in an arena without a screen to tap, by calling Step until something happens. The
 * first test lets whole fights run; the others pass fights: false, start the own side by hand and
 * follow one fighter's power skill through her anger and the stray's health.
 */
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class ArenaTests
{
    [Theory]
    [InlineData(101u, 201u, 301u, "10302;10302")]
    [InlineData(103u, 202u, 302u, "11012")]
    [InlineData(104u, 205u, 305u, "20502;20504;20505")]
    public void Every_fight_comes_to_an_end(uint one, uint two, uint three, string strays)
    {
        using var arena = new Arena(new Host(), "Stage_1", [one, two, three], Array.ConvertAll(strays.Split(';'), uint.Parse));
        // The limit of 180 on the app's clock makes an endless fight fail instead of hanging the
        // test.
        double begin = arena.App.Clock.Now;
        while (!arena.IsOver && arena.App.Clock.Now - begin < 180) arena.Step();
        Assert.True(arena.IsOver);
        Assert.InRange(arena.App.Clock.Now - begin, 3, 180);
    }

    /// <summary>Her power reaches only who stands beside her: from afar she runs there first. A blow that has begun still strikes, and a stun holds nothing back.</summary>
    [Theory, InlineData("from afar"), InlineData("during a blow"), InlineData("while stunned")]
    public void A_power_skill_released_at_any_moment_costs_nothing(string when)
    {
        using var arena = new Arena(new Host(), "Stage_1", [101], [10302], fights: false);
        var (hedda, stray) = (arena.Own.GetAllFighter()[0], arena.Other.GetAllFighter()[0]);
        stray.Plain();
        // Both values are set to 10000, so anything less means that a blow has struck.
        stray.Set(EAttribute.MaxHp, 10000);
        stray.Set(EAttribute.CurHp, 10000);
        // Gives up after 600 steps, so a condition that never comes true fails the test.
        void Until(Func<bool> done) { for (int i = 0; !done(); i++) { Assert.True(i < 600); arena.Step(); } }
        arena.Own.Enter_Fighting();
        if (when != "from afar") Until(() => hedda.PropSkillContainer.IsStriking);
        if (when == "while stunned") hedda.PropRoleState.SetState(ERoleState.Sleep);

        hedda.AddAngerValue(1000);
        Assert.True(hedda.UsePowerSkill());
        // Anger falls to 0 when the power is really spent, not when UsePowerSkill accepts it. From
        // afar the stray is unhurt at that moment; in the other cases the blow already begun has
        // struck.
        Until(() => hedda.GetAngerPercent() == 0);
        float left = stray.Value(EAttribute.CurHp);
        Assert.Equal(when != "from afar", left < 10000);
        Until(() => !hedda.PropSkillContainer.IsStriking);
        Assert.True(stray.Value(EAttribute.CurHp) < left);
    }

    [Fact]
    public void A_power_that_came_too_late_is_kept_for_the_next_fight()
    {
        using var arena = new Arena(new Host(), "Stage_1", [101], [10302], fights: false);
        var hedda = arena.Own.GetAllFighter()[0];
        arena.Own.Enter_Fighting();
        hedda.AddAngerValue(1000);
        Assert.True(hedda.UsePowerSkill());
        // The fight ends before a step is made, so the power can't start. After 300 steps of the
        // next fight the anger must still be full.
        arena.Own.Exist_Fighting();
        arena.Own.Enter_Fighting();
        for (int i = 0; i < 300; i++) arena.Step();
        Assert.Equal(1, hedda.GetAngerPercent());
    }
}
