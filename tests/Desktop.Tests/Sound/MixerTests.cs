using System.Buffers.Binary;
using Tavi.Engine;
using Tavi.Engine.Desktop;

namespace Tavi.Tests.Sound;

[Collection(nameof(Screen))]
public sealed class MixerTests : IDisposable
{
    readonly World world = new();
    readonly Mixer mixer = new();
    readonly SoundSource source;

    public MixerTests()
    {
        world.Sounds.Output = mixer;
        source = new SceneObject("source").Add<SoundSource>();
    }

    public void Dispose() => world.Dispose();

    /// <summary>A flat line at a quarter of the full height.</summary>
    static Tavi.Engine.Sound Make(int samples)
    {
        var file = new byte[44 + samples * 2];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        int[] numbers = [16, 1 | 1 << 16, Mixer.Rate, Mixer.Rate * 2, 2 | 16 << 16];
        for (var i = 0; i < numbers.Length; i++)
            BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16 + i * 4), numbers[i]);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), samples * 2);
        for (var i = 0; i < samples; i++)
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * 2), short.MaxValue / 4);
        return new Tavi.Engine.Sound("line", file);
    }

    /// <summary>Mixes until the sound is decoded and its loudness has settled, then gives the last sample.</summary>
    float Hear()
    {
        var stereo = new float[1024];
        for (var i = 0; i < 200 && stereo[^1] == 0; i++)
        {
            Thread.Sleep(1);
            mixer.Mix(stereo);
        }
        mixer.Mix(stereo);
        mixer.Mix(stereo);
        return stereo[^1];
    }

    [Theory]
    [InlineData(1, 0.25f)]
    [InlineData(2.5f, 0.625f)]
    [InlineData(20, 1)]
    public void Loud_sounds_are_pressed_and_never_cut(float volume, float expected)
    {
        (source.Sound, source.Loops, source.Volume) = (Make(100), true, volume);
        source.Play();
        Assert.Equal(expected, Hear(), 1e-2f);
    }

    [Fact]
    public void A_sound_that_has_ended_or_was_stopped_is_silent()
    {
        source.PlayOnce(Make(700));
        Assert.Equal(0, Hear());
        (source.Sound, source.Loops) = (Make(100), true);
        source.Play();
        Assert.NotEqual(0, Hear());
        source.Stop();
        Assert.Equal(0, Hear());
    }
}
