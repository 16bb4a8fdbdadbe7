using System.Buffers.Binary;
using Tavi.Engine;

namespace Tavi.Tests.Sound;

public class SoundTests : WorldTest
{
    /// <summary>Silence of 10 samples a second.</summary>
    static byte[] Wav(int samples)
    {
        var file = new byte[44 + samples * 2];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        int[] numbers = [16, 1 | 1 << 16, 10, 20, 2 | 16 << 16];
        for (var i = 0; i < numbers.Length; i++)
            BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16 + i * 4), numbers[i]);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), samples * 2);
        return file;
    }

    static Tavi.Engine.Sound Make(double seconds) => new("s", Wav((int)(seconds * 10)));

    [Fact]
    public void A_sound_plays_as_long_as_it_is_also_without_a_device()
    {
        var source = new SceneObject("s").Add<SoundSource>();
        World.Clock.Scale = 0;
        source.Sound = Make(0.5);
        source.Pitch = 2;
        source.Play();
        Run(2, 0.05f);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.2, source.Time, 1e-6);
        source.Pause();
        Assert.False(source.IsPlaying);
        Run(20, 0.05f);
        source.Resume();
        Assert.True(source.IsPlaying);
        Run(4, 0.05f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Single_shots_overlap_and_follow_the_source()
    {
        var heard = new List<Voice>();
        World.Sounds.Started += heard.Add;
        var source = new SceneObject("s").Add<SoundSource>();
        (source.Sound, source.Loops, source.Volume) = (Make(1), true, 0.5f);
        source.Play();
        source.PlayOnce(Make(1), 4);
        Assert.Equal([0.5f, 2f], heard.Select(v => v.Gain));
        source.Mute = true;
        Assert.Equal([0f, 0f], heard.Select(v => v.Gain));
        Run(30, 0.05f);
        Assert.True(source.IsPlaying);
        source.Object.SetActive(false);
        Assert.All(heard, voice => Assert.True(voice.IsStopped || !voice.Loops));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(30)]
    public void A_damaged_file_is_refused(int length) =>
        Assert.Throws<InvalidDataException>(() => new Tavi.Engine.Sound("s", Wav(1)[..length]));
}
