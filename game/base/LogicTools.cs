namespace Orvelund.Game;

/// <summary>Small services that many parts of the game share.</summary>
public static partial class LogicTools
{
    public static void ReturnGameLogic() => MainSceneSystem.Instance.GotoScene(MainSceneSystem.cLoginSceneID);

    /// <summary>Takes the object mark "#obj_…#" out of a text; any other mark stays.</summary>
    public static string ParseTableVar(string var)
    {
        int from = var.IndexOf('#'), to = var.IndexOf('#', from + 1);
        return from >= 0 && to > from && var.AsSpan(from + 1, to - from - 1).StartsWith("obj_") ? var[..from] + var[(to + 1)..] : var;
    }

    /// <summary>"1,000,005"</summary>
    public static string GetFormatNum(ulong ulNum) => ulNum.ToString("N0", System.Globalization.CultureInfo.InvariantCulture);
}
