/*
 * Tests how attribute values are built from a base and a rate, changed by texts such as "10_0_0.2"
 * and reported to their owner. Of makes a container whose two callbacks both write old and new
 * values into changes, which starts empty for each case because xUnit creates a new instance.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class AttributeTests
{
    readonly List<(float, float)> changes = [];
    AttributeContainer Of(ObjectBase owner)
    {
        var container = new AttributeContainer(owner, (_, old, now) => changes.Add((old, now)), (_, old, now) => changes.Add((old, now)));
        container.InitAllAttrs();
        return container;
    }

    /// <summary>
    /// A text holds attribute, addition to the base and, if given, addition to the rate. "10_0_0.2"
    /// on 20 and 1.5 gives (20 + 0) * (1.5 + 0.2) = 34. For attribute 16 only the rate counts:
    /// "16_9_0.2" gives 0.5 + 0.2 = 0.7 and the 9 is lost.
    /// </summary>
    [Theory]
    [InlineData("10_100", 20f, 1f, 120f)]
    [InlineData("10_0_0.2", 20f, 1.5f, 34f)]
    [InlineData("10_-50_-1", 20f, 1f, 0f)]
    [InlineData("16_0.2", 0f, 0.5f, 0.5f)]                 // the critical rate has no base
    [InlineData("16_9_0.2", 0f, 0.5f, 0.7f)]
    [InlineData("6_100", 0f, 0f, 0f)]                      // nobody has mana
    [InlineData("10-100", 20f, 1f, 20f)]
    [InlineData("", 20f, 1f, 20f)]
    public void Texts_change_values_and_take_it_back(string text, float baseV, float rateV, float then)
    {
        using var app = FightRules.Begin();
        var all = Of(FightRules.Fighter(101));
        var change = AttributeManager.TryGetAttributeChangeData(text);
        // The same text gives the same object again, so a change must not be altered by whoever
        // uses it.
        Assert.Same(change, AttributeManager.TryGetAttributeChangeData(text));
        // A text that can't be read changes None; Attack is watched instead, to see that it stays
        // as it was.
        var id = change.AttrID == EAttribute.None ? EAttribute.Attack : change.AttrID;
        all.SetAttrFloatValue(id, baseV, rateV);
        float before = all.GetAttrFloatValue(id);
        bool can = all.AddByChangeData(change);
        Assert.Equal(then, all.GetAttrFloatValue(id), 0.001f);
        // Taking back must succeed exactly when adding did.
        Assert.Equal(can, all.SubByChangeData(change));
        Assert.Equal(before, all.GetAttrFloatValue(id), 0.001f);
    }

    [Fact]
    public void Owners_hear_of_every_change_and_whole_numbers_stop_at_zero()
    {
        using var app = FightRules.Begin();
        var all = Of(FightRules.Fighter(101));
        all.SetAttrFloatValue(EAttribute.Attack, 10, 1.5f);
        all.SetAttrFloatValue(EAttribute.Attack, 10, 1.5f);
        all.AddAttrFloatValue(EAttribute.Attack, 2, 0);
        // Setting the same value again is reported too, as (15, 15). The last change is (10 + 2) *
        // 1.5 = 18.
        Assert.Equal([(0, 15), (15, 15), (15, 18)], changes);
        all.SetAttrFloatValue(EAttribute.Attack, 2.5f, 1);
        Assert.Equal((2, 3, 2), (all.GetAttrIntValue(EAttribute.Attack), all.GetAttrFloatCeilValue(EAttribute.Attack), all.GetAttrFloatFloorValue(EAttribute.Attack)));

        changes.Clear();
        var count = new AttrDataUint(EAttribute.None, all);
        Assert.True(count.SetUint(3));
        // Taking 5 from 3 returns false but still brings the value to 0, and the owner hears of
        // it.
        Assert.False(count.SubUint(5));
        Assert.Equal((0u, 0f), (count.GetFinalUintValue(), count.GetFinalValue()));
        Assert.Equal([(0, 3), (3, 0)], changes);

        var share = new AttrDataRate(EAttribute.None, all);
        // The base of 99 is dropped: a rate keeps 0 as its base and has the rate as its value.
        share.SetAttr(99, 0.5f);
        Assert.Equal((0, 0.5f), (share.GetBase(), share.GetFinalValue()));
        Assert.Equal((false, false, false, 0u, 2.5f), (all.SetAttrUintValue(EAttribute.Attack, 7), all.AddAttrUintValue(EAttribute.Attack, 7), all.SubAttrUintValue(EAttribute.Attack, 7),
            all.GetAttrUintValue(EAttribute.Attack), all.GetAttrFloatValue(EAttribute.Attack)));             // a fraction is no whole number
    }
}
