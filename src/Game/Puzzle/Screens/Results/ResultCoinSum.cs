using System.Collections;
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>What the special pieces of one blast are worth: a single number that grows in their midst.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/CoinSum")]
public sealed class ResultCoinSum : EffectBehaviour
{
    /// <summary>Seconds in which a further piece still belongs to the same blast.</summary>
    const float Patience = 0.5f;

    /// <summary>How much of the way to the middle is left after a second.</summary>
    const float Lag = 0.01f;

    /// <summary>The more it is, the larger it is written.</summary>
    const float GrowthACoin = 0.02f, Largest = 1.6f;

    [Part] readonly Text number = null!;
    Vector2 places;
    int pieces, sum;

    /// <summary>It still grows.</summary>
    public bool IsOpen { get; private set; } = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.RESULT_OBJECT.Order());
        Do(Grow());
    }

    public void Add(Vector2 position, int coin)
    {
        (places, sum) = (places + position, sum + coin);
        if (++pieces == 1)
            Begin(position);
        else
            FirstAnimator?.SetTrigger("Grow");
        Transform.LocalScale = new Vector3(Math.Min(Largest, 1 + GrowthACoin * sum));
        number.Words = $"+{sum}";
        SetTimer(Patience);
    }

    IEnumerator Grow()
    {
        do
        {
            yield return null;
            SetPosition(Vector2.Lerp(places / pieces, Position, MathF.Pow(Lag, Global.DeltaTime)));
        }
        while (DecTimer());
        IsOpen = false;
        FirstAnimator?.SetTrigger("Leave");
        Do(EndWithAnimation());
    }
}
