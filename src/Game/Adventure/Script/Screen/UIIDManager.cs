namespace Tavi.Adventure;

/// <summary>
/// The parts of the screen that scripts point at, by their numbers. A number that nobody has answers like a part that rests.
/// </summary>
public sealed class UIIDManager
{
    readonly Dictionary<int, UIIDComponent> parts = [];

    /// <summary>Who comes last has the number.</summary>
    public void AddUI(int id, UIIDComponent part) => parts[id] = part;

    public Transform? GetUITransform(int id) => Find(id)?.Transform;

    /// <summary>How the dark of a lesson opens around it.</summary>
    public ITutorialMaskSetting? GetTutorialMaskSettingComponent(int id) => Find(id)?.Mask;

    /// <param name="dark">What it stands before; none lets it go back to its place.</param>
    public void SetInFront(int id, SpriteRenderer? dark) => Find(id)?.SetInFront(dark);

    /// <summary>It was clicked in this frame.</summary>
    public bool IsUIButtonClick(int id) => Find(id) is { IsClick: true };

    public void SetUIButtonActive(bool isActive, int id) => Find(id)?.SetUIButtonActive(isActive);

    public void DoHighLight(int id) => Find(id)?.DoHighLight();

    public void DoWait(int id) => Find(id)?.DoWait();

    public void SetAnimTrigger(string trigger, int id) => Find(id)?.SetAnimTrigger(trigger);

    UIIDComponent? Find(int id) => parts.GetValueOrDefault(id).OrNull();
}
