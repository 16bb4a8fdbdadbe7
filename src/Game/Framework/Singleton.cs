namespace Tavi.Framework;

/// <summary>Base of a plain manager of which there is one for the whole run, made on first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly WorldLocal<T> Made = new();

    public static T Instance
    {
        get
        {
            if (Made.Value is { } known)
                return known;
            // Known before it begins its work, so that whatever the work calls finds this one and makes no second.
            var made = new T();
            Made.Value = made;
            made.OnMade();
            return made;
        }
    }

    /// <summary>The manager if it was made already; never makes one.</summary>
    public static T? GetInstance() => Made.Value;

    /// <summary>Begins the manager's work.</summary>
    protected virtual void OnMade() { }

    /// <summary>Makes the hidden object that drives the manager from frame to frame and outlives every scene.</summary>
    protected static TComponent MakeDriver<TComponent>(string name) where TComponent : Component
    {
        var driver = new SceneObject(name);
        driver.SurviveSceneChanges();
        return driver.Add<TComponent>();
    }
}
