using System.Numerics;

namespace Tavi.Presentation;

/// <summary>
/// Opens and closes a window by the states "Open" and "Close" of its animator. A tap that comes while it still opens counts for the button
/// that will lie there; one that comes while it closes is for nobody. What stands beside it as "BackGround" grows dark with it.
/// </summary>
public sealed class WindowMotion : Component
{
    const float UntilSeen = 0.5f;

    /// <summary>Seconds in which a second click still belongs to the one that has opened the window.</summary>
    const float DoubleClick = 0.5f;

    static readonly int OpenState = Animator.Hash("Open"), CloseState = Animator.Hash("Close");

    [Part] readonly Animator animator = null!;
    [Part] readonly CanvasGroup group = null!;

    float unseen, besideIn;
    Button? beside;
    (Vector2 Place, Button? Button)? touched;
    Vector2? missed;
    Image? ground;
    Color dark;

    /// <summary>What it was told last; none at first.</summary>
    int state;

    /// <summary>It has opened and waits for the player.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>It has closed, or was never opened.</summary>
    public bool IsHidden => state != OpenState && (state == 0 || !Object.IsActiveInScene || HasEnded);

    bool HasEnded => animator.StateHash == state && animator.NormalizedTime >= 1;

    /// <param name="isUnasked">
    /// It opens by itself, where the player may just be doing something else: until it has been seen for a moment, no touch is meant for it.
    /// </param>
    public void Open(bool isUnasked = false)
    {
        Object.SetActive(true);
        Play(OpenState);
        (unseen, group.IsInteractable) = (isUnasked ? UntilSeen : 0, !isUnasked);
    }

    public void Close()
    {
        if (state == OpenState)
            Play(CloseState);
    }

    void Play(int next)
    {
        (state, touched, missed, IsOpen) = (next, null, null, false);
        group.IsInteractable = next == OpenState;
        animator.Play(next);
        beside ??= Transform.Parent?.Find("BackGround")?.Object.Get<Button>();
        if (next != OpenState || beside is not { Enabled: true })
            return;
        beside.Enabled = false;
        besideIn = DoubleClick;
    }

    protected override void OnCreate()
    {
        ground = Transform.Parent?.Find("BackGround")?.Object.Get<Image>();
        dark = ground?.Color ?? default;
        Darken();
    }

    protected override void OnLateFrame() => Darken();

    void Darken() => ground?.Color = dark with { A = dark.A * group.Alpha };

    protected override void OnFrame()
    {
        if (besideIn > 0 && (besideIn -= Framework.Global.DeltaTime) <= 0)
            beside!.Enabled = true;
        if (state != OpenState || IsOpen)
            return;
        if (unseen > 0)
        {
            if (HasEnded && (unseen -= Framework.Global.DeltaTime) <= 0)
                IsOpen = group.IsInteractable = true;
            return;
        }
        if (World.Input.Phase == TouchPhase.Began)
            touched = (World.Input.Position, ButtonAt(World.Input.Position));
        // What has been hit on its way has heard of it.
        else if (World.Input.Phase == TouchPhase.Ended && touched is var (place, button) && (button is null || button != ButtonAt(place)))
            missed = place;
        IsOpen = HasEnded;
        if (IsOpen && missed is { } where)
            ButtonAt(where)?.Click();
    }

    Button? ButtonAt(Vector2 place) =>
        World.Pointer.Find(place)?.GetInParents<Button>() is { } button && button.Object.GetInParents<CanvasGroup>() == group
            ? button
            : null;
}
