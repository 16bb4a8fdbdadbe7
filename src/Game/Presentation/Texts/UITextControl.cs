using Tavi.MasterData;

namespace Tavi.Presentation;

/// <summary>Shows the text of an id, in the player's language.</summary>
public sealed class UITextControl : Component
{
    string id = "";
    bool isGiven;

    [Setting]
    public string textID
    {
        get => id;
        set
        {
            id = value;
            if (Object.World is not null)
                UpdateText();
        }
    }

    /// <summary>What is shown.</summary>
    public string text => Object.Get<Text>()?.Words ?? "";

    /// <summary>Texts may have come, or the language may be another one, since it was seen last.</summary>
    protected override void OnActivate()
    {
        if (!isGiven)
            UpdateText();
    }

    /// <summary>Shows the text anew, as after a change of the language.</summary>
    public void UpdateText()
    {
        if (id.Length > 0)
            SetText(TextManager.Instance.GetText(id));
        isGiven = false;
    }

    /// <summary>Shows other words, until the id's are asked for.</summary>
    public void SetText(string words)
    {
        Object.Get<Text>()?.Words = words;
        isGiven = true;
    }
}
