/*
 * Checks the scenes of the content tables against the built content and returns the mistakes with
 * file and line. Run first pools the names of all that can be shown or played, then looks up what
 * each scene needs and measures its texts, and last compares the scene files with the table rows
 * that play them. To measure, HasRoom puts the words into a copy of the template's text field,
 * which Open makes once for each writer. The content must have been built before, since sprites,
 * sounds and templates are read from there.
 */
using Tavi.Content.Tables;
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Startup;

namespace Tavi.Content.Scenes;

/// <summary>
/// Holds the scenes against what has been built: everything that they show and play exists, and what is said has room in its window, in
/// both languages.
/// </summary>
sealed class SceneCheck(string content, string built)
{
    const string Screen = "Adventure/Prefabs/uiScenarioPart";

    /// <summary>Where the texts stand, by the words that write them.</summary>
    static readonly Dictionary<string, (string Template, string Part)> Fields = new()
    {
        ["caption"] = (Screen, "CenterText"),
        ["notice"] = ("Adventure/Prefabs/Hud/MapNotification", "Text"),
        ["ask"] = ("Adventure/Prefabs/Scenario/ScenarioChoices", "Title"),
        ["answer"] = ("Adventure/Prefabs/Scenario/Answer", "Text"),
        ["picture"] = ("Adventure/Prefabs/Scenario/AnswerPicture", "Text"),
        ["cutin"] = ("Adventure/Prefabs/Scenario/ScenarioCutIn", "Text_Sentence"),
        ["memo"] = ("Adventure/Prefabs/Scenario/Keyword", "Text"),
        ["explain"] = ("Other/Tutorial/TutorialGimmick", "Words"),
        ["episode"] = ("Adventure/Prefabs/Popup/NextScenarioBand", "Title_Text"),
        [""] = (Screen, "SentenceText")
    };

    /// <summary>
    /// Keyed by writer in lower case. A null is kept as well, so a template without a usable text
    /// is looked for only once.
    /// </summary>
    readonly Dictionary<string, Text?> fields = [];

    public IReadOnlyList<Mistake> Run()
    {
        // Open loads its templates through World.Current, so a world with the built assets has to
        // stand for as long as texts are measured.
        using var world = new World { Assets = GameAssets.Create(new FolderSource(built)) };
        var tables = new TableSet(content);
        // Names go in without folder and extension, as scenes write them:
        // "Adventure/Prefabs/uiScenarioPart.tpl" counts as "uiScenarioPart". Clues, side missions
        // and guides are table rows rather than files and add their IDs.
        var known = SpriteIndex.Read(System.IO.File.ReadAllText(Path.Combine(built, SpriteIndex.File)))
            .Select(static picture => picture.Path)
            .Concat(Files.In(built, ".wav", ".ogg", ".tpl", ".data").Select(static file => Path.ChangeExtension(file, null)))
            .Select(static path => Path.GetFileName(path))
            .Concat(tables.Records<MainMenuKeyDataBase.KeyData>().Select(static clue => clue.DataID))
            .Concat(tables.Records<SubScenarioDataBase.ScenarioData>().Select(static mission => mission.DataID))
            .Concat(tables.Records<TutorialCharacterDataBase.CharaData>().Select(static guide => guide.ID))
            .ToHashSet();
        var mistakes = new List<Mistake>();
        foreach (var (file, scene) in tables.Scenes.Scenes)
        {
            // FileOf turns the words of a scene into a name: a person "Mira 2" needs
            // "Mira_CD0001_0002", and a voice takes its second word with "_JaJp" behind it. Where
            // it gives null, there is nothing to look up.
            foreach (var ((kind, id), line) in scene.Needs)
                if (FileOf(kind, id) is { } name && !known.Contains(name))
                    mistakes.Add(new Mistake(file, line, $"there is no {kind} {name}{ContentTypes.Closest(name, known)}"));
            // Each language is measured by itself, so one row can bring two mistakes with the same
            // line.
            foreach (var row in scene.Texts)
                if (row.Record is Texts text)
                    foreach (var words in new[] { text.EnUs, text.JaJp })
                        if (!HasRoom(text.TextID, words))
                            mistakes.Add(new Mistake(file, row.Line, $"this is too long for its window: {words}"));
        }
        var written = tables.Scenes.Scenes.Select(static scene => Path.GetFileNameWithoutExtension(scene.File)).ToHashSet();
        // The story's good-bye for now belongs to no mission.
        var played = new HashSet<string> { "Scenario_Stop_0001" };
        // Both calls fill "played" and must come before the loop that subtracts it from the
        // written scenes; otherwise every scene but the good-bye would be told as unplayed.
        Need<ScenarioDataBase.ScenarioItem>(static mission => mission.ScriptID);
        Need<SubScenarioDataBase.ScenarioData>(static mission => mission.LuaScriptID);
        foreach (var scene in written.Except(played).Order())
            mistakes.Add(new Mistake(
                $"{SceneSet.Folder}/{scene}.scene", 1, "nobody plays it: it has no row in ScenarioData or SubScenarioData"));
        // Only scenes that a row of SubScenarioData plays must have a need of the kind "place".
        var side = tables.Records<SubScenarioDataBase.ScenarioData>().Select(static mission => mission.LuaScriptID).ToHashSet();
        foreach (var (file, scene) in tables.Scenes.Scenes)
            if (side.Contains(Path.GetFileNameWithoutExtension(file)) && !scene.Needs.Keys.Any(static need => need.Kind == "place"))
                mistakes.Add(new Mistake(file, 1, "a side mission names its place, such as \"place village\": it has no step that would"));
        return mistakes;

        // Works in both directions: it notes the scene of each row as played, and tells a row
        // whose scene has no file, at the line of that row.
        void Need<T>(Func<T, string> scene)
        {
            var layout = TableLayout.Of(typeof(T));
            foreach (var row in tables.Rows(layout))
                if (row.Record is T mission)
                {
                    played.Add(scene(mission));
                    if (!written.Contains(scene(mission)))
                        mistakes.Add(
                            new Mistake(TableSet.FileOf(layout), row.Line, $"there is no {SceneSet.Folder}/{scene(mission)}.scene"));
                }
        }
    }

    /// <summary>None for what is no file, such as a colour or a text.</summary>
    static string? FileOf(string kind, string id) => (kind, id.Split(' ')) switch
    {
        ("memo", _) => null,
        ("voice", [_, var voice]) => voice + "_JaJp",
        ("person" or "caller", [var person, var drawing]) => $"{person}_CD0001_{int.Parse(drawing):0000}",
        _ => id.Contains('_') ? id : null
    };

    /// <param name="id">Ends with who or what says it.</param>
    bool HasRoom(string id, string words)
    {
        // "Intro_03_Caption" gives "caption". Without an underscore LastIndexOf returns -1, and
        // the whole id is taken.
        var writer = id[(id.LastIndexOf('_') + 1)..].ToLowerInvariant();
        // A writer that Fields does not list, such as a speaking person, gets the entry with the
        // empty key, the sentence field of the screen.
        if (!fields.TryGetValue(writer, out var field))
            fields[writer] = field = Open(Fields.GetValueOrDefault(writer, Fields[""]));
        // Without a field there is nothing to measure against, so the text passes.
        if (field is null)
            return true;
        // The words must be set before Layout is read, as the field is shared by all texts of this
        // writer.
        field.Words = words;
        // A limit on lines goes first; only without one does the height of the text count against
        // that of the field. Open gives each field a LayoutRect.
        return field.MostLines > 0 ? field.Layout.LineCount <= field.MostLines : field.Layout.Size.Y <= field.Rect!.Size.Y;
    }

    /// <summary>A field like the one of the template.</summary>
    static Text? Open((string Template, string Part) place)
    {
        // The text may sit on the named part or below it, and may be inactive, as windows in a
        // template can be hidden at first.
        if (World.Current.Assets.Load<SceneObject>(place.Template)?.Transform.Find(place.Part)?.Object is not { } model
            || model.GetInChildren<Text>(withInactive: true) is not { Rect: { } rect } text)
            return null;
        // A separate object takes the changing words, so the loaded template keeps its own. It
        // gets the size, font and line settings, on which line breaks and height depend.
        var field = new SceneObject("Field");
        field.Add<LayoutRect>().SizeDelta = rect.SizeDelta;
        var copy = field.Add<Text>();
        (copy.Font, copy.Size, copy.SmallestSize, copy.LineSpacing, copy.MostLines) =
            (text.Font, text.Size, text.SmallestSize, text.LineSpacing, text.MostLines);
        return copy;
    }
}
