namespace Tavi.Puzzle;

/// <summary>
/// A bag of garden leaves. The third hit tears it, and lawn spreads around it ring by ring, with gnomes beneath.
/// </summary>
[Template(LeafBagObject.Template)]
public sealed class LeafBagObject : SquareObject
{
    public const string Template = "Puzzle/Prefabs/Objects/LeafBag/LeafBag";

    public const int Levels = 3;

    /// <summary>Cells of the area over which it spreads, in each direction, and how many of them lie to the left of the bag.</summary>
    public const int Area = 6;
    const int Before = 2;

    const int Rings = 3;
    const float FirstRingAfter = 0.2f, RingTime = 0.04f;

    static readonly string[] Idle = ["Idle1", "Idle2", "Idle3"], Change = ["Change1_2", "Change2_3"];

    [Part("Root")] readonly Animator root = null!;
    PuzzleAnimator animator = null!;
    LeafBagData data = null!;
    GnomeGimmick gnomes = null!;
    object? lastCause;
    int ring;
    bool isExploded;

    public override GimmickObjectType Type => GimmickObjectType.LeafBag;

    /// <summary>Hits that it has taken, from 0.</summary>
    public int Level { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(root);
        gnomes = PuzzleController.PuzzleGimmickManager.Find<GnomeGimmick>()!;
        AddFunction(GimmickObjectFunction.LeafBagExplosion, FuncLeafBagExplosion);
    }

    public void Initialize(BlockInfo cell, LeafBagData leafBagData)
    {
        (data, Level) = (leafBagData, Math.Clamp(leafBagData.level, 0, Levels - 1));
        SetJudgeFlag(JudgeFlag.AffectExplosion | JudgeFlag.AffectBlastDouble | JudgeFlag.AffectAdjacentMatch | JudgeFlag.TargetFireworks
            | JudgeFlag.CannotErodeHoney, true);
        Cover(cell, RelativePriority.LEAF_BAG.Order());
        animator.Play(Idle[Level]);
    }

    public override void EnableVisible(bool isEnable)
    {
        var wasVisible = IsActiveSelf;
        base.EnableVisible(isEnable);
        // Hidden, the animator has forgotten how full the bag was.
        if (isEnable && !wasVisible)
            animator.Play(Idle[Level]);
    }

    // ---- hits

    public override void Exploded(GimmickObjectCallbackParameter hit) => Damage(hit, isFullBreak: false);

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Damage(hit, isFullBreak: false);

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit) => Damage(hit, isFullBreak: false);

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => Damage(hit, isFullBreak: false);

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Damage(hit, isFullBreak: true);

    /// <summary>Its rest begins with a wobble.</summary>
    public override SeID Tap()
    {
        if (!isExploded)
            animator.Play(Idle[Level]);
        return SeID.None;
    }

    void Damage(GimmickObjectCallbackParameter hit, bool isFullBreak)
    {
        // What reaches several of its cells is one hit.
        if (isExploded || hit.Object == lastCause)
            return;
        lastCause = hit.Object;
        PlaySE(SeID.Match_Brick);
        if (Level == Levels - 1 || isFullBreak)
        {
            isExploded = true;
            Container.RequestFunction(GimmickObjectFunction.LeafBagExplosion);
        }
        else
            animator.Play(Change[Level++]);
    }

    // ---- the end

    void FuncLeafBagExplosion()
    {
        const int Empties = 2;
        switch (State)
        {
            case Begins:
                SetMoving(true);
                animator.Play("Disappear");
                PlaySE(SeID.ArtDiscovered);
                SetTimer(FirstRingAfter);
                State = Runs;
                break;
            case Runs when !DecTimer():
                ScatterLawn(++ring);
                SetTimer(RingTime);
                if (ring < Rings)
                    break;
                ScatterGnomes();
                State = Empties;
                break;
            case Empties when animator.IsFinished:
                FinishedFunction();
                DeleteAll();
                break;
        }
    }

    /// <summary>Two levels under the bag and around it, one in the outermost ring, which has no corners.</summary>
    void ScatterLawn(int ring)
    {
        for (var y = 0; y < Area; y++)
            for (var x = 0; x < Area; x++)
                if (RingOf(x, y) == ring && CellAt(x, y) is { BlockType: BlockType.Block } cell)
                    gnomes.CreateLawnObject(cell, ring < Rings ? 2 : 1);
    }

    void ScatterGnomes()
    {
        for (var i = 0; i < Math.Min(data.gnomeMap.Length, Area * Area); i++)
            if (data.gnomeMap[i] != 0 && RingOf(i % Area, i / Area) > 0 && CellAt(i % Area, i / Area) is { } cell)
                gnomes.CreateGnomeObject(cell, new GnomeType(data.gnomeMap[i]));
    }

    BlockInfo? CellAt(int x, int y) =>
        PuzzleController.GetBlockInfo(Container.BlockInfo!.Position + new BlockPosition(x - Before, y - Before));

    /// <summary>1 for the cells of the bag, 0 for the corners of the area.</summary>
    static int RingOf(int x, int y)
    {
        var (across, down) = (Distance(x), Distance(y));
        return across == Rings && down == Rings ? 0 : Math.Max(across, down);

        static int Distance(int at) => at < Area / 2 ? Area / 2 - at : at - Area / 2 + 1;
    }
}
