using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A firefly on its way to the goal: each takes a way of its own.</summary>
[Template(FireFlyBehaviour.Template)]
public sealed class FireFlyBehaviour : FlyingEffect
{
    public const string Template = "Puzzle/Prefabs/Effect/EffectFireFly";

    const float FlightTime = 1.425f;

    static readonly Utilities.Easing.Type[] Ways =
    [
        QuadraticEasingIn, QuadraticEasingOut, CubicEasingIn, CubicEasingOut, QuarticEasingIn, QuarticEasingOut, QuinticEasingIn,
        QuinticEasingOut, SinusoidalEasingIn, SinusoidalEasingOut
    ];

    /// <param name="number">Which of those in the jar: each has a light of its own.</param>
    public static void Instantiate(Vector2 position, int number)
    {
        var fireFly = PuzzleManager.Make<FireFlyBehaviour>(Template);
        fireFly.SwitchSprite(number - 1);
        fireFly.Begin(position);
        fireFly.Destination = fireFly.PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.FireFly)!.SamplePosition;
        fireFly.SetMoving(true);
    }

    protected override void SetOut() => StartMove(Destination, FlightTime, AnyWay(), AnyWay());

    static Utilities.Easing.Type AnyWay() => Ways[Framework.StaticFunctions.RandomForPCG32(0, Ways.Length)];

    protected override void Arrive()
    {
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Destination);
        PuzzleController.NotifyCollectTarget(this, TargetType.FireFly, 1, SeID.GimmickCollected);
    }
}
