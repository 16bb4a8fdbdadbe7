/*
 * Plays the farewell of a freed statue as a small state machine. Instantiate makes the object,
 * stores its target and enters it in MovingObjects. OnFrame then starts a short rise, waits for
 * rise and bounces to end, and flies it to the goal. The target is counted only on arrival, just
 * before the object destroys itself.
 */
using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A statue that is free at last: jumps for joy, then flies to its goal.</summary>
[Template("Puzzle/Prefabs/Objects/Statue/Statue")]
public sealed class StatueBehaviour : EffectBehaviour
{
    /// <summary>
    /// Seconds for one bounce. The two together take about 0.83 seconds, so they outlast the rise
    /// of 0.38.
    /// </summary>
    const float BounceTime = 5 / 12f;

    /// <summary>How much it grows in each bounce.</summary>
    static readonly float[] Bounces = [1.25f, 0.75f];

    TargetType target;
    float bouncing;

    public static void Instantiate(Obstacle kind, Vector2 position)
    {
        var statue = PuzzleManager.Make<StatueBehaviour>(kind.Template);
        statue.target = kind.Target;
        statue.Begin(position);
        statue.SortingOrderControl.SetSortingOrder(Priority.FLOAT_GIMMICK.Order());
        statue.PuzzleController.MovingObjects.Add(statue);
        statue.PlaySE(SeID.ArtCollect);
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case 0:
                FirstAnimator?.Play("Collect");
                StartMove(Position + new Vector2(0, 0.2f), 0.38f, QuadraticEasingInOut, QuadraticEasingInOut);
                State = 1;
                break;
            // The single & is needed: both calls must run in every frame. With && the bouncing
            // would stand still until the rise was over.
            case 1 when UpdateMove() & Bounce():
                StartMove(PuzzleController.PuzzleTargetManager.GetTargetInfo(target)!.SamplePosition,
                    StaticFunctions.RandomForPCG32(0.6f, 0.8f), AnyCurve(), AnyCurve());
                State = 2;
                break;
            case 2 when UpdateMove():
                PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Position);
                PuzzleController.NotifyCollectTarget(this, target, 1, SeID.GimmickCollected);
                DestroySelf();
                break;
        }
    }

    /// <summary>True once it stands still.</summary>
    bool Bounce()
    {
        // The whole part of the sum picks the bounce and the fraction its progress. At 0.5 the
        // eased value is 0.5 and the sine 1, so the size peaks at 1 + 1.25 = 2.25; from 2 on it
        // stays 1.
        bouncing += Global.DeltaTime / BounceTime;
        var (bounce, part) = ((int)bouncing, bouncing % 1);
        var size = bounce < Bounces.Length ? 1 + Bounces[bounce] * MathF.Sin(part * part * (3 - 2 * part) * MathF.PI) : 1;
        Transform.LocalScale = new Vector3(size, size, 1);
        return bounce >= Bounces.Length;
    }

    static Utilities.Easing.Type AnyCurve() =>
        (Utilities.Easing.Type)StaticFunctions.RandomForPCG32((int)QuadraticEasingIn, (int)QuadraticEasingInOut);
}
