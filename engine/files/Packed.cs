/*
 * Turns models, clips, sounds, sprites, textures, shapes and inks into bytes and back, value after
 * value, with nothing in between that names a field. Each Write therefore sets the order in which
 * its reader must ask, and a change on one side needs the same change on the other. Plain arrays
 * pass through Many as a count and the raw memory of their items; records that hold names or
 * arrays of their own are rebuilt by Read, one call for each. A model stores its materials and
 * clips by name only, and ReadModel asks the given bundle for them.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orvelund.Engine;

/// <summary>The packed forms: how assets lie in a bundle. Writing and reading stand side by side.</summary>
public static class Packed
{
    public static void Write(BinaryWriter w, Model model)
    {
        foreach (var parts in (Part[][])[model.Near, model.Far])
        {
            w.Write(parts.Length);
            foreach (var part in parts)
            {
                w.Write(part.Name);
                w.Write(part.Material.Name);
                // The raw bytes do not show their vertex type, so a letter goes ahead of them.
                // Whatever is neither room nor figure is cast to FlatVertex, so another vertex
                // type needs a letter of its own here and in ReadModel.
                if (part.Mesh is Mesh<RoomVertex> room) { w.Write('r'); Many(w, room.Vertices); }
                else if (part.Mesh is Mesh<FigureVertex> figure) { w.Write('f'); Many(w, figure.Vertices); }
                else { w.Write('g'); Many(w, ((Mesh<FlatVertex>)part.Mesh).Vertices); }
                Many(w, part.Mesh.Indices);
                Many(w, [part.Mesh.Min, part.Mesh.Max]);
            }
        }
        w.Write(model.Joints.Length);
        foreach (var joint in model.Joints) { w.Write(joint.Name); w.Write(joint.Parent); Many(w, [joint.At, joint.Bind]); }
        w.Write(model.Style);
        w.Write(model.Clips?.Name ?? "");
        w.Write(model.Leg);
        Many(w, model.Posts);
        Many(w, model.Light);
        // Air and Figures travel as a pair: a count of 2 and both vectors, or a count of 0 when
        // Air is null. ReadModel tells the two cases apart by that count.
        Many(w, model.Air is { } air ? [air, model.Figures!.Value] : Array.Empty<Vector4>());
    }

    internal static Model ReadModel(BinaryReader r, Bundle bundle)
    {
        Part[] Parts() => Read(r, () =>
        {
            var (name, paint, kind) = (r.ReadString(), bundle.Need<Material>(r.ReadString()), r.ReadChar());
            Mesh mesh = kind switch
            {
                'r' => new Mesh<RoomVertex> { Vertices = Many<RoomVertex>(r) },
                'f' => new Mesh<FigureVertex> { Vertices = Many<FigureVertex>(r) },
                _ => new Mesh<FlatVertex> { Vertices = Many<FlatVertex>(r) }
            };
            mesh.Indices = Many<ushort>(r);
            var box = Many<Vector3>(r);
            (mesh.Min, mesh.Max) = (box[0], box[1]);
            // Motion is not among the stored bytes; it is worked out again from the name of the
            // part.
            return new Part { Name = name, Mesh = mesh, Material = paint, Motion = Motion.Read(name) };
        });
        // Initializers run in the order in which they are written, and each one moves the stream
        // on. Sorting these lines differently from Write would hand every later field the wrong
        // bytes.
        var model = new Model
        {
            Near = Parts(),
            Far = Parts(),
            Joints = Read(r, () =>
            {
                var (name, parent, at) = (r.ReadString(), r.ReadInt32(), Many<Vector3>(r));
                return new Joint(name, parent, at[0], at[1]);
            }),
            Style = r.ReadString(),
            Clips = r.ReadString() is { Length: > 0 } clips ? bundle.Need<Clips>(clips) : null,
            Leg = r.ReadSingle(),
            Posts = Many<Model.Post>(r),
            Light = Many<Vector4>(r)
        };
        if (Many<Vector4>(r) is not [var air, var figures]) return model;
        (model.Air, model.Figures) = (air, figures);
        return model.At(Color.White);
    }

    public static void Write(BinaryWriter w, Clips clips)
    {
        w.Write(clips.All.Count);
        foreach (var clip in clips.All.Values)
        {
            w.Write(clip.Name);
            w.Write(clip.Frames);
            w.Write(clip.Tracks.Count);
            foreach (var (bone, keys) in clip.Tracks) { w.Write(bone); Many(w, keys); }
        }
    }
    /// <summary>
    /// The keys of All are not stored but taken from the clip names again, so two clips of one name
    /// make ToDictionary throw.
    /// </summary>
    internal static Clips ReadClips(BinaryReader r) => new()
    {
        All = Read(r, () => new Clip
        {
            Name = r.ReadString(),
            Frames = r.ReadInt32(),
            Tracks = Read(r, () => (r.ReadString(), Many<Key>(r))).ToDictionary()
        }).ToDictionary(clip => clip.Name)
    };

    public static void Write(BinaryWriter w, Sound sound) { w.Write(sound.Kind); w.Write(sound.Length); Many(w, sound.File); }
    internal static Sound ReadSound(BinaryReader r) => new() { Kind = r.ReadString(), Length = r.ReadSingle(), File = Many<byte>(r) };

    public static void WritePhoto(BinaryWriter w, byte[] file) { w.Write('p'); Many(w, file); }
    public static void Write(BinaryWriter w, Sprite sprite)
    {
        w.Write('d');
        w.Write(sprite.Width); w.Write(sprite.Height);
        // No cut is written as -1, -1. The reader looks at x alone: 0, 5 comes back as a cut, -1,
        // -1 as null.
        w.Write(sprite.Cut?.X ?? -1); w.Write(sprite.Cut?.Y ?? -1);
        w.Write(sprite.Tile);
        Many(w, sprite.Picture.Serialize().ToArray());
    }
    internal static Sprite ReadSprite(BinaryReader r)
    {
        if (r.ReadChar() == 'p') return Sprite.Photo(Many<byte>(r));
        float width = r.ReadSingle(), height = r.ReadSingle(), x = r.ReadSingle(), y = r.ReadSingle();
        return new Sprite
        {
            Width = width,
            Height = height,
            Cut = x < 0 ? null : new(x, y),
            Tile = r.ReadBoolean(),
            Picture = SKPicture.Deserialize(SKData.CreateCopy(Many<byte>(r)))
        };
    }

    public static void Write(BinaryWriter w, Texture texture)
    {
        w.Write(texture.Width);
        w.Write(texture.Height);
        w.Write(texture.Small);
        w.Write(texture.Pixels);
    }
    internal static Texture ReadTexture(BinaryReader r)
    {
        var texture = new Texture(r.ReadInt32(), r.ReadInt32()) { Small = r.ReadBoolean() };
        // No length is stored for the pixels: the texture just made from width and height has a
        // buffer of the right size, and ReadExactly fills it or throws when the stream ends early.
        r.BaseStream.ReadExactly(texture.Pixels);
        return texture;
    }

    public static void Write(BinaryWriter w, Shape shape) => Many(w, [shape.Uv]);
    internal static Shape ReadShape(BinaryReader r) => new() { Uv = Many<Vector4>(r)[0] };
    public static void Write(BinaryWriter w, Ink ink) { w.Write(ink.Number); Many(w, [ink.Light, ink.Dark, ink.Rim]); }
    internal static Ink ReadInk(BinaryReader r)
    {
        var (number, colors) = (r.ReadInt32(), Many<Vector3>(r));
        return new Ink { Number = number, Light = colors[0], Dark = colors[1], Rim = colors[2] };
    }

    /// <summary>
    /// The callback must consume exactly the bytes of one item, or all that follows is shifted.
    /// </summary>
    static T[] Read<T>(BinaryReader r, Func<T> one)
    {
        var items = new T[r.ReadInt32()];
        for (int i = 0; i < items.Length; i++) items[i] = one();
        return items;
    }
    /// <summary>
    /// The count is in items, not bytes: three Vector3 become the number 3 and then 36 bytes. The
    /// memory layout of T is thus the stored form, and moving or resizing a field of a vertex, Key
    /// or Post makes bytes written earlier come back wrong.
    /// </summary>
    static void Many<T>(BinaryWriter w, T[] items) where T : unmanaged { w.Write(items.Length); w.Write(MemoryMarshal.AsBytes(items.AsSpan())); }
    static T[] Many<T>(BinaryReader r) where T : unmanaged
    {
        var items = new T[r.ReadInt32()];
        r.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }
}
