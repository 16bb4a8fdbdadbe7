/*
 * Checks how long sounds play, how loud their voices are, and that damaged files are refused.
 * Sounds are built in memory at ten samples a second, and Run moves time on in steps of 0.05
 * seconds, so positions can be worked out by hand.
 */
using Tavi.Engine;

namespace Tavi.Tests.Sound;

public class SoundTests : WorldTest
{
    const int Rate = 10;

    static Tavi.Engine.Sound Make(double seconds) => new("s", Wave.File((int)(seconds * Rate), Rate));

    [Fact]
    public void A_sound_plays_as_long_as_it_is_also_without_a_device()
    {
        var source = new SceneObject("s").Add<SoundSource>();
        // Stops the world's clock, so the test also shows that playback doesn't depend on it.
        World.Clock.Scale = 0;
        source.Sound = Make(0.5);
        source.Pitch = 2;
        source.Play();
        Run(2, 0.05f);
        Assert.True(source.IsPlaying);
        // Two steps of 0.05 seconds at double pitch make 0.2.
        Assert.Equal(0.2, source.Time, 1e-6);
        source.Pause();
        Assert.False(source.IsPlaying);
        Run(20, 0.05f);
        source.Resume();
        Assert.True(source.IsPlaying);
        // The pause kept the position at 0.2; four steps add 0.4 and pass the end at 0.5.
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
        // The source's volume multiplies that of the shot, 0.5 × 4 = 2, without a limit at 1.
        Assert.Equal([0.5f, 2f], heard.Select(v => v.Gain));
        source.Mute = true;
        Assert.Equal([0f, 0f], heard.Select(v => v.Gain));
        // 1.5 seconds outlast the one-second sound, so only looping can keep the source playing.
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
        Assert.Throws<InvalidDataException>(() => new Tavi.Engine.Sound("s", Wave.File()[..length]));
}
