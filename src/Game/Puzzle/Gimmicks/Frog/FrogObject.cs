/*
 * Carries out what FrogGimmick requests of a frog and answers hits on it. Each function registered
 * in OnCreate runs in steps kept in State: IsOver starts an animation and then reports its end,
 * and Settle returns the frog to idling and finishes the function. Hits arrive through the
 * overrides and lead to Damage, which requests FrogDisappear once. That function sends off the
 * leap and the splash, holds the cell for a moment, and reports to FrogGimmick before the frog is
 * destroyed.
 */
namespace Tavi.Puzzle;

/// <summary>
/// A frog in its cell of overgrown water. A match of its colour beside it catches it, and so does anything that explodes; then it leaps to
/// its goal.
/// </summary>
[Template(FrogObject.Template)]
public sealed class FrogObject : GimmickObject
{
    public const string Template = "Puzzle/Prefabs/Objects/Frog/Frog";

    /// <summary>Seconds for which the cell of a caught frog stays taken.</summary>
    const float CaughtTime = 0.25f;

    static readonly int Stop = Animator.Hash("Stop"), Idle1 = Animator.Hash("Idle1"), Idle2 = Animator.Hash("Idle2"),
        LevelUp = Animator.Hash("LevelUp"), Dive = Animator.Hash("Dive"), Surfaced = Animator.Hash("Surfaced");

    [Part("Root")] readonly Animator root = null!;
    PuzzleAnimator animator = null!;
    MatchColor color;
    bool isCaught;

    public override GimmickObjectType Type => GimmickObjectType.Frog;

    /// <summary>Will dive after the next move.</summary>
    public bool IsGrown { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(root);
        AddFunction(GimmickObjectFunction.FrogAppear, FuncFrogAppear);
        AddFunction(GimmickObjectFunction.FrogLevelUp, FuncFrogLevelUp);
        AddFunction(GimmickObjectFunction.FrogMove, FuncFrogMove);
        AddFunction(GimmickObjectFunction.FrogDisappear, FuncFrogDisappear);
    }

    public void Initialize(int level, MatchColor matchColor)
    {
        (IsGrown, color) = (level > 0, matchColor);
        // Sprites count from 0 and colours from 1, so colour 3 shows sprite 2.
        SwitchSprite((int)matchColor - 1);
        SortingOrderControl.SetSortingOrder(Priority.FROG.Order());
        SetJudgeFlag(JudgeFlag.AffectExplosion | JudgeFlag.AffectBlastDouble | JudgeFlag.AffectAdjacentMatch
            | JudgeFlag.AffectAdjacentBlastSingle | JudgeFlag.TargetFireworks | JudgeFlag.CannotErodeHoney, true);
        // Comes after IsGrown is set, which picks between the two idle animations.
        IdleAnimation();
    }

    // ---- animation

    public override void StopAnimation() => animator.Play(Stop);

    public override void IdleAnimation() => animator.Play(IsGrown ? Idle2 : Idle1);

    public override void PlayAnimation(int stateNameHash) => animator.Play(stateNameHash);

    public override bool IsFinishedAnimation => animator.IsFinished;

    // ---- hits

    public override void Exploded(GimmickObjectCallbackParameter hit) => Damage();

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Damage();

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Damage();

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit) => DamageByColor(hit);

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => DamageByColor(hit);

    void DamageByColor(GimmickObjectCallbackParameter hit)
    {
        // Matches and single blasts beside the frog count only in its own colour; explosions,
        // double blasts and full breaks go straight to Damage.
        if (hit.MatchColor == color)
            Damage();
    }

    void Damage()
    {
        // Several hits may land before the frog is gone. Only the first may request the function,
        // or one frog could be collected twice.
        if (isCaught)
            return;
        isCaught = true;
        Container.RequestFunction(GimmickObjectFunction.FrogDisappear);
    }

    // ---- functions

    void FuncFrogAppear()
    {
        if (IsOver(Begins, Surfaced))
            Settle(isGrown: false);
    }

    void FuncFrogLevelUp()
    {
        if (IsOver(Begins, LevelUp))
            Settle(isGrown: true);
    }

    /// <summary>Dives here and comes up in the cell of the arguments.</summary>
    void FuncFrogMove()
    {
        // The step after the dive. IsOver raises State by one when it starts an animation, so
        // surfacing begins at 2 and runs at 3.
        const int Surfaces = 2;
        if (State < Surfaces && IsOver(Begins, Dive))
        {
            // The container moves along with the frog in it. The old cell has to be released
            // first, because it is reached through container.BlockInfo, which the next line
            // overwrites.
            var (container, to) = (Container, Args.Cell!);
            container.BlockInfo?.ResetGimmick();
            (container.BlockInfo, to.Gimmick) = (to, container);
            container.Position = PuzzleController.CalcBlockWorldPosition(to.Position);
            State = Surfaces;
        }
        // Not an else: surfacing starts in the same call in which the dive ended, so no frame
        // shows the frog idle in between.
        if (State >= Surfaces && IsOver(Surfaces, Surfaced))
            Settle(isGrown: false);
    }

    void FuncFrogDisappear()
    {
        if (State == Begins)
        {
            // A state other than Normal keeps FrogGimmick from giving this frog a turn while the
            // timer runs.
            Container.BlockInfo!.State = BlockState.FrogDisappear;
            // Hides the frog at once, as the leap is shown by a separate JumpFrog. That one is
            // made only if the goal still takes a frog.
            animator.Enabled = false;
            SortingOrderControl.SetEnabled(false);
            if (PuzzleController.IsCollectTarget(TargetType.Frog, 1))
                JumpFrog.Instantiate(Container.Position, color);
            EffectFrogSplash.Instantiate(Container.Position);
            SetTimer(CaughtTime);
            State = Runs;
        }
        else if (!DecTimer())
        {
            Container.BlockInfo!.State = BlockState.Normal;
            FinishedFunction();
            // The group forgets the frog only now, so until the timer ends it still counts towards
            // appearMax and the goal.
            PuzzleController.PuzzleGimmickManager.Find<FrogGimmick>()?.RemoveFrogObject(this);
            RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
        }
    }

    /// <summary>Plays an animation from a step of the function on. True once it has ended.</summary>
    bool IsOver(int step, int animation)
    {
        // The first call at the given step plays the animation and moves State on; later calls
        // land here and only ask whether it has ended.
        if (State != step)
            return animator.IsFinished;
        animator.Play(animation);
        State++;
        return false;
    }

    void Settle(bool isGrown)
    {
        // Set before idling, so that the idle animation fits the new size.
        IsGrown = isGrown;
        IdleAnimation();
        FinishedFunction();
    }
}
