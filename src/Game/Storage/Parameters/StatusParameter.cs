/*
 * Holds saved values as plain properties whose setters check nothing, so keeping them in range is
 * up to the caller.
 */
namespace Tavi.Storage;

/// <summary>The current stage, and the stocks of boosters and sparkles.</summary>
public sealed class StatusParameter
{
    [Saved] public StageType PuzzleStageType { get; set; }
    /// <summary>
    /// A new state begins at stage 1, while the stocks below begin at 0.
    /// </summary>
    [Saved] public int PuzzleStageNo { get; set; } = 1;
    [Saved] public int BombNum { get; set; }
    [Saved] public int RainbowNum { get; set; }
    [Saved] public int DynamiteAndRainbowNum { get; set; }
    [Saved] public int SpoonNum { get; set; }
    [Saved] public int SparkleNum { get; set; }
    [Saved] public int StagePlayCount { get; set; }
    [Saved] public int RecommendBoosterType { get; set; }
}
