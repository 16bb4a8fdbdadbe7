/*
 * Connects the switches and buttons of the options page to the player's settings. OnCreate gives
 * each OptionSwitch one function that reads the setting and one that changes it; the switch shows
 * what the setting says after the change, and saves. Achievements take a longer way, because
 * signing out waits for an answer: there the nested Choose updates the page and saves by itself.
 * OnActivate writes the ID and the achievements text, while OnFrame keeps the account link
 * current.
 */
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Sound, reminders, achievements, the account, and the ways to help and to the small print.</summary>
sealed class UIMainMenuOptionController : Component
{
    [Part("BGM")] readonly OptionSwitch music = null!;
    [Part("SE")] readonly OptionSwitch sounds = null!;
    [Part("Voice")] readonly OptionSwitch voices = null!;
    [Part("Notify")] readonly OptionSwitch reminders = null!;
    [Part("PlayGame")] readonly OptionSwitch achievements = null!;
    [Part("Achievements_Button")] readonly Button medals = null!;
    [Part("Earned_Text")] readonly Text earned = null!;
    [Part("Link_Button")] readonly Button link = null!;
    [Part("Link_Button/Label")] readonly UITextControl linkWords = null!;
    [Part("Linked")] readonly SceneObject linked = null!;
    [Part("ID")] readonly SceneObject identity = null!;
    [Part("UserID_Text")] readonly Text userID = null!;
    [Part("Copy_Button")] readonly Button copy = null!;
    [Part("Support_Button")] readonly Button support = null!;
    [Part("About_Button")] readonly Button about = null!;
    [Part("Coin_Button")] readonly Button coins = null!;

    static AdventureManager Hub => AdventureManager.Instance;

    static ParameterManager Player => ParameterManager.Instance;

    static OptionParameter Options => Player.GameParameter.OptionParameter;

    protected override void OnCreate()
    {
        // Mute is what is stored, but the switch shows sound: switching on passes true, which
        // becomes SetBGMMute(false), and the state is then read back as not muted. The two
        // negations must stay paired.
        music.Set(static () => !Player.IsBGMMute(), static isOn => Player.SetBGMMute(!isOn));
        sounds.Set(static () => !Player.IsSEMute(), static isOn => Player.SetSEMute(!isOn));
        voices.Set(static () => !Player.IsVoiceMute(), static isOn => Player.SetVoiceMute(!isOn));
        reminders.Set(static () => !Options.DisablePushNotification, SwitchReminders);
        achievements.Set(static () => !Options.DisableLoginPlayGameServices, SwitchAchievements);
        medals.Clicked.Add(UIAchievements.Open);
        // The link state is read at the tap, so the window fits an account that was linked after
        // this page was created.
        link.Clicked.Add(() => Open(Player.IsFacebookLinked() ? ePopupUIType.FacebookUnlink : ePopupUIType.FacebookInfo));
        copy.Clicked.Add(() =>
        {
            World.Clipboard.Text = Player.GameParameter.UserParameter.UserID;
            MessageDialogCreator.CopyUserIDToClipboard();
        });
        support.Clicked.Add(static () => SDKManager.Instance.Support.FAQ());
        about.Clicked.Add(static () => UIWebViewPaperWindowController.Open(
            0, new() { titleID = "BT9401", url = UIWebViewController.OwnText + "BT9402" },
            new() { titleID = "BT9403", url = UIWebViewController.OwnText + "BT9404" }));
        coins.Clicked.Add(static () => Open(ePopupUIType.CheckCoin));
    }

    protected override void OnActivate()
    {
        userID.Words = Player.GameParameter.UserParameter.UserID;
        identity.SetActive(userID.Words.Length > 0);
        ShowEarned();
    }

    /// <summary>None are counted, and none shown, for players who have signed out.</summary>
    void ShowEarned()
    {
        medals.IsInteractable = !Options.DisableLoginPlayGameServices;
        earned.Words = medals.IsInteractable ? UIAchievements.Summary : "";
    }

    static void Open(ePopupUIType type) => Hub.UI?.PopupUI.Open(type);

    /// <summary>What was to come already does not come either; that lives are back is told again once they are wanted.</summary>
    static void SwitchReminders(bool isOn)
    {
        Options.DisablePushNotification = !isOn;
        if (isOn)
            Player.GameParameter.HeartParameter.Remind();
        else
            PushNotificationManager.Instance.DisablePushNotification();
    }

    /// <summary>Signing in happens at once, signing out only after a question.</summary>
    void SwitchAchievements(bool isOn)
    {
        // Switching off changes no setting until the question is confirmed. OptionSwitch reads the
        // setting back once this returns, so the toggle shows on again while the question is open,
        // and moves to off when Choose runs. That is also why a refusal needs no handling.
        if (isOn)
            Choose(isOptedOut: false, static () => SDKManager.Instance.Achievement.Login(isSilent: false));
        else
            MessageDialogCreator.LogoutPlayGame(
                () => Choose(isOptedOut: true, static () => SDKManager.Instance.Achievement.Logout()), null);

        void Choose(bool isOptedOut, Action tell)
        {
            // Stored first, because achievements.Show and ShowEarned read it below.
            Options.DisableLoginPlayGameServices = isOptedOut;
            tell();
            achievements.Show();
            ShowEarned();
            // The switch's own save may have run before the answer came, so the new setting is
            // saved here.
            Hub.DoSaveGameParameter();
        }
    }

    protected override void OnFrame()
    {
        // An account can be linked in a window that lies over this page.
        linked.SetActive(Player.IsFacebookLinked());
        var words = Player.IsFacebookLinked() ? "MENU_UNLINK" : "BT9306";
        // This runs every frame, so the text is assigned when its id changes.
        if (linkWords.textID != words)
            linkWords.textID = words;
    }
}
