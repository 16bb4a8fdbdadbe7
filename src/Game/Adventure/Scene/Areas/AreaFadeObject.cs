/*
 * Fades a cover over the place and away again: FadeOut hides the place by making the cover
 * visible, and FadeIn clears it.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Covers the place while something in front of it matters more.</summary>
public sealed class AreaFadeObject : Component
{
    [Part] readonly ImageFadeController cover = null!;

    float full;

    [Setting] public float m_fFadeTime { get; set; } = 0.4f;

    protected override void OnFirstFrame()
    {
        // The cover's own alpha is its full strength: one set to 0.6 fades up to 0.6, not 1.
        full = cover.Image?.Color.A ?? 1;
        cover.SetAlpha(0, 0, true);
    }

    public void FadeOut()
    {
        cover.Object.SetActive(true);
        cover.SetAlpha(full, m_fFadeTime);
    }

    public void FadeIn() => FadeIn(m_fFadeTime);

    public void FadeIn(float fadeTime) => cover.SetAlpha(0, fadeTime, true);
}
