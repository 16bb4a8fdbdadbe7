namespace Tavi.Adventure;

/// <summary>A ribbon that slides in with the name of a place, and leaves by itself.</summary>
public sealed class MapNotification : Component
{
    [Part("Label")] readonly Text text = null!;
    [Part] readonly Animator animator = null!;

    public bool IsRunningNow => Object.IsActiveInScene && !animator.Is("Away");

    /// <param name="stay">Seconds for which it can be read.</param>
    public void Show(string words, float stay = 2)
    {
        text.Words = words;
        Object.SetActive(true);
        animator.SetFloat("Pace", 1 / stay);
        animator.Play("Show");
    }
}
