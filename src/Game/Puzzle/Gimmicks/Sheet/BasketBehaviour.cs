/*
 * Shows how many pieces a cloth still needs and, once its charge is full, folds the cloth up and
 * removes it. Instantiate ties a basket to its cloth and returns the ColorCharge, which
 * SheetGimmick keeps and which calls back into TakeCharge. The last charge starts PackUp, a
 * routine that uncovers the cells, folds columns and then rows, and at last shrinks the basket
 * with the cloth that hangs on it.
 */
using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The basket on a cloth. Once it is full it packs the cloth up and is gone.</summary>
[Template(BasketBehaviour.Template)]
public sealed class BasketBehaviour : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Sheet/MemoPad";

    const float BeforeFolding = 0.2f, FOLD_INTERVAL_TIME = 0.18f, LeaveTime = 0.3f;

    SheetObject[,] cloth = new SheetObject[0, 0];
    ColorCharge charge = null!;
    [Part("Text_Number")] readonly Text number = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepStep();
    }

    public static ColorCharge Instantiate(SheetData data, SheetObject[,] cloth, Vector2 position)
    {
        var basket = PuzzleManager.Make<BasketBehaviour>(Template);
        basket.cloth = cloth;
        basket.charge = new ColorCharge(data.color, data.chargeMax, data.chargePriority)
        {
            Place = () => basket.Position, Charged = basket.TakeCharge
        };
        basket.Begin(position);
        basket.SwitchSprite(data.color);
        basket.SortingOrderControl.SetSortingOrder(Priority.BASKET.Order());
        basket.ShowCharge();
        return basket.charge;
    }

    void ShowCharge() => number.Words = charge.IsFull ? "" : $"{charge.Rest}";

    void TakeCharge()
    {
        PlaySE(SeID.Match_Sheet);
        ShowCharge();
        if (!charge.IsFull)
        {
            FirstAnimator?.SetTrigger("Collect");
            return;
        }
        // What the cloth uncovers may match: the board waits for it.
        SetMoving(true);
        StartRoutine(PackUp());
    }

    IEnumerator<Wait> PackUp()
    {
        FirstAnimator?.SetTrigger("Disappear");
        PlaySE(SeID.Memo_Sheet);
        do
            yield return Wait.Frame;
        while (FirstAnimator?.Is("Disappear") != true || !HasAnimationEnded);
        // A covered cell can be busy, for instance in SoilCrack; the cloth is lifted only when all
        // its cells are Normal.
        while (cloth.Cast<SheetObject>().Any(static part => part.Parent?.BlockInfo is { State: not BlockState.Normal }))
            yield return Wait.Frame;
        foreach (var part in cloth)
            part.Lift(Transform);
        // Lift has taken the parts off their cells, so the folding is mere show and the board need
        // not wait for it.
        SetMoving(false);
        yield return Wait.Seconds(BeforeFolding);
        var order = 0;
        foreach (var isByRow in (bool[])[false, true])
        {
            // From both sides in turn; what has been folded rolls on with the next line.
            List<SheetObject> before = [], after = [];
            // Lines fold until one is left: of five columns 0, 4, 1 and 3 fold and 2 stays. A
            // single line does not fold at all.
            var (low, high) = (0, cloth.GetLength(isByRow ? 0 : 1) - 1);
            for (var isBefore = true; low < high; isBefore = !isBefore)
            {
                var rolled = isBefore ? before : after;
                var way = (isByRow, isBefore) switch
                {
                    (false, true) => FlickDir.Right,
                    (false, false) => FlickDir.Left,
                    (true, true) => FlickDir.Down,
                    _ => FlickDir.Up
                };
                // Fold starts from the present position and scale, so a part still turning would
                // come to rest in the wrong place.
                while (rolled.Exists(static part => part.IsFolding))
                    yield return Wait.Frame;
                foreach (var part in rolled)
                    part.Fold(way, 0);
                // Counts on through both passes, so each new line lands above those folded
                // earlier, while the stack rolled along with it keeps its height.
                order++;
                foreach (var part in Line(isByRow, isBefore ? low++ : high--))
                {
                    part.Fold(way, order);
                    rolled.Add(part);
                }
                yield return Wait.Seconds(FOLD_INTERVAL_TIME);
            }
            // Each row holds parts from the folded columns, so these must lie still before the
            // rows begin.
            while (before.Concat(after).Any(static part => part.IsFolding))
                yield return Wait.Frame;
        }
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Position);
        StartScale(1, 0, LeaveTime, BackEasingIn);
        while (!UpdateScale())
            yield return Wait.Frame;
        DestroySelf();
    }

    /// <summary>
    /// The first index of cloth is the row, so a row is walked along the second dimension and a
    /// column along the first.
    /// </summary>
    IEnumerable<SheetObject> Line(bool isRow, int index)
    {
        for (var i = 0; i < cloth.GetLength(isRow ? 1 : 0); i++)
            yield return isRow ? cloth[index, i] : cloth[i, index];
    }
}
