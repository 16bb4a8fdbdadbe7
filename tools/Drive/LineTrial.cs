using Tavi.Adventure;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Drive;

/// <summary>
/// Tries a bad line at each moment at which the game asks the servers for something: first finds out what is asked there, then lets each of
/// these requests go wrong in every way, and the whole line, too. Nobody may wait long or hear the same thing again and again, and once the
/// line is good there must be a way on, with nothing lost or doubled.
/// </summary>
public sealed class LineTrial(Journey journey, Action<string> tell)
{
    /// <summary>Seconds that somebody may look at the sign of waiting: on the way in, and where something is bought or sent.</summary>
    const float LongestWayIn = 9, LongestWait = 13;

    /// <summary>Seconds without a sign after which nothing more comes.</summary>
    const float Quiet = 8;

    /// <summary>What opens has come to rest by then.</summary>
    const float Pause = 0.7f;

    /// <summary>A question that is asked again after the player wanted that is no nuisance yet.</summary>
    const int MostOften = 2;

    static readonly string[] Mishaps = ["silent", "lost", "stuck", "rubbish", "500"];

    /// <summary>The game server answers so, too.</summary>
    static readonly string[] Refusals = ["refused", "expired"];

    /// <summary>Each answer takes its time, but comes: nobody gives up, however long it lasts.</summary>
    const string Slow = "fault * slow 9999";

    static readonly string[] Lines = [Slow, "network cut", "server silent", "server off", "server offline", "server maintenance"];

    static readonly string[] Link =
    [
        "tap \"Link account\"", "tap \"I agree\"", "tap Answers/Button_OK", "text \"Your account is linked\"",
        "tap OK", "gone Button_Facebook"
    ];

    /// <param name="Before">Steps on a good line.</param>
    /// <param name="Taps">What the player taps while it is bad.</param>
    sealed record Moment(string Name, string[] Before, string[] Taps)
    {
        /// <summary>Each time it is on another device, and all is well when the player gets into the game there.</summary>
        public bool IsElsewhere => Before[0].StartsWith("device", StringComparison.Ordinal);
    }

    /// <summary>{0} is another number each time.</summary>
    static readonly Moment[] Moments =
    [
        new("title", ["scene adventure", "have 1 coins", "restart"], ["Start"]),
        new("wheel", ["scene adventure", "day", "restart", "tap Start", "scene adventure"],
            ["LoginBonus_Button", "Stop_Button", "Get_Button"]),
        new("presents", ["scene adventure", "send lives", "day", "have no lives"], ["Present_Button", "Receive all"]),
        new("shop", ["scene adventure"], ["UIAdventureCoin", "$0.99"]),
        new("friends", ["scene adventure", "day"], ["UIAdventureLife", "RequestLife_Button", "All", "Send_Button"]),
        new("news", ["scene adventure"], ["News_Button", "Details_Button"]),
        new("stage", ["scene adventure", "stage 1", "moves 40"], ["play"]),
        // From here on nobody is where the others begin.
        new("first start", ["device first-{0}"], ["Start", "I agree", "Skip"]),
        new("linking", ["device link-{0}"], ["Link account", "I agree", "Answers/Button_OK"]),
        new("unlinking", ["device unlink-{0}", .. Link, "tap Start", "tap Yes", "scene adventure"],
            ["MainMenu_Button", "Option_Tab", "Link_Button", "Answers/Button_OK"])
    ];

    readonly HashSet<string> asked = [];
    int number;

    /// <summary>How many went wrong.</summary>
    /// <param name="word">Only moments with that word in their names; empty for all.</param>
    /// <param name="request">Only requests with that word in their paths.</param>
    public int Run(string word, string request)
    {
        if (!journey.Run("line", ["services", .. Link, "tap Start", "tap Yes", "tap Skip", "tap Yes", "story 10001060",
            "reach 20", "scene adventure"]))
            return 1;
        journey.Machine.Services.Faults.Asked += Note;
        var faults = 0;
        foreach (var moment in Moments.Where(moment => moment.Name.Contains(word, StringComparison.Ordinal)))
        {
            string[] requests;
            faults += Try(moment, "");
            lock (asked)
                requests = [.. asked.Order(StringComparer.Ordinal)];
            foreach (var line in Lines)
                faults += Try(moment, line);
            foreach (var path in requests.Where(path => path.Contains(request, StringComparison.Ordinal)))
                foreach (var mishap in path.Contains("/v1/", StringComparison.Ordinal) ? Mishaps.Concat(Refusals) : Mishaps)
                    faults += Try(moment, $"fault \"{path}\" {mishap} 99");
        }
        return faults;
    }

    /// <summary>What a path says of the player or of a file does not count.</summary>
    void Note(string request)
    {
        var parts = request.Split('/');
        var own = Array.FindIndex(parts, static part => part != "v1" && part.Any(char.IsDigit));
        lock (asked)
            asked.Add(own < 0 ? request : string.Join('/', parts[..own]) + "/*");
    }

    int Try(Moment moment, string mishap)
    {
        var (name, faults) = ($"{moment.Name}, {(mishap.Length == 0 ? "a good line" : mishap)}", new List<string>());
        number++;
        try
        {
            foreach (var step in moment.Before)
                Do(step);
            if (mishap.Length == 0)
                lock (asked)
                    asked.Clear();
            journey.Errors.Clear();
            Do(mishap);
            if (mishap.StartsWith("server", StringComparison.Ordinal))
                // The game asks anew how they are.
                Do($"clock {journey.World.DeviceTime.GetUtcNow().AddHours(1):u}");
            var (wait, messages) = Play(moment, isGood: mishap.Length == 0, faults);
            Mend();
            var said = string.Join(", ", messages.Select(static message => $"{message.Value} x \"{message.Key.ReplaceLineEndings(" ")}\""));
            if (mishap != Slow && wait > (moment.Name is "title" or "first start" ? LongestWayIn : LongestWait))
                faults.Add($"{wait:0.0} s of waiting");
            if (mishap == Slow && messages.Keys.Any(static words => words.Contains("try again", StringComparison.Ordinal)))
                faults.Add("gave up");
            if (messages.Values.Any(static times => times > MostOften))
                faults.Add("the same again and again");
            if (!GoHome(moment))
                faults.Add("there is no way on:\n" + journey.Describe());
            else if (!moment.IsElsewhere)
                Do("books");
            tell($"{(faults.Count > 0 ? "! " : "  ")}{name}: {wait:0.0} s, "
                + $"{said}{string.Concat(faults.Select(static fault => "\n    " + fault))}");
        }
        catch (StepFailed failed)
        {
            faults.Add(failed.Message);
            tell($"! {name}: {failed.Message}\n{journey.Describe()}");
            Mend();
            Do("restart");
            GoHome(moment);
        }
        return faults.Count > 0 ? 1 : 0;
    }

    void Do(string step)
    {
        if (step == "day")
            Do($"clock {journey.World.DeviceTime.GetUtcNow().AddDays(1):u}");
        else if (step.Length > 0)
            journey.Take([.. Journey.Words(string.Format(step, number))]);
    }

    void Mend()
    {
        journey.Machine.Services.Faults.Clear();
        Do("server on");
        Do("network back");
    }

    /// <summary>Taps along, answers what is asked, and tells the longest wait and what was said.</summary>
    (float Wait, Dictionary<string, int> Messages) Play(Moment moment, bool isGood, List<string> faults)
    {
        var (messages, next, longest, waits, since) = (new Dictionary<string, int>(), 0, 0f, 0f, journey.Time);
        for (var (end, before) = (journey.Time + 120, journey.Time); journey.Time < end
            && journey.Time - since < Quiet; before = journey.Time)
        {
            journey.Step(4);
            if (journey.Sees("Not Find Text"))
                faults.Add("a text is missing");
            if (MessageDialogManager.Instance.IsOpen)
            {
                waits = 0;
                journey.Step(20);
                var words = journey.World.FindAll<Text>()
                    .Find(static text => text.Object.Name == "MessageText" && Screenplay.CanBeSeen(text))?.Words ?? "";
                if (words.Length > 0)
                    messages[words] = messages.GetValueOrDefault(words) + 1;
                string[] buttons = messages.GetValueOrDefault(words) == 1 ? ["LeftButton"] : ["RightButton", "LeftButton"];
                if (Array.Find(buttons, name => journey.Screen.Find(name) is not null) is not { } button)
                    // Whoever can only wait does so until the servers are back.
                    break;
                journey.Touch(journey.WaitForTouchable(button));
                since = journey.Time;
            }
            else if (!LoadingGimmick.Instance.IsSmallLoadingDone
                || LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            {
                // One sign after the other is one wait.
                longest = Math.Max(longest, waits += journey.Time - before);
                since = journey.Time;
            }
            else if (next > 0 && moment.Taps[next - 1] == "play"
                && GameSceneManager.GetInstance()?.CurrentSceneType == GameSceneType.PUZZLE)
            {
                Do("tap 960 300");
                since = journey.Time;
            }
            else
            {
                if (journey.Time - since > 1)
                    waits = 0;
                if (next == moment.Taps.Length || journey.Time - since < Pause)
                    continue;
                if (moment.Taps[next] == "play")
                    Do("play");
                else if (!journey.TryTap(moment.Taps[next]))
                    continue;
                next++;
                (since, waits) = (journey.Time, 0);
            }
        }
        if (isGood && next < moment.Taps.Length)
            faults.Add($"\"{moment.Taps[next]}\" cannot be tapped:\n{journey.Describe()}");
        return (longest, messages);
    }

    /// <summary>The line is good again: from wherever the player is, there is a way on.</summary>
    bool GoHome(Moment moment)
    {
        string[] ways =
            ["LeftButton", "Start", "I agree", "Skip", "Yes", "Close", "CloseButton", "Close_Button", "Stop_Button",
                "Get_Button", "OK", "Not now"];
        for (var end = journey.Time + 60; journey.Time < end; journey.Step(10))
            if (!MessageDialogManager.Instance.IsOpen
                && (moment.IsElsewhere ? AdventureManager.GetInstance() is not null : journey.CanAct()))
                return true;
            else if (Array.Exists(ways, journey.TryTap))
                journey.Step(10);
        return false;
    }
}
