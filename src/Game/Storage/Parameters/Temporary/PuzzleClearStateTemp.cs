namespace Tavi.Storage;

/// <summary>How the last stage went, as the adventure wants to know it.</summary>
public enum PuzzleClearStateTemp
{
    Cancel = -2, Navigate = -1, None = 0, Clear = 1, Barely = 2, Safe = 4, UseMoreSkill = 8, Max = 9
}
