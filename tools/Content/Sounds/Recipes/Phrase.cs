/*
 * Holds one phrase with its place in the file, so that whoever reads it can check its values and
 * report mistakes at the right line.
 */
using System.Globalization;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>A few words of a recipe that belong together, and where they stand: a name and what is said about it.</summary>
sealed record Phrase(string File, int Line, string[] Words)
{
    /// <summary>
    /// Needs at least one word; RecipeText.Phrases turns empty phrases away.
    /// </summary>
    public string Name => Words[0];

    public ReadOnlySpan<string> Values => Words.AsSpan(1);

    public RecipeException Wrong(string text) => new(new Mistake(File, Line, text));

    /// <summary>The only value of the phrase.</summary>
    public double Number(double least, double most)
    {
        Expect(1);
        return Number(0, least, most);
    }

    /// <summary>
    /// Both limits are allowed. The index is not checked against the number of values, so call
    /// Expect first or take the index from Values.Length.
    /// </summary>
    public double Number(int index, double least, double most)
    {
        if (!double.TryParse(Values[index], NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            throw Wrong($"\"{Values[index]}\" is no number. Write it as {Name} {least.ToString(CultureInfo.InvariantCulture)}.");
        if (number < least || number > most)
            throw Wrong(string.Create(CultureInfo.InvariantCulture, $"{Name} {number} is out of reach: it goes from {least} to {most}."));
        return number;
    }

    /// <summary>
    /// Without most, exactly least values are allowed.
    /// </summary>
    public void Expect(int least, int? most = null)
    {
        if (Values.Length < least || Values.Length > (most ?? least))
        {
            var count = most is null || most == least ? $"{least}" : $"{least} to {most}";
            throw Wrong($"\"{Name}\" takes {count} {(count == "1" ? "value" : "values")}, and here are {Values.Length}.");
        }
    }
}
