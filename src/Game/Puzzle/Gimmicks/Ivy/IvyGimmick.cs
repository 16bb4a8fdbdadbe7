/*
 * Lets ivy grow, thicken and be cut. Thin ivy is an IvyBehaviour in the cell, and thick ivy has an
 * obstacle in the cell's gimmick container on top of that. The callbacks cut ivy and note in
 * IsCutBack when that stops growth; Start then either does nothing or picks up to two cells, which
 * Take covers or thickens. Whatever changes the ivy calls Changed.
 */
namespace Tavi.Puzzle;

/// <summary>
/// Ivy takes up to two cells after a move, or grows thick where it is. What happens above clears it; a thick one first lets go of its
/// piece.
/// </summary>
public sealed class IvyGimmick(PuzzleController puzzleController) : SpreadGimmick(puzzleController)
{
    public const int Thickest = 2;

    const int GROW_NUM = 2;

    public override GimmickType GimmickType => GimmickType.Ivy;

    public override string[] Templates =>
        [IvyBehaviour.Template, Obstacles.Ivy.Template, Obstacles.Ivy.Template + "Sprites", EffectChainMatch.Template];

    protected override TargetType Target => TargetType.Ivy;

    protected override Priority Priority => Priority.IVY_TYPE1_BACK;

    protected override JoiningCorners? PictureOf(BlockInfo cell) => cell.Ivy?.Picture;

    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, level) in CellsOf(map))
            DoCreateIvy(cell, level);
        // Thick ivy counts once, like thin: the goal is about cells, not levels.
        ExpectOnly(CellsOf(map).Count());
        IsInitialized = true;
    }

    /// <summary>Puts ivy into a cell. The goal does not know of it.</summary>
    public void DoCreateIvy(BlockInfo cell, int level)
    {
        // The ground ivy comes first at either level, since the tangle only lies over it and Cut
        // needs it to clear the cell.
        cell.Ivy = IvyBehaviour.Instantiate(cell.Position);
        Changed();
        if (level == Thickest)
            Thicken(PuzzleController.PuzzleGimmickObjectManager.GetContainer(cell));
    }

    ObstacleObject Thicken(GimmickObjectBase container)
    {
        Changed();
        return ObstacleObject.Instantiate(container, Obstacles.Ivy, 1);
    }

    protected override void Draw(BlockInfo cell, JoiningCorners picture)
    {
        base.Draw(cell, picture);
        // The tangle is drawn apart from the ground ivy and joins up only with neighbours that are
        // thick too.
        cell.Gimmick?.GetGimmickObject(GimmickObjectType.Ivy)?.Object.Get<JoiningCorners>()?.Draw(
            cell.Position, (x, y) => PuzzleController.GetBlockInfo(x, y) is { IsThickIvy: true });
    }

    public override void RegisterCallbacks()
    {
        base.RegisterCallbacks();
        PuzzleGimmickManager.GroundDamaged.Add(this, (GimmickBaseCallbackParameter news) => Cut(news, news.IsMatchedManual));
        foreach (var ground in (ReadOnlySpan<GimmickEvent<GimmickBaseCallbackParameter>>)[PuzzleGimmickManager.GroundExploded,
            PuzzleGimmickManager.GroundBlastSingle, PuzzleGimmickManager.GroundBlastDouble])
            ground.Add(this, (GimmickBaseCallbackParameter news) => Cut(news, isByPlayer: true));
        PuzzleGimmickManager.ObstacleWorn.Add(this, (PuzzleGimmickManager.WearNews news) =>
        {
            if (news.Obstacle.Kind != Obstacles.Ivy)
                return;
            // Wearing off a tangle stops growth only if the player did it. The ivy on the ground
            // stays and still counts for the goal.
            IsCutBack |= news.IsByPlayer;
            Changed();
        });
    }

    void Cut(GimmickBaseCallbackParameter news, bool isByPlayer)
    {
        var cell = news.BlockInfo;
        var isThick = cell.IsThickIvy;
        // Damage to the ground does not reach ivy under a tangle, unless it is the kind that
        // breaks everything at once.
        if (cell.Ivy is not { } ivy || isThick && !news.IsDamageAll)
            return;
        IsCutBack |= isByPlayer || isThick;
        cell.Ivy = null;
        ivy.Wither();
        Collect(cell);
        Changed();
    }

    /// <summary>It leaves paper bags alone, and what is locked: honey, and ivy that is thick already.</summary>
    protected override bool CanTake(BlockInfo cell, WallBit side) => base.CanTake(cell, side) && !cell.PieceType.IsPaperBag();

    /// <summary>
    /// Collects all sources before anything grows, so new ivy does not spread further in the same
    /// round.
    /// </summary>
    protected override void Start()
    {
        if (IsCutBack || !IsUnderWay)
            return;
        var sources = new List<(BlockInfo Cell, List<BlockInfo> Ways)>();
        foreach (var cell in PuzzleController.BlockInfoMap)
            if (cell.Ivy is not null && cell.Gimmick?.GetGimmickObject(GimmickObjectType.Sheet) is null
                && WaysFrom(cell).ToList() is var ways)
            {
                // With its own cell among the ways, a source can thicken where it stands instead
                // of spreading.
                if (CanTake(cell, WallBit.None))
                    ways.Add(cell);
                if (ways.Count > 0)
                    sources.Add((cell, ways));
            }
        var taken = new List<BlockInfo>();
        while (sources.Count > 0 && taken.Count < GROW_NUM)
        {
            // Each round uses up a way, so the loop ends. A source with ways A and B may give
            // both, one after the other. One that draws a cell already taken drops out even if it
            // has others left, so fewer than two cells may grow.
            var source = Any(sources);
            var cell = Any(source.Ways);
            source.Ways.Remove(cell);
            if (taken.Contains(cell) || source.Ways.Count == 0)
                sources.Remove(source);
            if (taken.Contains(cell))
                continue;
            taken.Add(cell);
            Take(cell, source.Cell);
        }
    }

    void Take(BlockInfo cell, BlockInfo from)
    {
        // Ivy that thickens creeps from its own cell and adds nothing to the goal, as the cell is
        // counted already. Only a newly covered cell raises it by one.
        if (cell.Ivy is not null)
        {
            Creep(Thicken(cell.Gimmick!), cell, cell);
            PlaySE(SeID.Ivy_Evolve);
            return;
        }
        DoCreateIvy(cell, level: 1);
        Creep(cell.Ivy!, cell, from);
        PlaySE(SeID.Ivy_Grow);
        Expect(1);
    }
}
