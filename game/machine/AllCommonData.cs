using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Constants and switches that several systems share.</summary>
public sealed partial class AllCommonData
{
    static AllCommonData Current => App.Current.Single<AllCommonData>();

    public const float ThousandthRatio = 0.001f;           // tables tell speeds and rates in thousandths
    public const string cBuildingModelRes_1 = "BuildingModel1:BuildingModel1", cBuildingModelRes_2 = "BuildingModel2:BuildingModel2",
        cBuildingModelRes_3 = "BuildingModel3:BuildingModel3";

    public static readonly string[] cRuQinMapName =
    [
        "RuQinScene21:RuQinScene21", "RuQinScene22:RuQinScene22", "RuQinScene23:RuQinScene23", "RuQinScene24:RuQinScene24", "RuQinScene25:RuQinScene25"
    ];

    ELanguageType mLanguage = ELanguageType.Lan_English;
    bool mIsWuDi;
    /// <summary>The language of every text that is shown; the settings change it.</summary>
    public static ELanguageType CurLanguage { get => Current.mLanguage; set => Current.mLanguage = value; }
    /// <summary>Nobody loses hit points while this is on.</summary>
    public static bool sIsWuDi { get => Current.mIsWuDi; set => Current.mIsWuDi = value; }

    public static string GetRandomRuQimName() => cRuQinMapName[App.Current.Random.Next(cRuQinMapName.Length)];
    /// <summary>The scaffold for a room of one to three cells.</summary>
    public static string GetRoomUpgradingEffectName(int colNum) =>
        colNum switch { 1 => cBuildingModelRes_1, 2 => cBuildingModelRes_2, 3 => cBuildingModelRes_3, _ => "" };
}
