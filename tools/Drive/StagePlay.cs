namespace Tavi.Drive;

/// <summary>How one play of a stage went.</summary>
/// <param name="Left">Moves, or seconds. Below zero when it was lost: so many more would have won it.</param>
/// <param name="Seconds">As somebody would need them who looks at the board before each move.</param>
public readonly record struct StagePlay(LimitType Limit, float Left, float Seconds, int Coins)
{
    /// <summary>Whoever would have needed no more than these moves, or seconds, says "so close!".</summary>
    const int NearMoves = 3, NearSeconds = 10;

    public bool IsWon => Left >= 0;

    public bool IsNear => !IsWon && Left >= -(Limit == LimitType.Time ? NearSeconds : NearMoves);

    /// <summary>The same play with more moves, or seconds.</summary>
    public StagePlay With(int more) => this with { Left = Left + more };

    /// <summary>Percent of them.</summary>
    public static int Won(StagePlay[] plays) => 100 * plays.Count(static play => play.IsWon) / plays.Length;

    public static string Tell(StagePlay[] plays)
    {
        var (won, lost) = (plays.Where(static play => play.IsWon).ToArray(), plays.Count(static play => !play.IsWon));
        return $"won {Won(plays),3} %  {(won.Length == 0 ? 0 : won.Average(static play => play.Left)),4:0.0} left  "
            + $"{plays.Average(static play => play.Seconds),4:0} s  near "
            + $"{(lost == 0 ? 0 : 100 * plays.Count(static play => play.IsNear) / lost),3} %";
    }
}
