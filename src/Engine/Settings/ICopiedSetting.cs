namespace Tavi.Engine;

/// <summary>A value that makes its own copy when the object that holds it is copied.</summary>
public interface ICopiedSetting
{
    /// <param name="twin">Gives the copied counterpart of an object or component within the copied tree, and any other as it is.</param>
    object CopyFor(Func<object?, object?> twin);
}
