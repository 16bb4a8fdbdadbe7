using System.Buffers.Binary;

namespace Tavi.Engine;

/// <summary>
/// A recorded sound as its file stands: WAV with 16-bit samples, or OGG. The engine knows its length; whoever sounds it decodes it.
/// </summary>
public sealed class Sound : IAsset
{
    /// <exception cref="InvalidDataException">The file is neither, or damaged.</exception>
    public Sound(string name, byte[] file)
    {
        Name = name;
        Data = file;
        try
        {
            IsOgg = file.AsSpan(0, 4).SequenceEqual("OggS"u8);
            Seconds = IsOgg ? OggSeconds(file) : WavSeconds(file);
        }
        catch (ArgumentOutOfRangeException cut)
        {
            throw new InvalidDataException($"The sound \"{name}\" is cut short.", cut);
        }
    }

    public string Name { get; }

    public ReadOnlyMemory<byte> Data { get; }

    public bool IsOgg { get; }

    public double Seconds { get; }

    /// <summary>What the sounding side keeps with it.</summary>
    public object? Device { get; set; }

    static double WavSeconds(ReadOnlySpan<byte> file)
    {
        if (!file[..4].SequenceEqual("RIFF"u8))
            throw new InvalidDataException("The file is neither WAV nor OGG.");
        var bytesASecond = 0;
        for (var at = 12; at + 8 <= file.Length;)
        {
            var size = BinaryPrimitives.ReadInt32LittleEndian(file.Slice(at + 4, 4));
            if (file.Slice(at, 4).SequenceEqual("fmt "u8))
                bytesASecond = BinaryPrimitives.ReadInt32LittleEndian(file.Slice(at + 16, 4));
            else if (file.Slice(at, 4).SequenceEqual("data"u8) && bytesASecond > 0)
                return Math.Min(size, file.Length - at - 8) / (double)bytesASecond;
            if (size < 0)
                break;
            at += 8 + size + (size & 1);
        }
        throw new InvalidDataException("The WAV file has no samples.");
    }

    /// <summary>The last page tells how many samples there are, the first how many make a second.</summary>
    static double OggSeconds(ReadOnlySpan<byte> file)
    {
        var head = file.IndexOf("\u0001vorbis"u8);
        var last = file.LastIndexOf("OggS"u8);
        if (head < 0)
            throw new InvalidDataException("The OGG file holds no sound.");
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file.Slice(head + 12, 4));
        return rate <= 0 ? 0 : BinaryPrimitives.ReadInt64LittleEndian(file.Slice(last + 6, 8)) / (double)rate;
    }
}
