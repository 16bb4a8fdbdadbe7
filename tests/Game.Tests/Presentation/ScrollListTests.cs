/*
 * Checks that ScrollList makes rows for what is in view and arranges them by the room it has. The
 * constructor loads a list from a template written in memory and copies it into the world. Tests
 * fill it with Show, move it with Reveal or the arrows, and read the visible words through Seen.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Startup;

namespace Tavi.Tests.Presentation;

public class ScrollListTests : WorldTest
{
    readonly ScrollList list;

    public ScrollListTests()
    {
        // A row of 90 and a gap of 10 make steps of 100, so three rows fit into the height of 300,
        // and one beside another into the width of 220.
        World.Assets = GameAssets.Create(new WrittenContent(("List.tpl", """
            size 220 300
            ScrollList Gap=0,10
            /View  fill
              ScrollView Content=@View/Content
              /Content  anchor top  pivot top  size 220 0
                /Row  size 200 90
                  Text
            /Up  inactive
              Button
            /Down  inactive
              Button
            """)));
        list = World.Assets.Load<SceneObject>("List")!.Copy().Get<ScrollList>()!;
    }

    /// <summary>
    /// In reading order, from top to bottom and then from left to right, whatever order the rows
    /// were made or reused in.
    /// </summary>
    List<string> Seen => [.. World.FindAll<Text>().Where(static text => text.Object.IsActiveInScene)
        .OrderByDescending(static text => text.Transform.Position.Y).ThenBy(static text => text.Transform.Position.X)
        .Select(static text => text.Words)];

    Button Arrow(string name) => World.FindAll<Button>().Single(button => button.Object.Name == name);

    [Fact]
    public void Only_what_can_be_seen_exists()
    {
        list.Show<Text>(1000, static (row, index) => row.Words = $"{index}");
        Run();
        Assert.Equal(["0", "1", "2"], Seen);
        list.Reveal(500);
        // Reveal puts the row in the middle and works without a Run(). A further row may exist at
        // the rim, hence the range.
        Assert.Equal(["499", "500", "501"], Seen[..3]);
        Arrow("Down").Clicked.Invoke();
        Run(5);
        // Pressed while the first move is still under way, and both must count: two rows each take
        // the top from 499 to 503.
        Arrow("Down").Clicked.Invoke();
        Run(200);
        Assert.Equal(["503", "504", "505"], Seen);
        list.Reveal(999);
        Run();
        // The last row cannot stand in the middle, so the list stops at its end.
        Assert.Equal(["997", "998", "999"], Seen[^3..]);
        // One for the pattern, the others go round.
        Assert.InRange(World.FindAll<Text>(withInactive: true).Count, 4, 6);
        list.Show<Text>(0, static (_, _) => { });
        Run();
        Assert.Empty(Seen);
    }

    [Fact]
    public void Rows_stand_beside_each_other_where_there_is_room()
    {
        list.Show<Text>(9, static (row, index) => row.Words = $"{index}");
        list.Reveal(8);
        // Now 620 / 200 gives three columns, and nine entries need three lines of 100, so
        // everything fits. The list was at its end and has to return to the top.
        list.Object.Rect!.Resize(new Vector2(620, 300));
        Run(2);
        Assert.Equal(Enumerable.Range(0, 9).Select(static index => $"{index}"), Seen);
        Assert.False(World.Find("Up")?.IsActive == true || World.Find("Down")?.IsActive == true);
    }
}
