using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A hand that points at the next step once the player has done nothing for a while.</summary>
public sealed class AdventureAbandonedHandController
{
    readonly TutorialGimmick? overlay = TutorialGimmick.Instantiate();
    readonly Func<Vector3> target;
    readonly float appearIntervalTime;
    float idle;

    /// <param name="target">Where it points in the world, which changes with the window's shape.</param>
    public AdventureAbandonedHandController(Func<Vector3> target, float appearIntervalTime, string fingerIconPath)
    {
        (this.target, this.appearIntervalTime) = (target, appearIntervalTime);
        overlay?.SetFingerSprite(fingerIconPath);
        BackKeyManager.Instance.SetEnable(true, BackKeyManager.BACKKEY_SET_ENABLE_GROBAL_NAME);
    }

    public void Update(float addTime, bool isForceInactive)
    {
        idle = InputManager.GetInputDown() ? 0 : idle + addTime;
        var isShown = idle >= appearIntervalTime && !isForceInactive;
        if (isShown)
            overlay.OrNull()?.SetFingerPos(0, target());
        overlay.OrNull()?.SetFingerActive(isShown);
    }

    public void Destroy() => overlay.OrNull()?.DestroySelf();
}
