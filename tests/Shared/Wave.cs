/*
 * Builds a mono WAV file of 16-bit samples in memory, its header first and then one repeated
 * height.
 */
namespace Tavi.Tests;

/// <summary>A recording whose samples all have one height: silence, unless another is given.</summary>
static class Wave
{
    public static byte[] File(int samples = 800, int rate = 8000, short height = 0)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        // The size leaves out the first 8 of the 44 header bytes, hence 36.
        writer.Write(36 + samples * 2);
        writer.Write("WAVEfmt "u8);
        // Two 16-bit fields share one little-endian number: 1 | 1 << 16 is PCM with one channel, 2
        // | 16 << 16 is two bytes per sample of 16 bits.
        foreach (var number in (int[])[16, 1 | 1 << 16, rate, rate * 2, 2 | 16 << 16])
            writer.Write(number);
        writer.Write("data"u8);
        writer.Write(samples * 2);
        for (var i = 0; i < samples; i++)
            writer.Write(height);
        return file.ToArray();
    }
}
