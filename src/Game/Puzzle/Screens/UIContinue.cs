using System.Globalization;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The offer to go on with more moves, and perhaps special pieces, for coins.</summary>
[Template("Puzzle/Prefabs/UI/uiContinue")]
public sealed class UIContinue : UIDialog
{
    /// <summary>The pieces that a move takes at least, and how many moves some more time is worth.</summary>
    const int Match = 3, UsualMoves = 5;

    [Part] readonly GoalList goals = null!;
    [Part("Title")] readonly UITextControl title = null!;
    [Part("Image_Moves")] readonly SceneObject movesSign = null!;
    [Part("Image_Clock")] readonly SceneObject timeSign = null!;
    [Part("Text_PlusCount")] readonly Text gain = null!;
    [Part("Image_Coin")] readonly SceneObject coin = null!;
    [Part("Text_Price")] readonly Text price = null!;
    [Part("Items")] readonly SceneObject items = null!;
    [Part("Item_0..2")] readonly SpriteVariationControl[] pictures = [];

    // What the first loss's lesson speaks of.

    [Part("Plate")] public Transform Offer { get; } = null!;

    [Part("Button_Continue")] public Transform ContinueButton { get; } = null!;

    [Part("Base")] public Transform Body { get; } = null!;

    /// <summary>A lesson points at the way on: nobody gives up by mistake.</summary>
    public bool IsPointedAt { get; set; }

    protected override bool CanChoose(UIBreak.Choice choice) =>
        !PuzzleController.TouchChecker.TransferControl && (choice == UIBreak.Choice.Continue || !IsPointedAt);

    public static UIContinue Instantiate(PuzzleController board)
    {
        var dialog = board.PuzzleManager.Make<UIContinue>();
        dialog.goals.Show(board.PuzzleTargetManager.TargetInformations, GoalList.Missing);
        var offer = board.PuzzleManager.GetContinueData();
        var isTime = board.LimitType == LimitType.Time;
        dialog.movesSign.SetActive(!isTime);
        dialog.timeSign.SetActive(isTime);
        dialog.gain.Words = isTime ? $"+0:{offer.time:D2}" : $"+{offer.count}";
        if (isTime)
            dialog.title.textID = "UT9230";
        dialog.ShowMissing([.. board.PuzzleTargetManager.TargetInformations.Where(static goal => !goal.IsMet)],
            isTime ? UsualMoves : offer.count);
        dialog.coin.SetActive(offer.coin > 0);
        dialog.price.Words = offer.coin > 0
            ? offer.coin.ToString(CultureInfo.InvariantCulture)
            : TextManager.Instance.GetText("UT9246");
        dialog.items.SetActive(Array.Exists(offer.Items, static item => item != ContinueItem.None));
        for (var i = 0; i < offer.Items.Length; i++)
        {
            dialog.pictures[i].Object.SetActive(offer.Items[i] != ContinueItem.None);
            dialog.pictures[i].Select((int)offer.Items[i]);
        }
        return dialog;
    }

    /// <summary>Lets what is missing be seen on the board, and says it where the offer could bring it.</summary>
    void ShowMissing(TargetInfo[] missing, int moves)
    {
        EffectMissing.ShowAll(this, missing);
        var (left, color) = (missing.Sum(static goal => goal.Max - goal.Count), missing is [var only] && only.TargetType.IsGummy());
        // "Only" is for what is more than half done.
        if (left == 0 || left > (color ? moves * Match : moves) || Array.Exists(missing, static goal => goal.Count * 2 < goal.Max))
            return;
        title.SetText(TextManager.Instance.GetText(
            left == 1 ? "GOAL_LEFT_ONE" : color ? $"GOAL_LEFT_{missing[0].TargetType}" : "GOAL_LEFT", left));
    }
}
