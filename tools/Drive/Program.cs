using Tavi.Drive;
using Tavi.Puzzle;

if (args is not [var file, ..])
{
    Console.Error.WriteLine("""
        drive FILE [--show] [--real-time] [--out FOLDER] [--keep FOLDER]     plays a file, see docs/drive.md
        drive scene NAME [--pictures] [--japanese] [--answer 2]              plays a scene of the story and tells what is said
        drive story [--japanese] [--answer 2]                                plays the whole story as a new player, with the stages between
        drive gallery [WORD] [--out FOLDER]                                  takes pictures of all windows, or of those with that word
        drive evening [HOURS]                                                plays for hours and tells what grew
        drive lessons [NAME] [TIMES] [--pictures] [--japanese] [--narrow]    takes all lessons, or one, as pupils of different kinds
        drive random [FIRST LAST] [FOLDER]                                   plays a stage for each seed like somebody in a hurry
        drive mixed [FIRST LAST]                                             the same where obstacles of all kinds lie together
        drive wander [FIRST LAST]                                            goes through the adventure like somebody in a hurry
        drive shop [FIRST LAST]                                              buys, spends and receives while everything goes wrong
        drive devices [FIRST LAST]                                           plays on three devices in turns while everything goes wrong
        drive line [MOMENT] [REQUEST]                                        tries a bad line wherever the game asks the servers
        drive interrupt FILE [LINE]                                          plays a file, with a mishap after each step from that line on
        drive stages [FIRST LAST | FOLDER] [TIMES] [--ordinary] [--helped]   plays stages and tells how often they are won, and which miss their aim
             [--moves]                                                       and how it would be with more and with fewer moves
        drive weeks [TIMES] [--anew]                                         puts four weeks of play together from plays of all stages
        """);
    return 2;
}
using var journey = new Journey(new JourneyOptions
{
    Shows = args.Contains("--show"),
    IsRealTime = args.Contains("--real-time"),
    Pictures = After("--out") ?? "out/pictures",
    Home = After("--keep"),
    // Where everything goes wrong, errors are no news.
    Tell = file is "shop" or "devices" or "line" ? TellSteps : Console.WriteLine
});
if (file == "stages")
    return TryStages();
if (file == "weeks")
{
    var plays = new StagePlays(journey, "out/weeks", int.TryParse(args.ElementAtOrDefault(1), out var number) ? number : 20, args.Contains("--anew"));
    journey.Take("scene", "adventure");
    if (args is [.., "--part", var part, var count])
    {
        plays.PlayPart(WeeksTrial.LastStage, int.Parse(part), int.Parse(count));
        return 0;
    }
    plays.Prepare(WeeksTrial.LastStage);
    return new WeeksTrial(plays, Console.WriteLine).Run() ? 0 : 1;
}
if (file == "line")
    return new LineTrial(journey, Console.WriteLine).Run(args.ElementAtOrDefault(1) ?? "", args.ElementAtOrDefault(2) ?? "") == 0 ? 0 : 1;
if (file == "shop")
    return GoShopping();
if (file == "interrupt")
    return new Interrupter(File.ReadAllLines(args[1]), Console.WriteLine).Play(int.Parse(args.ElementAtOrDefault(2) ?? "1")) == 0 ? 0 : 1;
if (file == "devices")
    return Commute();
if (file == "gallery")
{
    var word = args.Skip(1).TakeWhile(static word => !word.StartsWith("--")).FirstOrDefault("");
    return new Gallery(journey, After("--out") ?? "out/gallery", Console.WriteLine).Run(word) ? 0 : 1;
}
if (file == "evening")
    return PlayEvening();
if (file == "lessons")
    return TakeLessons();
if (file is "random" or "mixed")
    return PlayAtRandom();
if (file == "wander")
    return Wander();
if (file == "story")
    return journey.Run("story", [$"choose {After("--answer") ?? "1"}", "services", args.Contains("--japanese") ? "language ja" : "", "play story"]) ? 0 : 1;
if (file == "scene")
    return PlayScene();
return journey.Run(file, File.ReadAllLines(file)) ? 0 : 1;

string? After(string option) => Array.IndexOf(args, option) is var at and > 0 && at + 1 < args.Length ? args[at + 1] : null;

int GoShopping() => TrySeeds("visits", static seed =>
{
    using var visit = new Journey(new JourneyOptions { Tell = TellSteps });
    return new Customer(visit).Play(seed, Console.WriteLine);
});

int Commute() => TrySeeds("players", static seed =>
{
    var home = Directory.CreateTempSubdirectory("tavi-").FullName;
    try
    {
        using var days = new Journey(new JourneyOptions { Home = home, Tell = TellSteps });
        return new Commuter(days, home, seed).Play(Console.WriteLine);
    }
    finally
    {
        Directory.Delete(home, recursive: true);
    }
});

// Each has a game of their own.
int TrySeeds(string players, Func<int, bool> play)
{
    var first = int.Parse(args.ElementAtOrDefault(1) ?? "1");
    var (last, faults) = (int.Parse(args.ElementAtOrDefault(2) ?? $"{first}"), 0);
    for (var seed = first; seed <= last; seed++)
        faults += play(seed) ? 0 : 1;
    Console.WriteLine($"{last - first + 1} {players}, {faults} faults");
    return faults == 0 ? 0 : 1;
}

static void TellSteps(string line)
{
    if (!line.StartsWith("error:", StringComparison.Ordinal))
        Console.WriteLine(line);
}

int PlayEvening()
{
    // Nobody wants to read hours of talk.
    using var evening = new Journey(new JourneyOptions { Tell = static line => { if (line.StartsWith("error:") || line.Contains("On the screen:")) Console.WriteLine(line); } });
    // With everything that the whole story needs.
    if (!evening.Run("evening",
        [
            "size 640 360", "services", "tap Start", "tap \"I agree\"", "tap Yes", "tap Skip", "tap Yes", "story 10203010", "tap Yes",
            "scene adventure"
        ]))
        return 1;
    var hours = args.Skip(1).TakeWhile(static word => !word.StartsWith("--")).Select(int.Parse).FirstOrDefault(6);
    return new EveningTrial(evening, Console.WriteLine).Run(hours) ? 0 : 1;
}

int PlayScene()
{
    var name = args.ElementAtOrDefault(1) ?? "";
    return journey.Run(name,
        [
            args.Contains("--japanese") ? "language ja" : "", $"choose {After("--answer") ?? "1"}", $"scene {name}",
            args.Contains("--pictures") ? "read pictures" : "read"
        ]) ? 0 : 1;
}

int TakeLessons()
{
    if (args.Contains("--japanese"))
        journey.Take("language", "ja");
    if (args.Contains("--narrow"))
        journey.Take("size", "1000", "1400");
    journey.Take("scene", "adventure");
    var words = args.Skip(1).TakeWhile(static word => !word.StartsWith("--")).ToArray();
    var times = words.Select(static word => int.TryParse(word, out var number) ? number : 1).Prepend(1).Max();
    var (trial, faults) = (new LessonTrial(journey, args.Contains("--pictures")), 0);
    foreach (var lesson in words.FirstOrDefault() is { } one && !char.IsDigit(one[0]) ? [one] : TutorialComponent.START_KEY_LIST)
        for (var take = 0; take < times * Enum.GetValues<LessonTrial.Pupil>().Length; take++)
            try
            {
                foreach (var fault in trial.Take(lesson, (LessonTrial.Pupil)(take / times), take % times + 1))
                {
                    faults++;
                    Console.WriteLine(fault);
                }
            }
            catch (StepFailed failed)
            {
                faults++;
                Console.WriteLine($"{lesson}, take {take}: {failed.Message}");
            }
    Console.WriteLine($"{faults} faults");
    return faults == 0 ? 0 : 1;
}

int Wander()
{
    var (first, last) = Seeds(args.Skip(1).TakeWhile(static word => !word.StartsWith("--")));
    journey.Take("scene", "adventure");
    return Report(first, last, "visits", new Wanderer(journey).Play);
}

static (int First, int Last) Seeds(IEnumerable<string> words) => words.Select(int.Parse).ToArray() switch
{
    [] => (1, 100),
    [var only] => (only, only),
    [var from, var to, ..] => (from, to)
};

int Report(int first, int last, string what, Func<int, IReadOnlyList<string>> play)
{
    var faults = 0;
    for (var seed = first; seed <= last; seed++)
        foreach (var fault in play(seed))
        {
            faults++;
            Console.WriteLine(fault);
        }
    Console.WriteLine($"{last - first + 1} {what}, {faults} faults");
    return faults == 0 ? 0 : 1;
}

int PlayAtRandom()
{
    var words = args.Skip(1).TakeWhile(static word => !word.StartsWith("--")).ToList();
    var files = words.FindAll(Directory.Exists).SelectMany(StageFiles).ToArray();
    var (first, last) = Seeds(words.FindAll(static word => !Directory.Exists(word)));
    journey.Take("scene", "adventure");
    var player = new RandomPlayer(
        journey, file == "mixed" ? static seed => $"mixed {seed}" : files.Length > 0 ? seed => files[seed % files.Length] : null);
    return Report(first, last, "stages", player.Play);
}

int TryStages()
{
    var words = args.Skip(1).TakeWhile(static word => !word.StartsWith("--")).ToArray();
    var numbers = words.Select(static word => int.TryParse(word, out var number) ? number : 0).ToArray();
    var (stages, times) = words switch
    {
        [var folder, ..] when Directory.Exists(folder) =>
            (StageFiles(folder), numbers.ElementAtOrDefault(1)),
        [] => (Numbers(1, 15), 0),
        [_] => (Numbers(numbers[0], numbers[0]), 0),
        _ => (Numbers(numbers[0], numbers[1]), numbers.ElementAtOrDefault(2))
    };
    var (trial, misses) = (new StageTrial(journey), 0);
    journey.Take("scene", "adventure");
    foreach (var stage in stages)
    {
        var name = stage.EndsWith(".stage") ? Path.Combine(Path.GetFileName(Path.GetDirectoryName(stage))!, Path.GetFileName(stage)) : stage;
        try
        {
            var seed = int.TryParse(stage, out var number) ? number * 1000 : 1;
            var player = args.Contains("--careless") ? StageBot.Player.Careless
                : args.Contains("--ordinary") ? StageBot.Player.Ordinary : StageBot.Player.Good;
            var isHelped = args.Contains("--helped");
            var plays = trial.Play(stage, times > 0 ? times : 20, player, isHelped ? 2 : 0, seed: seed);
            var aim = StageAim.Of(PuzzleManager.Instance.StageData.Difficulty, player);
            // Boards for trying out have no aim.
            var isMissed = number > 0 && player != StageBot.Player.Careless && !isHelped && !aim.Holds(StagePlay.Won(plays));
            misses += isMissed ? 1 : 0;
            Console.WriteLine($"{name,-24} {StagePlay.Tell(plays)}{(isMissed ? $"  misses its aim: {aim}" : "")}");
            if (!args.Contains("--moves"))
                continue;
            var data = PuzzleManager.Instance.StageData;
            var (limit, step) = data.moveMax > 0 ? (data.moveMax, 1) : (data.limitMinute * 60 + data.limitSecond, 5);
            for (var more = -4 * step; more <= 4 * step; more += step)
                Console.WriteLine($"{"with",20} {limit + more,3} {StagePlay.Tell([.. plays.Select(play => play.With(more))])}");
        }
        catch (StepFailed failed)
        {
            Console.WriteLine($"{name,-24} {failed.Message}");
            return 1;
        }
    }
    return journey.Errors.Count + misses > 0 ? 1 : 0;

    static IEnumerable<string> Numbers(int first, int last) => Enumerable.Range(first, last - first + 1).Select(static i => i.ToString());
}

static IEnumerable<string> StageFiles(string folder) =>
    Directory.GetFiles(folder, "*.stage", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
