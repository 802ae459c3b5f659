/*
 * Plays three skills one after another in an Arena whose sides don't fight, and saves up to six
 * pictures of each. The arena is stepped by hand together with the skill in use, so both advance
 * by the same count.
 */
using Xunit;

namespace Orvelund.Tests;

/// <summary>Moments of the three older skills.</summary>
[Collection("alone"), Trait("Category", "Window"), Trait("Category", "Pictures")]
public class OlderSkillPictures
{
    [Fact]
    public void A_sweep_a_charge_and_a_volley()
    {
        using var arena = new Arena(Stage.Window(), "Stage_2", [101, 104, 301], [10101, 10302, 10201], level: 12, fights: false);
        OlderSkills.Load();
        var crew = arena.Own.GetAllFighter();
        foreach (var (skill, name, owner, at) in new[] { (OlderSkills.Charge, "charge", crew[0], -3f), (OlderSkills.Sweep, "sweep", crew[0], 1f), (OlderSkills.Volley, "volley", crew[2], -3f) })
        {
            owner.PropPosition = new(at, 0.2f, 1.3f);
            var use = OlderSkills.Use(owner, skill, []);
            // Pictures fall on steps 12, 24 and so on to 72, numbered 1 to 6; later steps still
            // run, so that the skill reaches its end.
            for (int i = 1; !use.IsSkillInstEnd(); i++)
            {
                arena.Step();
                use.UpdateSkillInst();
                if (i % 12 != 0 || i > 72) continue;
                // Scaled time stands still while the picture is saved and runs on afterwards.
                arena.App.Clock.Scale = 0;
                arena.App.Save($"older_{name}_{i / 12}");
                arena.App.Clock.Scale = 1;
            }
            // Sixty steps of 1/60 second give one second of rest before the next skill.
            for (int i = 0; i < 60; i++) arena.Step();
        }
    }
}
