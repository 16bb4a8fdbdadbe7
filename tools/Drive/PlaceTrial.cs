using System.Numerics;
using Tavi.Adventure;

namespace Tavi.Drive;

/// <summary>
/// Visits the place of each step of the story, and of each day after it, in windows of three shapes: takes its picture, and names whom and
/// what nobody could touch there, since somebody or a button stands in front.
/// </summary>
sealed class PlaceTrial(Journey journey, string folder, Action<string> tell)
{
    /// <summary>What must be free to be touched, in square units of the world: about a fingertip.</summary>
    const float Fingertip = 0.4f;

    const int Grid = 12;

    static readonly (string Name, int Width, int Height)[] Shapes = [("wide", 1280, 720), ("narrow", 1000, 1400), ("long", 1720, 720)];

    DateOnly today = new(2027, 5, 12);
    int places, faults;

    static AdventureManager Hub => AdventureManager.Instance;

    /// <returns>True when everything can be touched.</returns>
    public bool Run(string word)
    {
        journey.Take("scene", "adventure");
        // Whatever is said on arrival.
        journey.Take("hurry");
        foreach (var step in Hub.Tables.ScenarioProgressDataBase.GetDataArray().OrderBy(static step => step.Value))
        {
            // Nobody stands at some steps; those of days come by themselves when the story is over.
            if (step.Value == 0 || step.Key.EndsWith("OVER", StringComparison.Ordinal)
                || !step.IsDay && !step.IsEnd && !step.Key.Contains(word, StringComparison.OrdinalIgnoreCase))
                continue;
            if (step.IsDay)
                journey.Take("clock", $"{today = today.AddDays(1):yyyy-MM-dd}", "12:00");
            else
                journey.Take("story", $"{step.Value}");
            journey.Take("have", "99", "ideas");
            journey.Take("restart");
            journey.Take("scene", "adventure");
            if (step.Key.Contains(word, StringComparison.OrdinalIgnoreCase))
                Look(step.Key);
        }
        tell($"{places} places in {folder}, {faults} faults");
        return faults == 0;
    }

    void Look(string name)
    {
        places++;
        foreach (var (shape, width, height) in Shapes)
        {
            journey.Take("size", $"{width}", $"{height}");
            journey.Take("wait", "1");
            journey.TakePicture(Path.Combine(folder, $"{name}-{shape}.png"));
            foreach (var fault in FindHidden())
            {
                faults++;
                tell($"{name}, {shape}: {fault}");
            }
        }
    }

    IEnumerable<string> FindHidden()
    {
        var camera = Camera.Main!;
        var manager = Hub.AdventureScene!.MainPartInfoHolderManager!;
        var (free, all) = (new Dictionary<MainPartInfoHolder, int>(), new Dictionary<MainPartInfoHolder, int>());
        for (var y = Grid / 2; y < camera.PixelSize.Y; y += Grid)
            for (var x = Grid / 2; x < camera.PixelSize.X; x += Grid)
            {
                var point = camera.ScreenToWorld(new Vector2(x, y));
                foreach (var thing in manager.InfoHolders.Where(thing => thing.IsUnder(point)))
                    all[thing] = all.GetValueOrDefault(thing) + 1;
                if (journey.World.Pointer.Find(new Vector2(x, y)) is null && manager.FindFront(point) is { } front)
                    free[front] = free.GetValueOrDefault(front) + 1;
            }
        // What lies outside of a narrow picture is not missed.
        var unit = MathF.Pow(Grid * camera.ViewSize.Y / camera.PixelSize.Y, 2);
        foreach (var (thing, points) in all)
            if (free.GetValueOrDefault(thing) * unit is var room && room < Math.Min(Fingertip, points * unit))
                yield return $"{thing.Info.InfoID}: only {room:0.00} of {points * unit:0.00} square units can be touched";
    }
}
