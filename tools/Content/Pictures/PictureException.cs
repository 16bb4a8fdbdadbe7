namespace Tavi.Content.Pictures;

/// <summary>What is wrong with a picture file, and in which line.</summary>
public sealed class PictureException(int line, string message) : FormatException(message)
{
    public int Line { get; } = line;
}
