using System.Numerics;

namespace Tavi.Presentation;

/// <summary>
/// Finds where the words of a lesson stand: at the upper or lower end of a ground that matters, whichever is nearer to what is lit, and
/// never over anything that is to be seen.
/// </summary>
/// <param name="ground">The board, or the place with its people.</param>
/// <param name="lit">What the words are about. Without it they stand in the middle.</param>
/// <param name="kept">What else stays free, such as the hand and its way.</param>
sealed class WordsPlace(Spot ground, IReadOnlyList<Spot> lit, IReadOnlyList<Spot> kept)
{
    /// <summary>What it costs to stand over the middle of the ground instead of at its end, and to stand aside.</summary>
    const float Depth = 4, Aside = 0.5f;

    const float Step = 0.2f, AroundLit = 0.25f, AroundKept = 0.05f, Margin = 0.1f;

    /// <summary>
    /// How wide the window may be, and what that costs: the first holds most sentences in two lines, the last is a column beside a board
    /// that is lit all over.
    /// </summary>
    static readonly (float Width, float Cost)[] Widths = [(10.6f, 0), (8, 1.5f), (6.2f, 3), (3.4f, 15)];

    public void Put(TutorialGimmick overlay, string words, float scale)
    {
        var (eye, view) = Camera.Main is { } camera
            ? (camera.Transform.Position.AsVector2(), camera.ViewSize) : (ground.Middle, ground.Size);
        var room = view / 2 - new Vector2(Margin * scale);
        var best = (Widths[0].Width, Place: ground.Middle, Cost: float.MaxValue);
        if (lit.Count > 0 && !Try(mayCoverLit: false))
            // A small window around a board that is lit all over leaves no room: then they cover the end of it.
            Try(mayCoverLit: true);
        overlay.FitMessage(words, best.Width);
        overlay.SetMessageWindowScale(scale);
        overlay.SetMessageWindowPos(0, new Vector3(best.Place, 0));

        bool Try(bool mayCoverLit)
        {
            foreach (var (width, cost) in Widths)
            {
                var (min, max) = overlay.FitMessage(words, width);
                if (Find((max - min) * scale, eye - room, eye + room, mayCoverLit) is { } found && found.Cost + cost < best.Cost)
                    best = (width, found.Middle - (min + max) / 2 * scale, found.Cost + cost);
            }
            return best.Cost < float.MaxValue;
        }
    }

    /// <summary>
    /// The middle of words that are so large, and what it costs to stand there; none where they cover something anywhere.
    /// </summary>
    (Vector2 Middle, float Cost)? Find(Vector2 size, Vector2 from, Vector2 to, bool mayCoverLit)
    {
        var (half, best) = (size / 2, ((Vector2 Middle, float Cost)?)null);
        (from, to) = (from + half, to - half);
        var rows = (int)MathF.Ceiling((to.Y - from.Y) / Step);
        for (var row = 0; row <= rows; row++)
            // One column stands in line with the ground.
            for (var x = ground.Middle.X - MathF.Floor((ground.Middle.X - from.X) / Step) * Step; x <= to.X; x += Step)
            {
                var middle = new Vector2(x, float.Lerp(from.Y, to.Y, (float)row / rows));
                var words = new Spot(middle - half, middle + half);
                var cost = CostOf(words);
                if (cost < (best?.Cost ?? float.MaxValue) && (mayCoverLit || !lit.Any(light => words.Touches(light, AroundLit)))
                    && !kept.Any(spot => words.Touches(spot, AroundKept)))
                    best = (middle, cost);
            }
        return best;
    }

    float CostOf(Spot words)
    {
        var depth = words.Touches(ground, 0) ? Math.Min(ground.Max.Y - words.Min.Y, words.Max.Y - ground.Min.Y) : 0;
        return Depth * depth + Aside * Math.Abs(words.Middle.X - ground.Middle.X) + lit.Min(light => Distance(words, light));
    }

    static float Distance(Spot one, Spot other) =>
        Vector2.Max(Vector2.Zero, Vector2.Max(one.Min - other.Max, other.Min - one.Max)).Length();
}
