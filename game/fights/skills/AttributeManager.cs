using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One change of an attribute as the tables write it: "10_0_0.2" is attack, nothing added, 20 % more.</summary>
public sealed record AttributeChangeData(string ChangeString, EAttribute AttrID, float ChangeValue, float ChangeRate);

/// <summary>Reads every text of attribute changes once.</summary>
public sealed class AttributeManager
{
    readonly Dictionary<string, AttributeChangeData> sChangeDataDic = [];

    public static AttributeChangeData TryGetAttributeChangeData(string tarChangeData)
    {
        var known = App.Current.Single<AttributeManager>().sChangeDataDic;
        return known.TryGetValue(tarChangeData, out var data) ? data : known[tarChangeData] = _Parse(tarChangeData);
    }

    static AttributeChangeData _Parse(string text)
    {
        var parts = text.Split('_');
        if (parts.Length is 2 or 3)
            return new(text, (EAttribute)ConvertTools.StrToUint(parts[0], false), ConvertTools.StrToFloat(parts[1]),
                parts.Length == 3 ? ConvertTools.StrToFloat(parts[2]) : 0);
        LoggerHelper.Error("处理属性改变的字符串错误，串：" + text);
        return new(text, EAttribute.None, 0, 0);
    }
}
