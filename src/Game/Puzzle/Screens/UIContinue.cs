using System.Globalization;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The offer to go on with more moves, and perhaps special pieces, for coins.</summary>
public sealed class UIContinue : UIDialog
{
    protected override bool CanChoose => !PuzzleController.TouchChecker.TransferControl;

    public static UIContinue Instantiate(PuzzleController board)
    {
        var dialog = board.PuzzleManager.Make<UIContinue>(TemplateID.UI_CONTINUE);
        GoalList.Show(dialog.Window, board.PuzzleTargetManager.TargetInformations, GoalList.Progress);
        var offer = board.PuzzleManager.GetContinueData();
        var isTime = board.LimitType == LimitType.Time;
        dialog.Child("Image_Moves").Object.SetActive(!isTime);
        dialog.Child("Image_Clock").Object.SetActive(isTime);
        dialog.Part<Text>("Text_PlusCount").Words = isTime ? $"+0:{offer.time:D2}" : $"+{offer.count}";
        if (isTime)
            dialog.Part<UITextControl>("Title").textID = "UT9230";
        dialog.Part<Text>("Text_Price").Words = offer.coin.ToString(CultureInfo.InvariantCulture);
        var items = dialog.Child("Items");
        items.Object.SetActive(Array.Exists(offer.Items, static item => item != ContinueItem.None));
        for (var i = 0; i < offer.Items.Length; i++)
        {
            items.Children[i].Object.SetActive(offer.Items[i] != ContinueItem.None);
            items.Children[i].Object.Get<SpriteVariationControl>()?.Select((int)offer.Items[i]);
        }
        return dialog;
    }
}
