using System.Globalization;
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
        var root = Part(window, $"Button_Booster_{index}");
        Button = root.Object.Get<Button>()!;
        (on, check, videoCheck, number, infinite) = (Part(root, "Image_On"), Part(root, "Image_Check"), Part(root, "Image_AdCheck"), Part(root, "Image_Num"), Part(root, "Image_Infinite"));
        (numberText, timeText) = (Part(number, "Text_Num").Object.Get<Text>()!, Part(infinite, "Time_Text").Object.Get<Text>()!);
        padlock = Part(window, $"Button_BoosterLock_{index}");
        shown = Stock;
        Button.Clicked.Add(() => clicked(this));

        static Transform Part(Transform within, string name) => within.Find(name) ?? throw new InvalidOperationException($"{within.Object} has no part \"{name}\".");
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
