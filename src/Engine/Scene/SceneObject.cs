namespace Tavi.Engine;

/// <summary>
/// One thing in the world: a name, a place in the tree, and the components that make it do something.
/// Destroying acts at the end of the frame; afterwards <c>Exists()</c> is false and every use is harmless.
/// </summary>
public sealed class SceneObject
{
    readonly List<Component> components = new(2);
    readonly World? world;
    bool active = true;

    /// <summary>Makes an object in the current world's active scene. It is active at once.</summary>
    public SceneObject(string name, Transform? parent = null) : this(name, World.Current)
    {
        if (parent is not null)
            Transform.SetParent(parent, keepWorld: false);
        else
            World!.ActiveScene.Adopt(this);
        RefreshActive();
    }

    /// <summary>Makes a bare object that belongs to no scene yet; with no world it is part of a template.</summary>
    internal SceneObject(string name, World? world)
    {
        this.world = world;
        Name = name;
        Id = World.NextId();
        Transform = new Transform(this);
    }

    public string Name { get; set; }

    /// <summary>A number no other object or component of this run has. Older ones have smaller numbers.</summary>
    public int Id { get; }

    public Transform Transform { get; }

    /// <summary>The rectangle of a UI object, none for others.</summary>
    public LayoutRect? Rect => Transform.Rect;

    /// <summary>The world the object lives in; none for a template.</summary>
    public World? World => world;

    /// <summary>The engine scene that a root object belongs to; children belong to their root's.</summary>
    public EngineScene? Scene => Transform.Root.Object.RootScene;

    internal EngineScene? RootScene { get; set; }

    /// <summary>The copy of this object, while its tree is being copied.</summary>
    internal SceneObject? Twin;

    public IReadOnlyList<Component> Components => components;

    internal List<Component> ComponentList => components;

    /// <summary>The object's own switch. It runs only when its ancestors are switched on as well.</summary>
    public bool IsActive => active;

    /// <summary>True when the object and all its ancestors are switched on and it lives in a world.</summary>
    public bool IsActiveInScene { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>True as soon as its destruction has begun.</summary>
    internal bool IsLeaving { get; private set; }

    /// <summary>Number of the render layer, 0 to 31, by which cameras choose what they draw.</summary>
    public int Layer { get; set; }

    /// <summary>A free word by which callers recognise kinds of objects; empty for most.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The names from the root down to this object, for messages.</summary>
    public string Path => Transform.Parent is { } parent ? parent.Object.Path + "/" + Name : Name;

    public override string ToString() => Path;

    // ---- components

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    /// <summary>Adds a component. On an active object its creation and activation callbacks run inside the call.</summary>
    public Component Add(Type type)
    {
        var component = AddBare(ComponentType.Of(type));
        if (world is not null)
            component.FindParts();
        if (IsActiveInScene && !IsDestroyed)
        {
            component.RunCreate();
            component.UpdateRunning();
        }
        return component;
    }

    internal Component AddBare(ComponentType type)
    {
        var component = type.New();
        component.Attach(this, type);
        components.Add(component);
        return component;
    }

    /// <summary>Sets the switch of an object that is in no tree yet.</summary>
    internal void TakeSwitch(bool value) => active = value;

    internal void Forget(Component component) => components.Remove(component);

    /// <summary>The first component of a class or interface on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T match && !component.IsDestroyed)
                return match;
        return null;
    }

    /// <summary>The first such component on this object or, depth first, below it.</summary>
    public T? GetInChildren<T>(bool withInactive = false) where T : class
    {
        if (!withInactive && !IsActiveInScene)
            return null;
        if (Get<T>() is { } own)
            return own;
        var children = Transform.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Object is var child && (withInactive || child.IsActive) && child.GetInChildren<T>(withInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>The first such component on this object or, upwards, on its ancestors.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if (at.Object.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Adds all such components on this object and below it to the list, depth first.</summary>
    public void GetAllInChildren<T>(List<T> found, bool withInactive = false) where T : class
    {
        if (!withInactive && !IsActiveInScene)
            return;
        foreach (var component in components)
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        var children = Transform.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (withInactive || children[i].Object.IsActive)
                children[i].Object.GetAllInChildren(found, withInactive);
    }

    public List<T> GetAllInChildren<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        GetAllInChildren(found, withInactive);
        return found;
    }

    // ---- activation

    /// <summary>Switches the object on or off, at once, with the callbacks of everything that this starts or stops.</summary>
    public void SetActive(bool value)
    {
        if (active == value)
            return;
        active = value;
        RefreshActive();
    }

    /// <summary>Brings the subtree in line with the switches of the object and its ancestors.</summary>
    internal void RefreshActive()
    {
        var parent = Transform.Parent;
        var now = active && world is not null && !IsLeaving && (parent is null ? RootScene is not null : parent.Object.IsActiveInScene);
        if (now == IsActiveInScene)
            return;

        // All switches are set before the first callback runs, and the callbacks work on a list of their own:
        // each of them may switch, destroy or re-parent anything.
        var affected = world!.RentComponents();
        Spread(now, affected);
        if (now)
            foreach (var component in affected)
                component.RunCreate();
        foreach (var component in affected)
            component.UpdateRunning();
        world.ReturnComponents(affected);
    }

    void Spread(bool now, List<Component> affected)
    {
        IsActiveInScene = now;
        affected.AddRange(components);
        foreach (var child in Transform.ChildList)
            if (child.Object is { active: true, IsLeaving: false } && child.Object.IsActiveInScene != now)
                child.Object.Spread(now, affected);
    }

    // ---- life

    /// <summary>
    /// Makes a copy with everything below it and the values set on its components. The copy carries "(Clone)" in its name.
    /// Its callbacks run inside the call; an inactive object's copy sleeps until its first activation.
    /// </summary>
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false) => Copier.Copy(this, parent, keepWorld);

    /// <summary>Destroys the object with everything below it, at the end of the frame or after the given seconds of game time.</summary>
    public void Destroy(float delay = 0)
    {
        if (!IsDestroyed)
            world?.DestroyLater(this, delay);
    }

    /// <summary>Destroys the object inside the call. Callbacks of the object itself may use this.</summary>
    public void DestroyNow()
    {
        if (IsLeaving || world is null)
            return;
        IsLeaving = true;
        RefreshActive();

        var objects = new List<SceneObject>();
        CollectLeaving(objects);
        foreach (var thing in objects)
            for (var i = 0; i < thing.components.Count; i++)
                thing.components[i].RunDestroyed();
        foreach (var thing in objects)
            thing.IsDestroyed = true;
        Transform.Detach();
        RootScene?.Drop(this);
    }

    void CollectLeaving(List<SceneObject> objects)
    {
        IsLeaving = true;
        objects.Add(this);
        foreach (var child in Transform.ChildList)
            if (!child.Object.IsLeaving)
                child.Object.CollectLeaving(objects);
    }

    /// <summary>Moves the object's root out of its scene, so that it and all below it outlive every scene change.</summary>
    public void SurviveSceneChanges()
    {
        if (world is null || IsDestroyed)
            return;
        world.LastingScene.Adopt(Transform.Root.Object);
    }
}
