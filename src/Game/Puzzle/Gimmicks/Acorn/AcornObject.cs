/*
 * Lets an acorn leave the board when a match or a single blast happens beside it, or when an
 * explosion takes it. The neighbour hits only request a function on the container; Disappear then
 * does the work over several calls, first collecting and hiding the acorn, then finishing once the
 * timer runs out. The two ways differ in who empties the cell: after a neighbour hit the acorn
 * does it itself.
 */
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>An acorn matches nothing. What happens beside it sets it free, and it flies to its goal.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/Piece")]
public sealed class AcornObject : PieceObject
{
    const float GoneAfter = 0.25f;

    public static void Instantiate(GimmickObjectBase container)
    {
        var acorn = PuzzleManager.Instance.Make<AcornObject>(container.Transform);
        container.AddGimmickObject(acorn);
        acorn.Initialize(PieceType.Acorn);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddFunction(GimmickObjectFunction.DisappearAdjacentMatch, () => Disappear(isDestroySelf: true));
    }

    protected override bool CheckCollectTarget() => PuzzleController.CheckCollectTarget(
        Container.Position, PuzzleManager.GetPieceFlyingSprite(PieceType), TargetType.Acorn, 1, SeID.GimmickCollected);

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit)
    {
        Container.RequestFunction(GimmickObjectFunction.DisappearAdjacentMatch, new FunctionArgs { Collects = true });
        hit.IsRequestedDisappear = true;
    }

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => AdjacentMatch(hit);

    protected override void FuncDisappearExplosion() => Disappear(isDestroySelf: false);

    protected override bool IsLively => true;

    public override SeID Tap() => SeID.Tap_Corn;

    /// <param name="isDestroySelf">Nobody else empties its cell.</param>
    void Disappear(bool isDestroySelf)
    {
        if (State == Begins)
        {
            // CheckCollectTarget also does the collecting, so it must run once, in this first
            // step. Debris appears only when it answers false; without Collects neither happens.
            if (Args.Collects && !CheckCollectTarget())
                Break();
            if (isDestroySelf)
                Container.BlockInfo!.State = BlockState.PieceDisappear_Acorn;
            // Only hidden for now, since the object has to live on until its timer ends the
            // function.
            SpriteRenderer.Enabled = false;
            SetTimer(GoneAfter);
            State = Runs;
        }
        else if (!DecTimer())
        {
            // The cell is fetched before the function finishes and the acorn is removed, while the
            // container still refers to it.
            var cell = Container.BlockInfo!;
            FinishedFunction();
            if (!isDestroySelf)
                return;
            cell.State = BlockState.Normal;
            RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
        }
    }

    /// <summary>No goal wants it: it jumps off the board.</summary>
    void Break()
    {
        // The base of 30 or 120 plus up to 30 gives a value from 30 to 60 or from 120 to 150, so
        // the range between is left out.
        var side = StaticFunctions.Random(0, 2) == 0 ? 30 : 120;
        PuzzleController.PuzzleEffectManager.DebrisPool.Get().Show(Container.Position, SpriteRenderer.Sprite!,
            side + StaticFunctions.Random(0f, 30f), StaticFunctions.Random(7f, 19f), StaticFunctions.Random(5f, 10f), 2);
        PlaySE(SeID.Match_Corn);
    }
}
