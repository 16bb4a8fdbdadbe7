namespace Tavi.Adventure;

/// <summary>One thing that was said.</summary>
[Template("Adventure/Prefabs/Scenario/ScenarioLogContent")]
public sealed class UIScenarioLogContent : Component
{
    [Part("NameText")] readonly Text speaker = null!;
    [Part("SentenceText")] readonly Text sentence = null!;

    /// <summary>What nobody said, such as an answer, stands without a name.</summary>
    public void SetText(string name, string words)
    {
        (speaker.Words, sentence.Words) = (name, words);
        speaker.Object.SetActive(name.Length > 0);
    }
}
