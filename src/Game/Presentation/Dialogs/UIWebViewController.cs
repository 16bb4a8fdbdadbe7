using System.Numerics;
using Tavi.MasterData;

namespace Tavi.Presentation;

/// <summary>Shows a page of words that can be scrolled: one of the game's own texts, or what a server has at an address.</summary>
public sealed class UIWebViewController : Component
{
    /// <summary>Begins the address of a text of the game; its id follows.</summary>
    public const string OwnText = "text:";

    const string Unreachable = "BT9202";
    const float LongestWait = 8;

    [Part] readonly Text text = null!;
    [Part] readonly ScrollView view = null!;
    Routine? load;
    string above = "";

    /// <summary>Opens a page in the place of the one that is shown.</summary>
    /// <param name="callToLoaded">
    /// Told when the page is there, or a word that it cannot be had. Not told of a page that was left before.
    /// </param>
    /// <param name="heading">Written above its words.</param>
    public void SetURL(string url, Action? callToLoaded = null, string heading = "")
    {
        DestroyWebView();
        above = heading;
        if (url.StartsWith(OwnText, StringComparison.Ordinal))
        {
            Show(TextManager.Instance.GetText(url[OwnText.Length..]));
            callToLoaded?.Invoke();
        }
        else
            load = StartRoutine(Load(url, callToLoaded));
    }

    /// <summary>Leaves the page.</summary>
    public void DestroyWebView()
    {
        StopRoutine(load);
        load = null;
        Show("");
    }

    IEnumerator<Wait> Load(string url, Action? callToLoaded)
    {
        using var request = new WebRequest("GET", url).Send();
        for (var rest = LongestWait; rest > 0 && !request.IsDone; rest -= World.Clock.UnscaledDelta)
            yield return Wait.Frame;
        var isThere = request is { IsDone: true, HasFailed: false };
        if (!isThere)
            Log.Warning(
                $"The page {url} cannot be shown: {(request.IsDone ? $"{request.StatusCode} {request.Problem}" : "no answer in time")}");
        Show(isThere ? request.Text : TextManager.Instance.GetText(Unreachable));
        callToLoaded?.Invoke();
    }

    void Show(string words)
    {
        text.Words = words.Length > 0 ? above + words : "";
        view.Position = Vector2.One;
    }
}
