namespace Tavi.Engine;

/// <summary>
/// Wakes routines at their points of the frame, in the order in which they went to sleep: so a routine that was started by another,
/// and went to sleep before it, also wakes before it.
/// </summary>
internal sealed class RoutineRunner(Clock clock)
{
    readonly List<Routine> frame = [];
    readonly List<Routine> fixedStep = [];
    readonly List<Routine> endOfFrame = [];
    readonly Stack<List<Routine>> spare = [];

    public Routine? Start(IEnumerator<Wait> steps, Component owner)
    {
        var routine = new Routine(steps, owner, this);
        (owner.Routines ??= []).Add(routine);
        Resume(routine);
        return routine.IsRunning ? routine : null;
    }

    /// <summary>Those that wait for the next frame, for seconds, or for a load.</summary>
    public void WakeForFrame() => Wake(frame);

    public void WakeForFixedStep() => Wake(fixedStep);

    public void WakeForEndOfFrame() => Wake(endOfFrame);

    /// <summary>Whoever waits for a routine that was stopped goes on as well: no wait is left without an end.</summary>
    public void WakeFollowersNextFrame(Routine stopped)
    {
        if (stopped.Followers is not { } followers)
            return;
        stopped.Followers = null;
        foreach (var follower in followers)
            follower.AsleepSince = clock.Frame;
        frame.AddRange(followers);
    }

    void Wake(List<Routine> sleepers)
    {
        if (sleepers.Count == 0)
            return;
        // Whoever goes to sleep again during the pass joins the list behind those who sleep on.
        var due = spare.TryPop(out var list) ? list : [];
        var kept = 0;
        for (var i = 0; i < sleepers.Count; i++)
            if (sleepers[i] is { IsRunning: true } routine)
                if (IsDue(routine))
                    due.Add(routine);
                else
                    sleepers[kept++] = routine;
        sleepers.RemoveRange(kept, sleepers.Count - kept);
        foreach (var routine in due)
            if (routine.IsRunning)
                Resume(routine);
        due.Clear();
        spare.Push(due);
    }

    bool IsDue(Routine routine) => routine.Waiting.Until switch
    {
        Wait.Kind.EndOfFrame or Wait.Kind.FixedStep => true,
        _ when routine.AsleepSince == clock.Frame => false,
        Wait.Kind.Seconds => clock.Time >= routine.WakeAt,
        Wait.Kind.Load => ((ILoad)routine.Waiting.Target!).IsDone,
        _ => true
    };

    void Resume(Routine routine)
    {
        if (routine.Step())
            Sleep(routine);
        else if (routine.Followers is { } followers)
        {
            routine.Followers = null;
            foreach (var follower in followers)
                if (follower.IsRunning)
                    Resume(follower);
        }
    }

    void Sleep(Routine routine)
    {
        var wait = routine.Waiting;
        switch (wait.Until)
        {
            case Wait.Kind.EndOfFrame:
                endOfFrame.Add(routine);
                break;
            case Wait.Kind.FixedStep:
                fixedStep.Add(routine);
                break;
            case Wait.Kind.Routine when wait.Target is Routine { IsRunning: true } other:
                (other.Followers ??= []).Add(routine);
                break;
            default:
                routine.WakeAt = clock.Time + wait.Time;
                routine.AsleepSince = clock.Frame;
                frame.Add(routine);
                break;
        }
    }
}
