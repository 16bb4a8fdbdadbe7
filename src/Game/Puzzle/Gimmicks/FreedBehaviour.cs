/*
 * Shows a freed thing leaving the board and counts it for the stage's goal when it lands. OnFrame
 * starts a short hop with bounces, holds until the hop, the bounces and the expected flight are
 * all ready, then flies to the goal's place and reports there. The goal also decides the manner of
 * the hop and the bounces.
 */
using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Something that is free at last: jumps for joy, then flies to its goal.</summary>
[Template("Puzzle/Prefabs/Objects/Statue/Statue", JamJarObject.Template)]
public sealed class FreedBehaviour : EffectBehaviour
{
    const int Begins = 0, Rejoices = 1, Flies = 2;

    /// <summary>
    /// Equals the statue's two bounces of 5/12 s. A jar's two take 1 s, so there the bounces last
    /// longer than this.
    /// </summary>
    const float FlightExpectedAfter = 5 / 6f;

    /// <param name="Bounces">How much it grows in each.</param>
    /// <param name="Time">Of a bounce.</param>
    readonly record struct Joy(float[] Bounces, float Time, Vector2 Rise);

    static readonly Joy Statue = new([1.25f, 0.75f], 5 / 12f, new Vector2(0, 0.2f)), Jar = new([0.75f, 0.75f], 0.5f, new Vector2(0.1f));

    Joy Manner => target == TargetType.JamJar ? Jar : Statue;

    TargetType target;
    float bouncing;

    /// <param name="template">Of the thing itself; it has an animation "Collect".</param>
    /// <param name="target">The goal, which holds a place for it.</param>
    public static void Instantiate(string template, TargetType target, Vector2 position, int variation = 0)
    {
        var freed = PuzzleManager.Make<FreedBehaviour>(template);
        freed.target = target;
        freed.Begin(position);
        freed.SwitchSprite(variation);
        freed.SortingOrderControl.SetSortingOrder(Priority.FLOAT_GIMMICK.Order());
        freed.SetMoving(true);
        freed.PlaySE(SeID.ArtCollect);
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case Begins:
                FirstAnimator?.Play("Collect");
                StartMove(Position + Manner.Rise, 0.38f, QuadraticEasingInOut, QuadraticEasingInOut);
                ExpectFlight(FlightExpectedAfter + HalfAFrame);
                State = Rejoices;
                break;
            // UpdateMove and Bounce must both run in each frame, hence & and not &&; otherwise the
            // bounces would stand still until the hop was over.
            case Rejoices when ExpectedFlight is var flight && UpdateMove() & Bounce() && flight is { } way:
                StartMove(PuzzleController.PuzzleTargetManager.GetTargetInfo(target)!.SamplePosition, way);
                State = Flies;
                break;
            case Flies when UpdateMove():
                PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Position);
                PuzzleController.NotifyCollectTarget(this, target, 1, SeID.GimmickCollected);
                DestroySelf();
                break;
        }
    }

    /// <summary>True once it stands still.</summary>
    bool Bounce()
    {
        var bounces = Manner.Bounces;
        bouncing += Global.DeltaTime / Manner.Time;
        // The whole part is the number of the bounce, the rest how far it has got: 1.5 is the
        // middle of the second.
        var (bounce, part) = ((int)bouncing, bouncing % 1);
        // Goes from 1 up and back to 1: for a bounce of 1.25 the middle, part 0.5, gives sin(pi /
        // 2) = 1 and a size of 2.25. After the last bounce the size is exactly 1.
        var size = bounce < bounces.Length ? 1 + bounces[bounce] * MathF.Sin(part * part * (3 - 2 * part) * MathF.PI) : 1;
        Transform.LocalScale = new Vector3(size, size, 1);
        return bounce >= bounces.Length;
    }
}
