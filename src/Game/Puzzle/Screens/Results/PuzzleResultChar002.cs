/*
 * Runs the wallet through opening, moving to its counting place, counting and closing, as one
 * routine started in OnCreate. The owner waits for IsFinishedAnimation, calls RequestMove, hands
 * over coins with Take and finally calls RequestClose. Both requests only set flags that the
 * routine looks at each frame.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The wallet that counts the coins of the bonus.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_002")]
public sealed class PuzzleResultChar002 : EffectBehaviour
{
    [Part("Number_Text")] readonly Text number = null!;
    /// <summary>
    /// The wallet's own total: it starts from AcquireCoin and grows with Take, which does not write
    /// back to ResultInfo.
    /// </summary>
    int coins;
    bool mustMove, mustClose;

    /// <summary>Where it opens.</summary>
    [Setting] public Vector2 Start { get; set; }

    /// <summary>Where it counts, in its reduced size: beside the board, and in high windows above it.</summary>
    [Setting] public Vector2 End { get; set; }

    [Setting] public Vector2 HighEnd { get; set; }

    [Setting] public float MoveTime { get; set; }

    [Setting] public float ReducedSize { get; set; }

    public bool IsFinishedAnimation { get; private set; }

    /// <summary>Where it counts in this window.</summary>
    public Vector2 Place => HighPlace.IsHigh(Camera.Main?.ViewSize ?? default) ? HighEnd : End;

    public static PuzzleResultChar002 Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultChar002>();

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SUB_UI_OBJECT.Order());
        Begin(Start);
        coins = PuzzleController.ResultInfo.AcquireCoin;
        ShowNumber();
        PlaySE(SeID.Clear_WalletAppear);
        Do(Count());
    }

    public void RequestMove() => mustMove = true;

    public void RequestClose() => mustClose = true;

    /// <summary>Coins have arrived.</summary>
    public void Take(int coin)
    {
        coins += coin;
        ShowNumber();
        FirstAnimator?.SetTrigger("Count");
    }

    void ShowNumber() => number.Words = coins.ToString("#,0", CultureInfo.InvariantCulture);

    IEnumerator Count()
    {
        // An early RequestMove cuts the wait for the opening short; the flag below is raised
        // either way.
        while (!HasAnimationEnded && !mustMove)
            yield return null;
        IsFinishedAnimation = true;
        do
            yield return null;
        while (!mustMove);
        // Place is read once, here, so a window that changes its shape later does not send the
        // wallet elsewhere.
        StartMove(Place, MoveTime, CubicEasingOut, CubicEasingOut);
        StartScale(1, ReducedSize, MoveTime, CubicEasingOut);
        // The single & advances scale and move together in each frame. A close request ends the
        // wait even if the wallet is still on its way.
        do
            yield return null;
        while (!(UpdateScale() & UpdateMove()) && !mustClose);
        FirstAnimator?.SetTrigger("Idle");
        // Passes at least one frame between the Idle and Close triggers, even when the close was
        // asked for long before.
        do
            yield return null;
        while (!mustClose);
        FirstAnimator?.SetTrigger("Close");
        Do(EndWithAnimation());
    }
}
