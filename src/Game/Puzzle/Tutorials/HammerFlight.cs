/*
 * Plays the flight frame by frame: marks in the animation start the hammer and report its landing,
 * and Play ends at the landing or at a tap, then destroys the object.
 */
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A hammer that appears in the middle of the picture and flies to its button.</summary>
[Template("Puzzle/Prefabs/UI/uiTutorialHelpItem")]
sealed class HammerFlight : Component
{

    [Part] readonly Animator animator = null!;
    [Part] readonly AnimationEvent marks = null!;
    [Part("Hammer")] readonly UIAnimationObject hammer = null!;

    public static IEnumerable<TutorialStatus> Play(PuzzleController board, Transform button)
    {
        var flight = board.PuzzleManager.Make<HammerFlight>(board.PuzzleObjectParents.UIParent);
        var (sounds, hasLanded) = (board.PuzzleManager.PuzzleSoundManager, false);
        flight.hammer.Position = button.Position;
        flight.marks.AddActions(0, flight.hammer.StartAnimation);
        // Mark 1 is the landing, and its flag is what the loop below polls. When a tap ends that
        // loop first, the object goes without waiting for this mark.
        flight.marks.AddActions(1, () =>
        {
            sounds?.PlaySE(SeID.RB_Landing);
            sounds?.PlaySE(SeID.RewardReceive);
            hasLanded = true;
        });
        flight.animator.SetTrigger("Play");
        sounds?.PlaySE(SeID.Tutorial_Hammer);
        // A tap hurries it along.
        while (!hasLanded && !PuzzleTouchChecker.CheckTouchScreen())
            yield return TutorialStatus.Run;
        flight.Object.Destroy();
    }
}
