using System.Numerics;
using System.Text.RegularExpressions;
using Orvelund.Engine;
using Orvelund.Pack;
using Orvelund.Pictures;
using SkiaSharp;
using Svg.Skia;

if (args is ["film", var path]) { Film.Make(path); return; }

// Pictures OUTPUT HOUSES [name …]: everything in content/pictures that shows a model. HOUSES is the folder with the models of the room pictures.
var (output, houses, wanted) = (args[0], args[1], args[2..]);
using var studio = new Studio();
var known = new Dictionary<string, SKBitmap>();
var corners = new Dictionary<Mesh, FigureVertex[]>();
bool Asked(string name) => wanted.Length == 0 || wanted.Contains(name);

foreach (var id in (string[])[.. from duty in (int[])[1, 2, 3] from n in Enumerable.Range(1, duty == 1 ? 4 : 5) select $"{duty}0{n}", .. Enumerable.Range(1, 16).Select(n => "s" + n)])
{
    if (Asked("Head_" + id)) Save("Head_" + id, Portrait(id, full: false));
    if (Asked("Full_" + id)) Save("Full_" + id, Portrait(id, full: true));
    if (id[0] != 's' && Asked("Glad_" + id)) Save("Glad_" + id, Portrait(id, full: true, glad: true));
}

// The place of a world, as its fights see it, and the deck at five hours, where visitors are met. The painted boards fit together from there only: it is cut, never moved.
// The fifth has its gate closed, the sixth is the same place when the journey is over.
foreach (int world in (int[])[1, 2, 3, 4, 5, 6, 11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 22, 23, 24, 25, 201, 202, 203, 204, 301, 302, 303, 401, 402, 403, 501, 502, 503])
    if (Asked($"World_{world}"))
    {
        var stage = new Node("Stage");
        void Put(string model, Vector3 at = default, float size = 1)
        {
            var piece = new Node(model, stage) { LocalPosition = at, LocalScale = new(size) };
            piece.Add<Scenery>(place => place.Model = studio.Assets.Need<Model>(model));
        }
        Put(world is < 20 or > 200 ? $"Stage_{(world == 6 ? 5 : world)}" : $"RuQinScene{world}");
        if (world is 5 or > 500) { Put("Gate_Left"); Put("Gate_Right"); Put("Gate_Wheel", new(0, 10.26f, 0)); }
        if (world == 6) Put("Gate_Ferry", new(-1.6f, 0.5f, 26), 0.75f);
        bool chart = world < 10;                           // fills the window, and its frame would cut the lamps on the quay
        int wide = chart ? 2048 : 1024, tall = wide * 3 / 8;
        using var large = studio.Shot(stage, new(0, 3.2f, -13.14f), new(0, 3.2f, 0), 17 * 9 / 16f, 2 * wide, wide * 9 / 8, new(0, 0, 0), chart ? 17.7f : 1);
        stage.Destroy();
        Save($"World_{world}", Frame.Draw(large, new(0, 0, 2 * wide, 2 * tall), new(0, 0, wide, tall), wide, tall, 0));
    }

// Drowned places lie under water, as their fights see them from afar.
foreach (string deep in (string[])["Deep", "Farm", "Garden", "Foundry", "Office"])
    if (Asked("World_" + deep))
    {
        var stage = new Node("Stage");
        stage.Add<Scenery>(place => place.Model = studio.Assets.Need<Model>("Stage_" + deep));
        using var large = studio.Shot(stage, new(21, 1, -45), new(21, 1, 0), 32, 2048, 1152, new(0, 0, 0));
        stage.Destroy();
        Save("World_" + deep, Frame.Draw(large, new(0, 192, 2048, 960), new(0, 0, 1024, 384), 1024, 384, 0));
    }

// Drawings in which an image is an order: "face 301", "held 301 WQ 45", "room House_201".
var here = Path.Combine(AppContext.BaseDirectory, "renders.xml");
var drawings = new Drawings([Path.Combine(output, "sprites.xml"), Path.Combine(output, "pictures.xml"), here]);
foreach (Match name in Regex.Matches(File.ReadAllText(here), "sprite name=\"(\\w+)\""))
    if (Asked(name.Groups[1].Value)) Save(name.Groups[1].Value, Draw(name.Groups[1].Value));

void Save(string name, SKBitmap picture)
{
    using (picture) using (var file = File.Create(Path.Combine(output, name + ".png"))) picture.PeekPixels().Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 9));
    Console.WriteLine(name);
}

// A window forgets the corners of what it shows, and figures are cut again and again.
Model Role(string id)
{
    var model = studio.Assets.Need<Model>("Role_" + id);
    var mesh = (Mesh<FigureVertex>)model.Near[0].Mesh;
    if (!corners.TryAdd(mesh, mesh.Vertices)) mesh.Vertices = corners[mesh];
    return model;
}

// Heads fit hat and shoulders into the frame, strays the window they look out of; figures stand whole.
SKBitmap Portrait(string id, bool full, bool glad = false)
{
    var model = Role(id);
    Vector3 Joint(string name) => model.Joints[model.Joint(name)].Bind;
    bool crew = id[0] != 's', great = Joint("kong").Y > 2.8f;
    var shown = full ? model : Cut.Without(model, "WQ", "WQ01", "WQ02");
    SKBitmap Take(float x, float y, float size)
    {
        var node = new Node(id) { LocalAngles = new(0, 180 - 36, 0) };
        node.Add<Figure>(figure => (figure.Model, figure.Armed, figure.Shadow, figure.Look) = (shown, full, false, 7));
        if (glad) (node.Get<Figure>()!.Begin, node.Get<Figure>()!.Speed) = ("Cheer", 4.8f);          // the studio waits a quarter of a second: the arm is up
        return studio.Take(node, new(x, y + 0.12f, -9), new(x, y, 0), size);
    }
    if (full) return Frame.Fit(Take(0, 1.7f, 4.6f), 512, 512, 7);
    if (!crew)
    {
        var face = Joint("Lids");
        return Frame.Draw(Take(face.Z * 0.36f, face.Y + (great ? 0.15f : 0.05f), great ? 1.98f : 1.22f), new(0, 0, 1024, 1024), new(0, 0, 256, 256), 256, 256, 3.75f);
    }
    float low = Joint("Head").Y - 0.2f, middle = low + 1.2f, unit = 2.4f / 1024;
    using var all = Take(0, middle, 2.4f);
    var head = Frame.Bounds(all, to: 512 - (int)((low + 0.26f - middle) / unit));        // down to the neck
    float high = middle + (512 - head.Top) * unit, size = MathF.Max(high - low, head.Width * unit) * 1.07f, y = high + size * 0.035f - size / 2;
    if (size > 1.08f) (y, size) = (y - (size - 1.08f) / 2, 1.08f);       // a tall hat may leave the frame, a face may not get small
    return Frame.Draw(Take(((head.Left + head.Right) / 2f - 512) * unit, y, size), new(0, 0, 1024, 1024), new(0, 0, 256, 256), 256, 256, 3.75f);
}

SKBitmap Draw(string name)
{
    var svg = Regex.Replace(drawings.Svg(name), "<image href=\"([^\"]+)\"", image => $"<image href=\"data:image/png;base64,{Convert.ToBase64String(Order(image.Groups[1].Value).Encode(SKEncodedImageFormat.Png, 100).ToArray())}\"");
    var size = drawings.Size(name);
    int width = size.X > 48 ? 588 : 192, height = (int)(width * size.Y / size.X), fine = width < 500 ? 4 : 1;           // small ones are drawn large and halved: no ragged edges
    using var large = new SKBitmap(width * fine, height * fine);
    using (var canvas = new SKCanvas(large)) canvas.DrawPicture(new SKSvg().FromSvg(svg)!, SKMatrix.CreateScale(large.Width / size.X, large.Height / size.Y));
    return large.Resize(new SKSizeI(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
}

SKBitmap Order(string order)
{
    if (known.TryGetValue(order, out var done)) return done;
    var word = order.Split(' ');
    float Number(int i, float none) => word.Length > i ? float.Parse(word[i], System.Globalization.CultureInfo.InvariantCulture) : none;
    SKBitmap Part(string bones, float turn, float roll, float yaw)
    {
        var (thing, size) = Cut.Out(Role(word[1]), bones, turn, roll, yaw);
        return studio.Take(thing, new(0, 0, -9), default, size * 1.05f);
    }
    return known[order] = word[0] switch
    {
        "face" => Frame.Fit(Part("Head+Lids+Brows+Mouth+Hair", 0, 0, 22), 256, 312, 8, stand: true),
        "held" => Frame.Fit(Part(word[2], Number(3, 45), Number(4, 0), Number(5, 90)), 256, 256, 10, balance: true),
        "room" => Frame.Fit(Room(), 588, 348, 7, stand: true),
        _ => throw new InvalidDataException($"unknown order: {order}")
    };

    SKBitmap Room()
    {
        var model = Models.Read(Path.Combine(houses, word[1] + ".glb"));
        var paint = studio.Assets.Need<Material>("room").Copy(null);
        paint.Values["Air"] = new(0.30f, 0.40f, 0.48f, 1);
        foreach (var part in model.Near) part.Material = paint;
        var node = new Node(word[1]);
        node.Add<Scenery>(scenery => (scenery.Model, scenery.Without, scenery.Switch) = (model, "glow", 99));
        return studio.Take(node, new(0, 3.4f, -16), new(0, 1.7f, 0), 9.5f);
    }
}
