namespace Tavi.Engine;

/// <summary>Fades everything below it together, and can take all of it out of the reach of touches.</summary>
public sealed class CanvasGroup : Component
{
    Surroundings surroundings;

    /// <summary>Multiplied into everything below.</summary>
    [Setting] public float Alpha { get; set; } = 1;

    /// <summary>Whether touches find what is below.</summary>
    [Setting] public bool TakesTouches { get; set; } = true;

    /// <summary>Whether buttons below can be used.</summary>
    [Setting] public bool IsInteractable { get; set; } = true;

    /// <summary>Until it has been seen, touches below are meant for what was there before.</summary>
    public Sight Sight { get; set; }

    /// <summary>Does not follow the groups above it.</summary>
    [Setting] public bool IgnoresParents { get; set; }

    internal float Opacity => Outer is { } outer ? Alpha * outer.Opacity : Alpha;

    CanvasGroup? Outer => IgnoresParents ? null : surroundings.Of(this, withOwn: false).Group;

    internal static bool LetsTouch(SceneObject thing)
    {
        for (var group = thing.GetInParents<CanvasGroup>(); group is not null; group = group.Outer)
            if (group is { IsRunning: true, TakesTouches: false })
                return false;
        return true;
    }

    internal static bool LetsUse(SceneObject thing)
    {
        for (var group = thing.GetInParents<CanvasGroup>(); group is not null; group = group.Outer)
            if (group is { IsRunning: true, IsInteractable: false })
                return false;
        return true;
    }

    internal static bool TakesPress(SceneObject? thing, Gesture.Row presses)
    {
        for (var group = thing?.GetInParents<CanvasGroup>(); group is not null; group = group.Outer)
            if (group.IsRunning && !group.Sight.Takes(presses))
                return false;
        return true;
    }

    internal override void Join() => World.TouchTree();

    internal override void Leave() => World.TouchTree();
}
