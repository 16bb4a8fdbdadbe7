using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Market;

/// <summary>
/// A window about what the player owns. In the adventure it is one of the registry's, and the counters make way for it; it also opens in
/// a stage.
/// </summary>
public abstract class MarketWindow : ClosingWindow, IAdvPopupUI
{
    string ConnectingName => GetType().Name;

    public bool IsAnimDone() => IsOpen;

    public virtual bool IsForceCloseOtherUI() => true;

    public void SetActive(bool isActive, bool isAnim)
    {
        if (!isActive)
            Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        IWindowHost.Current?.MakeWay();
    }

    protected override void OnDestroyed()
    {
        EndWait();
        if (!World.IsQuitting)
            IWindowHost.Current?.ComeBack();
    }

    /// <summary>The player sees that the server is asked.</summary>
    protected void BeginWait() => LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);

    protected void EndWait() => LoadingGimmick.Instance.EndSmallPerform(ConnectingName);

    /// <summary>
    /// Makes sure that this device has the newest save: what is bought or received comes back within it. Otherwise the answer is false, and
    /// the window closes or the way leads to the title.
    /// </summary>
    protected IEnumerator<Wait> CheckSync(Answer<bool> answer)
    {
        var check = Question.Insist(
            this, static () => new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.CheckSaveData),
            static result => result is not (SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NotSyncd));
        yield return Wait.For(check);
        if (check.Value == SyncSaveDataManager.Result.NotSyncd)
            MessageDialogCreator.SyncSaveData(TaviMarket.BackToTitle, ConnectingName);
        else if (check.Value != SyncSaveDataManager.Result.Success)
            Close();
        answer.Take(check.Value == SyncSaveDataManager.Result.Success);
    }
}
