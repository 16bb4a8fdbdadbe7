namespace Tavi.Adventure;

/// <summary>Commands that make or load something for a scene, and clear it away when the scene is over.</summary>
public interface ILeavesTraces
{
    /// <summary>May come without a scene, and twice.</summary>
    void ClearScene();
}
