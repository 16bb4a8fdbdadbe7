using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>The tuning values of the puzzle, read once from the tables.</summary>
public sealed class PuzzleVariableData
{
    /// <summary>By difficulty.</summary>
    readonly int[] clearBonusCoin = Read("VARIABLE_CLEAR_BONUS_COIN_", 3);

    /// <summary>From the cracker to the rainbow star.</summary>
    readonly int[] bombBonusCoin = Read("VARIABLE_BOMB_BONUS_COIN_", 5);

    /// <summary>The stage from which each booster can be used.</summary>
    public int[] BoosterUnlockStage { get; } = Read("VARIABLE_BOOSTER_UNLOCK_PUZZLE_NUM_", 3);

    public int GetClearBonusCoin(DifficultyType difficulty) => clearBonusCoin.ElementAtOrDefault((int)difficulty);

    public int GetBombBonusCoin(PieceType piece) => piece.GetBombType() is var bomb and not BombType.None ? bombBonusCoin.ElementAtOrDefault((int)bomb - 1) : 0;

    static int[] Read(string key, int count) => [.. Enumerable.Range(0, count).Select(index => ParameterManager.Instance.VariableDataBase.GetNumber(key + index))];
}
