using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>Covers the whole picture with a colour and fades it.</summary>
public sealed class FadeManager : SingletonComponent<FadeManager>
{
    readonly FloatInterpolator fade = new();
    RawImage? image;

    public void Initialize()
    {
        var cover = new SceneObject("FadeObject", Transform);
        cover.Add<LayoutRect>().Stretch();
        cover.Add<Canvas>().IsOverlay = true;
        image = cover.Add<RawImage>();
        image.Color = Color.Black;
        cover.SetActive(false);
    }

    /// <summary>A fade runs.</summary>
    public bool IsFade => fade.IsActive();

    public Color FadeColor => image?.Color ?? default;

    /// <param name="start">Opacity at the beginning.</param>
    /// <param name="end">Opacity at the end; the colour stays unless this is 0.</param>
    /// <param name="time">Seconds.</param>
    public void StartFade(float start, float end, float time, float r, float g, float b)
    {
        fade.Initialize(start, end, time);
        image?.Color = new Color(r, g, b, start);
        image?.Object.SetActive(true);
    }

    protected override void OnFrame()
    {
        if (image is null || !fade.IsActive())
            return;
        var isRunning = fade.Run();
        image.Color = image.Color.WithAlpha(fade.GetValue());
        if (!isRunning && fade.GetValue() == 0)
            image.Object.SetActive(false);
    }
}
