/*
 * Checks particle systems by what they draw. Emit sets up a system while its object is inactive
 * and then wakes it, Run moves the world on, and Draw sorts and paints the renderers and returns
 * the vertices, four to a particle. From these the tests read how many particles there are, where
 * they stand and how they look. The painter and the list of renderers are shared by the helpers of
 * a test, so each call to Draw replaces the picture before it.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class ParticleTests : WorldTest
{
    static readonly Sprite Dot = Sprite.Of(new Texture("Dot", 10, 10));

    readonly Painter painter = new();
    readonly List<Renderer> drawn = [];

    /// <summary>Particles that stay where and as they begin, unless told otherwise.</summary>
    ParticleSystem Emit(Action<ParticleSystem> set, Transform? parent = null)
    {
        var thing = new SceneObject("Sparks", parent);
        // Inactive while it is being set up, so that the system does not start with values that
        // set has yet to change.
        thing.SetActive(false);
        var sparks = thing.Add<ParticleSystem>();
        (sparks.Sprite, sparks.Speed, sparks.Size, sparks.Life) = (Dot, Vector2.Zero, Vector2.One, new Vector2(1));
        (sparks.Grows, sparks.Fades) = (new Curve(new CurveKey(0, 1)), new Curve(new CurveKey(0, 1)));
        set(sparks);
        // Waking the object starts the system, unless PlaysOnActivation has been turned off.
        thing.SetActive(true);
        return sparks;
    }

    /// <summary>The corners of all particles, four each.</summary>
    Vertex[] Draw()
    {
        World.Renderers.Sort(uint.MaxValue, drawn);
        painter.Begin();
        painter.Paint(drawn);
        return [.. painter.Vertices];
    }

    /// <summary>
    /// Draws anew at each call, so it also replaces the painter's vertices and batches.
    /// </summary>
    int Count => Draw().Length / 4;

    /// <summary>
    /// Corners 0 and 2 lie opposite each other, so the middle between them is the centre even when
    /// the particle is stretched.
    /// </summary>
    static Vector2 Centre(Vertex[] corners) =>
        new((corners[0].Position.X + corners[2].Position.X) / 2, (corners[0].Position.Y + corners[2].Position.Y) / 2);

    [Fact]
    public void A_system_is_alive_from_its_first_moment_until_the_last_particle_below_it_is_gone()
    {
        var sparks = Emit(s => (s.Delay, s.Burst, s.Duration) = (0.5f, 3, 0.1f));
        var smoke = Emit(s => (s.Rate, s.Loops, s.PlaysOnActivation) = (30, true, false), sparks.Transform);
        // Sparks counts as alive during its delay, when it has no particle yet.
        Assert.Equal((true, false), (sparks.IsAlive, smoke.IsAlive));

        sparks.Play(withChildren: true);
        Assert.True(smoke.IsAlive);
        Run(60);
        // With frames of 1/60 second this is one second in: about 30 from smoke and the 3 of the
        // burst, which came at 0.5 and live until 1.5.
        Assert.InRange(Count, 31, 34);

        sparks.Stop(withChildren: true);
        Run(40);
        // At about 1.67 seconds the burst is gone, but smoke's last particles, born just before
        // the stop at 1 second, live until 2. IsAnyAlive looks below the object as well, IsAlive
        // does not.
        Assert.Equal((false, true), (sparks.IsAlive, ParticleSystem.IsAnyAlive(sparks.Object)));
        Run(25);
        Assert.Equal((false, 0), (ParticleSystem.IsAnyAlive(sparks.Object), Count));
    }

    [Fact]
    public void Hiding_the_object_clears_it_and_switching_off_the_component_only_halts_it()
    {
        var sparks = Emit(s => (s.Burst, s.Duration) = (5, 0.1f));
        Run(30);
        sparks.Enabled = false;
        Run(60);
        Assert.Equal((false, 0), (sparks.IsAlive, Count));
        sparks.Enabled = true;
        // The particles were half a second old when halted and have not aged since. The next 35
        // frames take them past their life of one second.
        Assert.Equal((true, 5), (sparks.IsAlive, Count));
        Run(35);
        Assert.False(sparks.IsAlive);

        sparks.Object.SetActive(false);
        // Play on a hidden object has no effect at once; the system starts when the object is
        // shown, with its burst coming in the frame after.
        sparks.Play();
        Assert.False(sparks.IsAlive);
        sparks.Object.SetActive(true);
        Assert.Equal((true, 0), (sparks.IsAlive, Count));
        Run();
        Assert.Equal(5, Count);
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(1 / 144f)]
    [InlineData(0.066f)]
    public void As_many_particles_come_at_any_frame_rate(float frame)
    {
        Emit(s => (s.Rate, s.Burst, s.Duration, s.Life) = (100, 7, 0.5f, new Vector2(9)));
        Run((int)(1 / frame), frame);
        // 100 a second for half a second plus the burst of 7 makes 57; one fewer is allowed for
        // rounding. A life of 9 seconds keeps any from dying before the count.
        Assert.InRange(Count, 56, 57);

        // Removes the first system, whose particles would otherwise still be counted.
        World.ActiveScene.Roots[0].DestroyNow();
        Emit(s => (s.Burst, s.Loops, s.Duration, s.Life) = (1, true, 0.25f, new Vector2(9)));
        Run((int)(3.2f / frame), frame);
        // One burst at the start and one for each round of 0.25 seconds finished: 3.2 / 0.25 is
        // 12.8, so 1 + 12.
        Assert.Equal(13, Count);
    }

    [Theory]
    [InlineData(ParticleShape.Box, 4, 2)]
    [InlineData(ParticleShape.Box, 4, 0)]
    [InlineData(ParticleShape.Ellipse, 4, 2)]
    [InlineData(ParticleShape.Frame, 4, 2)]
    [InlineData(ParticleShape.Frame, 0, 2)]
    [InlineData(ParticleShape.Frame, 0, 0)]
    public void Particles_begin_in_their_shape_and_fill_it(ParticleShape shape, float width, float height)
    {
        // 400 particles are enough for some to come close to every edge. Areas without width or
        // height must work too, as a line or a single point.
        Emit(s => (s.Burst, s.Shape, s.Area) = (400, shape, new Vector2(width, height)));
        Run();
        var half = new Vector2(width, height) / 2;
        var places = Draw().Chunk(4).Select(Centre).ToList();

        Assert.All(places, place => Assert.True(shape switch
        {
            ParticleShape.Ellipse => (place / half).Length() <= 1.001f,
            ParticleShape.Frame => MathF.Abs(MathF.Abs(place.X) - half.X) < 0.001f || MathF.Abs(MathF.Abs(place.Y) - half.Y) < 0.001f,
            _ => MathF.Abs(place.X) <= half.X + 0.001f && MathF.Abs(place.Y) <= half.Y + 0.001f
        }, $"{place}"));
        // Looks in all four directions for the particle farthest out. For 4 by 2 these must come
        // within 0.15 of 2 to the sides and of 1 up and down, so a shape filled in one half alone
        // would fail.
        foreach (var way in new[] { Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY })
            Assert.Equal(Vector2.Dot(half, Vector2.Abs(way)), places.Max(place => Vector2.Dot(place, way)), 0.15f);
    }

    [Fact]
    public void A_particle_changes_its_picture_colour_and_length_over_its_life()
    {
        var other = Sprite.Of(new Texture("Other", 10, 10));
        Emit(s =>
        {
            (s.Burst, s.Frames, s.Shades) = (1, [Dot, other], [Color.White, new Color(1, 0, 0, 1)]);
            (s.Speed, s.Spread, s.Aims, s.Stretch) = (new Vector2(2), 0, true, 0.5f);
        });
        Run();
        var young = Draw();
        Assert.Equal((uint.MaxValue, Dot.Texture), (young[0].Color, painter.Batches[0].Texture));
        // It flies up at 2 units a second: twice as long as wide.
        Assert.Equal((1, 2),
            (young.Max(c => c.Position.X) - young.Min(c => c.Position.X), young.Max(c => c.Position.Y) - young.Min(c => c.Position.Y)));

        Run(54);
        var old = Draw();
        Assert.Equal(other.Texture, painter.Batches[0].Texture);
        // Red is the lowest byte and green the next. About nine tenths of the way from white to
        // red, green has fallen from 255 to roughly 25 while red stays full.
        Assert.InRange(old[0].Color >> 8 & 255, 20u, 30u);
        Assert.Equal(255u, old[0].Color & 255);
    }

    [Fact]
    public void With_a_seed_it_looks_the_same_each_time_and_it_can_begin_full()
    {
        var rain = Emit(s =>
            (s.Rate, s.Loops, s.BeginsFull, s.Seed, s.Area, s.Speed) = (50, true, true, 7, new Vector2(10), new Vector2(1, 2)));
        Run();
        var first = Draw();
        // 50 a second with a life of one second means about 50 at any time. Without BeginsFull
        // there would be hardly any after a single frame.
        Assert.InRange(first.Length / 4, 45, 55);

        rain.Object.SetActive(false);
        rain.Object.SetActive(true);
        Run();
        Assert.Equal(first, Draw());
    }

    [Fact]
    public void Three_hundred_particles_allocate_nothing()
    {
        var sparks = Emit(s =>
            (s.Rate, s.Loops, s.Speed, s.BeginsFull, s.Shades) = (300, true, new Vector2(1, 3), true, [Color.White, Color.White]));
        // Lets the lists and buffers grow to their full size first, so that the measurement sees
        // the steady state.
        Run(200);
        Assert.InRange(Count, 290, 310);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++)
        {
            // Paints the list left by the last Count and does not call Draw, which would allocate
            // by copying the vertices into a new array.
            Run();
            painter.Begin();
            painter.Paint(drawn);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(sparks.IsAlive);
    }
}
