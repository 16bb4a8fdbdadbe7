/*
 * Turns the text of one .snd recipe into a SoundRecipe. Read(string) groups lines into statements,
 * splits each into phrases, puts values in for words with $ and hands the result to
 * Read(Phrase[]), which stores a name, applies settings and shaping to the recipe, or adds a
 * layer. Mistakes gather in one list and are thrown together at the end, so a recipe is returned
 * only when there are none. Recipe, names and mistakes live in fields, so a reader serves for one
 * recipe.
 */
using System.Collections.Immutable;
using System.Security.Cryptography;
using System.Text;
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>Reads one sound recipe: a layer or a setting a line; a line that is set in goes on with the one above.</summary>
sealed class SoundReader(RecipeLibrary library, string path, Phrase[] values, ImmutableList<string> readers)
{
    /// <summary>
    /// The keys also decide in Read(Phrase[]) which statements concern the whole sound.
    /// </summary>
    static readonly Dictionary<string, Action<SoundRecipe, Phrase>> Settings = new()
    {
        ["room"] = static (recipe, said) => recipe.Room = ReadRoom(said),
        ["echo"] = static (recipe, said) =>
        {
            said.Expect(2);
            recipe.Echo = new Echo(said.Number(0, 0.01, 2), (float)said.Number(1, 0, 0.9));
        },
        ["length"] = static (recipe, said) => recipe.Length = said.Number(0.01, 20),
        ["loudness"] = static (recipe, said) => recipe.Loudness = said.Number(-30, 12),
        ["played"] = static (recipe, said) => recipe.PlayedAt = ReadPlayedAt(said),
        ["midi"] = static (recipe, said) =>
        {
            said.Expect(1, 2);
            // After "drum" the number is the second value: "midi drum 36" gives (36, true), "midi
            // 12" gives (12, false).
            var isDrum = said.Values[0] == "drum";
            recipe.Midi = ((int)said.Number(isDrum ? 1 : 0, 1, 128), isDrum);
        }
    };

    readonly string file = path + ".snd";
    readonly bool isInstrument = path.StartsWith(RecipeLibrary.Instruments);
    readonly List<Mistake> mistakes = [];
    readonly Dictionary<string, string[]> names = [];
    readonly SoundRecipe recipe = new() { Name = path };

    /// <summary>Reads "room 0.3" or, with the seconds until it is silent, "room 0.3 1.5".</summary>
    public static Room ReadRoom(Phrase said)
    {
        said.Expect(1, 2);
        return new Room((float)said.Number(0, 0, 2), said.Values.Length > 1 ? said.Number(1, 0.1, 10) : 0.9);
    }

    /// <summary>
    /// The number is value 1 because "at" is value 0.
    /// </summary>
    public static double ReadPlayedAt(Phrase said)
        => said.Words is ["played", "at", _]
            ? said.Number(1, 0.1, 4)
            : throw said.Wrong("Write \"played at 1.5\", the factor that the game uses.");

    /// <exception cref="RecipeException">There are mistakes.</exception>
    public SoundRecipe Read(string text)
    {
        // Words are filled in just before their statement is read, so a name holds only for
        // statements below its "set".
        foreach (var statement in Statements(text))
            RecipeText.Try(mistakes, () =>
                Read([.. statement.SelectMany(line => RecipeText.Phrases(file, line.Number, line.Text)).Select(Fill)]));
        // Has to wait until the statements are read, when the names are complete.
        foreach (var value in values)
            if (!names.ContainsKey(value.Words.ElementAtOrDefault(1) ?? ""))
                mistakes.AddRange(value.Wrong($"{path} sets no value of that name."
                    + RecipeText.Nearest(string.Join(' ', value.Values.ToArray().Take(1)), names.Keys)).Mistakes);
        // A layer that failed also leaves the list empty, so this is said only when nothing else
        // is wrong.
        if (recipe.Layers.Count == 0 && mistakes.Count == 0)
            mistakes.Add(new Mistake(file, 1, "Nothing sounds here. Add a layer, such as \"sine C5, decay 0.5\"."));
        if (recipe.NeedsNote && !isInstrument)
            mistakes.Add(new Mistake(file, 1, "A layer says no height, as only an instrument may. Give it a note, such as C5."));
        if (mistakes.Count > 0)
            throw new RecipeException(mistakes);
        // Hashes the text, then the key of each layer's recipe (an empty line for a layer without
        // one), so a change in a used recipe reaches this key too.
        recipe.Key = Convert.ToHexString(SHA256.HashData(
            Encoding.UTF8.GetBytes(string.Join('\n', recipe.Layers.Select(static layer => layer.Recipe?.Key).Prepend(text)))));
        return recipe;
    }

    static IEnumerable<List<(int Number, string Text)>> Statements(string text)
    {
        var statement = new List<(int, string)>();
        foreach (var (number, line) in RecipeText.Lines(text))
        {
            // A line without leading space starts a statement: "sine C5" and an indented "decay
            // 0.5" below it are one.
            if (!char.IsWhiteSpace(line[0]) && statement.Count > 0)
            {
                yield return statement;
                statement = [];
            }
            statement.Add((number, line));
        }
        if (statement.Count > 0)
            yield return statement;
    }

    void Read(Phrase[] statement)
    {
        var first = statement[0];
        if (first.Name == "set")
            Set(first);
        else if (Settings.ContainsKey(first.Name) || ShapingReader.Names.Contains(first.Name))
            foreach (var said in statement)
                RecipeText.Try(mistakes, () => ApplyToAll(said));
        else
        {
            var layer = LayerReader.Read(statement, (named, set) => library.Find(named, set, readers));
            if (!layer.Ends && !isInstrument)
                throw first.Wrong($"{first.Name} would never end. Add \"decay 0.5\" to let it die away, or \"hold 0.5\" to stop it.");
            recipe.Layers.Add(layer);
        }
    }

    void ApplyToAll(Phrase said)
    {
        // Read(Phrase[]) checked only the first phrase of the statement, so a later one may be
        // unknown and end in the throw.
        if (Settings.TryGetValue(said.Name, out var apply))
            apply(recipe, said);
        else if (!ShapingReader.Read(recipe.Shaping, said))
            throw said.Wrong($"\"{said.Name}\" says nothing about a whole sound."
                + RecipeText.Nearest(said.Name, [.. Settings.Keys, .. ShapingReader.Names]));
    }

    /// <summary>Gives a name to words; whoever uses this recipe may give it others.</summary>
    void Set(Phrase said)
    {
        said.Expect(2, 20);
        // A phrase handed in through values wins over the recipe's own: given "set height D5", the
        // line "set height C5" stores D5.
        names[said.Words[1]] = (values.FirstOrDefault(value => value.Words.ElementAtOrDefault(1) == said.Words[1]) ?? said).Words[2..];
    }

    /// <summary>
    /// One $ word may become several words, and those put in are not searched again.
    /// </summary>
    Phrase Fill(Phrase said) => said with
    {
        Words = [.. said.Words.SelectMany(word => word[0] != '$' ? [word] : names.TryGetValue(word[1..], out var words)
            ? words
            : throw said.Wrong($"{word} has no value. Set it above: \"set {word[1..]} 0.5\"."))]
    };
}
