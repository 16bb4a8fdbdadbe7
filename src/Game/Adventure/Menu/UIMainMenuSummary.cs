namespace Tavi.Adventure;

/// <summary>What has happened so far, on a note that sticks in the notebook. A tap beside it takes it away.</summary>
[Template("Adventure/Prefabs/MainMenu/Summary/SummaryWindow")]
public sealed class UIMainMenuSummary : BasePopupUI
{
    [Part("Summary_Text")] readonly Text summary = null!;

    public override bool IsForceCloseOtherUI() => false;

    protected override void OnActivate()
    {
        base.OnActivate();
        summary.Words = Hub.AdvParameter.NowSummaryData.Text is { Length: > 0 } told
            ? told : MasterData.TextManager.Instance.GetText("MENU_NO_SUMMARY");
    }
}
