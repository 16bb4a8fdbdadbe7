using System.Text;

namespace Tavi.Engine;

/// <summary>
/// The common ground of all content files: lines, set further in to belong to the one above, made of words. Quotes and brackets hold a
/// word together, brackets over several lines as well; <c>//</c> begins a remark.
/// </summary>
public static class ContentText
{
    public static List<ContentLine> Read(string file, string text, List<Mistake> mistakes)
    {
        var top = new List<ContentLine>();
        var open = new Stack<(int Indent, List<ContentLine> Below)>();
        open.Push((-1, top));
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            var (line, number) = (lines[i].TrimEnd(), i + 1);
            var indent = IndentOf(line);
            if (line[..indent].Contains('\t'))
                mistakes.Add(new Mistake(file, number, "a tab stands at the beginning; use spaces"));
            var words = Split(line, out var mistake);
            // What is open goes on in the lines that stand further in.
            while (mistake == OpenBracket && i + 1 < lines.Length && IndentOf(lines[i + 1]) > indent)
                words = Split(line = $"{line} {lines[++i].Trim()}", out mistake);
            if (mistake is not null)
                mistakes.Add(new Mistake(file, number, mistake));
            if (words.Count == 0)
                continue;
            while (open.Peek().Indent >= indent)
                open.Pop();
            var read = new ContentLine(number, words, []);
            open.Peek().Below.Add(read);
            open.Push((indent, read.Below));
        }
        return top;
    }

    const string OpenBracket = "a bracket has no end";

    static int IndentOf(string line)
    {
        var indent = 0;
        while (indent < line.Length && line[indent] is ' ' or '\t')
            indent++;
        return indent;
    }

    /// <summary>Cuts a text at its spaces. What stands in quotes, brackets or braces stays together, quotes included.</summary>
    public static List<string> Split(ReadOnlySpan<char> line, out string? mistake)
    {
        var words = new List<string>();
        var (start, depth, quoted) = (-1, 0, false);
        mistake = null;
        for (var i = 0; i <= line.Length; i++)
        {
            var c = i < line.Length ? line[i] : ' ';
            if (quoted && i < line.Length)
            {
                if (c == '\\')
                    i++;
                else if (c == '"')
                    quoted = false;
                continue;
            }
            if (c == '/' && start < 0 && line[i..].StartsWith("//"))
                break;
            if (i == line.Length || char.IsWhiteSpace(c) && depth == 0)
            {
                if (start >= 0)
                    words.Add(line[start..Math.Min(i, line.Length)].ToString());
                start = -1;
                continue;
            }
            if (start < 0)
                start = i;
            quoted = c == '"';
            depth += c is '[' or '{' or '(' ? 1 : c is ']' or '}' or ')' ? -1 : 0;
        }
        if (quoted || depth != 0)
            mistake = quoted ? "a quote has no end" : depth > 0 ? OpenBracket : "a bracket is closed that was never opened";
        return words;
    }

    /// <summary>Takes the quotes off a word, if it has any; <c>\n</c> stands for a new line.</summary>
    public static string Unquote(string word)
    {
        if (word.Length < 2 || word[0] != '"' || word[^1] != '"')
            return word;
        if (!word.Contains('\\'))
            return word[1..^1];
        var plain = new StringBuilder();
        for (var i = 1; i < word.Length - 1; i++)
            plain.Append(word[i] != '\\' ? word[i] : word[++i] == 'n' ? '\n' : word[i]);
        return plain.ToString();
    }
}
