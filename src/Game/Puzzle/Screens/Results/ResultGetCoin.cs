using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The coins that a special piece of the bonus was worth.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/GetCoinObject")]
public sealed class ResultGetCoin : EffectBehaviour
{
    [Part] readonly Text number = null!;

    public static void Instantiate(PuzzleController board, Vector2 position, int coin)
    {
        var effect = board.PuzzleManager.Make<ResultGetCoin>();
        effect.SortingOrderControl.SetSortingOrder(Priority.RESULT_BACK.Order());
        effect.Begin(position);
        effect.number.Words = $"+{coin}";
        effect.PlaySE(SeID.Clear_Coin);
        effect.Do(effect.EndWithAnimation());
    }
}
