/*
 * Turns the words of settings into typed values and puts them on components and records. Set takes
 * a whole setting: Apply splits name from value and finds the setting in the type's table, and
 * Read chooses the way to read by the setting's type. Read calls itself for the items of lists,
 * and Record goes back to Apply, so values can nest. A word that does not fit throws at once,
 * whereas a problem with an asset is kept in a field until the value is set. That field makes an
 * instance unfit for use by several threads at once.
 */
using System.Collections;
using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Turns words of content into values of the wanted type. <c>@Path</c> names a part of the same template, <c>.</c> the object itself;
/// any other word for an object or an asset is the path of an asset.
/// </summary>
/// <param name="root">The template's outermost object; none where there are no parts to name.</param>
public sealed class ValueReader(AssetStore assets, SceneObject? root = null)
{
    /// <summary>
    /// The first problem with an asset in the current Set. Asset notes it and Set throws it once
    /// the value is in place; a caller of Read alone is not told.
    /// </summary>
    string? missing;

    /// <summary>Sets what "Name=value" says on a component or record.</summary>
    /// <exception cref="FormatException">
    /// There is no such setting, or the value does not fit it, or a picture is missing: then a stand-in has been set.
    /// </exception>
    public void Set(object target, string word, SceneObject? self = null)
    {
        // Forgets what an earlier Set or Read has left, which would otherwise be told for this
        // setting.
        missing = null;
        Apply(target, word, self);
        if (missing is not null)
            throw new FormatException(missing);
    }

    /// <summary>
    /// Kept apart from Set because Record calls it for the settings within a value: a reset of
    /// missing there would lose a problem noted earlier in the same value.
    /// </summary>
    void Apply(object target, string word, SceneObject? self)
    {
        if (!ContentLine.TrySplit(word, out var name, out var value))
            // A bare word switches a setting on.
            (name, value) = (word, "yes");
        var table = SettingTable.Of(target.GetType());
        var setting = table.Find(name) ?? throw new FormatException(
            $"{target.GetType().Name} has no setting \"{name}\"{ContentTypes.Closest(name, table.All.Select(static s => s.Name))}");
        // Names are put in front from the inside out, so a wrong number in "Glow={Size=x}" is told
        // as "Glow: Size: ..." and shows the way to it.
        try
        {
            setting.Set(target, Read(value, setting.Type, self));
        }
        catch (FormatException wrong)
        {
            throw new FormatException($"{name}: {wrong.Message}");
        }
    }

    /// <exception cref="FormatException">The word does not stand for such a value.</exception>
    public object? Read(string word, Type type, SceneObject? self = null)
    {
        // An int? is read as an int from here on. So "none" gives null for reference types only,
        // and a nullable number refuses it.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (word == "none" && !type.IsValueType)
            return null;
        // Comes after the check for "none", so a text that reads none has to stand in quotes.
        if (type == typeof(string))
            return ContentText.Unquote(word);
        if (type == typeof(bool))
            return word switch
            {
                "yes" or "true" => true,
                "no" or "false" => false,
                _ => throw new FormatException($"\"{word}\" is neither yes nor no")
            };
        if (type == typeof(float))
            return Number(word);
        if (type == typeof(double))
            return (double)Number(word);
        if (type == typeof(int) || type == typeof(uint) || type == typeof(long) || type == typeof(byte) || type == typeof(short))
            return Whole(word, type);
        // "is var" matches whatever comes and only gives the array a name; a wrong count has
        // already thrown in Numbers, so default is not reached.
        if (type == typeof(Vector2))
            return Numbers(word, 2) is var two ? new Vector2(two[0], two[1]) : default;
        if (type == typeof(Vector3))
            return Numbers(word, 3) is var three ? new Vector3(three[0], three[1], three[2]) : default;
        if (type == typeof(Vector4))
            return Numbers(word, 4) is var four ? new Vector4(four[0], four[1], four[2], four[3]) : default;
        if (type == typeof(Color))
            return assets.Palette.Read(word);
        if (type.IsEnum)
            return Choice(word, type);
        if (type == typeof(Curve))
            return ReadCurve(word);
        if (type == typeof(SceneEvent))
            return ReadEvent(word, self);
        // Stands before the check for assets, so that a type that is both can still be named with
        // "@" or ".". An interface is looked for among the components of an object.
        if (type == typeof(SceneObject) || type == typeof(Transform)
            || type.IsAssignableTo(typeof(Component)) || type.IsInterface && !type.IsGenericType)
            return Part(word, type, self);
        if (type.IsAssignableTo(typeof(IAsset)))
            return Asset(word, type);
        if (type.IsArray)
        {
            var items = Items(word).Select(item => Read(item, type.GetElementType()!, self)).ToArray();
            // Read returns plain objects, and a setting needs an array of its exact type:
            // Array.Copy unboxes the items into it.
            var array = Array.CreateInstance(type.GetElementType()!, items.Length);
            Array.Copy(items, array, items.Length);
            return array;
        }
        if (type.IsAssignableTo(typeof(IList)) && type.IsGenericType)
        {
            // The list type needs a constructor without parameters, and its first type argument
            // must be the type of its items.
            var list = (IList)Activator.CreateInstance(type)!;
            foreach (var item in Items(word))
                list.Add(Read(item, type.GenericTypeArguments[0], self));
            return list;
        }
        return Record(word, type, self);
    }

    /// <summary>
    /// Engine.Numbers is written out in this class because Numbers alone would mean the method
    /// below.
    /// </summary>
    public static float Number(string word) =>
        float.TryParse(word, Engine.Numbers.Float, Engine.Numbers.Plain, out var number)
            ? number
            : throw new FormatException($"\"{word}\" is no number");

    public static float[] Numbers(string word, int count)
    {
        var parts = word.Split(',');
        return parts.Length == count
            ? [.. parts.Select(Number)]
            : throw new FormatException($"\"{word}\" should be {count} numbers with commas between them and no spaces");
    }

    static object Whole(string word, Type type)
    {
        try
        {
            // ChangeType reads no hexadecimal text, so that goes through a long first. The range
            // is checked afterwards: for a byte, 0xFF gives 255 and fits, while 0x100 gives 256
            // and overflows, which is told as a FormatException like other wrong words.
            return word.StartsWith("0x", StringComparison.Ordinal)
                ? Convert.ChangeType(Convert.ToInt64(word, 16), type, Engine.Numbers.Plain)
                : Convert.ChangeType(word, type, Engine.Numbers.Plain);
        }
        catch (Exception wrong) when (wrong is FormatException or OverflowException or ArgumentException)
        {
            throw new FormatException($"\"{word}\" is no whole number that fits");
        }
    }

    public static object Choice(string word, Type type)
    {
        // Parts are joined bit by bit, so names with the values 1 and 4 give 5. Enum.TryParse
        // would also take digits, hence the look at the first character; it comes second because
        // an empty part has none and must fail in TryParse before.
        var value = 0L;
        var names = Enum.GetNames(type);
        foreach (var part in word.Split('|'))
            value |= Enum.TryParse(type, part, ignoreCase: false, out var one) && !char.IsDigit(part[0])
                ? Convert.ToInt64(one, Engine.Numbers.Plain)
                : throw new FormatException($"\"{part}\" is none of {string.Join(", ", names.Length > 24 ? [.. names.Take(24), "…"] : names)}"
                    + ContentTypes.Closest(part, names));
        return Enum.ToObject(type, value);
    }

    /// <summary>The words between brackets; a word without any is a list of one.</summary>
    static List<string> Items(string word) => word is ['[', .., ']'] ? ContentText.Split(word.AsSpan(1, word.Length - 2), out _) : [word];

    /// <summary>
    /// A key is time, value and slopes by number of parts: "1:1" gets slopes 0 and 0, "0.5:1.2:3"
    /// uses 3 for both, and "1:1:0:2" has 0 and 2. A single key needs no brackets.
    /// </summary>
    static Curve ReadCurve(string word) => word switch
    {
        "smooth" => Curve.Smooth,
        "linear" => Curve.Linear,
        _ => new Curve([.. Items(word).Select(static key => key.Split(':')).Select(static parts => parts.Length is 2 or 3 or 4
            ? new CurveKey(Number(parts[0]), Number(parts[1]), parts.Length > 2 ? Number(parts[2]) : 0,
                Number(parts.Length > 3 ? parts[3] : parts.Length > 2 ? parts[2] : "0"))
            : throw new FormatException("a curve is smooth, linear, or keys such as [0:0 0.5:1.2 1:1], each with up to two slopes"))])
    };

    /// <summary><c>@Path:Operation</c> or <c>@Path:Operation(argument)</c>, or several in brackets.</summary>
    SceneEvent ReadEvent(string word, SceneObject? self)
    {
        var read = new SceneEvent();
        foreach (var call in Items(word))
        {
            // The first colon ends the path. Without one the index is -1, so the path is "." and
            // the operation begins at 0: "Close" means the object itself.
            var colon = call.IndexOf(':');
            var thing = (SceneObject)Part(colon < 0 ? "." : call[..colon], typeof(SceneObject), self)!;
            var operation = call[(colon + 1)..];
            string? written = null;
            // "Show(1)" has its bracket at 4 and becomes "Show" and "1". The bracket must come
            // after at least one character, which also keeps an empty operation away from the look
            // at its last one.
            if (operation.IndexOf('(') is > 0 and var bracket && operation[^1] == ')')
                (operation, written) = (operation[..bracket], operation[(bracket + 1)..^1]);
            // The first component that knows the operation decides the type of the argument. If
            // none does, it may still be one of the object's own, which takes no argument here.
            var found = thing.Components.Select(component => Operation.Of(component.GetType(), operation))
                .FirstOrDefault(static one => one is not null);
            if (found is null && !Operation.IsOfObject(operation))
                throw new FormatException($"\"{thing.Name}\" has no operation \"{operation}\"{Operation.Possible(thing)}");
            // Read now, so that an argument that does not fit is told with its line and not when a player presses the button.
            var argument = written is not null && found?.ArgumentType is { } type ? Read(written, type, self) : null;
            read.Wire(thing, operation, argument);
        }
        return read;
    }

    object Asset(string word, Type type)
    {
        var asset = assets.LoadReferenced(ContentText.Unquote(word), type, out var problem);
        missing ??= problem;
        return asset;
    }

    /// <summary>A part of the template, or a template as an asset.</summary>
    object? Part(string word, Type type, SceneObject? self)
    {
        // The word must not be empty. One without "@" or "." is the path of a template, from which
        // Facet takes the wanted component; an interface cannot be had that way.
        if (word[0] is not ('@' or '.'))
            return type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)) || type == typeof(Transform)
                ? Facet((SceneObject?)Asset(word, typeof(SceneObject)), type, word)
                : throw new FormatException($"\"{word}\" should name a part of the template, such as @Window/Title");
        // "@" starts at the outermost object and "." at the object that has the setting. "@" or
        // "." alone gives an empty path and so the start itself; "./Title" becomes "Title", and
        // "../Title" goes to At as it stands.
        var from = word[0] == '@' ? root : self;
        var path = word[0] == '@' ? word[1..] : word == "." ? "" : word.StartsWith("./", StringComparison.Ordinal) ? word[2..] : word;
        var found = path.Length == 0 ? from?.Transform : from?.Transform.At(path);
        // Also reached when there is no root or self to start from, as found is null then too.
        return Facet(found?.Object ?? throw new FormatException(
            $"the template has no part \"{path}\""
            + (from?.Transform.Nearest(path) is { Length: > 0 } nearest ? nearest
                : path.Contains('/') ? "" : "; paths begin at its outermost object")),
            type, word);
    }

    /// <summary>
    /// Derived types and implemented interfaces count as a match, and the first such component is
    /// taken.
    /// </summary>
    static object? Facet(SceneObject? thing, Type type, string word)
    {
        if (thing is null || type == typeof(SceneObject))
            return thing;
        if (type == typeof(Transform))
            return thing.Transform;
        return thing.Components.FirstOrDefault(type.IsInstanceOfType) ?? throw new FormatException($"\"{word}\" has no {type.Name}");
    }

    object Record(string word, Type type, SceneObject? self)
    {
        // The pattern needs two characters, so "{" alone is refused and the slice below cannot get
        // a negative length.
        if (SettingTable.Of(type).All.Count == 0 || word is not ['{', .., '}'])
            throw new FormatException($"\"{word}\" is no {type.Name}; a record stands in braces: {{Name=value}}");
        // Needs a constructor without parameters; settings that the braces do not name keep what
        // it gave them.
        var record = Activator.CreateInstance(type)!;
        foreach (var part in ContentText.Split(word.AsSpan(1, word.Length - 2), out _))
            Apply(record, part, self);
        return record;
    }
}
