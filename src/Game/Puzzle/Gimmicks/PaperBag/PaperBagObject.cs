/*
 * Turns a coloured piece into a container that opens once and leaves something else in its cell.
 * Each kind of hit leads to Open, which marks the cell, hides the sprite and starts
 * EffectPaperBagOpen. The bag itself stays in its container until that effect calls Unpack. Unpack
 * removes it, draws an item by weight and creates that item in the same container.
 */
using Tavi.Framework;
using static Tavi.Puzzle.PaperBagAppearItem;

namespace Tavi.Puzzle;

/// <summary>A bag that matches like a piece of its colour. Whatever hits it opens it, and something else lies in its place.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/Piece")]
public sealed class PaperBagObject : PieceObject
{
    PaperBagData data = null!;
    /// <summary>
    /// Never reset: several hits can reach the bag before it is unpacked, and only the first may
    /// start an effect.
    /// </summary>
    bool isOpen;

    /// <summary>The record of the stage that it belongs to.</summary>
    public PaperBagData Group => data;

    public static void Instantiate(GimmickObjectBase container, PaperBagData data, PieceType color)
    {
        var bag = PuzzleManager.Instance.Make<PaperBagObject>(container.Transform);
        bag.data = data;
        container.AddGimmickObject(bag);
        // The same distance from red is used in both runs of types, so normal colours and bag
        // colours must keep the same order in PieceType.
        bag.Initialize(color - PieceType.Red + PieceType.PaperBag_Red);
    }

    // ---- hits

    public override void Matched(GimmickObjectCallbackParameter hit) => Open();

    public override void MatchedToCreateBomb(GimmickObjectCallbackParameter hit) => Open();

    public override void Exploded(GimmickObjectCallbackParameter hit) => Open();

    public override void BlastSingle(GimmickObjectCallbackParameter hit) => Open();

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Open();

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Open();

    public override void GnomeAppeared(GimmickObjectCallbackParameter hit) => Open();

    protected override bool IsLively => true;

    public override SeID Tap() => SeID.Tap_PaperBag;

    void Open()
    {
        if (isOpen)
            return;
        isOpen = true;
        Container.BlockInfo!.State = BlockState.PaperBagOpen;
        // The effect draws the bag from here on, so the bag's own sprite would show twice.
        SpriteRenderer.Enabled = false;
        EffectPaperBagOpen.Instantiate(this, Container.BlockInfo);
    }

    // ---- what is in it

    /// <summary>Puts what was in the bag into its place.</summary>
    public void Unpack()
    {
        // Kept before the removal, since the container is needed after the bag has left it. No
        // match check is asked for here; the effect registers the cell once its animation has
        // ended.
        var container = Container;
        RemoveAndDestroySelf(isCheckMatch: false, isCheckDisappear: false);
        Create(container, DecideAppearItem());
    }

    /// <summary>
    /// Adds up the weights until the sum passes a number drawn from 0 to 100. With weights 30 and
    /// 50, a draw of 60 fails against 30 and takes the second item at 80. A draw of 90 passes both
    /// and gives a plain piece.
    /// </summary>
    PaperBagAppearItem DecideAppearItem()
    {
        var drawn = StaticFunctions.RandomForPCG32(0f, 100f);
        var sum = 0f;
        foreach (var (item, weight) in data.arrAppearItem.Zip(data.arrAppearItemRate))
            if (item != (int)None && drawn < (sum += weight))
                return (PaperBagAppearItem)item;
        return Piece;
    }

    /// <summary>
    /// Items come in runs of consecutive numbers, so the distance from the first of a run gives the
    /// level or kind. Box_3 gives 13 - 11 + 1 = level 3. Reordering the enum would break both this
    /// and the stage files.
    /// </summary>
    void Create(GimmickObjectBase container, PaperBagAppearItem item)
    {
        var objects = PuzzleController.PuzzleGimmickObjectManager;
        var any = PuzzleController.PuzzleAppearPiece.GetRandomNormalPieceType();
        switch (item)
        {
            case >= Cracker and <= RainbowBlast:
                // PieceType must list these special pieces in the same order: Dynamite is 2 after
                // Cracker in both.
                objects.Create(container, PieceType.Cracker + (item - Cracker));
                break;
            case >= Ice_1 and <= Ice_2:
                // Ice and chain need a piece to cover, so a random one is created before the
                // obstacle. Boxes and stones are laid without one.
                objects.Create(container, any);
                ObstacleObject.Instantiate(container, Obstacles.Ice, item - Ice_1 + 1);
                break;
            case >= Chain_1 and <= Chain_2:
                objects.Create(container, any);
                ObstacleObject.Instantiate(container, Obstacles.Chain, item - Chain_1 + 1);
                break;
            case >= Box_1 and <= Box_4:
                ObstacleObject.Instantiate(container, Obstacles.Box, item - Box_1 + 1);
                break;
            case >= Stone_1 and <= Stone_2:
                ObstacleObject.Instantiate(container, Obstacles.Stone, item - Stone_1 + 1);
                break;
            case >= Soil_1 and <= Soil_3:
                // Soil values go up by SoilObject.Kinds from one level to the next, so Soil_2
                // becomes Kinds + 1.
                SoilObject.Instantiate(container, (item - Soil_1) * SoilObject.Kinds + 1);
                break;
            case Acorn:
                objects.Create(container, PieceType.Acorn);
                break;
            case Fireworks:
                objects.Create(container, any - PieceType.Red + PieceType.Fireworks_Red);
                break;
            case >= BottleCap_1 and <= BottleCap_9:
                BottleCapObject.Instantiate(container, item - BottleCap_1 + 1);
                break;
            case >= Honey_1 and <= Honey_2:
                // Honey is made by its own controller, which must therefore be among the manager's
                // controllers whenever a bag can hold honey.
                PuzzleController.PuzzleGimmickManager.Find<HoneyGimmick>()!.DoCreateHoney(container.BlockInfo!, item - Honey_1 + 1);
                break;
            default:
                // Takes the plain piece and each number without a case above.
                objects.Create(container, any);
                break;
        }
    }
}
