/*
 * Times how long a stage's templates take to copy and how much memory that allocates. Each round
 * gets a new world, template and pool, and its averages for one copy are scaled back to all 1,000
 * before the medians are taken.
 */
using Tavi.Engine;

namespace Tavi.Bench;

/// <summary>Copies 1,000 templates of ten objects each, as the start of a stage does.</summary>
static class CopyBench
{
    const int Copies = 1000, Rounds = 15;

    public static IEnumerable<(string, double)> Run()
    {
        var (times, sizes) = (new List<double>(), new List<double>());
        for (var round = 0; round < Rounds; round++)
        {
            using var world = new World();
            var template = MakeTemplate();
            var pool = new SceneObject("Pool").Transform;
            // Collected before the clock starts, so that the garbage of building this round weighs
            // less on its time.
            GC.Collect();
            var (time, size) = Timing.Measure(() => template.Copy(pool), Copies);
            times.Add(time * Copies);
            sizes.Add(size * Copies / 1e6);
        }
        yield return ("copy-ms", Timing.Median(times));
        yield return ("copy-mb", Timing.Median(sizes));
    }

    static SceneObject MakeTemplate()
    {
        var sprite = Sprite.Of(new Texture("Piece", 128, 128));
        var root = new SceneObject("Piece");
        root.Add<SortingGroup>();
        // The root and parts 1 to 9 make ten objects.
        for (var i = 1; i < 10; i++)
        {
            var part = new SceneObject($"Part{i}", root.Transform).Add<SpriteRenderer>();
            (part.Sprite, part.Order) = (sprite, i);
            part.Transform.LocalPosition = new(i * 0.1f, 0, 0);
        }
        return root;
    }
}
