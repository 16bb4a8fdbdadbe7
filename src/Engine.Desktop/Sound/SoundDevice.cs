namespace Tavi.Engine.Desktop;

/// <summary>
/// Feeds the machine's sound device from a mixer, on a thread of its own. On a machine without one everything goes on in silence; when it
/// is unplugged, the next one takes its place.
/// </summary>
public sealed class SoundDevice : IDisposable
{
    const int BufferFrames = 512, Buffers = 4;

    readonly Mixer mixer;
    readonly Thread thread;
    volatile bool ends;

    public SoundDevice(Mixer mixer)
    {
        this.mixer = mixer;
        thread = new Thread(Run) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    public void Dispose()
    {
        ends = true;
        thread.Join();
    }

    void Run()
    {
        try
        {
            for (var hadDevice = false; !ends; hadDevice = true)
            {
                var device = OpenAl.OpenDevice(0);
                if (device != 0)
                    Play(device);
                else if (hadDevice)
                    RunSilently(seconds: 2);
                else
                {
                    Log.Info("There is no sound device: the game is silent.");
                    break;
                }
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
        foreach (var buffer in buffers)
            Fill(buffer);
        for (var isConnected = 1; isConnected != 0 && !ends; OpenAl.GetDevice(device, OpenAl.Connected, 1, ref isConnected))
        {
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
            for (var i = 0; i < mixed.Length; i++)
                samples[i] = (short)(mixed[i] * short.MaxValue);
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
            mixer.Mix(nowhere);
            Thread.Sleep(BufferFrames * 1000 / Mixer.Rate);
        }
    }
}
