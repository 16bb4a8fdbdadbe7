/*
 * Puts a copy of one template into a world of its own behind an offscreen window, runs that world
 * in steps of a sixtieth of a second and saves what is seen as a PNG. Draw checks the template and
 * the state first and returns the problem in words if either is missing. Then it sets up camera
 * and ground, starts the state, takes one picture for each time and lets Join put them together.
 */
using System.Globalization;
using System.Numerics;
using Tavi.Engine;
using Tavi.Engine.Desktop;
using Tavi.MasterData;
using Tavi.Startup;

namespace Tavi.Content;

/// <summary>Draws a template as it is, or one of its states at some moments side by side.</summary>
static class TemplateShow
{
    const int Width = 1920, Height = 1080;

    /// <returns>The picture's file, or why there is none.</returns>
    public static (string? File, string Problem) Draw(string built, string folder, string path, string? state, float[] times)
    {
        using var window = DesktopWindow.Offscreen(Width, Height);
        var home = Path.Combine(Path.GetTempPath(), "tavi-show");
        using var world = new World { Assets = GameAssets.Create(new FolderSource(built)), Folders = new Folders(home, home, built) };
        window.Show(world);
        SqliteProvider.Instance.LoadDataBases();
        TextManager.Instance.LoadBuildInText();
        if (world.Assets.Load<SceneObject>(path) is not { } template)
            return (null, $"There is no template {path}");
        // Inactive parts are searched too, since the state may belong to something that is hidden
        // at first.
        if (state is not null && !template.GetAllInChildren<Animator>(withInactive: true).Exists(animator => animator.HasState(state)))
            return (null, $"{path} has no state \"{state}\"; it has {string.Join(", ", StatesOf(template))}");
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>();
        camera.Background = world.Assets.Palette.Read("sky");
        camera.Transform.Position = new Vector3(0, 0, -10);
        // A template with a Rect but no Canvas of its own is laid on one made here; any other
        // stands free in the world.
        var shown = template.Copy(template.Rect is not null && template.Get<Canvas>() is null ? Ground() : null);
        shown.SetActive(true);
        if (template.Rect is null)
            LookAt(camera, shown);

        var animator = world.FindAll<Animator>().Find(animator => state is null || animator.HasState(state));
        if (state is not null)
            animator?.Play(state);
        var (pictures, now) = (new List<Pixels>(), 0f);
        foreach (var time in times)
        {
            // The clock runs on from picture to picture, so times should rise: an earlier one
            // takes no step and shows the same moment again. Time 0 still takes one step, and 0.5
            // after it about thirty more.
            for (; now <= time; now += 1 / 60f)
                world.Step(1 / 60f);
            pictures.Add(window.TakePicture(world));
        }
        var file = Path.Combine(folder, string.Join('-', path.Split('/')[^1], state ?? "rest") + ".png");
        Directory.CreateDirectory(folder);
        Join(pictures).SavePng(file);
        return (file, "");
    }

    static IEnumerable<string> StatesOf(SceneObject template) => template.GetAllInChildren<Animator>(withInactive: true)
        .SelectMany(static animator => animator.Asset?.Layers ?? []).SelectMany(static layer => layer.States)
        .Select(static state => state.Name).Distinct();

    /// <summary>Something small is looked at from near, something large from as far as it needs.</summary>
    static void LookAt(Camera camera, SceneObject shown)
    {
        // The view starts as a square of 3.2 units around the origin and only grows, which keeps a
        // tiny template from filling the picture.
        var (low, high) = (new Vector2(-1.6f), new Vector2(1.6f));
        foreach (var picture in shown.GetAllInChildren<SpriteRenderer>())
            if (picture.Sprite is { } sprite)
                foreach (var corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One])
                {
                    var point = picture.Transform.PointToWorld(new Vector3((corner - sprite.Pivot) * picture.Size, 0));
                    (low, high) = (Vector2.Min(low, new Vector2(point.X, point.Y)), Vector2.Max(high, new Vector2(point.X, point.Y)));
                }
        camera.Transform.Position = new Vector3((low + high) / 2, -10);
        // Half the height would fit exactly; 0.56 leaves a margin. The width is turned into the
        // height it needs: 16 wide and 3.2 high gives max(3.2, 9) * 0.56 = 5.04.
        camera.HalfHeight = Math.Max(high.Y - low.Y, (high.X - low.X) * Height / Width) * 0.56f;
    }

    static Transform Ground()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<LayoutRect>();
        canvas.Add<Canvas>();
        return canvas.Transform;
    }

    /// <summary>Side by side, each as small as it has to be for all to fit.</summary>
    static Pixels Join(List<Pixels> pictures)
    {
        if (pictures.Count == 1)
            return pictures[0];
        // Five pictures make three columns of 640 by 360 and two rows, so 1920 by 720 in all; the
        // picture with index 4 begins at 640, 360. Shrinking takes every third pixel both ways,
        // without blending. There must be at least one picture, or columns would be zero.
        var columns = (int)Math.Ceiling(Math.Sqrt(pictures.Count));
        var (width, height) = (Width / columns, Height / columns);
        var joined = new Pixels(Width, height * ((pictures.Count + columns - 1) / columns));
        for (var i = 0; i < pictures.Count; i++)
            for (var y = 0; y < height; y++)
                for (var x = 0; x < width; x++)
                    joined[i % columns * width + x, i / columns * height + y] = pictures[i][x * columns, y * columns];
        return joined;
    }

    /// <summary>
    /// Without words the only time is 0, so Draw has a moment to show. A point is the decimal sign,
    /// whatever the machine's language.
    /// </summary>
    public static float[] Times(IEnumerable<string> words) =>
        [.. words.Select(static word => float.Parse(word, CultureInfo.InvariantCulture)).DefaultIfEmpty(0)];
}
