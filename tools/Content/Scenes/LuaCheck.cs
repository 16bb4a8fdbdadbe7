using System.Globalization;
using System.Text.RegularExpressions;
using KeraLua;
using Tavi.Adventure;
using Tavi.Engine;

namespace Tavi.Content.Scenes;

/// <summary>
/// Proves what can be proved of a script before it runs: that it can be read, and that every command exists and gets what it takes.
/// </summary>
static partial class LuaCheck
{
    /// <summary>The mistakes by their lines.</summary>
    public static IEnumerable<(int Line, string Text)> Run(string script)
    {
        using var lua = new Lua(openLibs: false) { Encoding = System.Text.Encoding.UTF8 };
        if (lua.LoadString(script, "=script") != LuaStatus.OK
            && Reason().Match(lua.ToString(-1)) is { Success: true } reason)
            return [(int.Parse(reason.Groups[1].Value, CultureInfo.InvariantCulture), reason.Groups[2].Value)];
        return FindCalls(script);
    }

    static IEnumerable<(int Line, string Text)> FindCalls(string script)
    {
        var tokens = Token().Matches(script).Where(static token => !token.Value.StartsWith("--", StringComparison.Ordinal)).ToList();
        // What begins with a capital is a command, unless the script makes it itself or does without it.
        var own = tokens.Index().Where(at => at.Index > 0 && tokens[at.Index - 1].Value is "function" or "not")
            .Select(static at => at.Item.Value).Where(static name => CommandTable.Find(name) is null).ToHashSet();
        for (var i = 0; i + 1 < tokens.Count; i++)
        {
            var name = tokens[i].Value;
            if (!char.IsAsciiLetterUpper(name[0]) || own.Contains(name) || i > 0 && tokens[i - 1].Value is "." or ":"
                || tokens[i + 1].Value[0] is not ('(' or '"' or '\''))
                continue;
            if (CommandTable.Find(name) is not { } command)
                yield return (LineOf(i),
                    $"there is no command \"{name}\"{ContentTypes.Closest(name, CommandTable.All.Select(static one => one.Name))}");
            else if (FindMistake(command, Arguments(tokens, i + 1)) is { } mistake)
                yield return (LineOf(i), $"{mistake}: {command}");
        }

        int LineOf(int token) => script.AsSpan(0, tokens[token].Index).Count('\n') + 1;
    }

    /// <summary>The arguments of a call, each as its tokens.</summary>
    static List<List<string>> Arguments(List<Match> tokens, int at)
    {
        if (tokens[at].Value != "(")
            return [[tokens[at].Value]];
        var all = new List<List<string>> { new() };
        for (var depth = 1; ++at < tokens.Count;)
        {
            var token = tokens[at].Value;
            depth += token is "(" or "{" or "[" ? 1 : token is ")" or "}" or "]" ? -1 : 0;
            if (depth == 0)
                break;
            if (depth == 1 && token == ",")
                all.Add([]);
            else
                all[^1].Add(token);
        }
        return all is [[]] ? [] : all;
    }

    static string? FindMistake(ScriptCommand command, List<List<string>> given)
    {
        // The last one may stand for several.
        var isOpen = given is [.., [.., "..." or ")"]];
        var needed = command.Arguments.Count - (command.HasTail ? 1 : 0);
        if (given.Count > needed && !command.HasTail || given.Count < needed && !isOpen)
            return $"{command.Name} gets {given.Count} of its {needed} arguments";
        foreach (var (index, argument) in given.Index())
            if (argument is [var only] && KindOf(only) is { } kind
                && !Fits(kind, ScriptCommand.KindOf(command.Arguments[Math.Min(index, command.Arguments.Count - 1)])))
                return $"{only} cannot be argument {index + 1} of {command.Name}";
        return null;
    }

    /// <summary>The kind of a value that is written out; none for anything else.</summary>
    static Type? KindOf(string token) => token switch
    {
        "true" or "false" => typeof(bool),
        ['"' or '\'', ..] => typeof(string),
        [>= '0' and <= '9', ..] => token.Contains('.') ? typeof(float) : typeof(int),
        _ => null
    };

    static bool Fits(Type given, Type wanted) => given == wanted || given == typeof(int) && wanted == typeof(float);

    [GeneratedRegex("""--[^\n]*|"(?:\\.|[^"\\])*"|'(?:\\.|[^'\\])*'|[A-Za-z_]\w*|\d[\w.]*|\.\.\.|[^\s]""")]
    private static partial Regex Token();

    [GeneratedRegex(@":(\d+): (.*)")]
    private static partial Regex Reason();
}
