namespace Tavi.Adventure;

/// <summary>
/// The bridge from scripts to the adventure: holds the objects that carry out the commands, and what several of them must know of the
/// running scene. There is one for each visit of the adventure.
/// </summary>
public sealed class LuaEventController
{
    readonly Dictionary<Type, object> families = [];

    public LuaEventController()
    {
        ScriptManager.Instance.Initialize();
        Functions = [.. CommandTable.All.Select(command => new ScriptFunction(command, Get(command.Method.DeclaringType!)))];
    }

    internal IReadOnlyList<ScriptFunction> Functions { get; }

    /// <summary>The object that carries out a group of commands, for callers other than scripts.</summary>
    public T Get<T>() where T : class => (T)Get(typeof(T));

    object Get(Type type) => families.TryGetValue(type, out var known) ? known : families[type] = Activator.CreateInstance(type, this)!;
}
