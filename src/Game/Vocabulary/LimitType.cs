namespace Tavi;

/// <summary>What runs out.</summary>
public enum LimitType
{
    Move = 0, Time = 1
}
