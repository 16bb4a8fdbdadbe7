namespace Tavi.Engine;

/// <summary>What is wrong in a content file, where it stands, and how to mend it.</summary>
public sealed record Mistake(string File, int Line, string Text)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}
