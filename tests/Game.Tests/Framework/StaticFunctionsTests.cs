/*
 * Exercises the small helpers of StaticFunctions: ranges, random generators, bit and filter
 * arithmetic, files, text marks, a timed move and tree walks. The base class makes a new world and
 * seeds chance with 1 before each test, so the draws repeat from run to run. Random state belongs
 * to the current world, which is why one test swaps worlds on purpose. The move test starts a
 * routine and then advances frames itself, since nothing moves between calls to Run.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Framework;

namespace Tavi.Tests.Framework;

public class StaticFunctionsTests : GameTest
{
    /// <summary>
    /// The side tells which limit was crossed: 1 above, -1 below, 0 inside. Past a limit the ring
    /// lands on the opposite end and does not carry the excess over, so 12 in 0 to 10 becomes 0,
    /// not 1 or 2, and -3 becomes 10.
    /// </summary>
    [Theory]
    [InlineData(12, 10, 1, 0, 1)]
    [InlineData(-3, 0, -1, 10, -1)]
    [InlineData(5, 5, 0, 5, 0)]
    public void Values_stay_in_range_or_run_in_a_ring(int value, int ranged, int side, int ringed, int ringSide)
    {
        // Both functions change their argument by reference, so each gets a copy of its own.
        var (a, b) = (value, value);
        Assert.Equal((side, ringSide), (StaticFunctions.RangeValue(ref a, 0, 10), StaticFunctions.RingValue(ref b, 0, 10)));
        // Clamp gets its limits in reverse here and must still agree with RangeValue.
        Assert.Equal((ranged, ringed, ranged), (a, b, StaticFunctions.Clamp(value, 10, 0)));
    }

    [Fact]
    public void The_generators_give_their_published_sequences()
    {
        // The constructor has already seeded chance, so the setter must replace that state. The
        // output step of PCG32 turns a zero state into 0.
        StaticFunctions.SetInitializeSeedToPCG32(0);
        Assert.Equal(0u, StaticFunctions.RandomForPCG32());
        // The reference sequence of the generator for its demonstration seed.
        StaticFunctions.SetInitializeSeedToPCG32(unchecked((0ul * 6364136223846793005 + 109 + 42) * 6364136223846793005 + 109), 109);
        // The seed above repeats by hand the two warming steps of the reference seeding, with 42
        // as start and 109 as increment. That product overflows 64 bits by design, hence
        // unchecked.
        Assert.Equal([0xa15c02b7u, 0x7b47f409u, 0xba1d3330u],
            [StaticFunctions.RandomForPCG32(), StaticFunctions.RandomForPCG32(), StaticFunctions.RandomForPCG32()]);
        StaticFunctions.SetInitializeSeedToXorShift(88675123);
        Assert.Equal([3701687786u, 458299110u], [StaticFunctions.RandomForXorShift(), StaticFunctions.RandomForXorShift()]);
    }

    /// <summary>So whatever goes wrong in a test can be played again.</summary>
    [Fact]
    public void All_chance_belongs_to_the_world_and_follows_its_seed()
    {
        // One draw from each generator, so a single comparison covers the three of them.
        static (int, uint, uint) Draw() =>
            (StaticFunctions.Random(0, 1_000_000), StaticFunctions.RandomForPCG32(), StaticFunctions.RandomForXorShift());

        StaticFunctions.SetSeed(5);
        // ToArray makes the draws now. Left lazy, they would run during the last comparison and
        // use the state of another world.
        var first = Enumerable.Range(0, 3).Select(static _ => Draw()).ToArray();
        using (new World())
            Assert.NotEqual(first[0], Draw());
        // A second new world with the same seed must repeat the series from its first draw.
        using var again = new World();
        StaticFunctions.SetSeed(5);
        Assert.Equal(first, Enumerable.Range(0, 3).Select(static _ => Draw()));
    }

    [Fact]
    public void Draws_keep_to_their_bounds_and_weights()
    {
        var seen = new int[6];
        // The limits come in reverse and the larger is left out: 5 and 2 give 2, 3 and 4.
        for (var i = 0; i < 300; i++)
            seen[StaticFunctions.RandomForPCG32(5, 2)]++;
        Assert.Equal([false, false, true, true, true, false], seen.Select(n => n > 0));
        // A weight of zero keeps index 1 from being drawn. When the weights are all zero, the last
        // index is the answer.
        Assert.All(Enumerable.Range(0, 300), _ => Assert.NotEqual(1, StaticFunctions.RandomChooseForPCG32([1, 0, 3])));
        Assert.Equal(2, StaticFunctions.RandomChooseForPCG32([0, 0, 0]));
    }

    [Fact]
    public void Small_operations_keep_to_their_words()
    {
        // The flags go from 0101 to 0111 and then to 0010.
        var (flags, low, high) = (0b0101, 0, 0);
        StaticFunctions.EnableState(ref flags, 0b0010);
        StaticFunctions.DisabledState(ref flags, 0b0101);
        StaticFunctions.MinMax(ref low, ref high, 7, 4);
        Assert.Equal((0b0010, 4, 7), (flags, low, high));
        // A mask counts as set when all its bits are: 0010 has one of the two bits of 3, so
        // IsNotState holds.
        Assert.Equal((true, true), (StaticFunctions.IsState(flags, 2), StaticFunctions.IsNotState(flags, 3)));
        // Reverse mirrors the lowest eight bits, so 00000101 becomes 10100000.
        Assert.Equal((0b1010_0000, 7, 3), (StaticFunctions.Reverse(0b101), StaticFunctions.Max([3, 7, 7, 2]), StaticFunctions.Min(3, 4)));
        // Lerp does not stop at its end: 5 + (10 - 5) * 2 is 15.
        Assert.Equal((8, 2, 15), (StaticFunctions.LowPassFilter(4, 12, 0.5f), StaticFunctions.HighPassFilter(8, 4, 0.5f),
            StaticFunctions.Lerp(5, 10, 2)));
        // Asking for 4 gives 5 values, with the peak in the middle at index 2. Index 4 lies two
        // away from it, hence exp(-2²/2).
        var bell = StaticFunctions.GaussianFunction(4, 1, 0, 1);
        Assert.Equal((5, 1, MathF.Exp(-2)), (bell.Length, bell[2], bell[4]));
        Assert.Equal(1, StaticFunctions.GaussianNormalizeFunction(21, 0, 2).Sum(), 1e-3f);
        Assert.All(Enumerable.Range(0, 50), static _ => Assert.Equal(1, StaticFunctions.CreateRandomVector3().Length(), 1e-3f));
    }

    [Fact]
    public void A_file_is_written_whole_or_not_at_all()
    {
        var file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        // Empty content is refused and leaves no file behind, which the failed read then shows.
        Assert.False(StaticFunctions.WriteFile(file, []));
        Assert.False(StaticFunctions.ReadFile(out var bytes, file));
        Assert.Null(bytes);
        Assert.True(StaticFunctions.WriteFile(file, [1, 2]));
        Assert.True(StaticFunctions.ReadFile(out bytes, file));
        Assert.True(StaticFunctions.CompareBytes([1, 2], bytes!));
        File.Delete(file);
    }

    /// <summary>
    /// Empty pairs and marks left open give nothing, a second opening mark starts the id anew, and
    /// a stray closing mark is passed over. Null counts as text without ids.
    /// </summary>
    [Theory]
    [InlineData("x[ab]y[]z[c", "ab")]
    [InlineData("[a[b]", "b")]
    [InlineData("[a][b]]", "a,b")]
    [InlineData(null, "")]
    public void Ids_stand_between_their_marks(string? chunk, string expected) =>
        Assert.Equal(expected, string.Join(",", StaticFunctions.GetIDForChunk(chunk, '[', ']')));

    [Fact]
    public void A_move_follows_its_curve_and_ends_at_its_end()
    {
        // The parent stands away from the origin, so a move in local coordinates would be off by
        // 5.
        var (thing, places) = (new SceneObject("thing", new SceneObject("parent").Transform).Transform, new List<float>());
        thing.Parent!.Position = new Vector3(5, 0, 0);
        RoutineManager.Instance.StartIE(StaticFunctions.MoveTransformRoutine(
            Vector3.Zero, new Vector3(8, 0, 0), new Curve(new(0, 0, 4, 4), new(0.5f, 2, 4, 4)), thing, () => places.Add(-1)));
        // The curve is a line of slope 4, so each frame of 0.0625 adds a quarter of the way, or 2.
        // It reaches 1 after four frames and runs on to 2, but the position stays at 8. The
        // callback's -1 comes after frame eight, at the curve's last key.
        for (var i = 0; i < 10; i++, Run(1, 0.0625f))
            places.Add(thing.Position.X);
        Assert.Equal([0, 2, 4, 6, 8, 8, 8, 8, -1, 8, 8], places);
    }

    [Fact]
    public void The_tree_is_walked_depth_first()
    {
        // Two objects share the name A at different depths. Walking by levels would give A, B, A
        // instead.
        var root = new SceneObject("root");
        var a = new SceneObject("A", root.Transform);
        var a1 = new SceneObject("A", a.Transform);
        new SceneObject("B", root.Transform);
        Assert.Equal(["A", "A", "B"], StaticFunctions.GetAllSceneObjectsInChildren(root).Select(o => o.Name));
        Assert.Equal([a, a1], StaticFunctions.FindChildren(root, "A"));
        // The list holds what lies between the two, without root and without a1 itself.
        Assert.Equal([a], StaticFunctions.GetParentList(root, a1));
        Assert.False(StaticFunctions.IsParent(root, root));
    }
}
