namespace Tavi.Storage;

/// <summary>The help that a returning player gets in one stage.</summary>
public sealed class PuzzleComebackHelpParameter
{
    public bool IsComeback { get; set; }
    public bool IsSuper { get; set; }
    public int ComebackNum { get; set; }

    public void Clear() => (IsComeback, IsSuper, ComebackNum) = (false, false, 0);
}
