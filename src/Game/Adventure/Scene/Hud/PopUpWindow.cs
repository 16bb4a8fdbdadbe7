using System.Globalization;
using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// A face and a sentence at the edge of the place. It also sees to it that only one person speaks at a time, here or in a balloon, and that
/// somebody says something when the player has been still for long.
/// </summary>
public sealed class PopUpWindow : Component, IAdventureStartPopup, IClicked
{
    static readonly Vector2 Largest = new(820, 150), Margin = new(238, 74), Smallest = new(420, 132);

    [Part("PopUp_Window")] readonly Animator window = null!;
    [Part("Face")] readonly Image face = null!;
    [Part("SentenceText")] readonly Text sentence = null!;

    readonly List<PopUpMessage> messages = [];
    ePopUpMessageTriggerType wanted = ePopUpMessageTriggerType.Max;
    string speaker = "";
    Action? closeSpeaker;
    float timer, pause, stay;

    /// <summary>Nobody says anything by themselves: a lesson has the word.</summary>
    public bool IsForceStopPopupMessage
    {
        get;
        set
        {
            if (field = value)
                ResetEntrySpeak();
        }
    }

    /// <summary>Somebody is speaking.</summary>
    public bool IsEntry() => closeSpeaker is not null;

    static AdventureManager Hub => AdventureManager.Instance;

    static float Seconds(string variable) => float.TryParse(
        ParameterManager.Instance.VariableDataBase.GetText(variable), CultureInfo.InvariantCulture, out var time) ? time : 5;

    protected override void OnCreate() =>
        (timer, stay) = (pause = Seconds("VARIABLE_POPUP_MESSAGE_INTERVAL"), Seconds("VARIABLE_POPUP_MESSAGE_TIME"));

    public void AddMessage(PopUpMessage message)
    {
        messages.Add(message);
        if (message.VoiceID.Length > 0)
            VoiceManager.Instance.LoadVoice(message.CharaID, message.VoiceID, LoadCategory.ADVENTURE);
    }

    public void AllRemoveMessageToType(ePopUpMessageTriggerType type) => messages.RemoveAll(message => message.Type == type);

    /// <summary>One of the lines for that occasion is said in its turn among what appears on arrival.</summary>
    public bool RequestChangeMessage(ePopUpMessageTriggerType type)
    {
        if (type != ePopUpMessageTriggerType.Abandoned && !messages.Exists(message => message.Type == type))
            return false;
        wanted = type;
        Hub.Gate.EntryAdventureStartPopup(this);
        return true;
    }

    public bool IsPopup() => wanted != ePopUpMessageTriggerType.Max;

    public bool IsPopupEnd() => true;

    public AdventureStartPopupPriority GetPriority() => AdventureStartPopupPriority.PopUpMessage;

    public void DoPopup()
    {
        var type = wanted;
        wanted = ePopUpMessageTriggerType.Max;
        if (IsForceStopPopupMessage)
            return;
        if (type == ePopUpMessageTriggerType.Abandoned)
        {
            Hub.AdventureScene?.MainPartInfoHolderManager?.RequestRandomPlayMessageBalloon();
            return;
        }
        var fitting = messages.FindAll(message => message.Type == type);
        if (fitting.Count == 0)
            return;
        var message = fitting[StaticFunctions.RandomForPCG32(fitting.Count)];
        messages.Remove(message);
        if (type == ePopUpMessageTriggerType.FromPuzzle)
            PlayMessage(message, "");
        else
            Hub.UI!.MainPartUI.PlayPopUpMessageCheckCharaID(message.TextID, message.CharaID, message.SpriteID, "");
    }

    /// <summary>Says a line here, as soon as the speaker's face is loaded.</summary>
    public void PlayMessage(PopUpMessage message, string stUniqueID)
    {
        if (!CanSpeak(stUniqueID))
            return;
        EntrySpeak(stUniqueID, Open, () => window.Play("PopUpWindowPopDown"));

        void Open()
        {
            if (message.VoiceID.Length > 0)
                VoiceManager.Instance.PlayVoiceOneShot(message.VoiceID, SoundPriority.Normal);
            sentence.Words = TextManager.Instance.GetText(message.TextID);
            SpeechBalloon.Fit(window.Object.Rect!, sentence, Largest, Margin, Smallest);
            face.Object.SetActive(false);
            ConvertToSprite.LoadSprite(AdventureTexturePathGetter.GetPath(message.SpriteID), sprite =>
            {
                if (IsDestroyed)
                    return;
                face.Sprite = sprite;
                face.Object.SetActive(sprite is not null);
            });
            window.Object.SetActive(true);
            window.Play("PopUpWindowPopUp");
        }
    }

    /// <summary>Whoever has read it can tap it away.</summary>
    public void OnClicked() => ResetEntrySpeak();

    public bool CanSpeak(string stCheckID) => stCheckID.Length == 0 || stCheckID != speaker;

    /// <summary>Somebody begins to speak; whoever spoke before stops.</summary>
    public void EntrySpeak(string stEntryID, Action openAction, Action closeAction)
    {
        ResetEntrySpeak();
        (speaker, closeSpeaker, timer) = (stEntryID, closeAction, stay);
        openAction();
    }

    public void ResetEntrySpeak()
    {
        var close = closeSpeaker;
        (speaker, closeSpeaker, timer) = ("", null, pause);
        close?.Invoke();
    }

    /// <summary>What was said before a scene is not said again after it.</summary>
    protected override void OnDeactivate()
    {
        ResetEntrySpeak();
        window.Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (Hub.UI?.PopupUI.IsActiveObjects() == true)
        {
            ResetEntrySpeak();
            return;
        }
        if (!IsEntry() && !Hub.Gate.CanUserAction() || (timer -= Global.DeltaTime) > 0)
            return;
        if (IsEntry())
            ResetEntrySpeak();
        else
        {
            timer = pause;
            RequestChangeMessage(ePopUpMessageTriggerType.Abandoned);
        }
    }
}
