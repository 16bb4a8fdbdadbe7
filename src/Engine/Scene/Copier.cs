namespace Tavi.Engine;

/// <summary>Copies trees of objects: structure first, then set values, and only then, with everything in place, the callbacks.</summary>
static class Copier
{
    static readonly Stack<List<SceneObject>> Spare = new();

    /// <summary>A copied template notes its copies in itself, and another thread may just build a template on it.</summary>
    static readonly Lock OneAtATime = new();

    /// <summary>Copies into the world that runs.</summary>
    public static SceneObject Copy(SceneObject source, Transform? parent, bool keepWorld)
    {
        var world = source.World ?? World.Current;
        var copy = Build(source, world);
        copy.Name += "(Clone)";
        if (parent is not null)
            copy.Transform.SetParent(parent, keepWorld);
        else
            world.ActiveScene.Adopt(copy);
        copy.RefreshActive();
        return copy;
    }

    /// <summary>Copies a root of a scene's template into the scene. It keeps its name.</summary>
    public static void CopyInto(SceneObject source, EngineScene scene)
    {
        var copy = Build(source, World.Current);
        scene.Adopt(copy);
        copy.RefreshActive();
    }

    /// <summary>Copies a template into a template, to build another on it.</summary>
    public static SceneObject CopyTemplate(SceneObject source) => Build(source, null);

    static SceneObject Build(SceneObject source, World? world)
    {
        using var turn = OneAtATime.EnterScope();
        var sources = Spare.TryPop(out var list) ? list : [];
        var copy = BuildTree(source, null, world, sources);
        foreach (var from in sources)
            for (var i = 0; i < from.Components.Count; i++)
                if (from.Components[i].Twin is { } to)
                    to.Type.Settings.Copy(from.Components[i], to);
        if (world is not null)
            foreach (var from in sources)
                foreach (var component in from.Twin!.ComponentList)
                    component.FindParts();
        foreach (var from in sources)
        {
            from.Twin = null;
            foreach (var component in from.ComponentList)
                component.Twin = null;
        }
        sources.Clear();
        Spare.Push(sources);
        return copy;
    }

    static SceneObject BuildTree(SceneObject source, Transform? parent, World? world, List<SceneObject> sources)
    {
        var copy = new SceneObject(source.Name, world) { Layer = source.Layer, Tag = source.Tag };
        copy.TakeSwitch(source.IsActive);
        copy.Transform.TakePlace(source.Transform, parent);
        source.Twin = copy;
        sources.Add(source);
        foreach (var component in source.ComponentList)
            if (!component.IsDestroyed)
                component.Twin = copy.AddBare(component.Type);
        foreach (var child in source.Transform.ChildList)
            if (!child.Object.IsDestroyed)
                BuildTree(child.Object, copy.Transform, world, sources);
        return copy;
    }
}
