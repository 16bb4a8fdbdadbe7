/*
 * Checks two separate sets of curves and the helpers that move numbers, positions and colours
 * along them. Easing.Get takes time, duration, start and end, while Moving.Function takes time,
 * start, change and duration, so the same path from 3 to 7 is written "3, 7" for one and "3, 4"
 * for the other. The helpers are driven by frames, and their tests count steps and callbacks.
 */
using System.Numerics;
using Tavi.Common;
using Tavi.Engine;
using Tavi.Framework;
using Tavi.Utilities;
using Easing = Tavi.Common.Easing;
using Moving = Tavi.Utilities.Easing;

namespace Tavi.Tests.Framework;

public class EasingTests : GameTest
{
    [Fact]
    public void Every_curve_leads_from_its_start_to_its_end()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(3, Easing.Get(ease, 0, 2, 3, 7, 1), 1e-4f);
            // Time 5 of 2 stays at the end, and a duration of 0, as in the next line, gives the
            // end without a division by zero.
            Assert.Equal(7, Easing.Get(ease, 5, 2, 3, 7, 1), 1e-4f);
            Assert.Equal(7, Easing.Get(ease, 1, 0, 3, 7, 1));
        }
        // The exponential curves are left out because they miss their ends: the first one begins
        // at 2^-10 of the way, as a test below pins down.
        foreach (var type in Enum.GetValues<Moving.Type>()
            .Where(t => t is < Moving.Type.ExponentialEasingIn or > Moving.Type.ExponentialEasingInOut))
        {
            Assert.Equal(3, Moving.Function(type, 0, 3, 4, 2), 1e-4f);
            Assert.Equal(7, Moving.Function(type, 2, 3, 4, 2), 1e-4f);
        }
        // A number outside the enum gives 0, neither the end value nor an exception.
        Assert.Equal(0, Easing.Get((Ease)28, 1, 1, 5, 6, 1));
        Assert.Equal(0, Moving.Function((Moving.Type)28, 1, 5, 1, 1));
    }

    [Fact]
    public void Curves_make_no_objects()
    {
        var all = Enum.GetValues<Ease>();
        var before = 0L;
        // The first round may allocate while code is compiled and types are set up. Only the
        // second counts, because before is read anew at its start.
        for (var time = 0; time < 2; time++)
        {
            before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var ease in all)
                _ = Easing.Get(ease, 0.3f, 1, 0, 1, 1) + Moving.Function((Moving.Type)ease, 0.3f, 0, 1, 1);
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>A quarter of the way in time, worked out by hand.</summary>
    [Theory]
    [InlineData(Ease.InQuad, 0.0625f)]
    [InlineData(Ease.OutCubic, 0.578125f)]
    [InlineData(Ease.InOutQuart, 0.03125f)]
    [InlineData(Ease.OutSine, 0.38268343f)]
    [InlineData(Ease.OutExp, 0.8232233f)]
    [InlineData(Ease.OutCirc, 0.6614378f)]
    [InlineData(Ease.InBack, -0.03125f)]
    [InlineData(Ease.InOutBack, -0.0328125f)]
    [InlineData(Ease.OutBounce, 0.47265625f)]
    public void Curves_have_their_shape(Ease ease, float expected) => Assert.Equal(expected, Easing.Get(ease, 0.25f, 1, 0, 1, 1), 1e-4f);

    /// <summary>
    /// BackEasingOut goes by the usual overshoot of 1.70158: 1 - 2.70158 * 0.421875 + 1.70158 *
    /// 0.5625 is about 0.8174.
    /// </summary>
    [Theory]
    [InlineData(Moving.Type.ExponentialEasingIn, 0, 0.0009765625f)]
    [InlineData(Moving.Type.BackEasingOut, 0.25f, 0.8174097f)]
    [InlineData(Moving.Type.ElasticEasingOut, 0.25f, 0.9116117f)]
    public void The_puzzles_curves_have_their_own_ends_and_overshoot(Moving.Type type, float t, float expected) =>
        Assert.Equal(expected, Moving.Function(type, t, 0, 1, 1), 1e-4f);

    [Fact]
    public void Moving_values_arrive_exactly_and_stay()
    {
        var number = new EasingFloat();
        number.Initialize(1, 5, 0.2f, Moving.Type.QuadraticEasingIn);
        var place = new EasingVector();
        // Two cells of a board three wide.
        place.Initialize(new Vector2(-0.5800001f, 0), new Vector2(0.5f, 4), 0.2f, Moving.Type.Linear, Moving.Type.QuadraticEasingIn);
        var steps = 0;
        for (var arrived = false; !arrived; steps++)
        {
            Run(1, 0.05f);
            arrived = number.Run();
            place.Run();
        }
        Assert.Equal((4, 5f, new Vector2(0.5f, 4)), (steps, number.NowValue, place.NowPos));
        Assert.True(number.Run());
    }

    [Fact]
    public void A_colour_change_ends_on_its_target_and_a_new_one_replaces_it()
    {
        var colors = new List<Color>();
        var ended = 0;
        var lerp = new ColorLerp();
        lerp.SetCallback(colors.Add);
        lerp.SetColor(1, Color.Black, Color.White, callbackFinish: () => ended++);
        // This replaces the change begun above, whose end is never reported. ColorMask.A leaves
        // the alpha alone: it stays at 1, so the colour ends on White and not on a transparent
        // white.
        lerp.SetColor(0.05f, Color.Black, new Color(1, 1, 1, 0), ColorLerp.ColorMask.A, () => ended++, Ease.OutBack);
        Assert.True(lerp.IsLerp());
        Run(10);
        Assert.Equal((Color.White, 1, false), (colors[^1], ended, lerp.IsLerp()));
        colors.Clear();
        // With no duration the colour and the end are both reported inside the call, without a
        // frame.
        lerp.SetColor(0, Color.Black, Color.White, callbackFinish: () => ended++);
        Assert.Equal((1, 2, false), (colors.Count, ended, lerp.IsLerp()));
    }
}
