using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The start movie: a flight of the camera from a stray on the sea bed, up through the rooms, to the whole ship at dusk,
/// where the login screen takes over. Any key or click ends it.
/// </summary>
public sealed class StartMovie : Component, IFrame
{
    // second, place, distance; the camera always looks straight ahead
    static readonly Vector4[] sKeys =
    [
        new(0.0f, 13.0f, -38.6f, 11),                      // a stray among the drowned lamps looks up
        new(1.6f, 16.0f, -37.6f, 13),
        new(3.4f, 27.0f, -25.0f, 12),                      // up through the dark to the keel
        new(5.0f, 25.0f, -17.2f, 9),                       // the red flywheel turns
        new(6.4f, 24.5f, -6.2f, 8.5f),                     // the bridge, somebody at the wheel
        new(7.6f, 29.5f, 6.5f, 12),                        // the mast light
        new(8.6f, 36.0f, 3.0f, 40),
        new(11.0f, 52.0f, -7.5f, 104)                      // the cover
    ];
    float mTime;

    public bool IsPlayingOver => mTime >= sKeys[^1].X;

    protected override void OnStart() => Place();

    public void OnFrame()
    {
        bool isSkipped = App.Input.Down || App.Input.Back || App.Input.OtherKey || App.Input.Typed.Count > 0;
        mTime = isSkipped ? sKeys[^1].X : mTime + App.Clock.RealStep;
        Place();
    }

    void Place()
    {
        var at = _At(mTime);
        Node.LocalPosition = new(at.Y, at.Z, -at.W);
    }

    /// <summary>A smooth line through the keys, at rest at both ends. Equal steps of the distance's logarithm look like equal speed.</summary>
    static Vector4 _At(float time)
    {
        if (time >= sKeys[^1].X) return sKeys[^1];
        int i = Array.FindLastIndex(sKeys, k => k.X <= time);
        Vector4 a = _Key(i), b = _Key(i + 1);
        float d = b.X - a.X, t = (time - a.X) / d, u = 1 - t;
        var at = a * ((1 + 2 * t) * u * u) + b * (t * t * (3 - 2 * t)) + d * (_Slope(i) * (t * u * u) - _Slope(i + 1) * (t * t * u));
        return at with { W = MathF.Exp(at.W) };
    }
    static Vector4 _Key(int i) => sKeys[i] with { W = MathF.Log(sKeys[i].W) };
    static Vector4 _Slope(int i) => i == 0 || i == sKeys.Length - 1 ? default : (_Key(i + 1) - _Key(i - 1)) / (sKeys[i + 1].X - sKeys[i - 1].X);
}
