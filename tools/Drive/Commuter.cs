/*
 * Tests how saves are shared between devices, by random play that a seed steers. Play links each
 * device to the account, lets Act choose up to 80 acts or until the first fault, then frees disk,
 * network and requests and opens every device twice. Each win leaves a mark in the save, so a loss
 * shows as a difference between sets of marks: Look keeps in onDisk what a device has written,
 * Arrive and Play demand it back, and Choose excuses what the player gave up. The field device
 * must name the one that runs, or marks are booked to the wrong one.
 */
using System.Text.Json.Nodes;
using Tavi.Adventure;
using Tavi.Presentation;
using Tavi.Services;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Plays on three devices in turns, with one account, while answers get lost, the network comes and goes, disks are full and programs end.
/// Whatever was won has a number of its own: none may be gone unless the player has chosen so, and no question may be asked in vain.
/// </summary>
/// <param name="home">The journey's folder.</param>
public sealed class Commuter(Journey journey, string home)
{
    const string Mark = "WIN_";
    const int Acts = 80;

    static readonly string[] Devices = ["home", "office", "train"];
    static readonly string[] Requests = ["GET /saves/*", "PUT /saves/*", "/v1/account/auth", "/configuration"];
    static readonly string[] Mishaps = ["lost", "cut", "refused", "late", "500"];

    /// <summary>
    /// The marks each device must show when it is next opened. A set is replaced as a whole, not
    /// changed in place, so backups can hold the same one.
    /// </summary>
    readonly Dictionary<string, HashSet<string>> onDisk = Devices.ToDictionary(static device => device, static _ => new HashSet<string>());
    /// <summary>
    /// A key is here only while that device has a backup folder; Tamper keeps the two in step.
    /// </summary>
    readonly Dictionary<string, HashSet<string>> backups = [];
    readonly HashSet<string> givenUp = [];
    readonly Diary diary = new(memory: 2 * Acts);
    Random random = new();
    /// <summary>
    /// Not set back by Play, so a second call on the same object goes on counting and no mark comes
    /// twice.
    /// </summary>
    int wins;
    string device = Devices[0];

    static GameParameter State => ParameterManager.Instance.GameParameter;

    static HashSet<string> WinsIn(string document) =>
        [.. JsonNode.Parse(document)!["scenarioParameter"]!["scenarioVariable"]!.AsObject().Select(static pair => pair.Key)
            .Where(static key => key.StartsWith(Mark, StringComparison.Ordinal))];

    /// <summary>Some days on all devices. Tells what was lost, and what else went wrong.</summary>
    public IReadOnlyList<string> Play(int seed)
    {
        random = new Random(seed);
        var name = $"seed {seed}";
        string[] link = ["tap \"Link account\"", "tap \"I agree\"", "tap Answers/Button_OK", "text \"Your account is linked\"", "tap OK",
            "gone Button_Facebook", "tap Start", "tap Yes"];
        string[] first =
            ["services", $"device {Devices[0]}", .. link, "tap Skip", "tap Yes", "story 10001060", "scene adventure", "wait 2"];
        var isReady = journey.Run(name, first)
            && Devices[1..].All(device => journey.Run(name, [$"device {device}", .. link, "scene adventure"]));
        if (!isReady)
            return [$"{name}: there is no way into the game"];
        // The preparation ends on the last device, so the field has to follow before the first
        // Look.
        device = Devices[^1];
        for (var act = 0; act < Acts && diary.IsClean; act++)
            Act();
        foreach (var step in (string[][])[["disk", "free"], .. Requests.Select(static request => new[] { "fault", request, "0" })])
            Do(step);
        // What only the last device holds can reach the first one no sooner than when that is
        // opened again, hence a second round.
        for (var round = 0; round < 2; round++)
            foreach (var next in Devices)
                Open(next, "network", "back");
        var last = WinsIn(State.GetJson());
        // With WIN_1 and WIN_2 on one disk, WIN_1 and WIN_3 on another, and WIN_1 and WIN_3 in the
        // end, WIN_2 is missing unless it was given up.
        if (onDisk.Values.SelectMany(static wins => wins).Except(last).Except(givenUp).ToList() is { Count: > 0 } missing)
            diary.Fault($"{string.Join(' ', missing)} did not arrive everywhere");
        return diary.Tell(name);
    }

    void Act()
    {
        // Of 20 numbers, 0 to 6 win and 7 to 9 open a device. When 18 fails its coin toss it falls
        // to the default, which otherwise gets only 19.
        switch (random.Next(20))
        {
            case < 7:
                Win();
                break;
            case < 10:
                Open(Devices[random.Next(Devices.Length)]);
                break;
            case 10 or 11:
                Do("kill");
                Arrive();
                break;
            case 12:
                Do("network", "cut");
                break;
            case 13 or 14:
                Do("network", "back");
                break;
            case 15:
                Do("disk", random.Next(2) == 0 ? "full" : "free");
                break;
            case 16:
                Do("clock", $"{journey.World.DeviceTime.GetUtcNow().AddDays(random.Next(-400, 400)):u}");
                break;
            case 17:
                Do("wait", "25");
                Arrive();
                break;
            case 18 when random.Next(2) == 0:
                // Only a device that is not running may have its files changed.
                Tamper(Devices.Where(other => other != device).ElementAt(random.Next(Devices.Length - 1)));
                break;
            default:
                Do("fault", Requests[random.Next(Requests.Length)], Mishaps[random.Next(Mishaps.Length)], $"{random.Next(1, 4)}");
                break;
        }
        journey.Step(random.Next(1, 90));
        Look();
    }

    /// <summary>As the end of a stage does it.</summary>
    void Win()
    {
        diary.Note($"wins {++wins}");
        // The third win sets WIN_3 and adds 3 coins. Nothing is demanded back yet: that begins
        // when Look finds it written.
        State.SetScenarioVariable($"{Mark}{wins}", 1);
        ParameterManager.Instance.AddCoinNum(wins);
        SaveDataManager.Instance.SaveInPlay();
        SyncSaveDataManager.Instance.SendInPlay();
        journey.Step(random.Next(1, 5));
    }

    /// <summary>What happens to files while nobody plays: a backup comes back, or some are lost that the game can do without.</summary>
    void Tamper(string closed)
    {
        var (data, backup) = (Path.Combine(home, closed, "data"), Path.Combine(home, closed, "backup"));
        // The first visit finds no entry and makes a backup; the next one uses it up, either by
        // bringing it back or by deleting it. The local wins hides the counter of that name.
        if (!backups.Remove(closed, out var wins))
        {
            diary.Note($"backs {closed} up");
            backups[closed] = onDisk[closed];
            Machine.Copy(data, backup);
        }
        else if (random.Next(2) == 0)
        {
            diary.Note($"brings the backup of {closed} back");
            // The device falls back to an older state, so less may be asked of it: a backup with
            // WIN_1 replaces a demand for WIN_1 to WIN_4.
            onDisk[closed] = wins;
            // Directory.Move fails when its target exists, so the data must go first.
            Directory.Delete(data, recursive: true);
            Directory.Move(backup, data);
        }
        else
        {
            diary.Note($"loses what {closed} knows of itself");
            Directory.Delete(backup, recursive: true);
            // onDisk stays as it is: the wins have to outlive the loss of these files. File.Delete
            // does not mind when the preferences are not there.
            foreach (var file in Directory.GetFiles(data, "8ec139a0*").Append(Path.Combine(data, "preferences.json")))
                File.Delete(file);
        }
    }

    void Open(string next, params string[] before)
    {
        // The field is set while the argument is built, so Arrive already checks the new device.
        Do("device", device = next);
        if (before.Length > 0)
            Do(before);
        Arrive();
    }

    /// <summary>Answers whatever comes on the way from the title to the place, until the player can act there.</summary>
    void Arrive()
    {
        // Nobody gets anywhere without room.
        SafeFile.IsDiskFull = false;
        // Gives up after 180 seconds; a cut network comes back after 60 of them. Without an
        // adventure the condition is null and not true, so the title counts as still on the way.
        for (var end = journey.Time + 180; AdventureManager.GetInstance()?.Gate.CanUserAction() != true; journey.Step(10))
        {
            // Without content that it knows of, the game waits for a network.
            journey.World.Network.IsCut &= journey.Time < end - 120;
            if (journey.Time > end)
            {
                var seen = journey.World.FindAll<Text>().Where(Screenplay.CanBeSeen).Select(static text => text.Words);
                diary.Fault($"the way into the game does not end: {string.Join(" | ", seen)}");
                return;
            }
            if (journey.World.FindFirst<ProgressDialog>() is { IsOpen: true })
                Choose();
            else if (!MessageDialogManager.Instance.IsOpen)
            {
                // With no dialog open, it is either the title that waits for a tap or a window in
                // the adventure that going back may close.
                if (!journey.TryTap("Button_Start") && AdventureManager.GetInstance() is { UI: not null })
                    journey.World.Input.PressBack();
            }
            else if (journey.World.FindAll<Text>().Exists(static text => text.Words.Contains("on another device")) && IsInVain())
            {
                diary.Fault("was told of another device for nothing");
                return;
            }
            else if (!journey.TryTap(random.Next(3) == 0 ? "LeftButton" : "RightButton"))
                journey.TryTap("LeftButton");
        }
        // The check has to come before Look, which would replace the demand with the present state
        // and so hide every loss.
        var now = WinsIn(State.GetJson());
        if (onDisk[device].Except(now).Except(givenUp).ToList() is { Count: > 0 } missing)
            diary.Fault($"{device} has lost {string.Join(' ', missing)}");
        Look();
    }

    /// <summary>The cloud has nothing that is not here.</summary>
    bool IsInVain()
    {
        using var server = new Database(Path.Combine(home, "services", "services.db"));
        return server.ReadOne($"SELECT document FROM saves WHERE user = {State.UserParameter.UserID}") is string copy
            && !WinsIn(copy).Except(WinsIn(State.GetJson())).Any();
    }

    void Choose()
    {
        // Both sets are read before the tap, since the choice may replace the state. A question is
        // fair only if each side has a win that the other lacks: WIN_1 against WIN_1 and WIN_2 is
        // a fault.
        var (own, other) = (WinsIn(State.GetJson()), WinsIn(SyncSaveDataManager.Instance.OtherProgress!.GetJson()));
        if (own.IsSubsetOf(other) || other.IsSubsetOf(own))
            diary.Fault($"was asked for nothing: {string.Join(' ', own)} or {string.Join(' ', other)}");
        var isOwn = random.Next(2) == 0;
        if (!journey.TryTap(isOwn ? "Device" : "Other"))
            return;
        diary.Note(isOwn ? "keeps its own" : "takes the other");
        // With 1 and 2 here and 1 and 3 there, keeping its own gives up 3, taking the other gives
        // up 2.
        givenUp.UnionWith(isOwn ? other.Except(own) : own.Except(other));
        journey.Step(random.Next(60));
        if (random.Next(3) == 0)
            Do("kill");
    }

    /// <summary>What is on the disk by now must come back.</summary>
    void Look()
    {
        // After a failed save, with writes still under way or without a user, the memory may be
        // ahead of the disk or hold no account, so the older demand stands.
        if (!SaveDataManager.Instance.HasFailed && WriteQueue.Instance.Written.IsCompleted && State.UserParameter.UserID.Length > 0)
            onDisk[device] = WinsIn(State.GetJson());
    }

    void Do(params string[] step)
    {
        diary.Note(string.Join(' ', step));
        journey.Take(step);
    }
}
