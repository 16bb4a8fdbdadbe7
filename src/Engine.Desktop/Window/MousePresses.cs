using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tavi.Engine.Desktop;

/// <summary>
/// Every press and release of the left mouse button, as the window library hears of it. Who only looks once a frame how the button
/// stands misses quick taps.
/// </summary>
static unsafe class MousePresses
{
    const uint Down = 0x401, Up = 0x402;
    const byte Left = 1;

    static readonly Queue<(int X, int Y, bool IsDown)> Heard = new();

    /// <summary>Begins to listen. The presses come on the thread that has the window.</summary>
    public static void Listen() => Sdl.AddEventWatch(&Hear, 0);

    /// <summary>The next one, from the window's top left.</summary>
    public static bool TryTake(out (int X, int Y, bool IsDown) press) => Heard.TryDequeue(out press);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Hear(nint data, Sdl.MouseEvent* news)
    {
        if (news->Kind is Down or Up && news->Button == Left)
            Heard.Enqueue((news->X, news->Y, news->Kind == Down));
        return 0;
    }
}
