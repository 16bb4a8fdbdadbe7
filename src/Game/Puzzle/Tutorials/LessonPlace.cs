namespace Tavi.Puzzle;

/// <summary>Cells from an upper left to a lower right one, or another place.</summary>
public readonly record struct LessonPlace(BlockPosition First, BlockPosition Last, LessonPart Part = LessonPart.None);
