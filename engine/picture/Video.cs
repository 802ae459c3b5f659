using SkiaSharp;

namespace Orvelund.Engine;

/// <summary>Moving pictures: an animated WebP file. A sound of the same name belongs to it.</summary>
public sealed class Video : Asset
{
    readonly byte[] file;
    readonly float[] ends;                                 // seconds at which each picture gives way to the next one
    public readonly int Width, Height;
    public float Length => ends[^1];

    /// <exception cref="InvalidDataException">it is none</exception>
    public Video(byte[] file)
    {
        this.file = file;
        using var codec = Open();
        (Width, Height) = (codec.Info.Width, codec.Info.Height);
        float time = 0;
        ends = Array.ConvertAll(codec.FrameInfo, picture => time += picture.Duration / 1000f);
        if (time <= 0) throw new InvalidDataException("nothing moves in it");
    }
    SKCodec Open() => SKCodec.Create(SKData.CreateCopy(file)) ?? throw new InvalidDataException("it is no video");

    /// <summary>The number of the picture that shows at this time.</summary>
    public int At(double time)
    {
        int i = 0;
        while (i < ends.Length - 1 && time >= ends[i]) i++;
        return i;
    }

    /// <summary>Decodes picture after picture, for one player; any thread may turn it, one at a time.</summary>
    internal sealed class Reel(Video video) : IDisposable
    {
        readonly SKCodec codec = video.Open();
        readonly SKBitmap picture = new(new SKImageInfo(video.Width, video.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        int last = -1;
        public ReadOnlySpan<byte> Pixels => picture.GetPixelSpan();

        public void Turn(int to)                           // each one only tells what has changed since the one before
        {
            while (last < to)
            {
                var result = codec.GetPixels(picture.Info, picture.GetPixels(), new SKCodecOptions(last + 1, last));
                if (result != SKCodecResult.Success) throw new InvalidDataException($"picture {last + 1} is broken: {result}");
                last++;
            }
        }
        public void Dispose() { codec.Dispose(); picture.Dispose(); }
    }
}
