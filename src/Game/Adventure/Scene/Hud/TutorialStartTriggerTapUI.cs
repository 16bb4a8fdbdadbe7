namespace Tavi.Adventure;

/// <summary>
/// A lesson about the button on which it sits, on the first arrival at which the story has come so far. Whoever has tapped the button before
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

    /// <summary>One lesson for each arrival is enough.</summary>
    void StartJudge()
    {
        if (Hub.ListRequestScenairoVariable.Count == 0 && Hub.RequestLesson(ScenarioID))
            Hub.ResetRequestInvestigationGauge();
    }
}
