using System.Numerics;
using System.Reflection;

namespace Tavi.Adventure;

/// <summary>
/// What a script can call and with which arguments: truth, whole numbers, numbers and text; the last may be any number of one kind.
/// It answers with one of these, with a place, or with nothing.
/// </summary>
public sealed class ScriptCommand
{
    static readonly Type[] Known = [typeof(bool), typeof(int), typeof(float), typeof(string)];

    public ScriptCommand(string name, MethodInfo method)
    {
        (Name, Method, Arguments) = (name, method, method.GetParameters());
        HasTail = Arguments is [.., var last] && last.IsDefined(typeof(ParamArrayAttribute));
        if (Arguments.Any(argument => !Known.Contains(KindOf(argument)))
            || method.ReturnType != typeof(void) && method.ReturnType != typeof(Vector3) && !Known.Contains(method.ReturnType))
            throw new InvalidOperationException($"{method.DeclaringType?.Name}.{method.Name} takes or gives what scripts do not have");
    }

    public string Name { get; }

    public MethodInfo Method { get; }

    /// <inheritdoc cref="CommandAttribute.Lasts"/>
    public bool Lasts => Method.GetCustomAttribute<CommandAttribute>()?.Lasts == true;

    public IReadOnlyList<ParameterInfo> Arguments { get; }

    /// <summary>The last argument stands for any number of its kind.</summary>
    public bool HasTail { get; }

    /// <summary>Truth, whole number, number or text.</summary>
    public static Type KindOf(ParameterInfo argument) => argument.ParameterType.GetElementType() ?? argument.ParameterType;

    public override string ToString() => $"{Name}({string.Join(", ", Arguments.Select(Describe))}){Result(Method.ReturnType)}";

    string Describe(ParameterInfo argument) =>
        $"{WordFor(KindOf(argument))}{(HasTail && argument.Position == Arguments.Count - 1 ? "..." : "")}";

    static string Result(Type type) => type == typeof(void) ? "" : $" -> {WordFor(type)}";

    static string WordFor(Type type) => type switch
    {
        _ when type == typeof(bool) => "bool",
        _ when type == typeof(int) => "int",
        _ when type == typeof(float) => "float",
        _ when type == typeof(string) => "string",
        _ => "table"
    };
}
