namespace Tavi.Presentation;

/// <summary>A few words that come in at the top for a moment. Nothing has to be answered.</summary>
public sealed class Toast : Component
{
    const string TEMPLATE_PATH = "BuildIn/Toast/Toast";

    static readonly WorldLocal<Toast?> Shown = new();

    [Setting] public Text? Words { get; set; }

    [Setting] public Animator? animator { get; set; }

    /// <summary>Takes the place of one that is still there.</summary>
    public static void Show(string words)
    {
        Shown.Value.OrNull()?.Object.Destroy();
        if (World.Current.Assets.Load<SceneObject>(TEMPLATE_PATH)?.Copy().Get<Toast>() is not { } toast)
            return;
        toast.Object.SurviveSceneChanges();
        toast.Words?.Words = words;
        Shown.Value = toast;
    }

    protected override void OnFrame()
    {
        if (animator is null or { NormalizedTime: >= 1 })
            Object.Destroy();
    }
}
