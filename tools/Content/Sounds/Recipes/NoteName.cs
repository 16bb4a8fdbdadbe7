namespace Tavi.Content.Sounds.Recipes;

/// <summary>Notes by name: C4 is the middle of the piano and number 60, F#4 and Gb4 are one key.</summary>
static class NoteName
{
    static readonly int[] White = [9, 11, 0, 2, 4, 5, 7];

    /// <summary>The tone without its octave, from C = 0 to B = 11, and how many letters spell it.</summary>
    public static bool TryReadTone(ReadOnlySpan<char> text, out int tone, out int letters)
    {
        (tone, letters) = (0, 0);
        if (text is not [>= 'A' and <= 'G', ..])
            return false;
        letters = text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;
        tone = White[text[0] - 'A'] + (letters == 1 ? 0 : text[1] == '#' ? 1 : -1);
        return true;
    }

    public static bool TryRead(ReadOnlySpan<char> text, out int number)
    {
        number = 0;
        if (!TryReadTone(text, out var tone, out var letters) || text[letters..] is not [>= '0' and <= '8' and var octave])
            return false;
        number = 12 * (octave - '0' + 1) + tone;
        return true;
    }

    public static float Hertz(double number) => (float)(440 * Math.Pow(2, (number - 69) / 12));
}
