using System.Reflection;
using System.Reflection.Emit;

namespace Tavi.Content;

/// <summary>What the game's compiled code says: texts, members and calls, in the order in which they stand in a method.</summary>
static class CodeWords
{
    public const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<int, OpCode> Codes = typeof(OpCodes).GetFields(BindingFlags.Static | BindingFlags.Public)
        .Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value & 0xFFFF);

    /// <summary>Every method of an assembly, those that the compiler has made for routines and lambdas included.</summary>
    public static IEnumerable<MethodBase> Methods(Assembly code) => code.GetTypes()
        .SelectMany(static type => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)));

    /// <summary>The texts, fields and methods that a method names.</summary>
    public static IEnumerable<object> Of(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } bytes)
            yield break;
        for (var at = 0; at < bytes.Length;)
        {
            var code = Codes[bytes[at] == 0xFE ? 0xFE00 | bytes[at + 1] : bytes[at]];
            at += code.Size;
            if (code.OperandType is OperandType.InlineString)
                yield return method.Module.ResolveString(BitConverter.ToInt32(bytes, at));
            else if (code.OperandType is OperandType.InlineField or OperandType.InlineMethod
                && method.Module.ResolveMember(BitConverter.ToInt32(bytes, at), Arguments(method.DeclaringType?.GetGenericArguments()),
                    method.IsGenericMethod ? method.GetGenericArguments() : null) is { } member)
                yield return member;
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(bytes, at),
                _ => 4
            };
        }
    }

    /// <summary>What the compiler has made for a routine or a lambda stands within its class.</summary>
    public static Type ClassOf(MemberInfo member)
    {
        var type = member.DeclaringType!;
        while (type.DeclaringType is { } outer)
            type = outer;
        return type;
    }

    static Type[]? Arguments(Type[]? types) => types is { Length: > 0 } ? types : null;
}
