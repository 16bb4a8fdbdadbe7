/*
 * Covers, tints and shakes the picture for a script. Fades and colours go to the UI and do nothing
 * without one, while shaking goes to the camera and needs no UI. Each effect only begins here; the
 * script waits by polling the check that belongs to it.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>The picture as a whole: what covers it, and how it shakes.</summary>
public sealed class ScreenCommands(LuaEventController bridge)
{
    AdventureManager Hub => bridge.Hub;

    [Command] public void AdventureFadeAlpha(float fFadeAlpha, float fFadeTime) => Hub.UI?.SetScreenFadeAlpha(fFadeAlpha, fFadeTime, false);

    [Command]
    public void AdventureFadeColor(string stColor, float fTime) =>
        Hub.UI?.SetScreenColorChange(LuaEventController.GetColorToString(stColor), fTime);

    /// <summary>
    /// Shares its C# name with the method above, and so has a command name of its own by which
    /// scripts tell the two apart.
    /// </summary>
    [Command("AdventureFadeColorRGB")]
    public void AdventureFadeColor(float fSetR, float fSetG, float fSetB, float fTime) =>
        Hub.UI?.SetScreenColorChange(new Color(fSetR, fSetG, fSetB), fTime);

    [Command] public void AdventureFadeObjectActive(bool bIsActive) => Hub.UI?.SetScreenFadeObjectActive(bIsActive);

    [Command] public bool CheckScreenFadeDone() => Hub.Taps.CheckScreenFadeDone();

    [Command] public bool CheckScreenColorChangeDone() => Hub.Taps.CheckScreenColorChangeDone();

    [Command]
    public void ScreenVibration(float fLevel) => CameraManager.Instance.RequestVibration(fLevel, CameraManager.VIBRATION_DECEL_DEFAULT);

    [Command]
    public void ScreenRandomMove(float fMin, float fMax, float fTime) => CameraManager.Instance.RequestRandomMove(fMin, fMax, fTime);

    [Command] public void ForceStopScreenRandom() => CameraManager.Instance.StopRandomMove();

    /// <summary>
    /// Vibration and random move are followed separately: this one says nothing about a random
    /// move, which has its own check below.
    /// </summary>
    [Command] public bool CheckScreenVibrationDone() => CameraManager.Instance.IsFinished;

    [Command] public bool CheckScreenRandomMoveDone() => CameraManager.Instance.IsRandomFinished;
}
