/*
 * Keeps the lawn levels of the cells and the gnomes beneath them. Initialize and Initialize2 lay
 * both from their layers, and the public Create methods add more. Ground events lead to
 * GroundDamaged, which takes lawn away; after pieces have dropped, each gnome is checked by
 * UpdateGimmickInfo. That moves it from Buried to Out once its cells are bare, and to Sent once
 * the things above it have gone and its picture may fly. Gnomes and cells refer to each other
 * through GnomeInfo.Cells and GnomeInfoList.
 */
namespace Tavi.Puzzle;

/// <summary>Lawn that is mown by what happens above it, and the gnomes that lie buried there.</summary>
public sealed class GnomeGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    const string Sprites = "Puzzle/Prefabs/Objects/Gnome/GnomeSprites";

    /// <summary>What flies off with each level, the lowest first.</summary>
    static readonly Fragments[] Debris =
    [
        new([3, 4, 5], [135, 45, 315]) { Distance = 0.25f, Time = 0.5f },
        new([0, 1, 2], [135, 0, 225]) { Distance = 0.25f, Time = 0.5f },
        new([6, 7, 8, 9, 10], [135, 45, 180, 315, 225]) { Distance = 0.25f, Time = 0.5f }
    ];

    readonly List<GnomeInfo> gnomes = [];
    /// <summary>
    /// Both parameters are used again for each cell, so they must be Reset before every use.
    /// </summary>
    readonly GimmickBaseCallbackParameter news = new();
    readonly GimmickObjectCallbackParameter hit = new();

    public override GimmickType GimmickType => GimmickType.Gnome;

    public override string[] Templates => [Sprites, LawnBehaviour.Template, GnomeBehaviour.Template];

    /// <summary>Leaf bags bring lawn and gnomes to stages that begin without any.</summary>
    public override bool IsWanted(byte[,] map) => true;

    public override void Initialize(byte[,] map)
    {
        SetSpritePack(Sprites);
        foreach (var (cell, type) in CellsOf(map))
            CreateGnomeObject(cell, new GnomeType(type));
        IsInitialized = true;
    }

    /// <summary>The lawn, from its own layer.</summary>
    public override void Initialize2(byte[,] map)
    {
        foreach (var (cell, level) in CellsOf(map))
            CreateLawnObject(cell, level);
    }

    /// <summary>Buries a gnome, whose upper left cell is given.</summary>
    public void CreateGnomeObject(BlockInfo blockInfo, GnomeType type)
    {
        var cells = new List<BlockInfo>();
        for (var y = 0; y < type.Height; y++)
            for (var x = 0; x < type.Width; x++)
                if (PuzzleController.GetBlockInfo(blockInfo.Position + new BlockPosition(x, y)) is { } cell)
                    cells.Add(cell);
        var gnome = new GnomeInfo(cells, GnomeBehaviour.Instantiate(type, blockInfo.Position));
        // Lets each cell know what lies under it; Appear takes the entries out again.
        foreach (var cell in cells)
            cell.GnomeInfoList.Add(gnome);
        gnomes.Add(gnome);
    }

    /// <summary>Lays lawn, or lets what is there grow by as many levels.</summary>
    public void CreateLawnObject(BlockInfo blockInfo, int level)
    {
        if (blockInfo.Lawn is { } lawn)
            lawn.SetLevel(lawn.Level + level);
        else
            blockInfo.Lawn = LawnBehaviour.Instantiate(level, blockInfo.Position);
        // Comes after the cell's lawn is set, because drawing finds it through the cell. The eight
        // neighbours are drawn again too, and those off the board or without lawn are skipped.
        DrawAround(blockInfo.Position);
    }

    /// <summary>The lawn there has changed.</summary>
    void DrawAround(BlockPosition position)
    {
        for (var y = -1; y <= 1; y++)
            for (var x = -1; x <= 1; x++)
                PuzzleController.GetBlockInfo(position + new BlockPosition(x, y))?.Lawn?.Draw();
    }

    /// <summary>The cells whose lawn still hides a gnome.</summary>
    public int GetGnomeLawnCount() =>
        PuzzleController.BlockInfoMap.Cast<BlockInfo>().Count(static cell => cell is { IsExistGnome: true, IsExistLawn: true });

    public override void RegisterCallbacks()
    {
        // However the ground is hit, the lawn answers in the same way.
        foreach (var ground in (ReadOnlySpan<GimmickEvent<GimmickBaseCallbackParameter>>)[PuzzleGimmickManager.GroundDamaged,
            PuzzleGimmickManager.GroundExploded, PuzzleGimmickManager.GroundBlastSingle, PuzzleGimmickManager.GroundBlastDouble])
            ground.Add(this, GroundDamaged);
        PuzzleGimmickManager.AfterPieceDropped.Add(this, (PuzzleController _) =>
        {
            // Each gnome takes at most one step per event. Nothing called from here may add a
            // gnome, since changing the list ends the enumeration with an exception.
            foreach (var gnome in gnomes)
                UpdateGimmickInfo(gnome);
        });
    }

    void GroundDamaged(GimmickBaseCallbackParameter parameter)
    {
        var cell = parameter.BlockInfo;
        // One level goes per hit, or all of them with IsDamageAll: level 3 then throws the debris
        // of 3, 2 and 1 in turn. A cell without lawn ignores the hit.
        while (cell.Lawn is { } lawn)
        {
            Debris[lawn.Level - 1].Throw(
                PuzzleController.PuzzleEffectManager, SpritePack, PuzzleController.CalcBlockWorldPosition(cell.Position));
            PlaySE(SeID.Match_Brick);
            if (lawn.Level > 1)
                lawn.SetLevel(lawn.Level - 1);
            else
            {
                lawn.DestroySelf();
                // Also ends the loop; with IsDamageAll it would otherwise go on with the destroyed
                // lawn.
                cell.Lawn = null;
            }
            DrawAround(cell.Position);
            if (!parameter.IsDamageAll)
                return;
        }
    }

    void UpdateGimmickInfo(GnomeInfo gnome)
    {
        switch (gnome.State)
        {
            // A single cell with lawn left keeps the whole gnome buried.
            case GnomeInfo.Step.Buried when !gnome.Cells.Exists(static cell => cell.IsExistLawn):
                Appear(gnome);
                gnome.State = GnomeInfo.Step.Out;
                break;
            // Waits for the things that Appear asked to vanish, so the gnome does not fly off
            // through them.
            case GnomeInfo.Step.Out when GimmickObjectBase.WaitRequest(gnome.RequestedGimmicks):
                foreach (var cell in gnome.Cells)
                    if (cell.State == BlockState.GnomeAppear)
                        cell.DestroyGimmick();
                gnome.Picture.Collect();
                gnome.State = GnomeInfo.Step.Sent;
                break;
        }
    }

    /// <summary>Pieces above it vanish, obstacles take a hit.</summary>
    void Appear(GnomeInfo gnome)
    {
        // Done for all cells before any is hit, so that none lists the gnome any more while the
        // hits are dealt out.
        foreach (var cell in gnome.Cells)
            cell.GnomeInfoList.Remove(gnome);
        foreach (var cell in gnome.Cells)
        {
            if (cell.State != BlockState.Normal || !cell.CheckJudgeFlag(JudgeFlag.AffectGnomeAppeared))
                continue;
            if (cell.IsInfluenceGround)
            {
                // Reset leaves BlockInfo alone, so it is set each time. This class hears the event
                // as well, but these cells have already lost their lawn.
                news.Reset(gnome).BlockInfo = cell;
                PuzzleGimmickManager.GroundDamaged.Raise(news);
            }
            hit.Reset(gnome);
            // A null answer or no request to disappear means that the content stays, and the cell
            // keeps its Normal state.
            if (cell.Gimmick!.GnomeAppeared(hit) is null || !hit.IsRequestedDisappear)
                continue;
            gnome.RequestedGimmicks.Add(cell.Gimmick);
            // The mark by which UpdateGimmickInfo later finds the cells to empty.
            cell.State = BlockState.GnomeAppear;
        }
        PlaySE(SeID.ArtDiscovered);
    }
}
