using Tavi.Content.Sounds.Recipes;

namespace Tavi.Content.Sounds.Music;

/// <summary>One bar as it is written: its signs share it evenly; a group in brackets shares one step.</summary>
sealed record Bar(string File, int Line, string[] Signs)
{
    public RecipeException Wrong(string text) => new(new Mistake(File, Line, text));
}

/// <summary>A stretch of a piece: the bars of each part, and those of the chords.</summary>
sealed class Section(string name)
{
    public const string Chords = "chords";

    public string Name => name;

    public Dictionary<string, List<Bar>> Lines { get; } = [];

    public int Bars => Lines.Values.Select(static bars => bars.Count).DefaultIfEmpty(0).Max();
}
