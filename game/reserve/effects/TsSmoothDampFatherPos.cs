using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets its node lag softly behind its parent.</summary>
public sealed class TsSmoothDampFatherPos : Component, IFrame
{
    public bool UsePosition = true, UseRotation = true;
    public float DampFolSpd = 0.999f;                      // share of the way that it catches up in a frame
    Vector3 mDampPos;
    Quaternion mDampRot;

    protected override void OnShow() => Initialized();
    /// <summary>Begins where its parent is now. What stands free in the scene follows nobody.</summary>
    public void Initialized()
    {
        if (Node.Parent is { } father && father != App.Scene && father != App.Keep)
            (mDampPos, mDampRot) = (father.Position, father.Rotation);
        else Enabled = false;
    }

    public void OnFrame()
    {
        if (Node.Parent is not { } father) return;
        if (UsePosition) Node.Position = mDampPos = _Slerp(mDampPos, father.Position, DampFolSpd);
        if (UseRotation) Node.Rotation = mDampRot = Quaternion.Slerp(mDampRot, father.Rotation, DampFolSpd);
    }

    /// <summary>Turns the way from the origin, and changes its length evenly.</summary>
    internal static Vector3 _Slerp(Vector3 a, Vector3 b, float t)
    {
        float la = a.Length(), lb = b.Length();
        if (la < 1e-5f || lb < 1e-5f) return Vector3.Lerp(a, b, t);
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / (la * lb), -1, 1));
        if (angle < 1e-3f || angle > MathF.PI - 1e-3f) return Vector3.Lerp(a, b, t);
        var way = (a / la * MathF.Sin((1 - t) * angle) + b / lb * MathF.Sin(t * angle)) / MathF.Sin(angle);
        return way * (la + (lb - la) * t);
    }
}
