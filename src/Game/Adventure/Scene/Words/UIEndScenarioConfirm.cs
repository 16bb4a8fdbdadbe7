using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Ends a scene before its time, as soon as nothing of it can be seen any more.</summary>
public static class UIEndScenarioConfirm
{
    static readonly WorldLocal<Routine> Running = new();

    /// <summary>Does nothing once the scene has ended by itself: the question may have stayed behind.</summary>
    public static void ForceEndScenario()
    {
        if (Running.Value is not { IsRunning: true } && AdventureManager.GetInstance()?.Scenes.PlayingScenarioID.Length > 0)
            Running.Value = RoutineManager.Instance.StartIE(End());
    }

    static IEnumerator<Wait> End()
    {
        for (var cover = LoadingGimmick.Instance.Cover(); cover.MoveNext();)
            yield return cover.Current;
        ScriptManager.Instance.RemoveAllScript();
        if (AdventureManager.GetInstance() is not { } hub)
            yield break;
        // The script can no longer uncover what it has covered.
        hub.AdventureScene?.AreaFadeObject?.FadeIn(0);
        hub.Scenes.EndScene();
    }
}
