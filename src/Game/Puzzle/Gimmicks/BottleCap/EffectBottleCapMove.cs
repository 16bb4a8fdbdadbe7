/*
 * Takes the moves that a cake holds to the move counter and adds them there on landing.
 * Instantiate copies the number out of the cake and reserves the moves at once. OnFrame then steps
 * State from the opening animation through the flight to the fade. Landing works from the copied
 * number, so it does not need the cake any more.
 */
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Carries the moves of a cake to the counter. The stage goes on until they are there.</summary>
[Template(EffectBottleCapMove.Template)]
public sealed class EffectBottleCapMove : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Cake/EffectCakeMove";

    const int Opens = 0, Flies = 1, Fades = 2;

    const float FlightTime = 1, LargestSize = 1.75f;

    [Part("Picture")] readonly SceneObject picture = null!;
    [Part("EffectCoinShine")] readonly SceneObject shine = null!;
    BottleCapObject? cake;
    int moves;

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepStep();
        shine.SetActive(false);
    }

    public static void Instantiate(BottleCapObject cake)
    {
        var flying = PuzzleManager.Make<EffectBottleCapMove>(Template);
        (flying.cake, flying.moves) = (cake, cake.Number);
        flying.Begin(cake.Parent!.Position);
        flying.SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
        flying.SwitchSprite(cake.Number - 1);
        // The reserve rises now and falls by the same number on landing, when MoveCount takes it
        // over: with 10 moves left and a cake of 3, 10 + 3 becomes 13 + 0.
        flying.PuzzleController.MoveCountReserve += cake.Number;
        flying.PuzzleController.MovingObjects.Add(flying);
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case Opens when HasAnimationEnded:
                if (cake.Exists())
                    cake.NotifyEffectEnd();
                StartMove(PuzzleController.MainUI.GetMoveCountPosition(), FlightTime, QuadraticEasingIn, QuadraticEasingOut);
                StartScale(1, LargestSize, FlightTime, Linear);
                State = Flies;
                break;
            // A single | calls both updates each frame; with || a finished scale would skip the
            // move's step.
            case Flies when UpdateScale() | UpdateMove():
                PuzzleController.MoveCountReserve -= moves;
                PuzzleController.MoveCount += moves;
                PuzzleController.UpdateLimitDisplay();
                PuzzleController.MovingObjects.Remove(this);
                picture.SetActive(false);
                shine.SetActive(true);
                State = Fades;
                break;
            case Fades:
                EndWithParticles();
                break;
        }
    }
}
