using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>How often the bot should win a stage, in percent: so often that players have to think, and get on.</summary>
public readonly record struct StageAim(int Least, int Best, int Most)
{
    public static StageAim Of(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.VeryHard => new(30, 45, 60),
        DifficultyType.Hard => new(45, 60, 80),
        _ => new(75, 88, 100)
    };

    public bool Holds(int percent) => percent >= Least && percent <= Most;

    public override string ToString() => $"{Least} to {Most} %";
}
