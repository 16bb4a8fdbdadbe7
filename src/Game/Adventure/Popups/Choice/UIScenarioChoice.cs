namespace Tavi.Adventure;

/// <summary>A question with answers in words.</summary>
[Template("Adventure/Prefabs/Scenario/ScenarioChoices")]
public sealed class UIScenarioChoice : ScenarioQuestion
{
    /// <summary>Answers without a text are not offered.</summary>
    public void SetChoiceMessage(string titleID, string[] sentencesIDs)
    {
        SetTitle(titleID);
        for (var i = 0; i < Answers.Length; i++)
        {
            Answers[i].Object.SetActive(i < sentencesIDs.Length);
            SetAnswer(i, sentencesIDs.ElementAtOrDefault(i) ?? "");
        }
    }
}
