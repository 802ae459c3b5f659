namespace Orvelund.Game;

/// <summary>What characters and rooms carry as numbers. Hundreds group them: fight, production, production limit, store limit.</summary>
public enum EAttribute
{
    None, WalkSpeed, RunSpeed, AttackSpeed, CurHp, MaxHp, CurMp, MaxMp, CurAnger, MaxAnger,
    Attack, Defense, HitValue, DodgeValue, CriticalValue, DefenseCriticalValue, CriticalDamageRate,
    PowerProduceRate = 200, FoodProduceRate, WaterProduceRate, MetalProduceRate,
    PowerProductLimit = 300, FoodProductLimit, WaterProductLimit, MetalProductLimit,
    PowerStoreLimit = 400, FoodStoreLimit, WaterStoreLimit, MetalStoreLimit,
}

public enum EAttributeValueType { None, Base, Rate, BaseRate, BaseUint }
