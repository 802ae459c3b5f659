/*
 * Makes random names by joining one part from each of two lists. LoadFromXmlData fills both with
 * the entries for the current language, and GetRandomName draws from them; while they are empty, a
 * name is at most the optional number.
 */
using System.Xml.Linq;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The XML's country attribute is compared with these numbers, so their order matters.
/// </summary>
public enum ENameLan { None, ChineseSimple, English, ChineseTraditional }

/// <summary>Parts from which names are made, in the language of the game.</summary>
public sealed class RandomNameXmlData
{
    string[] mNameFirstList = [], mNameSecondList = [];

    public void LoadFromXmlData(string text)
    {
        var language = AllCommonData.CurLanguage == ELanguageType.Lan_Chinese ? ENameLan.ChineseSimple : ENameLan.English;
        foreach (var entry in XDocument.Parse(text).Element("RandName")?.Elements() ?? [])
        {
            if ((ENameLan)ConvertTools.StrToInt((string?)entry.Attribute("country")) != language) continue;
            var parts = ((string?)entry.Attribute("value") ?? "").Split(';');
            int index = ConvertTools.StrToInt((string?)entry.Attribute("index"));
            // A later entry with the same index replaces the list instead of extending it.
            if (index == 1) mNameFirstList = parts;
            if (index == 2) mNameSecondList = parts;
        }
    }

    public void ClearAllNameData() => mNameFirstList = mNameSecondList = [];

    /// <summary>Half of all names end in a number, most of those after a stroke.</summary>
    public string GetRandomName()
    {
        var random = App.Current.Random;
        string One(string[] parts) => parts.Length == 0 ? "" : parts[random.Next(parts.Length)];
        var name = One(mNameFirstList) + One(mNameSecondList);
        // The upper bound is exclusive: numbers run from 1 to 999.
        return random.NextSingle() >= 0.5f ? name : name + (random.NextSingle() < 0.7f ? "_" : "") + random.Next(1, 1000);
    }
}
