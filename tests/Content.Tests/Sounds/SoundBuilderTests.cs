/*
 * Checks the way from recipes for sounds, music and voices to the files that the game plays. Each
 * test starts with two instruments, a speaker and one effect in a content folder of its own, adds
 * or changes recipes and builds into a second folder. The tests then look at the mistakes
 * returned, the last line of the log, the files made, or the samples that the engine's mixer gives
 * for them. The listening tests go through Play, which finds the first sample that can be heard,
 * and Level, which measures loudness.
 */
using Tavi.Content.Sounds;
using Tavi.Engine;
using Tavi.Engine.Desktop;

namespace Tavi.Tests.Sounds;

public sealed class SoundBuilderTests : IDisposable
{
    readonly Folder content = new(), output = new();
    readonly List<string> log = [];

    public SoundBuilderTests()
    {
        // Tap uses bar and nothing else, so changing this instrument must make Tap again and leave
        // other effects alone.
        content.Write("Sound/Instruments/bar.snd", "rosewood, decay 0.5");
        content.Write("Sound/Instruments/drum.snd", "skin 100, decay 0.2");
        content.Write("Sound/Speakers/Ann.voice", "pitch 300");
        content.Write("Sound/SE/Tap.snd", "bar C5");
    }

    public void Dispose()
    {
        content.Dispose();
        output.Dispose();
    }

    /// <summary>
    /// The log grows with each build of a test, so the summary of the latest build is its last
    /// entry.
    /// </summary>
    IReadOnlyList<Mistake> Build() => SoundBuilder.Build(content.Path, output.Path, log.Add);

    [Theory]
    [InlineData("a.snd", "sine C5, decay 1\nbar C5, volum 2", 2, "\"volume\"")]
    [InlineData("a.snd", "sine C5, decay 1\n  voluem 2", 2, "\"volume\"")]
    [InlineData("a.snd", "baar C5", 1, "Did you mean \"bar\"?")]
    [InlineData("a.snd", "bar H5", 1, "\"H5\" is no tone")]
    [InlineData("a.snd", "sine C5", 1, "never end")]
    [InlineData("a.snd", "sine, decay 1", 1, "no height")]
    [InlineData("a.snd", "noise, decay 99", 1, "0.005 to 20")]
    [InlineData("a.snd", "bar C5, set hard 2", 1, "sets no value")]
    [InlineData("a.snd", "a", 1, "made of itself")]
    [InlineData("a.snd", "noise, volume 0, decay 1", 1, "Nothing can be heard")]
    [InlineData("a.mus", "part x bar\nsection A\nx | C4 D4 E4 |", 3, "do not fill a bar of 4/4")]
    [InlineData("a.mus", "key G major\npart x bar\nsection A\nx | F4 G4 |", 4, "F4! if it is meant")]
    [InlineData("a.mus", "part x bar\nsection A\nx | (C4 D4 E4 |", 3, "never closed")]
    [InlineData("a.mus", "part x bar\npart y bar\nsection A\nx | . | . | . |\ny | C4 | . |", 5, "do not fill the 3 bars")]
    [InlineData("a.mus", "part x bar\nsection A\nx | f C4 > ff C4 |", 3, "other direction")]
    [InlineData("a.mus", "part x bar\nsection A\nchords | C | Xm |\nx | 1 |", 3, "no chord")]
    [InlineData("a.mus", "part x baar\nsection A\nx | C4 |", 1, "Did you mean \"bar\"?")]
    [InlineData("a.mus", "part x drum\nsection A\nx | C4 |", 3, "no beat")]
    [InlineData("a.mus", "part x bar\nsection A\nx | C4 |\nform A B", 4, "no section B")]
    [InlineData("a.voice", "speaker Ann\nsay la-lx", 2, "\"lx\" is no syllable")]
    [InlineData("a.voice", "speaker Bob\nsay la", 1, "Nobody knows Bob")]
    public void A_mistake_is_told_with_its_place(string file, string text, int line, string told)
    {
        content.Write("Sound/SE/" + file, text);
        // Exactly one mistake may come of each text: a single slip must not bring further
        // complaints, and the files of the constructor must bring none.
        var mistake = Assert.Single(Build());
        Assert.Equal(("Sound/SE/" + file, line), (mistake.File, mistake.Line));
        Assert.Contains(told, mistake.Text);
        Assert.True(File.Exists(output["Sound/SE/Tap.wav"]), "What has no mistake is made all the same.");
    }

    [Fact]
    public void The_recipes_of_the_game_have_no_mistakes() => Assert.Empty(SoundBuilder.Check(Folder.Content));

    [Fact]
    public void Only_what_changed_is_made_again()
    {
        // Noise names no instrument, so a change to bar must not touch it. With Tap it makes the 2
        // of the first summary; instruments and speakers are not counted.
        content.Write("Sound/SE/Noise.snd", "noise, decay 0.1");
        Build();
        // The builder did not make this file, so it has to outlive the builds below, even the one
        // that clears away the sound of a deleted recipe.
        File.WriteAllText(output["Sound/SE/foreign.wav"], "not ours");
        Assert.Equal("Sounds: 2 made, 0 mistakes.", log[^1]);
        Build();
        Assert.Equal("Sounds: 0 made, 0 mistakes.", log[^1]);
        var before = File.ReadAllBytes(output["Sound/SE/Tap.wav"]);

        // The longer decay turns Tap from .wav into .ogg, and the old .wav must go, or two files
        // would stand for one sound.
        content.Write("Sound/Instruments/bar.snd", "rosewood, decay 2.5");
        Build();
        Assert.Equal("Sounds: 1 made, 0 mistakes.", log[^1]);
        Assert.Equal(["Noise.wav", "Tap.ogg", "foreign.wav"], Made());

        content.Write("Sound/Instruments/bar.snd", "rosewood, decay 0.5");
        File.Delete(content["Sound/SE/Noise.snd"]);
        Build();
        Assert.Equal(["Tap.wav", "foreign.wav"], Made());
        // The same recipe gives the same bytes again, although another version was built in
        // between.
        Assert.Equal(before, File.ReadAllBytes(output["Sound/SE/Tap.wav"]));

        // Ordinal order puts capitals before small letters, so foreign.wav comes last on every
        // system.
        IEnumerable<string?> Made() => Directory.EnumerateFiles(output["Sound/SE"]).Select(Path.GetFileName).Order(StringComparer.Ordinal);
    }

    /// <summary>The game hears each round like the one before, with what the last note leaves behind at its beginning.</summary>
    [Fact]
    public void Music_runs_in_a_ring()
    {
        content.Write("Sound/Instruments/gong.snd", "metal, decay 3, release 1");
        // Four beats at tempo 100 last 4 * 60 / 100 = 2.4 seconds, the length of Round. The only
        // note starts on the last beat, at 1.8 seconds, and rings on past the end.
        content.Write("Sound/BGM/Ring.mus", "tempo 100\npart x gong, room 0\nsection A\nx | . . . C5 |");
        Build();
        const int Round = (int)(2.4 * Mixer.Rate);
        var heard = Play("Sound/BGM/Ring.ogg", Round + 20000);
        // The beginning holds the rest of the gong and is loud, while by sample 60000 that has
        // died away and the next stroke has not yet come.
        Assert.True(Level(heard.AsSpan(0, 2000)) > Level(heard.AsSpan(60000, 2000)) * 20);
        // Samples one round apart must agree, so the rest of the note is already there in the
        // first round and not only from the second on.
        for (var i = 0; i < 20000; i += 100)
            Assert.Equal(heard[i], heard[i + Round], 1e-4f);
        // The seam itself may not jump, as that would be heard as a click.
        Assert.Equal(heard[Round - 1], heard[Round], 0.05f);
    }

    [Fact]
    public void Sounds_are_heard_alike_whatever_the_factor_at_which_the_game_plays_them()
    {
        // Hold 2 comes out as .ogg and hold 1 as .wav, so the comparison also covers both kinds of
        // file.
        content.Write("Sound/SE/Once.snd", "sine C5, hold 2");
        content.Write("Sound/SE/Twice.snd", "sine C5, hold 1\nplayed at 2");
        Build();
        var once = Play("Sound/SE/Once.ogg", 20000);
        Assert.InRange(Level(once), 0.05, 0.4);
        // Twice names the factor 2 in its recipe and is played at volume 2 here, which must sound
        // as loud as Once at volume 1.
        Assert.Equal(Level(once), Level(Play("Sound/SE/Twice.wav", 20000, volume: 2)), 0.005);
    }

    /// <summary>
    /// The root of the mean square, so the sign of the samples does not matter and spans of
    /// different lengths can be compared.
    /// </summary>
    static double Level(ReadOnlySpan<float> samples)
    {
        var sum = 0.0;
        foreach (var sample in samples)
            sum += sample * sample;
        return Math.Sqrt(sum / samples.Length);
    }

    /// <summary>The left side of what the game lets be heard, from the first sample that is not silent.</summary>
    float[] Play(string file, int length, float volume = 1)
    {
        using var world = new World();
        var mixer = new Mixer();
        world.Sounds.Output = mixer;
        var source = new SceneObject("source").Add<SoundSource>();
        (source.Sound, source.Loops, source.Volume) = (new Engine.Sound(file, File.ReadAllBytes(output[file])), true, volume);
        source.Play();
        ((Samples)source.Sound.Device!).Decoding.Wait();
        var heard = new float[(length + 1) * 2];
        var first = heard.AsSpan(0, 2);
        // Mixes one pair of left and right at a time into the first two places until the left one
        // is not 0, and gives up after one second's worth of pairs.
        for (var silent = 0; first[0] == 0; silent++)
        {
            Assert.True(silent < Mixer.Rate, "Nothing is heard.");
            mixer.Mix(first);
        }
        // The pair that ended the search stays as the first sample, and the rest follows without a
        // gap, so the result has length + 1 samples.
        mixer.Mix(heard.AsSpan(2));
        return [.. heard.Where(static (_, i) => i % 2 == 0)];
    }
}
