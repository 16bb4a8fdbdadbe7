namespace Tavi.Presentation;

/// <summary>A window for pages of words, with a tab for each.</summary>
public sealed class UIWebViewPaperWindowController : ClosingWindow
{
    const string TEMPLATE_PATH = "BuildIn/WebViewUI/UIWebViewPaperWindow", LOADING_KEY = "UIWebViewPaperWindowController";

    readonly List<(SceneObject Tab, string Url)> tabs = [];

    /// <summary>A page: the text id of its tab's caption, and its address.</summary>
    public sealed class ViewProperty
    {
        [Setting] public string titleID { get; set; } = "";

        [Setting] public string url { get; set; } = "";
    }

    [Setting] public UIWebViewController? webViewController { get; set; }

    /// <summary>Copied for each page.</summary>
    [Setting] public SceneObject? Tab { get; set; }

    [Setting] public Slider? Bar { get; set; }

    /// <summary>Opens the window with one of its pages in front. It goes when it has been closed.</summary>
    public static UIWebViewPaperWindowController? Open(int first, params ReadOnlySpan<ViewProperty> pages)
    {
        var window = World.Current.Assets.Load<SceneObject>(TEMPLATE_PATH)?.Copy().Get<UIWebViewPaperWindowController>();
        window?.CreateTab(first, pages);
        return window;
    }

    /// <summary>Makes tabs for these pages in the place of those before.</summary>
    public void CreateTab(int first, params ReadOnlySpan<ViewProperty> viewPropertyList)
    {
        foreach (var (old, _) in tabs)
            old.Destroy();
        tabs.Clear();
        foreach (var page in viewPropertyList)
        {
            if (Tab?.Copy(Tab.Transform.Parent) is not { } tab)
                return;
            tab.SetActive(true);
            tab.GetInChildren<UITextControl>()?.textID = page.titleID;
            var index = tabs.Count;
            tab.Get<Button>()?.Clicked.Add(() => ChangeTab(index));
            tabs.Add((tab, page.url));
        }
        if (first < tabs.Count)
            ChangeTab(first);
    }

    public void ChangeTab(int index)
    {
        for (var i = 0; i < tabs.Count; i++)
        {
            tabs[i].Tab.Get<Button>()?.IsInteractable = i != index;
            tabs[i].Tab.Transform.Find("Chosen")?.Object.SetActive(i == index);
        }
        LoadingGimmick.Instance.StartSmallLoading(LOADING_KEY);
        webViewController?.SetURL(tabs[index].Url, static () => LoadingGimmick.Instance.EndSmallPerform(LOADING_KEY));
    }

    protected override void OnFrame()
    {
        // A short page needs none.
        Bar?.Object.SetActive(Bar.Share < 1);
        base.OnFrame();
    }

    /// <summary>A page that was still under way is not waited for.</summary>
    protected override void OnDestroyed() => LoadingGimmick.Instance.EndSmallPerform(LOADING_KEY);
}
