namespace Tavi.Presentation;

/// <summary>The screen that covers a change of scene. Its animation tells when everything is covered and when all is free again.</summary>
public sealed class LoadingScreen : Component
{
    /// <summary>
    /// A help page comes only to those who really wait, and stays at least so long that it can be read; a touch takes it away.
    /// </summary>
    const float Patience = 2, ReadingTime = 1.5f;

    /// <summary>Seconds for which the curtain waits for pictures behind it.</summary>
    const float PicturesPatience = 8;

    LoadingCurtain? curtain;
    SkillGaugeHelp? help;
    bool wantsHelp;
    double since;
    Sight sight;

    public LoadingGimmick.LoadIngStatus Status { get; private set; }

    public bool IsHelpShown => help.Exists();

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
        while (help.Exists() && World.Clock.UnscaledTime - since < ReadingTime && !sight.IsTapped)
            yield return Wait.Frame;
        help.OrNull()?.Object.Destroy();
        help = null;
        // Nobody shall see people arrive in pieces. Which pictures are missing shows as soon as the place has been drawn once.
        var end = World.Clock.UnscaledTime + PicturesPatience;
        do
            yield return Wait.EndOfFrame;
        while (World.View?.IsFetching == true && World.Clock.UnscaledTime < end);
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
        since = World.Clock.UnscaledTime;
    }

    protected override void OnFrame()
    {
        if (!wantsHelp || Status != LoadingGimmick.LoadIngStatus.LoadingWait || World.Clock.UnscaledTime - since < Patience)
            return;
        (help, since, sight, wantsHelp) = (SkillGaugeHelp.Instantiate(Transform), World.Clock.UnscaledTime, Sight.Begin(), false);
    }

    void Gone()
    {
        Status = LoadingGimmick.LoadIngStatus.Waiting;
        curtain?.Object.SetActive(false);
    }
}
