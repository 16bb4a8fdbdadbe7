using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Base of every object that lies in a layer of a cell: its flags, its kind of piece, the functions it knows and the hits it answers. The
/// movements that all share are in the other half of the class.
/// </summary>
public abstract partial class GimmickObject : PuzzleBehaviour
{
    /// <summary>Rest after which a new movement counts as a fresh start.</summary>
    public const float STAY_TIME = 0.06666667f;

    /// <summary>Rest is counted in whole frames, whose sum is never exact.</summary>
    const float Tolerance = 0.001f;

    readonly Action?[] functions = new Action?[(int)GimmickObjectFunction.Number];
    Countdown timer;
    double lastFunctionTime;
    bool isStayed;
    Shake shake;

    /// <summary>The container that holds it; none while it is in no cell.</summary>
    public GimmickObjectBase? Parent { get; set; }

    /// <summary>Its layer.</summary>
    public abstract GimmickObjectType Type { get; }

    public VisualFlag VisualFlags { get; private set; } = VisualFlag.EnableVisibleLowObject | VisualFlag.EnableAnimationLowObject;

    public ActionFlag ActionFlags { get; private set; }

    public JudgeFlag JudgeFlags { get; private set; }

    /// <summary>What the container last decided for it.</summary>
    public bool IsEnableVisible { get; set; } = true;

    public bool IsEnableAnimation { get; set; } = true;

    public PieceType PieceType { get; private set; }

    /// <summary>What the running function was given.</summary>
    protected FunctionArgs Args { get; private set; }

    /// <summary>The first steps of every function; some go on to others of their own.</summary>
    protected const int Begins = 0, Runs = 1;

    /// <summary>Step of the running function.</summary>
    protected int State { get; set; }

    /// <summary>The cell that the running function leads to.</summary>
    protected BlockInfo? WorkBlockInfo { get; set; }

    /// <summary>The container while a function runs: then there is one.</summary>
    protected GimmickObjectBase Container => Parent ?? throw new InvalidOperationException($"{this} is in no cell.");

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepStep();
        AddFunction(GimmickObjectFunction.Move, FuncMove);
        AddFunction(GimmickObjectFunction.Turn, FuncTurn);
        AddFunction(GimmickObjectFunction.Drop, FuncDrop);
        AddFunction(GimmickObjectFunction.Flow, FuncFlow);
        AddFunction(GimmickObjectFunction.Warp, FuncWarp);
    }

    protected override void OnFrame() => shake.Step(Transform, Global.DeltaTime);

    // ---- flags

    public void SetActionFlag(ActionFlag flag, bool isEnable)
    {
        ActionFlags = isEnable ? ActionFlags | flag : ActionFlags & ~flag;
        Parent?.UpdateActionFlag();
    }

    public void SetJudgeFlag(JudgeFlag flag, bool isEnable)
    {
        JudgeFlags = isEnable ? JudgeFlags | flag : JudgeFlags & ~flag;
        Parent?.UpdateJudgeFlag();
    }

    public void SetVisualFlag(VisualFlag flag, bool isEnable, bool isUpdate)
    {
        VisualFlags = isEnable ? VisualFlags | flag : VisualFlags & ~flag;
        if (isUpdate)
            Parent?.UpdateVisualFlag();
    }

    /// <summary>Makes it a piece of that kind, with all that follows from the kind.</summary>
    public void SetPieceType(PieceType type)
    {
        PieceType = type;
        const JudgeFlag Own = JudgeFlag.SealdPiece | JudgeFlag.InvalidHelpItem | JudgeFlag.ThroughHelpItem;
        JudgeFlags = JudgeFlags & Own
            | If(JudgeFlag.CanFlick, type.CanFlick())
            | If(JudgeFlag.CanMatch, type.CanMatch())
            | If(JudgeFlag.AffectExplosion, type.IsAffectExplosion())
            | If(JudgeFlag.AffectBlastSingle, type.IsAffectBlastSingle())
            | If(JudgeFlag.AffectBlastDouble, type.IsAffectBlastDouble())
            | If(JudgeFlag.AffectAdjacentMatch, type.IsAffectAdjacentMatch())
            | If(JudgeFlag.AffectAdjacentBlastSingle, type.IsAffectAdjacentBlastSingle())
            | If(JudgeFlag.InfluenceAdjacent, type.IsInfluenceAdjacent())
            | If(JudgeFlag.InfluenceGround, type.IsInfluenceGround())
            | If(JudgeFlag.AffectGnomeAppeared, type.IsAffectGnomeAppeared())
            | If(JudgeFlag.TargetFireworks, type.IsTargetFireworks())
            | If(JudgeFlag.CannotErodeHoney, type.CannotErodeHoney())
            | If(JudgeFlag.CanAppearButterfly, type.CanAppearButterfly())
            | If(JudgeFlag.CanReplaceButterfly, type.CanReplaceButterfly());
        Parent?.UpdateJudgeFlag();
        SetActionFlag(ActionFlag.CanDrop | ActionFlag.CanWarp, type.IsExist());

        static JudgeFlag If(JudgeFlag flag, bool holds) => holds ? flag : JudgeFlag.None;
    }

    // ---- functions

    /// <summary>Registers the step that performs a function, once a frame until it calls <see cref="FinishedFunction"/>.</summary>
    protected void AddFunction(GimmickObjectFunction function, Action step) => functions[(int)function] = step;

    public Action? GetFunction(GimmickObjectFunction function) => functions[(int)function];

    public void InitializeFunction(in FunctionArgs args)
    {
        (Args, State) = (args, Begins);
        isStayed |= PuzzleTime - lastFunctionTime >= STAY_TIME - Tolerance;
    }

    protected void FinishedFunction()
    {
        lastFunctionTime = PuzzleTime;
        isStayed = false;
        Parent?.ResetFunction();
    }

    protected void SetTimer(float seconds) => timer.Set(seconds);

    /// <summary>True while time is left.</summary>
    protected bool DecTimer() => timer.Step();

    double PuzzleTime => PuzzleController.Time;

    // ---- life

    /// <summary>Leaves its cell and goes.</summary>
    public virtual void RemoveAndDestroySelf(bool isCheckMatch, bool isCheckDisappear)
    {
        Parent?.RemoveGimmickObject(this, isCheckMatch, isCheckDisappear);
        DestroySelf();
    }

    public override void DestroySelf()
    {
        shake = default;
        base.DestroySelf();
    }

    /// <summary>Gives way for a moment where it lands.</summary>
    public void StartDropSmashAnime() => Container.Body.GiveWay();

    /// <summary>Shakes away from an exploding bomb, the less the further its ring.</summary>
    public void StartExplosionSmashAnime(BlockInfo bombBlockInfo, int order)
    {
        var away = Container.Position - PuzzleController.CalcBlockWorldPosition(bombBlockInfo.Position);
        var decay = 1 - order / (float)ExplosionPattern.GetVibrationOrderMax(ExplosionPattern.GetNo(bombBlockInfo.PieceType));
        shake = new Shake(away, 0.5f * decay, 1);
    }

    // ---- for each kind to answer

    public virtual void EnableVisible(bool isEnable) => Object.SetActive(isEnable);

    public virtual void EnableAnimation(bool isEnable)
    {
        if (isEnable)
            IdleAnimation();
        else
            StopAnimation();
    }

    public virtual void StopAnimation() { }

    public virtual void IdleAnimation() { }

    public virtual void PlayAnimation(int stateNameHash) { }

    public virtual bool IsFinishedAnimation => true;

    /// <summary>The container has been moved.</summary>
    public virtual void PositionChanged(Vector2 position) { }

    protected virtual void MoveStart() { }

    protected virtual void MoveEnd() { }

    protected virtual void DropStart(bool isNew) { }

    protected virtual void DropEnd() { }

    protected virtual void FlowStart() { }

    protected virtual void FlowEnd() { }

    protected virtual void WarpStart() { }

    protected virtual void WarpEnd() { }

    public virtual void Matched(GimmickObjectCallbackParameter hit) { }

    public virtual void MatchedToCreateBomb(GimmickObjectCallbackParameter hit) { }

    public virtual void Exploded(GimmickObjectCallbackParameter hit) { }

    public virtual void BlastSingle(GimmickObjectCallbackParameter hit) { }

    public virtual void BlastDouble(GimmickObjectCallbackParameter hit) { }

    public virtual void AdjacentMatch(GimmickObjectCallbackParameter hit) { }

    public virtual void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) { }

    public virtual void FullBreak(GimmickObjectCallbackParameter hit) { }

    public virtual void GnomeAppeared(GimmickObjectCallbackParameter hit) { }

    /// <summary>The sound that a touch makes.</summary>
    public virtual SeID Tap() => SeID.None;
}
