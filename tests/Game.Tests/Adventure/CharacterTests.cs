/*
 * Checks how the people of a scene are loaded, shown, moved, faded and kept apart by
 * ScenarioCharacterManager. The constructor writes a small stage and four people as templates and
 * puts a copy of the stage into the world. Tests then go through Load, which waits until a drawing
 * is there, and Show, which makes a face visible; a person has to be loaded before they can be
 * shown. Seen and Place read back the result after some frames have passed.
 */
using System.Numerics;
using Tavi.Adventure;
using Tavi.Engine;
using Tavi.Startup;

namespace Tavi.Tests.Adventure;

public sealed class CharacterTests : GameTest
{
    /// <summary>
    /// Appended to a person's template, this adds a head 4 units up with a picture on it. The
    /// people who have it are the two that must make room for each other.
    /// </summary>
    const string Hat = "\n/Head  at 0 4\n  /Skull\n    SpriteRenderer Sprite=Hat";

    readonly ScenarioCharacterManager stage;

    public CharacterTests()
    {
        // The stage stands at 0 -2, with its places 0 and 1 at x = -3 and x = 1. Expected
        // positions further down come from these numbers.
        World.Assets = GameAssets.Create(new WrittenContent(
            Person("CHR0001", "0000"), Person("CHR0001", "0001"), Person("CHR0002", "0000"),
            Person("CHR0003", "0000", Hat), Person("CHR0004", "0000", Hat),
            ("Character/CHR0001CD0001.tpl", "at 0 1"), ("Character/CHR0002CD0001.tpl", ""),
            ("Stage.tpl", "at 0 -2\n/Left  at -3 0\n/Right  at 1 0\n/Character\n  ScenarioCharacterManager PosObjects=[@Left @Right]")));
        stage = World.Assets.Load<SceneObject>("Stage")!.Copy().GetInChildren<ScenarioCharacterManager>()!;

        static (string, string) Person(string id, string face, string head = "") =>
            ($"Character/{id}/CD0001/{face}/{id}_CD0001_{face}.tpl", "SortingGroup\nSpriteRenderer" + head);
    }

    void Load(string id, string face)
    {
        // The three calls belong together: the request only notes what is wanted, LoadStart sets
        // it going, and the loop lets frames pass until it is done.
        stage.RequestLoad($"Character/{id}/CD0001/{face}/{id}_CD0001_{face}", $"{id}_CD0001_{face}", id);
        stage.LoadStart();
        Until(stage.IsLoaded);
    }

    void Show(string id, string face) => stage.ChangePattern($"{id}_CD0001_{face}", id);

    /// <summary>
    /// Gives the last four letters of the names, which are the faces, in order. A face that is
    /// loaded but not yet shown is not among them.
    /// </summary>
    string Seen(string id) => string.Join(" ", stage.DicCharacter[id].Object.GetAllInChildren<CharacterPatternController>()
        .Select(static pattern => pattern.Object.Name[^4..]));

    Vector2 Place(string id) => new(stage.DicCharacter[id].Transform.Position.X, stage.DicCharacter[id].Transform.Position.Y);

    [Fact]
    public void Whoever_comes_later_leaves_the_others_as_they_are()
    {
        Load("CHR0001", "0000");
        Assert.Equal("", Seen("CHR0001"));
        Show("CHR0001", "0000");
        Load("CHR0002", "0000");
        Load("CHR0001", "0001");
        Assert.Equal("0000", Seen("CHR0001"));
        Show("CHR0001", "0001");
        Run(2);
        // While one face gives way to the next, both are there; a quarter of a second later only
        // the new one is left.
        Assert.Equal("0000 0001", Seen("CHR0001"));
        Run(15);
        Assert.Equal("0001", Seen("CHR0001"));
        stage.OnScenarioEnd();
        Assert.Empty(stage.DicCharacter);
    }

    [Fact]
    public void A_drawing_that_is_missing_keeps_nobody_waiting()
    {
        stage.RequestLoad("Character/CHR0009/CD0001/0000/CHR0009_CD0001_0000", "CHR0009_CD0001_0000", "CHR0009");
        stage.LoadStart();
        // Loading must come to an end even though no such drawing exists. The failure shows up as
        // an error, and a move for this person is refused.
        Until(stage.IsLoaded);
        Assert.Contains(Errors, static error => error.Contains("CHR0009"));
        Assert.False(stage.RequestMoveCharacter("CHR0009", 0, 1));
    }

    [Fact]
    public void Whoever_hops_comes_down_where_they_stood()
    {
        Load("CHR0001", "0000");
        stage.RequestMoveCharacter("CHR0001", 1, 0);
        stage.MoveOnStage("CHR0001", new Vector2(1, 0.5f), 0);
        // The height is added to the floor of the stage: -2 + 0.5 = -1.5. With a height of 0 they
        // are back at -2.
        Assert.Equal(new Vector2(1, -1.5f), Place("CHR0001"));
        stage.MoveOnStage("CHR0001", new Vector2(1, 0), 0);
        Assert.Equal(new Vector2(1, -2), Place("CHR0001"));
    }

    [Fact]
    public void Whoever_stands_too_close_makes_room_and_comes_back()
    {
        using var folder = new Folder();
        // The picture has to be mounted before anybody is loaded. Its 300 pixels make a head 3
        // units wide.
        new Pixels(300, 200).SavePng(folder["Hat.png"]);
        World.Assets.Mount(new FolderSource(folder.Path));
        string[] two = ["CHR0003", "CHR0004"];
        foreach (var id in two)
        {
            Load(id, "0000");
            Show(id, "0000");
        }
        stage.MoveOnStage(two[0], new Vector2(-1, 0), 0);
        stage.MoveOnStage(two[1], new Vector2(2, 0), 0);
        Run(60);
        var apart = Place(two[1]).X - Place(two[0]).X;
        // They were sent to places 3 apart, just the width of a head, and end up a little farther
        // apart.
        Assert.InRange(apart, 3.1f, 3.5f);
        stage.HoldUp();
        Run(60);
        var (thing, size) = stage.Thing!.Value;
        // From the middle of the thing to the middle of a person there must be more than half the
        // thing and half a head of 3.
        Assert.All(two, id => Assert.True(MathF.Abs(Place(id).X - thing.X) > (size + 3) / 2));
        // The destination has to agree with where the person came to stand after making room.
        Assert.Equal(Place(two[0]).X, stage.DicCharacter[two[0]].Destination.X, 0.01f);
        stage.PutAway();
        Run(60);
        Assert.Equal(apart, Place(two[1]).X - Place(two[0]).X, 0.01f);
    }

    [Theory]
    [InlineData("-5 0 4", "1 2 1", 10, "-5 0 4")] // there is room for all
    [InlineData("-1 1", "2 2", 10, "-2 2")]
    [InlineData("8 9", "1 1", 10, "7 9")] // nobody is pushed out of the picture
    [InlineData("0 1 2", "2 2 2", 3, "-2 0 2")] // each gets half of what they need
    public void A_row_spreads_only_as_far_as_it_must(string places, string halves, float edge, string expected)
    {
        var row = Numbers(places);
        // Spread changes the array it is given. Two people with halves of 2 need 4 between them,
        // so -1 and 1 become -2 and 2. For 8 and 9 the middle would give 7.5 and 9.5, which
        // reaches 10.5, so both move back by 0.5. Three with halves of 2 need 12 where only 6 are
        // to be had, so the distances shrink from 4 to 2.
        StageRow.Spread(row, Numbers(halves), edge);
        Assert.Equal(Numbers(expected), row);

        static float[] Numbers(string words) => Array.ConvertAll(words.Split(' '), float.Parse);
    }

    [Fact]
    public void People_walk_to_their_places_and_the_outer_ones_stand_in_front()
    {
        Load("CHR0001", "0000");
        Load("CHR0002", "0000");
        Show("CHR0001", "0000");
        Show("CHR0002", "0000");
        // There are only the places 0 and 1, so 2 is refused.
        Assert.False(stage.RequestMoveCharacter("CHR0001", 2, 1));
        Assert.True(stage.RequestMoveCharacter("CHR0001", 0, 1));
        stage.RequestMoveCharacter("CHR0002", 1, 0);
        Run(30);
        Assert.True(stage.IsAction("CHR0001"));
        // After half of the one second, they are about halfway from 0 to -3.
        Assert.InRange(Place("CHR0001").X, -2, -1);
        Assert.Equal(
            [3, 5], new[] { "CHR0002", "CHR0001" }.Select(id => stage.DicCharacter[id].Object.GetInChildren<SortingGroup>()!.Order));
        // The half second that is left takes only three frames at ten times the speed.
        stage.SetSpeed(10);
        Run(5);
        Assert.Equal((false, new Vector2(-3, -2)), (stage.IsAction("CHR0001"), Place("CHR0001")));
    }

    [Fact]
    public void What_runs_ends_at_once_when_it_must()
    {
        Load("CHR0001", "0000");
        Load("CHR0001", "0001");
        Show("CHR0001", "0000");
        // The first face must stand alone before Begin, which compares what is seen with a single
        // name.
        Run(20);
        void Begin()
        {
            Show("CHR0001", Seen("CHR0001") == "0000" ? "0001" : "0000");
            // Five units in two seconds: after three frames both the walk and the change of face
            // are still under way.
            stage.RequestMoveCharacter("CHR0001", new Vector2(Place("CHR0001").X + 5, 0), 2);
            Run(3);
        }
        Begin();
        stage.ForceActionDone();
        Assert.Equal((false, 5f, "0001"), (stage.IsActionAllCharacter(), Place("CHR0001").X, Seen("CHR0001")));
        Begin();
        // Switching somebody off finishes what runs just as ForceActionDone does: they stand at
        // the end of the walk, with the new face alone.
        stage.CharacterSetActive("CHR0001", false);
        stage.CharacterSetActive("CHR0001", true);
        Assert.Equal((false, 10f, "0000"), (stage.IsActionAllCharacter(), Place("CHR0001").X, Seen("CHR0001")));
    }

    [Fact]
    public void Fades_and_tints_leave_each_other_alone_and_hold_for_every_face()
    {
        Load("CHR0001", "0000");
        Load("CHR0001", "0001");
        Show("CHR0001", "0000");
        Run(20);
        stage.SetAlpha("CHR0001", 0.5f, 0.1f);
        stage.SetColor("CHR0001", new Color(1, 0, 0), 0.2f);
        Assert.False(stage.IsFadeAlphaDone("CHR0001"));
        Run(20);
        Assert.True(stage.IsFadeAlphaDone("CHR0001"));
        Show("CHR0001", "0001");
        Run(20);
        var person = stage.DicCharacter["CHR0001"].Object;
        // The colour sits on the renderer and the opacity on the group above it, so neither
        // overwrites the other. Both were set before this face was shown.
        Assert.Equal((new Color(1, 0, 0), 0.5f),
            (person.GetInChildren<SpriteRenderer>()!.Color, person.GetInChildren<SortingGroup>()!.Opacity));
    }
}
