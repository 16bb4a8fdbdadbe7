using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The hammer that comes down on a cell.</summary>
[Template("Puzzle/Prefabs/Objects/HelpItem/HelpItem_000")]
public sealed class HelpHammer : Component
{
    [Part] readonly Animator animator = null!;
    [Part] readonly AnimationEvent marks = null!;

    /// <summary>The blow has landed.</summary>
    public bool HasStruck { get; private set; }

    protected override void OnCreate() => marks.AddActions(0, () => HasStruck = true);

    public void Swing()
    {
        HasStruck = false;
        Object.SetActive(true);
        animator.SetTrigger("Play");
    }
}
