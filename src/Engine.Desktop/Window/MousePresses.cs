using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tavi.Engine.Desktop;

/// <summary>
/// Every press and release of the left mouse button, as the window library hears of it. Who only looks once a frame how the button
/// stands misses quick taps.
/// </summary>
static unsafe partial class MousePresses
{
    const string Library = "SDL2";
    const uint Down = 0x401, Up = 0x402;
    const byte Left = 1;

    static readonly Queue<(int X, int Y, bool IsDown)> Heard = new();

    static MousePresses() => NativeLibrary.SetDllImportResolver(typeof(MousePresses).Assembly, static (name, assembly, path) =>
        name != Library || OperatingSystem.IsWindows() ? 0
        : NativeLibrary.Load(OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0", assembly, path));

    /// <summary>Begins to listen. The presses come on the thread that has the window.</summary>
    public static void Listen() => AddEventWatch(&Hear, 0);

    /// <summary>The next one, from the window's top left.</summary>
    public static bool TryTake(out (int X, int Y, bool IsDown) press) => Heard.TryDequeue(out press);

    [StructLayout(LayoutKind.Explicit)]
    struct MouseEvent
    {
        [FieldOffset(0)] public uint Kind;
        [FieldOffset(16)] public byte Button;
        [FieldOffset(20)] public int X;
        [FieldOffset(24)] public int Y;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Hear(nint data, MouseEvent* news)
    {
        if (news->Kind is Down or Up && news->Button == Left)
            Heard.Enqueue((news->X, news->Y, news->Kind == Down));
        return 0;
    }

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    private static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, MouseEvent*, int> listener, nint data);
}
