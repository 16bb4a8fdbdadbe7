namespace Tavi.Title;

/// <summary>The moving picture behind the title.</summary>
public sealed class TitleBackground : Component
{
    const string Idle = "Title_Idle";

    [Setting] public Animator? animator { get; set; }

    /// <summary>The picture has come in.</summary>
    public bool IsAnimDone => animator is null || animator.Is(Idle);

    public void Skip()
    {
        PlayVoice();
        animator?.Play(Idle);
    }

    /// <summary>Called by the animation as well.</summary>
    public void PlayVoice() => TitleManager.GetInstance()?.PlayVoice();
}
