/*
 * Reflects once over a component class and keeps the result, so that making, copying and running
 * its instances needs no further lookup here. Callers go through Of, which builds an entry on
 * first request and then shares it across threads. Component asks Has before it calls a callback
 * and fills its Parts from here; Copier copies values through Settings.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Tavi.Engine;

/// <summary>The callbacks that a component class overrides.</summary>
[Flags]
internal enum Callbacks
{
    None = 0, Create = 1, Activate = 2, FirstFrame = 4, FixedStep = 8, Frame = 16, Animate = 32, LateFrame = 64,
    Deactivate = 128, Destroyed = 256, AppQuit = 512
}

/// <summary>What the engine knows of a component class: how to make one, which callbacks, settings and parts it has.</summary>
internal sealed class ComponentType
{
    static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    /// <summary>
    /// Each method named here must exist on Component without parameters, since Overrides looks it
    /// up that way and relies on finding it.
    /// </summary>
    static readonly (string Method, Callbacks Flag)[] Methods =
    [
        (nameof(Component.OnCreate), Callbacks.Create), (nameof(Component.OnActivate), Callbacks.Activate),
        (nameof(Component.OnFirstFrame), Callbacks.FirstFrame), (nameof(Component.OnFixedStep), Callbacks.FixedStep),
        (nameof(Component.OnFrame), Callbacks.Frame), (nameof(Component.OnAnimate), Callbacks.Animate),
        (nameof(Component.OnLateFrame), Callbacks.LateFrame), (nameof(Component.OnDeactivate), Callbacks.Deactivate),
        (nameof(Component.OnDestroyed), Callbacks.Destroyed), (nameof(Component.OnAppQuit), Callbacks.AppQuit)
    ];

    readonly Callbacks callbacks;
    readonly Func<Component> create;

    ComponentType(Type type)
    {
        if (type.IsAbstract || !type.IsSubclassOf(typeof(Component)))
            throw new ArgumentException($"{type} is not a component that can be made.");
        Class = type;
        // Compiled once, so New costs a delegate call; a class without a parameterless constructor
        // throws here.
        create = Expression.Lambda<Func<Component>>(Expression.New(type)).Compile();
        Order = type.GetCustomAttribute<StepOrderAttribute>()?.Order ?? 0;
        Settings = SettingTable.Of(type);
        Parts = Part.AllOf(type);
        Template = type.GetCustomAttribute<TemplateAttribute>(inherit: false);
        foreach (var (method, flag) in Methods)
            if (Overrides(type, method))
                callbacks |= flag;
    }

    public Type Class { get; }

    public int Order { get; }

    public SettingTable Settings { get; }

    public Part[] Parts { get; }

    public TemplateAttribute? Template { get; }

    /// <summary>
    /// Threads that race may each build an entry, but all get the one that was stored. A
    /// constructor that throws stores nothing.
    /// </summary>
    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static t => new ComponentType(t));

    public Component New() => create();

    public bool Has(Callbacks flag) => (callbacks & flag) != 0;

    static bool Overrides(Type type, string method)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // An override in a class between counts too: if B derives from A and only A overrides
        // OnFrame, the declaring type for B is A, so B gets the Frame flag.
        return type.GetMethod(method, Any, Type.EmptyTypes)!.DeclaringType != typeof(Component);
    }
}
