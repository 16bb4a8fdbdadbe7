namespace Tavi.Engine.Desktop;

/// <summary>
/// Feeds the machine's sound device from a mixer, on a thread of its own. On a machine without one everything goes on in silence.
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
            var device = OpenAl.OpenDevice(0);
            if (device == 0)
            {
                Log.Info("There is no sound device: the game is silent.");
                RunSilently();
                return;
            }
            var context = OpenAl.CreateContext(device, 0);
            OpenAl.MakeContextCurrent(context);
            Stream();
            OpenAl.MakeContextCurrent(0);
            OpenAl.DestroyContext(context);
            OpenAl.CloseDevice(device);
        }
        catch (Exception failure)
        {
            Log.Error("The sound device failed: the game is silent.", failure);
            RunSilently();
        }
    }

    void Stream()
    {
        OpenAl.GenSources(1, out var source);
        var buffers = new uint[Buffers];
        OpenAl.GenBuffers(Buffers, buffers);
        var mixed = new float[BufferFrames * 2];
        var samples = new short[BufferFrames * 2];
        foreach (var buffer in buffers)
            Fill(buffer);
        while (!ends)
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
    void RunSilently()
    {
        var nowhere = new float[BufferFrames * 2];
        while (!ends)
        {
            mixer.Mix(nowhere);
            Thread.Sleep(BufferFrames * 1000 / Mixer.Rate);
        }
    }
}
