namespace Tavi.Adventure;

/// <summary>One thing that was said.</summary>
[Template("Adventure/Prefabs/Scenario/ScenarioLogContent")]
public sealed class UIScenarioLogContent : Component
{
    [Part("NameText")] readonly Text speaker = null!;
    [Part("SentenceText")] readonly Text sentence = null!;

    public void SetText(string name, string words) => (speaker.Words, sentence.Words) = (name, words);
}
