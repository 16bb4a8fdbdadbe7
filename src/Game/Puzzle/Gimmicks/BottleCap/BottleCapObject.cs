namespace Tavi.Puzzle;

/// <summary>
/// A cake that lies on the board like a piece and matches nothing. Whatever hits it sends its number of moves to the counter.
/// </summary>
[Template(BottleCapObject.Template)]
public sealed class BottleCapObject : LyingObject
{
    public const int Most = 9;

    const string Template = "Puzzle/Prefabs/Objects/Cake/Cake";

    bool isBroken;

    /// <summary>The moves that it brings.</summary>
    public int Number { get; private set; }

    public static GimmickInitializer Initializer { get; } = new(MapDataType.BottleCap, Place);

    static IEnumerator<Wait> Place(PuzzleController board, byte[,] map)
    {
        yield return GimmickInitializer.Load(Template, EffectBottleCapMove.Template);
        foreach (var cell in board.BlockInfoMap)
            if (map[cell.Position.Y, cell.Position.X] is var number and not 0)
            {
                Instantiate(board.PuzzleGimmickObjectManager.GetContainer(cell), number);
                cell.IsDontArrange = true;
            }
    }

    /// <param name="number">The moves that it brings, 1 to 9.</param>
    public static BottleCapObject Instantiate(GimmickObjectBase container, int number)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)number - 1, (uint)Most - 1, nameof(number));
        var cap = PuzzleManager.Make<BottleCapObject>(Template, container.Transform);
        container.AddGimmickObject(cap);
        cap.Number = number;
        cap.Initialize(PieceType.BottleCap);
        cap.SwitchSprite(number - 1);
        return cap;
    }

    protected override SeID TapSound => SeID.Tap_BottleCap;

    protected override void Hit(MatchColor color, bool isForced)
    {
        if (isBroken)
            return;
        isBroken = true;
        if (PuzzleController.IsStageClear)
        {
            Go();
            return;
        }
        Container.BlockInfo!.State = BlockState.BottleCapOpen;
        EffectBottleCapMove.Instantiate(this);
        PlaySE(SeID.Match_BottleCap);
        SetActiveSelf(false);
    }

    /// <summary>Its moves are on their way: others may have the cell.</summary>
    public void NotifyEffectEnd()
    {
        Container.BlockInfo!.State = BlockState.Normal;
        Go();
    }

    void Go() => RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
}
