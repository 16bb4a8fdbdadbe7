using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Carries a collected thing to its goal, and counts there.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/FloatPiece")]
public sealed class TargetBehaviour : FlyingEffect
{
    TargetType targetType;
    int collectCount;
    SeID collectSeID;
    float? seconds;

    /// <param name="seconds">How long it flies; without them a little less or more than others.</param>
    public void Show(Vector2 position, Vector2 destination, Sprite? sprite, TargetType targetType, int collectCount, SeID collectSeID,
        float? seconds = null)
    {
        Begin(position);
        FirstSpriteRenderer?.Sprite = sprite;
        (Destination, this.targetType, this.collectCount, this.collectSeID) = (destination, targetType, collectCount, collectSeID);
        this.seconds = seconds;
    }

    protected override void SetOut() =>
        StartMove(Destination, seconds ?? StaticFunctions.RandomForPCG32(0.6f, 0.8f),
            Any(QuadraticEasingIn, QuadraticEasingInOut), Any(QuadraticEasingIn, QuadraticEasingInOut));

    protected override void Arrive()
    {
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Destination);
        PuzzleController.NotifyCollectTarget(this, targetType, collectCount, collectSeID);
    }
}
