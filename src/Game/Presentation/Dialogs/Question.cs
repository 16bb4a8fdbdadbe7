using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>Dialogs for routines, which wait for the player's answer.</summary>
public static class Question
{
    /// <summary>Opens a dialog with two buttons. True for the first one.</summary>
    public static Answer<bool> Ask(Action<Action, Action> open)
    {
        var answer = new Answer<bool>();
        open(() => answer.Take(true), () => answer.Take(false));
        return answer;
    }

    /// <summary>Opens a dialog with one button.</summary>
    public static Answer<bool> Tell(Action<Action> open)
    {
        var answer = new Answer<bool>();
        open(() => answer.Take(true));
        return answer;
    }

    /// <summary>
    /// Asks a server, and after each failure again for as long as the player wants that. The last answer is told, be it a failure. The
    /// player sees that the server is asked.
    /// </summary>
    /// <param name="owner">What ends it.</param>
    /// <param name="open">Says what has failed; without it, that there is no room, or that the network cannot be reached.</param>
    public static Answer<T> Insist<T>(Component owner, Func<Answer<T>> ask, Func<T, bool> hasFailed, Action<Action, Action>? open = null)
    {
        var last = new Answer<T>();
        owner.StartRoutine(Try());
        return last;

        IEnumerator<Wait> Try()
        {
            var (sign, goesOn) = ($"{owner.GetType().Name}.{nameof(Insist)}", true);
            while (goesOn)
            {
                Answer<T> answer;
                LoadingGimmick.Instance.StartSmallConnecting(sign);
                try
                {
                    answer = ask();
                    yield return Wait.For(answer);
                }
                finally
                {
                    LoadingGimmick.Instance.EndSmallPerform(sign);
                }
                if (goesOn = hasFailed(answer.Value))
                {
                    // On a full disk the services, which lie on it as well, refuse everything.
                    var again = Ask(open ?? (SaveDataManager.Instance.HasFailed
                        ? MessageDialogCreator.StorageError : MessageDialogCreator.NetworkError));
                    yield return Wait.For(again);
                    goesOn = again.Value;
                }
                if (!goesOn)
                    last.Take(answer.Value);
            }
        }
    }
}
