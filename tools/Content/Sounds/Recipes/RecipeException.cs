namespace Tavi.Content.Sounds.Recipes;

/// <summary>A recipe cannot be played; all its mistakes are told at once.</summary>
sealed class RecipeException(params IReadOnlyList<Mistake> mistakes) : Exception(string.Join('\n', mistakes))
{
    public IReadOnlyList<Mistake> Mistakes => mistakes;
}
