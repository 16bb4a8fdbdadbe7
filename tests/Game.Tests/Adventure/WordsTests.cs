/*
 * Types sentences into a text field and counts the frames they need. The constructor puts the
 * field and its writer on one object with a small font, each test hands over a sentence, and Write
 * runs frames until the writer is done. The expected counts are ranges, so a frame more or less at
 * either end does no harm.
 */
using Tavi.Adventure;
using Tavi.Engine;

namespace Tavi.Tests.Adventure;

public sealed class WordsTests : GameTest
{
    readonly AdventureScenarioWriter writer;
    readonly Text field;

    public WordsTests()
    {
        field = new SceneObject("Field").Add<Text>();
        field.Font = TinyFont.Make();
        writer = field.Object.Add<AdventureScenarioWriter>();
    }

    /// <summary>Frames until it is done, and at most so many.</summary>
    int Write(int most = 600)
    {
        var frames = 0;
        // The check comes before the frame, so a finished text gives 0, and a result equal to most
        // means that it may still be writing.
        for (; !writer.IsWritingDone && frames < most; frames++)
            Run();
        return frames;
    }

    [Fact]
    public void A_sentence_takes_its_time_and_tags_take_none()
    {
        // Ten letters show. If the 19 characters of the two tags were typed as well, the count
        // below would be far beyond 13.
        writer.TextInput("ab<color=red>cd</color>efghij");
        Run();
        Assert.InRange(field.Shown, 1, 2);
        Assert.InRange(Write(), 11, 13);
        // The next one is faster, this one keeps its pace.
        writer.TextInput("abcdefghij");
        writer.SetSplitSpeed(10);
        Assert.InRange(Write(), 12, 14);
        writer.TextInput("abcdefghij");
        Assert.InRange(Write(), 1, 3);
        // Even an empty sentence is done only after one frame.
        writer.TextInput("");
        Assert.InRange(Write(), 1, 1);
    }

    [Fact]
    public void What_is_added_is_typed_on_after_what_stands_there()
    {
        writer.TextInput("abcdefghij", isAppendMode: true);
        Run(3);
        // Appending shows the ten old letters at once, so only the five new ones are left to type.
        // With isEnd the append mode is over.
        writer.AppendText("klmno", isEnd: true);
        Assert.Equal((10, "abcdefghijklmno", false), (field.Shown, field.Words, writer.IsAppendMode));
        Assert.InRange(Write(), 5, 8);
        writer.TextInput("abcdefghij");
        writer.ForceWritingDone();
        Assert.Equal((true, 10), (writer.IsWritingDone, field.Shown));
    }

    [Fact]
    public void Nobody_waits_for_what_pauses_out_of_sight()
    {
        writer.TextInput("abcdefghij");
        writer.SetPause(true);
        Assert.Equal(60, Write(most: 60));
        field.Object.SetActive(false);
        // Out of sight the paused writer counts as done, but nothing has been typed: back in
        // sight, the sentence needs its full time.
        Assert.True(writer.IsWritingDone);
        field.Object.SetActive(true);
        writer.SetPause(false);
        Assert.InRange(Write(), 11, 14);
    }

    /// <summary>
    /// A plain enum parse would take "0" for a value. Here whatever is not an exact name gives Max.
    /// </summary>
    [Theory]
    [InlineData("Up", AdventureMessageManager.eMessageWindowPos.Up)]
    [InlineData("up", AdventureMessageManager.eMessageWindowPos.Max)]
    [InlineData("0", AdventureMessageManager.eMessageWindowPos.Max)]
    [InlineData("", AdventureMessageManager.eMessageWindowPos.Max)]
    public void Places_go_by_their_exact_names(string name, AdventureMessageManager.eMessageWindowPos place) =>
        Assert.Equal(place, AdventureMessageManager.GetState(name));
}
