using OggVorbisEncoder;
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Files;

/// <summary>Writes OGG Vorbis in two channels.</summary>
static class OggFile
{
    const float Quality = 0.45f;
    const int Step = 1024;

    /// <summary>The encoder keeps so many samples at the beginning to itself.</summary>
    const int Lead = 1024;

    /// <param name="loops">The file runs in a ring, from its last sample on to its first; tags say so.</param>
    /// <param name="mark">Kept in a tag.</param>
    public static void Write(Stream file, Tape sound, bool loops, string mark)
    {
        var info = VorbisInfo.InitVariableBitRate(2, Tape.Rate, Quality);
        var tags = new Comments();
        tags.AddTag("MARK", mark);
        if (loops)
        {
            tags.AddTag("LOOPSTART", "0");
            tags.AddTag("LOOPLENGTH", $"{sound.Length}");
        }
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(tags));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(file, stream, all: true);

        var state = ProcessingState.Create(info);
        for (var from = -Lead; from < sound.Length; from += Step)
        {
            var length = Math.Min(Step, sound.Length - from);
            state.WriteData([Piece(sound.Left, from, length, loops), Piece(sound.Right, from, length, loops)], length, 0);
            Encode();
        }
        state.WriteEndOfStream();
        Encode();
        WritePages(file, stream, all: true);

        void Encode()
        {
            while (!stream.Finished && state.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                WritePages(file, stream, all: false);
            }
        }
    }

    /// <summary>What lies before the beginning is the end of a ring, else silence.</summary>
    static float[] Piece(ReadOnlySpan<float> sound, int from, int length, bool loops)
    {
        var piece = new float[length];
        for (var i = 0; i < length; i++)
            if (from + i >= 0 || loops)
                piece[i] = sound[((from + i) % sound.Length + sound.Length) % sound.Length];
        return piece;
    }

    static void WritePages(Stream file, OggStream stream, bool all)
    {
        while (stream.PageOut(out var page, all))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
