namespace Tavi.Adventure;

/// <summary>A ribbon that slides in with the name of a place, and leaves by itself.</summary>
public sealed class MapNotification : Component
{
    [Part("Label")] readonly Text text = null!;
    [Part] readonly Animator animator = null!;

    public bool IsRunningNow => Object.IsActiveInScene && !animator.Is("Away");

    public void Show(string words)
    {
        text.Words = words;
        Object.SetActive(true);
        animator.Play("Show");
    }
}
