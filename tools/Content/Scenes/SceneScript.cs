using System.Text;
using Tavi.Content.Tables;

namespace Tavi.Content.Scenes;

/// <summary>
/// What becomes of a scene: a script, in which every line stands where the scene has it, so that whatever fails names the writer's line;
/// its texts; and what it needs.
/// </summary>
sealed class SceneScript
{
    readonly SortedDictionary<int, StringBuilder> lines = [];

    public List<SourceRow> Texts { get; } = [];

    /// <summary>Moments in which somebody bursts into the picture: rows of the table that has them.</summary>
    public List<SourceRow> CutIns { get; } = [];

    /// <summary>Ids of what it shows and plays, by their kinds, with the lines that ask for them first.</summary>
    public Dictionary<(string Kind, string ID), int> Needs { get; } = [];

    /// <summary>Its last line.</summary>
    public int Length => lines.Keys.LastOrDefault();

    public void Add(int line, string code)
    {
        if (!lines.TryGetValue(line, out var all))
            lines[line] = all = new StringBuilder();
        all.Append(code).Append(' ');
    }

    public void Need(int line, string kind, params IEnumerable<string> ids)
    {
        foreach (var id in ids.Where(static id => id.Length > 0))
            Needs.TryAdd((kind, id), line);
    }

    /// <param name="setting">Lua for where the scene plays.</param>
    /// <param name="directions">Lua for what its words do.</param>
    public string Write(string setting, string directions)
    {
        var script = new StringBuilder("local function scene() ");
        for (var line = 1; line <= Length; line++)
            script.Append(lines.GetValueOrDefault(line)).Append('\n');
        script.Append("end\n").Append(setting).Append("\nneeds = {");
        foreach (var kind in Needs.Keys.GroupBy(static need => need.Kind))
            script.Append($" {kind.Key} = {{ {string.Join(", ", kind.Select(static need => Lua(need.ID)))} }},");
        return script.Append(" }\n").Append(directions).Append("\nreturn function() play(scene) end\n").ToString();
    }

    /// <summary>An id of two parts, such as a person with a face, is a list.</summary>
    static string Lua(string id) => id.Split(' ') is [var first, var second] ? $"{{ {Quote(first)}, {Value(second)} }}" : Quote(id);

    public static string Quote(string text) => $"\"{text}\"";

    /// <summary>A number stays one, unless it begins with a zero and so is a name.</summary>
    public static string Value(string text) =>
        double.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out _)
            && (text.Length == 1 || text[0] != '0' || text[1] == '.')
            ? text
            : Quote(text);
}
