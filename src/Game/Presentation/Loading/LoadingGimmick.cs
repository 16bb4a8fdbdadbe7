using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>
/// The two signs of waiting: a screen that covers everything while the scene behind it changes, and a small one that stands over the game.
/// </summary>
public sealed class LoadingGimmick : Singleton<LoadingGimmick>
{
    public enum LoadIngStatus
    {
        /// <summary>Not to be seen.</summary>
        Waiting = 0,

        /// <summary>Closing over the screen.</summary>
        Loading = 1,

        /// <summary>Everything is covered.</summary>
        LoadingWait = 2,

        /// <summary>Opening again.</summary>
        FadeIng = 3
    }

    LoadingScreen screen = null!;
    SmallLoading small = null!;

    public LoadIngStatus Status => screen.Status;

    protected override void OnMade()
    {
        screen = MakeDriver<LoadingScreen>("LoadingObject");
        small = MakeDriver<SmallLoading>("LoadingSmallObject");
    }

    /// <summary>A page is being read, and stays for a moment.</summary>
    public bool IsHelpShown => screen.IsHelpShown;

    /// <param name="isHelp">Shows a page about one of the special pieces meanwhile.</param>
    public void StartLoading(bool isHelp) => screen.StartLoading(isHelp);

    /// <summary>Covers everything, if it is not covered already, and ends as soon as it is.</summary>
    public IEnumerator<Wait> Cover()
    {
        while (Status == LoadIngStatus.FadeIng)
            yield return Wait.Frame;
        if (Status == LoadIngStatus.Waiting)
            StartLoading(isHelp: false);
        while (Status != LoadIngStatus.LoadingWait)
            yield return Wait.Frame;
    }

    public void EndLoading() => screen.EndLoading();

    /// <summary>Shows the small sign if the entry is not ended within a second.</summary>
    /// <param name="isOptional">The player can leave what is loading: the back key works meanwhile.</param>
    public void StartSmallLoading(string entryName, bool isOptional = false) => small.StartLoading(entryName, isOptional);

    /// <summary>Shows the small sign at once.</summary>
    public void StartSmallConnecting(string entryName) => small.StartConnecting(entryName);

    public void EndSmallPerform(string removeName) => small.End(removeName);

    public void HidePauseSmallObject(bool isHide) => small.HidePause(isHide);

    public bool IsSmallLoadingDone => !small.IsShown;

    /// <summary>Nothing holds the player.</summary>
    public bool MayLeave => IsSmallLoadingDone || small.MayLeave;
}
