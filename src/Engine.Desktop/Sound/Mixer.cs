using System.Collections.Concurrent;

namespace Tavi.Engine.Desktop;

/// <summary>
/// Adds voices up to one stereo stream. Voices come from the main thread; mixing happens on the sound thread. Sounds are decoded on
/// neither. Loud moments are pressed together softly instead of cut off.
/// </summary>
public sealed class Mixer : ISoundOutput
{
    public const int Rate = 44100;
    const int MostVoices = 128;
    const float Ramp = 1f / 256;

    readonly ConcurrentQueue<Playing> arriving = new();
    readonly List<Playing> playing = new(MostVoices);

    sealed class Playing(Voice voice, Samples samples)
    {
        public readonly Voice Voice = voice;
        public readonly Samples Samples = samples;
        public double At = voice.From * Rate;
        public float Gain = voice.Gain;
    }

    public void Start(Voice voice)
    {
        // Every voice of a sound shares its samples; the first one has them decoded.
        if (voice.Sound.Device is not Samples samples)
            voice.Sound.Device = samples = new Samples(voice.Sound);
        arriving.Enqueue(new Playing(voice, samples));
    }

    /// <summary>Writes the next piece of the stream: left and right in turn, -1 to 1.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        while (arriving.TryDequeue(out var next))
            playing.Add(next);
        if (playing.Count > MostVoices)
        {
            playing.Sort(static (a, b) => a.Voice.Priority.CompareTo(b.Voice.Priority));
            playing.RemoveRange(MostVoices, playing.Count - MostVoices);
        }
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!Add(playing[i], stereo))
                playing.RemoveAt(i);
        foreach (ref var sample in stereo)
            sample = Press(sample);
    }

    /// <summary>False when the voice has ended.</summary>
    static bool Add(Playing it, Span<float> stereo)
    {
        // Asked in this order, what is ready is all there is once the decoding has ended.
        var (isWhole, frames) = (it.Samples.Decoding.IsCompleted, it.Samples.Ready);
        if (frames == 0)
            return !isWhole && !it.Voice.IsStopped;
        var recorded = it.Samples.Stereo;
        // Loudness glides to its new value within a few samples, so that nothing clicks; so does the end of a stopped voice.
        var stops = it.Voice.IsStopped || it.Voice.IsPaused;
        var target = stops ? 0 : it.Voice.Gain;
        var step = (double)it.Voice.Pitch * it.Samples.Rate / Rate;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (it.Gain != target)
                it.Gain = Math.Abs(target - it.Gain) <= Ramp ? target : it.Gain + MathF.CopySign(Ramp, target - it.Gain);
            if (it.Gain == 0 && stops)
                break;
            var frame = (int)it.At;
            if (frame >= frames)
            {
                if (!isWhole)
                    break;
                if (!it.Voice.Loops)
                    return false;
                it.At -= frames;
                frame = (int)it.At % frames;
            }
            var next = frame + 1 < frames ? frame + 1 : isWhole && it.Voice.Loops ? 0 : frame;
            var between = (float)(it.At - (int)it.At);
            var (left, right) = (recorded[frame * 2], recorded[frame * 2 + 1]);
            stereo[i] += (left + (recorded[next * 2] - left) * between) * it.Gain;
            stereo[i + 1] += (right + (recorded[next * 2 + 1] - right) * between) * it.Gain;
            it.At += step;
        }
        return !it.Voice.IsStopped || it.Gain > 0;
    }

    static float Press(float sample)
    {
        const float Knee = 0.8f;
        var size = MathF.Abs(sample);
        return size <= Knee ? sample : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh((size - Knee) / (1 - Knee)), sample);
    }
}
