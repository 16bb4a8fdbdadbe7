/*
 * Checks the loudness that Mixer gives, without a sound device: the test itself asks for samples
 * through Mix. The constructor makes the mixer the world's output and notes each sound that
 * starts, which Hear needs in order to wait for its decoding. So something must have been played
 * before Hear is called.
 */
using Tavi.Engine;
using Tavi.Engine.Desktop;

namespace Tavi.Tests.Sound;

/// <summary>
/// Shares the collection of the picture tests, so it does not run at the same time as they do.
/// </summary>
[Collection(nameof(Screen))]
public sealed class MixerTests : IDisposable
{
    readonly World world = new();
    readonly Mixer mixer = new();
    readonly SoundSource source;
    Tavi.Engine.Sound? played;

    public MixerTests()
    {
        world.Sounds.Output = mixer;
        world.Sounds.Started += voice => played = voice.Sound;
        source = new SceneObject("source").Add<SoundSource>();
    }

    public void Dispose() => world.Dispose();

    /// <summary>A flat line at a quarter of the full height.</summary>
    static Tavi.Engine.Sound Make(int samples) => new("line", Wave.File(samples, Mixer.Rate, short.MaxValue / 4));

    /// <summary>Mixes what was played last until its loudness has settled, and gives the last sample.</summary>
    float Hear()
    {
        var stereo = new float[1024];
        ((Samples)played!.Device!).Decoding.Wait();
        // Three buffers hold 1536 stereo pairs, more than the 700 samples of the short sound
        // below, so that one has ended by then.
        for (var i = 0; i < 3; i++)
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
        // The line lies at 0.25, so volume 2.5 gives 0.625, while volume 20 would give 5 and is
        // held at 1.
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
