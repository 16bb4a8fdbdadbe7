using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Base of the screens over the board, each on a canvas of its own at its place in the drawing order.</summary>
public abstract class PuzzleScreenBehaviour : PuzzleBehaviour
{
    protected virtual Priority Priority => Priority.SUB_UI;

    protected override void OnCreate()
    {
        base.OnCreate();
        Transform.SetParent(PuzzleController.PuzzleObjectParents.UIParent);
        Object.Get<Canvas>()?.Order = Priority.Order();
    }

    /// <summary>Where an element of the canvas stands in the world, for what flies there.</summary>
    protected static Vector2 PlaceOf(Transform element) => element.Position.AsVector2();
}
