using System.Runtime.InteropServices;
using System.Runtime.InteropServices.Marshalling;

namespace Tavi.Engine.Desktop;

/// <summary>The few calls of the window library that MonoGame keeps to itself.</summary>
static unsafe partial class Sdl
{
    const string Library = "SDL2";

    /// <summary>As large as the desktop, whose mode stays.</summary>
    public const uint FullScreen = 0x1001;

    public const uint Minimized = 0x40, Maximized = 0x80, ErrorMessage = 0x10;

    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, static (name, assembly, path) =>
        name != Library || OperatingSystem.IsWindows() ? 0
        : NativeLibrary.Load(OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0", assembly, path));

    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, MouseEvent*, int> listener, nint data);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    public static partial uint GetWindowFlags(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowFullscreen")]
    public static partial int SetFullScreen(nint window, uint mode);

    /// <summary>No longer maximised.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_RestoreWindow")]
    public static partial void Restore(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_SetWindowSize")]
    public static partial void SetSize(nint window, int width, int height);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void Maximize(nint window);

    /// <summary>0 when it is known.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayDPI")]
    public static partial int GetDisplayDpi(int display, out float diagonal, out float horizontal, out float vertical);

    /// <summary>Tells the window something, as the system would.</summary>
    /// <param name="news">As large as the largest event: 56 bytes.</param>
    [LibraryImport(Library, EntryPoint = "SDL_PushEvent")]
    public static partial int PushEvent(int[] news);

    [LibraryImport(Library, EntryPoint = "SDL_EnableScreenSaver")]
    public static partial void EnableScreenSaver();

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SetClipboardText(string text);

    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    [return: MarshalUsing(typeof(OwnText))]
    public static partial string GetClipboardText();

    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int ShowMessage(uint kind, string title, string text, nint window);

    /// <summary>
    /// What the user has chosen for the system, the first choice first: language and country in turn. None when it is not known.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "SDL_GetPreferredLocales")]
    public static partial nint* GetPreferredLocales();

    /// <summary>An operation of the device's own library; 0 when it has none of that name.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_GL_GetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint FindDeviceOperation(string name);

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    public static partial void Free(nint memory);

    [StructLayout(LayoutKind.Explicit)]
    public struct MouseEvent
    {
        [FieldOffset(0)] public uint Kind;
        [FieldOffset(16)] public byte Button;
        [FieldOffset(20)] public int X;
        [FieldOffset(24)] public int Y;
    }

    /// <summary>A text that the library has made, and wants back.</summary>
    [CustomMarshaller(typeof(string), MarshalMode.ManagedToUnmanagedOut, typeof(OwnText))]
    static class OwnText
    {
        public static string ConvertToManaged(nint text) => Marshal.PtrToStringUTF8(text) ?? "";

        public static void Free(nint text) => Sdl.Free(text);
    }
}
