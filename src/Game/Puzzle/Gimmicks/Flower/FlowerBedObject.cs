/*
 * Grows a bed step by step and lets it bloom when FlowerGimmick says so. Hits only add to energy;
 * OnFrame spends one unit for each level and waits for the animation to finish before the next
 * step. At the third level the bed registers with the gimmick and stays Full until Bloom is
 * called. An event in the blooming animation sends the flowers, then the bed closes and starts
 * again at level 0.
 */
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A flower bed. Whatever happens around it lets it grow; after three times it blooms and sends flowers out.</summary>
public sealed class FlowerBedObject : GimmickObject
{
    public const string Template = "Puzzle/Prefabs/Objects/Flower/FlowerBed";

    const int BLOOM_LEVEL_MAX = 3;

    const int Rests = 0, Grows = 1, Full = 2, Blooms = 3, Returns = 4;

    /// <summary>
    /// Indexed by bloomLevel before it rises, so there must be BLOOM_LEVEL_MAX entries: the first
    /// step plays Lv2, the third Full.
    /// </summary>
    static readonly int[] Levels = [Animator.Hash("Lv2"), Animator.Hash("Lv3"), Animator.Hash("Full")];

    static readonly int Blooming = Animator.Hash("Bloom"), Return = Animator.Hash("Return");

    PuzzleAnimator animator = null!;
    FlowerGimmick gimmick = null!;
    BlockInfo[] targets = [];
    int bloomLevel, energy, updateState;

    public override GimmickObjectType Type => GimmickObjectType.FlowerBed;

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(Object.GetInChildren<Animator>(withInactive: true)!);
        Object.GetInChildren<AnimationEvent>(withInactive: true)!.AddActions(0, SendFlowers);
    }

    public void Initialize(FlowerGimmick gimmick)
    {
        this.gimmick = gimmick;
        SortingOrderControl.SetSortingOrder(RelativePriority.FLOWER_BED.Order());
        SetActionFlag(ActionFlag.CanWarp, true);
        SetJudgeFlag(JudgeFlag.AffectExplosion | JudgeFlag.AffectBlastDouble | JudgeFlag.AffectAdjacentMatch
            | JudgeFlag.AffectAdjacentBlastSingle | JudgeFlag.TargetFireworks | JudgeFlag.CannotErodeHoney, true);
    }

    public override void PlayAnimation(int stateNameHash) => animator.Play(stateNameHash);

    public override bool IsFinishedAnimation => animator.IsFinished;

    // ---- hits

    public override void Exploded(GimmickObjectCallbackParameter hit) => Charge();

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Charge();

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit) => Charge();

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => Charge();

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Charge();

    public override SeID Tap() => SeID.Tap_FlowerBed;

    /// <summary>What comes while it blooms lets it grow afterwards.</summary>
    void Charge()
    {
        // Hits are saved up: of five in a row, three bring the bloom and the other two raise the
        // bed again once it has closed.
        if (!PuzzleController.IsStageClear)
            energy++;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        switch (updateState)
        {
            case Rests when energy > 0:
                energy--;
                // The board waits for what may come of it.
                SetMoving(true);
                // bloomLevel is at most 2 here: at 3 the bed leaves Rests, and it comes back with
                // 0.
                animator.Play(Levels[bloomLevel++]);
                PlaySE(SeID.Match_FlowerBed);
                updateState = Grows;
                break;
            case Grows when animator.IsFinished:
                updateState = bloomLevel < BLOOM_LEVEL_MAX ? Rests : Full;
                if (updateState == Full)
                    gimmick.RegisterFlowerBed(this);
                // Energy left over keeps the board waiting between two levels. A full bed lets go
                // even with energy left, since its next step comes from the gimmick.
                SetMoving(updateState == Rests && energy > 0);
                break;
            case Blooms when animator.IsFinished:
                animator.Play(Return);
                updateState = Returns;
                break;
            case Returns when animator.IsFinished:
                bloomLevel = 0;
                updateState = Rests;
                break;
        }
    }

    /// <summary>Opens and sends a flower to each of the cells.</summary>
    public void Bloom(BlockInfo[] cells)
    {
        // Must be in place before the animation starts, as its event reads them.
        targets = cells;
        animator.Play(Blooming);
        PlaySE(SeID.Move_Flower);
        updateState = Blooms;
    }

    void SendFlowers()
    {
        foreach (var cell in targets)
            FlowerBehaviour.Instantiate(gimmick, Container.Position, cell);
        // Emptied so that a repeated event sends no second set.
        targets = [];
    }
}
