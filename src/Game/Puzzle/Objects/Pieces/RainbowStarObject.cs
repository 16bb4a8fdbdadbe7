/*
 * Plays a rainbow star's part in a blast, alone or with a partner. Initialize gives it a glow that
 * stands in for its picture; BeginBlast swaps the glow for the blast effect and, for a pair,
 * starts a recoil and a timer. FuncBlast steps the recoil and then waits for the DoingBlast flag
 * to fall and the particles to die, while OnFrame drives the timer and the flight together. The
 * two stars of a pair each run this code and share HasImpact, so that one impact is made.
 */
using System.Numerics;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>
/// The strongest special piece: blasts all pieces of a colour, or with another of its kind the whole board. What it hits is not its
/// matter; it only plays its part and waits for the blast to end.
/// </summary>
[Template("Puzzle/Prefabs/Objects/Piece/RainbowStar")]
public sealed class RainbowStarObject : SpecialPieceObject
{
    static readonly int Single = Animator.Hash("Single"), Double = Animator.Hash("Double"), Disappear = Animator.Hash("Disappear");

    /// <summary>
    /// For a pair, counted in seconds from the start of the blast: the recoil ends at 0.6, the
    /// stars set off at 1.3, meet at 1.5 and are hidden at 1.3 + 0.24 = 1.54.
    /// </summary>
    const float Recoil = 0.2f, RecoilTime = 0.6f, MeetAfter = 1.3f, MeetTime = 0.2f, HideAfter = 0.24f;

    /// <summary>The first star of a pair makes the effect for both.</summary>
    static readonly WorldLocal<bool> HasImpact = new();

    [Part("Sprite_Piece")] readonly SpriteRenderer picture = null!;
    [Part("Sprite_Piece")] readonly Animator animator = null!;
    [Part("Sprite_Piece")] readonly AnimationEvent marks = null!;
    readonly Framework.Timer timer = new();
    PuzzleBehaviour? additionalEffect;
    Vector2 closePoint;
    bool isMeeting;

    protected override void OnCreate()
    {
        base.OnCreate();
        Performance = new PuzzleAnimator(animator);
        marks.AddActions(0, CreateEffect);
        AddFunction(GimmickObjectFunction.Blast, FuncBlast);
    }

    public void Initialize()
    {
        SetPieceType(PieceType.RainbowBlast);
        picture.Color = Color.White;
        picture.Enabled = true;
        // The picture is enabled while the glow is made on it and hidden afterwards, since the
        // glow shows the star from then on.
        var glow = EffectPieceBlast.Instantiate(picture.Transform);
        additionalEffect = glow;
        SignalAnimator = glow.Animator;
        picture.Enabled = false;
        Lower();
    }

    public override void DestroySelf()
    {
        // Stopped before the star goes back to its pool, so that a pending Meet cannot move or
        // hide it in its next use.
        timer.Stop();
        isMeeting = false;
        DestroyEffect();
        base.DestroySelf();
    }

    void DestroyEffect()
    {
        if (!additionalEffect.Exists())
            return;
        picture.Enabled = true;
        // The signal animator belongs to the glow, so it must not outlive it.
        SignalAnimator = null;
        additionalEffect.DestroySelf();
        additionalEffect = null;
    }

    /// <summary>Shows the effect or, without it, the plain star.</summary>
    protected override void SetEffectActive(bool isActive)
    {
        additionalEffect.OrNull()?.SetActiveSelf(isActive);
        picture.Enabled = !isActive || !additionalEffect.Exists();
    }

    protected override void SetRestingOrder()
    {
        SortingOrderControl.SetSortingOrder(RelativePriority.PIECE.Order());
        additionalEffect.OrNull()?.SortingOrderControl.SetSortingGroupSortingOrder(RelativePriority.PIECE_EFFECT.Order());
    }

    protected override void SetRaisedOrder() => picture.Order = Priority.SHUFFLE.Order();

    protected override void OnFrame()
    {
        base.OnFrame();
        timer.Update();
        // FuncBlast steps the container just during the recoil, so the later flight to the meeting
        // point is stepped here until it arrives.
        if (isMeeting)
            isMeeting = !Container.UpdateMove();
    }

    /// <summary>With another star's cell in the arguments the two fly together; without one it fires from where it stands.</summary>
    void FuncBlast()
    {
        const int Fires = 2, Fades = 3;
        switch (State)
        {
            case Begins:
                BeginBlast();
                State = Runs;
                break;
            // A single star has no recoil to wait for and goes on at once.
            case Runs when Args.Cell is null || Container.UpdateMove():
                State = Fires;
                break;
            case Fires when !PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.DoingBlast):
                // A star of a pair skips this animation: its timer has the task of hiding it.
                if (Args.Cell is null)
                    Performance.Play(Disappear);
                additionalEffect.OrNull()?.SortingOrderControl.StopParticle();
                State = Fades;
                break;
            // A missing effect counts as one without live particles, so it does not hold up the
            // end.
            case Fades when (Args.Cell is not null || Performance.IsFinished)
                && additionalEffect.OrNull()?.SortingOrderControl.IsAliveParticle() != true:
                FinishedFunction();
                break;
        }
    }

    void BeginBlast()
    {
        DestroyEffect();
        additionalEffect = EffectRainbowBlastDouble.Instantiate(picture.Transform);
        // Also marks the star as raised, which keeps PositionChanged from restoring the resting
        // order during the moves. The order it sets is replaced on the next line.
        Raise();
        picture.Order = Priority.FLOAT_PIECE.Order();
        if (Args.Cell is not { } partner)
        {
            Performance.Play(Single);
            return;
        }
        // The end of a stage may have cut the last pair short.
        HasImpact.Value = false;
        var (here, there) = (Container.Position, PuzzleController.CalcBlockWorldPosition(partner.Position));
        // Away from the partner, along one axis, with a difference in height going first. A
        // partner to the right gives (-0.2, 0), one above gives (0, -0.2).
        var away = there.Y != here.Y
            ? new Vector2(0, there.Y < here.Y ? Recoil : -Recoil)
            : new Vector2(there.X > here.X ? -Recoil : Recoil, 0);
        Container.StartMove(here + away, RecoilTime, QuadraticEasingInOut);
        Performance.Play(Double);
        // Measured from cell to cell, so both stars reach the same point: cells at x 1 and 2 give
        // 1.5 for each. Without a cell the current position has to do.
        var own = Container.BlockInfo is { } cell ? PuzzleController.CalcBlockWorldPosition(cell.Position) : here;
        closePoint = (own + there) / 2;
        timer.SetAction(Meet);
        timer.Start(MeetAfter);
    }

    void Meet()
    {
        Container.StartMove(closePoint, MeetTime, QuadraticEasingInOut);
        isMeeting = true;
        // The same timer serves the second step. Clearing the flag here lets the next pair make
        // its impact.
        timer.SetAction(() =>
        {
            picture.Enabled = false;
            HasImpact.Value = false;
        });
        timer.Start(HideAfter);
    }

    void CreateEffect()
    {
        // Whichever star's mark comes first makes the impact; it does not matter which, as both
        // have the same closePoint.
        if (HasImpact.Value)
            return;
        HasImpact.Value = true;
        var impact = PuzzleManager.Make(TemplateID.EFFECT_RAINBOW_BLAST_DOUBLE_IMPACT);
        impact.Transform.Position = new Vector3(closePoint, 0);
        impact.Add<SortingOrderControl>().SetSortingOrder(Priority.EFFECT.Order());
        impact.Destroy(5);
    }
}
