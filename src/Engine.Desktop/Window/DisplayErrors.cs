using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tavi.Engine.Desktop;

/// <summary>
/// A display server of Linux that refuses something ends the program on the spot, without a word. Here it is only noted, and whoever has
/// asked fails as on other systems.
/// </summary>
static unsafe partial class DisplayErrors
{
    public static void Survive()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetErrorHandler(&Note);
        }
        catch (DllNotFoundException)
        {
            // There are displays of another kind.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Note(nint display, nint error)
    {
        Log.Warning("The display has refused a request.");
        return 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);
}
