namespace Tavi.Presentation;

/// <summary>A window for pages of words, with a tab for each.</summary>
[Template("BuildIn/WebViewUI/UIWebViewPaperWindow")]
public sealed class UIWebViewPaperWindowController : ClosingWindow, IAdvPopupUI
{
    const string LoadingName = "UIWebViewPaperWindowController";

    [Part] readonly UIWebViewController view = null!;
    [Part("Bar")] readonly Slider bar = null!;

    /// <summary>Copied for each page.</summary>
    [Part("Tab")] readonly UIWebViewTab tab = null!;

    readonly List<(UIWebViewTab Tab, ViewProperty Page)> tabs = [];

    /// <summary>A page: the text id of its tab's caption, or that itself, and its address.</summary>
    public sealed class ViewProperty
    {
        [Setting] public string titleID { get; set; } = "";

        public string? title { get; init; }

        /// <summary>Stands above the page's own words.</summary>
        public string heading { get; init; } = "";

        [Setting] public string url { get; set; } = "";
    }

    /// <summary>Opens the window with one of its pages in front. It goes when it has been closed.</summary>
    public static UIWebViewPaperWindowController? Open(int first, params ReadOnlySpan<ViewProperty> pages)
    {
        var window = World.Current.Make<UIWebViewPaperWindowController>();
        window?.CreateTab(first, pages);
        return window;
    }

    /// <summary>Makes tabs for these pages in the place of those before.</summary>
    public void CreateTab(int first, params ReadOnlySpan<ViewProperty> viewPropertyList)
    {
        foreach (var (old, _) in tabs)
            old.Object.Destroy();
        tabs.Clear();
        foreach (var page in viewPropertyList)
        {
            var (added, index) = (tab.Object.Copy(tab.Transform.Parent).Get<UIWebViewTab>()!, tabs.Count);
            added.Show(page, () => ChangeTab(index));
            tabs.Add((added, page));
        }
        if (first < tabs.Count)
            ChangeTab(first);
    }

    public void ChangeTab(int index)
    {
        for (var i = 0; i < tabs.Count; i++)
            tabs[i].Tab.IsChosen = i == index;
        LoadingGimmick.Instance.StartSmallLoading(LoadingName, isOptional: true);
        view.SetURL(
            tabs[index].Page.url, static () => LoadingGimmick.Instance.EndSmallPerform(LoadingName), tabs[index].Page.heading);
    }

    public bool IsAnimDone() => IsOpen;

    /// <summary>It lies over the window that has led to it.</summary>
    public bool IsForceCloseOtherUI() => false;

    public void SetActive(bool isActive, bool isAnim)
    {
        if (!isActive)
            Close();
    }

    protected override void OnFrame()
    {
        // A short page needs none.
        bar.Object.SetActive(bar.Share < 1);
        base.OnFrame();
    }

    /// <summary>A page that was still under way is not waited for.</summary>
    protected override void OnDestroyed() => LoadingGimmick.Instance.EndSmallPerform(LoadingName);
}
