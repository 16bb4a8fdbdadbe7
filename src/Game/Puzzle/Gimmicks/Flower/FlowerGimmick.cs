/*
 * Lays the flower beds and changes the pieces their flowers reach. A bed in full bloom registers
 * itself; Fire then gives it its cells, and each flower it sends comes back through
 * NotifyFlowerArrived. Finish frees the cells at the end. The volley itself is run by the base
 * class, which uses the overrides here.
 */
namespace Tavi.Puzzle;

/// <summary>Flower beds in full bloom turn pieces anywhere on the board into flowers, and close again.</summary>
public sealed class FlowerGimmick(PuzzleController puzzleController) : VolleyGimmick<FlowerBedObject>(puzzleController)
{
    public override GimmickType GimmickType => GimmickType.Flower;

    public override string[] Templates => [FlowerBedObject.Template, FlowerBehaviour.Template, EffectFlower.Template];

    protected override int Number => 4;

    protected override BlockState Marked => BlockState.FlowerTargetReady;

    protected override float RestTime => 0.2f;

    protected override bool FiresAtNothing => false;

    public override bool IsWanted(byte[,] map) => map.Cast<byte>().Contains((byte)PlaceType.Kadan);

    /// <summary>The layer has the places of the board, beds among them.</summary>
    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, value) in CellsOf(map))
            if (value == (byte)PlaceType.Kadan)
            {
                Lay<FlowerBedObject>(cell, FlowerBedObject.Template).Initialize(this);
                cell.IsDontArrange = true;
            }
        IsInitialized = true;
    }

    /// <summary>The bed is in full bloom.</summary>
    public void RegisterFlowerBed(FlowerBedObject bed)
    {
        // A bed that fills up once the stage is clear is not added, and so is not sent to bloom.
        if (!PuzzleController.IsStageClear)
            Add(bed);
    }

    protected override BlockInfo? FindTarget() => PuzzleController.FindChangeableBlock(isBlockOnly: true);

    protected override void Fire(FlowerBedObject source, BlockInfo[] cells) => source.Bloom(cells);

    public void NotifyFlowerArrived(BlockInfo cell)
    {
        cell.ChangePieceType(PieceType.Flower);
        cell.PieceOrigin = PieceOrigin.Gimmick;
        Arrived();
    }

    protected override void Finish(IReadOnlyList<BlockInfo> cells)
    {
        foreach (var cell in cells)
        {
            // NotifyFlowerArrived leaves the state alone, so a cell marked for a flower is passed
            // over by FireworksTargetFinder.Any, which takes only Normal ones, until this point.
            cell.State = BlockState.Normal;
            AddReserveBlockInfo(cell);
        }
    }
}
