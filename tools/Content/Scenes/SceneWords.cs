using Tavi.Engine;

namespace Tavi.Content.Scenes;

/// <summary>The words that writers of scenes have for what happens, and for places, music, sounds and pictures.</summary>
sealed class SceneWords
{
    public const string File = "Adventure/Scenes/Scenes.words";

    readonly Dictionary<string, Dictionary<string, string[]>> names = [];
    readonly HashSet<string> unseen = [];

    public SceneWords(string content, List<Mistake> mistakes)
    {
        var path = Path.Combine(content, File);
        List<ContentLine> directions = [];
        foreach (var part in ContentText.Read(File, System.IO.File.Exists(path) ? System.IO.File.ReadAllText(path) : "", mistakes))
        {
            var words = part.Below.DistinctBy(Word)
                .ToDictionary(Word, static line => line.Words.Skip(1).Select(ContentText.Unquote).ToArray());
            switch (part.First)
            {
                case "direct":
                    Directions = words;
                    directions = part.Below;
                    break;
                case "do":
                    Deeds = [.. words.Keys];
                    unseen = [.. words.Keys.Where(deed => words[deed].Contains("unseen"))];
                    break;
                case "write":
                    Writings = [.. words.Keys];
                    break;
                case "name" when part.Words.Count == 2:
                    names[part.Words[1]] = words;
                    break;
                default:
                    mistakes.Add(new Mistake(File, part.Number, "here stands direct, do, write, or name with a kind"));
                    break;
            }
        }

        string[] kinds = ["number", "person", .. names.Keys];
        foreach (var line in directions)
            foreach (var kind in line.Words.Skip(1).Select(static word => word.TrimEnd('?')).Where(kind => !kinds.Contains(kind)))
                mistakes.Add(new Mistake(File, line.Number, $"no names are of the kind \"{kind}\"{ContentTypes.Closest(kind, kinds)}"));

        static string Word(ContentLine line) => ContentText.Unquote(line.First);
    }

    /// <summary>What a line can direct, and the kinds of what follows.</summary>
    public IReadOnlyDictionary<string, string[]> Directions { get; } = new Dictionary<string, string[]>();

    /// <summary>What people do.</summary>
    public IReadOnlyList<string> Deeds { get; } = [];

    /// <summary>Somebody need not be on stage for that.</summary>
    public bool IsUnseen(string deed) => unseen.Contains(deed);

    /// <summary>What is written although nobody says it.</summary>
    public IReadOnlyList<string> Writings { get; } = [];

    public IEnumerable<string> NamesOf(string kind) => names.GetValueOrDefault(kind, []).Keys.Where(static name => name != "*");

    /// <summary>What a name stands for; none for an unknown one.</summary>
    /// <param name="casefile">The scene's own, such as S001_F000.</param>
    public string[]? Find(string kind, string name, string casefile)
    {
        var known = names.GetValueOrDefault(kind, []);
        if (known.TryGetValue(name, out var values))
            return values;
        // Ids are written in large letters and stand for themselves.
        return known.TryGetValue("*", out var others)
            ? [name.Contains('_') ? name : others[0].Replace("{casefile}", casefile).Replace("*", name.ToUpperInvariant())]
            : null;
    }
}
