/*
 * Cuts each shape into its own square cell of one texture and writes the ink colours into the last
 * row. Make runs Paper for the entries of all and Light for those of soft, in parallel; both reach
 * their pixels through Pixel. A shape is known by its index, with all counted first and soft after
 * it, and Shapes uses the same count for its Uv, so the order of the two tables ties picture and
 * name together. Inks reads the colours, and its result is what Make expects.
 */
using System.Globalization;
using System.Numerics;
using Orvelund.Engine;
using static System.MathF;

namespace Orvelund.Pack;

/// <summary>
/// Cuts the paper shapes of all effects. Every shape is a small function: 0 outside, 1 on the dark half of the fold, 2 on the light half.
/// They are cut once into one sheet of data, not of colours:
///   red 1 = face, 0 = painted rim      green = when the scissors arrive there (0 first)
///   blue 1 = light half, 0 = dark      alpha = paper
/// The last row of pixels holds the inks, three colours each.
/// </summary>
static class PaperSheet
{
    const int Cell = 128, Columns = 8;
    const int Fine = 4, N = Cell * Fine;                   // points a side while cutting
    enum Cut { Hole, Rise, Tail, Edge, Moon }              // centre first, foot first, left first, rim first, to a crescent

    /// <summary>
    /// At takes x and y of about -1 to 1, with y growing upwards, and answers 0, 1 or 2. Rim is a
    /// share of half a cell: 0.09 gives 0.09 * 512 / 2 = 23 fine points, nearly 6 pixels. The
    /// position in this table decides the cell: "plus" has index 9 and so lies in column 1, row 1.
    /// </summary>
    static readonly (string Name, Cut Cut, float Rim, Func<float, float, int> At)[] all =
    [
        ("rose", Cut.Hole, 0.055f, (x, y) => Star(x, y, 8, 0.47f, 0.70f)),            // the compass rose: a blow
        ("spark", Cut.Hole, 0.06f, (x, y) => Star(x, y, 4, 0.36f, 1)),
        ("star", Cut.Hole, 0.09f, (x, y) => Star(x, y, 5, 0.48f, 1)),
        ("shard", Cut.Tail, 0.06f, (x, y) => Abs(y) < 0.42f * (1 - x) / 2 && x > -0.96f + Abs(y) ? Fold(y) : 0),
        ("drop", Cut.Rise, 0.09f, (x, y) => Disc(x, y + 0.34f, 0.6f) || y > -0.07f && Abs(x) < (0.97f - y) * 0.50f ? Fold(-x) : 0),
        ("flame", Cut.Rise, 0.09f, (x, y) => { float t = (y + 1) / 2, m = x - 0.20f * Sin(y * 3.1f + 0.4f) * t; return Abs(m) < 0.66f * Pow(Sin(PI * Pow(Math.Clamp(t, 0, 1), 0.62f)), 0.9f) - 0.02f ? Fold(-m) : 0; }),
        ("puff", Cut.Moon, 0.07f, Puff),
        ("crown", Cut.Hole, 0.045f, (x, y) => { float r = Len(x, y), a = Atan2(y, x) / Tau * 22, k = Abs(a - Floor(a) - 0.5f) * 2; return r > 0.72f && r < 0.84f + 0.14f * (1 - k) ? a - Floor(a) > 0.5f ? 2 : 1 : 0; }),
        ("hoop", Cut.Hole, 0.025f, (x, y) => Len(x, y) is > 0.87f and < 0.98f ? 2 : 0),
        ("plus", Cut.Edge, 0.09f, (x, y) => Min(Abs(x), Abs(y)) < 0.32f && Max(Abs(x), Abs(y)) < 0.92f ? Fold(y - x) : 0),
        ("tooth", Cut.Rise, 0.09f, (x, y) => y < 0.85f - 1.05f * Abs(x) && y > -0.15f - 1.05f * Abs(x) && Abs(x) < 0.84f ? Fold(-x) : 0),
        ("shield", Cut.Rise, 0.09f, (x, y) => y < 0.88f && Abs(x) < (y > 0.1f ? 0.74f : 0.74f * Sqrt(Max(0, 1 - Sq((y - 0.1f) / 1.05f)))) ? Fold(-x) : 0),
        ("flake", Cut.Edge, 0.045f, Flake),
        ("notes", Cut.Rise, 0.07f, (x, y) => Disc((x + 0.55f) * 0.8f, y + 0.62f, 0.27f) || Disc((x - 0.45f) * 0.8f, y + 0.42f, 0.27f) || Abs(x + 0.30f) < 0.09f && y is > -0.6f and < 0.7f || Abs(x - 0.70f) < 0.09f && y is > -0.4f and < 0.9f || x is > -0.39f and < 0.79f && Abs(y - 0.68f - 0.2f * x) < 0.17f ? Fold(y) : 0),
        ("bubble", Cut.Hole, 0.04f, (x, y) => Len(x, y) is > 0.76f and < 0.97f ? 2 : Len(x, y) is > 0.40f and < 0.62f && Atan2(y, x) is > 1.7f and < 2.8f ? 2 : 0),
        ("bolt", Cut.Rise, 0.09f, (x, y) => Poly(x, y, 0.42f, 0.97f, -0.72f, -0.16f, -0.14f, -0.16f, -0.42f, -0.97f, 0.72f, 0.22f, 0.12f, 0.22f) ? Fold(-x + y * 0.3f) : 0),
        ("leaf", Cut.Rise, 0.09f, (x, y) => { float u = (x + y) * 0.7071f, v = (x - y) * 0.7071f; return Abs(v) < 0.50f * (1 - Sq(u)) ? Fold(-v) : 0; }),
        ("nut", Cut.Edge, 0.09f, (x, y) => Max(Abs(x) * 0.866f + Abs(y) * 0.5f, Abs(y)) < 0.80f && Len(x, y) > 0.34f ? Fold(y + x * 0.5f) : 0),
        ("cog", Cut.Edge, 0.07f, (x, y) => { float r = Len(x, y), a = Atan2(y, x) / Tau * 8; return r > 0.32f && r < (Abs(a - Round(a)) < 0.25f ? 0.96f : 0.70f) ? Fold(y + x * 0.5f) : 0; }),
        ("chip", Cut.Tail, 0.09f, (x, y) => Abs(x) < 0.92f && Abs(y) < 0.36f ? Fold(y) : 0),
        ("wave", Cut.Tail, 0.06f, Wave),
        ("gull", Cut.Edge, 0.05f, (x, y) => { float a = Abs(x), m = 0.50f * Sin(a * 2.5f) - 0.12f; return a < 0.98f && Abs(y - m) < 0.22f * (1 - a) + 0.07f ? Fold(-x) : 0; }),
        ("fish", Cut.Tail, 0.07f, (x, y) => (Sq((x - 0.15f) / 0.78f) + Sq(y / 0.42f) < 1 || x < -0.42f && x > -0.95f && Abs(y) < 0.08f + (-0.42f - x) * 0.85f) && !Disc(x - 0.58f, y - 0.08f, 0.08f) ? Fold(y) : 0),
        ("moon", Cut.Tail, 0.06f, (x, y) => Disc(x, y, 0.97f) && !Disc(x + 0.42f, y - 0.06f, 0.92f) ? Fold(Len(x, y) - 0.80f) : 0),
        ("net", Cut.Edge, 0.03f, (x, y) => Disc(x, y, 0.95f) && (Len(x, y) > 0.84f || Abs(Frac((x + y) * 1.55f) - 0.5f) > 0.37f || Abs(Frac((x - y) * 1.55f) - 0.5f) > 0.37f) ? 2 : 0),
        ("line", Cut.Tail, 0.05f, (x, y) => Abs(y) < 0.20f * (1 - Sq(x)) ? 2 : 0),
        ("arc", Cut.Edge, 0.07f, (x, y) => Len(x + 0.55f, y) is > 1.04f and < 1.40f && Abs(Atan2(y, x + 0.55f)) < 0.72f ? Fold(y) : 0),
        ("splash", Cut.Rise, 0.07f, (x, y) => { float a = Atan2(x, y + 1.0f) / 0.36f, r = Len(x, y + 1.0f), k = Abs(a - Round(a)); return Abs(a) < 2.5f && r > 0.62f && r < 1.05f + (0.85f - 0.14f * Abs(Round(a))) * (1 - k * 2.2f) ? Fold(Round(a) - a) : 0; }),
        ("zed", Cut.Edge, 0.09f, (x, y) => Abs(x) < 0.72f && (Abs(Abs(y) - 0.60f) < 0.19f || Abs(y) < 0.7f && Abs(x - y * 0.85f) < 0.25f) ? Fold(y) : 0),
        ("page", Cut.Rise, 0.07f, (x, y) => Abs(x) < 0.90f && Abs(y + 0.10f * Sin(Abs(x) * 3.3f)) < 0.55f ? Fold(-x) : 0),
        ("dot", Cut.Edge, 0.12f, (x, y) => Disc(x, y, 0.8f) ? Fold(y - x) : 0),
        ("bottle", Cut.Tail, 0.08f, (x, y) => x is > -0.92f and < 0.15f && Abs(y) < 0.42f || x is >= 0.15f and < 0.45f && Abs(y) < 0.42f - (x - 0.15f) * 0.9f || x is >= 0.45f and < 0.95f && Abs(y) < 0.15f ? x is > -0.62f and < -0.05f ? 2 : Fold(y) : 0),
        ("harpoon", Cut.Tail, 0.04f, (x, y) => x is > -0.98f and < 0.6f && Abs(y) < 0.085f ? 2 : x > 0.30f && Abs(y) < (0.98f - x) * 0.50f && x > 0.30f + Abs(y) * 0.5f ? Fold(y) : 0),
        ("rocket", Cut.Tail, 0.07f, (x, y) => x is > -0.55f and < 0.45f && Abs(y) < 0.30f || x >= 0.45f && Abs(y) < (0.98f - x) * 0.60f || x is > -0.95f and < -0.2f && Abs(y) < 0.60f + (-0.2f - x) * 0.25f && Abs(y) > 0.15f && x + Abs(y) * 0.4f < -0.2f ? Fold(y) : 0),
        ("biscuit", Cut.Edge, 0.08f, (x, y) => Len(x, y) < 0.84f + 0.05f * Cos(Atan2(y, x) * 12) && !(Disc(Abs(x) - 0.3f, Abs(y) - 0.3f, 0.09f)) ? Fold(y - x) : 0),
        ("strip", Cut.Tail, 0.13f, (x, y) => Abs(y) < 0.90f ? Fold(y) : 0),         // ribbons use its middle
        ("plank", Cut.Tail, 0.05f, (x, y) => Abs(x) < 0.97f && Abs(y) < 0.20f ? Fold(y) : 0),
    ];
    /// <summary>Soft light, the only shapes without an edge. Use them sparingly: a lantern, a flash, a beam.</summary>
    static readonly (string Name, Func<float, float, float> At)[] soft =
    [
        ("halo", (x, y) => Sq(Max(0, 1 - x * x - y * y))),
        ("beam", (x, y) => Math.Clamp((0.12f + (x + 1) * 0.36f - Abs(y)) * 5, 0, 1) * Math.Clamp((1 - x) * 0.8f, 0, 1) * Math.Clamp((x + 1) * 9, 0, 1)),
    ];

    /// <summary>
    /// Static fields are set in the order of the text, so this line has to stay below both tables.
    /// The division rounds up, so a row that is only partly filled still counts. The 32 extra rows
    /// of pixels keep the inks, in the last one, away from the shapes.
    /// </summary>
    static readonly int rows = (all.Length + soft.Length + Columns - 1) / Columns, width = Columns * Cell, height = rows * Cell + 32;

    /// <summary>
    /// Index 9 gives the corners (1, 1) and (2, 2) in cells; times 128 and divided by the size of
    /// the sheet they become shares from 0 to 1. The soft shapes must follow the others here, as
    /// they do in Make.
    /// </summary>
    public static IEnumerable<Shape> Shapes => all.Select(s => s.Name).Concat(soft.Select(s => s.Name)).Select((name, i) => new Shape
    {
        Name = name,
        Uv = new Vector4(i % Columns, i / Columns, i % Columns + 1, i / Columns + 1) * Cell / new Vector4(width, height, width, height)
    });

    /// <summary>A line is a name and its three colours.</summary>
    public static Ink[] Inks(string file) => File.ReadLines(file).Where(line => line != "" && line[0] != '#').Select((line, i) =>
    {
        // Empty lines and those with # in front are dropped before the counting, so Number has no
        // gaps and is also the place in the array. A line needs four words, or the indexing below
        // throws.
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return new Ink { Name = words[0], Number = i, Light = Rgb(words[1]), Dark = Rgb(words[2]), Rim = Rgb(words[3]) };
    }).ToArray();
    /// <summary>
    /// Takes six hex digits without a sign in front: ff8000 becomes 255, 128, 0 and then 1, 0.502,
    /// 0. Red is not masked, so more digits would lift it above 1.
    /// </summary>
    static Vector3 Rgb(string hex) { int v = int.Parse(hex, NumberStyles.HexNumber); return new Vector3(v >> 16, v >> 8 & 255, v & 255) / 255; }

    /// <summary>
    /// The inks are written in the order of the array, so the three colours of ink n begin at pixel
    /// 3 * n of the last row, as light, dark, rim.
    /// </summary>
    public static Texture Make(Ink[] inks)
    {
        var sheet = new Texture(width, height) { Small = true };
        // The jobs need no lock, because each writes only the cell of its own index. The loop
        // returns when all are done.
        Parallel.For(0, all.Length + soft.Length, i => { if (i < all.Length) Paper(sheet.Pixels, i); else Light(sheet.Pixels, i); });
        // This span starts at the last row and is cut shorter by one pixel for each colour. The
        // row has 1024 pixels, enough for 341 inks; with more, the write runs past the end and
        // throws.
        var last = sheet.Pixels.AsSpan((height - 1) * width * 4);
        foreach (var color in inks.SelectMany(ink => new[] { ink.Light, ink.Dark, ink.Rim }))
        {
            (last[0], last[1], last[2], last[3]) = ((byte)(color.X * 255 + 0.5f), (byte)(color.Y * 255 + 0.5f), (byte)(color.Z * 255 + 0.5f), 255);
            last = last[4..];
        }
        return sheet;
    }

    static float Len(float x, float y) => Sqrt(x * x + y * y);
    static float Sq(float x) => x * x;
    static float Frac(float x) => x - Floor(x);
    static bool Disc(float x, float y, float r) => x * x + y * y < r * r;
    /// <summary>
    /// A point exactly on the fold counts as dark.
    /// </summary>
    static int Fold(float side) => side > 0 ? 2 : 1;

    /// <summary>
    /// Folds the whole star into one half of one point. Angles count from straight up, k is the
    /// nearest point and d the angle from it. Even points reach 0.98 and odd ones 0.98 * second, so
    /// the rose has four long points and four of 0.686 between them.
    /// </summary>
    static int Star(float x, float y, int points, float valley, float second)
    {
        float a = Atan2(x, y), step = Tau / points, k = Round(a / step), d = a - k * step, r = Len(x, y), tip = (int)Abs(k) % 2 == 0 ? 0.98f : 0.98f * second;
        // u runs along the point and v away from it, without sign, so that one edge serves both
        // sides. The edge goes from the tip (tip, 0) to the valley (vx, vy), half a step further
        // round.
        float u = r * Cos(d), v = r * Abs(Sin(d)), vx = valley * Cos(step / 2), vy = valley * Sin(step / 2);
        // The cross product tells the side of that edge. At the centre u and v are 0 and vy * tip
        // remains, which is above 0, so above 0 means paper.
        return (vx - tip) * v - vy * (u - tip) > 0 ? Fold(-d) : 0;
    }
    /// <summary>
    /// Joins six discs, each given as x, y and radius.
    /// </summary>
    static int Puff(float x, float y)
    {
        ReadOnlySpan<float> lobes = [-0.42f, -0.22f, 0.50f, 0.40f, -0.28f, 0.52f, -0.10f, 0.30f, 0.56f,
            0.42f, 0.26f, 0.38f, -0.55f, 0.22f, 0.32f, 0, -0.45f, 0.45f];
        bool paper = false, light = false;
        for (int i = 0; i < lobes.Length; i += 3)
        {
            paper |= Disc(x - lobes[i], y - lobes[i + 1], lobes[i + 2]);
            // The light disc of each lobe is moved 0.10 to the left and 0.13 up and shrunk to
            // 0.86. It still reaches past its lobe: for radius 0.50 up to 0.43 + 0.16 = 0.59. So
            // the answer must ask for paper before light.
            light |= Disc(x - lobes[i] + 0.10f, y - lobes[i + 1] - 0.13f, lobes[i + 2] * 0.86f);
        }
        return !paper ? 0 : light ? 2 : 1;
    }
    /// <summary>
    /// Folds six arms into half an arm, as Star does: u runs along the arm, v away from it.
    /// </summary>
    static int Flake(float x, float y)
    {
        float a = Atan2(x, y), step = Tau / 6, d = a - Round(a / step) * step, r = Len(x, y), u = r * Cos(d), v = Abs(r * Sin(d));
        // Each branch leaves the arm at u = at, leaning 60 degrees outwards. p is the way along it
        // and q the distance from its middle line, so 0.07 is half its width.
        bool branch = false;
        foreach (var (at, length) in new[] { (0.34f, 0.30f), (0.62f, 0.26f) })
        { float p = (u - at) * 0.5f + v * 0.866f, q = Abs((u - at) * 0.866f - v * 0.5f); branch |= p > 0 && p < length && q < 0.07f; }
        return u < 0.96f && v < 0.085f || u < 0.26f || branch ? Fold(-d) : 0;
    }
    static int Wave(float x, float y)                                             // a carved board: a crest that curls to the right
    {
        if (y < -0.92f || !Disc(x + 0.10f, (y + 0.95f) * 0.92f, 1.72f) || x < -0.95f) return 0;
        // The disc is the hollow under the crest; the second test opens it to the right border.
        if (Disc(x - 0.62f, y - 0.12f, 0.56f) || x > 0.62f && y > -0.3f && y < 0.5f) return 0;
        // Bands of light and dark run round the centre of the hollow. Next to it, from 0.56 to
        // 0.667, the board is dark, then light up to 0.905, and so on.
        float r = Len(x - 0.62f, y - 0.12f);
        return y > 0.98f - 0.4f * Abs(x) ? 0 : Frac(r * 2.1f + 0.1f) > 0.5f ? 2 : 1;
    }
    /// <summary>
    /// Tells whether a point lies in the polygon whose corners come as x, y pairs. It counts the
    /// edges crossed on the way to the right; an odd number means inside.
    /// </summary>
    static bool Poly(float x, float y, params ReadOnlySpan<float> p)
    {
        bool inside = false;
        // j is the corner before i and starts at the last one, which closes the outline. The first
        // test lets through only edges with ends on both sides of y, so a level edge never leads
        // to a division by 0.
        for (int i = 0, j = p.Length - 2; i < p.Length; j = i, i += 2)
            if (p[i + 1] > y != p[j + 1] > y && x < (p[j] - p[i]) * (y - p[i + 1]) / (p[j + 1] - p[i + 1]) + p[i]) inside = !inside;
        return inside;
    }

    /// <summary>
    /// The four bytes of one pixel, with x and y counted from the upper left corner of the shape's
    /// cell.
    /// </summary>
    static Span<byte> Pixel(byte[] sheet, int shape, int x, int y) =>
        sheet.AsSpan((((shape / Columns) * Cell + y) * Columns * Cell + shape % Columns * Cell + x) * 4, 4);

    /// <summary>
    /// Soft shapes have no rim and no fold: red is full, blue is 0, green is 255, the last moment
    /// of the cut, and only alpha varies.
    /// </summary>
    static void Light(byte[] sheet, int shape)
    {
        for (int y = 0; y < Cell; y++)
            for (int x = 0; x < Cell; x++)
            {
                // The cell spans -1.03 to 1.03, a little more than the shapes use, so alpha has
                // fallen to 0 at the border. The minus turns y upwards, since rows count down.
                float a = soft[shape - all.Length].At((x + 0.5f) / Cell * 2.06f - 1.03f, 1.03f - (y + 0.5f) / Cell * 2.06f);
                var p = Pixel(sheet, shape, x, y);
                (p[0], p[1], p[2], p[3]) = (255, 255, 0, (byte)(a * 255));
            }
    }

    /// <summary>
    /// Works in three steps: ask the shape at 512 * 512 fine points, measure how far each lies from
    /// the edge, then gather 4 * 4 points into each pixel. The arrays belong to this call, so
    /// parallel calls do not meet in them.
    /// </summary>
    static void Paper(byte[] sheet, int shape)
    {
        var (name, cut, rim, at) = all[shape];
        float size = name == "strip" ? 2.0f : 2.14f;                              // a margin, so that neighbours never bleed in
        var side = new byte[N * N]; var far = new float[N * N];
        for (int i = 0; i < N * N; i++)
        {
            side[i] = (byte)at((i % N + 0.5f) / N * size - size / 2, size / 2 - (i / N + 0.5f) / N * size);
            // Points outside start at 0 and paper at a number larger than any real distance, which
            // the sweeps bring down.
            far[i] = side[i] == 0 ? 0 : 1e6f;
        }
        for (int i = N + 1; i < N * N - N - 1; i++) Near(i, -1, -N, -N - 1, -N + 1);                  // distance to the edge, in two sweeps
        for (int i = N * N - N - 2; i > N; i--) Near(i, 1, N, N + 1, N - 1);
        // A step to a side costs 1 and a diagonal one 1.4142. The first sweep looks at neighbours
        // already passed above and to the left, the second at those below and to the right; both
        // directions are needed. The loops leave out the first and last row, so the neighbours
        // stay inside the array.
        void Near(int i, int a, int b, int c, int d) => far[i] = Min(Min(far[i], Min(far[i + a], far[i + b]) + 1), Min(far[i + c], far[i + d]) + 1.4142f);
        float wide = rim * N / 2;
        int drop = (int)(wide * 0.55f);                                            // the paper is thicker below and to the right
        for (int y = 0; y < Cell; y++)
            for (int x = 0; x < Cell; x++)
            {
                int paper = 0, face = 0, light = 0;
                for (int v = 0; v < Fine; v++)
                    for (int u = 0; u < Fine; u++)
                    {
                        // The point the same number of rows down and columns to the right. With a
                        // rim of 0.09 that is 12 points, 3 pixels.
                        int i = (y * Fine + v) * N + x * Fine + u, below = i + drop * N + drop;
                        if (side[i] == 0) continue;
                        paper++;
                        if (side[i] == 2) light++;
                        // Face needs both this point and the one below to be deeper than the rim,
                        // which widens the rim on the lower right. The strip runs through both
                        // side borders, so it skips the shift and keeps an even rim along its two
                        // long edges.
                        if (far[i] > wide && (name == "strip" || below >= N * N || far[below] > wide)) face++;
                    }
                float px = (x + 0.5f) / Cell * size - size / 2, py = size / 2 - (y + 0.5f) / Cell * size;
                // Measured at the middle of the pixel. In the corners the distances pass 1, and
                // Edge falls below 0, hence the clamp further down.
                float order = cut switch
                {
                    Cut.Hole => Len(px, py),
                    Cut.Rise => (py + 1) / 2,
                    Cut.Tail => (px + 1) / 2,
                    Cut.Moon => Len(px + 0.42f, py + 0.38f) / 1.5f,
                    _ => 1 - Len(px, py)
                };
                var p = Pixel(sheet, shape, x, y);
                // Red and blue are shares of the paper in the pixel, not of all 16 points, so a
                // pixel on the edge keeps its full colour and only alpha shows the covering. With
                // 8 points of paper, all light and none face, it gets red 0, blue 255 and alpha
                // 127.
                p[0] = (byte)(paper == 0 ? 0 : face * 255 / paper);
                p[1] = (byte)(Math.Clamp(order, 0, 1) * 255);
                p[2] = (byte)(paper == 0 ? 255 : light * 255 / paper);
                p[3] = (byte)(paper * 255 / (Fine * Fine));
            }
    }
}
