using System.Numerics;
using Tavi.Common;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Up to three cards: one in the middle, the others dark beside it. The finger, the arrows or a tap on a card beside turn them; three go
/// round in a ring, two end at their last one.
/// </summary>
public sealed class UIMissionDialogPanelController : Component, IDragged
{
    const int PANEL_MAX = 3;
    const string SORT_SE_PATH = "Sound/SE/SE_A_C007_N001_V001";

    /// <summary>How far, in places, a card gives way where none can follow it.</summary>
    const float Slack = 0.1f;

    [Part("Cards")] readonly Transform place = null!;
    [Part("MissionDialog_Arrow_Left")] readonly Button left = null!;
    [Part("MissionDialog_Arrow_Right")] readonly Button right = null!;

    readonly List<UIMissionDialogPanel> cards = [];
    Routine? opening;

    /// <summary>Which place of the row lies in the middle; the first card has 0. It goes from one value to another.</summary>
    float now, from, to, time;
    float dragStart;
    bool isDragged, isFilled;

    /// <summary>From the middle to a card beside it.</summary>
    [Setting] public float SideDistance { get; set; } = 500;

    [Setting] public float SideScale { get; set; } = 0.78f;

    /// <summary>Seconds in which the cards settle.</summary>
    [Setting] public float AutoRotateTime { get; set; } = 0.4f;

    /// <summary>Seconds between the cards, as they open and close.</summary>
    [Setting] public float PanelDelay { get; set; } = 0.08f;

    public IReadOnlyList<UIMissionDialogPanel> Cards => cards;

    /// <summary>The cards are there, with their pictures.</summary>
    public bool IsCreatePanalDone => isFilled && cards.TrueForAll(static card => card.IsSpriteLoaded);

    /// <summary>The cards change their places.</summary>
    public bool IsTurning => isDragged || time < AutoRotateTime;

    public bool IsMoving => IsTurning || opening is { IsRunning: true };

    public UIMissionDialogPanel? Center => cards.Count == 0 ? null : cards[Wrap((int)MathF.Round(to))];

    bool IsRing => cards.Count > 2;

    int Wrap(int index) => (index % cards.Count + cards.Count) % cards.Count;

    protected override void OnCreate()
    {
        time = AutoRotateTime;
        left.Clicked.Add(() => Turn(-1));
        right.Clicked.Add(() => Turn(1));
        ShowArrows(false);
    }

    /// <summary>Makes a card for each mission, and lets them appear once their pictures are there.</summary>
    /// <param name="chosen">The mission in the middle; the first one where there is none of that id.</param>
    public void SetPanel(IReadOnlyList<ScenarioDataBase.ScenarioItem> missions, string chosen)
    {
        foreach (var mission in missions.OrderBy(mission => mission.ID != chosen).Take(PANEL_MAX))
        {
            if (World.Make<UIMissionDialogPanel>(place) is not { } card)
                return;
            card.Initialize(mission);
            card.Beside.Clicked.Add(() => Turn(OffsetOf(card) > 0 ? 1 : -1));
            cards.Add(card);
        }
        (now, to, time, isFilled) = (0, 0, AutoRotateTime, true);
        Arrange();
        opening = StartRoutine(Open());
    }

    IEnumerator<Wait> Open()
    {
        while (!IsCreatePanalDone)
            yield return Wait.Frame;
        foreach (var card in FromMiddle())
        {
            card.Animator.Play("Open");
            yield return Wait.Seconds(PanelDelay);
        }
        while (!cards.TrueForAll(static card => card.Animator.NormalizedTime >= 1))
            yield return Wait.Frame;
        ShowArrows(true);
    }

    public void ClosePanels()
    {
        StopRoutine(opening);
        ShowArrows(false);
        opening = StartRoutine(Close());

        IEnumerator<Wait> Close()
        {
            foreach (var card in FromMiddle().Where(static card => card.Animator.Is("Open")))
            {
                card.Animator.Play("Close");
                yield return Wait.Seconds(PanelDelay);
            }
        }
    }

    List<UIMissionDialogPanel> FromMiddle() => [.. cards.OrderBy(card => MathF.Abs(OffsetOf(card))).ThenByDescending(OffsetOf)];

    /// <summary>Puts a card into the middle at once.</summary>
    public void SetCenterPanel(string stInfoID)
    {
        var index = cards.FindIndex(card => card.Mission.ID == stInfoID);
        if (index < 0)
            return;
        (now, to, time) = (index, index, AutoRotateTime);
        Arrange();
    }

    void Turn(int by)
    {
        if (IsMoving || !CanTurn(by))
            return;
        Settle(to + by);
    }

    bool CanTurn(int by) => IsRing || to + by >= 0 && to + by < cards.Count;

    void Settle(float place)
    {
        (from, to, time) = (now, place, 0);
        ShowArrows(false);
        if (ResourceManager.Instance.GetResource<Sound>(SORT_SE_PATH) is { } sound)
            SoundResourcesController.Instance.PlayOneShotSE(sound, SoundPriority.Normal);
    }

    void ShowArrows(bool isOn)
    {
        left.Object.SetActive(isOn && cards.Count > 1 && CanTurn(-1));
        right.Object.SetActive(isOn && cards.Count > 1 && CanTurn(1));
    }

    public void OnDragBegan()
    {
        if (cards.Count < 2 || IsMoving || !Hub.Gate.NowAllButtonActive || Center!.IsDoTapActionRoutine)
            return;
        (isDragged, dragStart) = (true, FingerX);
        ShowArrows(false);
    }

    static AdventureManager Hub => AdventureManager.Instance;

    float FingerX => World.Pointer.PointIn(Transform, World.Input.Position).X;

    public void OnDrag()
    {
        if (!isDragged)
            return;
        now = to + (dragStart - FingerX) / SideDistance;
        if (!IsRing)
            now = Math.Clamp(now, -Slack, cards.Count - 1 + Slack);
        Arrange();
    }

    public void OnDragEnded()
    {
        if (!isDragged)
            return;
        isDragged = false;
        Settle(MathF.Round(now));
    }

    /// <summary>Hidden under the finger, it hears of no end.</summary>
    protected override void OnDeactivate() => isDragged = false;

    protected override void OnFrame()
    {
        if (isDragged || time >= AutoRotateTime)
            return;
        time += Global.DeltaTime;
        now = time < AutoRotateTime ? Easing.OutCubic(time, AutoRotateTime, from, to) : to;
        Arrange();
        if (time >= AutoRotateTime)
            ShowArrows(true);
    }

    /// <summary>Where a card stands, in places from the middle; to the right is more.</summary>
    float OffsetOf(UIMissionDialogPanel card)
    {
        var offset = cards.IndexOf(card) - now;
        return IsRing ? offset - cards.Count * MathF.Round(offset / cards.Count) : offset;
    }

    void Arrange()
    {
        foreach (var card in cards)
        {
            var offset = OffsetOf(card);
            var beside = Math.Min(1, MathF.Abs(offset));
            // Beyond its place at the side a card passes behind the others to the opposite one.
            var x = MathF.Abs(offset) <= 1 ? offset : MathF.Sign(offset) * (3 - 2 * MathF.Abs(offset));
            card.Transform.LocalPosition = new Vector3(x * SideDistance, 0, 0);
            card.Transform.LocalScale = new Vector3(float.Lerp(1, SideScale, beside));
            card.SetDark(beside);
        }
        var order = 0;
        foreach (var card in cards.OrderByDescending(card => MathF.Abs(OffsetOf(card))).ToList())
            card.Transform.SiblingIndex = order++;
    }
}
