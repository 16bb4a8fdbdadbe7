using System.Globalization;

namespace Tavi.Presentation;

/// <summary>Steps through numbers, or through words that stand for them. For screens on which the game is tried out.</summary>
public sealed class UIDebugValueChanger : Component
{
    [Part("Text_Value")] readonly Text? text = null;

    [Setting] public float value { get; set; }

    [Setting] public float valueMin { get; set; }

    [Setting] public float valueMax { get; set; }

    /// <summary>The length of a step.</summary>
    [Setting] public float valueChange { get; set; }

    /// <summary>After the largest value comes the smallest again.</summary>
    [Setting] public bool loop { get; set; }

    /// <summary>What is shown in the place of each whole number.</summary>
    [Setting] public List<string> textArray { get; set; } = [];

    /// <summary>Also told of each step that its buttons make.</summary>
    public void AddPressCallback(Action callback)
    {
        foreach (var button in Object.GetAllInChildren<UIRepeatButton>(withInactive: true))
            button.onRepeat.Add(callback);
    }

    public void OnRepeat_ValueDown() => AddValue(-valueChange);

    public void OnRepeat_ValueUp() => AddValue(valueChange);

    public void OnRepeat_ValueScale(float scale) => AddValue(valueChange * scale);

    public void OnClick_SetValue(float newValue) => SetValue(newValue);

    public void AddValue(float change)
    {
        var next = value + change;
        if (next > valueMax)
            next = loop ? valueMin : valueMax;
        else if (next < valueMin)
            next = loop ? valueMax : valueMin;
        if (next != value)
            SetValue(next);
    }

    public void SetValue(float newValue)
    {
        value = newValue;
        Show();
    }

    protected override void OnCreate() => Show();

    void Show() => text?.Words = (int)value is var i && i >= 0 && i < textArray.Count && textArray[i].Length > 0
        ? textArray[i] : value.ToString("G7", CultureInfo.InvariantCulture);
}
