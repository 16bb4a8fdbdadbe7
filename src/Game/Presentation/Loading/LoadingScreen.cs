namespace Tavi.Presentation;

/// <summary>The screen that covers a change of scene. Its animation tells when everything is covered and when all is free again.</summary>
public sealed class LoadingScreen : Component
{
    /// <summary>A help page stays at least so long: nobody can read it faster.</summary>
    const float ReadingTime = 1.5f;

    LoadingCurtain? curtain;
    SkillGaugeHelp? help;
    bool wantsHelp;
    float shownAt;

    public LoadingGimmick.LoadIngStatus Status { get; private set; }

    public void StartLoading(bool isHelp)
    {
        (Status, wantsHelp) = (LoadingGimmick.LoadIngStatus.Loading, isHelp);
        // Without its picture the screen still does its part.
        if (curtain is null)
            Covered();
        else
            curtain.Close();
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
        if (curtain is null)
            Gone();
        else
            curtain.Open();
    }

    protected override void OnCreate()
    {
        curtain = World.Make<LoadingCurtain>(Transform);
        curtain?.Marks.AddActions(0, Covered);
        curtain?.Marks.AddActions(1, Gone);
        curtain?.Object.SetActive(false);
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
        curtain?.Object.SetActive(false);
    }
}
