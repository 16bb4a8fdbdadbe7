namespace Tavi.Puzzle;

/// <summary>
/// How far the four bombs reach, ring by ring from the bomb's own cell, which is ring 1. The inner rings are emptied, some further ones
/// only shake.
/// </summary>
public static class ExplosionPattern
{
    public enum No
    {
        None = 0, Cracker = 1, Bomb = 2, Dynamite = 3, Barrel = 4
    }

    /// <summary>The first ring around the bomb's own cell.</summary>
    public const int OrderMin = 2;

    static readonly byte[,] CrackerGrid = Parse(
        """
        .....777.....
        ....76667....
        ...7655567...
        ..755444557..
        .76544344567.
        7654432344567
        7654321234567
        7654432344567
        .76544344567.
        ..755444557..
        ...7655567...
        ....76667....
        .....777.....
        """);

    static readonly byte[,] RoundGrid = Parse(
        """
        ...76667...
        ..7655567..
        .765444567.
        76543334567
        65432223456
        65432123456
        65432223456
        76543334567
        .765444567.
        ..7655567..
        ...76667...
        """);

    static readonly int[] ExplosionOrderMax = [2, 3, 4, 5];
    static readonly int[] VibrationOrderMax = [5, 8, 8, 8];

    public static No GetNo(PieceType type) => type.IsBomb() ? (No)(type - PieceType.Pink) : No.None;

    /// <summary>The ring of each cell around the bomb in the middle; 0 for none.</summary>
    public static byte[,] Get(No no) => no == No.Cracker ? CrackerGrid : RoundGrid;

    /// <summary>The last ring that is emptied.</summary>
    public static int GetExplosionOrderMax(No no) => ExplosionOrderMax[Index(no)];

    /// <summary>The last ring that shakes.</summary>
    public static int GetVibrationOrderMax(No no) => VibrationOrderMax[Index(no)];

    static int Index(No no) => Math.Clamp((int)no, 1, 4) - 1;

    static byte[,] Parse(string text)
    {
        var rows = text.Split('\n');
        var grid = new byte[rows.Length, rows[0].Length];
        for (var y = 0; y < rows.Length; y++)
            for (var x = 0; x < rows[y].Length; x++)
                grid[y, x] = rows[y][x] == '.' ? (byte)0 : (byte)(rows[y][x] - '0');
        return grid;
    }
}
