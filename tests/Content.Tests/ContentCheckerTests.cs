using Tavi.Content;
using Tavi.Content.Pictures;
using Tavi.Engine;
using Tavi.Startup;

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
                Assert.Empty(CodeCheck.Run(Path.Combine(folder.FullName, "content"), built, typeof(GameAssets).Assembly));
                Assert.Equal(
                    ["Door.cs:1: there is no text \"UT0000_BELL\"", "Door.cs:1: there is no sound \"SE_BELL_V000\"",
                        "Door.cs:1: OpenedAt: the story has no step 10001001"],
                    CodeCheck.Run(Path.Combine(folder.FullName, "content"), built, GetType().Assembly).Select(static mistake => mistake.ToString()));
                return;
            }
        Assert.Fail("The content is not built.");
    }

    [Fact]
    public void Mistakes_are_told_with_file_and_line()
    {
        using var folder = new Folder();
        File.WriteAllText(Path.Combine(folder.Path, "Door.tpl"), "/Knob\n  Imagee\n  Animator Asset=Turn\n/Bel\n/Leaf\n  Animator Asset=Swing\n");
        File.WriteAllText(Path.Combine(folder.Path, "Turn.anim"), "state Turn\n  Hinge scale 0: 1 1: 2\n");
        File.WriteAllText(Path.Combine(folder.Path, "Swing.anim"), "state Open\n  call 0 Slam\n");
        Assert.Equal(
            ["Door.tpl:2: there is no component \"Imagee\"; did you mean \"Image\"?",
                "Door.tpl:1: Knob: Turn drives \"Hinge scale\", but there is no such object",
                "Door.tpl:1: Leaf: Swing calls Slam, which \"Leaf\" does not have; it has Show, Hide, Advance, Play, ResetTrigger, SetTrigger",
                "Door.tpl:1: Door.leaf: Swing has no state \"Close\"",
                "Door.tpl:1: Door.bell: there is no part \"Bell\"; did you mean \"Bel\"?",
                "Door.tpl:1: Door.knob: the part \"Knob\" has no Button",
                "Gate.tpl:1: Gate is made with this template, which does not exist",
                "Door.cs:1: Door.mat may be missing, and no template has it",
                "Fence.cs:1: Fence has parts, but no template: name it with [Template(\"…\")], or put the class into one"],
            new ContentChecker(folder.Path, GetType().Assembly).Check().Select(static mistake => mistake.ToString()));
    }

    [Theory]
    [InlineData(0, 3, "at the left")]
    [InlineData(7, 3, "at the right")]
    [InlineData(3, 0, "above")]
    [InlineData(3, 7, "below")]
    [InlineData(6, 6, null)]
    public void Nobodys_drawing_is_cut_off_by_its_own_picture(int x, int y, string? side)
    {
        using var folder = new Folder();
        var page = new Pixels(10, 10) { [x + 1, y + 1] = 0xFF00A0F0 };
        page.SavePng(folder["People0.png"]);
        File.WriteAllText(folder[SpriteIndex.File], "Character/People/Lily/Head\tPeople0\t1 1 8 8\t0.5 0.5\t0 0 0 0\n");
        Assert.Equal(side is null ? [] : [$"Character/People/Lily/Head.svg:1: this is cut off {side}: its viewBox needs more room there"],
            EdgeCheck.Run(folder.Path).Select(static mistake => mistake.ToString()));
    }

    [Fact]
    public void A_scene_needs_no_picture_that_only_a_later_casefile_brings()
    {
        using var folder = new Folder();
        File.WriteAllText(Path.Combine(folder.Path, "sprites.index"),
            "Stills/STILL_S001_F001_A\tpages/S001_F001/Stills0\t0 0 8 8\t0.5 0.5\t0 0 0 0\n");
        File.WriteAllText(Path.Combine(folder.Path, "AREA_0001.data"), "Place\n  Picture=Stills/STILL_S001_F001_A\n");
        foreach (var scene in (string[])["S001_F000_C010", "S001_F001_C010"])
            File.WriteAllText(Path.Combine(folder.Path, scene + ".lua"), "place(\"AREA_0001\")");
        Assert.Equal(
            ["S001_F000_C010.lua:1: AREA_0001 is downloaded only with casefile 2: put it into an earlier one in ContentPacks",
                "ScenarioProgressData:1: B is where players wait for its casefile, and AREA_0001 comes only with that"],
            CasefileCheck.Run(folder.Path,
                [new("A", 10001010, "AREA_0002", "", "", ""), new("B", 10101005, "AREA_0001", "", "", ""), new("C", 10201010, "AREA_0001", "", "", "")]).Select(static mistake => mistake.ToString()));
    }
}

[Template("Door")]
public sealed class Door : Component
{
    const int OpenedAt = 10001001;

    [Part("Leaf")] readonly Animator leaf = null!;
    [Part("Bell")] readonly SceneObject bell = null!;
    [Part("Knob")] readonly Button knob = null!;
    [Part("Mat")] readonly SceneObject? mat = null;

    public void Close() => leaf.Play("Close");

    public override string ToString() => string.Join(' ', bell, knob, mat, "UT0000_BELL", "SE_BELL_V000", OpenedAt);
}

[Template("Gate")]
public sealed class Gate : Component;

public sealed class Fence : Component
{
    [Part] readonly Button bell = null!;

    public override string ToString() => $"{bell}";
}
