namespace Tavi.Framework;

/// <summary>
/// Base of a component of which there is one for the whole run. The first access finds it or makes it, on an object of its own that
/// outlives every scene; a second copy removes itself. None is left once the application quits.
/// </summary>
public abstract class SingletonComponent<T> : BaseComponent where T : SingletonComponent<T>
{
    static readonly WorldLocal<T> Cached = new();
    static readonly WorldLocal<bool> Quits = new();

    /// <summary>
    /// The one component, made when there is none. Once the application quits there is none any more: whoever may still be called then
    /// writes <c>Instance?.</c> with a question mark.
    /// </summary>
    public static T Instance
    {
        get
        {
            if (Quits.Value)
                return null!;
            if (Cached.Value.OrNull() is { } known)
                return known;
            return Cached.Value = World.Current.FindFirst<T>() ?? new SceneObject(typeof(T).Name).Add<T>();
        }
    }

    /// <summary>The same as <see cref="Instance"/>, for callers who mean to make it.</summary>
    public static T CreateInstance() => Instance;

    /// <summary>The one component if it is there already; never makes one.</summary>
    public static T? GetInstance() => Cached.Value.OrNull();

    protected override void OnCreate()
    {
        if (Instance == this)
            Object.SurviveSceneChanges();
        else
            Object.Destroy();
    }

    protected override void OnAppQuit() => Quits.Value = true;

    protected override void OnDestroyed()
    {
        if (Cached.Value == this)
            Cached.Value = null;
    }
}
