/*
 * Fades a full-colour image between opacities and switches its own object off while nothing is to
 * be seen. BrightDown and BrightUp go through Fade, which also sets the view's IsFar, and on to
 * StartFade, which OnFrame then carries out step by step until the interpolator stops.
 */
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Darkens the board behind dialogs.</summary>
[Template("Puzzle/Prefabs/UI/uiFader")]
public sealed class UIFader : PuzzleScreenBehaviour
{
    const float Half = 0.5f, Time = 0.25f;

    [Part] readonly Graphic image = null!;
    readonly FloatInterpolator fade = new();

    protected override Priority Priority => Priority.FADER;

    public static UIFader Instantiate(PuzzleController board) => board.PuzzleManager.Make<UIFader>();

    public bool IsFinished => !fade.IsActive();

    protected override void OnCreate()
    {
        base.OnCreate();
        image.Color = Color.Black.WithAlpha(0);
        SetActiveSelf(false);
    }

    /// <summary>Goes from one opacity to another in a colour.</summary>
    public void StartFade(float start, float end, float time, Color color)
    {
        fade.Initialize(start, end, time);
        image.Color = color.WithAlpha(start);
        SetActiveSelf(true);
    }

    public void BrightDown() => Fade(Half);

    public void BrightUp() => Fade(0);

    /// <summary>
    /// Begins at the opacity the image has now, so a turn halfway does not jump: BrightUp at 0.3
    /// runs from 0.3 to 0.
    /// </summary>
    void Fade(float darkness)
    {
        PuzzleController.View.IsFar = darkness > 0;
        StartFade(image.Color.A, darkness, Time, Color.Black);
    }

    protected override void OnFrame()
    {
        if (IsFinished)
            return;
        var isRunning = fade.Run();
        image.Color = image.Color.WithAlpha(fade.GetValue());
        // Only a fade that ends at zero switches the object off; after BrightDown it stays active
        // at 0.5.
        if (!isRunning && fade.GetValue() <= 0)
            SetActiveSelf(false);
    }
}
