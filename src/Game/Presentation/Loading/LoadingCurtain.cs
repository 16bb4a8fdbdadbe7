namespace Tavi.Presentation;

/// <summary>Leaves that close over the picture and open again.</summary>
[Template("BuildIn/Loading/Loading")]
public sealed class LoadingCurtain : Component
{
    [Part] readonly Animator animator = null!;

    /// <summary>Tells, by its numbers, that everything is covered and that all is free again.</summary>
    [Part] public AnimationEvent Marks { get; } = null!;

    public void Close() => Play("StartFadeIN");

    public void Open() => Play("StartFadeOut");

    void Play(string trigger)
    {
        Object.SetActive(true);
        animator.SetTrigger(trigger);
    }
}
