using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Base of pictures that fly over the board with a trail. Where they arrive they are gone, and the trail a little later.</summary>
public abstract class FlyingEffect : EffectBehaviour
{
    const int Waits = 0, Flies = 1, HasArrived = 2;

    protected bool HasSetOut => State != Waits;

    protected Vector2 Destination { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        FollowsTempo = true;
        SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
    }

    /// <summary>What it brings changes the board: it flies in the board's time.</summary>
    protected virtual bool IsOfTheBoard => false;

    /// <summary>Begins the way to the destination. How that goes may be drawn by chance: always in the board's time.</summary>
    protected abstract void SetOut();

    /// <summary>One step of the way. True once it has arrived.</summary>
    protected virtual bool Fly() => UpdateMove();

    protected abstract void Arrive();

    protected override void OnFrame()
    {
        switch (State)
        {
            // Never in the frame in which it was asked for, wherever it comes from: what it draws by chance then always has the same turn.
            case Waits when World.Clock.Frame > BegunAt:
                FirstSpriteRenderer?.Enabled = true;
                SortingOrderControl.PlayParticle();
                SetOut();
                FollowsTempo = IsOfTheBoard;
                State = Flies;
                break;
            case Flies when Fly():
                Arrive();
                FollowsTempo = true;
                FirstSpriteRenderer?.Enabled = false;
                SortingOrderControl.StopParticle();
                State = HasArrived;
                break;
            case HasArrived:
                EndWithParticles();
                break;
        }
    }
}
