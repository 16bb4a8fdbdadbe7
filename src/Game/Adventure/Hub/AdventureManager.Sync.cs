using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Saves, and keeps in step with the copy in the cloud; what fails is told, and can be tried again.</summary>
public sealed partial class AdventureManager
{
    static readonly TimeSpan CloudPause = TimeSpan.FromSeconds(20);

    /// <summary>By the device's clock: one that has slept asks at once.</summary>
    DateTimeOffset nextLookAtCloud;

    /// <summary>
    /// Another device may go on with the game while this one stands open. Whoever comes back to it hears of that before the next stage.
    /// </summary>
    void WatchCloud()
    {
        var now = World.DeviceTime.GetUtcNow();
        if (now < nextLookAtCloud && nextLookAtCloud - now <= CloudPause || !Gate.CanUserAction())
            return;
        var isArrival = nextLookAtCloud == default;
        nextLookAtCloud = now + CloudPause;
        if (isDayUnknown && !isArrival && !SDKManager.Instance.Variables.IsOffline)
        {
            // They are there again.
            AskForLoginBonus();
            CampaignShopController.CheckCampaignShop();
        }
        if (isArrival || Player.GameParameter.UserParameter.UserID.Length == 0)
            return;
        SyncSaveDataManager.Instance.CheckSaveData(result =>
        {
            if (result == SyncSaveDataManager.Result.NotSyncd && IsInitialized)
                Gate.EntryAdventureStartPopup(new SyncSaveCountErrorController());
        });
    }

    public void DoSaveGameParameter()
    {
        SaveDataManager.Instance.SaveInPlay();
        UserAttributeManager.Instance.UpdateUserAttributes();
        var earned = AchievementManager.Instance.CheckAchievements();
        earned.ForEach(AchievementCard.Show);
        if (earned.Count > 0)
            // Nobody hears of them twice.
            SaveDataManager.Instance.SaveInPlay();
    }

    /// <summary>
    /// Sends the save to the cloud, for the server to put something into it. False when the player gave up, and nothing has changed yet, or
    /// when another device has gone on: then the way leads to the title.
    /// </summary>
    public IEnumerator<Wait> UploadSaveData(Answer<bool> answer)
    {
        DoSaveGameParameter();
        var upload = Question.Insist(
            this, static () => new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData),
            static result => result is not (SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NotSyncd));
        yield return Wait.For(upload);
        answer.Take(upload.Value == SyncSaveDataManager.Result.Success);
        if (upload.Value == SyncSaveDataManager.Result.NotSyncd)
            MessageDialogCreator.SyncSaveData(Parts.BackToTitle, "DoSaveDataUpload");
    }

    /// <summary>Takes the save that the server has changed. False when the player gave up: then the way leads to the title.</summary>
    public IEnumerator<Wait> DownloadSaveData(Answer<bool> answer)
    {
        var user = Player.GameParameter.UserParameter;
        var download = Question.Insist(
            this, () => new Answer<SyncSaveDataManager.Result>(take =>
            {
                if (SDKManager.Instance.Variables.IsOffline)
                    take(SyncSaveDataManager.Result.Offline);
                else
                    SyncSaveDataManager.Instance.DownloadSaveData(user.UserID, user.RDBZoneNumber, take);
            }), static result => result is not (SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NotSyncd));
        yield return Wait.For(download);
        answer.Take(download.Value == SyncSaveDataManager.Result.Success);
        if (!answer.Value)
            MessageDialogCreator.GiftHasToWait(Parts.BackToTitle);
    }
}
