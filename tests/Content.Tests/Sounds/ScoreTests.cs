/*
 * Checks how a written score turns into timed notes. Both tests write one instrument for the parts
 * to name, read a score from text and compare the beats, lengths and keys that come out. xUnit
 * makes a new instance for each case, so each has its own content folder.
 */
using Tavi.Content.Sounds.Music;
using Tavi.Content.Sounds.Recipes;

namespace Tavi.Tests.Sounds;

public sealed class ScoreTests : IDisposable
{
    readonly Folder content = new();

    public void Dispose() => content.Dispose();

    /// <summary>Each case is one bar, after a bar with the chords Am and G/B; told are beat, length and key of each note.</summary>
    [Theory]
    [InlineData("C5 - E5 .", "0+2:72 2+1:76")]
    [InlineData("(C5 D5 E5 F5) -", "0+0.5:72 0.5+0.5:74 1+0.5:76 1.5+2.5:77")]
    [InlineData("1 3 5 8 1 3 10 7", "0+0.5:57 0.5+0.5:60 1+0.5:64 1.5+0.5:69 2+0.5:59 2.5+0.5:71 3+0.5:83 3.5+0.5:77")]
    [InlineData("* C4+F#4!", "0+2:57 0+2:60 0+2:64 2+2:60 2+2:66")]
    public void Signs_become_notes(string bar, string notes)
    {
        content.Write("Sound/Instruments/bar.snd", "sine");
        // With eight signs in a bar of four beats each lasts half a beat, and each of the two
        // chords holds for two beats. Over G/B, 1 is the bass B (59), while 3 and 7 count from G
        // and give 71 and 77.
        var (score, _) = new ScoreReader(new RecipeLibrary(content.Path), "a").Read(
            $"key C major\npart x bar, from A3\nsection A\nchords | Am G/B |\nx | {bar} |");
        Assert.Equal(notes, string.Join(' ', score.Parts[0].Notes.Select(static note => $"{note.Beat}+{note.Beats}:{note.Number}")));
        Assert.Equal(4, score.Beats);
    }

    [Fact]
    public void Sections_follow_the_form_and_short_lines_repeat()
    {
        content.Write("Sound/Instruments/bar.snd", "sine");
        var (score, _) = new ScoreReader(new RecipeLibrary(content.Path), "a").Read("""
            meter 3/4
            part x bar
            part y bar
            section A
            x | p < C4 | D4 | f E4 | % |
            y | C3 | . |
            section B
            x | G4 |
            form A B A
            """);
        // The form lasts 4, 1 and 4 bars of 3 beats, so B starts at beat 12 and the second A at
        // 15.
        Assert.Equal([0, 3, 6, 9, 12, 15, 18, 21, 24], score.Parts[0].Notes.Select(static note => note.Beat));
        // The two bars of y run twice to fill the four of A, hence 0 and 6, and y is silent in B.
        Assert.Equal([0, 6, 15, 21], score.Parts[1].Notes.Select(static note => note.Beat));
        Assert.True(score.Parts[0].Notes[1].Force > score.Parts[0].Notes[0].Force);
    }
}
