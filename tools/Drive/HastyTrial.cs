using System.Numerics;
using Tavi.Debugging;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Opens windows under the hands of somebody who is busy with something else, and who goes on swiping, tapping or pressing the back key
/// until a moment after. Then all must be as if nobody had touched anything. A double click on one of their buttons must do what one click
/// does.
/// </summary>
sealed class HastyTrial(Journey journey, Action<string> tell)
{
    /// <summary>Seconds for which somebody goes on before and after a window has come, and between two touches.</summary>
    const float Before = 1, After = 1.5f, Pause = 0.3f;

    static readonly Vector2 Swipe = new(0, 110), Beside = new(60, 640);

    (GameSceneType Scene, int Stage) place;
    string[] home = [];
    long[] purse = [];

    static World World => World.Current;

    /// <summary>Counts the faults.</summary>
    /// <param name="word">Only windows with this in their names.</param>
    public int Run(string word)
    {
        var (windows, faults) = (0, 0);
        foreach (var window in WindowList.All)
        {
            // A film is no window, and the way to the title is long.
            if (!window.Name.Contains(word, StringComparison.OrdinalIgnoreCase)
                || window.Name.StartsWith("Film/", StringComparison.Ordinal) || window.Place == GameSceneType.TITLE)
                continue;
            windows++;
            foreach (var fault in window.Open is null ? DoubleClick(window, 0, FindButtons(window)) : Try(window))
            {
                faults++;
                tell($"{window.Name}: {fault}");
            }
        }
        tell($"{windows} windows, {faults} faults");
        return faults;
    }

    IEnumerable<string> Try(WindowEntry window)
    {
        var rest = Math.Max(window.After - After, 0) + 0.5f;
        Go(window);
        window.Open!();
        Wait(After + rest);
        var calm = Describe();
        var own = FindButtons().Where(button => !home.Contains(button.Name)).ToArray();
        foreach (var at in own.Select(static button => button.Place).Append(Beside).Distinct())
            foreach (var isTap in (bool[])[true, false])
                if (Compare(calm, Persist(window, rest, isThere => Touch(at, isTap && isThere))) is { } difference)
                    yield return $"{(isTap ? "tapping" : "swiping")} on at {at.X:0} {at.Y:0}: {difference}";
        // Without a button of its own it leaves the key to what lies behind it, and in a stage the key is not its own.
        if (own.Length > 0 && window.Place != GameSceneType.PUZZLE && Compare(calm, Persist(window, rest, PressBack)) is { } left)
            yield return $"back key: {left}";
        foreach (var fault in DoubleClick(window, rest, own))
            yield return fault;
    }

    /// <summary>On a screen that is there already.</summary>
    List<(string Name, Vector2 Place)> FindButtons(WindowEntry screen)
    {
        Go(screen);
        return FindButtons();
    }

    IEnumerable<string> DoubleClick(WindowEntry window, float rest, IEnumerable<(string Name, Vector2 Place)> buttons)
    {
        foreach (var (name, at) in buttons)
            if (Compare(Click(window, rest, at, 1), Click(window, rest, at, 2)) is { } difference)
                yield return $"double click on {name}: {difference}";
    }

    /// <summary>What is there after somebody has gone on with something while the window came.</summary>
    string[] Persist(WindowEntry window, float rest, Action<bool> act)
    {
        Go(window);
        for (var end = journey.Time + Before; journey.Time < end; Wait(Pause))
            act(false);
        // The window comes by itself.
        World.Gesture.HasAsked = false;
        window.Open!();
        for (var end = journey.Time + After; journey.Time < end; Wait(Pause))
            act(true);
        Wait(rest);
        return Describe();
    }

    string[] Click(WindowEntry window, float rest, Vector2 at, int times)
    {
        Go(window);
        window.Open?.Invoke();
        // Also what has come just now has been seen then.
        Wait(After + rest + 1);
        for (; times > 0; times--)
            journey.Touch(at);
        Wait(2);
        return Describe();
    }

    /// <summary>What lies there before the window has come is not meant to be pressed: a swipe does nothing.</summary>
    void Touch(Vector2 at, bool isTap)
    {
        if (isTap)
            journey.Touch(at);
        else
            journey.Drag(at, at + Swipe);
    }

    static void PressBack(bool isThere)
    {
        if (isThere)
            World.Input.PressBack();
    }

    void Wait(float seconds) => journey.Step((int)(seconds * 60));

    // ---- what is there

    static ParameterManager Player => ParameterManager.Instance;

    /// <summary>Coins, ideas, lives, boosters and hammers.</summary>
    static long[] Purse =>
    [
        Player.GetCoinNum(), Player.GetSparkleNum(), Player.GameParameter.HeartParameter.Value, Player.GetBoosterBombNum(),
        Player.GetBoosterRainbowNum(), Player.GetBoosterDynamiteNum(), Player.GetBoosterSpoonNum()
    ];

    string[] Describe() =>
        [$"{string.Join(' ', Purse.Zip(purse, static (now, before) => now - before))} more",
            .. FindButtons().Select(static button => button.Name)];

    static List<(string Name, Vector2 Place)> FindButtons()
    {
        var found = new List<(string, Vector2)>();
        foreach (var button in World.FindAll<Button>())
            if (button is { CanBeUsed: true, IsQuick: false } && Camera.Main is { } camera
                && camera.WorldToScreen(button.Transform.Position) is var pixel
                && World.Pointer.Find(pixel)?.Transform.IsWithin(button.Transform) == true)
                found.Add((button.Object.Path, Journey.FromPixels(pixel)));
        return found;
    }

    static string? Compare(string[] calm, string[] hasty) =>
        calm.Except(hasty).ToList() is var gone && hasty.Except(calm).ToList() is var come && gone.Count + come.Count > 0
            ? $"not {Shorten(gone)}, but {Shorten(come)}"
            : null;

    static string Shorten(List<string> paths) =>
        string.Join(", ", paths.Select(static path => string.Join('/', path.Split('/').TakeLast(3))));

    // ---- the way back

    /// <summary>To where the window is at home, with nothing open and the same belongings.</summary>
    void Go(WindowEntry window)
    {
        var wanted = (window.Place == GameSceneType.PUZZLE ? window.Place : GameSceneType.ADVENTURE, window.Stage);
        for (var tries = 0; place == wanted && tries < 3; tries++)
        {
            Supply();
            if (Describe().SequenceEqual(home))
                return;
            // In a stage the key leads out of it.
            if (window.Place == GameSceneType.PUZZLE)
                break;
            World.Input.PressBack();
            Wait(1);
        }
        journey.Take("restart");
        journey.Take("scene", "adventure");
        if (window.Place == GameSceneType.PUZZLE)
        {
            journey.Take("stage", $"{window.Stage}");
            // The first move costs a life.
            journey.Take("play", "1");
        }
        Wait(4);
        Supply();
        (place, home) = (wanted, Describe());
    }

    /// <summary>Whoever has nothing can lose nothing.</summary>
    void Supply()
    {
        foreach (var belonging in (string[])["coins", "ideas", "hammers", "boosters"])
            journey.Take("have", belonging == "coins" ? "5000" : "1", belonging);
        Player.SetMaxHeart();
        // A hint comes only after some of the losses.
        Player.GameParameter.StatusParameter.StagePlayCount = 0;
        purse = Purse;
    }
}
