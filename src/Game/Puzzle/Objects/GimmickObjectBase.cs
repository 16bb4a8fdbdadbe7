using System.Numerics;
using Tavi.Framework;
using Tavi.Utilities;

namespace Tavi.Puzzle;

/// <summary>
/// What lies on a cell, as one thing: up to 21 objects in layers, of which the topmost decides what the cell can do and takes every hit.
/// It is what falls, flows and warps from cell to cell, and it is busy with one function at a time.
/// </summary>
public sealed class GimmickObjectBase : PuzzleBehaviour
{
    readonly GimmickObject?[] layers = new GimmickObject?[(int)GimmickObjectType.Number];
    readonly EasingVector easingMove = new();
    readonly EasingFloat easingScaleX = new(), easingScaleY = new();
    Action? step;
    GimmickObject? actor;
    EffectBombParticle? trail;
    Vector2 position;
    ActionFlag actionFlags;
    JudgeFlag judgeFlags;

    /// <summary>The cell that it stands on; none while it is between cells.</summary>
    public BlockInfo? BlockInfo { get; set; }

    public PieceOrigin PieceOrigin { get; set; }

    /// <summary>What is shown of it while it falls.</summary>
    public FallView.Body Body { get; } = new();

    /// <summary>How many layers are occupied.</summary>
    public int GimmickObjectCount { get; private set; }

    public bool IsFinishedFunction => step is null;

    public PieceType PieceType => layers[(int)GimmickObjectType.Piece]?.PieceType ?? PieceType.None;

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepStep();
    }

    public void Initialize(BlockInfo blockInfo, PieceOrigin pieceOrigin)
    {
        (BlockInfo, PieceOrigin) = (blockInfo, pieceOrigin);
        position = PuzzleController.CalcBlockWorldPosition(blockInfo.Position);
        Transform.Position = new Vector3(position, 0);
        Transform.SetParent(PuzzleController.PuzzleObjectParents.PieceParent);
    }

    // ---- layers

    /// <summary>Puts an object into its layer; whatever was there is destroyed.</summary>
    public void AddGimmickObject(GimmickObject thing)
    {
        ref var layer = ref layers[(int)thing.Type];
        if (layer == thing)
            return;
        if (layer is { } old)
        {
            RemoveGimmickObject(old, isCheckMatch: false, isCheckDisappear: false);
            old.DestroySelf();
        }
        GimmickObjectCount++;
        layer = thing;
        thing.Transform.SetParent(Transform, keepWorld: false);
        thing.Transform.LocalPosition = Vector3.Zero;
        thing.Parent = this;
        UpdateFlags();
        PuzzleController.PuzzleDrop.RequestAnalyze(BlockInfo);
    }

    /// <summary>Takes an object out of its layer.</summary>
    /// <param name="isCheckMatch">What is left may match now.</param>
    /// <param name="isCheckDisappear">An empty container goes.</param>
    public void RemoveGimmickObject(GimmickObject thing, bool isCheckMatch, bool isCheckDisappear)
    {
        if (layers[(int)thing.Type] == thing)
        {
            thing.Transform.SetParent(null);
            thing.Parent = null;
            layers[(int)thing.Type] = null;
            // What another layer is doing goes on.
            if (thing == actor)
                ResetFunction();
            GimmickObjectCount--;
            UpdateFlags();
            PieceOrigin = PieceOrigin.None;
        }
        if (GimmickObjectCount == 0)
        {
            if (!isCheckDisappear)
                return;
            if (BlockInfo is { } cell)
                PuzzleController.RegisterDestroyGimmickBlockInfo(cell);
            else
                DestroySelf();
        }
        else if (isCheckMatch)
            PuzzleController.RegisterMatchCheckBlockInfo(BlockInfo);
    }

    /// <summary>Destroys everything but one layer.</summary>
    public void DestroyOthers(GimmickObjectType kept)
    {
        foreach (var thing in layers)
            if (thing is not null && thing.Type != kept)
            {
                RemoveGimmickObject(thing, isCheckMatch: false, isCheckDisappear: false);
                thing.DestroySelf();
            }
    }

    public GimmickObject? GetGimmickObject(GimmickObjectType type) => layers[(int)type];

    public GimmickObject? GetHighestGimmickObject()
    {
        for (var i = layers.Length - 1; i >= 0; i--)
            if (layers[i] is { } thing)
                return thing;
        return null;
    }

    /// <summary>The first object of a class, from the bottom up.</summary>
    public T? Find<T>() where T : GimmickObject
    {
        foreach (var layer in layers)
            if (layer is T found)
                return found;
        return null;
    }

    public bool CheckActionFlag(ActionFlag flag) => (actionFlags & flag) != 0;

    public bool CheckJudgeFlag(JudgeFlag flag) => (judgeFlags & flag) != 0;

    void UpdateFlags()
    {
        UpdateVisualFlag();
        UpdateActionFlag();
        UpdateJudgeFlag();
    }

    public void UpdateActionFlag() => actionFlags = GetHighestGimmickObject()?.ActionFlags ?? ActionFlag.None;

    public void UpdateJudgeFlag() => judgeFlags = GetHighestGimmickObject()?.JudgeFlags ?? JudgeFlag.None;

    /// <summary>Hides and stills what lies under an object that lets nothing through.</summary>
    public void UpdateVisualFlag()
    {
        var (isVisible, isAnimated) = (true, true);
        for (var i = layers.Length - 1; i >= 0; i--)
        {
            if (layers[i] is not { } thing)
                continue;
            thing.IsEnableVisible = isVisible;
            thing.EnableVisible(isVisible || thing == actor);
            thing.IsEnableAnimation = isAnimated;
            if (isVisible)
            {
                thing.EnableAnimation(isAnimated);
                isVisible = thing.VisualFlags.HasFlag(VisualFlag.EnableVisibleLowObject);
            }
            isAnimated &= thing.VisualFlags.HasFlag(VisualFlag.EnableAnimationLowObject);
        }
    }

    // ---- hits: the topmost object answers, unless it is hidden; the result is what lies in its layer afterwards

    public GimmickObject? Matched(GimmickObjectCallbackParameter hit) => Deliver(hit, static (top, p) => top.Matched(p));

    public GimmickObject? MatchedToCreateBomb(GimmickObjectCallbackParameter hit) =>
        Deliver(hit, static (top, p) => top.MatchedToCreateBomb(p));

    public GimmickObject? Exploded(GimmickObjectCallbackParameter hit) => Deliver(hit, static (top, p) => top.Exploded(p));

    public GimmickObject? BlastSingle(GimmickObjectCallbackParameter hit) => Deliver(hit, static (top, p) => top.BlastSingle(p));

    public GimmickObject? BlastDouble(GimmickObjectCallbackParameter hit) => Deliver(hit, static (top, p) => top.BlastDouble(p));

    public GimmickObject? AdjacentMatch(GimmickObjectCallbackParameter hit) => Deliver(hit, static (top, p) => top.AdjacentMatch(p));

    public GimmickObject? AdjacentBlastSingle(GimmickObjectCallbackParameter hit) =>
        Deliver(hit, static (top, p) => top.AdjacentBlastSingle(p));

    public GimmickObject? GnomeAppeared(GimmickObjectCallbackParameter hit) => Deliver(hit, static (top, p) => top.GnomeAppeared(p));

    /// <summary>
    /// Hits every layer from the top down, until one stays that hides the rest; a cloth hides, but does not protect. The result is what is
    /// left of the piece.
    /// </summary>
    public GimmickObject? FullBreak(GimmickObjectCallbackParameter hit)
    {
        var isProtected = false;
        for (var i = layers.Length - 1; i >= 0; i--)
        {
            if (layers[i] is not { } thing)
                continue;
            if (isProtected || !thing.IsActiveSelf && thing.IsEnableVisible)
                return null;
            // Hidden things would never end their animation. Under the cloth nobody sees them.
            thing.SetActiveSelf(true);
            thing.FullBreak(hit);
            if (i == (int)GimmickObjectType.Piece)
                return layers[i];
            isProtected |= layers[i] is { Type: not GimmickObjectType.Sheet } left
                && !left.VisualFlags.HasFlag(VisualFlag.EnableVisibleLowObject);
        }
        return null;
    }

    /// <summary>The sound that a touch makes here.</summary>
    public SeID Tap() => GetHighestGimmickObject() is { IsActiveSelf: true } top ? top.Tap() : SeID.None;

    GimmickObject? Deliver(GimmickObjectCallbackParameter hit, Action<GimmickObject, GimmickObjectCallbackParameter> answer)
    {
        if (GetHighestGimmickObject() is not { IsActiveSelf: true } top)
            return null;
        var layer = top.Type;
        answer(top, hit);
        return layers[(int)layer];
    }

    // ---- functions

    /// <summary>
    /// Begins a function of the topmost object that knows it; its first step runs at once. Whatever ran before ends, even when nobody
    /// knows the new one: then the answer is false. An object that lies hidden wakes up for it: asleep, its animations would never end.
    /// </summary>
    public bool RequestFunction(GimmickObjectFunction function, in FunctionArgs args = default)
    {
        ResetFunction();
        if (function == GimmickObjectFunction.None)
            return true;
        for (var i = layers.Length - 1; i >= 0; i--)
            if (layers[i] is { } thing && thing.GetFunction(function) is { } operation)
            {
                (step, actor) = (operation, thing);
                if (!thing.IsEnableVisible)
                    thing.EnableVisible(true);
                thing.InitializeFunction(args);
                operation();
                return true;
            }
        return false;
    }

    /// <summary>Ends whatever runs. The function itself calls it when it is done.</summary>
    public void ResetFunction()
    {
        if (actor is { IsEnableVisible: false } hidden && hidden.Parent == this)
            hidden.EnableVisible(false);
        (step, actor) = (null, null);
        trail.OrNull()?.DestroySelf();
        trail = null;
    }

    /// <summary>Leaves a trail for as long as the function runs.</summary>
    public void ShowTrail(EffectBombParticle.EffectType effectType) => trail = EffectBombParticle.Instantiate(Transform, effectType);

    /// <summary>True when none of the containers is busy any more; the list is emptied then.</summary>
    public static bool WaitRequest(List<GimmickObjectBase> list)
    {
        foreach (var container in list)
            if (container.Exists() && !container.IsFinishedFunction)
                return false;
        list.Clear();
        return true;
    }

    protected override void OnFrame() => step?.Invoke();

    // ---- place and size, as functions use them

    /// <summary>Where it is. While it falls, what is seen follows a little later.</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            Fall(value);
            PuzzleController.FallView.Release(this);
            SetPosition(value);
        }
    }

    /// <summary>Changes its place, and leaves it to the <see cref="FallView"/> to show that.</summary>
    public void Fall(Vector2 to)
    {
        position = to;
        for (var i = layers.Length - 1; i >= 0; i--)
            layers[i]?.PositionChanged(to);
    }

    public void StartMove(Vector2 from, Vector2 to, float time, Easing.Type easingX, Easing.Type easingY) =>
        easingMove.Initialize(from, to, time, easingX, easingY);

    /// <summary>From where it is seen: a quick finger takes hold of what has not quite landed.</summary>
    public void StartMove(Vector2 to, float time, Easing.Type easing)
    {
        if (Body.IsShown)
            Position = Body.Place;
        StartMove(Position, to, time, easing, easing);
    }

    /// <summary>One step of the way. True once it has arrived.</summary>
    public bool UpdateMove() => UpdateMove(Global.DeltaTime);

    /// <summary>The same for what takes as long as ever, however fast the rules hurry on.</summary>
    public bool UpdateMoveAsSeen() => UpdateMove(World.Clock.PlainDelta);

    bool UpdateMove(float seconds)
    {
        var hasArrived = easingMove.Run(seconds);
        Position = easingMove.NowPos;
        return hasArrived;
    }

    public void StartScale(Vector2 start, Vector2 end, float time, Easing.Type easing)
    {
        PuzzleController.FallView.Release(this);
        easingScaleX.Initialize(start.X, end.X, time, easing);
        easingScaleY.Initialize(start.Y, end.Y, time, easing);
    }

    public bool UpdateScale()
    {
        var hasArrived = easingScaleX.Run() | easingScaleY.Run();
        Transform.LocalScale = new Vector3(easingScaleX.NowValue, easingScaleY.NowValue, 1);
        return hasArrived;
    }

    public void ResetScale() => Transform.LocalScale = Vector3.One;

    public override void DestroySelf()
    {
        PuzzleController.FallView.Release(this);
        PuzzleController.PuzzleDrop.RequestAnalyze(BlockInfo);
        for (var i = layers.Length - 1; i >= 0; i--)
            if (layers[i] is { } thing)
            {
                layers[i] = null;
                thing.Parent = null;
                thing.DestroySelf();
            }
        ResetFunction();
        (actionFlags, judgeFlags, BlockInfo, PieceOrigin, GimmickObjectCount) = (default, default, null, PieceOrigin.None, 0);
        base.DestroySelf();
    }
}
