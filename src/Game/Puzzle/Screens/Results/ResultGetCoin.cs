using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The coins that a special piece of the bonus was worth: they jump out of it and fly into the purse.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/GetCoinObject")]
public sealed class ResultGetCoin : EffectBehaviour
{
    const int Jumps = 0, Flies = 1, Fades = 2;

    const float FlightTime = 0.45f, ArrivingSize = 0.7f;

    PuzzleResultChar002 purse = null!;
    int coin;

    public static void Instantiate(PuzzleController board, Vector2 position, PuzzleResultChar002 purse, int coin)
    {
        var effect = board.PuzzleManager.Make<ResultGetCoin>();
        (effect.purse, effect.coin) = (purse, coin);
        effect.SortingOrderControl.SetSortingOrder(Priority.RESULT_BACK.Order());
        effect.Begin(position);
        effect.PlaySE(SeID.Clear_Coin);
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case Jumps when HasAnimationEnded:
                StartMove(purse.Place, FlightTime, QuadraticEasingIn, QuadraticEasingOut);
                StartScale(1, ArrivingSize, FlightTime, Linear);
                State = Flies;
                break;
            case Flies when UpdateScale() & UpdateMove():
                if (purse.Exists())
                    purse.Take(coin);
                FirstSpriteRenderer?.Enabled = false;
                SortingOrderControl.StopParticle();
                State = Fades;
                break;
            case Fades:
                EndWithParticles();
                break;
        }
    }
}
