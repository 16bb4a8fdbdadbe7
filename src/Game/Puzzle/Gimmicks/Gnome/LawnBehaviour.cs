using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Lawn under a cell. Whatever happens above it mows a level.</summary>
[Template(LawnBehaviour.Template)]
public sealed class LawnBehaviour : PuzzleBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Gnome/Lawn";

    public const int Highest = 3;

    [Part] readonly JoiningCorners ground = null!;
    [Part("Blades")] readonly SpriteVariationControl blades = null!;
    BlockPosition place;

    public int Level { get; private set; }

    public static LawnBehaviour Instantiate(int level, BlockPosition blockPosition)
    {
        var lawn = PuzzleManager.Make<LawnBehaviour>(Template);
        lawn.Transform.SetParent(lawn.PuzzleController.PuzzleObjectParents.OtherParent);
        lawn.place = blockPosition;
        lawn.SetPosition(lawn.PuzzleController.CalcBlockWorldPosition(blockPosition));
        lawn.SortingOrderControl.SetSortingOrder(Priority.LAWN.Order());
        lawn.SetLevel(level);
        return lawn;
    }

    public void SetLevel(int level)
    {
        Level = Math.Min(level, Highest);
        blades.Select(Level - 1);
        Draw();
    }

    /// <summary>Closes up with lawn in the neighbouring cells, and ends where there is none.</summary>
    public void Draw() => ground.Draw(place, (x, y) => PuzzleController.GetBlockInfo(x, y) is { IsExistLawn: true }, Level - 1);
}
