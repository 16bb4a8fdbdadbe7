namespace Tavi.Puzzle;

/// <summary>The goals as dialogs show them: a picture and a text for each, and a bar where there is one.</summary>
static class GoalList
{
    /// <param name="picture">Where the goals' pictures come from; none for those of the running puzzle.</param>
    public static void Show(
        Transform window, TargetInfo[] goals, Func<TargetInfo, string> describe, Func<TargetType, Sprite?>? picture = null)
    {
        var isSingle = goals.Count(static goal => goal.TargetType != TargetType.None) == 1;
        foreach (var goal in goals)
        {
            var exists = goal.TargetType != TargetType.None;
            if (window.Find($"Goal_{goal.Index}") is not { } row)
                continue;
            row.Object.SetActive(exists);
            if (!exists)
                continue;
            var icon = row.Object.Get<UITargetImage>() ?? row.Object.Add<UITargetImage>();
            icon.SetTargetSprite(
                picture is null ? PuzzleManager.GetInstance()?.GetTargetSprite(goal.TargetType) : picture(goal.TargetType));
            row.Object.GetInChildren<Text>(withInactive: true)?.Words = describe(goal);
            row.At("Rail/Done")?.Object.Get<Image>()?.FillAmount = (float)goal.Count / Math.Max(1, goal.Max);
            // A single goal stands in the middle.
            if (isSingle)
                row.LocalPosition = row.LocalPosition with { Y = window.Find("Position_Single")?.LocalPosition.Y ?? 0 };
        }
    }

    /// <summary>How far a goal has come; what is missing shows in red.</summary>
    public static string Progress(TargetInfo goal) =>
        goal.Count < goal.Max ? $"<color=#db5858>{goal.Count}</color>/{goal.Max}" : $"{goal.Count}/{goal.Max}";
}
