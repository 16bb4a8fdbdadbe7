using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using static Tavi.Online.GiftController;

namespace Tavi.Adventure;

/// <summary>The daily wheel. The server draws and gives; what is shown here the player has already.</summary>
public sealed partial class AdventureManager
{
    /// <summary>The lesson about the wheel.</summary>
    public const string LoginBonusLesson = "SI_TUTORIAL_0011";

    const string LoginBonusWait = nameof(DoLoginBonus);

    Routine? loginBonus;

    /// <summary>The servers were asked on arrival what there is today, and have not answered yet.</summary>
    bool isDayUnknown;

    /// <summary>Today's wheel can be turned.</summary>
    public bool IsLoginBonus { get; set; }

    /// <summary>Asks whether today's wheel can be turned. It comes with a late answer, too.</summary>
    public Answer<bool> AskForLoginBonus()
    {
        isDayUnknown = true;
        return new Answer<bool>(take => WebAccessor.Instance.Gift.ExistsLoginBonus(bonus =>
        {
            (isDayUnknown, IsLoginBonus) = (bonus is null, bonus is { Exists: false });
            // Otherwise its button comes with the others.
            if (IsLoginBonus && !IsDestroyed && Gate.CanUserAction())
                UI?.RequestMainPartUIActive(true);
            take(IsLoginBonus);
        }));
    }

    /// <summary>Today's wheel is being fetched.</summary>
    public bool IsLoginBonusRunning => loginBonus is { IsRunning: true };

    /// <summary>Fetches today's prize and lets the wheel turn.</summary>
    public void DoLoginBonus()
    {
        if (!IsLoginBonus || IsLoginBonusRunning)
            return;
        // Stages can bring it before the story speaks of it.
        Scenes.SkipLesson(LoginBonusLesson);
        AdvParameter.IsLoginBonusFailure = AdvParameter.IsLoginBonusFailureAfterNext = false;
        loginBonus = StartRoutine(FetchLoginBonus());
    }

    IEnumerator<Wait> FetchLoginBonus()
    {
        // The save is replaced meanwhile: nothing else may begin.
        Gate.LockRequestUI();
        ShowScreen(false);
        LoadingGimmick.Instance.StartSmallConnecting(LoginBonusWait);
        var prize = new Answer<LoginBonusResult?>();
        yield return Wait.For(StartRoutine(ClaimLoginBonus(prize)));
        LoadingGimmick.Instance.EndSmallPerform(LoginBonusWait);
        Gate.UnLockRequestUI();
        if (prize.Value is not { } bonus)
            AdvParameter.IsLoginBonusFailure = AdvParameter.IsLoginBonusFailureAfterNext = true;
        else if (!bonus.IsSuccess)
        {
            AdvParameter.IsLoginBonusFailure = true;
            yield return Wait.For(Question.Tell(MessageDialogCreator.ConfirmGrantedLoginBonus));
            AdvParameter.IsLoginBonusFailureAfterNext = true;
        }
        else
        {
            foreach (var (item, number) in bonus.LoginBonusData.ProductItems)
                LogEventManager.Instance.LoginBonusLogEvent(item, number);
            UI!.PopupUI.Open<UILoginBonusController>(ePopupUIType.LoginBonus)?.Turn(bonus);
            yield break;
        }
        ShowScreen(true);
    }

    void ShowScreen(bool isOn)
    {
        Gate.SetAllButtonActive(isOn);
        UI?.RequestMainPartUIActive(isOn);
        UI?.RequestParameterUIActive(isOn, false, false);
    }

    /// <summary>
    /// The server puts the prize into the save in the cloud: what was played until now has to be there before, and the save comes back with
    /// it. None when the player gave up on the way; then the title fetches what is owed.
    /// </summary>
    IEnumerator<Wait> ClaimLoginBonus(Answer<LoginBonusResult?> prize)
    {
        var isSent = new Answer<bool>();
        StartRoutine(UploadSaveData(isSent));
        yield return Wait.For(isSent);
        if (!isSent.Value)
        {
            prize.Take(null);
            yield break;
        }
        IsLoginBonus = false;
        // The same claim again hears the same answer.
        var stamp = TimeManager.Instance.CurrentLocalTime();
        var bonus = Question.Insist(
            this, () => new Answer<LoginBonusResult?>(take => WebAccessor.Instance.Gift.LoginBonus(take, stamp)),
            static bonus => bonus is null);
        yield return Wait.For(bonus);
        if (bonus.Value is null)
        {
            MessageDialogCreator.GiftHasToWait(Parts.BackToTitle);
            prize.Take(null);
            yield break;
        }
        var hasCome = new Answer<bool>();
        StartRoutine(DownloadSaveData(hasCome));
        yield return Wait.For(hasCome);
        prize.Take(hasCome.Value ? bonus.Value : null);
    }
}
