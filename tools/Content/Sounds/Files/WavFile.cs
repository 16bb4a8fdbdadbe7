/*
 * Writes a tape as an uncompressed PCM WAV: a RIFF header, the format, a chunk that holds the
 * mark, then the samples, left before right. All sizes are worked out before the first byte, so
 * the writer need not go back in the stream, which stays open for the caller.
 */
using System.Text;
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Files;

/// <summary>Writes WAV: 16-bit samples, one channel when both are alike.</summary>
static class WavFile
{
    /// <param name="mark">Kept in a chunk of its own, which players skip.</param>
    public static void Write(Stream file, Tape sound, string mark)
    {
        var channels = sound.Left.SequenceEqual(sound.Right) ? 1 : 2;
        var size = sound.Length * channels * 2;
        // Chunks begin at even places.
        var marked = Encoding.ASCII.GetBytes(mark.Length % 2 == 0 ? mark : mark + ' ');
        using var writer = new BinaryWriter(file, Encoding.ASCII, leaveOpen: true);
        writer.Write("RIFF"u8);
        // All that follows this number: 4 for "WAVE", 24 for the format chunk with its header,
        // then two headers of 8 with their contents.
        writer.Write(4 + 24 + 8 + marked.Length + 8 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(Tape.Rate);
        writer.Write(Tape.Rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("mark"u8);
        writer.Write(marked.Length);
        writer.Write(marked);
        writer.Write("data"u8);
        writer.Write(size);
        for (var i = 0; i < sound.Length; i++)
        {
            writer.Write(Sample(sound.Left[i]));
            if (channels == 2)
                writer.Write(Sample(sound.Right[i]));
        }
    }

    /// <summary>
    /// 1 becomes 32767 and -1 becomes -32767; louder values stop at the limits instead of wrapping
    /// round.
    /// </summary>
    static short Sample(float value) => (short)Math.Clamp(MathF.Round(value * short.MaxValue), short.MinValue, short.MaxValue);
}
