namespace Tavi.Engine;

/// <summary>Letters to write with: a regular face, a heavier one for emphasis, and a font to ask for letters that it lacks.</summary>
public sealed class Font(string name) : IAsset
{
    public string Name { get; } = name;

    /// <summary>While its file is missing, the next best face takes its place; null without any.</summary>
    [Setting] public required FontFace Regular { get => field ?? Bold ?? Fallback?.Regular!; init; }

    /// <summary>For emphasis; none writes that with the regular face.</summary>
    [Setting] public FontFace? Bold { get; init; }

    /// <summary>Whom to ask for letters that this one lacks.</summary>
    [Setting] public Font? Fallback { get; init; }

    /// <summary>Height of a line, in parts of the font size.</summary>
    [Setting] public float LineHeight { get; init; } = 1;

    /// <summary>The face that has the character; the regular one when none has it.</summary>
    public FontFace FaceFor(int character, bool bold)
    {
        var own = bold && Bold is not null ? Bold : Regular;
        if (character < 128 || own.Has(character))
            return own;
        for (var other = Fallback; other is not null; other = other.Fallback)
            if (other.Regular?.Has(character) == true)
                return other.FaceFor(character, bold);
        return own;
    }
}
