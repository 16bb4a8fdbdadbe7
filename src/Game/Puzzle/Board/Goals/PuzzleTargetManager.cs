/*
 * Keeps two fixed goal slots, which Initialize fills from the stage and which are then searched by
 * type or judged together.
 */
namespace Tavi.Puzzle;

/// <summary>The one or two goals of a stage.</summary>
public sealed class PuzzleTargetManager
{
    public TargetInfo[] TargetInformations { get; } = [new(0), new(1)];

    public void Initialize(ScriptablePuzzleStage stageData)
    {
        foreach (var target in TargetInformations)
        {
            // A missing entry reads as 0, which is None and leaves the slot unused.
            target.TargetType = (TargetType)stageData.arrTargetType.ElementAtOrDefault(target.Index);
            target.Max = stageData.arrTargetMax.ElementAtOrDefault(target.Index);
        }
    }

    public TargetInfo? GetTargetInfo(TargetType type) => Array.Find(TargetInformations, target => target.TargetType == type);

    /// <summary>
    /// With no goals at all this is true.
    /// </summary>
    public bool IsAllClear() => Array.TrueForAll(TargetInformations, static target => target.TargetType == TargetType.None || target.IsMet);
}
