using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>The tuning of the puzzle, read from the tables once for a visit.</summary>
public sealed class PuzzleVariableData
{
    public enum Index
    {
        ClearBonusCoin_Normal = 0, ClearBonusCoin_Hard = 1, ClearBonusCoin_VeryHard = 2,
        BombBonusCoin_Cracker = 3, BombBonusCoin_Bomb = 4, BombBonusCoin_Dynamite = 5, BombBonusCoin_Barrel = 6, BombBonusCoin_Blast = 7,

        /// <summary>Percent of the moves, or of the time, that are left after an easy win.</summary>
        Flavor_SafeClearCount = 8, Flavor_SafeClearTime = 9,

        /// <summary>The same for a narrow one.</summary>
        Flavor_BarelyClearCount = 10, Flavor_BarelyClearTime = 11,

        /// <summary>Percent of the goals that were missing after a narrow loss.</summary>
        Flavor_BarelyFailure = 12,

        /// <summary>Skills used in an attempt that lived on them.</summary>
        Flavor_SkillGauge = 13
    }

    readonly int[] values =
    [
        .. Enumerable.Range(0, 3).Select(static i => Read($"VARIABLE_CLEAR_BONUS_COIN_{i}")),
        .. Enumerable.Range(0, 5).Select(static i => Read($"VARIABLE_BOMB_BONUS_COIN_{i}")),
        .. Enumerable.Range(0, 6).Select(static i => Read($"VARIABLE_PUZZLE_CLEAR_FLAVOR_{i}"))
    ];

    public int Get(Index index) => values.ElementAtOrDefault((int)index);

    public int GetClearBonusCoin(DifficultyType difficulty) => Get((Index)difficulty);

    public int GetBombBonusCoin(PieceType piece) =>
        piece.GetBombType() is var bomb and not BombType.None ? Get(Index.BombBonusCoin_Cracker + (int)bomb - 1) : 0;

    /// <summary>The stage from which a booster can be used; out of reach when the tables name none.</summary>
    public static int GetUnlockStage(BoosterType booster) =>
        ParameterManager.Instance.VariableDataBase.GetNumber(
            $"VARIABLE_BOOSTER_UNLOCK_PUZZLE_NUM_{(int)booster - 1}", otherwise: int.MaxValue);

    /// <summary>The scene in which it is unlocked, the first time that the window before that stage opens; empty for none.</summary>
    public static string GetUnlockScene(BoosterType booster) =>
        ParameterManager.Instance.VariableDataBase.GetText($"VARIABLE_BOOSTER_UNLOCK_MISSION_ID_{(int)booster - 1}");

    static int Read(string key) => ParameterManager.Instance.VariableDataBase.GetNumber(key);
}
