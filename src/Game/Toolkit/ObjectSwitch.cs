namespace Tavi.Toolkit;

/// <summary>Keeps one of several objects switched on, chosen by a number that an animation can drive.</summary>
public sealed class ObjectSwitch : Component
{
    int shown = -1;

    /// <summary>Its whole part is the number of the object; below 0 none is on, beyond the last one it falls back to that.</summary>
    [Setting] public float FrameValue { get; set; }

    /// <summary>Some may be missing.</summary>
    [Setting] public SceneObject?[] objects { get; set; } = [];

    public int Frame { get => (int)FrameValue; set => FrameValue = value; }

    public void SortFrame()
    {
        shown = Frame;
        for (var i = 0; i < objects.Length; i++)
            objects[i].OrNull()?.SetActive(i == shown);
    }

    protected override void OnLateFrame()
    {
        if (Frame != shown && Frame < objects.Length && objects.Length > 0)
            SortFrame();
        if (Frame >= objects.Length)
            Frame = objects.Length - 1;
    }
}
