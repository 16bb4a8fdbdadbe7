/*
 * Counts calls of Step from Start on, leaves out paused ones, and calls the action once the wait
 * is reached.
 */
using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>Calls its action once, after a number of steps.</summary>
public sealed class FrameTimer : StepTimer
{
    long waitCounter;

    /// <summary>Steps since the start.</summary>
    public long Counter { get; private set; }

    public void Start(long waitCounter)
    {
        (this.waitCounter, Counter) = (waitCounter, 0);
        Begin();
    }

    public override void Stop()
    {
        base.Stop();
        Counter = waitCounter = 0;
    }

    private protected override void Step()
    {
        if (waitCounter > 0)
        {
            if (!IsPause)
                Counter++;
            if (Counter < waitCounter)
                return;
        }
        // Stopping comes first, so an action that calls Start again keeps its new wait.
        Stop();
        CallFunction();
    }
}
