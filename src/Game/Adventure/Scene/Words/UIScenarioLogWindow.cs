using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Everything that was said in the scene so far, to be read again. A touch beside it closes it.</summary>
public sealed class UIScenarioLogWindow : Component
{
    [Part] readonly Animator rootAnimator = null!;
    [Part] readonly ScrollView view = null!;
    [Part("Content")] readonly LayoutGroup content = null!;
    [Part] readonly ReverseBoxColliderButton outside = null!;

    readonly List<UIScenarioLogContent> rows = [];
    readonly List<(string Name, string Sentence)> log = [];
    Action? closed;

    public IReadOnlyList<(string Name, string Sentence)> ListLogData => log;

    /// <summary>It has opened, and not yet begun to close.</summary>
    public bool IsOpen { get; private set; }

    public void Add(string name, string sentence) => log.Add((name, sentence));

    public void OpenOrClose(bool isOpen, Action? entryCloseAction = null)
    {
        if (!isOpen)
        {
            if (Object.IsActiveInScene)
                rootAnimator.Play("Close");
            IsOpen = false;
            return;
        }
        closed = entryCloseAction;
        Object.SetActive(true);
        CreateContents();
        content.Arrange();
        view.Position = Vector2.Zero;
    }

    public void Close() => OpenOrClose(false);

    /// <summary>Adds what has been said since the last time.</summary>
    public void CreateContents()
    {
        while (rows.Count < log.Count && World.Make<UIScenarioLogContent>(content.Transform) is { } row)
        {
            row.SetText(log[rows.Count].Name, log[rows.Count].Sentence);
            rows.Add(row);
        }
    }

    public void DestroyContents()
    {
        foreach (var row in rows)
            row.Object.Destroy();
        rows.Clear();
        log.Clear();
    }

    /// <summary>Called by the animation.</summary>
    public void OpenDone() => IsOpen = true;

    /// <summary>Called by the animation.</summary>
    public void CloseDone() => Object.SetActive(false);

    protected override void OnCreate() => outside.entryEvent.Add(() =>
    {
        if (IsOpen)
            Close();
    });

    /// <summary>Hidden in whichever way, it counts as closed.</summary>
    protected override void OnDeactivate()
    {
        var tell = closed;
        (IsOpen, closed) = (false, null);
        tell?.Invoke();
    }
}
