using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Changes between the parts of the adventure, its places, and the phases of the game.</summary>
public sealed partial class AdventureManager
{
    static readonly WorldLocal<ePartState> Part = new();

    readonly List<PartListener> partListeners = [];
    Routine? partChange, sceneChange;

    sealed record PartListener(Action Action, ePartState Part, bool IsOneShot);

    /// <summary>What is shown; it outlives the visit, so that a return from a stage finds what it left.</summary>
    public ePartState GetPartState() => Part.Value;

    /// <summary>The part of that name, <see cref="ePartState.PartState_Max"/> for any other word.</summary>
    public static ePartState CheckPartStateExistence(string name) =>
        Enum.TryParse<ePartState>(name, out var part) && part.ToString() == name ? part : ePartState.PartState_Max;

    /// <summary>Shows another part. What was registered for it runs once its place stands.</summary>
    public Routine? ChangePart(ePartState part)
    {
        if (IsChangeScene())
            StopRoutine(partChange);
        else if (partChange is not { IsRunning: true })
            partChange = StartRoutine(Change());
        return partChange;

        IEnumerator<Wait> Change()
        {
            Part.Value = part;
            AdventureScene?.ChangePart(part);
            UI?.ChangePart(part);
            while (!CheckChangeAreaDone())
                yield return Wait.Frame;
            DoDesignatedPartFunc(part);
        }
    }

    public bool CheckChangePartDone() =>
        partChange is not { IsRunning: true }
            && EnableSequenceType is not (SequenceType.Setting or SequenceType.SetPart or SequenceType.StopProgress);

    /// <summary>Calls something whenever the part is entered, or only the next time.</summary>
    public void SetOnDesignatedPartFunc(Action call, ePartState part, bool isOneShot) => partListeners.Add(new(call, part, isOneShot));

    public void RemoveDesignatedPartFunc(Action call, ePartState part) =>
        partListeners.RemoveAll(listener => listener.Action == call && listener.Part == part);

    public void DoDesignatedPartFunc(ePartState part)
    {
        foreach (var listener in partListeners.Where(listener => listener.Part == part).OrderBy(static listener => listener.IsOneShot).ToList())
        {
            if (listener.IsOneShot)
                partListeners.Remove(listener);
            listener.Action();
        }
    }

    public void ChangeArea(string stAreaID) => AdventureScene?.ChangeArea(stAreaID);

    public bool CheckChangeAreaDone() => AdventureScene?.IsChangeAreaDone() != false;

    public bool IsChangeScene() => sceneChange is { IsRunning: true };

    /// <summary>Leaves the adventure for good: nothing else begins any more.</summary>
    public void Leave(GameSceneType target)
    {
        ChangeScene(target);
        SetSequence(SequenceType.EndAdv);
    }

    /// <summary>Goes over to another phase of the game once scripts and the end of a scene are through.</summary>
    public void ChangeScene(GameSceneType target)
    {
        if (IsChangeScene())
            return;
        SetAllButtonActive(false);
        AdventureAbandonedHandController?.Destroy();
        AdventureAbandonedHandController = null;
        sceneChange = StartRoutine(Change());

        IEnumerator<Wait> Change()
        {
            do
                yield return Wait.Frame;
            while (ScriptManager.Instance.IsActiveScript() || EnableSequenceType == SequenceType.EndScenario);
            // Whoever is just lifting the curtain may come in between.
            while (LoadingGimmick.Instance.Status != LoadingGimmick.LoadIngStatus.LoadingWait)
            {
                if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.Waiting)
                    LoadingGimmick.Instance.StartLoading(isHelp: target == GameSceneType.PUZZLE);
                yield return Wait.Frame;
            }
            while (GameSceneManager.Instance.SceneState != GameSceneManager.UpdateSceneState.DEFAULT)
                yield return Wait.Frame;
            GameSceneManager.Instance.ChangeScene(target);
        }
    }

    /// <summary>The title asks the player to sign in and fetches the newest save.</summary>
    public void BackToTitle() => Leave(GameSceneType.TITLE);

    public void ChangeLanguage(LanguageType language)
    {
        Player.SetLanguage(language);
        DoSaveGameParameter();
        Player.TempParameter.BootDownloadFromSceneType = GameSceneType.TITLE;
        Leave(GameSceneType.DOWNLOAD);
    }
}
