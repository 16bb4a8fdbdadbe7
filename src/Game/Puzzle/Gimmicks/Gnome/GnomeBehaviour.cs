/*
 * Shows one gnome from burial to goal. GnomeGimmick creates it through Instantiate, which places
 * and turns it over its cells, and calls Collect once it is free. From then on OnFrame steps State
 * through Rises, Performs and Flies: it prepares the easings, lets Perform run them each frame,
 * and then flies and shrinks the picture to the goal. Arrival notifies the goal and destroys the
 * object.
 */
using System.Numerics;
using Tavi.Utilities;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The picture of a gnome: lies under the lawn, and once it is free shakes off the earth, bounces and flies to its goal.</summary>
[Template(GnomeBehaviour.Template)]
public sealed class GnomeBehaviour : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Gnome/Gnome";

    const int Rises = 1, Performs = 2, Flies = 3;

    const float PictureScale = 0.25f, MOVE_TIME = 0.38f, TurnTime = 0.5f, BounceTime = 0.5f;

    /// <summary>The part of its size with which each size arrives at the goal.</summary>
    static readonly float[] CollectReduceRate = [0.4f, 0.2f, 0.135f, 0.1f];

    /// <summary>How high it bounces.</summary>
    static readonly float[] Bounces = [1, 0.5f];

    readonly EasingFloat turning = new(), bouncing = new();
    [Part("Sprite_Gnome1")] readonly SpriteRenderer found = null!;
    float size, angle;
    int sizeNumber, bounce;

    protected override void OnCreate()
    {
        base.OnCreate();
        Transform.SetParent(PuzzleController.PuzzleObjectParents.OtherParent);
        found.Enabled = false;
    }

    /// <param name="blockPosition">Its upper left cell.</param>
    public static GnomeBehaviour Instantiate(GnomeType type, BlockPosition blockPosition)
    {
        var gnome = PuzzleManager.Make<GnomeBehaviour>(Template);
        var board = gnome.PuzzleController;
        (gnome.sizeNumber, gnome.size) = (type.Size, type.Size + 1);
        gnome.angle = type.Turns * 90;
        // The middle between the first and the last cell: a gnome 2 wide and 3 high lies halfway
        // between offsets (0, 0) and (1, 2).
        gnome.Begin(
            (board.CalcBlockWorldPosition(blockPosition)
                + board.CalcBlockWorldPosition(blockPosition + new BlockPosition(type.Width - 1, type.Height - 1))) / 2,
            PictureScale * gnome.size);
        gnome.Transform.LocalAngles = new Vector3(0, 0, gnome.angle);
        gnome.SortingOrderControl.SetSortingOrder(Priority.GNOME.Order());
        return gnome;
    }

    /// <summary>It is free. Where no goal asks for gnomes it just goes.</summary>
    public void Collect()
    {
        if (PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.Gnome) is null)
        {
            DestroySelf();
            return;
        }
        // Registered with the board as moving from here on, before the first step has run.
        PuzzleController.MovingObjects.Add(this);
        State = Rises;
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case Rises:
                SortingOrderControl.SetSortingOrder(Priority.FLOAT_GIMMICK.Order());
                (found.Enabled, found.Color) = (true, found.Color.WithAlpha(0));
                StartMove(Position + new Vector2(0.1f), MOVE_TIME, QuadraticEasingInOut, QuadraticEasingInOut);
                StartAlpha(1, 0, MOVE_TIME, QuadraticEasingInOut);
                // The shorter way round.
                angle = angle > 180 ? angle - 360 : angle;
                // Runs from 1 to 0 as a factor on the angle, so it ends upright; the easing swings
                // a little past that on the way.
                turning.Initialize(1, 0, TurnTime, BackEasingOut);
                bouncing.Initialize(0, 1, BounceTime, QuadraticEasingInOut);
                // The two bounces take 1 second, longer than the turn or the rise, so they decide
                // when the flight can begin.
                ExpectFlight(Bounces.Length * BounceTime - HalfAFrame);
                State = Performs;
                break;
            // The order matters: the flight is read before Perform, and Perform runs every frame
            // even if there is no flight yet. Only the last test waits for one.
            case Performs when ExpectedFlight is var flight && Perform() && flight is { } way:
                FirstSpriteRenderer?.Enabled = false;
                PlaySE(SeID.ArtCollect);
                // Collect has made sure that this goal exists.
                var goal = PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.Gnome)!.SamplePosition;
                StartMove(goal, way);
                StartScale(PictureScale * size, PictureScale * size * CollectReduceRate[sizeNumber], way.Time, Linear);
                State = Flies;
                break;
            // The single bar updates both every frame; a double one would skip the scale whenever
            // the move had ended. Whichever ends first ends the flight.
            case Flies when UpdateMove() | UpdateScale():
                PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Position);
                PuzzleController.NotifyCollectTarget(this, TargetType.Gnome, 1, SeID.GimmickCollected);
                DestroySelf();
                break;
        }
    }

    /// <summary>Turns upright, bounces twice and shows its colours. True once all of that is over.</summary>
    bool Perform()
    {
        // A single ampersand, so that the fade advances while the move is still under way.
        var hasRisen = UpdateMove() & UpdateAlpha();
        // Fades in as the buried picture fades out: at an Alpha of 0.3 this one stands at 0.7.
        found.Color = found.Color.WithAlpha(1 - Alpha);
        var hasTurned = turning.Run();
        Transform.LocalAngles = new Vector3(0, 0, angle * turning.NowValue);
        if (bounce < Bounces.Length)
        {
            var hasLanded = bouncing.Run();
            // The sine rises from 0 to 1 and falls back. At size 1 the first bounce swells the
            // scale from 0.25 to 0.5, the second to 0.375.
            Transform.LocalScale = new Vector3(PictureScale * (size + Bounces[bounce] * MathF.Sin(bouncing.NowValue * MathF.PI)));
            if (hasLanded)
            {
                bounce++;
                bouncing.Initialize(0, 1, BounceTime, QuadraticEasingInOut);
            }
        }
        // Stays true if called again, as the bounce block is skipped once both are done.
        return hasRisen && hasTurned && bounce == Bounces.Length;
    }
}
