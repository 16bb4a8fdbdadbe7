using System.Globalization;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>
/// A height in a recipe: fixed (C5, 440), or measured from the note that is played (x2 twice as high, +7 or -12 half-tones off).
/// </summary>
readonly record struct Tone(float Value, bool OfNote)
{
    public static readonly Tone Note = new(1, true);

    public static bool TryRead(string word, out Tone tone)
    {
        tone = default;
        var number = word.TrimStart('x');
        if (NoteName.TryRead(word, out var key))
            tone = new(NoteName.Hertz(key), false);
        else if (!float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
            return false;
        else if (word[0] is '+' or '-')
            tone = new(MathF.Pow(2, value / 12), true);
        else if (value <= 0)
            return false;
        else
            tone = new(value, word[0] == 'x');
        return true;
    }

    public float Hertz(float note) => OfNote ? note * Value : Value;
}
