/*
 * Finds the opaque part of a rendered picture, scales it into a frame and puts an ink edge round
 * it. Fit takes its rectangle from Bounds, works out the target and hands both to Draw; callers
 * with rectangles of their own go to Draw directly. Bounds and Filled read pixels as packed 32-bit
 * values with alpha in the top byte.
 */
using SkiaSharp;

namespace Orvelund.Pictures;

/// <summary>Cuts off what is empty, fits the thing into its frame and draws the ink outline of the interface round it.</summary>
static class Frame
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>
    /// Looks at rows from up to, but not including, to. Right and Bottom lie one past the last
    /// pixel, so Width and Height are true counts; if nothing is opaque, Left stays at raw.Width
    /// and Right at 0.
    /// </summary>
    public static unsafe SKRectI Bounds(SKBitmap raw, int from = 0, int to = int.MaxValue)
    {
        var bounds = new SKRectI(raw.Width, raw.Height, 0, 0);
        var pixels = (uint*)raw.GetPixels();
        for (int y = from; y < Math.Min(to, raw.Height); y++)
            for (int x = 0; x < raw.Width; x++)
                if (pixels[y * raw.Width + x] >> 24 > 0) bounds = new(Math.Min(bounds.Left, x), Math.Min(bounds.Top, y), Math.Max(bounds.Right, x + 1), Math.Max(bounds.Bottom, y + 1));
        return bounds;
    }

    /// <param name="stand">on the lower edge, else in the middle</param>
    /// <param name="balance">a bulky thing may not look bigger than a long one</param>
    public static SKBitmap Fit(SKBitmap raw, int width, int height, float outline, bool stand = false, bool balance = false)
    {
        var from = Bounds(raw);
        float k = Math.Min((width - 2 * outline) / from.Width, (height - 2 * outline) / from.Height);
        // Shrinks only what fills over half of its bounds: a full rectangle gets a factor of 0.71,
        // a half-filled one keeps 1.
        if (balance) k *= MathF.Min(1, MathF.Sqrt(0.5f * from.Width * from.Height / Filled(raw)));
        float w = from.Width * k, h = from.Height * k, top = stand ? height - outline - h : (height - h) / 2;
        return Draw(raw, from, new((width - w) / 2, top, (width + w) / 2, top + h), width, height, outline);
    }

    public static SKBitmap Draw(SKBitmap raw, SKRect from, SKRect to, int width, int height, float outline)
    {
        var result = new SKBitmap(width, height);
        using var canvas = new SKCanvas(result);
        using var image = SKImage.FromBitmap(raw);
        using var ink = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(0x0b, 0x1a, 0x27), SKBlendMode.SrcIn) };
        // SrcIn keeps the picture's alpha but swaps its colour for ink. 32 such copies, shifted
        // round a circle, make the edge, and the picture must come last to cover their middle.
        for (int i = 0; i < 32; i++)
        {
            var around = to;
            around.Offset(outline * MathF.Cos(i * MathF.Tau / 32), outline * MathF.Sin(i * MathF.Tau / 32));
            canvas.DrawImage(image, from, around, smooth, ink);
        }
        canvas.DrawImage(image, from, to, smooth, null);
        return result;
    }

    static unsafe int Filled(SKBitmap raw)
    {
        int count = 0;
        var pixels = (uint*)raw.GetPixels();
        for (int i = 0; i < raw.Width * raw.Height; i++) if (pixels[i] >> 24 > 0) count++;
        return count;
    }
}
