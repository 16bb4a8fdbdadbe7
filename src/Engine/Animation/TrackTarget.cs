/*
 * Turns the name of an animated value into a pair of accessors that move it between its owner and
 * a Vector4, or an object reference for sprites. Find resolves a name against a live object: fixed
 * names first, then "Class.Setting" on its components. It hands back the owner together with the
 * target, and the caller passes that owner to the read and write methods, since a target holds no
 * object itself. Check applies similar rules to types alone, so a bad name can be refused before
 * there is an object. Accessors for component settings are compiled from expression trees and
 * cached for each component type and setting.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// A kind of value that tracks can drive: how to read it from its owner as up to four numbers, and how to write it. Found by name once,
/// then shared by all animators.
/// </summary>
sealed class TrackTarget
{
    /// <summary>
    /// Failures are kept too: a null entry means that the type has no such setting to animate, so
    /// Make isn't run again for it.
    /// </summary>
    static readonly ConcurrentDictionary<(Type Component, string Name), TrackTarget?> Known = new();

    /// <summary>Properties of the object itself.</summary>
    static readonly Dictionary<string, TrackTarget> OfObject = new()
    {
        ["place"] = Place(static (p, v) => new Vector3(v.X, v.Y, p.Z), static p => p),
        ["x"] = Place(static (p, v) => p with { X = v.X }, static p => new Vector3(p.X, 0, 0)),
        ["y"] = Place(static (p, v) => p with { Y = v.X }, static p => new Vector3(p.Y, 0, 0)),
        ["scale"] = On<SceneObject>(
            static o => new Vector4(o.Transform.LocalScale, 0), static (o, v) => o.Transform.LocalScale = new Vector3(v.X, v.Y, 1)),
        ["scaleX"] = On<SceneObject>(static o => new Vector4(o.Transform.LocalScale.X),
            static (o, v) => o.Transform.LocalScale = o.Transform.LocalScale with { X = v.X }),
        ["scaleY"] = On<SceneObject>(static o => new Vector4(o.Transform.LocalScale.Y),
            static (o, v) => o.Transform.LocalScale = o.Transform.LocalScale with { Y = v.X }),
        ["turn"] = On<SceneObject>(static o => new Vector4(o.Transform.LocalAngles.Z),
            static (o, v) => o.Transform.LocalAngles = o.Transform.LocalAngles with { Z = v.X }),
        ["active"] = On<SceneObject>(static o => new Vector4(o.IsActive ? 1 : 0), static (o, v) => o.SetActive(v.X >= 0.5f))
    };

    /// <summary>
    /// Properties that belong to one of the object's components, whichever class it has. A group fades all that is below it.
    /// </summary>
    static readonly TrackTarget
        Size = On<LayoutRect>(static r => new Vector4(r.SizeDelta, 0, 0), static (r, v) => r.SizeDelta = new Vector2(v.X, v.Y)),
        GroupAlpha = On<CanvasGroup>(static g => new Vector4(g.Alpha), static (g, v) => g.Alpha = v.X),
        Alpha = On<Renderer>(static r => new Vector4(r.Color.A), static (r, v) => r.Color = r.Color.WithAlpha(v.X)),
        Shade = On<Renderer>(
            static r => new Vector4(r.Color.R, r.Color.G, r.Color.B, r.Color.A), static (r, v) => r.Color = new Color(v.X, v.Y, v.Z, v.W));

    /// <summary>
    /// Must agree with OfObject and the cases in Find, or Check would refuse a name that Find can
    /// resolve. Static fields are set in textual order, so this has to stay below OfObject.
    /// </summary>
    static readonly string[] Names = [.. OfObject.Keys, "size", "alpha", "color"];

    readonly Func<object, Vector4> read;
    readonly Action<object, Vector4> write;
    /// <summary>
    /// Both asset delegates are null for a value made of numbers; IsAsset goes by that.
    /// </summary>
    readonly Func<object, object?>? readAsset;
    readonly Action<object, object?>? writeAsset;

    TrackTarget(Func<object, Vector4> read, Action<object, Vector4> write) => (this.read, this.write) = (read, write);

    TrackTarget(Func<object, object?> readAsset, Action<object, object?> writeAsset) : this(static _ => default, static (_, _) => { }) =>
        (this.readAsset, this.writeAsset) = (readAsset, writeAsset);

    /// <summary>True for sprites, which no number can stand for.</summary>
    public bool IsAsset => writeAsset is not null;

    public Vector4 Read(object owner) => read(owner);

    public void Write(object owner, Vector4 value) => write(owner, value);

    public object? ReadAsset(object owner) => readAsset?.Invoke(owner);

    /// <summary>
    /// Only for targets where IsAsset is true, as numeric ones have no delegate to call. Setting
    /// the reference that is already there is skipped, so the property's setter runs only on a
    /// change.
    /// </summary>
    public void WriteAsset(object owner, object? asset)
    {
        if (!ReferenceEquals(ReadAsset(owner), asset))
            writeAsset!(owner, asset);
    }

    /// <summary>
    /// Finds what a track names: the object or component that has the value, and the kind of value. Tells what is wrong when there is none.
    /// </summary>
    public static (object Owner, TrackTarget Target)? Find(SceneObject thing, string value, out string? mistake)
    {
        mistake = null;
        if (OfObject.TryGetValue(value, out var own))
            return (thing, own);
        switch (value)
        {
            case "size" when thing.Rect is { } rect:
                return (rect, Size);
            // The group is asked before the renderer: on an object with both, "alpha" fades the
            // group, while "color" still goes to the renderer.
            case "alpha" when thing.Get<CanvasGroup>() is { } group:
                return (group, GroupAlpha);
            case "alpha" or "color" when thing.Get<Renderer>() is { } renderer:
                return (renderer, value == "alpha" ? Alpha : Shade);
            // Reached when the guards above found no fitting owner. Without it these names would
            // fall through and be reported as missing component classes.
            case "size" or "alpha" or "color":
                mistake = $"{thing.Path} has {(value == "size" ? "no rectangle" : "nothing that is drawn")}";
                return null;
        }
        var (className, setting) = Split(value);
        // Compares the exact class name, so a base class's name doesn't find a derived component.
        // The first match decides: if it lacks the setting, later components aren't tried.
        foreach (var component in thing.ComponentList)
            if (component.GetType().Name == className)
            {
                if (Known.GetOrAdd((component.GetType(), setting), static key => Make(key.Component, key.Name)) is { } target)
                    return (component, target);
                mistake = $"{className} has no setting \"{setting}\" that can be animated";
                return null;
            }
        mistake = $"there is no {className} on {thing.Path}";
        return null;
    }

    /// <summary>Refuses a name that no object could have.</summary>
    /// <exception cref="FormatException">There is no such value.</exception>
    public static void Check(string value, ContentTypes types)
    {
        // Passing here doesn't promise an owner: "size" is accepted, yet Find still fails on an
        // object without a rectangle.
        if (Names.Contains(value))
            return;
        var (className, name) = Split(value);
        // Empty for "Text", ".Size" and "Text." alike.
        if (name.Length == 0)
            throw new FormatException($"\"{value}\" is none of {string.Join(", ", Names)}, nor a component's setting such as Text.Size"
                + ContentTypes.Closest(value, Names));
        var settings = SettingTable.Of(types.Find(className, typeof(Component)));
        if (settings.Find(name) is not { } setting || !IsAnimatable(setting.Type))
            throw new FormatException($"{className} has no setting \"{name}\" that can be animated"
                + ContentTypes.Closest(name, settings.All.Where(static s => IsAnimatable(s.Type)).Select(static s => s.Name)));
    }

    /// <summary>
    /// Splits at the first dot, which may not lead: "Text.Size" has it at 4 and gives ("Text",
    /// "Size"), while "A.B.C" gives ("A", "B.C").
    /// </summary>
    static (string ClassName, string Setting) Split(string value) =>
        value.IndexOf('.') is > 0 and var dot ? (value[..dot], value[(dot + 1)..]) : (value, "");

    /// <summary>
    /// Sprite is the one type let through without converters; Make relies on this when it treats
    /// whatever has none as an asset.
    /// </summary>
    static bool IsAnimatable(Type type) => type == typeof(Sprite) || Converters(type).ToNumbers is not null;

    static TrackTarget? Make(Type component, string name)
    {
        if (SettingTable.Of(component).Find(name) is not { } setting || !IsAnimatable(setting.Type))
            return null;
        // A property is set through the class that declares it: its setter may be private there.
        var owner = Expression.Parameter(typeof(object));
        var member = Expression.MakeMemberAccess(Expression.Convert(owner, setting.Member.DeclaringType!), setting.Member);
        // The converters become part of the compiled delegates, so numbers pass without reflection
        // or boxing at each call.
        if (Converters(setting.Type) is ({ } toNumbers, { } toValue))
            return new TrackTarget(
                Reader<Vector4>(Expression.Invoke(toNumbers, member)), Writer<Vector4>(value => Expression.Invoke(toValue, value)));
        return new TrackTarget(
            Reader<object?>(Expression.Convert(member, typeof(object))), Writer<object?>(value => Expression.Convert(value, setting.Type)));

        // Reader and Writer must share the owner parameter that member was built on, because
        // expression trees match parameters by reference, not by name.
        Func<object, T> Reader<T>(Expression value) => Expression.Lambda<Func<object, T>>(value, owner).Compile();

        Action<object, T> Writer<T>(Func<Expression, Expression> convert)
        {
            var value = Expression.Parameter(typeof(T));
            return Expression.Lambda<Action<object, T>>(Expression.Assign(member, convert(value)), owner, value).Compile();
        }
    }

    /// <summary>
    /// Types are compared exactly, so enums and nullables can't be animated. Values between keys
    /// are rounded for an int, with halves going to the even number (2.5 gives 2, 3.5 gives 4), and
    /// a bool is true from 0.5 upwards.
    /// </summary>
    static (Expression? ToNumbers, Expression? ToValue) Converters(Type type) => true switch
    {
        _ when type == typeof(float) => (Lambda((float v) => new Vector4(v)), Lambda((Vector4 v) => v.X)),
        _ when type == typeof(int) => (Lambda((int v) => new Vector4(v)), Lambda((Vector4 v) => (int)MathF.Round(v.X))),
        _ when type == typeof(bool) => (Lambda((bool v) => new Vector4(v ? 1 : 0)), Lambda((Vector4 v) => v.X >= 0.5f)),
        _ when type == typeof(Vector2) => (Lambda((Vector2 v) => new Vector4(v, 0, 0)), Lambda((Vector4 v) => new Vector2(v.X, v.Y))),
        _ when type == typeof(Vector3) => (Lambda((Vector3 v) => new Vector4(v, 0)), Lambda((Vector4 v) => new Vector3(v.X, v.Y, v.Z))),
        _ when type == typeof(Color) =>
            (Lambda((Color v) => new Vector4(v.R, v.G, v.B, v.A)), Lambda((Vector4 v) => new Color(v.X, v.Y, v.Z, v.W))),
        _ => (null, null)
    };

    /// <summary>
    /// The parameter type makes the compiler turn a C# lambda into an expression tree instead of a
    /// delegate.
    /// </summary>
    static Expression Lambda<TFrom, TTo>(Expression<Func<TFrom, TTo>> convert) => convert;

    static TrackTarget On<T>(Func<T, Vector4> read, Action<T, Vector4> write) where T : class =>
        new(o => read((T)o), (o, v) => write((T)o, v));

    /// <summary>
    /// The write function gets the current spot and returns the whole new one, so a track changes
    /// only its own part: "x" with 8 turns (3, 5, 2) into (8, 5, 2).
    /// </summary>
    static TrackTarget Place(Func<Vector3, Vector4, Vector3> write, Func<Vector3, Vector3> read) => On<SceneObject>(
        thing => new Vector4(read(Spot(thing)), 0),
        (thing, value) =>
        {
            // Read afresh at each write, so that separate "x" and "y" tracks on one object keep
            // each other's result.
            var spot = write(Spot(thing), value);
            if (thing.Rect is { } rect)
                rect.AnchoredPosition = new Vector2(spot.X, spot.Y);
            else
                thing.Transform.LocalPosition = spot;
        });

    /// <summary>A UI object is placed from its anchors, any other from its parent.</summary>
    static Vector3 Spot(SceneObject thing) =>
        thing.Rect is { } rect ? new Vector3(rect.AnchoredPosition, 0) : thing.Transform.LocalPosition;
}
