using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// For whatever has no second place to sway about: the motion goes into its own place, and is taken back before the next one.
partial record struct CamMotion
{
    public static CamMotion operator -(CamMotion a, CamMotion b) => a + b * -1;

    public static void PlusTrans(Node node, CamMotion motion)
    {
        node.Position += Vector3.Transform(motion.position, node.Rotation);
        node.Rotation *= Space.Rotation(motion.rotation);
    }
    /// <summary>Exact for a turn about one axis.</summary>
    public static void MinusTrans(Node node, CamMotion motion)
    {
        node.Rotation *= Space.Rotation(-motion.rotation);
        node.Position -= Vector3.Transform(motion.position, node.Rotation);
    }
    public static void PlusCAm(Camera camera, CamMotion motion) => camera.FovShift += motion.fov;
    public static void MinusCAm(Camera camera, CamMotion motion) => camera.FovShift -= motion.fov;
}
