namespace Tavi.Puzzle;

/// <summary>Runs the current sequence of the stage.</summary>
public sealed class PuzzleSequenceManager
{
    readonly List<SequenceBase> sequences = [];

    public SequenceBase? Sequence { get; private set; }

    public void Add(SequenceBase sequence) => sequences.Add(sequence);

    public T? Find<T>() where T : SequenceBase => sequences.OfType<T>().FirstOrDefault();

    /// <summary>Switches over; the first step of the new sequence runs inside the call.</summary>
    public T ChangeSequence<T>() where T : SequenceBase
    {
        var next = Find<T>() ?? throw new InvalidOperationException($"The stage has no {typeof(T).Name}.");
        next.Reset();
        Sequence = next;
        next.Sequence();
        return next;
    }

    public void CallSequence() => Sequence?.Sequence();

    public bool IsSequence<T>() where T : SequenceBase => Sequence is T;
}
