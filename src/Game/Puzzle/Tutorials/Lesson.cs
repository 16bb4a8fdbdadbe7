namespace Tavi.Puzzle;

/// <summary>What a stage teaches, step by step. Its words stand beside the steps, and the build puts them among the texts.</summary>
public sealed class Lesson : IAsset
{
    public const string Folder = "Puzzle/Lessons/", Extension = ".lesson", TextPrefix = "TUTORIAL_";

    /// <summary>
    /// A lesson with a number from here on says again what an earlier one has taught: in the stage that is the rest of its number.
    /// </summary>
    const int Reminders = 20_000;

    public static string ReminderOf(int stage) => $"Tutorial{Reminders + stage}";

    /// <summary>The stage of a reminder; none for a lesson, whose row names it.</summary>
    public static int? StageOf(string reminder) => NumberOf(reminder) is var number and > Reminders ? number - Reminders : null;

    /// <summary>The resource path; the number at its end is the one by which players have learned it.</summary>
    public required string Name { get; init; }

    public PuzzleTutorialDefine.FaceIconType Speaker { get; set; }

    /// <summary>The stage goes without the gauge: there is enough to learn.</summary>
    public bool HidesGauge { get; set; }

    public List<LessonStep> Steps { get; } = [];

    public int Number => NumberOf(Name);

    public static int NumberOf(string name) =>
        int.Parse(name.AsSpan(name.LastIndexOf("Tutorial", StringComparison.OrdinalIgnoreCase) + "Tutorial".Length));
}
