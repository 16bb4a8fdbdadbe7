using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// The player's account in the social network, from within the adventure: links it or gives the link up, and goes when that has ended.
/// Where somebody else plays from now on, it leads to the title.
/// </summary>
public sealed class UIFacebookController : Component, IAdvPopupUI
{
    const string LifeTitle = "BT9210";

    public enum Modes
    {
        Link = 0, Unlink = 1, Info = 2,

        /// <summary>Somebody wanted to share lives with friends.</summary>
        InfoFromLifeWindow = 3
    }

    public Modes Mode { get; set; }

    /// <summary>Runs when it has ended and the adventure goes on, whether the account is linked or not.</summary>
    public Action? EndCallBack { get; set; }

    static AdventureManager Hub => AdventureManager.Instance;

    /// <summary>Only its end is.</summary>
    public bool IsAnimDone() => false;

    public bool IsForceCloseOtherUI() => false;

    public void SetActive(bool isActive, bool isAnim) => Object.SetActive(isActive);

    protected override void OnActivate() => StartRoutine(Run());

    IEnumerator<Wait> Run()
    {
        // Nobody spends anything while it is open whose it is.
        Hub.Gate.SetAllButtonActive(false);
        var account = new FacebookSequence(this);
        yield return Wait.For(StartRoutine(Mode switch
        {
            Modes.Link => account.Link(),
            Modes.Unlink => account.Unlink(),
            Modes.Info => account.Offer(),
            _ => account.Offer(LifeTitle)
        }));
        Hub.UI?.PopupUI.Forget(this);
        Object.Destroy();
        if (account.IsToTitle)
            Hub.Parts.BackToTitle();
        else
        {
            Hub.Gate.SetAllButtonActive(true);
            EndCallBack?.Invoke();
        }
    }
}
