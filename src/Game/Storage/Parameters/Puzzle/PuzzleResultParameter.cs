namespace Tavi.Storage;

/// <summary>The last stage: why it was played and how it ended.</summary>
public sealed class PuzzleResultParameter
{
    [Saved] public PuzzleType PuzzleType { get; private set; }
    [Saved] public ResultType ResultType { get; private set; }

    public void Set(PuzzleType puzzleType, ResultType resultType) => (PuzzleType, ResultType) = (puzzleType, resultType);

    public void Reset() => Set(PuzzleType.Normal, ResultType.None);
}
