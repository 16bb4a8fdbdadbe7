using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Tavi.Engine;

/// <summary>Calls operations of components by name, as animations and templates ask for them.</summary>
sealed class Operation
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly ConcurrentDictionary<(Type Component, string Name), Operation?> Known = new();

    readonly MethodInvoker method;

    /// <summary>The first takes what is written, the others what they take when nothing is.</summary>
    readonly object?[] arguments;

    Operation(MethodInfo method)
    {
        this.method = MethodInvoker.Create(method);
        arguments = [.. method.GetParameters().Select(static one => one.HasDefaultValue ? one.DefaultValue : null)];
        ArgumentType = method.GetParameters().FirstOrDefault()?.ParameterType;
    }

    /// <summary>What it wants to be told; none when it takes nothing.</summary>
    public Type? ArgumentType { get; }

    /// <summary>Calls it on every component of the object that has it. False when none has.</summary>
    public static bool Call(SceneObject thing, string name, object? argument)
    {
        if (IsOfObject(name))
        {
            thing.SetActive(name == "Show");
            return true;
        }
        var found = false;
        for (var i = 0; i < thing.ComponentList.Count; i++)
            found |= Call(thing.ComponentList[i], name, argument);
        return found;
    }

    /// <summary>Every object can be told to show or hide itself.</summary>
    public static bool IsOfObject(string name) => name is "Show" or "Hide";

    /// <summary>Calls it on one component. False when it has no such operation.</summary>
    public static bool Call(Component component, string name, object? argument)
    {
        if (Of(component.GetType(), name) is not { } operation)
            return false;
        try
        {
            operation.Invoke(component, argument);
        }
        catch (Exception failure)
        {
            Log.Error($"{name} failed on {component}", failure);
        }
        return true;
    }

    public static Operation? Of(Type component, string name) =>
        Known.GetOrAdd((component, name), static key => key.Component.GetMethods(Any)
            .Where(method => method.Name == key.Name && CanBeCalled(method))
            .OrderBy(static method => method.GetParameters().Length > 1)
            .ThenByDescending(static method => method.GetParameters().Length)
            .ThenByDescending(static method => method.GetParameters().FirstOrDefault()?.ParameterType == typeof(string))
            .FirstOrDefault() is { } found ? new Operation(found) : null);

    /// <summary>", it has …" with everything that templates and animations may ask of an object.</summary>
    public static string Possible(SceneObject thing)
    {
        var names = thing.Components.SelectMany(
            static component => component.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public))
            .Where(static method => !method.IsSpecialName && !method.IsVirtual && method.ReturnType == typeof(void) && CanBeCalled(method)
                && method.DeclaringType != typeof(Component) && method.DeclaringType != typeof(object))
            .Select(static method => method.Name).Distinct().Order(StringComparer.Ordinal);
        return $"; it has {string.Join(", ", names.Prepend("Hide").Prepend("Show"))}";
    }

    /// <summary>One argument can be written; all others must do without.</summary>
    static bool CanBeCalled(MethodInfo method) =>
        !method.IsGenericMethod && method.GetParameters().Skip(1).All(static one => one.IsOptional);

    void Invoke(Component component, object? argument)
    {
        if (arguments.Length == 0)
            method.Invoke(component);
        else if (arguments.Length == 1)
            method.Invoke(component, Fit(argument));
        else
            method.Invoke(component, (Span<object?>)[Fit(argument), .. arguments.AsSpan(1)]);
    }

    object? Fit(object? argument) => argument switch
    {
        null => arguments[0] ?? (ArgumentType!.IsValueType ? Activator.CreateInstance(ArgumentType) : null),
        _ when ArgumentType!.IsInstanceOfType(argument) => argument,
        _ when ArgumentType.IsEnum => Enum.ToObject(ArgumentType, Convert.ToInt32(argument, CultureInfo.InvariantCulture)),
        _ => Convert.ChangeType(argument, ArgumentType, CultureInfo.InvariantCulture)
    };
}
