/*
 * Shows a jar with the savings from before the win and raises it to the new total when the
 * animation reaches mark 1. Instantiate sets the texts and amounts, the animation's marks trigger
 * sounds and filling, and IsEnd follows from the animator's progress alone.
 */
using Tavi.Events;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The savings jar after a win: what goes in, and how full it is now.</summary>
[Template("Puzzle/Prefabs/Event/Bank/uiPuzzleSceneBank")]
public sealed class UIPuzzleSceneBank : PuzzleScreenBehaviour
{
    [Part] readonly Animator animator = null!;
    [Part] readonly AnimationEvent marks = null!;
    [Part("Balloon_GetCoin_Pivot/Text_Number")] readonly Text gained = null!;
    [Part] readonly SavingsJar picture = null!;

    /// <summary>It has been seen to its end.</summary>
    public bool IsEnd => animator.NormalizedTime >= 1;

    public static UIPuzzleSceneBank Instantiate(PuzzleController board, int getCoinNumber, int totalCoinNumber)
    {
        var jar = board.PuzzleManager.Make<UIPuzzleSceneBank>();
        jar.gained.Words = $"+{getCoinNumber}";
        // With 20 gained and 120 in total, the jar starts at 100 and mark 1 brings it to 120.
        jar.Fill(totalCoinNumber - getCoinNumber);
        jar.marks.AddActions(1, () => jar.Fill(totalCoinNumber));
        return jar;
    }

    /// <summary>
    /// Without a running event the amount itself serves as the most.
    /// </summary>
    void Fill(int coins) => picture.Show(coins, BankEventController.Run?.Most ?? coins, isOpen: true);

    protected override void OnCreate()
    {
        base.OnCreate();
        marks.AddActions(0, () => PlaySE(SeID.Clear_Coin));
        marks.AddActions(1, () => PlaySE(SeID.Clear_Coin));
    }
}
