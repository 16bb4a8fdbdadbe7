using System.Buffers.Binary;
using NVorbis;

namespace Tavi.Engine.Desktop;

/// <summary>
/// A sound's samples, decoded beside the frames: stereo, -1 to 1, at the mixer's rate or their own. The first can be heard while the rest
/// is still on its way, or long music would begin late.
/// </summary>
public sealed class Samples
{
    const int FramesAPortion = 16 * 1024;

    volatile int ready;

    public Samples(Sound sound) => Decoding = Task.Run(() => Decode(sound));

    /// <summary>Ends when no more will come.</summary>
    public Task Decoding { get; }

    /// <summary>How many frames can be heard by now.</summary>
    public int Ready => ready;

    /// <summary>Left and right in turn; valid up to <see cref="Ready"/>.</summary>
    public float[] Stereo { get; private set; } = [];

    public int Rate { get; private set; } = Mixer.Rate;

    void Decode(Sound sound)
    {
        try
        {
            if (sound.IsOgg)
                DecodeOgg(sound);
            else
                DecodeWav(sound.Data.Span);
        }
        catch (Exception failure)
        {
            Log.Error($"The sound \"{sound.Name}\" cannot be decoded", failure);
        }
    }

    void DecodeOgg(Sound sound)
    {
        using var reader = new VorbisReader(new MemoryStream(sound.Data.ToArray()), closeOnDispose: true);
        (Stereo, Rate) = (new float[reader.TotalSamples * 2], reader.SampleRate);
        var portion = new float[FramesAPortion * reader.Channels];
        while (reader.ReadSamples(portion, 0, portion.Length) is > 0 and var read)
            Add(portion.AsSpan(0, read), reader.Channels);
    }

    void DecodeWav(ReadOnlySpan<byte> file)
    {
        int channels = 0, rate = 0, bits = 0;
        for (var at = 12; at + 8 <= file.Length;)
        {
            var size = BinaryPrimitives.ReadInt32LittleEndian(file[(at + 4)..]);
            var body = file.Slice(at + 8, Math.Clamp(size, 0, file.Length - at - 8));
            if (file.Slice(at, 4).SequenceEqual("fmt "u8))
                (channels, rate, bits) = (body[2], BinaryPrimitives.ReadInt32LittleEndian(body[4..]), body[14]);
            else if (file.Slice(at, 4).SequenceEqual("data"u8))
            {
                if (bits != 16 || channels is < 1 or > 2)
                    break;
                var values = new float[body.Length / 2];
                for (var i = 0; i < values.Length; i++)
                    values[i] = BinaryPrimitives.ReadInt16LittleEndian(body[(i * 2)..]) / 32768f;
                (Stereo, Rate) = (new float[values.Length / channels * 2], rate);
                Add(values, channels);
                return;
            }
            at += 8 + size + (size & 1);
        }
        throw new InvalidDataException("It is no WAV file with 16-bit samples in one or two channels.");
    }

    /// <summary>Appends a piece; a single channel goes to both sides.</summary>
    void Add(ReadOnlySpan<float> interleaved, int channels)
    {
        var frames = Math.Min(interleaved.Length / channels, Stereo.Length / 2 - ready);
        var to = Stereo.AsSpan(ready * 2);
        for (var i = 0; i < frames; i++)
            (to[i * 2], to[i * 2 + 1]) = (interleaved[i * channels], interleaved[i * channels + channels - 1]);
        ready += frames;
    }
}
