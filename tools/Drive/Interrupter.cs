/*
 * Tests whether a player can be thrown off course: it replays the steps up to one line in a fresh
 * journey, lets one mishap happen and looks for a way back to the adventure. Play goes through
 * lines and mishaps and hands each fitting pair to FindFault, which replays, calls Do and then
 * GoHome. Belongings are described at home and again after a kill, and the two texts must be
 * equal. Scene and Describe read the game's static instances, so they need a journey that is still
 * running.
 */
using System.Globalization;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Plays a file again and again, and each time something else happens after one of its steps. From there the player must find the way back
/// to the adventure, and what they have there must still be theirs when the program was ended by force.
/// </summary>
public sealed class Interrupter(JourneyOptions options, string[] steps, Action<string> tell)
{
    /// <summary>
    /// Seconds of game time, measured against journey.Time. Each search for home gets this much,
    /// and so does the start after the kill.
    /// </summary>
    const float LongestWay = 150;

    /// <summary>"again" taps once more where the step has tapped.</summary>
    static readonly string[][] Mishaps =
    [
        ["kill"], ["restart"], ["back"], ["again"], ["network cut", "wait 2", "network back"], ["network cut"], ["4 days"], ["-40 days"],
        ["size 1000 1400"], ["server silent"], ["server offline"]
    ];

    /// <summary>Errors that say only that nobody answers.</summary>
    static readonly string[] NoAnswer = ["no network", "was canceled"];

    /// <summary>What leads on, wherever the player is.</summary>
    static readonly string[] Ways =
    [
        "Start", "I agree", "Skip", "Yes", "Start_Button", "Stop_Button", "Get_Button", "Try again", "Close", "Close_Button", "CloseButton",
        "Button_Exit", "OK"
    ];

    /// <summary>How many went wrong.</summary>
    /// <param name="first">Nothing happens before that line.</param>
    public int Play(int first)
    {
        var faults = 0;
        // Lines count from one, as in Journey.Run, so first must be at least 1. Empty lines and
        // remarks give no words and are passed over. "again" needs a tap to repeat, and the server
        // mishaps need a line "services" among the steps so far.
        for (var last = first; last <= steps.Length; last++)
            if (Journey.Words(steps[last - 1]) is [_, ..] words)
                foreach (var mishap in Mishaps)
                    if ((mishap[0] != "again" || words[0] == "tap")
                        && (!mishap[0].StartsWith("server", StringComparison.Ordinal) || steps.Take(last).Contains("services"))
                        && FindFault(last, mishap) is { } fault)
                    {
                        faults++;
                        tell($"line {last}, {steps[last - 1].Trim()}, then {string.Join(", ", mishap)}: {fault}");
                    }
        return faults;
    }

    string? FindFault(int last, string[] mishap)
    {
        var told = new List<string>();
        using var journey = new Journey(options with { Tell = told.Add });
        // Nobody looks at the pictures of hundreds of runs.
        var taken = steps.Take(last).Select(static step => Journey.Words(step) is ["picture" or "strip", ..] ? "" : step);
        // The replay must hold by itself, or nothing could be blamed on the mishap. The exception
        // also leaves Play and ends the whole run.
        if (!journey.Run("without a mishap", taken))
            throw new StepFailed(string.Join('\n', told));
        journey.Errors.Clear();
        foreach (var step in mishap)
            Do(journey, step, last);
        if (!GoHome(journey))
            return "there is no way home:\n" + journey.Describe();
        var before = Describe();
        journey.Take("kill");
        for (var end = journey.Time + LongestWay; Scene is GameSceneType.UNKNOWN or GameSceneType.BOOT && journey.Time < end;)
            journey.Step();
        // On the way home more may be played.
        var after = Describe();
        if (!GoHome(journey))
            return "there is no way home after the end:\n" + journey.Describe();
        // A difference in belongings comes first; only if there is none does the first error
        // outside NoAnswer count. Null means no fault.
        return after != before ? $"\n  there was    {before}\n  and there is {after}"
            : journey.Errors.Find(static error => !Array.Exists(NoAnswer, words => error.Contains(words, StringComparison.Ordinal)));
    }

    void Do(Journey journey, string step, int last)
    {
        if (step.Split(' ') is [var days, "days"])
            journey.Take("clock", $"{journey.World.DeviceTime.GetUtcNow().AddDays(int.Parse(days, CultureInfo.InvariantCulture)):u}");
        else if (step == "again")
        {
            // A tap at a point is repeated there. A tap on a name skips the TakesPress check, and
            // if nothing is found under that name, nothing happens.
            if (Journey.Words(steps[last - 1]) is [_, var x, var y])
                journey.Take("tap", x, y);
            else
                journey.TryTap(Journey.Words(steps[last - 1])[1], isInHaste: true);
        }
        else
            journey.Take([.. Journey.Words(step)]);
    }

    static bool GoHome(Journey journey)
    {
        for (var (end, turn) = (journey.Time + LongestWay, 0); journey.Time < end; turn++)
        {
            // CanAct does more than ask: it may press the back key or tap the wheel.
            if (journey.CanAct())
                return true;
            if (journey.World.IsQuitting || Scene == GameSceneType.PUZZLE)
                journey.Take("restart");
            journey.Step(20);
            // Whoever has tried in vain for a while gives up.
            if (Ways.Skip(turn / Ways.Length % Ways.Length).Any(journey.TryTap) || TryAnswer(journey))
                continue;
            if (turn % 3 == 0 && Scene == GameSceneType.ADVENTURE)
                journey.Take("back");
            else
                journey.Take("tap", "960", "900");
        }
        return false;
    }

    static bool TryAnswer(Journey journey) =>
        journey.World.FindAll<Button>().Find(static button =>
            button.CanBeUsed && button.Object.Path.Contains("/Answers/", StringComparison.Ordinal))
            is { } answer && journey.TryTap(answer.Object.Path);

    static GameSceneType Scene => GameSceneManager.GetInstance()?.CurrentSceneType ?? GameSceneType.UNKNOWN;

    /// <summary>
    /// Coins and coins on their way are separate figures, so a payment between two descriptions
    /// shows as a difference.
    /// </summary>
    static string Describe()
    {
        var player = ParameterManager.Instance;
        var (game, waiting) = (player.GameParameter, player.GameParameter.SetRewardParameterSaveProperty);
        return $"stage {player.GetPuzzleStageNo()}, story {player.GetScenarioProgress()}, "
            + $"{player.GetCoinNum()} coins, {player.GetSparkleNum()} ideas, {player.GetBoosterBombNum()} {player.GetBoosterRainbowNum()} "
            + $"{player.GetBoosterDynamiteNum()} {player.GetBoosterSpoonNum()} boosters, free: {game.BombInfinityParametar.IsInfinity} "
            + $"{game.RBInfinityParametar.IsInfinity} {game.DynamiteAndRBInfinityParametar.IsInfinity}, "
            + $"{waiting.GetRewardData(eScenarioRewardType.Coin).Sum()} coins on their way, "
            + $"{game.ScenarioParameter.GetScenarioFlagKeyList().Count(player.GetScenarioFlag)} flags";
    }
}
