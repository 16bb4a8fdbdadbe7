using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A hand that points at the next step once the player has done nothing for a while.</summary>
public sealed class AdventureAbandonedHandController
{
    readonly TutorialGimmick? overlay = TutorialGimmick.Instantiate();
    readonly float appearIntervalTime;
    float idle;

    public AdventureAbandonedHandController(Vector3 worldPos, float appearIntervalTime, string fingerIconPath)
    {
        this.appearIntervalTime = appearIntervalTime;
        overlay?.SetFingerSprite(fingerIconPath);
        overlay?.SetFingerPos(0, worldPos);
        BackKeyManager.Instance.SetEnable(true, BackKeyManager.BACKKEY_SET_ENABLE_GROBAL_NAME);
    }

    public void Update(float addTime, bool isForceInactive)
    {
        idle = InputManager.GetInputDown() ? 0 : idle + addTime;
        overlay.OrNull()?.SetFingerActive(idle >= appearIntervalTime && !isForceInactive);
    }

    public void Destroy() => overlay.OrNull()?.DestroySelf();
}
