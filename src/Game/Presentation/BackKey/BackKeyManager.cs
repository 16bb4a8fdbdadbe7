using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Presentation;

/// <summary>
/// Gives the back key to one listener at a time: the one with the highest priority, the latest among equals. While anybody has switched the
/// key off, or something is being loaded, the lowest one hears it, which tells the player that it does nothing now.
/// </summary>
public sealed class BackKeyManager : Singleton<BackKeyManager>
{
    public enum Priority
    {
        Low = 0, ShowMessage = 1, Puzzle = 2, GameEnd = 3, Dialog = 4, High = 5
    }

    public const string BACKKEYACTION_PUZZLE = "Puzzle", BACKKEYACTION_GAMEEND = "GameEnd", BACKKEYACTION_MESSAGE_DIALOG = "MessageDialog",
        BACKKEYACTION_TOASTMESSAGE = "ToastMessage", BACKKEY_SET_ENABLE_GROBAL_NAME = "Grobal";

    readonly List<(string Name, Priority Priority, Action Callback, Sight Sight)> listeners = [];
    readonly HashSet<string> disabledBy = [];

    public bool Enable => disabledBy.Count == 0;

    protected override void OnMade()
    {
        MakeDriver<Driver>("BackKeyManagerObject").Manager = this;
        AddListener(BACKKEYACTION_TOASTMESSAGE, Priority.ShowMessage, static () => Toast.Show(TextManager.Instance.GetText("BT9503")));
    }

    public void AddListener(string name, Priority priority, Action callback)
    {
        var at = listeners.FindIndex(other => other.Priority > priority);
        // A window that has come by itself is not closed by whoever has not seen it.
        var sight = priority < Priority.Dialog ? default : Sight.Begin();
        listeners.Insert(at < 0 ? listeners.Count : at, (name, priority, callback, sight));
    }

    public void RemoveListener(string name)
    {
        var at = listeners.FindIndex(listener => listener.Name == name);
        if (at >= 0)
            listeners.RemoveAt(at);
    }

    /// <summary>While nothing else wants the key, it asks whether to leave the game.</summary>
    public void AddGameEndListener() =>
        AddListener(BACKKEYACTION_GAMEEND, Priority.GameEnd, static () => MessageDialogCreator.GameEnd(World.Current.Quit, null));

    public void RemoveGameEndListener() => RemoveListener(BACKKEYACTION_GAMEEND);

    /// <summary>Switches the key off or on under a name; it works while no name keeps it off.</summary>
    public void SetEnable(bool isEnable, string key)
    {
        if (isEnable)
            disabledBy.Remove(key);
        else
            disabledBy.Add(key);
    }

    /// <summary>A press of now would be heard.</summary>
    public bool IsReady => Current.Sight.WouldTakeBack;

    (string Name, Priority Priority, Action Callback, Sight Sight) Current =>
        listeners[Enable && LoadingGimmick.Instance.MayLeave ? ^1 : 0];

    sealed class Driver : Component
    {
        public BackKeyManager Manager = null!;

        protected override void OnFrame()
        {
            if (!World.Gesture.IsBack || !Manager.Current.Sight.TakesBack)
                return;
            World.Gesture.HasAsked = true;
            Manager.Current.Callback();
        }
    }
}
