/*
 * Shows coins leaving a spot on the board for the purse: the first animation plays out in place,
 * then one move and one scaling run together, and the purse is given the amount on arrival.
 */
using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The coins that a special piece of the bonus was worth: they jump out of it and fly into the purse.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/GetCoinObject")]
public sealed class ResultGetCoin : FlyingEffect
{
    const float FlightTime = 0.45f, ArrivingSize = 0.7f;

    PuzzleResultChar002 purse = null!;
    int coin;
    bool hasJumped;

    public static void Instantiate(PuzzleController board, Vector2 position, PuzzleResultChar002 purse, int coin)
    {
        var effect = board.PuzzleManager.Make<ResultGetCoin>();
        (effect.purse, effect.coin) = (purse, coin);
        effect.SortingOrderControl.SetSortingOrder(Priority.RESULT_BACK.Order());
        effect.Begin(position);
    }

    protected override void SetOut() => PlaySE(SeID.Clear_Coin);

    protected override bool Fly()
    {
        if (!hasJumped && HasAnimationEnded)
        {
            hasJumped = true;
            StartMove(purse.Place, FlightTime, QuadraticEasingIn, QuadraticEasingOut);
            StartScale(1, ArrivingSize, FlightTime, Linear);
        }
        // The single & runs both updates in every frame; with && the move would stand still until
        // the scaling had ended.
        return hasJumped && UpdateScale() & UpdateMove();
    }

    protected override void Arrive()
    {
        // The purse can vanish during the flight, and then nobody takes the coins.
        if (purse.Exists())
            purse.Take(coin);
    }
}
