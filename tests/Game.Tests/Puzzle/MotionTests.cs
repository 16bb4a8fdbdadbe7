/*
 * Moves a LineMover and a BezierCurve frame by frame and compares their places with values worked
 * out by hand. Run advances the game by a frame, so it must come before each update of the mover
 * or the curve.
 */
using System.Numerics;
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>The ways on which things fly over the board.</summary>
public sealed class MotionTests : GameTest
{
    [Fact]
    public void A_point_follows_its_lines_at_one_speed_and_stops_at_the_end()
    {
        var mover = new LineMover();
        foreach (var corner in (Vector3[])[new(0, 0, 0), new(3, 0, 0), new(3, 1, 0)])
            mover.AddPoint(corner);
        mover.Start(2);
        // Added after the start, so it must not lengthen the way.
        mover.AddPoint(new Vector3(9, 9, 0));
        // At speed 2, 60 frames cover 2 units. The next 36 cover 1.2: one to the corner and 0.2
        // upwards. The last 30 would cover 1, but only 0.8 is left.
        foreach (var (frames, x, y) in ((int, float, float)[])[(60, 2, 0), (36, 3, 0.2f), (30, 3, 1)])
        {
            for (var i = 0; i < frames; i++)
            {
                Run();
                mover.Update();
            }
            Assert.Equal(0, Vector3.Distance(new Vector3(x, y, 0), mover.Position), 0.001f);
        }
        Assert.False(mover.IsEnable);
    }

    [Fact]
    public void A_curve_bends_towards_its_control_points_and_arrives()
    {
        var curve = new BezierCurve();
        curve.Initialize(Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One, 1);
        var (places, frames) = (new List<Vector2>(), 0);
        do
        {
            Run();
            frames++;
            places.Add(curve.NowPos);
        } while (!curve.Run());
        Assert.InRange(frames, 60, 61);
        // Places are noted before each step, so index 30 is half-way: x = (3 + 1) / 8 and y = (3 +
        // 3) / 8.
        Assert.Equal(0, Vector2.Distance(new Vector2(0.5f, 0.75f), places[30]), 0.001f);
        Assert.Equal(Vector2.UnitX, curve.NowPos);
    }
}
