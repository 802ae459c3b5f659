using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>How far the camera is off its place: along its own axes, in degrees, and in its angle of view.</summary>
public readonly partial record struct CamMotion(Vector3 position, Vector3 rotation, float fov)
{
    public static readonly CamMotion zero;
    public static CamMotion operator +(CamMotion a, CamMotion b) => new(a.position + b.position, a.rotation + b.rotation, a.fov + b.fov);
    public static CamMotion operator *(CamMotion a, float b) => new(a.position * b, a.rotation * b, a.fov * b);

    /// <summary>The camera keeps its own place, so nothing has to be taken back.</summary>
    public void Apply(Camera camera) => (camera.Shift, camera.FovShift) = (Space.Matrix(position, Space.Rotation(rotation), Vector3.One), fov);
}
