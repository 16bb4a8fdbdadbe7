namespace Tavi.Puzzle;

/// <summary>Tuning of the puzzle that the tables hold.</summary>
public sealed class PuzzleVariableData : IAsset
{
    public string Name { get; set; } = "";

    /// <summary>Coins for a win, by difficulty.</summary>
    [Setting] public int[] ClearBonusCoin { get; set; } = [20, 40, 80];

    /// <summary>Coins for each special piece of the bonus, from the cracker to the rainbow star.</summary>
    [Setting] public int[] BombBonusCoin { get; set; } = [1, 2, 3, 4, 5];

    /// <summary>The stage from which each booster can be used.</summary>
    [Setting] public int[] BoosterUnlockStage { get; set; } = [8, 10, 13];

    public int GetClearBonusCoin(DifficultyType difficulty) => ClearBonusCoin.ElementAtOrDefault((int)difficulty);

    public int GetBombBonusCoin(PieceType piece) => piece.GetBombType() is var bomb and not BombType.None ? BombBonusCoin.ElementAtOrDefault((int)bomb - 1) : 0;
}
