using System.Reflection;
using System.Runtime.CompilerServices;
using Tavi.Engine;
using Tavi.Puzzle;

namespace Tavi.Content;

/// <summary>
/// The states and triggers that code asks of the animators that it has as parts. Read from the compiled code, so that nobody has to write
/// them down twice.
/// </summary>
sealed class AnimatorOrders
{
    static readonly string[] States = [nameof(Animator.Play), nameof(Animator.Is)],
        Parameters = [nameof(Animator.SetTrigger), nameof(Animator.SetBool), nameof(Animator.SetInteger), nameof(Animator.SetFloat)];

    /// <summary>The parts that stand behind members which only wrap them.</summary>
    readonly Dictionary<string, string> wrapped = [];
    readonly ILookup<string, (Type By, string Word, bool IsState)> orders;

    public AnimatorOrders(Assembly code)
    {
        var methods = CodeWords.Methods(code)
            .Select(static method => (By: CodeWords.ClassOf(method), Words: CodeWords.Of(method).ToList())).ToList();
        foreach (var (_, words) in methods)
            FindWrapped(words);
        orders = methods.SelectMany(method => Find(method.Words).Select(order => (order.Part, method.By, order.Word, order.IsState)))
            .Distinct()
            .ToLookup(static order => order.Part, static order => (order.By, order.Word, order.IsState));
    }

    /// <summary>What the animator does not know that stands for this part of a component.</summary>
    public IEnumerable<string> FindMistakes(Type component, Part part, Animator animator)
    {
        foreach (var (by, word, isState) in orders[part.Declaration])
            if (by.IsAssignableFrom(component) && !(isState ? animator.HasState(word) : animator.HasParameter(word)))
                yield return $"{animator.Asset?.Name ?? "an animator without an asset"}"
                    + $" has no {(isState ? "state" : "trigger")} \"{word}\"";
    }

    void FindWrapped(List<object> words)
    {
        string? part = null, wrapping = null;
        foreach (var word in words)
            if (word is ConstructorInfo { DeclaringType: var made } && made == typeof(PuzzleAnimator))
                wrapping = part;
            else if (word is MemberInfo member && KindOf(member) is { } kind)
                if (kind != typeof(PuzzleAnimator))
                    part = NameOf(member);
                else if (wrapping is not null)
                    (wrapped[NameOf(member)], wrapping) = (wrapping, null);
    }

    IEnumerable<(string Part, string Word, bool IsState)> Find(List<object> words)
    {
        string? part = null;
        var (said, guarded) = (new List<string>(), new HashSet<string>());
        foreach (var item in words)
            if (item is string word)
                said.Add(word);
            else if (item is MemberInfo { DeclaringType: var maker }
                && (maker == typeof(string) || maker == typeof(DefaultInterpolatedStringHandler)))
                said.Clear();       // a name that is put together is not known before the game runs
            else if (item is MethodInfo call
                && (call.DeclaringType == typeof(Animator) || call.DeclaringType == typeof(PuzzleAnimator)) && said.Count > 0)
            {
                // Whoever asks first whether a state exists can do without it.
                if (call.Name == nameof(Animator.HasState))
                    guarded.UnionWith(said);
                else if (part is not null && (States.Contains(call.Name) || Parameters.Contains(call.Name)))
                    foreach (var order in said.Where(order => !guarded.Contains(order)))
                        yield return (part, order, States.Contains(call.Name));
                said.Clear();
            }
            else if (item is MemberInfo member && KindOf(member) is not null)
            {
                part = wrapped.GetValueOrDefault(NameOf(member), NameOf(member));
                said.Clear();
            }
    }

    /// <summary>The kind of animator that a field or property holds, if any.</summary>
    static Type? KindOf(MemberInfo member)
    {
        var type = member switch
        {
            FieldInfo field => field.FieldType,
            MethodInfo { IsSpecialName: true } getter when getter.DeclaringType != typeof(PuzzleAnimator) => getter.ReturnType,
            _ => null
        };
        type = type?.GetElementType() ?? type;
        return type == typeof(Animator) || type == typeof(PuzzleAnimator) ? type : null;
    }

    /// <summary>
    /// As <see cref="Part.Declaration"/> has it: a property is known by its name, whether its getter or its field is used.
    /// </summary>
    static string NameOf(MemberInfo member)
    {
        var name = member is MethodInfo ? member.Name[4..] : member.Name;
        return $"{member.DeclaringType!.Name}.{(name[0] == '<' ? name[1..name.IndexOf('>')] : name)}";
    }
}
