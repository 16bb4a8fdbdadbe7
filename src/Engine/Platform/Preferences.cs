using System.Text.Json;

namespace Tavi.Engine;

/// <summary>Small values that last from one start to the next. They reach the disk with <see cref="Save"/>.</summary>
public sealed class Preferences
{
    readonly string? file;
    readonly Dictionary<string, string> values = [];
    readonly Lock gate = new();
    Task writing = Task.CompletedTask;
    string? waiting;
    bool isWriting;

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

    /// <summary>
    /// Writes all of them, whole or not at all, beside the frames. <see cref="Finish"/> waits for it.
    /// </summary>
    public void Save()
    {
        if (file is null)
            return;
        lock (gate)
        {
            waiting = JsonSerializer.Serialize(values);
            if (!isWriting)
                (isWriting, writing) = (true, Task.Run(() => Write(file)));
        }
    }

    /// <summary>Returns when everything that was saved is on the disk.</summary>
    public void Finish() => writing.Wait();

    void Write(string path)
    {
        while (TakeWaiting() is { } text)
            try
            {
                using (var next = new StreamWriter(new FileStream(path + ".new", FileMode.Create)))
                {
                    next.Write(text);
                    next.Flush();
                    // Otherwise a power cut may leave the new name on an empty file.
                    ((FileStream)next.BaseStream).Flush(flushToDisk: true);
                }
                File.Move(path + ".new", path, overwrite: true);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error($"The preferences cannot be written to {path}.", failure);
            }
    }

    /// <summary>What was saved last; none when there is nothing left to write.</summary>
    string? TakeWaiting()
    {
        lock (gate)
        {
            var text = waiting;
            (waiting, isWriting) = (null, text is not null);
            return text;
        }
    }
}
