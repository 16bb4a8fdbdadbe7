namespace Tavi.Puzzle;

/// <summary>How a payment has ended.</summary>
public enum PayResult
{
    Wait = 0, Success = 1, Failed = 2
}
