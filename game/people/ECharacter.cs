namespace Orvelund.Game;

public enum ERoleType { None, Role, MonsterNormal, MonsterBoss }

public enum ERoleDuty { None, Tank, Assist, DamageCore }

public enum ECharacterState
{
    None, Idle, Moving, Upgrading, WaitingApproval, Wandering, FightReady, SimpleFightReady, Fighting, FightSuccess, SpecialSkill, Death,
}

/// <summary>What keeps a character from moving or using skills for a while.</summary>
public enum ERoleState { None, InDoingSkill, Sleep, Silent, Fasten, SlowDown, eFCS_ForbitBeHit, eFCS_Invincible, StateMax }

public enum EUpgradeTarget { None, Role, ActiveSkill, PassiveSkill, StrengthenFight, StrengthenProduce }
