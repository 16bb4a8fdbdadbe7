/*
 * Binds the native OpenAL library for `SoundDevice`, which opens a device, makes a context on it
 * current, and then keeps one source fed with a ring of buffers. The calls on sources and buffers
 * take no device: they act on the current context, so that must be set first.
 */
using System.Runtime.InteropServices;

namespace Tavi.Engine.Desktop;

/// <summary>The few calls of the OpenAL library that a stream of finished sound needs.</summary>
static partial class OpenAl
{
    const string Library = "openal";

    public const int Stereo16 = 0x1103, Playing = 0x1012, SourceState = 0x1010, BuffersProcessed = 0x1016, Connected = 0x313;

    /// <summary>
    /// A `name` of 0 asks for the default device; a result of 0 means none could be opened.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcOpenDevice")]
    public static partial nint OpenDevice(nint name);

    [LibraryImport(Library, EntryPoint = "alcCloseDevice")]
    public static partial byte CloseDevice(nint device);

    /// <summary>
    /// By `ref`, so a caller's starting value stays if the library writes nothing.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcGetIntegerv")]
    public static partial void GetDevice(nint device, int what, int count, ref int value);

    [LibraryImport(Library, EntryPoint = "alcCreateContext")]
    public static partial nint CreateContext(nint device, nint attributes);

    /// <summary>
    /// The context must no longer be current, so `MakeContextCurrent(0)` goes first.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcDestroyContext")]
    public static partial void DestroyContext(nint context);

    [LibraryImport(Library, EntryPoint = "alcMakeContextCurrent")]
    public static partial byte MakeContextCurrent(nint context);

    [LibraryImport(Library, EntryPoint = "alGenSources")]
    public static partial void GenSources(int count, out uint source);

    [LibraryImport(Library, EntryPoint = "alGenBuffers")]
    public static partial void GenBuffers(int count, [Out] uint[] buffers);

    /// <summary>
    /// `bytes` counts bytes, not samples: 512 stereo frames are 1024 shorts, 2048 bytes.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alBufferData")]
    public static partial void BufferData(uint buffer, int format, ReadOnlySpan<short> data, int bytes, int rate);

    [LibraryImport(Library, EntryPoint = "alSourceQueueBuffers")]
    public static partial void QueueBuffers(uint source, int count, in uint buffer);

    /// <summary>
    /// Only buffers already played through can be taken back, hence the question for
    /// `BuffersProcessed` before.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSourceUnqueueBuffers")]
    public static partial void UnqueueBuffers(uint source, int count, out uint buffer);

    [LibraryImport(Library, EntryPoint = "alGetSourcei")]
    public static partial void GetSource(uint source, int what, out int value);

    /// <summary>
    /// A source that runs out of buffers stops, and needs this again after refilling.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSourcePlay")]
    public static partial void Play(uint source);
}
