namespace Orvelund.Game;

/// <summary>The signs of the four goods on prices and counters.</summary>
public static class ResIcon
{
    public static string Of(uint itemId) => Of((EItemType)itemId);
    public static string Of(EItemType goods) => goods switch
    {
        EItemType.Power => "Res_Electricity",
        EItemType.Food => "Res_Food",
        EItemType.Water => "Res_Water",
        EItemType.Metal => "Res_Iron",
        EItemType.Energy => "Res_Energy",
        _ => ""
    };
}
