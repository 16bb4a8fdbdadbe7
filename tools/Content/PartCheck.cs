using System.Reflection;
using Tavi.Engine;

namespace Tavi.Content;

/// <summary>Proves that templates have the parts that classes ask them for, and their animators the states that code plays.</summary>
sealed class PartCheck(AssetStore assets, Assembly code, Action<Mistake> tell)
{
    readonly AnimatorOrders orders = new(code);
    readonly HashSet<Type> placed = [];
    readonly HashSet<string> found = [];

    /// <summary>Looks at the components that a template brings along.</summary>
    public void Look(string file, SceneObject thing)
    {
        foreach (var component in thing.Components)
            Look(file, component.GetType(), thing);
        foreach (var child in thing.Transform.Children)
            Look(file, child.Object);
    }

    void Look(string file, Type type, SceneObject thing)
    {
        placed.Add(type);
        foreach (var part in Part.AllOf(type))
            if (part.FindMissing(thing).ToList() is not { Count: > 0 } missing)
            {
                found.Add(part.Declaration);
                foreach (var problem in part.FindAll(thing).OfType<Animator>()
                    .SelectMany(animator => orders.FindMistakes(type, part, animator)).Distinct())
                    tell(new Mistake(file, 1, $"{type.Name}.{part.Name}: {problem}"));
            }
            else if (!part.IsOptional)
                foreach (var problem in missing)
                    tell(new Mistake(file, 1, $"{type.Name}.{part.Name}: {problem}"));
    }

    /// <summary>Looks at a class that is put on a template when it is made.</summary>
    public void Look(string path, Type type)
    {
        var file = path + ".tpl";
        placed.Add(type);
        if (!assets.Has<SceneObject>(path))
            tell(new Mistake(file, 1, $"{type.Name} is made with this template, which does not exist"
                + ContentTypes.Closest(path, assets.Paths.Where(assets.Has<SceneObject>))));
        else if (assets.Load<SceneObject>(path) is { } template && !template.Components.Any(type.IsInstanceOfType))
            Look(file, type, template);
    }

    /// <summary>Looks at the classes that are put on the template that they name, and for those that have none.</summary>
    public void LookAtClasses()
    {
        foreach (var type in assets.Types.All)
            foreach (var path in type.GetCustomAttribute<TemplateAttribute>()?.Paths ?? [])
                Look(path, type);
        foreach (var type in assets.Types.All)
            foreach (var part in Part.AllOf(type))
                if (!placed.Contains(type))
                {
                    tell(new Mistake($"{type.Name}.cs", 1,
                        $"{type.Name} has parts, but no template: name it with [Template(\"…\")], or put the class into one"));
                    break;
                }
                else if (part.IsOptional && !found.Contains(part.Declaration))
                    tell(new Mistake($"{type.Name}.cs", 1, $"{part.Declaration} may be missing, and no template has it"));
    }
}
