/*
 * Finds the objects and components that a class marks as its parts, and stores them in the marked
 * members by reflection. AllOf collects the marks of a class, each becoming a Part whose name is
 * already expanded into paths. Fill writes into a component, while FindMissing and FindAll only
 * look. All three search through Find, so they agree on what counts as present, and Describe puts
 * a failed search into words.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Tavi.Engine;

/// <summary>A member with <see cref="PartAttribute"/>: where its part stands, and how it gets it.</summary>
public sealed partial class Part
{
    readonly MemberInfo member;
    readonly FieldInfo store;
    readonly Type kind;
    /// <summary>
    /// One path for each wanted item, cut at its slashes. An empty name gives a single path without
    /// steps, which means a search by type.
    /// </summary>
    readonly string[][] paths;

    Part(MemberInfo member, string name)
    {
        this.member = member;
        // A backing field is private, so only the declaring class itself shows it. A property with
        // a hand-written body has none and is refused here.
        store = member as FieldInfo
            ?? member.DeclaringType!.GetField($"<{member.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)
            ?? throw new InvalidOperationException($"{member.DeclaringType}.{member.Name} must be a plain property to hold a part.");
        kind = store.FieldType.GetElementType() ?? store.FieldType;
        paths = [.. Expand(name).Select(static path => path.Split('/', StringSplitOptions.RemoveEmptyEntries))];
    }

    public string Name => member.Name;

    /// <summary>It may be missing: the member may be null, or the items of its array.</summary>
    public bool IsOptional
    {
        get
        {
            var context = new NullabilityInfoContext();
            var info = member is PropertyInfo property ? context.Create(property) : context.Create(store);
            // For an array the element decides, not the array: Star?[] is optional, Star[]? is
            // not.
            return (info.ElementType ?? info).ReadState == NullabilityState.Nullable;
        }
    }

    /// <summary>Where it is declared: the same for all classes that inherit it.</summary>
    public string Declaration => $"{member.DeclaringType!.Name}.{member.Name}";

    /// <summary>The parts of a class and its base classes.</summary>
    public static Part[] AllOf(Type type)
    {
        var parts = new List<Part>();
        // Reflection hides the private members of base classes, so each level is asked for its
        // own, the derived class first. DeclaredOnly keeps inherited members from coming twice.
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            foreach (var member in at.GetMembers(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (member.GetCustomAttribute<PartAttribute>() is { } mark)
                    parts.Add(new Part(member, mark.Name));
        return [.. parts];
    }

    /// <summary>Takes the part from the tree that the component stands on. One that is missing is reported.</summary>
    internal void Fill(Component owner)
    {
        if (store.FieldType.IsArray)
        {
            // A missing item leaves null in its slot, so positions hold: with Star1..3, Star3 is
            // at index 2 even when Star2 is missing.
            var found = Array.CreateInstance(kind, paths.Length);
            for (var i = 0; i < paths.Length; i++)
                found.SetValue(Take(owner, paths[i]), i);
            store.SetValue(owner, found);
        }
        else
            store.SetValue(owner, Take(owner, paths[0]));
    }

    object? Take(Component owner, string[] path)
    {
        var found = Find(owner.Object, path);
        if (found is null && !IsOptional)
            Log.Error($"{owner}: {Describe(owner.Object, path)}");
        return found;
    }

    /// <summary>What an object lacks of it, in words.</summary>
    public IEnumerable<string> FindMissing(SceneObject thing) =>
        paths.Where(path => Find(thing, path) is null).Select(path => Describe(thing, path));

    /// <summary>What an object has of it.</summary>
    public IEnumerable<object> FindAll(SceneObject thing) => paths.Select(path => Find(thing, path)).OfType<object>();

    object? Find(SceneObject thing, string[] path)
    {
        if (path.Length == 0)
            return FindComponent(thing);
        var at = thing.Transform;
        foreach (var name in path)
            at = at?.Find(name);
        if (at is null || kind == typeof(Transform))
            return at;
        // After a path, the component must be on the object named last; nothing below that is
        // searched.
        return kind == typeof(SceneObject) ? at.Object : Get(at.Object);
    }

    /// <summary>
    /// Goes depth first: the object itself, then the whole branch of its first child before the
    /// second child.
    /// </summary>
    Component? FindComponent(SceneObject thing)
    {
        if (Get(thing) is { } own)
            return own;
        foreach (var child in thing.Transform.ChildList)
            if (FindComponent(child.Object) is { } found)
                return found;
        return null;
    }

    Component? Get(SceneObject thing)
    {
        foreach (var component in thing.ComponentList)
            if (kind.IsInstanceOfType(component) && !component.IsDestroyed)
                return component;
        return null;
    }

    /// <summary>
    /// Expects that Find has already failed for this path. If every name is found after all, only
    /// the component can be lacking.
    /// </summary>
    string Describe(SceneObject thing, string[] path)
    {
        if (path.Length == 0)
            return $"there is no {kind.Name}";
        var at = thing.Transform;
        foreach (var name in path)
            if (at.Find(name) is { } next)
                at = next;
            else
                return $"there is no part \"{string.Join('/', path)}\"" + ContentTypes.Closest(name, NamesBelow(at));
        return $"the part \"{string.Join('/', path)}\" has no {kind.Name}";
    }

    /// <summary>Counted names: "Star1..3", or "Page01..12" with as many digits as the first one has.</summary>
    static IEnumerable<string> Expand(string name)
    {
        if (Range().Match(name) is not { Success: true } range)
            return [name];
        var (first, last) = (range.Groups[1].Value, int.Parse(range.Groups[2].Value, Numbers.Plain));
        var from = int.Parse(first, Numbers.Plain);
        // "Page01..12" runs from 1 to 12, padded to the two digits of "01": Page01, Page02, up to
        // Page12. Text around the range is kept, so "Row1..2/Cell" gives Row1/Cell and Row2/Cell.
        return Enumerable.Range(from, last - from + 1).Select(number =>
            name[..range.Index] + number.ToString(Numbers.Plain).PadLeft(first.Length, '0') + name[(range.Index + range.Length)..]);
    }

    [GeneratedRegex(@"(\d+)\.\.(\d+)")]
    private static partial Regex Range();

    /// <summary>
    /// Takes names from all depths, so a hint can also name an object that stands deeper than the
    /// failed step.
    /// </summary>
    static IEnumerable<string> NamesBelow(Transform place) =>
        place.Children.SelectMany(static child => NamesBelow(child).Prepend(child.Object.Name));
}
