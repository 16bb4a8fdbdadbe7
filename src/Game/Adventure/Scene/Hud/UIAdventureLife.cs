/*
 * Polls the player's hearts and rewrites the display when the whole second changes. The infinity
 * sign and the number exclude each other, and a rise in the number plays a sound.
 */
using System.Globalization;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The lives, and when the next one comes; a tap leads to their window.</summary>
public sealed class UIAdventureLife : BaseParameterCounter
{
    const string Back = "Sound/SE/SE_A_C001_N001_V001";

    [Part("Count")] readonly Text text = null!;
    [Part("Time")] readonly Text next = null!;
    [Part("Infinity")] readonly SceneObject infinity = null!;

    /// <summary>
    /// -1 means nothing written yet, so the first number appears without a sound.
    /// </summary>
    int shown = -1, second = -1;

    static HeartParameter Hearts => ParameterManager.Instance.GameParameter.HeartParameter;

    protected override void OnTap() => Open(ePopupUIType.LifeWindow);

    /// <summary>
    /// Forces a refresh on the next frame, even within the same second.
    /// </summary>
    protected override void OnActivate() => second = -1;

    protected override void OnFrame()
    {
        // The time changes once a second: nothing is written in between.
        if ((int)World.Clock.UnscaledTime == second)
            return;
        second = (int)World.Clock.UnscaledTime;
        next.Words = Hearts.ToString();
        infinity.SetActive(Hearts.IsInfinity);
        text.Object.SetActive(!Hearts.IsInfinity);
        if (Hearts.IsInfinity || Hearts.Value == shown)
            return;
        // Going from 3 to 4 sounds, from 4 to 3 does not; if the sound is missing, the number is
        // still written.
        if (shown >= 0 && Hearts.Value > shown && ResourceManager.Instance.GetResource<Sound>(Back) is { } sound)
            SoundResourcesController.Instance.PlayOneShotSE(sound, SoundPriority.Normal);
        shown = Hearts.Value;
        text.Words = shown.ToString(CultureInfo.InvariantCulture);
    }
}
