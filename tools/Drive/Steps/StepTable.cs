/*
 * Matches the words of a step to a method and calls it. The forms are gathered once by reflection
 * from the public methods of this assembly and sorted by their number of fixed words. TryTake
 * takes the first form that fits, makes the method's class if this table has none yet, reads the
 * arguments and invokes it. A new step thus needs only its attribute and a class that takes a
 * Journey.
 */
using System.Globalization;
using System.Reflection;

namespace Tavi.Drive;

/// <summary>Finds the method that takes a step, by the forms that its <see cref="StepAttribute"/>s name.</summary>
sealed class StepTable(Journey journey)
{
    /// <summary>The ones that say most come first: "scene adventure" is no scene of that name.</summary>
    static readonly Form[] Forms =
    [
        .. typeof(StepTable).Assembly.GetTypes().SelectMany(static type => type.GetMethods())
            .SelectMany(static method => method.GetCustomAttributes<StepAttribute>().Select(mark => new Form(mark.Form.Split(' '), method)))
            .OrderByDescending(static form => form.Words.Count(IsFixed))
    ];

    /// <summary>
    /// One object per class, kept as long as the table, so that fields such as a pending purchase
    /// last from step to step.
    /// </summary>
    readonly Dictionary<Type, object> groups = [];

    /// <summary>False when there is no such step.</summary>
    public bool TryTake(IReadOnlyList<string> words)
    {
        // The order decides: "tap Door twice" also fits "tap X Y", but "tap PATH twice" has two
        // fixed words and comes first.
        if (Array.Find(Forms, form => form.Fits(words)) is not { } step)
            return false;
        var type = step.Method.DeclaringType!;
        if (!groups.TryGetValue(type, out var group))
            groups[type] = group = Activator.CreateInstance(type, journey)!;
        // Without wrapping, a StepFailed reaches the caller as itself and not inside a
        // TargetInvocationException.
        step.Method.Invoke(group, BindingFlags.DoNotWrapExceptions, null, step.ReadArguments(words), null);
        return true;
    }

    /// <summary>
    /// Only the first letter counts, so a fixed word in a form must not begin with a capital.
    /// </summary>
    static bool IsFixed(string word) => !char.IsUpper(word[0]);

    sealed record Form(string[] Words, MethodInfo Method)
    {
        bool TakesRest => Words[^1].EndsWith('…');

        public bool Fits(IReadOnlyList<string> words)
        {
            // The rest may be empty: "stage NAME…" has two words, so "stage" alone fits and gives
            // an empty array. Other forms need the exact count.
            if (TakesRest ? words.Count < Words.Length - 1 : words.Count != Words.Length)
                return false;
            for (var i = 0; i < Words.Length; i++)
                if (IsFixed(Words[i]) && Words[i] != words[i])
                    return false;
            return true;
        }

        /// <summary>What the form leaves out is as the method has it by itself.</summary>
        public object?[] ReadArguments(IReadOnlyList<string> words)
        {
            // Places of the arguments: "drag X Y to X Y" gives 1, 2, 4, 5. They go to the
            // parameters by order; the names in the form are not compared.
            var given = Words.Index().Where(static word => !IsFixed(word.Item)).Select(static word => word.Index).ToArray();
            return [.. Method.GetParameters().Select((parameter, i) =>
                i >= given.Length ? parameter.DefaultValue
                : parameter.ParameterType == typeof(string[]) ? words.Skip(given[i]).ToArray()
                : Read(words[given[i]], parameter.ParameterType))];
        }

        static object Read(string word, Type type)
        {
            if (type == typeof(string))
                return word;
            if (!float.TryParse(word, CultureInfo.InvariantCulture, out var number))
                throw new StepFailed($"\"{word}\" is no number");
            // Whole numbers are read as float and cut, so "2.9" becomes 2.
            return type == typeof(int) ? (object)(int)number : number;
        }
    }
}
