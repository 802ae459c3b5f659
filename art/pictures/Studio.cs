using System.Numerics;
using Orvelund.Engine;
using Orvelund.Window;
using SkiaSharp;

namespace Orvelund.Pictures;

/// <summary>An empty room with one camera. It takes pictures of the game's own models, with a clear ground.</summary>
sealed class Studio : IDisposable
{
    readonly WindowHost host = new("Pictures", own: false);
    readonly App app;
    readonly Camera camera;
    readonly string file = Path.GetTempFileName() + ".png";
    public Assets Assets => app.Assets;

    public Studio()
    {
        Templates.Know(typeof(Node).Assembly);
        Log.Written += (kind, text) => { if (kind != LogKind.Info) Console.Error.WriteLine(text); };
        app = new App(host);
        camera = new Node("Eye", app.Scene).Add<Camera>(c => (c.Near, c.Far) = (1, 500));
    }

    /// <summary>The thing alone. What stays the same before black and before white belongs to it.</summary>
    /// <param name="height">how much of the world the picture shows at <paramref name="at"/></param>
    public unsafe SKBitmap Take(Node thing, Vector3 eye, Vector3 at, float height, int side = 1024)
    {
        var dark = Shot(thing, eye, at, height, side, side, new(0, 0, 0));
        using var bright = Shot(thing, eye, at, height, side, side, new(255, 255, 255));
        thing.Destroy();
        byte* a = (byte*)dark.GetPixels(), b = (byte*)bright.GetPixels();
        for (int i = 0; i < dark.ByteCount; i += 4) a[i + 3] = a[i] == b[i] && a[i + 1] == b[i + 1] && a[i + 2] == b[i + 2] ? (byte)255 : (byte)0;
        return dark;
    }

    /// <summary>The thing with everything behind it.</summary>
    /// <param name="near">what stands nearer to the eye is left out</param>
    public SKBitmap Shot(Node thing, Vector3 eye, Vector3 at, float height, int width, int tall, Color ground, float near = 1)
    {
        var way = at - eye;
        host.Resize(width, tall);
        if (thing.App == null)
        {
            thing.SetParent(app.Scene, Keep.Local);
            app.Step(0.25);                                // it takes its pose
        }
        (camera.Clear, camera.Near) = (ground, near);
        camera.Fov = 2 * MathF.Atan(height / 2 / way.Length()) / Space.Degree;
        (camera.Node.LocalPosition, camera.Node.LocalAngles) = (eye, new(-MathF.Asin(way.Y / way.Length()) / Space.Degree, 0, 0));
        for (int i = 0; i < 3; i++) { host.Next(app.Input); app.Step(0); }               // the window takes its new size
        host.Screenshot = file;
        app.Step(0);
        return SKBitmap.Decode(file, new SKImageInfo(width, tall, SKColorType.Rgba8888, SKAlphaType.Unpremul));
    }

    public void Pass(double seconds) => app.Step(seconds);

    public void Dispose() { app.Dispose(); File.Delete(file); }
}
