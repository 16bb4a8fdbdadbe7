using System.Globalization;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Debugging;

/// <summary>
/// The overlay with which the game is tried out: scene, frames, memory, the last lines of the log, and <see cref="DebugPages"/>. The tab
/// key opens it, in a game that was started with "--debug".
/// </summary>
[Template("BuildIn/Debug/Debug")]
public sealed class DebugManager : Component, IDebugManager
{
    const float MebiByte = 1024 * 1024;
    static readonly Color Red = new(1, 0.45f, 0.4f), Yellow = new(1, 0.85f, 0.3f);
    static readonly WorldLocal<bool> Wanted = new();

    [Part] readonly Console console = null!;

    /// <summary>Everything that can be seen.</summary>
    [Part("Overlay")] readonly SceneObject overlay = null!;

    [Part("Scene")] readonly Text sceneName = null!;
    [Part("Figures")] readonly Text figures = null!;

    // Copied for each page, for each value, and for each thing to do.
    [Part("Tab")] readonly DebugEntry tab = null!;
    [Part("Value")] readonly DebugEntry valueRow = null!;
    [Part("Action")] readonly DebugEntry actionRow = null!;
    /// <summary>
    /// The changers of the open page with the values behind them, so that OnFrame can compare the
    /// two. Show fills it anew.
    /// </summary>
    readonly List<(UIDebugValueChanger Row, DebugValue Value)> values = [];
    /// <summary>
    /// Stays when the overlay closes, so that it opens again at the same page.
    /// </summary>
    DebugPage page = DebugPages.All[0];
    int frames;
    double second;

    /// <summary>Whether this run of the game has the overlay.</summary>
    public static bool IsWanted { get => Wanted.Value; set => Wanted.Value = value; }

    public IConsole Console => console;

    public bool IsEnable
    {
        get => overlay.IsActive;
        set
        {
            // Opening builds the rows anew, so they show the values of this moment. Closing leaves
            // them as they are.
            overlay.SetActive(value);
            if (value)
                Show(page);
        }
    }

    public bool IsEnableScreenshot { get; set; }

    public bool IsIgnoreLog { get; set; }

    public bool IsNotStopError { get; set; } = true;

    public Func<bool>? DebugToggle { get; set; }

    /// <summary>The overlay, or what stands for it in a game as players have it.</summary>
    public static IDebugManager Create() =>
        IsWanted && World.Current.Make<DebugManager>() is { } manager ? manager : new DebugManagerDummy();

    public void AddDebugCanvas(SceneObject thing) => thing.Transform.SetParent(overlay.Transform, keepWorld: false);

    public void Assert(bool condition, string text)
    {
        if (!condition)
            Assert(text);
    }

    public void Assert(string text)
    {
        Console.WriteLine("---- Assertion ----", Red);
        Console.WriteLine((object)text, Red);
        // Opens whatever IsNotStopError says; that one is asked for logged errors.
        IsEnable = true;
    }

    protected override void OnCreate()
    {
        Object.SurviveSceneChanges();
        DebugToggle = () => World.Input.Typed.Contains('\t');
        Log.Written += Write;
        // Each tab is a copy of the hidden pattern, and its button holds the page of its own turn
        // of the loop.
        foreach (var each in DebugPages.All)
            tab.Add(each.Name).Button?.Clicked.Add(() => Show(each));
    }

    /// <summary>
    /// Log would otherwise go on calling a manager that is gone.
    /// </summary>
    protected override void OnDestroyed() => Log.Written -= Write;

    void Write(LogLevel level, string text, Exception? cause)
    {
        // Warnings and errors pass even when the log is ignored.
        if (level == LogLevel.Info && IsIgnoreLog)
            return;
        object line = cause is null ? text : $"{text}: {cause.Message}";
        if (level == LogLevel.Info)
            Console.WriteLine(line);
        else
            Console.WriteLine(line, level == LogLevel.Error ? Red : Yellow);
        // Opening builds rows, so it is handed to World.Post instead of being done in the middle
        // of a log call.
        if (level == LogLevel.Error && !IsNotStopError)
            World.Post(() => IsEnable = true);
    }

    void Show(DebugPage next)
    {
        page = next;
        // The two patterns are children of the same parent as their copies and have to stay, or no
        // further row could be made. ToList comes first because destroying a row changes the
        // children being walked.
        foreach (var old in valueRow.Transform.Parent!.Children.Where(
            row => row != valueRow.Transform && row != actionRow.Transform).ToList())
            old.Object.DestroyNow();
        // Goes together with the rows, or OnFrame would write to changers that were destroyed.
        values.Clear();
        foreach (var row in page.Rows())
        {
            var made = (row is DebugValue ? valueRow : actionRow).Add(row.Name);
            if (row is DebugAction action)
                made.Button?.Clicked.Add(() =>
                {
                    // Closes first, so that an action which opens the overlay again has the last
                    // word.
                    IsEnable = false;
                    action.Do();
                });
            else if (row is DebugValue value && made.Value is { } changer)
            {
                (changer.valueMax, changer.valueChange, changer.textArray) = (value.Most, value.Step, [.. value.Words]);
                changer.SetValue(value.Get());
                values.Add((changer, value));
                // A press writes through to the game at once; there is nothing to confirm.
                changer.AddPressCallback(() => value.Set(changer.value));
            }
        }
    }

    protected override void OnFrame()
    {
        if (DebugToggle?.Invoke() == true)
            IsEnable = !IsEnable;
        frames++;
        // The frames since the last reading stand for the frames of a second: after a reading at
        // 10.0 the next comes with the first frame from 11.0 on. The count starts again while the
        // overlay is hidden too, so that it does not open with a huge number.
        if (World.Clock.UnscaledTime < second + 1)
            return;
        if (IsEnable)
        {
            // The game goes on, and spends and wins.
            foreach (var (row, value) in values)
                if (row.value != value.Get())
                    row.SetValue(value.Get());
            sceneName.Words = $"{World.ActiveScene.Name}[{GameSceneManager.Instance.CurrentSceneType}]";
            // Managed memory, without forcing a collection, and then the memory of the whole
            // process.
            figures.Words = string.Create(CultureInfo.InvariantCulture,
                $"{frames} FPS   {GC.GetTotalMemory(false) / MebiByte:F2}M / {Environment.WorkingSet / MebiByte:F2}M");
        }
        (frames, second) = (0, World.Clock.UnscaledTime);
    }
}
