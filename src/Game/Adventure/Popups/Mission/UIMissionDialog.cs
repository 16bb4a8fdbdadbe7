using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// The missions on offer, as cards on a carousel. Above them stands how far the investigation has come, and what it will bring. The
/// counters stay in sight, since ideas fly from there into the card.
/// </summary>
[Template("Adventure/Prefabs/MissionDialog/MissionDialog_Window")]
public sealed class UIMissionDialog : BasePopupUI
{
    [Part] readonly UIMissionDialogPanelController carousel = null!;
    [Part] readonly AdvGaugeMove gauge = null!;
    [Part("Body/Words")] readonly LayoutRect title = null!;

    /// <summary>The mission that is to stand in the middle.</summary>
    string wanted = "";

    protected override bool IsMadeAnew => true;

    protected override bool KeepsCounters => true;

    /// <summary>Something moves, or a mission begins: it cannot be closed now.</summary>
    public bool IsDoPanelAction => carousel.IsMoving || carousel.Cards.Any(static card => card.IsDoTapActionRoutine);

    /// <summary>The card in the middle can be tapped, also while it still springs up.</summary>
    public bool CanBegin => !carousel.IsTurning && Center?.Animator.Is("Open") == true;

    public bool IsCreatePanalDone => carousel.IsCreatePanalDone;

    protected override void OnActivate()
    {
        base.OnActivate();
        var story = Hub.AdvParameter;
        var rewards = Hub.UI!.InvestigationGauge;
        rewards.ForceClose();
        rewards.BoxDeploy();
        gauge.BoxDeploy(rewards.Rewards);
        gauge.GaugeInitialize(story.InvestigationNum);
        foreach (var (key, mark, _) in gauge.Marks)
            if (mark.Get<MissionDialogPresentBoxController>() is { } present)
            {
                present.SetParameter(key == UIInvestigationGaugeMove.MAX_RESULT_NAME, rewards.DicRewardItem[key]);
                // The title is smaller where an early reward stands close to it.
                if (mark.IsActive)
                    title.Resize(title.Size with { X = Math.Min(title.Size.X, present.Left - 10) });
            }
        StartRoutine(Open());
    }

    /// <summary>Whoever opens it says in the same frame which mission is meant.</summary>
    IEnumerator<Wait> Open()
    {
        yield return Wait.Frame;
        carousel.SetPanel(Hub.AdvParameter.CopyScenarioInfoList(), wanted);
    }

    /// <summary>Brings a mission into the middle.</summary>
    public void RequestSetInfo(string stInfoID)
    {
        wanted = stInfoID;
        if (IsCreatePanalDone)
            carousel.SetCenterPanel(stInfoID);
    }

    public UIMissionDialogPanel? Find(string stInfoID) => carousel.Cards.FirstOrDefault(card => card.Mission.ID == stInfoID);

    /// <summary>The card in the middle.</summary>
    public UIMissionDialogPanel? Center => carousel.Center;

    public override void OnClickCloseButton()
    {
        if (!IsDoPanelAction)
            base.OnClickCloseButton();
    }

    /// <summary>Its cards stand beside the panel above them.</summary>
    protected override bool IsBeside() => !InputManager.GetCursorOnScreenObject().Exists(thing => thing.Transform.IsWithin(Transform));

    protected override IEnumerator<Wait> CloseRoutine()
    {
        carousel.ClosePanels();
        return base.CloseRoutine();
    }
}
