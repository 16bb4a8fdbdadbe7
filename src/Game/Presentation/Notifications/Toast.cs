namespace Tavi.Presentation;

/// <summary>A few words that come in at the top for a moment. Nothing has to be answered.</summary>
[Template("BuildIn/Toast/Toast")]
public sealed class Toast : Component
{
    static readonly WorldLocal<Toast?> Shown = new();

    [Part("Words")] readonly Text text = null!;
    [Part] readonly Animator animator = null!;

    /// <summary>Takes the place of one that is still there.</summary>
    /// <param name="staysHere">It means nothing any more in another scene.</param>
    public static void Show(string words, bool staysHere = false)
    {
        Shown.Value.OrNull()?.Object.Destroy();
        if (World.Current.Make<Toast>() is not { } toast)
            return;
        if (!staysHere)
            toast.Object.SurviveSceneChanges();
        toast.text.Words = words;
        Shown.Value = toast;
    }

    protected override void OnFrame()
    {
        if (animator.NormalizedTime >= 1)
            Object.Destroy();
    }
}
