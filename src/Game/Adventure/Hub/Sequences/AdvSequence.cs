using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>One stretch of a visit. Its routine begins when the hub switches to it and ends with the next switch, at the latest.</summary>
abstract class AdvSequence(AdventureManager hub)
{
    readonly List<Routine?> routines = [];
    Routine? work;

    protected AdventureManager Hub { get; } = hub;

    /// <summary>Its work has ended while it was still its turn: something went wrong before the last step.</summary>
    public bool HasFailed => work is { IsRunning: false };

    protected static ParameterManager Player => ParameterManager.Instance;

    protected static TempParameter Visit => ParameterManager.Instance.TempParameter;

    public virtual void OnActivate() => Restart(Run());

    public virtual void OnDeactivate()
    {
        foreach (var routine in routines)
            Hub.StopRoutine(routine);
        routines.Clear();
        work = null;
    }

    public virtual void OnFrame() { }

    /// <summary>The work of this stretch; its last step asks the hub for the next one.</summary>
    protected abstract IEnumerator<Wait> Run();

    /// <summary>Begins the work anew without a switch.</summary>
    protected void Restart(IEnumerator<Wait> steps)
    {
        OnDeactivate();
        work = Begin(steps);
    }

    /// <summary>Does a part of the work: yield the answer to wait for its end.</summary>
    protected Wait Do(IEnumerator<Wait> steps) => Wait.For(Begin(steps));

    /// <summary>Begins a part of the work beside the rest. It ends with the sequence, at the latest.</summary>
    protected Routine? Begin(IEnumerator<Wait> steps)
    {
        var routine = Hub.StartRoutine(steps);
        routines.Add(routine);
        return routine;
    }
}
