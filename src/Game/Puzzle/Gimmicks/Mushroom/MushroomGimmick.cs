/*
 * Holds the list of pizzas and decides when they leave together. Initialize fills the list, and
 * the BeforePieceDrop callback then polls it through Update. Once all are ready, Update blocks the
 * board and tells each to disappear; when all are gone, it empties their cells and lifts the
 * block.
 */
namespace Tavi.Puzzle;

/// <summary>Clears all pizzas away at once, when the last one has been eaten and the board is still.</summary>
public sealed class MushroomGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    readonly List<MushroomObject> mushrooms = [];

    public override string[] Templates => [MushroomObject.Template, EffectPizzeParticle.Template];

    /// <summary>1 for a whole one, 2 for one that is eaten already.</summary>
    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, value) in CellsOf(map))
        {
            var mushroom = Lay<MushroomObject>(cell, MushroomObject.Template);
            mushroom.Initialize(isEaten: value > 1);
            mushrooms.Add(mushroom);
            cell.IsDontArrange = true;
        }
        // A layer without pizzas leaves this false.
        IsInitialized = mushrooms.Count > 0;
    }

    public override void RegisterCallbacks() => PuzzleGimmickManager.BeforePieceDrop.Add(this, (PuzzleController _) =>
    {
        if (mushrooms.Count > 0 && !ExistHighPriorityActive)
            Update();
    });

    void Update()
    {
        // A pizza still counts as ready while it leaves, so IsActive must be set here to keep the
        // clearing from starting again.
        if (!IsActive && mushrooms.TrueForAll(static m => m.IsReady) && !PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.Moving))
        {
            IsActive = true;
            Hold(PuzzleFlag.Type.Moving);
            Hold(PuzzleFlag.Type.DisableTouch);
            PlaySE(SeID.Disappear_Mushroom);
            mushrooms.ForEach(static m => m.RequestDisappear());
        }
        else if (IsActive && mushrooms.TrueForAll(static m => m.IsDisappeared))
        {
            foreach (var mushroom in mushrooms)
                mushroom.Parent?.BlockInfo?.DestroyGimmick();
            // With the list empty the callback no longer calls Update, so the clearing happens
            // once per Initialize.
            mushrooms.Clear();
            Release(PuzzleFlag.Type.DisableTouch);
            Release(PuzzleFlag.Type.Moving);
            IsActive = false;
        }
    }
}
