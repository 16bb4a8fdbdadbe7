using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Says something in a lesson: a title, an explanation, how many there are, and a picture.</summary>
[Template("Puzzle/Prefabs/UI/uiTutoriawindow")]
public sealed class UITutorialWindow : Component
{
    const string CloseState = "PuzzleStartWindowPopDown";

    [Part] readonly Animator animator = null!;
    [Part] readonly AnimationEvent marks = null!;
    Action? pushAction;

    public enum SpriteType
    {
        HelpIcon = 0, Bomb = 1, RainbowStar = 2, DynamiteAndRainbowStar = 3, Max = 4
    }

    [Part("Title")] public Text Title { get; } = null!;

    [Part("Body")] public Text Body { get; } = null!;

    [Part("ItemCount")] public Text ItemCount { get; } = null!;

    [Part("Picture")] public SpriteVariationControl Image { get; } = null!;

    /// <summary>Showing it is heard, but for the first time, when it is only made.</summary>
    public bool CanPlayOpenSE { get; set; }

    /// <summary>Chooses the picture; beyond the last comes the first.</summary>
    public void SetSprite(SpriteType spriteType) =>
        Image.Select(StaticFunctions.RingValue((int)spriteType, (int)SpriteType.HelpIcon, (int)SpriteType.DynamiteAndRainbowStar));

    /// <summary>What happens once the player has pressed the button and the window has gone.</summary>
    public void SetButtonPush(Action action) => pushAction = action;

    /// <summary>The button.</summary>
    public void OnPusuAction()
    {
        if (animator.Is(CloseState))
            return;
        animator.Play(CloseState);
        SystemSound.PlayClose();
    }

    protected override void OnCreate()
    {
        marks.AddActions(0, () =>
        {
            pushAction?.Invoke();
            Object.SetActive(false);
        });
    }

    protected override void OnActivate()
    {
        Sight.Show(Object);
        if (CanPlayOpenSE)
            SystemSound.PlayOpen();
        CanPlayOpenSE = true;
    }

    protected override void OnDestroyed() => pushAction = null;
}
