/*
 * Turns a point in time into a value between two ends, along a curve picked by an Ease. Get is the
 * entry that checks its input: it settles an empty duration, caps the time and hands over to the
 * one method for that curve. Each of those divides time by totalTime, lets a shape from Curves
 * bend that share into a rate unless it is linear, and blends start + (end - start) * rate. They
 * can be called directly too, but then the caller must bring a positive totalTime and a time
 * within it. Nothing is kept between calls.
 */
using static Tavi.Engine.Curves;

namespace Tavi.Common;

/// <summary>Eased values by time. Callers mostly ask for a rate between 0 and 1 and put it to their own use.</summary>
public static class Easing
{
    /// <summary>The value at a time, which counts at most as the whole time.</summary>
    /// <param name="s">How far the back curves overshoot; 1 by custom.</param>
    public static float Get(Ease ease, float time, float totalTime, float start, float end, float s)
    {
        // Comes before the curves divide by totalTime, which for 0 would give NaN or infinity. A
        // change without duration thus counts as finished with every ease, even one that the
        // switch does not know.
        if (totalTime <= 0)
            return end;
        // Only the upper side is capped: 1.2 of 1 second becomes 1, while a negative time reaches
        // the curve as it is. A late call gets totalTime itself, on which the exact comparisons in
        // OutExp and InOutExp rely.
        time = Math.Min(time, totalTime);
        // An ease without an arm gives 0, not start or end, so a new member of Ease needs an arm
        // here as well. Only the three back curves take s.
        return ease switch
        {
            Ease.Linear => Linear(time, totalTime, start, end),
            Ease.InQuad => InQuad(time, totalTime, start, end),
            Ease.OutQuad => OutQuad(time, totalTime, start, end),
            Ease.InOutQuad => InOutQuad(time, totalTime, start, end),
            Ease.InCubic => InCubic(time, totalTime, start, end),
            Ease.OutCubic => OutCubic(time, totalTime, start, end),
            Ease.InOutCubic => InOutCubic(time, totalTime, start, end),
            Ease.InQuart => InQuart(time, totalTime, start, end),
            Ease.OutQuart => OutQuart(time, totalTime, start, end),
            Ease.InOutQuart => InOutQuart(time, totalTime, start, end),
            Ease.InQuint => InQuint(time, totalTime, start, end),
            Ease.OutQuint => OutQuint(time, totalTime, start, end),
            Ease.InOutQuint => InOutQuint(time, totalTime, start, end),
            Ease.InSine => InSine(time, totalTime, start, end),
            Ease.OutSine => OutSine(time, totalTime, start, end),
            Ease.InOutSine => InOutSine(time, totalTime, start, end),
            Ease.InExp => InExp(time, totalTime, start, end),
            Ease.OutExp => OutExp(time, totalTime, start, end),
            Ease.InOutExp => InOutExp(time, totalTime, start, end),
            Ease.InCirc => InCirc(time, totalTime, start, end),
            Ease.OutCirc => OutCirc(time, totalTime, start, end),
            Ease.InOutCirc => InOutCirc(time, totalTime, start, end),
            Ease.InBounce => InBounce(time, totalTime, start, end),
            Ease.OutBounce => OutBounce(time, totalTime, start, end),
            Ease.InOutBounce => InOutBounce(time, totalTime, start, end),
            Ease.InBack => InBack(time, totalTime, start, end, s),
            Ease.OutBack => OutBack(time, totalTime, start, end, s),
            Ease.InOutBack => InOutBack(time, totalTime, start, end, s),
            _ => 0
        };
    }

    /// <summary>
    /// The rate is the share of time itself: from 10 to 20, after 1 of 4 seconds, 10 + 10 * 0.25 =
    /// 12.5. With end below start the difference is negative and the value falls.
    /// </summary>
    public static float Linear(float time, float totalTime, float start, float end) => start + (end - start) * (time / totalTime);
    public static float InQuad(float time, float totalTime, float start, float end) => start + (end - start) * Quad(time / totalTime);
    /// <summary>
    /// Out and InOut take the shape as a delegate, so a change to Quad reaches all three of its
    /// curves. The families below work the same way, apart from the back curves.
    /// </summary>
    public static float OutQuad(float time, float totalTime, float start, float end) => start + (end - start) * Out(Quad, time / totalTime);
    public static float InOutQuad(float time, float totalTime, float start, float end) =>
        start + (end - start) * InOut(Quad, time / totalTime);
    public static float InCubic(float time, float totalTime, float start, float end) => start + (end - start) * Cubic(time / totalTime);
    public static float OutCubic(float time, float totalTime, float start, float end) =>
        start + (end - start) * Out(Cubic, time / totalTime);
    public static float InOutCubic(float time, float totalTime, float start, float end) =>
        start + (end - start) * InOut(Cubic, time / totalTime);
    public static float InQuart(float time, float totalTime, float start, float end) => start + (end - start) * Quart(time / totalTime);
    public static float OutQuart(float time, float totalTime, float start, float end) =>
        start + (end - start) * Out(Quart, time / totalTime);
    public static float InOutQuart(float time, float totalTime, float start, float end) =>
        start + (end - start) * InOut(Quart, time / totalTime);
    public static float InQuint(float time, float totalTime, float start, float end) => start + (end - start) * Quint(time / totalTime);
    public static float OutQuint(float time, float totalTime, float start, float end) =>
        start + (end - start) * Out(Quint, time / totalTime);
    public static float InOutQuint(float time, float totalTime, float start, float end) =>
        start + (end - start) * InOut(Quint, time / totalTime);
    public static float InSine(float time, float totalTime, float start, float end) => start + (end - start) * Sine(time / totalTime);
    public static float OutSine(float time, float totalTime, float start, float end) => start + (end - start) * Out(Sine, time / totalTime);
    public static float InOutSine(float time, float totalTime, float start, float end) =>
        start + (end - start) * InOut(Sine, time / totalTime);
    /// <summary>
    /// Time 0 gets the rate 0 without asking Exp, so the change begins exactly at start.
    /// </summary>
    public static float InExp(float time, float totalTime, float start, float end) =>
        start + (end - start) * (time == 0 ? 0 : Exp(time / totalTime));
    /// <summary>
    /// Here the far end is set by hand: at totalTime the rate is exactly 1, whatever Out makes of
    /// Exp there. At time 0 the rate still comes from Out.
    /// </summary>
    public static float OutExp(float time, float totalTime, float start, float end) =>
        start + (end - start) * (time == totalTime ? 1 : Out(Exp, time / totalTime));
    /// <summary>
    /// Time 0 is tested first, so a direct call with 0 for both times gives start, where Get would
    /// give end.
    /// </summary>
    public static float InOutExp(float time, float totalTime, float start, float end) =>
        start + (end - start) * (time == 0 ? 0 : time == totalTime ? 1 : InOut(Exp, time / totalTime));
    public static float InCirc(float time, float totalTime, float start, float end) => start + (end - start) * Circ(time / totalTime);
    public static float OutCirc(float time, float totalTime, float start, float end) => start + (end - start) * Out(Circ, time / totalTime);
    public static float InOutCirc(float time, float totalTime, float start, float end) =>
        start + (end - start) * InOut(Circ, time / totalTime);
    public static float InBounce(float time, float totalTime, float start, float end) => start + (end - start) * Bounce(time / totalTime);
    public static float OutBounce(float time, float totalTime, float start, float end) =>
        start + (end - start) * Out(Bounce, time / totalTime);
    public static float InOutBounce(float time, float totalTime, float start, float end) =>
        start + (end - start) * InOut(Bounce, time / totalTime);

    /// <summary>
    /// Back curves leave the range between start and end for a while. A caller that cannot use a
    /// rate outside 0 to 1 has to clamp it, as ColorLerp does.
    /// </summary>
    public static float InBack(float time, float totalTime, float start, float end, float s) =>
        start + (end - start) * Back(time / totalTime, s);

    /// <summary>
    /// Curves is named because this class has an OutBack of its own, which hides the imported one.
    /// </summary>
    public static float OutBack(float time, float totalTime, float start, float end, float s) =>
        start + (end - start) * Curves.OutBack(time / totalTime, s);

    /// <summary>
    /// The overshoot is widened here, so callers pass the same s as for the other two: 1 arrives at
    /// the curve as 1.525.
    /// </summary>
    public static float InOutBack(float time, float totalTime, float start, float end, float s) =>
        start + (end - start) * Curves.InOutBack(time / totalTime, s * 1.525f);
}
