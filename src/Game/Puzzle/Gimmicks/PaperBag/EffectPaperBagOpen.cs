/*
 * Shows a bag bursting and times what follows from it. Instantiate places the effect over the cell
 * and prepares a collected bag that waits to fly. A mark in the animation calls Burst, which
 * releases that flight, counts the bag and has it unpack. When the animation has ended, OnFrame
 * frees the cell for matching and lets the particles run out.
 */
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A paper bag swells and bursts.</summary>
[Template(EffectPaperBagOpen.Template)]
public sealed class EffectPaperBagOpen : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/PaperBag/PaperBag";

    const int Swells = 0, Fades = 1;

    const float FlightTime = 0.45f;

    [Part] readonly AnimationEvent marks = null!;
    PaperBagObject bag = null!;
    BlockInfo cell = null!;
    TargetBehaviour? flying;

    public static void Instantiate(PaperBagObject bag, BlockInfo cell)
    {
        var effect = PuzzleManager.Make<EffectPaperBagOpen>(Template);
        (effect.bag, effect.cell) = (bag, cell);
        effect.Begin(effect.PuzzleController.CalcBlockWorldPosition(cell.Position));
        // It belongs to the board: where that is hidden for the result, nothing comes out any more.
        effect.Transform.SetParent(effect.PuzzleController.PuzzleObjectParents.PieceParent);
        // Bag types follow one another by colour, so the distance from the red one is the sprite
        // index.
        effect.SwitchSprite(bag.PieceType - PieceType.PaperBag_Red);
        effect.SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
        effect.SetMoving(true);
        effect.flying = effect.PuzzleController.ShowCollected(effect.Position, TargetType.PaperBag, FlightTime, waits: true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepStep();
        marks.AddActions(0, Burst);
    }

    void Burst()
    {
        PlaySE(SeID.Match_PaperBag);
        flying?.Appear();
        // The bag may have been destroyed since the effect began. Then it is neither counted nor
        // unpacked, though the flight has already appeared.
        if (!bag.Exists())
            return;
        PuzzleController.NotifyCollectTarget(null, TargetType.PaperBag, 1, SeID.GimmickCollected);
        bag.Unpack();
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case Swells when HasAnimationEnded:
                // The content has lain here since the burst, but the cell stayed in PaperBagOpen.
                // Only now is it normal again and registered for the match check.
                cell.State = BlockState.Normal;
                PuzzleController.RegisterMatchCheckBlockInfo(cell);
                SetMoving(false);
                State = Fades;
                break;
            case Fades:
                EndWithParticles();
                break;
        }
    }
}
