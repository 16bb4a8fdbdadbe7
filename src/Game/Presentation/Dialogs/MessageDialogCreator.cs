using Tavi.MasterData;
using Tavi.Online;
using Tavi.Storage;
using static Tavi.Presentation.MessageDialogManager;

namespace Tavi.Presentation;

/// <summary>Everything that the game tells or asks by its dialog.</summary>
public static class MessageDialogCreator
{
    const string Error = "BT9001", Notice = "BT9003", SkipSceneText = "BT9009";
    const string Retry = "BT9101", Cancel = "BT9102", Ok = "BT9103", Close = "BT9104",
        Leave = "BT9106", No = "BT9107", Yes = "BT9108", SignOut = "BT9111", StartAnew = "BT9112";

    // ---- errors

    public static void UnknownError(Action? closeAction, int errorCode) => Tell(Error, "BT9201", Close, closeAction, errorCode);

    public static void NetworkError(Action? retryAction, Action? closeAction) =>
        Ask(Error, "BT9202", Retry, retryAction, Close, closeAction);

    public static void DownloadError(Action? okAction, Action? cancelAction) => Ask(Error, "BT9203", Ok, okAction, Cancel, cancelAction);

    /// <summary>What the server offers is not from whoever built the game, or is older than it.</summary>
    /// <param name="isNeeded">The player cannot go on without it.</param>
    public static void DownloadRefused(Action? retryAction, Action? leaveAction, bool isNeeded) =>
        Ask(Error, "BT9247", Retry, retryAction, isNeeded ? Close : "BT9105", leaveAction);

    public static void LoginError(Action? retryAction, Action? closeAction, int code) =>
        Ask(Error, "BT9206", Retry, retryAction, Close, closeAction, code);

    public static void StorageError(Action? retryAction, Action? closeAction) =>
        Ask(Error, "BT9208", Retry, retryAction, Close, closeAction);

    public static void PaymentError(Action? retryAction, Action? closeAction) =>
        Ask(Error, "BT9209", Retry, retryAction, Close, closeAction);

    public static void FacebookLoginError(Action? retryAction, Action? closeAction) =>
        Ask(Error, "BT9212", Retry, retryAction, Close, closeAction);

    /// <summary>Files of the game are damaged. It cannot go on: the dialog stays.</summary>
    public static void FileBroken(Action? okAction) =>
        MessageDialogManager.Instance.Open(new Message(Error, "BT9224", Ok, okAction, Back: okAction) { Stays = true });

    /// <summary>What came with the program is damaged. The texts may be as well, so these words stand here.</summary>
    public static void ProgramBroken(Action? okAction) => MessageDialogManager.Instance.Open(
        new Message("Tavi", "Some of the game’s own files are damaged. Please install the game again. Your progress stays.\n"
            + "ゲームのファイルが壊れています。インストールし直してください。データはそのまま残ります。",
            "Close ・ 終了", okAction, Back: okAction)
        { Stays = true });

    public static void SyncSaveError(Action? retryAction, Action? closeAction) =>
        Ask(Error, "BT9229", Retry, retryAction, Close, closeAction);

    public static void StoreInitializeError(Action? closeAction) => Tell(Error, "BT9230", Close, closeAction);

    public static void RewardBasedVideoError(Action? closeAction) => Tell(Error, "BT9231", Close, closeAction);

    public static void EndCampaignShop(Action? okAction) => Tell(Error, "BT9520", Ok, okAction);

    // ---- notices

    public static void ShopClose(Action? closeAction) => Tell("BT9002", "BT9204", Close, closeAction);

    /// <summary>The game's servers rest. The player can only wait until they are back.</summary>
    /// <param name="isOver">Tells when they are; their own state does otherwise.</param>
    public static void Maintenance(Func<bool>? isOver = null)
    {
        var variables = SDKManager.Instance.Variables;
        MessageDialogManager.Instance.Open(new Message(Notice, "BT9227")
        {
            Args = [variables.MaintenanceTime is { Length: > 0 } time ? time : TextManager.Instance.GetText("BT9228")], Stays = true,
            IsOver = isOver ?? (() => !variables.IsMaintenance)
        });
    }

    /// <summary>Only a newer program may go on.</summary>
    public static void ShowUpgrade(Action? action)
    {
        var device = ParameterManager.Instance.LocalParameter;
        device.IsUpdate = true;
        device.Save();
        var tuning = ParameterManager.Instance.VariableDataBase;
        MessageDialogManager.Instance.Open(new Message("BT9007", tuning.GetBuildInValue("VARIABLE_APP_UPDATE_MESSAGE_TEXT_ID") ?? "BT9007",
            tuning.GetBuildInValue("VARIABLE_APP_UPDATE_BUTTON_TEXT_ID") ?? Ok, action, Back: action)
        { Stays = true });
    }

    public static void FacebookLogin(Action? okAction) => Tell(Notice, "BT9213", Ok, okAction);

    public static void FacebookLoginCancel(Action? okAction) => Tell(Notice, "BT9214", Ok, okAction);

    public static void FacebookUnlink(Action? okAction) => Tell(Notice, "BT9219", Ok, okAction);

    /// <summary>The save in the cloud is another than this device's.</summary>
    /// <param name="from">Where that was noticed, for the log.</param>
    public static void SyncSaveData(Action? okAction, string from)
    {
        var player = ParameterManager.Instance;
        var counts = player.TempParameter.SyncSaveCountErrorLogData;
        Log.Error($"CallSyncSaveDataDialog From:{from} IsFacebookLinked:{player.IsFacebookLinked()} "
            + $"LocalSaveCount:{counts.LocalSaveCount} ServerSaveCount:{counts.ServerSaveCount} StackTrace:{counts.StackTrace}");
        Tell("BT9005", "BT9217", Ok, okAction);
    }

    /// <summary>The server may have given something, and the save that holds it has not come back. The title fetches it.</summary>
    public static void GiftHasToWait(Action? okAction) => Tell(Notice, "BT9250", Ok, okAction);

    public static void ConfirmGrantedLoginBonus(Action? okAction) => Tell(Notice, "BT9225", Ok, okAction);

    public static void TooFewCoins(Action? okAction, long missing) =>
        MessageDialogManager.Instance.Open(new Message(Notice, "BT9237", Ok, okAction, Back: okAction) { Args = [missing] });

    public static void CopyUserIDToClipboard() => Tell(Notice, "BT9522", Ok, null);

    // ---- questions

    /// <summary>Neither the save nor those before it can be read.</summary>
    public static void SaveBroken(Action? retryAction, Action? anewAction) => AskSafely("BT9235", retryAction, StartAnew, anewAction);

    /// <summary>The same where nothing is lost by it. The cross tries again, too.</summary>
    public static void SaveInCloud(Action? copyAction, Action? retryAction) => Ask(Error, "BT9246", Yes, copyAction, Retry, retryAction);

    /// <summary>Whether the player really means to begin a new game.</summary>
    public static void StartOver(Action? anewAction, Action? cancelAction) =>
        Warn(Error, "BT9243", StartAnew, anewAction, "BT9118", cancelAction);

    /// <summary>Without room on the disk the game cannot even begin.</summary>
    public static void NoRoomToStart(Action? retryAction, Action? leaveAction) => AskSafely("BT9208", retryAction, Leave, leaveAction);

    /// <summary>Downloaded files were found damaged before anything needs them.</summary>
    public static void RepairFiles(Action? okAction, Action? cancelAction) => Ask(Error, "BT9241", Yes, okAction, No, cancelAction);

    /// <summary>The scene cannot be shown, and leads back to the title.</summary>
    public static void SceneBroken(Action? titleAction) => Tell(Error, "BT9242", "BT9119", titleAction);

    /// <summary>The store's own dialog.</summary>
    public static void Purchase(Action? buyAction, Action? cancelAction, string name, string price) =>
        MessageDialogManager.Instance.Open(
            new Message("BT9010", "BT9236", "BT9113", buyAction, Cancel, cancelAction) { Args = [name, price] });

    public static void DownloadSize(Action? okAction, Action? cancelAction, string size) =>
        MessageDialogManager.Instance.Open(new Message(Notice, "BT9205", Yes, okAction, No, cancelAction)
        {
            Args = [size], Picture = "BuildIn/MessageDialog/Images/Village"
        });

    public static void GameEnd(Action? endAction, Action? cancelAction) => Warn("BT9004", "BT9215", Leave, endAction, No, cancelAction);

    public static void Timeout(Action? okAction) => Tell(Notice, "BT9226", Ok, okAction);

    public static void SkipScene(Action? yesAction, Action? noAction) => Ask(Notice, SkipSceneText, Yes, yesAction, No, noAction);

    /// <summary>The scene has ended by itself.</summary>
    internal static void WithdrawSkipScene() => MessageDialogManager.Instance.Withdraw(SkipSceneText);

    public static void SkipVideo(Action? yesAction, Action? noAction) => Ask(Notice, "BT9006", Yes, yesAction, No, noAction);

    public static void UpdateAssetBundleCheckTwoButton(Action? action, Action? cancelAction) =>
        Ask("BT9008", "BT9504", Ok, action, Cancel, cancelAction);

    public static void UpdateAssetBundleCheckOneButton(Action? action, Action? cancelAction) =>
        MessageDialogManager.Instance.Open(new Message("BT9008", "BT9504", Retry, action, Back: cancelAction));

    public static void LogoutPlayGame(Action? action, Action? cancelAction) =>
        Warn(Notice, "BT9232", SignOut, action, Cancel, cancelAction);

    static void Tell(string title, string text, string button, Action? action, int code = 0) =>
        MessageDialogManager.Instance.Open(new Message(title, text, button, action, Back: action) { ErrorCode = code });

    /// <summary>The cross tries again too: it must give nothing up.</summary>
    static void AskSafely(string text, Action? retryAction, string other, Action? otherAction) =>
        MessageDialogManager.Instance.Open(new Message(Error, text, Retry, retryAction, other, otherAction) { Cross = retryAction });

    /// <summary>Asks before something is given up.</summary>
    static void Warn(string title, string text, string yes, Action? yesAction, string no, Action? noAction) =>
        MessageDialogManager.Instance.Open(new Message(title, text, yes, yesAction, no, noAction) { IsWarning = true });

    static void Ask(string title, string text, string yes, Action? yesAction, string no, Action? noAction, int code = 0) =>
        MessageDialogManager.Instance.Open(new Message(title, text, yes, yesAction, no, noAction) { ErrorCode = code });
}
