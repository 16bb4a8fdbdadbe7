namespace Tavi.Presentation;

/// <summary>How letters stand out from what lies behind them.</summary>
public enum MaterialType
{
    None = 0, OutlineBrown = 1
}
