/*
 * Checks two starts of the program: a new player's way to the download, which must leave its steps
 * in the analytics file, and a start with a damaged text database, which must still show a
 * readable message. The first goes through a Journey, the second begins GameProgram on a content
 * folder of its own and steps the world by hand.
 */
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Startup;

namespace Tavi.Tests.Startup;

public class BootTests
{
    [Fact]
    public void Each_step_of_a_new_players_way_in_is_noted()
    {
        using var journey = new Journey(new JourneyOptions());
        journey.Take("services");
        journey.Take("tap", "Start");
        journey.Take("tap", "I agree");
        journey.Take("text", "Ready to download");
        journey.Take("wait", "1");
        // The game is still running and may have the file open for writing, so the reader has to
        // allow that.
        using var notes = new StreamReader(new FileStream(
            Path.Combine(journey.World.Folders.Data, "analytics.jsonl"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        var noted = notes.ReadToEnd();
        Assert.All(Enumerable.Range(1, 3), step => Assert.Contains($"\"2100_first_funnel_0{step}\"", noted));
    }

    [Fact]
    public void A_program_whose_own_texts_are_damaged_says_so()
    {
        const string Damaged = "buildintextparameter.db3";
        using var folder = new Folder();
        var folders = Folders.In(folder.Path);
        Directory.CreateDirectory(folder["content"]);
        // Links stand in for the other content, so only the damaged file is really copied.
        foreach (var entry in Directory.GetFileSystemEntries(folders.Content).Where(static entry => Path.GetFileName(entry) != Damaged))
            File.CreateSymbolicLink(Path.Combine(folder["content"], Path.GetFileName(entry)), entry);
        var texts = File.ReadAllBytes(Path.Combine(folders.Content, Damaged));
        // One flipped bit leaves the length as it was, so the damage shows only in the content.
        texts[13_788] ^= 1;
        File.WriteAllBytes(Path.Combine(folder["content"], Damaged), texts);

        using var world = GameProgram.Begin(folders with { Content = folder["content"] });
        // 300 frames of a sixtieth make 5 seconds of game time for the message to appear.
        for (var frames = 0; frames < 300; frames++)
            world.Step(1 / 60f);
        Assert.Contains(world.FindAll<Text>(), static text => text.Words.Contains("install the game again"));
    }
}
