using System.Text.Json;

namespace Tavi.Engine;

/// <summary>Small values that last from one start to the next. They reach the disk with <see cref="Save"/>.</summary>
public sealed class Preferences
{
    readonly string? file;
    readonly Dictionary<string, string> values = [];

    /// <param name="file">Where they are kept; none for a run that leaves nothing behind.</param>
    public Preferences(string? file = null)
    {
        this.file = file;
        if (file is null || !File.Exists(file))
            return;
        try
        {
            values = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? [];
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences in {file} cannot be read; they begin anew.", failure);
        }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetWhole(string key, int otherwise = 0) => int.TryParse(values.GetValueOrDefault(key), out var value) ? value : otherwise;

    public float GetNumber(string key, float otherwise = 0) =>
        float.TryParse(values.GetValueOrDefault(key), Numbers.Float, Numbers.Plain, out var value) ? value : otherwise;

    public void Set(string key, string value) => values[key] = value;

    public void Set(string key, int value) => values[key] = value.ToString(Numbers.Plain);

    public void Set(string key, float value) => values[key] = value.ToString(Numbers.Plain);

    public void Remove(string key) => values.Remove(key);

    public void RemoveAll() => values.Clear();

    /// <summary>Writes all of them, whole or not at all.</summary>
    public void Save()
    {
        if (file is null)
            return;
        try
        {
            File.WriteAllText(file + ".new", JsonSerializer.Serialize(values));
            File.Move(file + ".new", file, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences cannot be written to {file}.", failure);
        }
    }
}
