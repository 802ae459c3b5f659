using System.Numerics;

namespace Orvelund.Engine;

/// <summary>Keeps its node on a bone of the figure above it. Without anything hanging on it, it rests.</summary>
public sealed class Socket : Component, ILate
{
    public string Bone = "";

    protected override void OnCreate() => Place();
    public void OnLate() { if (Node.Children.Length > 0) Place(); }

    void Place()
    {
        var bone = Node.Parent!.Get<Figure>()!.Mount(Bone);
        Node.Position = bone.Translation;
        var (x, y, z) = (new Vector3(bone.M11, bone.M12, bone.M13), new Vector3(bone.M21, bone.M22, bone.M23), new Vector3(bone.M31, bone.M32, bone.M33));
        if (x == default || y == default || z == default) return;        // what the hand doesn't hold has no size
        (x, y, z) = (Vector3.Normalize(x), Vector3.Normalize(y), Vector3.Normalize(z));
        Node.Rotation = Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
