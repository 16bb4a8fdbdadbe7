/*
 * Open copies the template and fills in the two text ids, and from there the window runs itself.
 * It opens on its first frame. Close, which the back key also calls, only starts the closing
 * motion; OnFrame destroys the object once that motion reports it hidden, and the back key
 * listener goes with it.
 */
namespace Tavi.Presentation;

/// <summary>A window with a long text that can be scrolled.</summary>
public sealed class UITextPage : Component
{
    const string TEMPLATE_PATH = "BuildIn/TextPage/TextPage";

    WindowMotion motion = null!;

    [Setting] public UITextControl? Title { get; set; }

    [Setting] public UITextControl? Page { get; set; }

    [Setting] public Slider? Bar { get; set; }

    public static void Open(string titleID, string textID)
    {
        // Without the template, or without this component on its copy, no window opens and the
        // caller is not told.
        if (World.Current.Assets.Load<SceneObject>(TEMPLATE_PATH)?.Copy().Get<UITextPage>() is not { } page)
            return;
        page.Title?.textID = titleID;
        page.Page?.textID = textID;
    }

    public void Close() => motion.Close();

    protected override void OnCreate()
    {
        motion = new WindowMotion(Transform);
        BackKeyManager.Instance.AddListener(nameof(UITextPage), BackKeyManager.Priority.Dialog, Close);
    }

    protected override void OnFirstFrame() => motion.Open();

    protected override void OnFrame()
    {
        // A short text needs none.
        Bar?.Object.SetActive(Bar.Share < 1);
        motion.Run();
        if (motion.IsHidden)
            Object.Destroy();
    }

    protected override void OnDestroyed() => BackKeyManager.Instance.RemoveListener(nameof(UITextPage));
}
