/*
 * Shows how many pieces of the current jigsaw are unlocked, out of how many, and draws the panel
 * with them. The data is brought up to date whenever the window is activated, before anything is
 * read from it.
 */
namespace Tavi.Adventure;

/// <summary>The casefile's jigsaw, over the notebook.</summary>
[Template("Adventure/Prefabs/MainMenu/MainMenuAdventurePiece")]
public sealed class MainMenuAdventurePieceController : BasePopupUI
{
    [Part] readonly AdventurePieceController picture = null!;
    [Part("Left_Text")] readonly Text earned = null!;
    [Part("Right_Text")] readonly Text total = null!;

    public override bool IsForceCloseOtherUI() => false;

    protected override void OnCreate()
    {
        base.OnCreate();
        CloseFinishedAction = () => Object.Destroy();
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        Hub.AdvParameter.NowAdvPieceUpdateToLatest();
        var pieces = Hub.AdvParameter.NowAdvPieceData;
        // Without a panel the counts and the picture are left as they are.
        if (pieces.SummaryData is not { } panel)
            return;
        earned.Words = $"{pieces.UnLockIndexes.Count}";
        total.Words = $"{panel.DetailsData.Count}";
        picture.SetParameter(panel, pieces.UnLockIndexes);
    }
}
