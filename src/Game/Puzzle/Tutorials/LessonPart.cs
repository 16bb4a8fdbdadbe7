namespace Tavi.Puzzle;

/// <summary>Places that a lesson can light beside the cells of the board.</summary>
public enum LessonPart
{
    None, Moves, Goals, Gauge, Hammer,

    /// <summary>The rainbow star on the board, wherever it lies.</summary>
    Star
}
