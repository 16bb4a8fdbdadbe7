/*
 * Turns the text of one record into an object. The static Read cuts the text into lines and
 * insists on a single outermost one; the other Read makes the object and hands each setting to a
 * ValueReader. Mistakes go into the shared list.
 */
namespace Tavi.Engine;

/// <summary>Reads a record: the name of its class, then its settings, on the same line or below.</summary>
sealed class RecordReader(string file, List<Mistake> mistakes) : ContentReader(file, mistakes)
{
    public static IAsset? Read(AssetStore assets, string name, string file, string text, List<Mistake> mistakes)
    {
        var lines = ContentText.Read(file, text, mistakes);
        var reader = new RecordReader(file, mistakes);
        if (lines is [var line])
            return reader.Read(assets, name, line);
        reader.Complain(lines.Count > 1 ? lines[1].Number : 1,
            "a record begins with the name of its class; its settings stand further in below it");
        return null;
    }

    IAsset? Read(AssetStore assets, string name, ContentLine line)
    {
        object? record = null;
        Try(line.Number, () => record = Make(assets.Types.Find(line.First, typeof(IAsset)), name));
        // Without an object there is nothing to set, and Try has already noted why.
        if (record is null)
            return null;
        var values = new ValueReader(assets);
        // Each word has its own Try, so a bad setting is noted and the rest are still read.
        foreach (var word in line.Words.Skip(1))
            Try(line.Number, () => values.Set(record, word));
        foreach (var below in line.Below)
            foreach (var word in below.Words)
                Try(below.Number, () => values.Set(record, word));
        return (IAsset)record;
    }

    /// <summary>A record is made with its name when it wants one.</summary>
    static object Make(Type type, string name)
    {
        if (type.GetConstructor([typeof(string)]) is { } named)
            return named.Invoke([name]);
        return type.GetConstructor(Type.EmptyTypes)?.Invoke([])
            ?? throw new FormatException($"a {type.Name} cannot be written as a record");
    }
}
