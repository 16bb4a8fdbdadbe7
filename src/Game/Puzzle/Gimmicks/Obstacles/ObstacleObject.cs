using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>An obstacle in its cell. Every hit takes a level, and it goes with the last one.</summary>
public sealed class ObstacleObject : GimmickObject
{
    static readonly int Wait = Animator.Hash("Wait"), Hit = Animator.Hash("Hit"), Touched = Animator.Hash("Tap");
    static readonly int[] Levels = [0, Animator.Hash("Level1"), Animator.Hash("Level2"), Animator.Hash("Level3"), Animator.Hash("Level4")];

    [Part] readonly Animator animator = null!;
    [Part("Held")] readonly SpriteVariationControl? held = null;

    public override GimmickObjectType Type => Kind.Type;

    public Obstacle Kind { get; private set; } = null!;

    /// <summary>The hits that it still takes.</summary>
    public int Level { get; private set; }

    /// <summary>The only colour whose matches hit it from the side; none for any.</summary>
    public MatchColor MatchColor { get; private set; }

    /// <param name="value">As in the layer of a stage: its level, below it the colour of a kind that has some.</param>
    /// <exception cref="InvalidDataException">There is no such level or colour.</exception>
    public static ObstacleObject Instantiate(GimmickObjectBase container, Obstacle kind, int value)
    {
        if (!kind.Accepts(value))
            throw new InvalidDataException($"There is no {kind.Type} {value}.");
        var obstacle = PuzzleManager.Make<ObstacleObject>(kind.Template, container.Transform);
        obstacle.Kind = kind;
        (obstacle.Level, obstacle.MatchColor) = kind.Read(value);
        container.AddGimmickObject(obstacle);
        obstacle.Initialize();
        return obstacle;
    }

    void Initialize()
    {
        SetVisualFlag(VisualFlag.EnableVisibleLowObject, Kind.ShowsPiece, isUpdate: false);
        SetVisualFlag(VisualFlag.EnableAnimationLowObject, false, isUpdate: true);
        SetActionFlag(Kind.Moves, true);
        var isOverHoney = Container.GetGimmickObject(GimmickObjectType.Honey) is not null;
        var (order, judge) = isOverHoney && Kind.OverHoney is { } other ? other : (Kind.Order, Kind.Judge);
        SortingOrderControl.SetSortingOrder(order);
        SetJudgeFlag(judge, true);
        if (Kind.HasColor)
            SwitchSprite(MatchColor - MatchColor.Red);
        ShowLevel();
        // Neighbours do not move in step.
        animator.Play(Wait, from: Container.BlockInfo is { Position: var at } ? (at.X * 5 + at.Y * 3) % 8 / 8f : 0);
    }

    void ShowLevel()
    {
        if (Level == 1)
            SetJudgeFlag(Kind.LastJudge, true);
        animator.Play(Levels[Level], layer: 1);
        ShowHeldPiece();
    }

    public override void EnableVisible(bool isEnable)
    {
        var wasVisible = IsActiveSelf;
        base.EnableVisible(isEnable);
        // Hidden, the animator has forgotten what it showed.
        if (isEnable && !wasVisible)
            animator.Play(Levels[Level], layer: 1);
        if (isEnable)
            ShowHeldPiece();
    }

    /// <summary>Where the template has a place for it: a special piece within shows once few levels are left.</summary>
    void ShowHeldPiece()
    {
        if (held is null || Parent is not { } container)
            return;
        var piece = container.PieceType;
        held.Object.SetActive(Level <= Kind.ShowsHeldFrom && piece is >= PieceType.Cracker and <= PieceType.RainbowBlast
            && !VisualFlags.HasFlag(VisualFlag.EnableVisibleLowObject) && !IsPieceHidden(container));
        held.Select(piece - PieceType.Cracker);
    }

    /// <summary>What it holds struggles.</summary>
    public void ShakeHeld()
    {
        if (held is { Object: { IsActive: true } thing })
            thing.Get<Animator>()?.Play("Shake");
    }

    bool IsPieceHidden(GimmickObjectBase container)
    {
        for (var layer = GimmickObjectType.Piece + 1; layer < Type; layer++)
            if (container.GetGimmickObject(layer) is { } thing && !thing.VisualFlags.HasFlag(VisualFlag.EnableVisibleLowObject))
                return true;
        return false;
    }

    // ---- hits

    public override void Matched(GimmickObjectCallbackParameter hit)
    {
        // The piece beneath has taken part in the match, and stays.
        if (Container.GetGimmickObject(GimmickObjectType.Piece) is not null)
        {
            Container.RequestFunction(GimmickObjectFunction.Reaction);
            EffectChainMatch.Instantiate(Container.Position);
        }
        TakeLevel(hit.IsMatchedManual);
    }

    public override void MatchedToCreateBomb(GimmickObjectCallbackParameter hit) => Matched(hit);

    public override void Exploded(GimmickObjectCallbackParameter hit) => TakeLevel(isByPlayer: true);

    public override void BlastSingle(GimmickObjectCallbackParameter hit) => TakeLevel(isByPlayer: true);

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => TakeLevel(isByPlayer: true);

    public override void GnomeAppeared(GimmickObjectCallbackParameter hit) => TakeLevel(isByPlayer: false);

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit)
    {
        if (MatchColor.IsNone() || MatchColor == hit.MatchColor)
            TakeLevel(hit.IsMatchedManual);
    }

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => AdjacentMatch(hit);

    /// <summary>Takes all levels at once.</summary>
    public override void FullBreak(GimmickObjectCallbackParameter hit)
    {
        if (Kind.Opening is null)
        {
            while (Level > 0)
                TakeLevel(isByPlayer: false);
            return;
        }
        if (Level > 0)
            EffectBoxOpen.Instantiate(this);
        RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
    }

    public override SeID Tap()
    {
        animator.Play(Touched);
        return Kind.TapSound;
    }

    /// <param name="isByPlayer">By the move itself, not by what came of it.</param>
    void TakeLevel(bool isByPlayer)
    {
        // It is opening already.
        if (Level == 0)
            return;
        Level--;
        PuzzleController.PuzzleGimmickManager.ObstacleWorn.Raise(new(this, isByPlayer));
        if (Level > 0)
        {
            Break();
            animator.Play(Hit);
            ShowLevel();
        }
        else if (Kind.Opening is { } opening)
            Open(opening);
        else
            Go();
    }

    /// <summary>Shows what lies beneath, but keeps its place until the lid is off.</summary>
    void Open(Opening opening)
    {
        Container.BlockInfo!.State = opening.State;
        EffectBoxOpen.Instantiate(this);
        SortingOrderControl.SetEnabled(false);
        animator.Enabled = false;
        SetVisualFlag(VisualFlag.EnableVisibleLowObject | VisualFlag.EnableAnimationLowObject, true, isUpdate: true);
    }

    /// <summary>It has opened.</summary>
    public void NotifyEffectEnd()
    {
        Container.BlockInfo!.State = BlockState.Normal;
        RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
    }

    /// <summary>To its goal, or to pieces.</summary>
    void Go()
    {
        if (PuzzleController.IsCollectTarget(Kind.Target, 1))
            FreedBehaviour.Instantiate(Kind.Template, Kind.Target, Container.Position);
        else
            Break();
        RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
    }

    void Break()
    {
        if (Level < Kind.Debris.Length)
            Kind.Debris[Level].Throw(PuzzleController.PuzzleEffectManager, Kind.SpritePack, Container.Position);
        PlaySE(Kind.HitSound);
    }
}
