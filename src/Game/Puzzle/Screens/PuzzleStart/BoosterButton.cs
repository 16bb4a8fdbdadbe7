using System.Globalization;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>One of the three boosters in the dialog before a stage.</summary>
public sealed class BoosterButton : Component
{
    [Part] readonly Button button = null!;
    [Part("Image_On")] readonly SceneObject on = null!;
    [Part("Image_Check")] readonly SceneObject check = null!;
    [Part("Image_AdCheck")] readonly SceneObject videoCheck = null!;
    [Part("Image_Num")] readonly SceneObject number = null!;
    [Part("Text_Num")] readonly Text numberText = null!;
    [Part("Image_Infinite")] readonly SceneObject infinite = null!;
    [Part("Time_Text")] readonly Text timeText = null!;
    BoosterLock padlock = null!;
    int shown;

    public void Initialize(BoosterType type, BoosterLock padlock, Action<BoosterButton> clicked)
    {
        (Type, this.padlock) = (type, padlock);
        shown = Stock;
        padlock.SetStage(PuzzleVariableData.GetUnlockStage(type));
        button.Clicked.Add(() => clicked(this));
    }

    public BoosterType Type { get; private set; }

    /// <summary>Chosen, at the price of one of the stock.</summary>
    public bool IsUsed { get; set; }

    /// <summary>Won with a video for this stage.</summary>
    public bool IsFromVideo { get; set; }

    /// <summary>Free for a time.</summary>
    public bool IsInfinity => !IsLocked && Period.IsInfinity;

    public bool IsSelected => IsUsed || IsFromVideo || IsInfinity;

    public bool IsLocked
    {
        get => padlock.Object.IsActive;
        set
        {
            padlock.Object.SetActive(value);
            button.IsInteractable = !value;
        }
    }

    public BoosterLock Padlock => padlock;

    /// <summary>What is bought while the window is open comes with another save.</summary>
    InfinityBoostItemParameter Period => ParameterManager.Instance.GameParameter.PeriodOf(Type);

    public int Stock => ParameterManager.Instance.GetBoosterNum(Type);

    public void Redraw()
    {
        on.SetActive(IsSelected);
        number.SetActive(!IsSelected && !IsLocked);
        infinite.SetActive(IsInfinity);
        videoCheck.SetActive(IsFromVideo && !IsInfinity);
        check.SetActive(IsUsed && !IsFromVideo && !IsInfinity);
        // Without any, a tap leads into the shop.
        numberText.Words = shown > 0 ? ParameterManager.Instance.GetBoosterNumText(shown) : "+";
    }

    /// <summary>What was bought meanwhile is counted up, one at a time.</summary>
    public bool CountUp()
    {
        if (shown >= Stock)
            return false;
        numberText.Words = (++shown).ToString(CultureInfo.InvariantCulture);
        return true;
    }

    /// <summary>Shows how long it is free. That may begin and end while the window is open.</summary>
    public void ShowTime()
    {
        if (IsInfinity != infinite.IsActive)
            Redraw();
        if (infinite.IsActive)
            timeText.Words = Period.RemainingToInfinityTimeToString();
    }
}
