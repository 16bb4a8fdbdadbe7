namespace Tavi.Framework;

/// <summary>Runs step routines and delayed calls that must outlive whoever started them.</summary>
public sealed class RoutineManager : SingletonComponent<RoutineManager>
{
    public void Initialize() { }

    /// <summary>Starts a routine; its first step runs inside the call. Returns none when it has ended there.</summary>
    public Routine? StartIE(IEnumerator<Wait> routine) => StartRoutine(routine);

    /// <summary>Calls an action once, after that much game time and in the next frame at the earliest.</summary>
    public Routine? DoAfterTime(float fTime, Action action)
    {
        return StartRoutine(Delay());

        IEnumerator<Wait> Delay()
        {
            yield return Wait.Seconds(fTime);
            action();
        }
    }

    /// <summary>Stops a routine or delayed call. An ended one, or none, is no matter.</summary>
    public void StopDoAfterTime(Routine? handle) => StopRoutine(handle);
}
