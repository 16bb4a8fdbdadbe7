using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Changes a picture's colour and its opacity over time, each for itself, also while it is hidden.</summary>
public sealed class ImageFadeController : Component
{
    readonly ColorLerp color = new(), alpha = new();
    bool requestInactive;

    public ImageFadeController()
    {
        // Each writes only its own part, so that both can run at once.
        color.SetCallback(to => Image?.Color = to with { A = FadeColor.A });
        alpha.SetCallback(to => Image?.Color = FadeColor with { A = to.A });
    }

    public Image? Image => Object.Get<Image>();

    public Color FadeColor => Image?.Color ?? default;

    public bool IsFadeDone => !alpha.IsLerp();

    public bool IsColorChangeDone => !color.IsLerp();

    public void SetColor(Color setColor, float fTime = 0) => color.SetColor(fTime, FadeColor, setColor, ColorLerp.ColorMask.A);

    /// <param name="bRequestInactive">The object goes once the fade has ended.</param>
    public void SetAlpha(float fAlpha, float fTime = 0, bool bRequestInactive = false)
    {
        requestInactive = bRequestInactive;
        alpha.SetColor(fTime, FadeColor, FadeColor with { A = fAlpha }, ColorLerp.ColorMask.RGB);
    }

    protected override void OnFrame()
    {
        if (!requestInactive || !IsFadeDone)
            return;
        requestInactive = false;
        Object.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        color.StopColorLerp();
        alpha.StopColorLerp();
    }
}
