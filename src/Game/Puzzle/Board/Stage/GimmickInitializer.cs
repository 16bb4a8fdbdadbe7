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
}
