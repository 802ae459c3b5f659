/*
 * Holds the value of a single attribute in one of four kinds: base only, rate only, base times
 * rate, or an unsigned whole number. The base class answers each operation with 0 or false, and a
 * kind overrides those it supports. Setting, adding and subtracting store the new parts first and
 * then report the old and new final value to the AttributeContainer. Clearing is silent.
 */
namespace Orvelund.Game;

/// <summary>One attribute. Its kind decides how the final value follows from a base part and a rate part; each change calls the owner back.</summary>
public abstract class AttrData(EAttribute id, AttributeContainer owner)
{
    protected readonly EAttribute mAttrID = id;
    protected readonly AttributeContainer mOwernAttrContainer = owner;

    public virtual void ClearAttrData() { }
    public virtual int GetToInt() => 0;
    public virtual int GetToCeilInt() => 0;
    public virtual int GetToFloorInt() => 0;
    public virtual bool SetAttr(float baseValue, float rateValue) => false;
    public virtual bool AddAttr(float baseValue, float rateValue) => false;
    /// <summary>
    /// Adds the negated parts, so taking away the same pair undoes an earlier AddAttr, apart from
    /// float rounding.
    /// </summary>
    public bool SubAttr(float baseValue, float rateValue) => AddAttr(-baseValue, -rateValue);
    public virtual float GetFinalValue() => 0;
    public virtual float GetBase() => 0;
    public virtual float GetRate() => 0;
    public virtual bool SetUint(uint setValue) => false;
    public virtual bool AddUint(uint addValue) => false;
    public virtual bool SubUint(uint subValue) => false;
    public virtual uint GetFinalUintValue() => 0;
}

/// <summary>The kinds that are floats. They differ in the parts they take and in the final value.</summary>
public abstract class AttrDataFloat(EAttribute id, AttributeContainer owner) : AttrData(id, owner)
{
    protected float mBaseValue, mRateValue;

    /// <summary>
    /// MathF.Round takes halves to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    public sealed override int GetToInt() => (int)MathF.Round(GetFinalValue());
    public sealed override int GetToCeilInt() => (int)MathF.Ceiling(GetFinalValue());
    public sealed override int GetToFloorInt() => (int)MathF.Floor(GetFinalValue());
    public sealed override bool SetAttr(float baseValue, float rateValue) => _Change(baseValue, rateValue);
    public sealed override bool AddAttr(float baseValue, float rateValue) => _Change(mBaseValue + baseValue, mRateValue + rateValue);

    /// <summary>
    /// Reports final values, not parts, and does so even if nothing changed. For base times rate,
    /// adding 5 and 0.5 to 10 and 1 reports 10 and 22.5.
    /// </summary>
    bool _Change(float baseValue, float rateValue)
    {
        float old = GetFinalValue();
        (mBaseValue, mRateValue) = (baseValue, rateValue);
        mOwernAttrContainer.OnFloatAttrChanged(mAttrID, old, GetFinalValue());
        return true;
    }
    public override void ClearAttrData() => (mBaseValue, mRateValue) = (0, 0);
}

/// <summary>
/// The rate part is stored but has no effect on the final value, and GetRate stays 0.
/// </summary>
public sealed class AttrDataBase(EAttribute id, AttributeContainer owner) : AttrDataFloat(id, owner)
{
    public override float GetFinalValue() => mBaseValue;
    public override float GetBase() => mBaseValue;
}

/// <summary>
/// The mirror case: only the rate part counts, and GetBase stays 0.
/// </summary>
public sealed class AttrDataRate(EAttribute id, AttributeContainer owner) : AttrDataFloat(id, owner)
{
    public override float GetFinalValue() => mRateValue;
    public override float GetRate() => mRateValue;
}

public sealed class AttrDataBaseRate : AttrDataFloat
{
    /// <summary>
    /// The rate starts at 1, as 0 would turn each base into 0. Added rates are therefore
    /// increments, 0.2 making 1.2, while SetAttr needs the full factor.
    /// </summary>
    public AttrDataBaseRate(EAttribute id, AttributeContainer owner) : base(id, owner) => mRateValue = 1;
    public override float GetFinalValue() => mBaseValue * mRateValue;
    public override float GetBase() => mBaseValue;
    public override float GetRate() => mRateValue;
    /// <summary>
    /// Returns to the starting rate of 1 rather than the inherited 0.
    /// </summary>
    public override void ClearAttrData() => (mBaseValue, mRateValue) = (0, 1);
}

/// <summary>A whole number that never falls below zero.</summary>
public sealed class AttrDataUint(EAttribute id, AttributeContainer owner) : AttrData(id, owner)
{
    uint mFinalUintValue;

    public override int GetToInt() => (int)mFinalUintValue;
    public override uint GetFinalUintValue() => mFinalUintValue;
    public override bool SetUint(uint setValue)
    {
        uint old = mFinalUintValue;
        mFinalUintValue = setValue;
        mOwernAttrContainer.OnUintAttrChanged(mAttrID, old, setValue);
        return true;
    }
    public override bool AddUint(uint addValue) => SetUint(mFinalUintValue + addValue);
    /// <summary>
    /// Too large a subtraction still takes effect: 3 minus 5 stores and reports 0 and returns
    /// false. A false result doesn't mean that the value was left alone.
    /// </summary>
    public override bool SubUint(uint subValue)
    {
        bool enough = mFinalUintValue >= subValue;
        SetUint(enough ? mFinalUintValue - subValue : 0);
        return enough;
    }
    public override void ClearAttrData() => mFinalUintValue = 0;
}
