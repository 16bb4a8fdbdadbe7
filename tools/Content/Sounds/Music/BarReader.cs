using Tavi.Content.Sounds.Recipes;

namespace Tavi.Content.Sounds.Music;

/// <summary>Shares a bar out among its signs.</summary>
static class BarReader
{
    /// <summary>Each sign with its place in the bar and its length, in quarter notes. Signs that take no time have none.</summary>
    /// <exception cref="RecipeException">The signs do not fill the bar.</exception>
    public static List<(string Sign, double Beat, double Beats)> Read(Bar bar, Meter meter, Func<string, bool> isTimeless)
    {
        var result = new List<(string, double, double)>();
        var at = 0;
        var steps = Count(0);
        if (!meter.Takes(steps))
            throw bar.Wrong(
                $"\"{string.Join(' ', bar.Signs)}\" has {steps} steps, which do not fill a bar of {meter}. "
                    + "Lengthen a note with -, or take something away.");
        Share(0, meter.Bar, steps);
        return at == bar.Signs.Length ? result : throw bar.Wrong("A bracket closes that never opened. Take it away.");

        // The steps from a sign on, up to the end of its group.
        int Count(int from)
        {
            var (count, depth) = (0, 0);
            for (var i = from; i < bar.Signs.Length && (bar.Signs[i] != ")" || depth > 0); i++)
            {
                if (bar.Signs[i] == ")")
                    depth--;
                else if (depth == 0 && !isTimeless(bar.Signs[i]))
                    count++;
                if (bar.Signs[i] == "(")
                    depth++;
            }
            return count;
        }

        void Share(double beat, double beats, int steps)
        {
            if (steps == 0)
                throw bar.Wrong("Brackets are empty. Put notes between them.");
            for (var step = beats / steps; at < bar.Signs.Length && bar.Signs[at] != ")"; at++)
            {
                var sign = bar.Signs[at];
                if (isTimeless(sign))
                {
                    result.Add((sign, beat, 0));
                    continue;
                }
                if (sign == "(")
                {
                    at++;
                    Share(beat, step, Count(at));
                    if (at == bar.Signs.Length)
                        throw bar.Wrong("A bracket is never closed. Add ).");
                }
                else
                    result.Add((sign, beat, step));
                beat += step;
            }
        }
    }
}
