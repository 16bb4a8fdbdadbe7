using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Tavi.Engine;

/// <summary>Calls operations of components by name, as animations and templates ask for them.</summary>
static class Operation
{
    static readonly ConcurrentDictionary<(Type Component, string Name), MethodInvoker?> Known = new();
    static readonly ConcurrentDictionary<(Type Component, string Name), Type?> Arguments = new();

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
        var key = (component.GetType(), name);
        if (Known.GetOrAdd(key, static k => Find(k.Component, k.Name) is { } method ? MethodInvoker.Create(method) : null)
            is not { } operation)
            return false;
        try
        {
            if (ArgumentType(key.Item1, name) is { } type)
                operation.Invoke(component, Fit(argument, type));
            else
                operation.Invoke(component);
        }
        catch (Exception failure)
        {
            Log.Error($"{name} failed on {component}", failure);
        }
        return true;
    }

    public static bool Exists(Type component, string name) => Find(component, name) is not null;

    /// <summary>What an operation wants to be told; none when it takes nothing.</summary>
    public static Type? ArgumentType(Type component, string name) =>
        Arguments.GetOrAdd((component, name), static k => Find(k.Component, k.Name)!.GetParameters().FirstOrDefault()?.ParameterType);

    static MethodInfo? Find(Type component, string name) =>
        component.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(method => method.Name == name && method.GetParameters().Length <= 1)
            .OrderByDescending(method => method.GetParameters().Length)
            .FirstOrDefault();

    static object? Fit(object? argument, Type type) => argument switch
    {
        null => type.IsValueType ? Activator.CreateInstance(type) : null,
        _ when type.IsInstanceOfType(argument) => argument,
        _ when type.IsEnum => Enum.ToObject(type, Convert.ToInt32(argument, CultureInfo.InvariantCulture)),
        _ => Convert.ChangeType(argument, type, CultureInfo.InvariantCulture)
    };
}
