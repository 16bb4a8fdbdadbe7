using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Saves, and keeps in step with the copy in the cloud; what fails is told, and can be tried again.</summary>
public sealed partial class AdventureManager
{
    public void DoSaveGameParameter()
    {
        SaveDataManager.Instance.SaveInPlay();
        UserAttributeManager.Instance.UpdateUserAttributes();
        AchievementManager.Instance.CheckAchievements();
    }

    /// <summary>Sends the save to the cloud. False when the player gave up, or another device has gone on: then the way leads to the title.</summary>
    public IEnumerator<Wait> UploadSaveData(Answer<bool> answer)
    {
        DoSaveGameParameter();
        while (true)
        {
            var upload = new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData);
            yield return Wait.For(upload);
            if (upload.Value == SyncSaveDataManager.Result.Success)
            {
                answer.Take(true);
                yield break;
            }
            if (upload.Value != SyncSaveDataManager.Result.NotSyncd)
            {
                var again = Question.Ask(MessageDialogCreator.NetworkError);
                yield return Wait.For(again);
                if (again.Value)
                    continue;
            }
            answer.Take(false);
            MessageDialogCreator.SyncSaveData(BackToTitle, "DoSaveDataUpload");
            yield break;
        }
    }

    /// <summary>Takes the save that the server has changed. False when the player gave up: then the way leads to the title.</summary>
    public IEnumerator<Wait> DownloadSaveData(Answer<bool> answer)
    {
        var user = Player.GameParameter.UserParameter;
        while (true)
        {
            if (!SDKManager.Instance.Variables.IsOffline)
            {
                var download = new Answer<SyncSaveDataManager.Result>(
                    take => SyncSaveDataManager.Instance.DownloadSaveData(user.UserID, user.RDBZoneNumber, take));
                yield return Wait.For(download);
                if (download.Value == SyncSaveDataManager.Result.Success)
                {
                    answer.Take(true);
                    yield break;
                }
            }
            var again = Question.Ask(MessageDialogCreator.NetworkError);
            yield return Wait.For(again);
            if (again.Value)
                continue;
            answer.Take(false);
            MessageDialogCreator.SyncSaveData(BackToTitle, "DoSaveDataDownload");
            yield break;
        }
    }

    public void DoSaveDataUpload(Action? callToSuccess, Action? callToNotRetry) => Tell(UploadSaveData, callToSuccess, callToNotRetry);

    public void DoSaveDataDownload(Action? callToSuccess, Action? callToBackTitle) => Tell(DownloadSaveData, callToSuccess, callToBackTitle);

    void Tell(Func<Answer<bool>, IEnumerator<Wait>> work, Action? succeeded, Action? failed)
    {
        StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            var answer = new Answer<bool>();
            StartRoutine(work(answer));
            yield return Wait.For(answer);
            (answer.Value ? succeeded : failed)?.Invoke();
        }
    }
}
