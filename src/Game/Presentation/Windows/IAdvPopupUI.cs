namespace Tavi.Presentation;

/// <summary>A window of the adventure, as the registry sees it.</summary>
public interface IAdvPopupUI
{
    /// <summary>It neither opens nor closes.</summary>
    bool IsAnimDone();

    /// <summary>The other windows close when it opens.</summary>
    bool IsForceCloseOtherUI() => true;

    /// <summary>None once it is destroyed.</summary>
    SceneObject? SceneObject => this is Component { IsDestroyed: false } window ? window.Object : null;

    void SetActive(bool isActive, bool isAnim);
}
