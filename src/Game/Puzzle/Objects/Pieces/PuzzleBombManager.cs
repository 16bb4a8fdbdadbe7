using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>What the special pieces of a stage earn, and which of them a match makes.</summary>
public sealed class PuzzleBombManager
{
    /// <summary>How much an exploding special piece fills the skill gauge, from the cracker to the barrel.</summary>
    public float[] BombGaugeCharges { get; } = [0.125f, 0.25f, 0.375f, 0.5f];

    /// <summary>The same for those that a skill made.</summary>
    public float[] SkillBombGaugeCharges { get; } = [0.125f, 0.25f, 0.375f, 0.5f];

    /// <summary>Percent of chance for bomb, dynamite, barrel and rainbow star.</summary>
    public int[] BombAppearRates { get; set; } = [70, 8, 2, 20];

    /// <summary>What each further explosion of a chain adds to the charge.</summary>
    public float GaugeChargeUpRate { get; set; } = 0.15f;

    int explosionID;

    public void Initialize(ScriptablePuzzleCommon commonData, ScriptablePuzzleStage stageData)
    {
        Take(commonData.arrSkillBombGaugeCharge, SkillBombGaugeCharges);
        Take(stageData.arrGaugeCharge, BombGaugeCharges);
        Take(stageData.arrBombAppearRate, BombAppearRates);
        if (stageData.gaugeChargeUpRate > 0)
            GaugeChargeUpRate = stageData.gaugeChargeUpRate;

        static void Take<T>(T[] from, T[] to) => Array.Copy(from, to, Math.Min(from.Length, to.Length));
    }

    public float[] GetGaugeCharges(bool isSkill) => isSkill ? SkillBombGaugeCharges : BombGaugeCharges;

    /// <summary>The special piece that a match earns; none for a match of three.</summary>
    public PieceType GetBombPieceType(MatchType matchType, bool isStageClear) => matchType switch
    {
        >= MatchType.Cracker and <= MatchType.Barrel => PieceType.Cracker + (matchType - MatchType.Cracker),
        MatchType.Random when isStageClear => PieceType.Bomb,
        MatchType.Random => Draw(),
        _ => PieceType.None
    };

    /// <summary>A number for a new chain of explosions.</summary>
    public int GetExplosionID() => ++explosionID;

    PieceType Draw()
    {
        var drawn = StaticFunctions.RandomForPCG32(0, 100);
        for (var i = 0; i < BombAppearRates.Length; i++)
        {
            var rate = BombAppearRates[i];
            if (rate == 0)
                continue;
            if (rate >= drawn)
                return PieceType.Bomb + i;
            drawn -= rate;
        }
        return PieceType.Bomb;
    }
}
