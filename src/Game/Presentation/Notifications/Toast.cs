using System.Numerics;

namespace Tavi.Presentation;

/// <summary>A few words that come in for a moment. Nothing has to be answered.</summary>
[Template("BuildIn/Toast/Toast")]
public sealed class Toast : Component
{
    /// <summary>As much as windows leave free below them.</summary>
    const float LowHeight = 104;

    static readonly WorldLocal<Toast?> Shown = new();

    [Part("Base")] readonly LayoutRect card = null!;
    [Part("Words")] readonly Text text = null!;
    [Part] readonly Animator animator = null!;

    /// <summary>Takes the place of one that is still there.</summary>
    /// <param name="staysHere">It means nothing any more in another scene.</param>
    /// <param name="isBelow">At the bottom instead of the top, where the window that it speaks of has its title and its cross.</param>
    public static void Show(string words, bool staysHere = false, bool isBelow = false)
    {
        Shown.Value.OrNull()?.Object.Destroy();
        if (World.Current.Make<Toast>() is not { } toast)
            return;
        if (!staysHere)
            toast.Object.SurviveSceneChanges();
        toast.text.Words = words;
        if (isBelow)
        {
            toast.card.AnchorMin = toast.card.AnchorMax = new Vector2(0.5f, 0);
            toast.card.Resize(toast.card.Size with { Y = LowHeight });
            toast.animator.Play("ShowBelow");
        }
        Shown.Value = toast;
    }

    protected override void OnFrame()
    {
        if (animator.NormalizedTime >= 1)
            Object.Destroy();
    }
}
