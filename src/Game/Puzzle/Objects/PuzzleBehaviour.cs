using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// Base of everything that stands on the board or above it: knows the running stage, can be moved in the drawing order as a whole, and
/// gets rid of itself in one way, be it back to its pool or for good.
/// </summary>
public abstract class PuzzleBehaviour : Component
{
    /// <summary>None, as the board, where a template is only looked at.</summary>
    public PuzzleManager PuzzleManager { get; private set; } = null!;

    public PuzzleSoundManager? PuzzleSoundManager => PuzzleManager?.PuzzleSoundManager;

    public PuzzleController PuzzleController { get; private set; } = null!;

    public SortingOrderControl SortingOrderControl { get; private set; } = null!;

    /// <summary>What happens instead of destruction, for pooled objects.</summary>
    public Action? DestroyAction { get; set; }

    protected override void OnCreate()
    {
        PuzzleManager = PuzzleManager.GetInstance()!;
        PuzzleController = PuzzleController.Instance!;
        SortingOrderControl = Object.Get<SortingOrderControl>() ?? Object.Add<SortingOrderControl>();
        SortingOrderControl.Initialize();
    }

    protected override void OnDestroyed() => DestroyAction = null;

    /// <summary>
    /// Whoever has a say on the board keeps step with it, with all that is animated at and below the object: see
    /// <see cref="PuzzleController.Pace"/>. What only shows something has its own time.
    /// </summary>
    protected void KeepStep()
    {
        FollowsTempo = true;
        foreach (var animator in Object.GetAllInChildren<Animator>(withInactive: true))
            animator.FollowsTempo = true;
    }

    /// <summary>Goes back to its pool, or is destroyed when it has none.</summary>
    public virtual void DestroySelf()
    {
        if (DestroyAction is { } back)
            back();
        else
            Object.Destroy();
    }

    public void SetActiveSelf(bool isActive) => Object.SetActive(isActive);

    public bool IsActiveSelf => Object.IsActive;

    /// <summary>Moves to a place in the world; the depth stays.</summary>
    public void SetPosition(Vector2 position) => Transform.Position = new Vector3(position, Transform.Position.Z);

    /// <summary>Chooses a variation of every picture that has some.</summary>
    public void SwitchSprite(int index)
    {
        foreach (var variation in Object.GetAllInChildren<SpriteVariationControl>(withInactive: true))
            variation.Select(index);
    }

    /// <summary>Whether the board waits for it before it counts as still.</summary>
    protected void SetMoving(bool isMoving)
    {
        var moving = PuzzleController.MovingObjects;
        if (!isMoving)
            moving.Remove(this);
        else if (!moving.Contains(this))
            moving.Add(this);
    }

    protected void PlaySE(SeID seID, float volume = 1, float pitch = 1) => PuzzleSoundManager?.PlaySE(seID, volume, pitch);
}
