namespace Tavi.Toolkit;

/// <summary>A table of values with commas between them, and nothing quoted.</summary>
public sealed class Csv
{
    public Csv(byte[] text) : this(new MemoryStream(text)) { }

    public Csv(Stream text) => LoadData(text);

    public List<string[]> Cells { get; } = [];

    /// <summary>How many lines there are.</summary>
    public int Row => Cells.Count;

    /// <summary>How many cells the first line has.</summary>
    public int Column => Cells is [var first, ..] ? first.Length : 0;

    public void LoadData(Stream text)
    {
        using var reader = new StreamReader(text);
        while (reader.ReadLine() is { } line)
            Cells.Add(line.Split(','));
    }
}
