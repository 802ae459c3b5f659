/*
 * Holds the arithmetic of a blow to a table of known sums. Each row sets up an attacker, a target
 * and a hit effect, then strikes 500 times with its own seeded draws. It compares how many blows
 * changed nothing and how much health moved in all. Twenty rows of 500 make the ten thousand.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class BlowTests
{
    /// <summary>The same draws on every machine and in every language.</summary>
    sealed class Draws(int seed) : Random
    {
        uint x = (uint)seed;
        /// <summary>
        /// The product wraps at 32 bits and the mask keeps 31. Dropping seven more leaves 24 bits,
        /// which a float holds exactly, so the result is at least 0 and below 1. Seed 1 gives
        /// 1103527590, then 8621309, then about 0.514.
        /// </summary>
        public override float NextSingle() => ((x = (x * 1103515245 + 12345) & 0x7fffffff) >> 7) / (float)(1 << 24);
        /// <summary>
        /// Uses up one draw, just as NextSingle does; with seed 1, Next(0, 100) is 51.
        /// </summary>
        public override int Next(int from, int to) => from + (int)(NextSingle() * (to - from));
    }

    // attacker: attack hit critical rate; target: defence dodge critical defence; blow: type, through defence, value, percent, never misses,
    // fixed chance, its value, fixed strength, its value; and what 500 blows must come to: without effect, sum
    const string known = """
        44,60,220,0.85,0,0,0,1,0,35,100,0,0,0,0,0,0,72891
        0,60,0,0.85,55,0,0,1,0,35,100,1,0,0,0,40,0,10791
        12,100,220,0,300,0,60,1,1,35,135,0,0,0,0,40,0,28249
        520,0,0,0.85,6,300,150,2,0,0,420,0,0,0,0,40,0,1087819
        12,0,100,0.85,55,60,150,1,0,35,100,0,1,0,0,0,480,198
        70,140,0,0.85,0,60,60,1,1,0,420,1,0,0,0,0,0,147232
        520,0,0,0.85,18,300,60,1,1,0,30,0,1,0,0,40,496,649
        0,140,0,0,18,12,40,2,0,0,420,0,0,0,0,40,0,4713
        44,60,220,0.85,18,300,60,1,1,0,135,0,0,0,0,0,326,12835
        520,60,0,0.5,300,12,60,1,0,0,135,1,0,25,1,0,0,201239
        12,0,220,0.85,300,300,150,1,0,0,100,1,1,0,0,0,0,4607
        12,140,60,0,18,0,0,2,0,35,135,0,0,25,0,0,0,25602
        12,140,60,0.85,18,60,60,1,0,0,100,1,1,0,0,0,0,4674
        0,60,0,0.85,18,60,150,1,1,0,100,0,0,0,1,40,147,3325
        0,100,0,0.85,18,60,40,1,0,0,30,0,0,0,0,40,96,3823
        12,60,220,0.5,0,0,60,2,0,0,135,0,1,25,0,0,0,9023
        0,60,0,0,55,12,60,1,0,0,100,1,0,25,0,40,0,5219
        0,140,60,0.5,6,300,60,1,0,35,420,1,1,25,0,40,0,17817
        12,60,60,0,6,300,40,1,1,35,420,0,0,25,1,0,330,14522
        0,0,0,0.85,6,300,40,2,0,0,30,0,0,25,0,40,0,6345
        """;

    [Fact]
    public void Ten_thousand_blows_come_to_the_numbers_of_the_balance()
    {
        using var app = FightRules.Begin();
        int draws = 0;
        foreach (var line in known.Split('\n'))
        {
            var v = Array.ConvertAll(line.Split(','), float.Parse);
            var (attacker, target) = (FightRules.Fighter(101), FightRules.Fighter(101));
            EAttribute[] own = [EAttribute.Attack, EAttribute.HitValue, EAttribute.CriticalValue], others = [EAttribute.Defense, EAttribute.DodgeValue, EAttribute.DefenseCriticalValue];
            for (int i = 0; i < 3; i++) { attacker.Set(own[i], v[i]); target.Set(others[i], v[4 + i]); }
            attacker.PropAttrContainer.SetAttrFloatValue(EAttribute.CriticalDamageRate, 0, v[3]);
            target.Set(EAttribute.MaxHp, 1_000_000);
            var row = new RecordSkillEffectHitValue
            {
                HitType = (uint)v[7],
                DefenseType = (uint)v[8],
                SkillHitValue = (uint)v[9],
                AttactAddPercent = (uint)v[10],
                HitRateSwitch = (uint)v[11],
                CritSwitch = (uint)v[12],
                CritSwitchValue = (uint)v[13],
                CritRateSwitch = (uint)v[14],
                CritRateSwitchValue = (uint)v[15]
            };
            row.DealRecordData();
            var blow = new SkillEffectDataHitValue(row);
            var cast = new SkillInst(1, attacker, new RecordSkill(), target);

            // A seed for each row keeps a changed row from shifting the draws of those after it.
            // Setting it after the fighters are made keeps their making out of the count.
            app.Random = new Draws(++draws);
            int without = 0;
            float sum = 0;
            for (int i = 0; i < 500; i++)
            {
                // Health starts each blow halfway, so neither death nor the maximum cuts a change
                // short. The largest row averages about 2,200 a blow.
                target.Set(EAttribute.CurHp, 500_000);
                blow.DoEffectAll(cast);
                float change = MathF.Abs(target.Value(EAttribute.CurHp) - 500_000);
                sum += change;
                if (change == 0) without++;
            }
            // In the fifth row, 480 of the 500 blows do nothing and the other 20 add up to 198.
            Assert.Equal((int)v[16], without);
            // The margin is one point for each of the 500 blows.
            Assert.InRange(sum, v[17] - 500, v[17] + 500);               // a blow may be rounded the other way
        }
    }
}
