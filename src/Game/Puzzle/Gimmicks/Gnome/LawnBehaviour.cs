namespace Tavi.Puzzle;

/// <summary>Lawn under a cell. Whatever happens above it mows a level.</summary>
[Template(LawnBehaviour.Template)]
public sealed class LawnBehaviour : PuzzleBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Gnome/Lawn";

    public const int Highest = 3;

    public int Level { get; private set; }

    public static LawnBehaviour Instantiate(int level, BlockPosition blockPosition)
    {
        var lawn = PuzzleManager.Make<LawnBehaviour>(Template);
        lawn.Transform.SetParent(lawn.PuzzleController.PuzzleObjectParents.OtherParent);
        lawn.SetPosition(lawn.PuzzleController.CalcBlockWorldPosition(blockPosition));
        lawn.SortingOrderControl.SetSortingOrder(Priority.LAWN.Order());
        lawn.SetLevel(level);
        return lawn;
    }

    public void SetLevel(int level)
    {
        Level = Math.Min(level, Highest);
        SwitchSprite(Level - 1);
    }
}
