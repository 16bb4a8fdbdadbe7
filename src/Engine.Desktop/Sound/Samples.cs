using System.Buffers.Binary;
using NVorbis;

namespace Tavi.Engine.Desktop;

/// <summary>A decoded sound: stereo, -1 to 1, at the mixer's rate or its own.</summary>
sealed record Samples(float[] Stereo, int Rate)
{
    public int Frames => Stereo.Length / 2;

    /// <exception cref="InvalidDataException">The file cannot be read.</exception>
    public static Samples Decode(Sound sound) => sound.IsOgg ? DecodeOgg(sound) : DecodeWav(sound);

    static Samples DecodeOgg(Sound sound)
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(sound.Data.ToArray()), closeOnDispose: true);
            var interleaved = new float[(int)reader.TotalSamples * reader.Channels];
            var filled = 0;
            while (reader.ReadSamples(interleaved, filled, interleaved.Length - filled) is > 0 and var read)
                filled += read;
            return new Samples(ToStereo(interleaved.AsSpan(0, filled), reader.Channels), reader.SampleRate);
        }
        catch (Exception failure) when (failure is not InvalidDataException)
        {
            throw new InvalidDataException($"The sound \"{sound.Name}\" cannot be decoded.", failure);
        }
    }

    static Samples DecodeWav(Sound sound)
    {
        var file = sound.Data.Span;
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
                return new Samples(ToStereo(values, channels), rate);
            }
            at += 8 + size + (size & 1);
        }
        throw new InvalidDataException($"The sound \"{sound.Name}\" is no WAV file with 16-bit samples in one or two channels.");
    }

    static float[] ToStereo(ReadOnlySpan<float> interleaved, int channels)
    {
        if (channels == 2)
            return interleaved.ToArray();
        var stereo = new float[interleaved.Length / channels * 2];
        for (var i = 0; i < stereo.Length; i++)
            stereo[i] = interleaved[i / 2 * channels];
        return stereo;
    }
}
