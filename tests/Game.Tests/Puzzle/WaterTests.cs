/*
 * Lays small boards with rivers or ponds and compares the names of the bank pictures under the
 * frame's parent with the expected list.
 */
using Tavi.Engine;

namespace Tavi.Tests;

/// <summary>Rivers and ponds of a stage.</summary>
public sealed class WaterTests(BoardTable table) : IClassFixture<BoardTable>
{
    [Theory]
    [InlineData("a river that runs off the board has banks beside it only", "r↓p/g↓y/b↓k", "Left_L Left_L Left_L Right_L Right_L Right_L")]
    [InlineData("a bend", "→↓r/g↓p/ygb", "Bottom_L Inside_RT Left_L Outside_LB Outside_LT Outside_RT Right_L Right_L Top_L")]
    [InlineData("what is overgrown belongs to the pond", "rgp/~%k/ygb",
        "Bottom_L Bottom_L Inside_LB Inside_LT Inside_RB Inside_RT Left_L Right_L Top_L Top_L")]
    public void Water_has_banks(string what, string board, string banks)
    {
        table.Lay(board);
        var shown = table.Board.PuzzleObjectParents.FrameParent.Object.GetAllInChildren<SpriteRenderer>()
            .Select(static picture => picture.Sprite!.Name)
            .Where(static name => name.Contains("Riverside_") || name.Contains("Shoalside_"));
        // Cuts at the first underscore only, so Riverside_Inside_RT becomes Inside_RT. Sorting
        // makes the order of the pictures irrelevant, while repeated names stay and are thus
        // counted too.
        var result = string.Join(' ', shown.Select(static name => name.Split('_', 2)[1]).Order(StringComparer.Ordinal));
        Assert.True(banks == result, $"{what}: {result}");
    }
}
