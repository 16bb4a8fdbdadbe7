/*
 * Feeds single lesson steps to the reader and the checker together with one small stage, and
 * compares the mistakes they report. StageReader, LessonReader and LessonCheck run in that order
 * and their findings end in one list, so a step passes only if none of them objects.
 */
using Tavi.Engine;
using Tavi.Puzzle;
using Tavi.Startup;

namespace Tavi.Tests;

/// <summary>Mistakes in lessons, and between a lesson and its stage, are told before anybody plays.</summary>
public sealed class LessonFileTests
{
    const string Stage = """
        moves 9
        goal Red 9
        colors Red Green Blue
        skill Barrel
        board
          vvvvv
          #####
          #####
        pieces
          rg.B.
          grr..
          .....
        layer Ice
          ....1
          .....
          .....
        """;

    /// <summary>
    /// Swapping 0,0 down puts a red beside the two in row 1 and matches; 1,0 down gives "ggr" there
    /// and "rr" above, which doesn't. An empty expectation means that no mistake is allowed.
    /// </summary>
    [Theory]
    [InlineData("swap 0,0 down", "")]
    [InlineData("swap 1,0 down", "has nothing there that this move would match")]
    [InlineData("swap 3,0 right", "")]
    [InlineData("fire 3,0 Bomb", "")]
    [InlineData("fire 0,0", "has nothing there that this move would set off")]
    [InlineData("show 4,0 Ice", "")]
    [InlineData("show 3,0..4,2 Ice", "")]
    [InlineData("show 4,0 Ice 0,0..1,1", "")]
    [InlineData("point 0,0 Ice", "has no Ice there")]
    [InlineData("show 5,0", "has only 5 columns and 3 rows")]
    [InlineData("show gauge", "the gauge of Stage is not the speaker's")]
    [InlineData("swap up", "needs a cell")]
    [InlineData("sawp 0,0 down", "did you mean \"swap\"")]
    [InlineData("show 4,0 Gnone", "did you mean \"Gnome\"")]
    [InlineData("show 4,0 Snow", "\"Snow\" is neither a place")]
    public void A_step_has_to_fit_its_stage(string step, string expected)
    {
        // One list for all stages of reading, so a mistake in the stage text itself would also
        // spoil the count.
        List<Mistake> mistakes = [];
        var stage = StageReader.Read(GameAssets.Create(), "Stage", "Stage", Stage, mistakes)!;
        // A step that can't be read yields no lesson, and then the reader's own mistake must be
        // the only one.
        if (LessonReader.Read("Tutorial0001", "Lesson", $"{step}\n  001_001 Words\n    言葉", mistakes) is { } lesson)
            mistakes.AddRange(LessonCheck.FindMistakes(lesson, stage)
                .Select(static mistake => new Mistake("Lesson", mistake.Line, mistake.Text)));
        Assert.Equal(expected.Length == 0 ? 0 : 1, mistakes.Count);
        Assert.All(mistakes, mistake => Assert.Contains(expected, mistake.Text));
    }
}
