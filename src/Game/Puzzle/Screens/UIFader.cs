using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Darkens the board behind dialogs.</summary>
public sealed class UIFader : PuzzleScreenBehaviour
{
    const float Half = 0.5f, Time = 0.25f;

    Graphic image = null!;
    float from, to, time, elapsed;

    protected override Priority? Priority => Puzzle.Priority.FADER;

    public static UIFader Instantiate(PuzzleController board) => Make<UIFader>(board, TemplateID.UI_FADER);

    public bool IsFinished => elapsed >= time;

    protected override void OnCreate()
    {
        base.OnCreate();
        image = Object.GetInChildren<Graphic>(withInactive: true)!;
        image.Color = Color.Black.WithAlpha(0);
        SetActiveSelf(false);
    }

    /// <summary>Goes from one opacity to another in a colour.</summary>
    public void StartFade(float start, float end, float seconds, Color color)
    {
        (from, to, time, elapsed) = (start, end, seconds, 0);
        image.Color = color.WithAlpha(start);
        SetActiveSelf(true);
    }

    public void BrightDown() => StartFade(image.Color.A, Half, Time, Color.Black);

    public void BrightUp() => StartFade(image.Color.A, 0, Time, Color.Black);

    protected override void OnFrame()
    {
        if (IsFinished)
            return;
        elapsed += Global.DeltaTime;
        image.Color = image.Color.WithAlpha(from + (to - from) * Math.Min(1, time > 0 ? elapsed / time : 1));
        if (IsFinished && to <= 0)
            SetActiveSelf(false);
    }
}
