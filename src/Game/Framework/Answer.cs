namespace Tavi.Framework;

/// <summary>What a callback will tell, for a routine that waits for it: <c>yield return Wait.For(answer)</c>.</summary>
public sealed class Answer<T> : ILoad
{
    public Answer() { }

    /// <param name="ask">Asks, and is given the callback.</param>
    public Answer(Action<Action<T>> ask) => ask(Take);

    public bool IsDone { get; private set; }

    public bool HasFailed => false;

    public float Progress => IsDone ? 1 : 0;

    /// <summary>What was told; the first time counts.</summary>
    public T Value { get; private set; } = default!;

    public void Take(T value)
    {
        if (!IsDone)
            (Value, IsDone) = (value, true);
    }
}
