using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Lawn under a cell. Whatever happens above it mows a level.</summary>
[Template(LawnBehaviour.Template)]
public sealed class LawnBehaviour : PuzzleBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Gnome/Lawn";

    public const int Highest = 3;

    [Part("Level1..3")] readonly JoiningCorners[] levels = [];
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
    }

    /// <summary>Each level closes up with lawn beside it that is as high, and ends in a curve where there is none.</summary>
    public void Draw()
    {
        var isCovered = false;
        for (var level = Highest; level > 0; level--)
        {
            var isSeen = level <= Level && !isCovered;
            levels[level - 1].Object.SetActive(isSeen);
            isCovered |= isSeen && levels[level - 1].Draw(place, (x, y) => PuzzleController.GetBlockInfo(x, y)?.Lawn?.Level >= level);
        }
    }
}
