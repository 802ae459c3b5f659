using Raylib_cs;

namespace Orvelund.Window;

/// <summary>Where a picture differs from what it was at the last look: only there has to be done again what was made of it.</summary>
sealed unsafe class Changes
{
    public const int Size = 32;                            // of the squares in which it is compared
    readonly List<(int X, int Y, int Width)> rows = [];
    byte* last;
    (object, object) made;

    ~Changes() => Raylib.MemFree(last);

    /// <param name="now">its pixels, freed here once they are the old ones</param>
    /// <param name="reach">so many pixels around a change are wrong too</param>
    /// <param name="made">what was made of the picture and how; anything else has to be made as a whole</param>
    /// <returns>squares that lie side by side are one row</returns>
    public List<(int X, int Y, int Width)> Find(void* now, int width, int height, int reach, (object, object) made)
    {
        rows.Clear();
        bool all = this.made != made;
        for (int y = 0; y < height; y += Size)
            for (int x = 0, from = 0; x < width; from = x += Size)
            {
                while (x < width && (all || Differs((byte*)now, width, Math.Max(0, x - reach), Math.Max(0, y - reach), Math.Min(width, x + Size + reach), Math.Min(height, y + Size + reach)))) x += Size;
                if (x > from) rows.Add((from, y, x - from));
            }
        Raylib.MemFree(last);
        last = (byte*)now;
        this.made = made;
        return rows;
    }

    bool Differs(byte* now, int width, int left, int top, int right, int bottom)
    {
        for (int y = top; y < bottom; y++)
        {
            int at = (y * width + left) * 4, length = (right - left) * 4;
            if (!new ReadOnlySpan<byte>(now + at, length).SequenceEqual(new(last + at, length))) return true;
        }
        return false;
    }
}
