using Tavi.Common;

namespace Tavi.Framework;

/// <summary>
/// An eased change of colour that outlives whoever ordered it. The colour goes to a callback, one a frame and the exact target last;
/// a new change takes the place of the running one.
/// </summary>
public sealed class ColorLerp
{
    /// <summary>Channels that keep their start value.</summary>
    [Flags]
    public enum ColorMask
    {
        None = 0, R = 1, G = 2, B = 4, A = 8, RGB = 7
    }

    Action<Color>? setColor;
    Routine? running;

    public void SetCallback(Action<Color>? callback) => setColor = callback;

    public void SetColor(
        float time, Color fromColor, Color toColor, ColorMask mask = ColorMask.None,
        Action? callbackFinish = null, Ease easeType = Ease.Linear)
    {
        if (RoutineManager.Instance is not { } runner)
            return;
        StopColorLerp();
        // One that has ended already may have begun the next.
        running = runner.StartIE(Change()) ?? running;

        IEnumerator<Wait> Change()
        {
            if (setColor is null)
                yield break;
            var target = Filter(fromColor, toColor, mask);
            for (var elapsed = 0f; elapsed < time;)
            {
                elapsed += Global.DeltaTime;
                var rate = Math.Clamp(Easing.Get(easeType, elapsed, time, 0, 1, 1), 0, 1);
                setColor(Color.Lerp(fromColor, target, rate));
                yield return Wait.Frame;
            }
            setColor(target);
            callbackFinish?.Invoke();
        }
    }

    public bool IsLerp() => running is { IsRunning: true };

    /// <summary>Ends the change where it stands, without the call at its end.</summary>
    public void StopColorLerp() => running?.Stop();

    /// <summary>For the owner to call when it goes.</summary>
    public void OnDestroy() => StopColorLerp();

    public static Color Filter(Color from, Color to, ColorMask mask) => new(
        mask.HasFlag(ColorMask.R) ? from.R : to.R,
        mask.HasFlag(ColorMask.G) ? from.G : to.G,
        mask.HasFlag(ColorMask.B) ? from.B : to.B,
        mask.HasFlag(ColorMask.A) ? from.A : to.A);
}
