/*
 * Compares the languages once, on the first frame, and on a match aligns its object's Text; a
 * later change of language is not followed.
 */
using Tavi.Storage;

namespace Tavi.Toolkit;

/// <summary>Lets a text stand differently in one language.</summary>
public sealed class LanguageConfigForText : Component
{
    [Setting] public LanguageType SelectLanguageType { get; set; }

    [Setting] public TextAlign Alignment { get; set; } = TextAlign.Center;

    protected override void OnFirstFrame()
    {
        if (ParameterManager.Instance.GetLanguage() == SelectLanguageType)
            Object.Get<Text>()?.Align = Alignment;
    }
}
