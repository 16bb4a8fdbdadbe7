using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;
using static Tavi.Presentation.MessageDialogManager;

namespace Tavi.Presentation;

/// <summary>The window of <see cref="MessageDialogManager"/>.</summary>
[Template("BuildIn/MessageDialog/MessageDialog")]
public sealed class MessageDialog : Component
{
    const string Code = "BT9109";

    [Part] readonly WindowMotion motion = null!;
    [Part("TitleText")] readonly Text title = null!;
    [Part("MessageText")] readonly Text words = null!;
    [Part("ErrorCodeText")] readonly Text errorCode = null!;
    [Part("Base")] readonly SceneObject window = null!;
    [Part("Picture")] readonly Image picture = null!;
    [Part("LongMessagePosition")] readonly Transform longPlace = null!;
    [Part("LeftButton")] readonly Button left = null!;
    [Part("LeftButton/Label")] readonly Text leftCaption = null!;
    [Part("LeftButton")] readonly Image leftLook = null!;
    [Part("RightButton")] readonly Button right = null!;
    [Part("RightButton")] readonly Image rightLook = null!;
    [Part("RightButton/Label")] readonly Text rightCaption = null!;
    [Part("CloseButton")] readonly Button close = null!;

    /// <summary>What the window needs besides its words.</summary>
    const float WithButtons = 352, WithoutButtons = 250;

    /// <summary>So much of a picture stands where there is room without it.</summary>
    const float Overlap = 50;

    float leftX;
    Vector3 wordsPosition;
    Sprite? bright, calm;
    Message? message;

    public bool IsOpen => message is not null;

    protected override void OnCreate()
    {
        (leftX, wordsPosition) = (left.Transform.LocalPosition.X, words.Transform.LocalPosition);
        (bright, calm) = (leftLook.Sprite, rightLook.Sprite);
        left.Clicked.Add(() => Answer(message?.LeftAction));
        right.Clicked.Add(() => Answer(message?.Back));
        close.Clicked.Add(() => Answer(message?.Cross));
    }

    /// <summary>The text of that id; what is none stands for itself.</summary>
    internal static string Read(string textID) => TextManager.Instance.TryGetText(textID, out var text) ? text : textID;

    /// <summary>What the title or a button says: some messages have words of their own for it, below them in the file of texts.</summary>
    static string Read(Message message, string part, string usual) =>
        Read(TextManager.Instance.HasBuildInText($"{message.Text}_{part}") ? $"{message.Text}_{part}" : usual);

    internal void Open(Message next)
    {
        var isNew = message is null;
        if (message is { Stays: false } replaced)
            // Somebody waits for an answer.
            World.Post(() => replaced.Cross?.Invoke());
        message = next;
        Object.SetActive(true);
        title.Words = Read(next, "TITLE", next.Title);
        words.Words = TextManager.Fill(Read(next.Text), next.Args);
        errorCode.Words = next.ErrorCode == 0 ? "" : TextManager.Fill(Read(Code), $"{next.ErrorCode}");
        var (hasLeft, hasRight) = (next.Left.Length > 0, next.Right.Length > 0);
        left.Object.SetActive(hasLeft);
        right.Object.SetActive(hasRight);
        close.Object.SetActive(hasLeft && !next.Stays);
        (leftCaption.Words, rightCaption.Words) = (Read(next, "LEFT", next.Left), Read(next, "RIGHT", next.Right));
        (leftLook.Sprite, rightLook.Sprite) = next.IsWarning ? (calm, bright) : (bright, calm);
        // A single button stands in the middle.
        left.Transform.SetLocalPositionX(hasRight ? leftX : 0);
        // The window is as high as its words and its picture, and the words stay above the buttons.
        picture.Sprite = next.Picture.Length > 0 ? World.Assets.Load<Sprite>(next.Picture) : null;
        picture.Object.SetActive(picture.Sprite is not null);
        var more = picture.Object.IsActive ? picture.Rect!.Size.Y - Overlap : 0;
        window.Rect!.Resize(window.Rect.Size with { Y = (hasLeft ? WithButtons : WithoutButtons) + words.Layout.Size.Y + more });
        words.Transform.LocalPosition = (hasLeft ? wordsPosition : longPlace.LocalPosition) - new Vector3(0, more / 2, 0);
        BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_MESSAGE_DIALOG);
        // Without a button the key does nothing, and reaches nobody below either.
        BackKeyManager.Instance.AddListener(BackKeyManager.BACKKEYACTION_MESSAGE_DIALOG, BackKeyManager.Priority.Dialog,
            hasLeft ? () => Answer(message?.Cross) : static () => { });
        if (!isNew)
        {
            motion.Renew();
            return;
        }
        SystemSound.PlayOpen();
        motion.Open();
    }

    internal void Withdraw(string textID)
    {
        if (message?.Text == textID)
            Answer(null);
    }

    void Answer(Action? action)
    {
        if (message is not { } answered)
            return;
        if (!answered.Stays)
            Close();
        action?.Invoke();
    }

    void Close()
    {
        message = null;
        BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_MESSAGE_DIALOG);
        SystemSound.PlayClose();
        motion.Close();
    }

    protected override void OnFrame()
    {
        if (message?.IsOver?.Invoke() == true)
            Close();
        if (motion.IsHidden && message is null)
            Object.SetActive(false);
    }
}
