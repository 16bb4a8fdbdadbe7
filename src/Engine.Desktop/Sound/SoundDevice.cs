namespace Tavi.Engine.Desktop;

/// <summary>
/// Feeds the machine's sound device from a mixer, on a thread of its own. On a machine without one everything goes on in silence, until
/// there is one; when it is unplugged, the next one takes its place.
/// </summary>
public sealed class SoundDevice : IDisposable
{
    const int BufferFrames = 512, Buffers = 4;
    const double Patience = 4;

    /// <summary>The system's sound may hang. The program ends all the same.</summary>
    static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(1);

    readonly Mixer mixer;
    readonly Func<bool> isPaused;
    readonly Thread thread;
    volatile bool ends;

    /// <param name="isPaused">Asked all the time: whether everything stands still, to go on later where it was.</param>
    public SoundDevice(Mixer mixer, Func<bool> isPaused)
    {
        (this.mixer, this.isPaused) = (mixer, isPaused);
        thread = new Thread(Run) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    public void Dispose()
    {
        ends = true;
        thread.Join(LongestEnd);
    }

    /// <summary>On Linux each vain attempt to open one writes a dozen lines to the terminal.</summary>
    static bool MayBeThere =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*").Any()
        // Another program may take the sound, also for another machine.
        || Names("ALSOFT_DRIVERS") is not null || Names("PULSE_SERVER") is not null
        || Names("XDG_RUNTIME_DIR") is { } own && (File.Exists(own + "/pulse/native") || File.Exists(own + "/pipewire-0"));

    static string? Names(string variable) => Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value ? value : null;

    void Run()
    {
        try
        {
            for (var isFirst = true; !ends; isFirst = false)
                if (MayBeThere && OpenAl.OpenDevice(0) is var device and not 0)
                    Play(device);
                else
                {
                    if (isFirst)
                        Log.Info("There is no sound device: the game is silent until one comes.");
                    RunSilently(Patience);
                }
        }
        catch (Exception failure)
        {
            Log.Error("The sound device failed: the game is silent.", failure);
        }
        RunSilently(double.PositiveInfinity);
    }

    /// <summary>Sounds until the end, or until the device is gone.</summary>
    void Play(nint device)
    {
        var context = OpenAl.CreateContext(device, 0);
        OpenAl.MakeContextCurrent(context);
        Stream(device);
        OpenAl.MakeContextCurrent(0);
        OpenAl.DestroyContext(context);
        OpenAl.CloseDevice(device);
    }

    void Stream(nint device)
    {
        OpenAl.GenSources(1, out var source);
        var buffers = new uint[Buffers];
        OpenAl.GenBuffers(Buffers, buffers);
        var mixed = new float[BufferFrames * 2];
        var samples = new short[BufferFrames * 2];
        var loudness = 1f;
        foreach (var buffer in buffers)
            Fill(buffer);
        for (var isConnected = 1; isConnected != 0 && !ends; OpenAl.GetDevice(device, OpenAl.Connected, 1, ref isConnected))
        {
            if (loudness == 0 && isPaused())
            {
                Thread.Sleep(50);
                continue;
            }
            OpenAl.GetSource(source, OpenAl.BuffersProcessed, out var free);
            for (; free > 0; free--)
            {
                OpenAl.UnqueueBuffers(source, 1, out var buffer);
                Fill(buffer);
            }
            OpenAl.GetSource(source, OpenAl.SourceState, out var state);
            if (state != OpenAl.Playing)
                OpenAl.Play(source);
            Thread.Sleep(3);
        }

        void Fill(uint buffer)
        {
            mixer.Mix(mixed);
            // It fades within one buffer, or every pause would click.
            var (from, to) = (loudness, isPaused() ? 0f : 1);
            for (var i = 0; i < mixed.Length; i++)
                samples[i] = (short)(mixed[i] * float.Lerp(from, to, (float)i / mixed.Length) * short.MaxValue);
            loudness = to;
            OpenAl.BufferData(buffer, OpenAl.Stereo16, samples, samples.Length * sizeof(short), Mixer.Rate);
            OpenAl.QueueBuffers(source, 1, in buffer);
        }
    }

    /// <summary>The mixer still has to be emptied, or its voices would pile up.</summary>
    void RunSilently(double seconds)
    {
        var nowhere = new float[BufferFrames * 2];
        for (var passed = 0d; passed < seconds && !ends; passed += (double)BufferFrames / Mixer.Rate)
        {
            if (!isPaused())
                mixer.Mix(nowhere);
            Thread.Sleep(BufferFrames * 1000 / Mixer.Rate);
        }
    }
}
