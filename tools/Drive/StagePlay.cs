namespace Tavi.Drive;

/// <summary>How one play of a stage went.</summary>
/// <param name="IsNear">Of each goal one thing is missing at most, or a tenth.</param>
/// <param name="Left">Moves, or seconds.</param>
/// <param name="Seconds">As somebody would need them who looks at the board before each move.</param>
public readonly record struct StagePlay(bool IsWon, bool IsNear, int Moves, float Left, float Seconds, int Coins);
