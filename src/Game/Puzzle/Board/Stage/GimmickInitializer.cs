namespace Tavi.Puzzle;

/// <summary>
/// One step of building the board: a routine that reads a layer of the stage. A cell that is 0 there has nothing of its kind.
/// </summary>
public sealed record GimmickInitializer(MapDataType MapDataType, Func<PuzzleController, byte[,], IEnumerator<Wait>> Run);
