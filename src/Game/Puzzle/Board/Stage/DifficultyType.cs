/*
 * Grades a stage as normal, hard or very hard.
 */
namespace Tavi.Puzzle;

public enum DifficultyType
{
    /// <summary>
    /// ScriptablePuzzleStage.Difficulty picks VeryHard first when both of its flags are set.
    /// </summary>
    Normal = 0, Hard = 1, VeryHard = 2
}
