/*
 * Checks the extension methods that change position, angles or scale of a Transform, whole or by
 * axis. The first tests fix special cases by hand: untouched axes, ends of interpolation, angles
 * across 360 and parents with a zero scale. The last one finds the methods by reflection, works
 * out from each name what should change, calls it and compares. A new method whose name fits the
 * pattern is therefore tested without further work, provided its parameter names follow the same
 * habits.
 */
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Tavi.Engine;
using Tavi.Framework;

namespace Tavi.Tests.Framework;

public sealed partial class TransformExtensionTests : IDisposable
{
    readonly World world = new();
    readonly Transform it;

    /// <summary>
    /// The world field is set before this body runs, so the object is made with a world in place.
    /// </summary>
    public TransformExtensionTests() => it = new SceneObject("it").Transform;

    public void Dispose() => world.Dispose();

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{expected} != {actual}");

    [Fact]
    public void Single_axes_and_planes_leave_the_rest_alone()
    {
        it.SetPosition(1, 2, 5);
        // The form with two numbers leaves z at 5.
        it.SetPosition(3, 4);
        it.AddPositionX(1);
        Near(new Vector3(4, 4, 5), it.Position);
        it.SetLocalScale(3, 1, 4);
        it.SetLocalScaleY(2);
        Near(new Vector3(3, 2, 4), it.LocalScale);
        // X goes from 4 up to 5, then down to 4.5 in the plane. Z stays 5, as the flat clamp does
        // not touch it.
        it.ClampPositionX(5, 10);
        it.ClampPosition(new Vector2(0, 0), new Vector2(4.5f, 3));
        Near(new Vector3(4.5f, 3, 5), it.Position);
    }

    [Fact]
    public void Interpolation_stops_at_its_ends()
    {
        // Without a stop at t = 1 this would overshoot to (1.5, 3, 4.5).
        it.LerpPosition(new Vector3(1, 2, 3), 1.5f);
        Near(new Vector3(1, 2, 3), it.Position);
        it.LerpPositionX(0, 10, 0.25f);
        Near(new Vector3(2.5f, 2, 3), it.Position);
        // Smooth step is 3t² - 2t³, which gives 0.15625 for t = 0.25.
        it.SmoothStepLocalPositionX(0, 1, 0.25f);
        Near(new Vector3(0.15625f, 2, 3), it.Position);
    }

    [Fact]
    public void Angles_take_the_shorter_way_and_smooth_steps_the_plain_one()
    {
        // The shorter way from 350 to 10 is 20 degrees up, and its middle is left as 360, not
        // wrapped to 0. The smooth step goes 340 degrees down instead and meets 180.
        it.LerpLocalEulerAnglesZ(350, 10, 0.5f);
        Assert.Equal(360, it.LocalAngles.Z);
        it.SmoothStepLocalEulerAnglesZ(350, 10, 0.5f);
        Assert.Equal(180, it.LocalAngles.Z);
    }

    [Fact]
    public void A_world_scale_is_reached_through_the_parents()
    {
        var parent = new SceneObject("parent").Transform;
        // Where the parent's scale is 0, no local scale could reach the target, so the wanted
        // value is taken as it is. On x it is divided: 1 / 2.
        parent.SetLocalScale(2, 0, 0);
        it.SetParent(parent, keepWorld: false);
        it.SetLocalScale(1, 1, 0);
        it.SetWorldScale(1, 1, 1);
        Near(new Vector3(0.5f, 1, 1), it.LocalScale);
    }

    /// <summary>They are many, and differ in a letter.</summary>
    [Fact]
    public void Every_name_does_what_it_says_to_what_it_names()
    {
        // Moved, turned and scaled, the parent makes local and world values differ, so a method
        // that mixes them up is caught. Turning about z alone and scaling evenly keep the world
        // values simple.
        var parent = new SceneObject("parent").Transform;
        (parent.Position, parent.LocalAngles, parent.LocalScale) = (new Vector3(1, 2, 3), new Vector3(0, 0, 40), new Vector3(2));
        it.SetParent(parent, keepWorld: false);
        var tried = 0;
        foreach (var method in typeof(TransformExtension).GetMethods())
        {
            // Skips the methods inherited from object and others whose names do not fit.
            if (Names().Match(method.Name) is not { Success: true } name)
                continue;
            (it.LocalPosition, it.LocalAngles, it.LocalScale) = (new Vector3(4, 5, 6), new Vector3(0, 0, 30), new Vector3(7, 8, 9));
            Func<Vector3> read = name.Groups[2].Value switch
            {
                "Position" => () => it.Position,
                "LocalPosition" => () => it.LocalPosition,
                "EulerAngles" => () => it.WorldAngles,
                "LocalEulerAngles" => () => it.LocalAngles,
                "LocalScale" => () => it.LocalScale,
                _ => () => it.WorldScale
            };
            // The first parameter is the transform itself and is left out.
            var (before, parameters) = (read(), method.GetParameters()[1..]);
            // A name without an axis gives 0 here, not -1, so the loop below asks for the length
            // of the group instead.
            var axis = "XYZ".IndexOf(name.Groups[3].Value, StringComparison.Ordinal);
            // Forms without a from parameter start at the present value.
            var from = parameters.Any(static parameter => parameter.Name == "from") ? new Vector3(2, 3, 4) : before;
            // Each component differs, so a swapped axis shows in the result.
            Vector3 low = new(11, 12, 13), high = new(15, 16, 17);
            // 0.15625 is the smooth step of 0.25. The angles here lie less than 180 degrees apart,
            // so a plain Lerp suits them too.
            var whole = name.Groups[1].Value switch
            {
                "Set" => low,
                "Add" => before + low,
                "Lerp" => Vector3.Lerp(from, high, 0.25f),
                "SmoothStep" => Vector3.Lerp(from, high, 0.15625f),
                _ => Vector3.Clamp(before, low, high)
            };
            var expected = before;
            // Takes over the named axis, or x and y, with z added unless the form is flat. The
            // other components must keep their old value.
            for (var i = 0; i < 3; i++)
                if (name.Groups[3].Length > 0 ? i == axis : i < 2 || !IsFlat(parameters))
                    expected[i] = whole[i];

            // Arguments are chosen by parameter name. A float takes the component its own name
            // says, or else the method's axis: y in SetPositionY gets 12.
            method.Invoke(null, [it, .. parameters.Select(parameter => Fit(parameter.ParameterType, parameter.Name switch
            {
                "t" => new Vector3(0.25f),
                "from" => from,
                "to" or "max" => high,
                _ => low
            }, parameter.Name is "x" or "y" or "z" ? "xyz".IndexOf(parameter.Name, StringComparison.Ordinal) : Math.Max(axis, 0)))]);
            Assert.True(Vector3.Distance(expected, read()) < 1e-3f, $"{method}: {read()}, not {expected}");
            tried++;
        }
        // Without this the test would pass even if the pattern matched no method.
        Assert.NotEqual(0, tried);

        // A single-axis form may also end in y, but the loop does not ask here for those.
        static bool IsFlat(ParameterInfo[] all) => all[0].ParameterType == typeof(Vector2) || all[^1].Name == "y";

        static object Fit(Type type, Vector3 value, int axis) =>
            type == typeof(float) ? value[axis] : type == typeof(Vector2) ? new Vector2(value.X, value.Y) : value;
    }

    /// <summary>
    /// The groups are the operation, the property and the optional axis, which the test reads by
    /// number.
    /// </summary>
    [GeneratedRegex("^(Set|Add|Lerp|SmoothStep|Clamp)(Position|LocalPosition|EulerAngles|LocalEulerAngles|LocalScale|WorldScale)([XYZ]?)$")]
    private static partial Regex Names();
}
