using System.Numerics;
using Tavi.Framework;

namespace Tavi.Common;

/// <summary>Moves between two places or sizes that go on whoever began them.</summary>
public static class Utility
{
    /// <summary>Calls the step in each frame with both ends and how far it is, and the end once the time has passed.</summary>
    public static Routine? VecterLerp(
        float fTime, Vector3 fromVecter, Vector3 toVecter, Ease easeType, Action<Vector3, Vector3, float> lerpAction, Action finishedAction)
    {
        return RoutineManager.Instance.StartIE(Run());

        IEnumerator<Wait> Run()
        {
            for (var passed = 0f; passed < fTime; passed += Global.DeltaTime)
            {
                lerpAction(fromVecter, toVecter, Easing.Get(easeType, passed, fTime, 0, 1, 1));
                yield return Wait.Frame;
            }
            finishedAction();
        }
    }

    public static void StopVecterLerp(Routine? move) => move?.Stop();
}
