/*
 * Places honey pots from the map layer and turns a hit pot into honey. Hit only starts the
 * opening: it marks the cell as collapsing and sets a timer. When that has run out, OnFrame counts
 * the pot for its goal, has HoneyGimmick pour honey into the cell, and removes the pot.
 */
namespace Tavi.Puzzle;

/// <summary>A pot of honey lies on the board like a piece. It tips over at the first hit, and its honey runs over the cell.</summary>
[Template(HoneyPotObject.Template)]
public sealed class HoneyPotObject : LyingObject
{
    const string Template = "Puzzle/Prefabs/Objects/HoneyPot/HoneyPot";

    /// <summary>As long as its animation.</summary>
    const float OpenTime = 0.5f;

    bool isOpen;

    protected override SeID TapSound => SeID.Tap_HoneyPot;

    public static GimmickInitializer Initializer { get; } = new(MapDataType.HoneyPot, Place);

    static IEnumerator<Wait> Place(PuzzleController board, byte[,] map)
    {
        yield return GimmickInitializer.Load(Template);
        // The map is indexed by row first, then by column.
        foreach (var cell in board.BlockInfoMap)
            if (map[cell.Position.Y, cell.Position.X] != 0)
            {
                var container = board.PuzzleGimmickObjectManager.GetContainer(cell);
                var pot = PuzzleManager.Make<HoneyPotObject>(Template, container.Transform);
                container.AddGimmickObject(pot);
                pot.Initialize(PieceType.HoneyPot);
                cell.IsDontArrange = true;
            }
    }

    protected override void Hit(MatchColor color, bool isForced)
    {
        // Further hits while it tips over would otherwise start the animation and the timer anew.
        if (isOpen)
            return;
        isOpen = true;
        Container.BlockInfo!.State = BlockState.HoneyPotCollapse;
        SetMoving(true);
        Animator.Play("Open");
        SetTimer(OpenTime);
        PlaySE(SeID.Match_HoneyPot);
    }

    public override SeID Tap() => isOpen ? SeID.None : base.Tap();

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!isOpen || DecTimer())
            return;
        var cell = Container.BlockInfo!;
        PuzzleController.CheckCollectTarget(
            Container.Position, PuzzleManager.GetPieceFlyingSprite(PieceType), TargetType.HoneyPot, 1, SeID.PieceCollected);
        // Pour leaves the honey goal as it is, because HoneyGimmick.Initialize has already counted
        // the pot as honey. It also marks the cell as fresh, so that this honey does not run on at
        // once.
        PuzzleController.PuzzleGimmickManager.Find<HoneyGimmick>()!.Pour(cell);
        cell.State = BlockState.Normal;
        SetMoving(false);
        RemoveAndDestroySelf(isCheckMatch: false, isCheckDisappear: false);
    }
}
