using System.Globalization;
using System.Text;
using Tavi.Engine.Desktop;

namespace Tavi.Drive;

/// <summary>
/// Records what players hear, second for second of game time, however fast the game runs: everything, and music, effects and voices each
/// in a file of their own. A list tells when each sound began.
/// </summary>
sealed class Recording : ISoundOutput, IDisposable
{
    const int FramesAStep = Mixer.Rate / 60;

    static readonly string[] Kinds = ["", "-music", "-effects", "-voices"];

    readonly (Mixer Mixer, BinaryWriter File)[] tracks;
    readonly StreamWriter list;
    readonly float[] mixed = new float[FramesAStep * 2];
    double seconds;

    /// <param name="path">The file without its ending.</param>
    public Recording(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        tracks = Array.ConvertAll(Kinds, kind => (new Mixer(), new BinaryWriter(File.Create($"{path}{kind}.wav"))));
        foreach (var (_, file) in tracks)
            file.Write(new byte[44]);
        list = new StreamWriter(path + ".txt");
    }

    public void Start(Voice voice)
    {
        var kind = voice.Sound.Name.Contains("/BGM/", StringComparison.Ordinal) ? 1
            : voice.Sound.Name.Contains("/Voice/", StringComparison.Ordinal) ? 3
            : 2;
        tracks[0].Mixer.Start(voice);
        tracks[kind].Mixer.Start(voice);
        // Game time does not wait for the decoder.
        if (voice.Sound.Device is Samples samples)
            samples.Decoding.Wait();
        list.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{seconds:0.000}\t{voice.Sound.Name}\t{voice.Gain:0.00}\t{voice.Pitch:0.000}\t{voice.From:0.0}"));
    }

    /// <summary>Goes on by one frame of the game.</summary>
    public void Step()
    {
        seconds += 1 / 60d;
        foreach (var (mixer, file) in tracks)
        {
            mixer.Mix(mixed);
            foreach (var sample in mixed)
                file.Write((short)(sample * short.MaxValue));
        }
    }

    public void Dispose()
    {
        list.Dispose();
        foreach (var (_, file) in tracks)
        {
            var size = (int)file.BaseStream.Length - 44;
            file.Seek(0, SeekOrigin.Begin);
            file.Write(Encoding.ASCII.GetBytes("RIFF"));
            file.Write(size + 36);
            file.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
            file.Write(16);
            file.Write((short)1);
            file.Write((short)2);
            file.Write(Mixer.Rate);
            file.Write(Mixer.Rate * 4);
            file.Write((short)4);
            file.Write((short)16);
            file.Write(Encoding.ASCII.GetBytes("data"));
            file.Write(size);
            file.Dispose();
        }
    }
}
