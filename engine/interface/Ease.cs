namespace Orvelund.Engine;

/// <summary>How something sets off and arrives. Back goes a little too far, Wave there and back.</summary>
public enum Ease { Line, In, Out, Both, Back, Wave }

public static class Easing
{
    /// <param name="t">the part of the time that has passed</param>
    /// <returns>the part of the way that is done</returns>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.In => t * t,
        Ease.Out => 1 - MathF.Pow(1 - t, 3),
        Ease.Both => t * t * (3 - 2 * t),
        Ease.Back => 1 + 2.4f * MathF.Pow(t - 1, 3) + 1.4f * MathF.Pow(t - 1, 2),
        Ease.Wave => (1 - MathF.Cos(t * MathF.Tau)) / 2,
        _ => t
    };
}
