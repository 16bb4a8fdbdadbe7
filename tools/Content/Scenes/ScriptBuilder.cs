/*
 * Writes the Lua files of the story below the output folder and gathers the mistakes found in
 * them. Build joins each scene's script with its setting and the shared Directions.lua and checks
 * the result, then writes the episodes that StoryRoad has worked out from the tables. Lua files in
 * the content folder are checked last, on their own.
 */
using Tavi.Content.Tables;
using Tavi.Engine;
using Tavi.MasterData;

namespace Tavi.Content.Scenes;

/// <summary>Makes the scripts of the story: one of each scene, and one of each episode that leads from mission to mission.</summary>
sealed class ScriptBuilder(string content, string output)
{
    const string Scripts = "Adventure/LuaScript/ByteCode";

    readonly TableSet tables = new(content);

    /// <summary>The files of the scripts.</summary>
    public List<string> Made { get; } = [];

    /// <returns>What cannot run as it is written.</returns>
    public IReadOnlyList<Mistake> Build()
    {
        var mistakes = new List<Mistake>();
        var steps = tables.Records<ScenarioProgressDataBase.ProgressData>().ToDictionary(static step => step.Key);
        var directions = $"stage = {{ {string.Join(", ", ReadPlaces())} }}\n{tables.Scenes.ReadLua("Directions.lua")}";
        foreach (var (file, scene) in tables.Scenes.Scenes)
        {
            var id = Path.GetFileNameWithoutExtension(file);
            // A scene finds its step by the key "P_" and its id. Without such a step the setting
            // is an empty table.
            var setting = steps.GetValueOrDefault("P_" + id) is { } step
                ? $"setting = {{ place = \"{step.AreaID}\", music = \"{step.BgmID}\"{JigsawOf(id)} }}" : "setting = {}";
            var script = scene.Write(setting, directions);
            Write(id, script);
            // Lines up to Length match those of the scene file; what comes after is the setting
            // and the directions, so a mistake there would name a line the writer does not have.
            mistakes.AddRange(LuaCheck.Run(script).Where(mistake => mistake.Line <= scene.Length)
                .Select(mistake => new Mistake(file, mistake.Line, mistake.Text)));
        }
        var episode = tables.Scenes.ReadLua("Episode.lua");
        foreach (var (name, missions) in new StoryRoad(tables).Episodes)
        {
            // Both scripts of an episode hold the same code and differ only in name.
            Write("Setting_" + name, missions + episode);
            Write("Finalize_" + name, missions + episode);
        }
        foreach (var file in Files.In(content, ".lua"))
            mistakes.AddRange(LuaCheck.Run(File.ReadAllText(Path.Combine(content, file)))
                .Select(mistake => new Mistake(file, mistake.Line, mistake.Text)));
        return mistakes;
    }

    /// <summary>The picture to which the scene adds a piece.</summary>
    string JigsawOf(string scene) =>
        tables.Records<ScenarioDataBase.ScenarioItem>().FirstOrDefault(mission => mission.ScriptID == scene) is { } mission
            && tables.Records<AdventurePieceDataBase.DetailsData>()
                .FirstOrDefault(piece => piece.IsContainsMissionID(mission.ID)) is { } piece
                ? $", jigsaw = \"{piece.PanelID}\"" : "";

    void Write(string name, string script)
    {
        // Noted even if the file on disk stays as it was, so Made lists the whole result.
        Made.Add($"{Scripts}/{name}.lua");
        Files.WriteIfChanged(Path.Combine(output, Made[^1]), script);
    }

    /// <summary>Where people can stand on the stage, in the order of their numbers.</summary>
    IEnumerable<string> ReadPlaces()
    {
        // A missing file gives no places and so an empty stage table.
        const string file = "Adventure/Prefabs/ScenarioPart.tpl";
        return ContentText.Read(file, File.Exists(Path.Combine(content, file)) ? File.ReadAllText(Path.Combine(content, file)) : "", [])
            .Where(static part => part.First == "/Places").SelectMany(static part => part.Below)
            .Select(static place => $"{{ {place.Words[2]}, {place.Words[3]} }}");
    }
}
