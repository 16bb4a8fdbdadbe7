using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// A kind of value that tracks can drive: how to read it from an object as up to four numbers, and how to write it. Found by name once,
/// then shared by all animators.
/// </summary>
sealed class TrackTarget
{
    static readonly ConcurrentDictionary<(Type? Component, string Name), TrackTarget?> Known = new();

    /// <summary>Properties of the object itself.</summary>
    static readonly Dictionary<string, TrackTarget> OfObject = new()
    {
        ["place"] = Place((p, v) => new Vector3(v.X, v.Y, p.Z), v => v),
        ["x"] = Place((p, v) => p with { X = v.X }, v => new Vector3(v.X, 0, 0)),
        ["y"] = Place((p, v) => p with { Y = v.X }, v => new Vector3(v.Y, 0, 0)),
        ["scale"] = new(o => new Vector4(((SceneObject)o).Transform.LocalScale, 0), (o, v) => ((SceneObject)o).Transform.LocalScale = new Vector3(v.X, v.Y, 1)),
        ["scaleX"] = new(o => new Vector4(((SceneObject)o).Transform.LocalScale.X), (o, v) => ((SceneObject)o).Transform.LocalScale = ((SceneObject)o).Transform.LocalScale with { X = v.X }),
        ["scaleY"] = new(o => new Vector4(((SceneObject)o).Transform.LocalScale.Y), (o, v) => ((SceneObject)o).Transform.LocalScale = ((SceneObject)o).Transform.LocalScale with { Y = v.X }),
        ["turn"] = new(o => new Vector4(((SceneObject)o).Transform.LocalAngles.Z), (o, v) => ((SceneObject)o).Transform.LocalAngles = ((SceneObject)o).Transform.LocalAngles with { Z = v.X }),
        ["active"] = new(o => new Vector4(((SceneObject)o).IsActive ? 1 : 0), (o, v) => ((SceneObject)o).SetActive(v.X >= 0.5f)),
        ["size"] = new(o => Two(((SceneObject)o).Rect?.SizeDelta), (o, v) => ((SceneObject)o).Rect?.SizeDelta = new Vector2(v.X, v.Y)),
        ["alpha"] = new(o => new Vector4(Faded(o)?.Color.A ?? 1), (o, v) => Faded(o)?.Color = Faded(o)!.Color.WithAlpha(v.X)),
        ["color"] = new(o => Faded(o) is { } r ? Four(r.Color) : Vector4.One, (o, v) => Faded(o)?.Color = new Color(v.X, v.Y, v.Z, v.W))
    };

    readonly Func<object, Vector4> read;
    readonly Action<object, Vector4> write;

    TrackTarget(Func<object, Vector4> read, Action<object, Vector4> write) => (this.read, this.write) = (read, write);

    /// <summary>For values that are assets, which no number can stand for.</summary>
    public Setting? Asset { get; private init; }

    public Vector4 Read(object owner) => read(owner);

    public void Write(object owner, Vector4 value) => write(owner, value);

    /// <summary>Finds what a track names: the object or component that has the value, and the kind of value. Tells what is wrong when there is none.</summary>
    public static (object Owner, TrackTarget Target)? Find(SceneObject thing, string value, out string? mistake)
    {
        mistake = null;
        if (OfObject.TryGetValue(value, out var own))
            return (thing, own);
        var dot = value.IndexOf('.');
        if (dot < 0)
        {
            mistake = $"\"{value}\" is none of {string.Join(", ", OfObject.Keys)}, nor a component's setting such as \"Text.Size\"";
            return null;
        }
        var (className, setting) = (value[..dot], value[(dot + 1)..]);
        foreach (var component in thing.ComponentList)
            if (component.GetType().Name == className)
            {
                if (Known.GetOrAdd((component.GetType(), setting), static key => Make(key.Component!, key.Name)) is { } target)
                    return (component, target);
                mistake = $"{className} has no setting \"{setting}\" that can be animated";
                return null;
            }
        mistake = $"there is no {className} on {thing.Path}";
        return null;
    }

    static TrackTarget? Make(Type component, string name)
    {
        if (SettingTable.Of(component).Find(name) is not { } setting)
            return null;
        var (owner, value) = (Expression.Parameter(typeof(object)), Expression.Parameter(typeof(Vector4)));
        var member = Expression.MakeMemberAccess(Expression.Convert(owner, setting.Member.DeclaringType!), setting.Member);
        var (toNumbers, toValue) = Converters(setting.Type);
        if (toNumbers is null || toValue is null)
            return typeof(IAsset).IsAssignableFrom(setting.Type) ? new TrackTarget(_ => default, (_, _) => { }) { Asset = setting } : null;
        return new TrackTarget(
            Expression.Lambda<Func<object, Vector4>>(Expression.Invoke(toNumbers, member), owner).Compile(),
            Expression.Lambda<Action<object, Vector4>>(Expression.Assign(member, Expression.Convert(Expression.Invoke(toValue, value), setting.Type)), owner, value).Compile());
    }

    static (Expression? ToNumbers, Expression? ToValue) Converters(Type type) => true switch
    {
        _ when type == typeof(float) => (Lambda((float v) => new Vector4(v)), Lambda((Vector4 v) => v.X)),
        _ when type == typeof(int) => (Lambda((int v) => new Vector4(v)), Lambda((Vector4 v) => (int)MathF.Round(v.X))),
        _ when type == typeof(bool) => (Lambda((bool v) => new Vector4(v ? 1 : 0)), Lambda((Vector4 v) => v.X >= 0.5f)),
        _ when type == typeof(Vector2) => (Lambda((Vector2 v) => new Vector4(v, 0, 0)), Lambda((Vector4 v) => new Vector2(v.X, v.Y))),
        _ when type == typeof(Vector3) => (Lambda((Vector3 v) => new Vector4(v, 0)), Lambda((Vector4 v) => new Vector3(v.X, v.Y, v.Z))),
        _ when type == typeof(Color) => (Lambda((Color v) => new Vector4(v.R, v.G, v.B, v.A)), Lambda((Vector4 v) => new Color(v.X, v.Y, v.Z, v.W))),
        _ => (null, null)
    };

    static Expression Lambda<TFrom, TTo>(Expression<Func<TFrom, TTo>> convert) => convert;

    static TrackTarget Place(Func<Vector3, Vector4, Vector3> write, Func<Vector3, Vector3> read) => new(
        o => new Vector4(read(Spot((SceneObject)o)), 0),
        (o, v) =>
        {
            var thing = (SceneObject)o;
            var spot = write(Spot(thing), v);
            if (thing.Rect is { } rect)
                rect.AnchoredPosition = new Vector2(spot.X, spot.Y);
            else
                thing.Transform.LocalPosition = spot;
        });

    /// <summary>A UI object is placed from its anchors, any other from its parent.</summary>
    static Vector3 Spot(SceneObject thing) => thing.Rect is { } rect ? new Vector3(rect.AnchoredPosition, 0) : thing.Transform.LocalPosition;

    static Renderer? Faded(object thing) => ((SceneObject)thing).Get<Renderer>();

    static Vector4 Two(Vector2? value) => new(value ?? Vector2.Zero, 0, 0);

    static Vector4 Four(Color c) => new(c.R, c.G, c.B, c.A);
}
