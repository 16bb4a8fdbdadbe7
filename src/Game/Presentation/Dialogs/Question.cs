using Tavi.Framework;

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
}
