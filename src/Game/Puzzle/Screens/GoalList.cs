using System.Globalization;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>The goals as windows show them. A single one stands in the middle.</summary>
public sealed class GoalList : Component
{
    [Part("Goal_0..1")] readonly GoalRow[] rows = [];
    [Part("Position_Single")] readonly Transform middle = null!;

    /// <param name="picture">Where the goals' pictures come from; none for those of the running puzzle.</param>
    public void Show(TargetInfo[] goals, Func<TargetInfo, string> describe, Func<TargetType, Sprite?>? picture = null)
    {
        var isSingle = goals.Count(static goal => goal.TargetType != TargetType.None) == 1;
        foreach (var goal in goals)
        {
            var (row, exists) = (rows[goal.Index], goal.TargetType != TargetType.None);
            row.Object.SetActive(exists);
            if (!exists)
                continue;
            row.Show(goal, describe(goal),
                picture is null ? PuzzleManager.GetInstance()?.GetTargetSprite(goal.TargetType) : picture(goal.TargetType));
            if (isSingle)
                row.Transform.SetLocalPositionY(middle.LocalPosition.Y);
        }
    }

    /// <summary>What a goal still misses, as it is counted beside the board.</summary>
    public static string Missing(TargetInfo goal) => goal.IsMet ? "" : (goal.Max - goal.Count).ToString(CultureInfo.InvariantCulture);
}
