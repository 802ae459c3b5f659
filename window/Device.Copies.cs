/*
 * Gives each mesh, texture, render target and material its counterpart on the graphics card and
 * keeps it in the asset's Device field. The Get methods look there first: what belongs to this
 * window and still fits is used again, otherwise they upload or update. Once nothing refers to a
 * Copy, its finalizer queues the release, and Clean carries it out on the thread that calls it,
 * which must hold the OpenGL context. Shader programs are no Copy: they are kept by their text and
 * shared between materials.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;
using Orvelund.Engine;
using Raylib_cs;
using Material = Orvelund.Engine.Material;
using Mesh = Orvelund.Engine.Mesh;
using Color = Orvelund.Engine.Color;
using Model = Orvelund.Engine.Model;

namespace Orvelund.Window;

// What the card holds: uploaded when an asset is first met, freed when the game has forgotten it.
sealed unsafe partial class Device
{
    // Finalizers run on a thread of their own; OpenGL wants this one.
    readonly ConcurrentQueue<Action> forgotten = new();

    /// <summary>What the card holds for one asset. It belongs to one window: an asset that outlives its window is uploaded anew.</summary>
    abstract class Copy
    {
        public readonly Device Owner;
        /// <summary>
        /// It holds plain ids and not the copy itself, so it can still run after the copy is gone.
        /// </summary>
        readonly Action free;
        readonly long bytes;
        /// <summary>
        /// The collector sees only a tiny object, so it is told of the bytes on the card and
        /// collects sooner; the finalizer takes off the same number. It must be above zero, or
        /// AddMemoryPressure throws.
        /// </summary>
        protected Copy(Device owner, Action free, long bytes) { (Owner, this.free, this.bytes) = (owner, free, bytes); GC.AddMemoryPressure(bytes); }
        ~Copy() { GC.RemoveMemoryPressure(bytes); Owner.forgotten.Enqueue(free); }
    }
    sealed class Buffers(Device owner, uint array, uint vertices, uint indices, int bytes) : Copy(owner, () => Free(array, vertices, indices), bytes) { public readonly uint Array = array, Vertices = vertices; }
    static void Free(uint array, uint vertices, uint indices) { Rlgl.UnloadVertexArray(array); Rlgl.UnloadVertexBuffer(vertices); Rlgl.UnloadVertexBuffer(indices); }
    sealed class Image(Device owner, uint id, int width, int height) : Copy(owner, () => Rlgl.UnloadTexture(id), width * height * 4)
    {
        public readonly uint Id = id;
        public readonly int Height = height;
    }
    sealed class Surface(Device owner, RenderTexture2D to, bool deep, long bytes) : Copy(owner, () => Raylib.UnloadRenderTexture(to), bytes)
    {
        public readonly RenderTexture2D To = to;
        public readonly bool IsDeep = deep;
    }
    /// <summary>
    /// Null for an asset never uploaded, and for one uploaded by another window, whose ids mean
    /// nothing here.
    /// </summary>
    T? Own<T>(object? copy) where T : Copy => copy is T known && known.Owner == this ? known : null;

    sealed class Program { public required Device Owner; public uint Id; public int World, View, Eye, Tint, Flash, Now, Bones; public readonly Dictionary<string, int> Places = []; }

    readonly Dictionary<string, Program> programs = [];    // by their text: copies of a material share one

    /// <summary>What is forgotten comes seldom and then with much, as after a change of scene: that is when memory goes back to the system.</summary>
    void Clean()
    {
        if (forgotten.IsEmpty) return;
        while (forgotten.TryDequeue(out var free)) free();
        if (OperatingSystem.IsLinux()) malloc_trim(0);
    }
    [DllImport("libc")] static extern int malloc_trim(nint rest);

    public void Prepare(Asset asset)
    {
        // Get comes before Forget because the upload reads the mesh's arrays. Assets of other
        // kinds pass through untouched.
        if (asset is Model model) foreach (var part in (Part[])[.. model.Near, .. model.Far]) { Get(part.Mesh); part.Mesh.Forget(); }
        else if (asset is Material material) Get(material);
    }

    Surface Get(Target target)                             // made anew when the window has changed its size
    {
        bool own = target.Scale == 0;
        // A Scale of 0 keeps the target's own size, anything else is a share of the window: 0.5 of
        // 1281 by 720 gives 640 by 360. At least one pixel is left, however small the window.
        int w = own ? target.Width : Math.Max(1, (int)(width * target.Scale)), h = own ? target.Height : Math.Max(1, (int)(height * target.Scale));
        if (Own<Surface>(target.Device) is { } old && old.To.Texture.Width == w && old.To.Texture.Height == h && old.IsDeep == target.IsDeep) return old;
        // raylib's own kind serves when depth is needed for drawing alone, Bare when a shader
        // reads it or when there is none. The surface replaced here isn't freed on the spot: its
        // finalizer queues it.
        var surface = new Surface(this, target.IsDeep || target.Flat ? Bare(w, h, target.IsDeep) : Raylib.LoadRenderTexture(w, h), target.IsDeep, w * h * (target.Flat ? 4L : 8L));
        Smooth(surface.To.Texture.Id);
        (target.Width, target.Height, target.Device) = (w, h, surface);
        return surface;
    }

    /// <summary>raylib's own kind always keeps its depth, where no shader can read it.</summary>
    static RenderTexture2D Bare(int width, int height, bool deep)
    {
        var to = new RenderTexture2D { Id = Rlgl.LoadFramebuffer() };
        (to.Texture.Width, to.Texture.Height) = (width, height);
        Rlgl.EnableFramebuffer(to.Id);
        to.Texture.Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        // A texture, not a renderbuffer, so that Get can hand out its id for a Depth. Without it
        // the id stays 0.
        if (deep) to.Depth.Id = Rlgl.LoadTextureDepth(width, height, false);
        Rlgl.FramebufferAttach(to.Id, to.Texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (deep) Rlgl.FramebufferAttach(to.Id, to.Depth.Id, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
        return to;
    }

    public byte[] Read(Target target)
    {
        var pixels = new byte[target.Width * target.Height * 4];
        var read = Rlgl.ReadTexturePixels(Get(target).To.Texture.Id, target.Width, target.Height, PixelFormat.UncompressedR8G8B8A8);
        Marshal.Copy((nint)read, pixels, 0, pixels.Length);
        Raylib.MemFree(read);
        return pixels;
    }

    uint Get(Texture texture)
    {
        // The id names a texture only if the target has IsDeep; else its depth is a renderbuffer
        // or missing.
        if (texture is Depth depth) return Get(depth.Of).To.Depth.Id;
        if (texture is Target target) return Get(target).To.Texture.Id;
        fixed (byte* p = texture.Pixels)
        {
            // Only the height is compared, so the width of a texture has to stay. An image that
            // still fits gets just the rows from From up to, but without, To: 10 to 14 at a width
            // of 256 sends 4 rows, beginning at byte 10240.
            if (Own<Image>(texture.Device) is not { } image || image.Height != texture.Height)       // the atlas grows
            {
                texture.Device = image = new Image(this, Rlgl.LoadTexture(p, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1), texture.Width, texture.Height);
                Smooth(image.Id);
                if (texture.Small)
                {
                    int copies;
                    Rlgl.GenTextureMipmaps(image.Id, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, &copies);
                    // Has to follow Smooth, whose plain linear filter would leave the smaller
                    // levels unused.
                    Rlgl.TextureParameters(image.Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
                }
            }
            else if (texture.To > 0)                       // whole rows lie together
                Rlgl.UpdateTexture(image.Id, 0, texture.From, texture.Width, texture.To - texture.From, PixelFormat.UncompressedR8G8B8A8, p + texture.From * texture.Width * 4);
            (texture.From, texture.To) = (0, 0);
            return image.Id;
        }
    }
    static void Smooth(uint id)
    {
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }

    Buffers Get(Mesh mesh)
    {
        // Changed counts the vertices to send again, from the first one on: 100 of 32 bytes each
        // overwrite the first 3200 bytes. The indices stay as first uploaded.
        if (Own<Buffers>(mesh.Device) is { } known && mesh.Changed == 0) return known;
        var kind = mesh.All.GetType().GetElementType()!;
        int size = Marshal.SizeOf(kind);
        fixed (byte* data = &MemoryMarshal.GetArrayDataReference(mesh.All))
        {
            if (Own<Buffers>(mesh.Device) is not { } buffers)
            {
                uint array = Rlgl.LoadVertexArray();
                // Bound first, because it records the places that Layout sets and the index buffer
                // loaded after it.
                Rlgl.EnableVertexArray(array);
                uint vertices = Rlgl.LoadVertexBuffer(data, mesh.All.Length * size, mesh.Changed > 0);
                Layout(kind, size);
                fixed (ushort* i = mesh.Indices)
                    mesh.Device = buffers = new Buffers(this, array, vertices, Rlgl.LoadVertexBufferElement(i, mesh.Indices.Length * 2, false), mesh.All.Length * size);
            }
            else Rlgl.UpdateVertexBuffer(buffers.Vertices, data, mesh.Changed * size, 0);
            mesh.Changed = 0;
            return buffers;
        }
    }

    /// <summary>The fields of the vertex are the places of the shader. Colours arrive from 0 to 1, bones as they are.</summary>
    static void Layout(Type kind, int stride)
    {
        uint place = 0;
        int at = 0;
        // The fields have to lie without gaps, in the order of the shader's places. A Vector3, a
        // Vector2 and a Color get places 0, 1 and 2 at bytes 0, 12 and 20, with a stride of 24.
        foreach (var field in kind.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public))
        {
            int floats = field.FieldType == typeof(Vector4) ? 4 : field.FieldType == typeof(Vector3) ? 3 : field.FieldType == typeof(Vector2) ? 2 : 0;
            Rlgl.SetVertexAttribute(place, floats > 0 ? floats : 4, floats > 0 ? Rlgl.FLOAT : Rlgl.UNSIGNED_BYTE, field.FieldType == typeof(Color), stride, at);
            Rlgl.EnableVertexAttribute(place++);
            at += floats > 0 ? floats * 4 : 4;
        }
    }

    Program Get(Material material)
    {
        // This shortcut doesn't look at the text again, so a material must keep its text after the
        // first call.
        if (material.Device is Program known && known.Owner == this) return known;
        // Materials with the same text get the same program and with it the same uniforms: a value
        // set for one stays until another is set.
        if (!programs.TryGetValue(material.Vertex + material.Fragment, out var program))
            fixed (byte* v = Text(material.Vertex), f = Text(material.Fragment))
            {
                uint id = Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
                program = new Program { Owner = this, Id = id, World = Place(id, "World"), View = Place(id, "View"), Eye = Place(id, "Eye"), Tint = Place(id, "Tint"), Flash = Place(id, "Flash"), Now = Place(id, "Now"), Bones = Place(id, "Bones") };
                programs[material.Vertex + material.Fragment] = program;
            }
        material.Device = program;
        return program;
    }
    static int Place(Program program, string name)
    {
        // A name that the shader lacks is kept too, as -1, so the driver is asked once for each
        // name.
        if (!program.Places.TryGetValue(name, out int place)) program.Places[name] = place = Place(program.Id, name);
        return place;
    }
    static int Place(uint program, string name) { fixed (byte* n = Text(name)) return Rlgl.GetLocationUniform(program, (sbyte*)n); }
    static byte[] Text(string text) => Encoding.UTF8.GetBytes(text + "\0");
}
