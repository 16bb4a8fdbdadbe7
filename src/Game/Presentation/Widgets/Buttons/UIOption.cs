using System.Numerics;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>A menu that fans its buttons out from behind a gear, one after the other, and folds them back.</summary>
public sealed class UIOption : Component
{
    /// <summary>The gear is smaller while the menu is folded.</summary>
    const float FoldedScale = 0.75f;

    [Part("Button_Option")] readonly Button gear = null!;

    /// <summary>What slides: each of its children has a button and the place to which it goes. The last one goes first.</summary>
    [Part("Buttons")] readonly Transform fan = null!;

    readonly List<ButtonProperty> buttons = [];
    readonly IntervalTimer intervalTimer = new();
    readonly ActiveTimer gearTimer = new();
    bool buttonEnable, allButtonEnable = true;

    /// <summary>A button, its place when it is out, and the time of its way there or back.</summary>
    sealed record ButtonProperty(Button Button, CanvasGroup Group, float Place, ActiveTimer Timer)
    {
        /// <summary>How far it is out, from 0 to 1, and how far it was when it set out.</summary>
        public float Out { get; set; }

        public float From { get; set; }
    }

    /// <summary>Seconds in which a button slides out.</summary>
    [Setting] public float OpenTime { get; set; } = 1;

    [Setting] public float CloseTime { get; set; } = 1;

    /// <summary>Seconds between the starts of two buttons.</summary>
    [Setting] public float OpenIntervalTime { get; set; } = 0.1f;

    [Setting] public float CloseIntervalTime { get; set; } = 0.1f;

    /// <summary>The way of a button, and its opacity.</summary>
    [Setting] public Curve AnimationCurve { get; set; } = Curve.Smooth;

    [Setting] public Curve ColorCurve { get; set; } = Curve.Smooth;

    /// <summary>Its buttons are out, or on their way.</summary>
    public bool IsOpen => buttonEnable;

    /// <summary>Switches all of it on or off; what moves then stands still.</summary>
    public void SetAllButtonEnable(bool enable)
    {
        allButtonEnable = enable;
        gear.IsInteractable = enable;
        foreach (var entry in buttons)
            entry.Button.IsInteractable = enable;
    }

    /// <summary>Opens or closes the menu.</summary>
    public void OnOptionEvent()
    {
        buttonEnable = !buttonEnable;
        var interval = buttonEnable ? OpenIntervalTime : CloseIntervalTime;
        intervalTimer.Start(interval, buttons.Count);
        gearTimer.Start(interval);
        // What is still on its way waits there for its turn.
        foreach (var entry in buttons)
            entry.Timer.Stop();
    }

    protected override void OnCreate()
    {
        foreach (var child in fan.Children)
            if (child.Object is { IsActive: true } thing && thing.Get<Button>() is { } button)
            {
                var entry = new ButtonProperty(
                    button, thing.Get<CanvasGroup>() ?? thing.Add<CanvasGroup>(), child.LocalPosition.Y, new ActiveTimer());
                entry.Timer.SetAction(timer => Show(entry, timer.Progress));
                buttons.Add(entry);
                Show(entry, 1);
            }
        intervalTimer.SetAction(StartNext);
        gearTimer.SetAction(timer =>
            gear.Transform.LocalScale = new Vector3(FoldedScale + (1 - FoldedScale) * PartOpen(timer.Progress)));
        gear.Transform.LocalScale = new Vector3(FoldedScale);
    }

    protected override void OnFrame()
    {
        if (!allButtonEnable)
            return;
        intervalTimer.Update();
        gearTimer.Update();
        foreach (var entry in buttons)
            entry.Timer.Update();
    }

    void StartNext()
    {
        var next = intervalTimer.IntervalCounter;
        var entry = buttons[buttonEnable ? buttons.Count - 1 - next : next];
        entry.From = entry.Out;
        entry.Timer.Start(buttonEnable ? OpenTime : CloseTime);
    }

    /// <summary>A button answers only once it is all the way out, and no longer as soon as it goes back.</summary>
    void Show(ButtonProperty entry, float progress)
    {
        entry.Out = entry.From + ((buttonEnable ? 1 : 0) - entry.From) * progress;
        var place = entry.Button.Transform.LocalPosition;
        entry.Button.Transform.LocalPosition = place with { Y = entry.Place * AnimationCurve.At(entry.Out) };
        entry.Group.Alpha = ColorCurve.At(entry.Out);
        entry.Group.TakesTouches = buttonEnable && entry.Out >= 1;
    }

    float PartOpen(float progress) => buttonEnable ? progress : 1 - progress;
}
