using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The gate at the end of the journey. After the last fight it opens, and the ship sails through.</summary>
public sealed class GateMono : Holder
{
    const uint cSound = 33;                                // bolt, wheel, leaves and sea; the ship's horn ends it
    const float cOpenTime = 7, cSailTime = 34;             // seconds
    const float cWide = 15.5f, cNear = -0.3f, cFar = 1.5f, cFarSize = 0.36f;         // the water rises towards the horizon
    // part of the way, place, distance, turn: from the near quay through the gate towards the light
    static readonly Vector4[] sCourse = [new(0, -27, 12.5f, -38), new(0.22f, -12, 13.5f, -30), new(0.42f, -1, 17, -8), new(0.6f, 0.3f, 22, 0), new(1, 1.45f, 36, 0)];

    public uint MapID;                                     // the last fight
    public Node LeftLeaf = null!, RightLeaf = null!, Wheel = null!, Ferry = null!;

    public IEnumerator<Wait> Open()
    {
        SoundSystem.Instance.PlaySFXSoundByTableID(cSound);
        var home = Wheel.LocalPosition;
        for (float time = 0; time < cOpenTime; time += App.Clock.Step)
        {
            float part = Ease.Both.At(time / cOpenTime);
            LeftLeaf.LocalPosition = new(-cWide * part, 0, 0);
            RightLeaf.LocalPosition = new(cWide * part, 0, 0);
            Wheel.LocalAngles = new(0, 0, -540 * part);
            Wheel.LocalPosition = home + new Vector3(0, 11 * part * part, 0);
            yield return default;
        }
    }

    public IEnumerator<Wait> Sail()
    {
        Ferry.Active = true;
        for (float time = 0; ; time += App.Clock.Step)
        {
            var at = _Course(MathF.Min(1, time / cSailTime));
            float far = Ease.Both.At(Math.Clamp((at.Z - 18) / 18, 0, 1));
            Ferry.LocalPosition = new(at.Y, float.Lerp(cNear, cFar, far), at.Z);
            Ferry.LocalAngles = new(0, at.W, 0);
            Ferry.LocalScale = new(float.Lerp(1, cFarSize, far));
            yield return default;
        }
    }

    static Vector4 _Course(float part)
    {
        int i = Math.Min(Array.FindLastIndex(sCourse, at => at.X <= part), sCourse.Length - 2);
        Vector4 from = sCourse[i], to = sCourse[i + 1], before = sCourse[Math.Max(0, i - 1)], after = sCourse[Math.Min(i + 2, sCourse.Length - 1)];
        float t = (part - from.X) / (to.X - from.X), length = to.X - from.X;
        var (start, end) = ((to - before) / (to.X - before.X) * length, (after - from) / (after.X - from.X) * length);
        return from + t * (start + t * (3 * (to - from) - 2 * start - end + t * (start + end - 2 * (to - from))));
    }
}
