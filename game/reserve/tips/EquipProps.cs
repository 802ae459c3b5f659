using System.Globalization;

namespace Orvelund.Game;

/// <summary>
/// What equipment does, in words. Its lists read "1-1-0-50;3-2-2-5": attribute, kind (1 a number, 2 a percentage), power of ten to divide by, value.
/// </summary>
public static class EquipProps
{
    const uint cAttribute = 1100;                          // alone it names the range of the first two entries
    const string cAddedColor = "[ff8bf3]";

    public static string[] Entries(string list) => list.Split(';', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The first two entries of the base are the ends of a range.</summary>
    public static string _ParseEquipProps(string baseList, string addedList, IReadOnlyCollection<uint> randomAttr)
    {
        string[] first = Entries(baseList), added = Entries(addedList);
        string text = first.Length < 2 ? string.Concat(first.Select(_Single)) : string.Join('\n', [_Range(first[0], first[1]), .. first[2..].Select(_Single)]);
        text += cAddedColor;
        if (added.Length > 0) text += "\n\n" + string.Join('\n', added.Select(_GetEquipRandomPropsStr));
        if (randomAttr.Count > 0) text += added.Length == 0 ? "\n\n" : "\n";
        return text + "[-]";
    }

    static string _Single(string entry) => _Read(entry) is { } prop ? $"{_Name(prop.Attribute)}: {prop.Number}" : "";
    static string _Range(string from, string to) => _Read(from) is { } low && _Read(to) is { } high ? $"{_Name(0)}: {low.Number} ~ {high.Number}" : "";
    public static string _GetEquipRandomPropsStr(string entry) => _Read(entry) is { } prop ? $"+{prop.Number} {_Name(prop.Attribute)}" : "";

    static string _Name(uint attribute) => TableHelper.GetTextByYYBID(cAttribute + attribute);

    static (uint Attribute, string Number)? _Read(string entry)
    {
        if (entry.Split('-', StringSplitOptions.RemoveEmptyEntries) is not [var attribute, var kind, var exponent, var value]) return null;
        float by = MathF.Pow(10, ConvertTools.StrToFloat(exponent)), number = ConvertTools.StrToFloat(value) / (by == 0 ? 1 : by);
        static string Short(float number) => number.ToString("G7", CultureInfo.InvariantCulture);
        return (ConvertTools.StrToUint(attribute), ConvertTools.StrToUint(kind) switch { 1 => Short(number), 2 => Short(number * 100) + "%", _ => "" });
    }
}
