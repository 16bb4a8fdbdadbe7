namespace Tavi;

/// <summary>Why a stage is played.</summary>
public enum PuzzleType
{
    Normal = 0, CounterStop = 1, Event = 2, DebugBoot = 3, StageEditor = 4
}
