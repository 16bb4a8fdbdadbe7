/*
 * Shows the picture behind the board and, on request, fades a second copy of it in at the
 * BACKGROUND2 order. RequestFadeIn makes the copy and clears IsFinished; OnFrame then moves the
 * fade on until IsFinished is true again.
 */
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The picture behind the board.</summary>
[Template("Puzzle/Prefabs/Objects/Bg/Bg")]
public sealed class BackgroundBehaviour : PuzzleBehaviour
{
    const float FadeTime = 0.4f;

    [Part] readonly SpriteRenderer picture = null!;
    readonly Utilities.EasingFloat alpha = new();
    /// <summary>
    /// Null until RequestFadeIn; OnFrame does not touch it before then, because IsFinished starts
    /// as true.
    /// </summary>
    SpriteRenderer front = null!;

    /// <summary>The picture has come in front of the board.</summary>
    public bool IsFinished { get; private set; } = true;

    public static BackgroundBehaviour Instantiate() => PuzzleManager.Instance.Make<BackgroundBehaviour>();

    protected override void OnCreate()
    {
        base.OnCreate();
        Transform.SetParent(PuzzleController.PuzzleObjectParents.BackgroundParent);
        picture.Sprite = PuzzleManager.BgSprite;
        picture.Order = Priority.BACKGROUND.Order();
        picture.Object.Add<CoverView>();
    }

    /// <summary>Lets the same picture come in front of the board.</summary>
    public void RequestFadeIn()
    {
        IsFinished = false;
        front = new SceneObject("Front", picture.Transform).Add<SpriteRenderer>();
        (front.Sprite, front.Order, front.Color) = (picture.Sprite, Priority.BACKGROUND2.Order(), picture.Color.WithAlpha(0));
        alpha.Initialize(0, 1, FadeTime, Utilities.Easing.Type.QuadraticEasingInOut);
    }

    protected override void OnFrame()
    {
        if (IsFinished)
            return;
        IsFinished = alpha.Run();
        // Also runs in the frame that ends the fade, so the copy gets its last alpha before later
        // frames return early.
        front.Color = picture.Color.WithAlpha(alpha.NowValue);
    }
}
