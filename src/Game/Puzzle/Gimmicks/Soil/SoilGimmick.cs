/*
 * Keeps a grid of the earth at rest on the board, against which each SoilObject draws its edges.
 * Earth reports its coming and going through RegisterSoilObject, which only marks the grid stale.
 * Draw then redraws once for many changes, after the layer is laid and after pieces have dropped.
 */
namespace Tavi.Puzzle;

/// <summary>Knows where earth lies and lets neighbours close up.</summary>
public sealed class SoilGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    const string Sprites = "Puzzle/Prefabs/Objects/Soil/SoilSprites";

    readonly SoilObject?[,] map = new SoilObject?[puzzleController.BlockInfoMapHeight, puzzleController.BlockInfoMapWidth];
    bool isStale;

    public override string[] Templates => [Sprites, SoilObject.Template];

    /// <summary>Paper bags bring earth to stages that begin without any.</summary>
    public override bool IsWanted(byte[,] map) => true;

    public override void Initialize(byte[,] map)
    {
        SetSpritePack(Sprites);
        // The operator evaluates its right side even if the flag is already set, so the earth is
        // created in any case. Emeralds set the flag.
        foreach (var (cell, type) in CellsOf(map))
            cell.IsDontArrange |=
                SoilObject.Instantiate(PuzzleController.PuzzleGimmickObjectManager.GetContainer(cell), type).Kind != SoilKind.Soil;
        Draw();
        IsInitialized = true;
    }

    public override void RegisterCallbacks() => PuzzleGimmickManager.AfterPieceDropped.Add(this, (PuzzleController _) => Draw());

    /// <summary>Earth has come to a cell, or left it.</summary>
    public void RegisterSoilObject(BlockPosition position, SoilObject? soil)
    {
        map[position.Y, position.X] = soil;
        isStale = true;
    }

    /// <summary>
    /// Outside the board counts as no earth, so edges close there.
    /// </summary>
    public bool IsSoil(int x, int y) => x >= 0 && y >= 0 && x < map.GetLength(1) && y < map.GetLength(0) && map[y, x] is not null;

    void Draw()
    {
        if (!isStale)
            return;
        isStale = false;
        // One change can alter the edges of eight neighbours, so all earth is redrawn.
        foreach (var soil in map)
            soil?.DrawEdges();
    }
}
