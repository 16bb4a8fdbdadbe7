using Tavi.Content;

namespace Tavi.Tests;

public sealed class ContentCheckerTests
{
    [Fact]
    public void The_games_content_is_sound()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "out", "content") is var built && Directory.Exists(built))
            {
                Assert.Empty(new ContentChecker(built).Check());
                return;
            }
        Assert.Fail("The content is not built.");
    }

    [Fact]
    public void Mistakes_are_told_with_file_and_line()
    {
        using var folder = new Folder();
        File.WriteAllText(Path.Combine(folder.Path, "Door.tpl"), "/Knob\n  Imagee\n  Animator Asset=Turn\n");
        File.WriteAllText(Path.Combine(folder.Path, "Turn.anim"), "state Turn\n  Hinge scale 0: 1 1: 2\n");
        Assert.Equal(
            ["Door.tpl:2: there is no component \"Imagee\"; did you mean \"Image\"?",
                "Door.tpl:1: Knob: Turn drives \"Hinge scale\", but there is no such object"],
            new ContentChecker(folder.Path).Check().Select(static mistake => mistake.ToString()));
    }
}
