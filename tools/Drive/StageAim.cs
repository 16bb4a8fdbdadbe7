using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>How often a stage should be won at the first try, in percent: so often that players have to think, and get on.</summary>
public readonly record struct StageAim(int Least, int Most)
{
    public static StageAim Of(DifficultyType difficulty, StageBot.Player player) => (difficulty, player) switch
    {
        (DifficultyType.VeryHard, StageBot.Player.Ordinary) => new(25, 50),
        (DifficultyType.Hard, StageBot.Player.Ordinary) => new(35, 65),
        (_, StageBot.Player.Ordinary) => new(60, 100),
        (DifficultyType.VeryHard, _) => new(30, 65),
        (DifficultyType.Hard, _) => new(45, 80),
        _ => new(75, 100)
    };

    /// <summary>Of those who lose, so many percent should have been near.</summary>
    public static int Near(DifficultyType difficulty) => difficulty == DifficultyType.VeryHard ? 50 : 33;

    public bool Holds(float percent) => percent >= Least && percent <= Most;

    public override string ToString() => $"{Least} to {Most} %";
}
