using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>
/// The one dialog with which the game speaks to the player. It outlives changes of scene. What is opened while it is shown takes its place,
/// as if the player had gone back from what was there. <see cref="MessageDialogCreator"/> has all its messages.
/// </summary>
public sealed class MessageDialogManager : Singleton<MessageDialogManager>
{
    MessageDialog? dialog;

    protected override void OnMade()
    {
        dialog = World.Current.Make<MessageDialog>();
        dialog?.Object.SurviveSceneChanges();
        dialog?.Object.SetActive(false);
    }

    /// <summary>The dialog is shown.</summary>
    public bool IsOpen => dialog is { IsOpen: true };

    /// <summary>Takes a question back that nobody needs to answer any more, if it is still there.</summary>
    public void Withdraw(string textID) => dialog?.Withdraw(textID);

    internal void Open(Message message)
    {
        if (dialog is null)
            Log.Error($"The dialog cannot be shown: {MessageDialog.Read(message.Text)}");
        else
            dialog.Open(message);
    }

    /// <summary>What the dialog says and what its buttons do. Texts are given by their ids.</summary>
    /// <param name="Left">The button of the main answer; none for a message that only something else can end.</param>
    /// <param name="Right">The other answer; none for a single button.</param>
    /// <param name="Back">What the other answer does, and so do the back key and the cross.</param>
    internal sealed record Message(
        string Title, string Text, string Left = "", Action? LeftAction = null, string Right = "", Action? Back = null)
    {
        public object?[] Args { get; init; } = [];
        public int ErrorCode { get; init; }

        /// <summary>The main answer gives something up: the other one is the bright button.</summary>
        public bool IsWarning { get; init; }

        /// <summary>Stands above the words: a sprite that came with the program.</summary>
        public string Picture { get; init; } = "";

        /// <summary>Answers do not close it, and it has no cross.</summary>
        public bool Stays { get; init; }

        /// <summary>As soon as this holds, it goes by itself.</summary>
        public Func<bool>? IsOver { get; init; }

        /// <summary>What the back key and the cross do where the other answer gives something up.</summary>
        public Action? Cross { get; init; } = Back;
    }
}
