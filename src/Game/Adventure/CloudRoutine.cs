using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// Whenever the player comes back to the adventure: makes sure that the progress is on the disk, and keeps in step with the servers: how
/// they are, its copy in the cloud, and the time.
/// </summary>
static class CloudRoutine
{
    static ParameterManager Player => ParameterManager.Instance;

    public static IEnumerator<Wait> Run()
    {
        while (SaveDataManager.Instance.HasFailed)
        {
            var again = Question.Ask(MessageDialogCreator.StorageError);
            yield return Wait.For(again);
            if (!again.Value)
                break;
            SaveDataManager.Instance.Save();
        }
        SaveDataManager.Instance.SaveInPlay();
        yield return Wait.For(SDKManager.Instance.Variables.Fetch());
        if (SDKManager.Instance.Variables.IsOffline || Player.GameParameter.UserParameter.UserID.Length == 0)
            yield break;
        UserAttributeManager.Instance.UpdateUserAttributes();
        AchievementManager.Instance.CheckAchievements();
        var upload = new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData);
        yield return Wait.For(upload);
        if (upload.Value == SyncSaveDataManager.Result.NotSyncd)
        {
            // The title fetches the newer one.
            yield return Wait.For(Question.Tell(static close => MessageDialogCreator.SyncSaveData(close, nameof(CloudRoutine))));
            yield return Wait.For(RoutineManager.Instance.StartIE(LoadingGimmick.Instance.Cover()));
            GameSceneManager.Instance.ChangeScene(GameSceneType.TITLE);
            yield break;
        }
        if (upload.Value != SyncSaveDataManager.Result.Success)
            Log.Warning($"The save has not reached the cloud: {upload.Value}. The next visit tries again.");

        var device = Player.LocalParameter;
        WebAccessor.Instance.Account.GetServerUniversalTime((isKnown, time) =>
            device.LatestServerUTCTime = isKnown ? time : device.LatestServerUTCTime);
        WebAccessor.Instance.Account.GetServerZoneTime((isKnown, time) =>
            device.LatestServerZoneTime = isKnown ? time : device.LatestServerZoneTime);
    }
}
