using System.Reflection;
using Tavi.Startup;

namespace Tavi.Content.Tests;

/// <summary>
/// The game's code is a house: whoever lives there knows the rooms of their own floor and of those below, and nobody above.
/// </summary>
public sealed class FloorTests
{
    /// <summary>From the ground to the roof, as namespaces; "Tavi" is the vocabulary that all speak.</summary>
    static readonly string[][] Floors =
    [
        ["Tavi", "Tavi.Framework", "Tavi.Common", "Tavi.Utilities"],
        ["Tavi.Storage", "Tavi.MasterData"],
        ["Tavi.Online"],
        ["Tavi.Presentation"],
        ["Tavi.Events", "Tavi.Market", "Tavi.Store"],
        ["Tavi.Puzzle"],
        ["Tavi.Adventure"],
        ["Tavi.Debugging"],
        ["Tavi.Startup", "Tavi.Title", "Tavi.Download"],
        ["Tavi.Toolkit", "Tavi.Toolkit.Sockets"]
    ];

    static readonly Assembly Game = typeof(GameProgram).Assembly;

    [Fact]
    public void Nobody_knows_who_lives_above()
    {
        string[] climbers =
        [
            .. (from type in Game.GetTypes()
                where IsOurs(type)
                from known in KnownTo(type).SelectMany(Parts).Distinct()
                where IsOurs(known) && FloorOf(known) > FloorOf(type)
                select $"{Outer(type)} knows {Outer(known)}").Distinct().Order()
        ];
        Assert.True(climbers.Length == 0, string.Join('\n', climbers));
    }

    /// <summary>The compiler adds types of its own.</summary>
    static bool IsOurs(Type type) => type.Assembly == Game && type.Namespace?.StartsWith("Tavi", StringComparison.Ordinal) == true;

    /// <summary>A new room has to be given its floor here first.</summary>
    static int FloorOf(Type type) => Array.FindIndex(Floors, floor => floor.Contains(type.Namespace)) is >= 0 and var floor
        ? floor : throw new InvalidOperationException($"{type.Namespace} has no floor.");

    static string Outer(Type type) => type.DeclaringType is { } outer ? Outer(outer) : type.ToString();

    /// <summary>Whatever a type names, in what it is, in what it holds and in what it does.</summary>
    static IEnumerable<Type?> KnownTo(Type type)
    {
        IEnumerable<MethodBase> methods = [.. type.GetMethods(CodeWords.Own), .. type.GetConstructors(CodeWords.Own)];
        return [
            type.BaseType, .. type.GetInterfaces(),
            .. type.GetFields(CodeWords.Own).Select(static field => field.FieldType),
            .. methods.SelectMany(static method => method.GetParameters()).Select(static parameter => parameter.ParameterType),
            .. methods.OfType<MethodInfo>().Select(static method => method.ReturnType),
            .. methods.SelectMany(static method => method.GetMethodBody()?.LocalVariables ?? []).Select(static local => local.LocalType),
            .. methods.SelectMany(CodeWords.Of).OfType<MemberInfo>().SelectMany(static member =>
                member is MethodInfo { IsGenericMethod: true } call
                    ? [call.DeclaringType, .. call.GetGenericArguments()] : new[] { member.DeclaringType })
        ];
    }

    /// <summary>A list of windows is a list, and names windows.</summary>
    static IEnumerable<Type> Parts(Type? type) =>
        type is null ? [] : type.HasElementType ? Parts(type.GetElementType()) : type.GetGenericArguments().SelectMany(Parts).Append(type);
}
