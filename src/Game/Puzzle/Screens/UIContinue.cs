namespace Tavi.Puzzle;

/// <summary>The offer to go on with more moves, and perhaps special pieces, for coins.</summary>
public sealed class UIContinue : UIDialog
{
    protected override bool CanChoose => !PuzzleController.TouchChecker.TransferControl;

    public static UIContinue Instantiate(PuzzleController board)
    {
        var dialog = Make<UIContinue>(board, TemplateID.UI_CONTINUE);
        GoalList.Show(dialog.Window, board.PuzzleTargetManager.TargetInformations, GoalList.Progress);
        var offer = board.PuzzleManager.GetContinueData();
        dialog.Part<Text>("Text_PlusCount").Words = board.LimitType == LimitType.Time ? $"+{offer.time} s" : $"+{offer.count}";
        dialog.Part<Text>("Text_Price").Words = offer.coin.ToString(System.Globalization.CultureInfo.InvariantCulture);
        var icons = dialog.Child("Items").Children;
        dialog.Child("Items").Object.SetActive(Array.Exists(offer.Items, static item => item != ContinueItem.None));
        for (var i = 0; i < icons.Count; i++)
        {
            var piece = offer.Items.ElementAtOrDefault(i) is var item && i < offer.Items.Length ? item.GetPieceType() : PieceType.None;
            icons[i].Object.SetActive(piece != PieceType.None);
            icons[i].Object.Get<Image>()?.Sprite = board.PuzzleManager.GetPieceSprite(piece);
        }
        return dialog;
    }
}
