using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The savings jar after a win: what goes in, and how much there is now.</summary>
public sealed class UIPuzzleSceneBank : PuzzleScreenBehaviour
{
    Animator animator = null!;

    /// <summary>It has been seen to its end.</summary>
    public bool IsEnd => animator.NormalizedTime >= 1;

    public static UIPuzzleSceneBank Instantiate(PuzzleController board, int getCoinNumber, int totalCoinNumber)
    {
        var jar = board.PuzzleManager.Make<UIPuzzleSceneBank>(TemplateID.UI_PUZZLE_SCENE_BANK);
        jar.SetText("Balloon_GetCoin_Pivot", getCoinNumber);
        jar.SetText("Balloon_Total_Pivot", totalCoinNumber);
        return jar;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = Object.GetInChildren<Animator>()!;
        Object.GetInChildren<AnimationEvent>()!.AddActions(0, () => PlaySE(SeID.Clear_Coin));
    }

    void SetText(string balloon, int coins) => Child(balloon).Part<Text>("Text_Number").Words = $"{coins}";
}
