using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Carries a collected thing to its goal, and counts there.</summary>
public sealed class TargetBehaviour : EffectBehaviour
{
    Vector2 destination;
    TargetType targetType;
    int collectCount;
    SeID collectSeID;

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
    }

    public void Show(Vector2 position, Vector2 destination, Sprite? sprite, TargetType targetType, int collectCount, SeID collectSeID)
    {
        Begin(position);
        FirstSpriteRenderer?.Sprite = sprite;
        (this.destination, this.targetType, this.collectCount, this.collectSeID) = (destination, targetType, collectCount, collectSeID);
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case 0:
                StartFlight(destination, StaticFunctions.RandomForPCG32(0.6f, 0.8f), QuadraticEasingIn, QuadraticEasingInOut);
                break;
            case 1 when UpdateMove():
                PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(destination);
                PuzzleController.NotifyCollectTarget(this, targetType, collectCount, collectSeID);
                EndFlight();
                break;
            case 2:
                EndWithParticles();
                break;
        }
    }
}
