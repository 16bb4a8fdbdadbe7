using System.Numerics;
using Tavi.Utilities;

namespace Tavi.Puzzle;

/// <summary>Slides an element of a screen to a place within its parent.</summary>
public sealed class PuzzleScreenBehaviourSub : Component
{
    readonly EasingVector move = new();

    /// <summary>On its way.</summary>
    public bool IsMoving { get; private set; }

    public void RequestMove(Vector2 destination, float time, Easing.Type easingType)
    {
        move.Initialize(Transform.LocalPosition.AsVector2(), destination, time, easingType, easingType);
        IsMoving = true;
    }

    protected override void OnFrame()
    {
        if (!IsMoving)
            return;
        IsMoving = !move.Run();
        Transform.LocalPosition = new Vector3(move.NowPos, 0);
    }
}
