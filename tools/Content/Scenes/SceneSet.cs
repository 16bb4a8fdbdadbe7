/*
 * Reads every scene file in the folder when it is constructed, with the words and the people that
 * all scenes share. The texts of the scenes are added to the given TableSet, and mistakes go to
 * its list, so its own tables have to be readable by then.
 */
using Tavi.Content.Tables;
using Tavi.MasterData;

namespace Tavi.Content.Scenes;

/// <summary>All scenes of the story as they are written in the content folder.</summary>
sealed class SceneSet
{
    public const string Folder = "Adventure/Scenes";

    readonly string content;

    /// <param name="tables">Where people have their names; what the scenes say joins its texts.</param>
    public SceneSet(string content, TableSet tables)
    {
        this.content = content;
        var words = new SceneWords(content, tables.Mistakes);
        var texts = tables.Texts.SelectMany(static file => file.Rows).Select(static row => row.Record).OfType<Texts>()
            .DistinctBy(static text => text.TextID).ToDictionary(static text => text.TextID, static text => text.EnUs);
        // Keyed by English name, or by ID where the name has no text. Of people with the same name
        // the first stays, since ToDictionary throws on duplicates.
        var people = tables.Records<CharacterDataBase.CharacterItem>()
            .DistinctBy(person => texts.GetValueOrDefault(person.NameID, person.ID))
            .ToDictionary(person => texts.GetValueOrDefault(person.NameID, person.ID));
        foreach (var name in Files.In(Path.Combine(content, Folder), ".scene"))
        {
            var file = $"{Folder}/{name}";
            var scene = SceneReader.Read(file, File.ReadAllText(Path.Combine(content, file)), words, people, tables.Mistakes);
            Scenes.Add((file, scene));
            tables.Texts.Add((file, scene.Texts));
        }
    }

    public List<(string File, SceneScript Scene)> Scenes { get; } = [];

    /// <summary>
    /// A missing file gives an empty string, so callers can append the result unasked.
    /// </summary>
    public string ReadLua(string name) =>
        File.Exists(Path.Combine(content, Folder, name)) ? File.ReadAllText(Path.Combine(content, Folder, name)) : "";
}
