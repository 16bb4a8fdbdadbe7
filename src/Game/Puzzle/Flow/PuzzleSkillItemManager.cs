using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>What the stage's skill gives, and how much of it is still to come.</summary>
public sealed class PuzzleSkillItemManager(PuzzleController puzzleController)
{
    const int MostItems = 10;

    /// <summary>Full gauges that are not used up, the oldest first, each with the pieces it still owes.</summary>
    readonly List<int> charges = [];

    public SkillType SkillType { get; private set; }

    /// <summary>Pieces for a full gauge.</summary>
    public int SkillItemNumber { get; private set; }

    /// <summary>Where the next pieces appear, when a lesson has chosen the place.</summary>
    public BlockPosition AppearPosition { get; set; }

    public bool IsFixAppearPosition { get; set; }

    /// <summary>The pieces wait for a free cell.</summary>
    public bool IsHold { get; set; }

    /// <summary>Lessons can keep the pieces back.</summary>
    public bool IsEnableAppear { get; set; } = true;

    public bool IsCharged
    {
        get
        {
            // Before the stage ends they get another chance.
            if (IsHold && (puzzleController.IsLimit || puzzleController.PuzzleTargetManager.IsAllClear()))
                IsHold = false;
            return charges.Count > 0 && !IsHold;
        }
    }

    public void Initialize(ScriptablePuzzleStage stageData)
    {
        SkillType = stageData.SkillType;
        SkillItemNumber = Math.Clamp(stageData.skillItemNumber, 1, MostItems);
        ParameterManager.Instance.TempParameter.BeforeSkillType = SkillType;
    }

    /// <summary>The gauge is full.</summary>
    public void Charged() => charges.Add(SkillItemNumber);

    /// <summary>One piece has been placed. True when more of the same gauge are to come.</summary>
    public bool Appeared()
    {
        if (charges.Count == 0)
            return false;
        if (--charges[0] > 0)
            return true;
        charges.RemoveAt(0);
        return false;
    }

    /// <summary>Gives up the oldest full gauge.</summary>
    public void Discard() => charges.RemoveAt(0);

    public BlockInfo? GetFixedCell() =>
        puzzleController.GetBlockInfo(AppearPosition) is { IsChangeable: true, CanStay: true } cell ? cell : null;
}
