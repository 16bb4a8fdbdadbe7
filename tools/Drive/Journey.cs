using System.Diagnostics;
using System.Numerics;
using Tavi.Adventure;
using Tavi.Presentation;
using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>
/// Runs the real game by a text, one step a line, and stops at the first step that does not hold. <c>docs/drive.md</c> tells the steps, and
/// the classes in <c>Steps</c> take them.
/// </summary>
public sealed class Journey : IDisposable
{
    readonly Stopwatch stopwatch = Stopwatch.StartNew();
    readonly StepTable steps;

    public Journey(JourneyOptions options)
    {
        Options = options;
        Log.Written += Note;
        Machine = new Machine(options);
        steps = new StepTable(this);
    }

    public World World => Machine.World;

    /// <summary>Gets each frame before it runs and has to run it: for measuring.</summary>
    public Action<Action>? Stepping { get; set; }

    /// <summary>What the game has logged as errors.</summary>
    public List<string> Errors { get; } = [];

    internal JourneyOptions Options { get; }

    internal Machine Machine { get; }

    internal Screenplay Screen => Machine.Screen;

    /// <summary>Seconds that a step waits before it fails.</summary>
    internal float Limit { get; set; } = 30;

    /// <summary>Whoever waits taps the picture, as somebody would who wants to get on.</summary>
    internal bool Hurries { get; set; }

    // ---- steps

    /// <summary>Takes the steps. False when one of them does not hold.</summary>
    public bool Run(string name, IEnumerable<string> steps)
    {
        var number = 0;
        foreach (var line in steps)
        {
            number++;
            var words = Words(line);
            if (words.Count == 0)
                continue;
            try
            {
                Take(words);
            }
            catch (StepFailed failed)
            {
                Options.Tell($"{name}:{number}: {line.Trim()}\n  {failed.Message}\n{Describe()}");
                if (Errors.Count > 0)
                    Options.Tell("The game's last errors:\n  " + string.Join("\n  ", Errors.TakeLast(5)));
                return false;
            }
        }
        Options.Tell($"{name}: {Machine.Played:0.0} s played in {stopwatch.Elapsed.TotalSeconds:0.0} s");
        return true;
    }

    /// <summary>Takes one step.</summary>
    /// <exception cref="StepFailed">It does not hold.</exception>
    public void Take(params IReadOnlyList<string> words)
    {
        if (!steps.TryTake(words))
            throw new StepFailed($"\"{string.Join(' ', words)}\" is no step; docs/drive.md has them all");
    }

    /// <summary>Quotes hold words together; two slashes begin a remark.</summary>
    internal static List<string> Words(string line)
    {
        var words = new List<string>();
        for (var i = 0; i < line.Length;)
        {
            if (char.IsWhiteSpace(line[i]))
            {
                i++;
                continue;
            }
            if (line.AsSpan(i).StartsWith("//"))
                break;
            var end = line[i] == '"' ? line.IndexOf('"', i + 1) : line.IndexOf(' ', i);
            end = end < 0 ? line.Length : end;
            words.Add(line[i] == '"' ? line[(i + 1)..end] : line[i..end]);
            i = end + 1;
        }
        return words;
    }

    // ---- what is seen

    /// <summary>What is on the screen.</summary>
    public string Describe() => Screen.Describe();

    /// <summary>These words can be read now.</summary>
    public bool Sees(string words) => Screen.FindText(words) is not null;

    /// <summary>Draws the world as it is now.</summary>
    public Pixels Look() => Machine.Look();

    public void TakePicture(string file) => Look().SavePng(file);

    /// <summary>Closes what shows itself on arrival, event after event, as somebody would who wants to get on.</summary>
    /// <param name="seen">Called with each of these windows before.</param>
    internal bool CanAct(Action? seen = null)
    {
        if (AdventureManager.GetInstance() is not { UI: { } screen } hub)
            return false;
        // A lesson has led to the daily wheel, which no back key closes.
        if (screen.PopupUI.Get<UILoginBonusController>() is { } wheel && (wheel.IsOpenDone || wheel.IsResultGetReady))
        {
            seen?.Invoke();
            TryTap(wheel.IsOpenDone ? "Stop_Button" : "Get_Button");
        }
        if (!BackKeyManager.Instance.Enable)
            return false;
        if (IsWaiting())
            seen?.Invoke();
        if (IsWaiting() && BackKeyManager.Instance.IsReady)
            World.Input.PressBack();
        return hub.Gate.CanUserAction();

        // Whoever hurries through what is said may have touched somebody in the place as well.
        bool IsWaiting() => (hub.Gate.GetNotUserActionType() | (Hurries ? NotUserActionType.StartPopup : 0))
            == (NotUserActionType.ActivePopup | NotUserActionType.StartPopup) && screen.PopupUI.IsActionDone();
    }

    // ---- time

    /// <summary>Seconds of game time since the beginning.</summary>
    public float Time => (float)Machine.Played;

    /// <summary>Lets the game go on.</summary>
    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Machine.Step(Stepping);
            if (Options.IsRealTime || Options.Shows)
                while (stopwatch.Elapsed.TotalSeconds < Machine.Played)
                    Thread.Sleep(1);
        }
    }

    /// <summary>Lets the game go on until something holds, at most for the time limit.</summary>
    internal void Until(Func<bool> holds, string otherwise) => Until(holds, () => otherwise);

    /// <param name="tellOtherwise">What is wrong when the time is over.</param>
    internal void Until(Func<bool> holds, Func<string> tellOtherwise)
    {
        for (var end = Machine.Played + Limit; !holds(); Step())
        {
            if (Machine.Played >= end)
                throw new StepFailed($"{tellOtherwise()} after {Limit} s");
            if (Hurries)
                Touch(new Vector2(710, 200));
        }
    }

    // ---- touches, from the top left of the picture in canvas units

    internal static Vector2 ToPixels(Vector2 point) => new Vector2(point.X, 1080 - point.Y) * World.Current.Screen.Height / 1080;

    internal static Vector2 FromPixels(Vector2 pixel) =>
        new Vector2(pixel.X, World.Current.Screen.Height - pixel.Y) * 1080 / World.Current.Screen.Height;

    /// <summary>Waits until something can be touched, no longer moves, and has been seen.</summary>
    internal Vector2 WaitForTouchable(string path)
    {
        var (at, before) = (Vector2.Zero, new Vector2(float.NaN));
        string? obstacle = null;
        Until(() =>
        {
            var isStill = Screen.FindPlace(path, out at, out obstacle) && Vector2.Distance(at, before) < 0.5f
                && World.Pointer.TakesPress(ToPixels(at));
            before = at;
            return isStill;
        }, () => $"\"{path}\" cannot be tapped{(obstacle is null ? "" : $": {obstacle} lies over it")}");
        return at;
    }

    internal void Touch(Vector2 at)
    {
        var pixel = ToPixels(at);
        World.Input.Point(pixel, pressed: false);
        Step();
        World.Input.Point(pixel, pressed: true);
        Step(3);
        World.Input.Point(pixel, pressed: false);
        Step(2);
    }

    internal void Drag(Vector2 from, Vector2 to)
    {
        const int Frames = 8;
        World.Input.Point(ToPixels(from), pressed: false);
        Step();
        for (var i = 0; i <= Frames; i++)
        {
            World.Input.Point(ToPixels(Vector2.Lerp(from, to, i / (float)Frames)), pressed: true);
            Step();
        }
        World.Input.Point(ToPixels(to), pressed: false);
        Step(2);
    }

    /// <summary>Taps something if it is there now and nothing lies over it.</summary>
    public bool TryTap(string path) => TryTap(path, isInHaste: false);

    /// <param name="isInHaste">Also if it has not been seen yet, or was tapped just now.</param>
    internal bool TryTap(string path, bool isInHaste)
    {
        if (!Screen.FindPlace(path, out var place, out _) || !isInHaste && !World.Pointer.TakesPress(ToPixels(place)))
            return false;
        Touch(place);
        return true;
    }

    /// <summary>Makes moves until the stage is over, or so many have been made. Tells how many they were.</summary>
    public int Play(int moves, float longest, StageBot.Player player = StageBot.Player.Good)
    {
        var made = 0;
        for (var end = Machine.Played + longest; made < moves && StageBot.IsUnderWay; Step())
        {
            if (Machine.Played >= end)
                throw new StepFailed("the stage does not end");
            if (LessonTrial.IsTaught)
                new LessonTrial(this).Follow();
            if (StageBot.ChooseMove(player) is not { } move)
                continue;
            made++;
            // People stop to think, which matters only against the clock.
            if (PuzzleController.Instance is { LimitType: LimitType.Time })
                Take("wait", "3");
            if (move.IsTap)
            {
                Touch(move.From);
                Touch(move.From);
            }
            else
                Drag(move.From, move.To);
        }
        return made;
    }

    void Note(LogLevel level, string text, Exception? cause)
    {
        if (level != LogLevel.Error)
            return;
        Errors.Add(cause is null ? text : $"{text}: {cause.Message}");
        Options.Tell($"error: {text} {cause}");
    }

    public void Dispose()
    {
        Log.Written -= Note;
        Machine.Dispose();
    }
}

/// <summary>A step does not hold.</summary>
public sealed class StepFailed(string message) : Exception(message);
