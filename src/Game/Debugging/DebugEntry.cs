using Tavi.Presentation;

namespace Tavi.Debugging;

/// <summary>A line of the overlay, or a tab: its name, and a button or a value.</summary>
public sealed class DebugEntry : Component
{
    [Part("Name")] readonly Text caption = null!;

    [Part] public Button? Button { get; }

    [Part] public UIDebugValueChanger? Value { get; }

    /// <summary>Adds one like this beside it.</summary>
    public DebugEntry Add(string name)
    {
        var added = Object.Copy(Transform.Parent).Get<DebugEntry>()!;
        added.caption.Words = added.Object.Name = name;
        added.Object.SetActive(true);
        return added;
    }
}
