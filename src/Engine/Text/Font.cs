namespace Tavi.Engine;

/// <summary>Letters to write with: a regular face, a heavier one for emphasis, and a font to ask for letters that it lacks.</summary>
public sealed record Font(string Name, FontFace Regular, FontFace? Bold = null, Font? Fallback = null) : IAsset
{
    /// <summary>Height of a line, in parts of the font size.</summary>
    public float LineHeight { get; init; } = 1;

    /// <summary>The face that has the character; the regular one when none has it.</summary>
    public FontFace FaceFor(int character, bool bold)
    {
        var own = bold && Bold is not null ? Bold : Regular;
        if (character < 128 || own.Has(character))
            return own;
        for (var other = Fallback; other is not null; other = other.Fallback)
            if (other.Regular.Has(character))
                return other.FaceFor(character, bold);
        return own;
    }
}
