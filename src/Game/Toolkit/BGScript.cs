using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Toolkit;

/// <summary>
/// Lays a picture of everything on the layer "Background" over it, out of focus. It is taken once, and again for a window of another size.
/// </summary>
public sealed class BGScript : Component
{
    const int Samples = 11;

    readonly Material lens = new("Lens", MaterialKinds.Blur);
    SpriteRenderer picture = null!;
    RenderTexture? taken;
    Routine? taking;

    /// <summary>How often the picture is halved on the way; each time makes it softer.</summary>
    [Setting] public int _iteration { get; set; } = 1;

    bool IsUpToDate => taken is not null && (taken.Width, taken.Height) == (World.Screen.Width, World.Screen.Height);

    protected override void OnCreate()
    {
        picture = Object.Get<SpriteRenderer>()!;
        var weights = StaticFunctions.GaussianFunction(Samples, 1, 0, 3);
        var sum = weights.Sum();
        lens.Set("_GaussWeight", Array.ConvertAll(weights, weight => weight / sum));
    }

    protected override void OnFrame()
    {
        if (!IsUpToDate && taking is not { IsRunning: true })
            taking = StartRoutine(Take());
    }

    IEnumerator<Wait> Take()
    {
        var layer = LayerName.NumberOf("Background");
        foreach (var seen in World.FindAll<SpriteRenderer>())
            if (seen.Object.Layer == layer && seen.Sprite?.Texture.Prepare() is { } load)
                yield return Wait.For(load);
        yield return Wait.EndOfFrame;
        if (Camera.Main is not { } camera)
            yield break;
        taken?.Dispose();
        taken = ScreenShotsUtility.CreateScreenShots(camera, layer, taker => taker.Object.Add<BGPost>().Initialize(_iteration, lens));
        picture.Sprite = Sprite.Of(taken);
        ScreenShotsUtility.FitTextureToScreen(picture, camera);
    }

    protected override void OnDestroyed() => taken?.Dispose();

    /// <summary>Halves the picture again and again, brings it back the same way, and softens it at the end.</summary>
    sealed class BGPost : ImageEffect
    {
        int steps;
        Material lens = null!;

        public void Initialize(int steps, Material lens) => (this.steps, this.lens) = (steps, lens);

        public override void Draw(IPictures pictures, RenderTexture from, RenderTexture to)
        {
            var smaller = new Stack<RenderTexture>([from]);
            while (smaller.Count <= steps && smaller.Peek() is { Width: > 3, Height: > 3 } last)
            {
                smaller.Push(pictures.Rent(last.Width / 2, last.Height / 2));
                pictures.Copy(last, smaller.Peek());
            }
            while (smaller.Count > 2)
            {
                var last = smaller.Pop();
                pictures.Copy(last, smaller.Peek());
                pictures.Return(last);
            }
            pictures.Copy(smaller.Peek(), to, lens);
            if (smaller.Count > 1)
                pictures.Return(smaller.Pop());
        }
    }
}
