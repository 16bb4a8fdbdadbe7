namespace Tavi.Toolkit;

/// <summary>Holds one action that is called once or many times.</summary>
public sealed class EventCallFunction
{
    Action? action;

    public void SetAction(Action? value) => action = value;

    public void ClearAction() => action = null;

    public void CallFunction() => action?.Invoke();

    /// <summary>Calls the action and lets go of it.</summary>
    public void OneCallFunction()
    {
        var held = action;
        action = null;
        held?.Invoke();
    }
}
