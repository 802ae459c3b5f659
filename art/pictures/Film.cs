/*
 * Renders a camera ride round one clone of the "Cover" tree and writes its frames as an animated
 * lossy WebP. The clone stays in the studio's scene for the whole loop, so its motion runs on:
 * each turn takes a shot, then passes a tenth of a second, as long as that frame is shown.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using SkiaSharp;

namespace Orvelund.Pictures;

/// <summary>A short film: from the lamps of the middle deck out to the whole ferry at dusk.</summary>
static class Film
{
    const int cWidth = 512, cHeight = 288, cRate = 10, cSeconds = 5;

    public static void Make(string path)
    {
        Templates.Know(typeof(CGameRoot).Assembly);
        using var studio = new Studio();
        var ferry = studio.Assets.Need<Template>("Cover").Root.Clone();
        var frames = new SKWebpEncoderFrame[cRate * cSeconds];
        for (int i = 0; i < frames.Length; i++)
        {
            // Dividing by one less than the count lets the last frame reach 1; way starts and ends
            // gently, 0.25 giving 0.156.
            float part = i / (frames.Length - 1f), way = part * part * (3 - 2 * part);
            var at = Vector3.Lerp(new(31, -14, 0), new(52, -9, 0), way);
            // The height grows by equal ratios over way: 12, 29 halfway, then 70.
            using var large = studio.Shot(ferry, at with { Z = -104 }, at, 12 * MathF.Pow(70 / 12f, way), cWidth * 3, cHeight * 3, new(18, 48, 61));
            frames[i] = new(large.Resize(new SKSizeI(cWidth, cHeight), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)), TimeSpan.FromSeconds(1.0 / cRate));
            studio.Pass(1.0 / cRate);
        }
        using (var file = File.Create(path)) SKWebpEncoder.EncodeAnimated(file, frames, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 58));
        Console.WriteLine($"{frames.Length} pictures, {new FileInfo(path).Length / 1024} KB");
    }
}
