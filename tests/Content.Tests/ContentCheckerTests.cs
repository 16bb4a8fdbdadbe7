/*
 * Holds the content checks against the game's real built content and against small folders with
 * mistakes put in on purpose. The tests with made-up content compare the whole list of mistakes,
 * as text and in order, so one finding more, one less or a changed wording fails them. Door, Gate
 * and Fence at the end are part of the test data: two tests hand this assembly to the checks,
 * which look into its classes. Whoever changes a field, an attribute or a literal there has to
 * change the expected lines as well.
 */
using Tavi.Content;
using Tavi.Content.Pictures;
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class ContentCheckerTests
{
    static string Project => Path.GetDirectoryName(Folder.Content)!;

    static string Built => Path.Combine(Project, "out", "content");

    [Fact]
    public void The_games_content_is_sound()
    {
        // Comes first, so that a missing build is named as such before any check looks for its
        // files.
        Assert.True(Directory.Exists(Built), "The content is not built.");
        var mistakes = AllChecks.Run(Project, Built);
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    }

    /// <summary>
    /// The three names stand in Door below: two literals in its ToString and the constant OpenedAt.
    /// Another unknown name that the check finds anywhere in this assembly would fail the test.
    /// </summary>
    [Fact]
    public void What_code_names_exists() => Assert.Equal(
        ["Door.cs:1: there is no text \"UT0000_BELL\"", "Door.cs:1: there is no sound \"SE_BELL_V000\"",
            "Door.cs:1: OpenedAt: the story has no step 10001001"],
        CodeCheck.Run(Folder.Content, Built, GetType().Assembly).Select(static mistake => mistake.ToString()));

    /// <summary>
    /// From the file a check looked at to the one an author edits: a variant leads to its pattern
    /// (Gate_Left to Gate_{way}), a compiled script to its scene. Gone.tpl has no source, so it
    /// only gets the content folder in front. Clapper has no file of its own and is found in
    /// Bell.cs, which declares it.
    /// </summary>
    [Theory]
    [InlineData("content/Sound/Notes.snd", 3, "content/Sound/Notes.snd", 3)]
    [InlineData("Puzzle/Gate_Left.tpl", 8, "content/Puzzle/Gate_{way}.tpl", 8)]
    [InlineData("Adventure/LuaScript/ByteCode/Morning.lua", 1, "content/Adventure/Scenes/Morning.scene", 1)]
    [InlineData("Puzzle/Gone.tpl", 1, "content/Puzzle/Gone.tpl", 1)]
    [InlineData("Bell.cs", 1, "src/Game/Bells/Bell.cs", 3)]
    [InlineData("Clapper.cs", 1, "src/Game/Bells/Bell.cs", 3)]
    public void Everybody_hears_where_to_mend_it(string file, int line, string expected, int expectedLine)
    {
        using var folder = new Folder();
        folder.Write("content/Sound/Notes.snd", "");
        folder.Write("content/Puzzle/Gate_{way}.tpl", "");
        folder.Write("content/Adventure/Scenes/Morning.scene", "");
        folder.Write("src/Game/Bells/Bell.cs", "class Bell;\nclass Clapper\n    string Tone => \"UT0000\";");
        // The same mistake goes in twice and must come out once.
        Assert.Equal([new Mistake(expected, expectedLine, "there is no text \"UT0000\"")],
            new SourceFiles(folder.Path).Find(
                [new Mistake(file, line, "there is no text \"UT0000\""), new Mistake(file, line, "there is no text \"UT0000\"")]));
    }

    [Fact]
    public void Mistakes_are_told_with_file_and_line()
    {
        using var folder = new Folder();
        File.WriteAllText(Path.Combine(folder.Path, "Door.tpl"),
            "/Knob\n  Imagee\n  Animator Asset=Turn\n/Bel\n/Leaf\n  Animator Asset=Swing\n");
        // Turn is played on Knob, which has nothing called Hinge below it.
        File.WriteAllText(Path.Combine(folder.Path, "Turn.anim"), "state Turn\n  Hinge scale 0: 1 1: 2\n");
        // Swing has the state Open only, while Door plays "Close"; and nothing on Leaf can be
        // called as Slam.
        File.WriteAllText(Path.Combine(folder.Path, "Swing.anim"), "state Open\n  call 0 Slam\n");
        Assert.Equal(
            ["Door.tpl:2: there is no component \"Imagee\"; did you mean \"Image\"?",
                "Turn.anim:2: this drives \"Hinge scale\", but Door/Knob has no \"Hinge\" (Door.tpl)",
                "Swing.anim:2: this calls Slam, but \"Leaf\" does not have that; it has Show, Hide, Advance, Play, "
                    + "ResetTrigger, SetTrigger (Door.tpl)",
                "Door.tpl:1: Door.leaf: Swing has no state \"Close\"",
                "Door.tpl:1: Door.bell: there is no part \"Bell\"; did you mean \"Bel\"?",
                "Door.tpl:1: Door.knob: the part \"Knob\" has no Button",
                "Gate.tpl:1: Gate is made with this template, which does not exist",
                "Door.cs:1: Door.mat may be missing, and no template has it",
                "Fence.cs:1: Fence has parts, but no template: name it with [Template(\"…\")], or put the class into one"],
            new ContentChecker(folder.Path, GetType().Assembly).Check().Select(static mistake => mistake.ToString()));
    }

    /// <summary>
    /// Places are counted within the picture, which is 8 by 8: 0 and 7 touch its border, 6 still
    /// leaves one pixel free.
    /// </summary>
    [Theory]
    [InlineData(0, 3, "at the left")]
    [InlineData(7, 3, "at the right")]
    [InlineData(3, 0, "above")]
    [InlineData(3, 7, "below")]
    [InlineData(6, 6, null)]
    public void Nobodys_drawing_is_cut_off_by_its_own_picture(int x, int y, string? side)
    {
        using var folder = new Folder();
        // The picture begins at 1, 1 on its page, hence the one added: x = 7 is painted in column
        // 8, the picture's last.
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
        // The page's folder, S001_F001, ties the still to the later casefile. The place is tied to
        // it only through this picture.
        File.WriteAllText(Path.Combine(folder.Path, "sprites.index"),
            "Stills/STILL_S001_F001_A\tpages/S001_F001/Stills0\t0 0 8 8\t0.5 0.5\t0 0 0 0\n");
        File.WriteAllText(Path.Combine(folder.Path, "AREA_0001.data"), "Place\n  Picture=Stills/STILL_S001_F001_A\n");
        foreach (var scene in (string[])["S001_F000_C010", "S001_F001_C010"])
            File.WriteAllText(Path.Combine(folder.Path, scene + ".lua"), "place(\"AREA_0001\")");
        // The scene of S001_F001 names the same place without a mistake, and so does step C; only
        // the earlier scene and step B are told. The number beside each step is the line that is
        // reported for it.
        Assert.Equal(
            ["S001_F000_C010.lua:1: AREA_0001 is downloaded only with casefile 2: put it into an earlier one in ContentPacks",
                "Tables/ScenarioProgressData.table:3: B is where players wait for its casefile, and AREA_0001 comes only with that"],
            CasefileCheck.Run(folder.Path,
                [
                    (new("A", 10001010, "AREA_0002", "", "", ""), 2), (new("B", 10101005, "AREA_0001", "", "", ""), 3),
                    (new("C", 10201010, "AREA_0001", "", "", ""), 4)
                ]).Select(static mistake => mistake.ToString()));
    }
}

/// <summary>
/// Each member provokes a line that the tests above expect, so nothing here may be put right by
/// itself.
/// </summary>
[Template("Door")]
public sealed class Door : Component
{
    /// <summary>
    /// Reported under its own name, along with the step.
    /// </summary>
    const int OpenedAt = 10001001;

    [Part("Leaf")] readonly Animator leaf = null!;
    [Part("Bell")] readonly SceneObject bell = null!;
    [Part("Knob")] readonly Button knob = null!;
    /// <summary>
    /// Being nullable, it is told as something that may be missing.
    /// </summary>
    [Part("Mat")] readonly SceneObject? mat = null;

    public void Close() => leaf.Play("Close");

    public override string ToString() => string.Join(' ', bell, knob, mat, "UT0000_BELL", "SE_BELL_V000", OpenedAt);
}

/// <summary>
/// No test writes a Gate.tpl, and that is the mistake.
/// </summary>
[Template("Gate")]
public sealed class Gate : Component;

/// <summary>
/// Has a part but no Template attribute, which gives the last of the expected lines.
/// </summary>
public sealed class Fence : Component
{
    [Part] readonly Button bell = null!;

    public override string ToString() => $"{bell}";
}
