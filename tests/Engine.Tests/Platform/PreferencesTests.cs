/*
 * Checks that saved values of three kinds can be read back by a second Preferences on the same
 * file, even when a broken ".new" file lies beside it.
 */
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class PreferencesTests : WorldTest
{
    readonly Folder folder = new();

    [Fact]
    public void Only_what_was_saved_is_there_at_the_next_start()
    {
        var file = folder["preferences"];
        var first = new Preferences(file);
        first.Set("user_id", "ä \"1\"");
        first.Set("count", -3);
        first.Set("loudness", 0.1f);
        first.Save();
        first.Finish();
        // Set after the last Save, so the next start must still read -3.
        first.Set("count", 4);

        // A write that was cut short leaves its beginning beside the file.
        File.WriteAllText(file + ".new", "{\"count\":");
        var next = new Preferences(file);

        Assert.Equal(("ä \"1\"", -3, 0.1f), (next.GetText("user_id"), next.GetWhole("count"), next.GetNumber("loudness")));
        Assert.Empty(Errors);
    }

    public override void Dispose()
    {
        folder.Dispose();
        base.Dispose();
    }
}
