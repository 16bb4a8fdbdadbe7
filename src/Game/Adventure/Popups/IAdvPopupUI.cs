namespace Tavi.Adventure;

/// <summary>A window of the adventure, as the registry sees it.</summary>
public interface IAdvPopupUI
{
    /// <summary>It neither opens nor closes.</summary>
    bool IsAnimDone();

    /// <summary>The other windows close when it opens.</summary>
    bool IsForceCloseOtherUI();

    /// <summary>None once it is destroyed.</summary>
    SceneObject? SceneObject { get; }

    void SetActive(bool isActive, bool isAnim);
}
