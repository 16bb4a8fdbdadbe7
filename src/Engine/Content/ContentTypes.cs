using System.Reflection;

namespace Tavi.Engine;

/// <summary>The classes that content can name: components and records with settings, by their plain names.</summary>
public sealed class ContentTypes
{
    readonly Dictionary<string, Type> byName = [];

    /// <param name="code">Where classes are looked for, besides the engine itself.</param>
    public ContentTypes(params IEnumerable<Assembly> code)
    {
        foreach (var assembly in code.Prepend(typeof(Component).Assembly))
            foreach (var type in assembly.GetTypes())
                if (type is { IsAbstract: false, IsGenericTypeDefinition: false, IsNested: false }
                    && (type.IsSubclassOf(typeof(Component)) || type.IsAssignableTo(typeof(IAsset))))
                    byName[type.Name] = type;
    }

    public IEnumerable<Type> All => byName.Values;

    /// <exception cref="FormatException">There is no such class, or it is of another kind.</exception>
    public Type Find(string name, Type kind) =>
        byName.GetValueOrDefault(name) is { } type && type.IsAssignableTo(kind)
            ? type
            : throw new FormatException($"there is no {(kind == typeof(Component) ? "component" : "record")} \"{name}\""
                + Closest(name, byName.Values.Where(t => t.IsAssignableTo(kind)).Select(static t => t.Name)));

    /// <summary>", did you mean …" when something much like the name exists, else nothing.</summary>
    public static string Closest(string name, IEnumerable<string> known) =>
        Nearest(name, known, 2) is { } nearest ? $"; did you mean \"{nearest}\"?" : "";

    /// <summary>The name that is most like another; none when it differs in more letters than that, in long names up to four.</summary>
    public static string? Nearest(string name, IEnumerable<string> known, int letters)
    {
        var best = known.Select(other => (Other: other, Distance: Distance(name, other)))
            // People seldom mistake the first letter.
            .OrderBy(static pair => pair.Distance)
            .ThenByDescending(pair => pair.Other.FirstOrDefault() == name.FirstOrDefault()).FirstOrDefault();
        return best.Other is not null && best.Distance <= Math.Clamp(name.Length / 3, letters, 4) ? best.Other : null;
    }

    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var before = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
                (before, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1,
                    before + (char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]) ? 0 : 1)));
        }
        return row[^1];
    }
}
