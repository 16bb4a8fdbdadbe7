namespace Tavi.Content.Scenes;

/// <summary>
/// A line of a scene with those that stand further in below it. Unlike other content it is not cut into words: people speak.
/// </summary>
/// <param name="Number">Counted from 1.</param>
sealed record SceneLine(int Number, string Text, List<SceneLine> Below)
{
    public static List<SceneLine> Read(string file, string text, List<Mistake> mistakes)
    {
        var top = new List<SceneLine>();
        var open = new Stack<(int Indent, List<SceneLine> Below)>();
        open.Push((-1, top));
        foreach (var (index, line) in text.Split('\n').Index())
        {
            var words = line.Trim();
            if (words.Length == 0 || words.StartsWith("//", StringComparison.Ordinal))
                continue;
            var indent = line.Length - line.TrimStart().Length;
            if (line[..indent].Contains('\t'))
                mistakes.Add(new Mistake(file, index + 1, "a tab stands at the beginning; use spaces"));
            while (open.Peek().Indent >= indent)
                open.Pop();
            var read = new SceneLine(index + 1, words, []);
            open.Peek().Below.Add(read);
            open.Push((indent, read.Below));
        }
        return top;
    }
}
