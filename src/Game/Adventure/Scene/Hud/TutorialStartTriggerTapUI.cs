namespace Tavi.Adventure;

/// <summary>
/// A lesson about the button on which it sits, on the first quiet arrival at its step of the story. Whoever has tapped the button before
/// needs none.
/// </summary>
public sealed class TutorialStartTriggerTapUI : Component
{
    [Setting] public string ScenarioID { get; set; } = "";

    static AdventureManager Hub => AdventureManager.Instance;

    protected override void OnCreate()
    {
        Hub.SetOnDesignatedPartFunc(StartJudge, ePartState.MainPart, isOneShot: false);
        Object.Get<Button>()?.Clicked.Add(() => Hub.EndLesson(ScenarioID));
    }

    protected override void OnDestroyed() => AdventureManager.GetInstance()?.RemoveDesignatedPartFunc(StartJudge, ePartState.MainPart);

    /// <summary>One lesson for each arrival is enough, and none hides how the investigation gets on.</summary>
    void StartJudge()
    {
        if (Hub.ListRequestScenairoVariable.Count == 0 && !Hub.IsRequestInvestigationGauge)
            Hub.RequestLesson(ScenarioID);
    }
}
