using System.Text.Json;

namespace Tavi.Content.Pictures;

/// <summary>The ready drawings of the package, by name; each is the inside of an SVG of 32 × 32 units.</summary>
public sealed class EmojiDrawings(string packages)
{
    readonly Lazy<Dictionary<string, string>> bodies = new(() =>
    {
        using var file = File.OpenRead(Path.Combine(packages, "@iconify-json/fluent-emoji/icons.json"));
        using var json = JsonDocument.Parse(file);
        return json.RootElement.GetProperty("icons").EnumerateObject().ToDictionary(static icon => icon.Name, static icon => icon.Value.GetProperty("body").GetString()!);
    });

    public IEnumerable<string> Names => bodies.Value.Keys;

    public string? Find(string name) => bodies.Value.GetValueOrDefault(name);
}
