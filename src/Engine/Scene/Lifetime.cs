using System.Diagnostics.CodeAnalysis;

namespace Tavi.Engine;

/// <summary>Asks whether something is still there: neither missing nor destroyed.</summary>
public static class Lifetime
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };

    /// <summary>The object, or null once it is destroyed: <c>target.OrNull()?.SetActive(false)</c>.</summary>
    public static SceneObject? OrNull(this SceneObject? thing) => thing.Exists() ? thing : null;

    /// <summary>The component, or null once it is destroyed.</summary>
    public static T? OrNull<T>(this T? thing) where T : Component => thing.Exists() ? thing : null;
}
