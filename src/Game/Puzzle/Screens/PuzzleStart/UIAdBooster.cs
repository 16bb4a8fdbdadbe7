/*
 * Runs a window in which the player spends a booster, watches a video for one, or cancels. Open
 * fills the window and stores the callback; each button ends in Choose, which records the answer
 * and closes. The video takes a detour through Watch and reaches Choose only if the reward was
 * earned.
 */
using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Offers to take a booster along for watching an advert in place of spending one.</summary>
[Template("Resident/PuzzleStart/uiAdBooster")]
public sealed class UIAdBooster : ClosingWindow
{
    [Part("Booster_Image")] readonly SpriteVariationControl picture = null!;
    [Part("Icon_Item")] readonly SpriteVariationControl icon = null!;
    BoosterType booster;
    /// <summary>
    /// Read when Closed runs and not when the window opens, so it must be set before Close.
    /// </summary>
    Result chosen;
    bool isBusy;

    public enum Result
    {
        None = 0, Consumption = 1, Watching = 2, Cancel = 3
    }

    /// <param name="closed">Told the answer once the window has gone.</param>
    /// <returns>False when there is no such window.</returns>
    public static bool Open(BoosterType booster, Action<Result> closed)
    {
        if (World.Current.Make<UIAdBooster>() is not { } window)
            return false;
        (window.booster, window.Closed) = (booster, () => closed(window.chosen));
        // The pictures count from 0 and the boosters from 1, so booster 1 takes picture 0.
        window.picture.Select((int)booster - 1);
        window.icon.Select((int)booster - 1);
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        BackKeyManager.Instance.AddListener(nameof(UIAdBooster), BackKeyManager.Priority.Dialog, OnClick_Cancel);
    }

    /// <summary>
    /// Must use the same name as OnCreate, or the back key would still call a window that is gone.
    /// </summary>
    protected override void OnDestroyed() => BackKeyManager.Instance.RemoveListener(nameof(UIAdBooster));

    public void OnClick_Consumption() => Choose(Result.Consumption);

    public void OnClick_Cancel() => Choose(Result.Cancel);

    public void OnClick_Watching()
    {
        if (!IsClosing && !isBusy)
            StartRoutine(Watch());
    }

    void Choose(Result result)
    {
        // While a video runs, neither a button nor the back key may close the window; the first
        // answer stands.
        if (IsClosing || isBusy)
            return;
        chosen = result;
        Close();
    }

    IEnumerator<Wait> Watch()
    {
        isBusy = true;
        var isEarned = new Answer<bool>();
        StartRoutine(RewardVideo.Watch($"Booster{(int)booster}", isEarned));
        yield return Wait.For(isEarned);
        // Has to be cleared before Choose, which would otherwise ignore the answer. Without a
        // reward the window stays open for another choice.
        isBusy = false;
        if (!isEarned.Value)
            yield break;
        // Logs the stock as it stands, since nothing is added to it here; the caller learns of the
        // reward through Watching.
        InventoryLogManager.Instance.AddItemLog(
            (ItemType)booster, 0, ParameterManager.Instance.GetBoosterNum(booster), FluctuationType.AdReward);
        Choose(Result.Watching);
    }
}
