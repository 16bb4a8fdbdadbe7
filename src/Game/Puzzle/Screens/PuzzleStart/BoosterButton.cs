using System.Globalization;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>One of the three boosters in the dialog before a stage.</summary>
sealed class BoosterButton
{
    readonly Transform on, check, videoCheck, number, infinite, padlock;
    readonly Text numberText, timeText;
    readonly InfinityBoostItemParameter period;
    int shown;

    public BoosterButton(Transform window, BoosterType type, InfinityBoostItemParameter period, Action<BoosterButton> clicked)
    {
        (Type, this.period) = (type, period);
        var index = (int)type - 1;
        var root = window.Child($"Button_Booster_{index}");
        Button = root.Object.Get<Button>()!;
        (on, check, videoCheck, number, infinite) =
            (root.Child("Image_On"), root.Child("Image_Check"), root.Child("Image_AdCheck"),
                root.Child("Image_Num"), root.Child("Image_Infinite"));
        (numberText, timeText) = (number.Part<Text>("Text_Num"), infinite.Part<Text>("Time_Text"));
        padlock = window.Child($"Button_BoosterLock_{index}");
        shown = Stock;
        Button.Clicked.Add(() => clicked(this));
    }

    public BoosterType Type { get; }

    public Button Button { get; }

    /// <summary>Chosen, at the price of one of the stock.</summary>
    public bool IsUsed { get; set; }

    /// <summary>Won with a video for this stage.</summary>
    public bool IsFromVideo { get; set; }

    /// <summary>Free for a time.</summary>
    public bool IsInfinity => !IsLocked && period.IsInfinity;

    public bool IsSelected => IsUsed || IsFromVideo || IsInfinity;

    public bool IsLocked
    {
        get => padlock.Object.IsActive;
        set
        {
            padlock.Object.SetActive(value);
            Button.IsInteractable = !value;
        }
    }

    /// <summary>The padlock springs open and leaves.</summary>
    public void PlayUnlock() => padlock.Object.Get<Animator>()?.SetTrigger("Unlock");

    public bool HasPlayedUnlock => padlock.Object.Get<Animator>()?.Is("UnlockWait") != false;

    public int Stock => ParameterManager.Instance.GetBoosterNum(Type);

    public void Redraw()
    {
        on.Object.SetActive(IsSelected);
        number.Object.SetActive(!IsSelected && !IsLocked);
        infinite.Object.SetActive(IsInfinity);
        videoCheck.Object.SetActive(IsFromVideo && !IsInfinity);
        check.Object.SetActive(IsUsed && !IsFromVideo && !IsInfinity);
        numberText.Words = ParameterManager.Instance.GetBoosterNumText(shown);
    }

    /// <summary>What was bought meanwhile is counted up, one at a time.</summary>
    public bool CountUp()
    {
        if (shown >= Stock)
            return false;
        numberText.Words = (++shown).ToString(CultureInfo.InvariantCulture);
        return true;
    }

    /// <summary>Shows how long it is free, until that time is over.</summary>
    public void ShowTime()
    {
        if (IsInfinity)
            timeText.Words = period.RemainingToInfinityTimeToString();
        else if (infinite.Object.IsActive)
            Redraw();
    }
}
