using Tavi.Download;
using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Title;

/// <summary>
/// Shows the buttons until the player has chosen a way that is open: the servers must be up, and this version still good.
/// </summary>
sealed class NormalSequence(TitleManager title)
{
    const string ConnectingName = "title";

    public bool IsToFacebook { get; private set; }

    static UserParameter User => ParameterManager.Instance.GameParameter.UserParameter;

    public IEnumerator<Wait> Run()
    {
        while (true)
        {
            // Whoever has played elsewhere finds the way to that account at once.
            title.UITitle.Show(
                isFacebookShown: User.FacebookUserID.Length == 0, isSupportShown: User.UserID.Length > 0 || title.HasAcceptedTerms);
            LogEventManager.Instance.DispTitleLogEvent();
            BackKeyManager.Instance.AddGameEndListener();
            while (title.UITitle.Chosen == UITitle.Choice.None)
                yield return Wait.Frame;
            BackKeyManager.Instance.RemoveGameEndListener();
            if (title.UITitle.Chosen == UITitle.Choice.Support)
            {
                SDKManager.Instance.Support.FAQ();
                continue;
            }
            title.UITitle.Object.SetActive(false);
            IsToFacebook = title.UITitle.Chosen == UITitle.Choice.Facebook;
            var check = new Answer<bool>();
            yield return Wait.For(title.StartRoutine(CheckServers(check)));
            if (!check.Value)
                continue;
            if (!IsToFacebook)
                LogEventManager.Instance.TapTitleLogEvent();
            yield break;
        }
    }

    /// <summary>Tells whether the game may go on. Where only a newer version may, everything ends here.</summary>
    IEnumerator<Wait> CheckServers(Answer<bool> mayGoOn)
    {
        var (variables, device) = (SDKManager.Instance.Variables, ParameterManager.Instance.LocalParameter);
        while (true)
        {
            LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
            // Who is still starting is not silent.
            while (!SDKManager.Instance.CanBeAsked)
                yield return Wait.Frame;
            title.Patience.Renew(isNeeded: IsToFacebook || User.UserID.Length == 0 || device.IsServerNeeded
                || SyncSaveDataManager.Instance.IsSyncSaveCountError || variables.IsServerDesabled || variables.ForceFetch,
                // Only who has linked the account can have newer progress elsewhere.
                isWanted: User.FacebookUserID.Length > 0);
            yield return Wait.For(title.StartRoutine(title.Patience.For(variables.Fetch())));
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            if (variables.IsServerDesabled || variables.ForceFetch)
            {
                // On a full disk the services within the game do not come up.
                var answer = Question.Ask(
                    DownloadManager.AvailableStorageMB == 0 ? MessageDialogCreator.StorageError : MessageDialogCreator.NetworkError);
                yield return Wait.For(answer);
                if (answer.Value)
                    continue;
            }
            else if (variables.IsMaintenance)
            {
                MessageDialogCreator.Maintenance();
                while (variables.IsMaintenance)
                    yield return Wait.Frame;
                continue;
            }
            else if (device.CheckUpdate())
            {
                SDKManager.Screen?.TellUpgrade();
                yield return Wait.For(new Answer<bool>());
            }
            else
                mayGoOn.Take(true);
            yield break;
        }
    }
}
