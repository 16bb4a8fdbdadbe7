namespace Tavi;

/// <summary>How a stage ended.</summary>
public enum ResultType
{
    None = 0, Success = 1, Failed = 2
}
