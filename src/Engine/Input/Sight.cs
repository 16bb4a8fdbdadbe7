namespace Tavi.Engine;

/// <summary>
/// Since when something can be seen. What the player has asked for takes every touch that begins from then on; what has come by itself only
/// those of somebody who has seen it for a moment. Without a beginning it has always been there.
/// </summary>
public readonly struct Sight
{
    readonly double? since;
    readonly bool isAsked;

    Sight(World world) => (since, isAsked) = (world.Clock.UnscaledTime, world.Gesture.HasAsked);

    /// <summary>It comes into sight now.</summary>
    public static Sight Begin() => new(World.Current);

    /// <summary>Shows something with buttons, in which they take touches as <see cref="Begin"/> tells.</summary>
    public static void Show(SceneObject thing)
    {
        thing.SetActive(true);
        (thing.Get<CanvasGroup>() ?? thing.Add<CanvasGroup>()).Sight = Begin();
    }

    /// <summary>The touch of now is meant for it.</summary>
    public bool TakesTouch => Takes(World.Current.Gesture.Touches);

    /// <summary>So is the back key.</summary>
    public bool TakesBack => Takes(World.Current.Gesture.Backs);

    /// <summary>The back key would be meant for it if it was pressed now.</summary>
    public bool WouldTakeBack => World.Current.Gesture is { CountsBack: true, NextBacks: var next } && Takes(next);

    /// <summary>A touch that is meant for it begins in this frame, wherever that is.</summary>
    public bool IsTouched => World.Current.Input.Phase == TouchPhase.Began && TakesTouch;

    /// <summary>A tap that was meant for it ends in this frame.</summary>
    public bool IsTapped => World.Current is { Input.Phase: TouchPhase.Ended, Gesture.IsSwipe: false } && TakesTouch;

    internal bool Takes(Gesture.Row presses) => since is not { } at || (isAsked ? presses.Latest > at : presses.HasSeen(at));
}
