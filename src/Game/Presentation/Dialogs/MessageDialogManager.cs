using System.Globalization;
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>
/// The one dialog with which the game speaks to the player. It outlives changes of scene; what is opened while it is shown takes its place.
/// <see cref="MessageDialogCreator"/> has all its messages.
/// </summary>
public sealed class MessageDialogManager : Singleton<MessageDialogManager>
{
    MessageDialogObject dialog = null!;

    protected override void OnMade() => dialog = MakeDriver<MessageDialogObject>("MessageDialogObject");

    /// <summary>The dialog is shown.</summary>
    public bool IsOpen => dialog.IsOpen;

    internal void Open(Message message) => dialog.Open(message);

    /// <summary>What the dialog says and what its buttons do. Texts are given by their ids.</summary>
    /// <param name="Left">The button of the main answer; none for a message that only something else can end.</param>
    /// <param name="Right">The other answer; none for a single button.</param>
    /// <param name="Back">What the back key and the cross do.</param>
    internal sealed record Message(
        string Title, string Text, string Left = "", Action? LeftAction = null, string Right = "", Action? Back = null)
    {
        public object?[] Args { get; init; } = [];
        public int ErrorCode { get; init; }

        /// <summary>Answers do not close it.</summary>
        public bool Stays { get; init; }
    }

    sealed class MessageDialogObject : Component
    {
        const string Template = "BuildIn/MessageDialog/MessageDialog";

        SceneObject? window;
        WindowMotion motion = null!;
        Transform left = null!, right = null!, close = null!, words = null!;
        float leftX;
        Vector3 wordsPosition;
        Message? message;

        public bool IsOpen => message is not null;

        protected override void OnCreate()
        {
            if (World.Assets.Load<SceneObject>(Template)?.Copy(Transform) is not { } made)
                return;
            window = made;
            motion = new WindowMotion(made.Transform);
            (left, right, close) = (Find("LeftButton"), Find("RightButton"), Find("CloseButton"));
            leftX = left.LocalPosition.X;
            words = Find("MessageText");
            wordsPosition = words.LocalPosition;
            left.Object.Get<Button>()!.Clicked.Add(() => Answer(message?.LeftAction));
            right.Object.Get<Button>()!.Clicked.Add(() => Answer(message?.Back));
            close.Object.Get<Button>()!.Clicked.Add(() => Answer(message?.Back));
            made.SetActive(false);
        }

        Transform Find(string name) => window!.Transform.Child(name);

        void Say(string part, string words) => window!.Transform.Part<Text>(part).Words = words;

        /// <summary>The text of that id; what is none stands for itself.</summary>
        static string Read(string textID) => TextManager.Instance.TryGetText(textID, out var text) ? text : textID;

        public void Open(Message next)
        {
            if (window is null)
            {
                Log.Error($"The dialog cannot be shown: {Read(next.Text)}");
                return;
            }
            var isNew = message is null;
            message = next;
            window.SetActive(true);
            Say("TitleText", Read(next.Title));
            Say("MessageText", TextManager.Fill(Read(next.Text), next.Args));
            Say("ErrorCodeText", next.ErrorCode == 0 ? "" : $"Code:{next.ErrorCode.ToString(CultureInfo.InvariantCulture)}");
            var (hasLeft, hasRight) = (next.Left.Length > 0, next.Right.Length > 0);
            left.Object.SetActive(hasLeft);
            right.Object.SetActive(hasRight);
            close.Object.SetActive(hasLeft);
            // A single button stands in the middle.
            left.LocalPosition = left.LocalPosition with { X = hasRight ? leftX : 0 };
            words.LocalPosition = hasLeft ? wordsPosition : Find("LongMessagePosition").LocalPosition;
            Caption(left, next.Left);
            Caption(right, next.Right);
            BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_MESSAGE_DIALOG);
            // Without a button the key does nothing, and reaches nobody below either.
            BackKeyManager.Instance.AddListener(BackKeyManager.BACKKEYACTION_MESSAGE_DIALOG, BackKeyManager.Priority.Dialog,
                hasLeft ? () => Answer(message?.Back) : static () => { });
            if (!isNew)
                return;
            SystemSound.PlayOpen();
            motion.Open();
        }

        static void Caption(Transform button, string textID)
        {
            if (textID.Length > 0)
                button.Object.GetInChildren<Text>(withInactive: true)?.Words = Read(textID);
        }

        void Answer(Action? action)
        {
            if (message is not { } answered)
                return;
            if (!answered.Stays)
            {
                message = null;
                BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_MESSAGE_DIALOG);
                SystemSound.PlayClose();
                motion.Close();
            }
            action?.Invoke();
        }

        protected override void OnFrame()
        {
            if (window is not { IsActive: true } shown)
                return;
            motion.Run();
            if (motion.IsHidden && message is null)
                shown.SetActive(false);
        }
    }
}
