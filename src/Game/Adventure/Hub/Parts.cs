using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Where the player is: the parts of the adventure, its places, and the way out into other phases of the game.</summary>
public sealed class Parts(AdventureManager hub)
{
    static readonly WorldLocal<ePartState> Part = new();

    readonly List<PartListener> listeners = [];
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
            hub.StopRoutine(partChange);
        else if (partChange is not { IsRunning: true })
            partChange = hub.StartRoutine(Change());
        return partChange;

        IEnumerator<Wait> Change()
        {
            Part.Value = part;
            hub.AdventureScene?.ChangePart(part);
            hub.UI?.ChangePart(part);
            while (!CheckChangeAreaDone())
                yield return Wait.Frame;
            DoDesignatedPartFunc(part);
        }
    }

    public bool CheckChangePartDone() =>
        partChange is not { IsRunning: true }
            && hub.EnableSequenceType is not (SequenceType.Setting or SequenceType.SetPart or SequenceType.StopProgress);

    /// <summary>Calls something whenever the part is entered, or only the next time.</summary>
    public void SetOnDesignatedPartFunc(Action call, ePartState part, bool isOneShot) => listeners.Add(new(call, part, isOneShot));

    public void RemoveDesignatedPartFunc(Action call, ePartState part) =>
        listeners.RemoveAll(listener => listener.Action == call && listener.Part == part);

    public void DoDesignatedPartFunc(ePartState part)
    {
        foreach (var listener in listeners.Where(listener => listener.Part == part).OrderBy(static listener => listener.IsOneShot).ToList())
        {
            if (listener.IsOneShot)
                listeners.Remove(listener);
            listener.Action();
        }
    }

    public void ChangeArea(string stAreaID) => hub.AdventureScene?.ChangeArea(stAreaID);

    public bool CheckChangeAreaDone() => hub.AdventureScene?.IsChangeAreaDone() != false;

    public bool IsChangeScene() => sceneChange is { IsRunning: true };

    /// <summary>Leaves the adventure for good: nothing else begins any more.</summary>
    public void Leave(GameSceneType target)
    {
        ChangeScene(target);
        hub.SetSequence(SequenceType.EndAdv);
    }

    /// <summary>Goes over to another phase of the game once scripts and the end of a scene are through.</summary>
    public void ChangeScene(GameSceneType target)
    {
        if (IsChangeScene())
            return;
        hub.Gate.SetAllButtonActive(false);
        hub.AdventureAbandonedHandController?.Destroy();
        hub.AdventureAbandonedHandController = null;
        sceneChange = hub.StartRoutine(Change());

        IEnumerator<Wait> Change()
        {
            do
                yield return Wait.Frame;
            while (ScriptManager.Instance.IsActiveScript() || hub.EnableSequenceType == SequenceType.EndScenario);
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
        var player = ParameterManager.Instance;
        player.SetLanguage(language);
        hub.DoSaveGameParameter();
        player.TempParameter.BootDownloadFromSceneType = GameSceneType.TITLE;
        Leave(GameSceneType.DOWNLOAD);
    }
}
