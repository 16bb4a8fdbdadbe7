using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The coins that a special piece of the bonus was worth.</summary>
public sealed class ResultGetCoin : EffectBehaviour
{
    public static void Instantiate(PuzzleController board, Vector2 position, int coin)
    {
        var effect = board.PuzzleManager.Make<ResultGetCoin>(TemplateID.RESULT_GET_COIN_OBJECT);
        effect.SortingOrderControl.SetSortingOrder(Priority.RESULT_BACK.Order());
        effect.Begin(position);
        effect.Object.GetInChildren<Text>(withInactive: true)?.Words = $"+{coin}";
        effect.PlaySE(SeID.Clear_Coin);
    }

    protected override void OnFrame()
    {
        if (State++ > 0 && HasAnimationEnded)
            DestroySelf();
    }
}
