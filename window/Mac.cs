using System.Runtime.InteropServices;

namespace Orvelund.Window;

/// <summary>What raylib leaves out on a Mac, asked of the system itself, by the names of its classes and their methods.</summary>
static unsafe class Mac
{
    const string Objects = "/usr/lib/libobjc.dylib";
    [DllImport(Objects)] static extern nint objc_getClass(byte* name);
    [DllImport(Objects)] static extern nint sel_registerName(byte* name);
    [DllImport(Objects)]
    static extern delegate* unmanaged<nint, nint, nint, void> class_replaceMethod(nint kind, nint method,
        delegate* unmanaged<nint, nint, nint, void> body, byte* types);
    [DllImport(Objects)] static extern nint objc_msgSend(nint target, nint method, nint value);

    /// <summary>Calls a method that takes one object and gives nothing.</summary>
    public static void Tell(nint target, ReadOnlySpan<byte> method, nint value) => objc_msgSend(target, Method(method), value);

    static nint Class(ReadOnlySpan<byte> name) { fixed (byte* text = name) return objc_getClass(text); }
    static nint Method(ReadOnlySpan<byte> name) { fixed (byte* text = name) return sel_registerName(text); }

    /// <summary>Puts a body of ours into a method that takes one object and gives nothing.</summary>
    /// <returns>the body it had</returns>
    public static delegate* unmanaged<nint, nint, nint, void> Replace(ReadOnlySpan<byte> kind, ReadOnlySpan<byte> method,
        delegate* unmanaged<nint, nint, nint, void> body)
    {
        fixed (byte* types = "v@:@"u8) return class_replaceMethod(Class(kind), Method(method), body, types);
    }

    /// <summary>Menu bar and Dock go until the pointer touches their edge of the screen: else they would lie over a window that fills it.</summary>
    public static void HideBars(bool hide)
    {
        const int hidesDock = 1, hidesMenu = 4;
        nint game = objc_msgSend(Class("NSApplication"u8), Method("sharedApplication"u8), 0);
        objc_msgSend(game, Method("setPresentationOptions:"u8), hide ? hidesDock | hidesMenu : 0);
    }
}
