using System.Text;

namespace Tavi.Tests.Presentation;

/// <summary>A recording in which nothing is heard.</summary>
static class Silence
{
    /// <summary>A tenth of a second, 16 bits, 8000 samples a second.</summary>
    public static byte[] File()
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(36 + 1600);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(8000);
        writer.Write(16000);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(1600);
        writer.Write(new byte[1600]);
        return file.ToArray();
    }
}
