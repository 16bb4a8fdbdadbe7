using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// One step of building the board: a routine that reads a layer of the stage. A cell that is 0 there has nothing of its kind.
/// </summary>
public sealed record GimmickInitializer(MapDataType MapDataType, Func<PuzzleController, byte[,], IEnumerator<Wait>> Run)
{
    /// <summary>Waits until the templates and pictures of an obstacle are there, for as long as the player is in the puzzle.</summary>
    public static Wait Load(params IEnumerable<string> paths) => Wait.For(RoutineManager.Instance.StartIE(
        ResourceLoader.Run([.. paths.Select(static path => new LoadProperty(path, LoadCategory.PUZZLE))])));

    /// <summary>The step of a kind with a controller, which lays its objects once their templates are there.</summary>
    public static GimmickInitializer Of(MapDataType layer, Func<PuzzleController, GimmickBase> make)
    {
        return new(layer, Lay);

        IEnumerator<Wait> Lay(PuzzleController board, byte[,] map)
        {
            var controller = make(board);
            if (!controller.IsWanted(map))
                yield break;
            yield return Load(controller.Templates);
            // Its objects look for it.
            board.PuzzleGimmickManager.Add(controller);
            controller.Initialize(map);
        }
    }

    /// <summary>A later step of the same kind, once other things lie on the board.</summary>
    public static GimmickInitializer Then<T>(MapDataType layer) where T : GimmickBase
    {
        return new(layer, Lay);

        static IEnumerator<Wait> Lay(PuzzleController board, byte[,] map)
        {
            board.PuzzleGimmickManager.Find<T>()?.Initialize2(map);
            yield break;
        }
    }
}
