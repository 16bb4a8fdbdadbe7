/*
 * Builds once, by reflection over this assembly, the list of script commands that Find searches by
 * name, ignoring nothing, not even case.
 */
using System.Reflection;

namespace Tavi.Adventure;

/// <summary>All commands that scripts can call, found by their marks.</summary>
public static class CommandTable
{
    /// <summary>
    /// Without a mark's own name the method's name counts, so marked overloads need different
    /// names: Find returns only the first match.
    /// </summary>
    public static IReadOnlyList<ScriptCommand> All { get; } =
    [
        .. typeof(CommandTable).Assembly.GetTypes().SelectMany(static type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public))
            .Select(static method => (method, mark: method.GetCustomAttribute<CommandAttribute>()))
            .Where(static found => found.mark is not null)
            .Select(static found => new ScriptCommand(found.mark!.Name ?? found.method.Name, found.method))
            .OrderBy(static command => command.Name, StringComparer.Ordinal)
    ];

    public static ScriptCommand? Find(string name) => All.FirstOrDefault(command => command.Name == name);
}
