namespace Tavi.Engine;

/// <summary>The handle of a step routine that was still running when its start call returned.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    readonly Component owner;
    readonly RoutineRunner runner;
    bool inStep;

    internal Routine(IEnumerator<Wait> steps, Component owner, RoutineRunner runner) =>
        (this.steps, this.owner, this.runner) = (steps, owner, runner);

    /// <summary>True until the routine has ended, was stopped, or its owner is gone.</summary>
    public bool IsRunning { get; private set; } = true;

    internal Wait Waiting => steps.Current;

    /// <summary>Game time at which a wait for seconds is over.</summary>
    internal double WakeAt;

    /// <summary>The frame in which it went to sleep.</summary>
    internal long AsleepSince;

    /// <summary>Who waits for this one to end. They resume right after it, in the same pass.</summary>
    internal List<Routine>? Followers;

    /// <summary>Ends the routine. Nothing more of it runs but the clean-up it has declared.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        End();
        runner.WakeFollowersNextFrame(this);
        if (!inStep)
            CleanUp();
    }

    /// <summary>Runs to the next wait. False when the routine has ended.</summary>
    internal bool Step()
    {
        inStep = true;
        var goesOn = false;
        try
        {
            goesOn = steps.MoveNext();
        }
        catch (Exception failure)
        {
            Log.Error($"A routine failed on {owner}: {steps.GetType().Name}", failure);
        }
        inStep = false;
        if (goesOn && IsRunning)
            return true;
        if (IsRunning)
            End();
        CleanUp();
        return false;
    }

    void End()
    {
        IsRunning = false;
        owner.Routines?.Remove(this);
    }

    void CleanUp()
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception failure)
        {
            Log.Error($"The clean-up of a routine failed on {owner}: {steps.GetType().Name}", failure);
        }
    }
}
