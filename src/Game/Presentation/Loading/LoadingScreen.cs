namespace Tavi.Presentation;

/// <summary>The screen that covers a change of scene. Its animation tells when everything is covered and when all is free again.</summary>
public sealed class LoadingScreen : Component
{
    const string Template = "BuildIn/Loading/Loading";

    /// <summary>A help page stays at least so long: nobody can read it faster.</summary>
    const float ReadingTime = 1.5f;

    SceneObject? screen;
    Animator? animator;
    SkillGaugeHelp? help;
    bool wantsHelp;
    float shownAt;

    public LoadingGimmick.LoadIngStatus Status { get; private set; }

    public void StartLoading(bool isHelp)
    {
        (Status, wantsHelp) = (LoadingGimmick.LoadIngStatus.Loading, isHelp);
        Show("StartFadeIN");
    }

    /// <summary>Frees the screen, if it is covered.</summary>
    public void EndLoading()
    {
        if (Status is not (LoadingGimmick.LoadIngStatus.Loading or LoadingGimmick.LoadIngStatus.LoadingWait))
            return;
        Status = LoadingGimmick.LoadIngStatus.FadeIng;
        StartRoutine(Open());
    }

    IEnumerator<Wait> Open()
    {
        while (help.Exists() && World.Clock.UnscaledTime - shownAt < ReadingTime)
            yield return Wait.Frame;
        help.OrNull()?.Object.Destroy();
        help = null;
        // Now nobody sees a pause.
        GC.Collect();
        Show("StartFadeOut");
    }

    protected override void OnCreate()
    {
        if (World.Assets.Load<SceneObject>(Template) is not { } template)
            return;
        screen = template.Copy(Transform);
        animator = screen.Get<Animator>();
        if (screen.Get<AnimationEvent>() is { } marks)
        {
            marks.AddActions(0, Covered);
            marks.AddActions(1, Gone);
        }
        screen.SetActive(false);
    }

    void Show(string trigger)
    {
        // Without its picture the screen still does its part.
        if (animator is null)
        {
            if (Status == LoadingGimmick.LoadIngStatus.Loading)
                Covered();
            else
                Gone();
            return;
        }
        screen!.SetActive(true);
        animator.SetTrigger(trigger);
    }

    void Covered()
    {
        Status = LoadingGimmick.LoadIngStatus.LoadingWait;
        if (wantsHelp)
            (help, shownAt) = (SkillGaugeHelp.Instantiate(Transform), (float)World.Clock.UnscaledTime);
    }

    void Gone()
    {
        Status = LoadingGimmick.LoadIngStatus.Waiting;
        screen?.SetActive(false);
    }
}
