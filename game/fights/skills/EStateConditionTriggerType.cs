/*
 * Numbers the events that can set off a buff, so that one value holds two facts: in nearly all
 * groups the hundreds name the group and the last digit tells physical (1), magic (2) or all (3).
 */
namespace Orvelund.Game;

/// <summary>What may set off a buff: a group, and physical, magic or all.</summary>
public enum EStateConditionTriggerType
{
    None,
    Real_PhysicDamage = 101, Real_MagicDamage, Real_AllDamage,
    Real_PhysicCure = 201, Real_MagicCure, Real_AllCure,
    Eff_PhysicDamage = 301, Eff_MagicDamage, Eff_AllDamage,
    Eff_PhysicCure = 401, Eff_MagicCure, Eff_AllCure,
    Cre_PhysicDamage_Crit = 501, Cre_MagicDamage_Crit, Cre_AllDamage_Crit,
    Cre_PhysicCure_Crit = 601, Cre_MagicCure_Crit, Cre_AllCure_Crit,
    Cre_PhysicDamage = 701, Cre_MagicDamage, Cre_AllDamage,
    /// <summary>
    /// This group doesn't split by kind: 801 is the start of a fight, 802 a death.
    /// </summary>
    Enter_Fight = 801, Player_Dead,
    Cre_PhysicCure = 901, Cre_MagicCure, Cre_AllCure,
    Cre_Real_PhysicDamage = 1001, Cre_Real_MagicDamage, Cre_Real_AllDamage,
    Cre_Real_PhysicCure = 1101, Cre_Real_MagicCure, Cre_Real_AllCure,
    Cre_Real_PhysicDamage_Crit = 1201, Cre_Real_MagicDamage_Crit, Cre_Real_AllDamage_Crit,
    /// <summary>
    /// Max takes the next number, 1304, so it has to stay behind the last trigger.
    /// </summary>
    Cre_Real_PhysicCure_Crit = 1301, Cre_Real_MagicCure_Crit, Cre_Real_AllCure_Crit, Max,
}
