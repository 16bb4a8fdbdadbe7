namespace Tavi.Title;

/// <summary>The moving picture behind the title.</summary>
[Template("BuildIn/Title/Prefabs/BG/title_bg")]
public sealed class TitleBackground : Component
{
    const string Idle = "Title_Idle";

    [Part] readonly Animator animator = null!;

    /// <summary>The picture has come in.</summary>
    public bool IsAnimDone => animator.Is(Idle);

    public void Skip()
    {
        PlayVoice();
        animator.Play(Idle);
    }

    /// <summary>Called by the animation as well.</summary>
    public void PlayVoice() => TitleManager.GetInstance()?.PlayVoice();
}
