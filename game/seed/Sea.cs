using System.Globalization;
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>Sky, moon and rows of carved waves that roll to and fro.</summary>
public sealed class Sea : Component, IDraw
{
    public Model Model = null!;
    (Part Part, float Length)[] waves = [];
    Part sky = null!, moonlight = null!, glint = null!;

    protected override void OnCreate()
    {
        (sky, moonlight, glint) = (Model.Part("sky")!, Model.Part("moonglow")!, Model.Part("glint")!);
        waves = [.. Model.Near.Where(p => p.Name.StartsWith("sea")).Select(p => (p, float.Parse(p.Name.Split(':')[1], CultureInfo.InvariantCulture)))];
    }

    public void OnDraw(Picture picture, View view)
    {
        var eye = view.Eye;
        if (Ship.Hides(view)) return;
        float time = (float)App.Clock.Now;
        void Put(Part part, Matrix4x4 place, float depth) => picture.Add(part.Mesh, part.Material, place, Vector4.One, depth);
        Put(sky, Matrix4x4.Identity, 300);
        Put(moonlight, Matrix4x4.Identity, 299);
        for (int i = 0; i < waves.Length; i++)
        {
            // each row follows the camera in whole wave lengths
            var (part, length) = waves[i];
            float a = time * 0.5f + i * 1.7f;
            var at = new Vector3(MathF.Round(eye.X / length) * length + MathF.Sin(a) * length * 0.22f, MathF.Cos(a) * (0.12f + 0.05f * i), 0);
            if (!view.Sees(part.Mesh.Min + at, part.Mesh.Max + at)) continue;
            Put(part, Matrix4x4.CreateTranslation(at), part.Mesh.Max.Z - eye.Z);
            // moonlight on the water stands straight under the moon on the screen, so each row needs its own place
            const float moon = 42, distance = 168;
            float z = 10 * MathF.Pow(14.5f, i / 8f), size = 1.1f + z * 0.075f;
            float x = eye.X + (moon - eye.X) * (z - eye.Z) / (distance - eye.Z), y = -17 + 8.2f * MathF.Pow(i / 8f, 0.8f) - 0.25f * size;
            Put(glint, Matrix4x4.CreateScale(size * (1 + 0.15f * MathF.Sin(time * 1.3f + i * 2)), size, 1) * Matrix4x4.CreateTranslation(x, y, z - 0.3f), z - eye.Z);
        }
    }
}
