/*
 * A tab is filled once by Show, which takes the caption and the click action from the window that
 * made it, and is then marked through IsChosen as the window changes pages.
 */
namespace Tavi.Presentation;

/// <summary>The tab of a page.</summary>
public sealed class UIWebViewTab : Component
{
    [Part] readonly Button button = null!;
    [Part("Chosen")] readonly SceneObject front = null!;
    [Part("Caption")] readonly UITextControl caption = null!;

    /// <summary>Its page is the one that is shown.</summary>
    public bool IsChosen
    {
        set
        {
            // The chosen tab takes no clicks, so its page is not loaded again.
            button.IsInteractable = !value;
            front.SetActive(value);
        }
    }

    public void Show(UIWebViewPaperWindowController.ViewProperty page, Action clicked)
    {
        // A title that is not null wins over titleID, even an empty one.
        if (page.title is { } words)
            caption.SetText(words);
        else
            caption.textID = page.titleID;
        button.Clicked.Add(clicked);
        Object.SetActive(true);
    }
}
