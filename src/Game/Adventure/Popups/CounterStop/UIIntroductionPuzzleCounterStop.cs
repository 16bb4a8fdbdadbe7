using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Whoever has won all stages hears of the endless challenge, and after each of its rounds that another one comes.</summary>
[Template("Adventure/Prefabs/Popup/CounterStopPuzzle/UIIntroductionPuzzleCounterStop")]
public sealed class UIIntroductionPuzzleCounterStop : BasePopupUI
{
    [Part("Title")] readonly UITextControl title = null!;
    [Part("Words")] readonly UITextControl words = null!;
    [Part("Menu_Button")] readonly Button menu = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        menu.Clicked.Add(() =>
        {
            Hub.IsCanPuzzleCounterStop &= ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter.IsCanPuzzleCounterStopForTime;
            if (Hub.IsCanPuzzleCounterStop)
                Hub.UI!.PopupUI.Open(ePopupUIType.PuzzleCounterStopMenu);
            else
                Close();
        });
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        MainPartInfoHolderManager.ShowPerson(null, this, false);
        // Whoever has begun comes here only from the last box of a round.
        var isRoundOver = ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter.HasBegun;
        (title.textID, words.textID) = isRoundOver ? ("CHALLENGE_MORE_TITLE", "CHALLENGE_MORE_TEXT")
            : ("CHALLENGE_TITLE", "CHALLENGE_TEXT");
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        if (!World.IsQuitting)
            MainPartInfoHolderManager.ShowPerson(null, this, true);
    }
}
