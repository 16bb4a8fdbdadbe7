namespace Tavi.Adventure;

/// <summary>
/// A lesson about the button on which it sits, on the first quiet arrival at its step of the story. Whoever has tapped the button before
/// needs none.
/// </summary>
public sealed class TutorialStartTriggerTapUI : Component
{
    [Setting] public string ScenarioID { get; set; } = "";

    /// <summary>There is something behind the button before the story comes to the lesson.</summary>
    [Setting] public bool IsUsedBefore { get; set; }

    static AdventureManager Hub => AdventureManager.Instance;

    protected override void OnCreate()
    {
        Hub.Parts.SetOnDesignatedPartFunc(StartJudge, ePartState.MainPart, isOneShot: false);
        Object.Get<Button>()?.Clicked.Add(() =>
        {
            if (IsUsedBefore)
                Hub.Scenes.SkipLesson(ScenarioID);
            else
                Hub.Scenes.EndLesson(ScenarioID);
        });
    }

    protected override void OnDestroyed() =>
        AdventureManager.GetInstance()?.Parts.RemoveDesignatedPartFunc(StartJudge, ePartState.MainPart);

    /// <summary>One lesson for each arrival is enough, and none hides how the investigation gets on.</summary>
    void StartJudge()
    {
        if (Hub.Scenes.ListRequestScenairoVariable.Count == 0 && !Hub.IsRequestInvestigationGauge)
            Hub.Scenes.RequestLesson(ScenarioID);
    }
}
