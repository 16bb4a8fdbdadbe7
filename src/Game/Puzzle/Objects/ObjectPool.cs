using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>
/// Keeps idle objects of one kind and hands them out again, the one that came back last first. An object returns by destroying itself.
/// </summary>
public sealed class ObjectPool<T> where T : PuzzleBehaviour
{
    readonly SceneObject home;
    readonly bool hasTemplate;
    readonly int capacity;
    readonly Stack<T> idle;

    /// <param name="hasTemplate">New ones are copied from the template of their class; others are bare.</param>
    /// <param name="capacity">The most idle objects that are kept.</param>
    /// <param name="createNumber">How many are made at once.</param>
    public ObjectPool(Transform parent, int capacity, int createNumber, bool hasTemplate = true)
    {
        (this.hasTemplate, this.capacity, idle) = (hasTemplate, capacity, new Stack<T>(capacity));
        home = new SceneObject(typeof(T).Name + "s", parent);
        for (var i = 0; i < createNumber; i++)
            Return(Create());
    }

    public int IdleCount => idle.Count;

    /// <summary>An object, active, at the middle of the world, in its own size.</summary>
    public T Get()
    {
        if (!idle.TryPop(out var thing))
            return Create();
        thing.Transform.Position = default;
        thing.Transform.LocalAngles = default;
        thing.Transform.LocalScale = Vector3.One;
        thing.Object.SetActive(true);
        return thing;
    }

    T Create()
    {
        var thing = hasTemplate
            ? PuzzleManager.Instance.Make<T>(home.Transform)
            : new SceneObject(typeof(T).Name, home.Transform).Add<T>();
        thing.DestroyAction = () => Return(thing);
        return thing;
    }

    void Return(T thing)
    {
        if (!thing.Object.IsActive && thing.Transform.Parent == home.Transform)
        {
            Log.Error($"{thing} came back to its pool twice.");
            return;
        }
        if (idle.Count >= capacity)
        {
            thing.Object.Destroy();
            return;
        }
        thing.Object.SetActive(false);
        thing.Transform.SetParent(home.Transform, keepWorld: false);
        idle.Push(thing);
    }
}
