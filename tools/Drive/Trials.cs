/*
 * Turns the words, numbers and flags of the command line into one trial, hands it to the class
 * that plays it, and boils the outcome down to a bool. Trials either write steps for a journey to
 * run or pass the shared, lazily built Journey to a trial class; customers, commuters and the
 * interrupter work from the options instead. The delegate in tell is read when Journey is built,
 * so a trial that wants less output sets it before touching Journey. Trials by seed go through
 * TrySeeds, which plays a range of seeds and counts the faults that come back.
 */
using System.Globalization;
using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>What the program can try. Each is true when all was as it should be.</summary>
sealed class Trials(Arguments arguments) : IDisposable
{
    /// <summary>
    /// Stays null until the property below is first read, so a trial that makes journeys of its own
    /// never starts this one.
    /// </summary>
    Journey? journey;
    Action<string> tell = Console.WriteLine;

    /// <summary>
    /// Common ground for each journey. Home and Tell are missing here because they differ by trial
    /// and are added to a copy with "with".
    /// </summary>
    readonly JourneyOptions options = new()
    {
        Shows = arguments.Has("--show"),
        IsRealTime = arguments.Has("--real-time"),
        UsesThreads = arguments.Has("--threads"),
        Pictures = arguments.After("--out") ?? "out/pictures"
    };

    /// <summary>Begins when it is first needed: who plays many games makes them all anew.</summary>
    Journey Journey => journey ??= new Journey(options with { Home = arguments.After("--keep"), Tell = tell });

    public bool PlayFile(string file)
    {
        if (File.Exists(file))
            return Journey.Run(file, File.ReadAllLines(file));
        Console.Error.WriteLine(
            $"There is no file \"{file}\", and nothing to try of that name. Without a word the program tells what there is.");
        return false;
    }

    // ---- the story

    string[] Reader => [arguments.Has("--japanese") ? "language ja" : "", $"choose {arguments.After("--answer") ?? "1"}"];

    string? Players => arguments.After("--players");

    /// <summary>
    /// The folder stands in quotes because it becomes part of a step's text and a path may hold
    /// spaces.
    /// </summary>
    public bool PlayStory() =>
        Journey.Run(
            "story", ["services", "scene title", .. Reader, Players is { } folder ? $"play story into \"{folder}\"" : "play story"]);

    public bool PlayScene()
    {
        var name = arguments.Words.FirstOrDefault("");
        return Journey.Run(name, [.. Reader, $"scene {name}", arguments.Has("--pictures") ? "read pictures" : "read"]);
    }

    /// <summary>
    /// With --out the gallery shares its folder with the journey's pictures; without it they part,
    /// into out/gallery and out/pictures.
    /// </summary>
    public bool OpenWindows() =>
        new Gallery(Journey, arguments.After("--out") ?? "out/gallery", Console.WriteLine).Run(arguments.Words.FirstOrDefault(""));

    public bool VisitPlaces() =>
        new PlaceTrial(Journey, arguments.After("--out") ?? "out/places", Console.WriteLine).Run(arguments.Words.FirstOrDefault(""));

    public bool PlayEvening()
    {
        // Nobody wants to read hours of talk.
        tell = static line =>
        {
            if (IsError(line) || line.Contains("On the screen:", StringComparison.Ordinal))
                Console.WriteLine(line);
        };
        // With everything that the whole story needs.
        string[] beginning =
        [
            "size 640 360", "services", "tap Start", "tap \"I agree\"", "tap Yes", "tap Skip", "tap Yes", "story 10203010", "tap Yes",
            "scene adventure"
        ];
        // The evening is played only if the whole beginning came through, since it goes on in the
        // same journey.
        return Journey.Run("evening", beginning) && new EveningTrial(Journey, Console.WriteLine).Run(arguments.Numbers.FirstOrDefault(6));
    }

    // ---- stages

    public bool PlayStages()
    {
        var folder = arguments.Words.FirstOrDefault(Directory.Exists);
        var (first, last) = arguments.Range(1, 15);
        // Numbers become text so that stages of the game and files from a folder take the same way
        // through PlayStage.
        var stages = folder is null
            ? Enumerable.Range(first, last - first + 1).Select(static stage => stage.ToString(CultureInfo.InvariantCulture))
            : StageFiles(folder);
        // With a folder the first number is the count of tries, otherwise the third: of 5 8 40, a
        // folder takes 5 and numbered stages take 40. A count that is absent, zero or negative
        // gives 20.
        var times = arguments.Numbers.ElementAtOrDefault(folder is null ? 2 : 0) is var given and > 0 ? given : 20;
        Journey.Take("scene", "adventure");
        var isFine = true;
        foreach (var stage in stages)
            try
            {
                // The operator &= still calls PlayStage after an earlier miss, so one bad stage
                // does not keep the later ones from being played.
                isFine &= PlayStage(stage, times);
            }
            catch (StepFailed failed)
            {
                Console.WriteLine($"{NameOf(stage),-24} {failed.Message}");
                isFine = false;
            }
        // Errors that the journey has gathered spoil the result even where each stage met its aim.
        return isFine && Journey.Errors.Count == 0;
    }

    /// <param name="stage">Its number, or its file.</param>
    bool PlayStage(string stage, int times)
    {
        var player = arguments.Has("--careless") ? StageBot.Player.Careless
            : arguments.Has("--ordinary") ? StageBot.Player.Ordinary : StageBot.Player.Good;
        var isHelped = arguments.Has("--helped");
        var isInGame = int.TryParse(stage, out var number);
        // A numbered stage gets a seed of its own, 7000 for stage 7; a file gets 1. The same
        // arguments therefore lead to the same seed.
        var plays = new StageTrial(Journey).Play(stage, times, player, isHelped ? 2 : 0, seed: isInGame ? number * 1000 : 1);
        // Has to follow Play: the manager is not told here which stage is meant, and holds the one
        // last loaded.
        var data = PuzzleManager.Instance.StageData;
        var aim = StageAim.Of(data.Difficulty, player);
        // Boards for trying out have no aim.
        var isMissed = isInGame && player != StageBot.Player.Careless && !isHelped && !aim.Holds(StagePlay.Won(plays));
        Console.WriteLine($"{NameOf(stage),-24} {StagePlay.Tell(plays)}{(isMissed ? $"  misses its aim: {aim}" : "")}");
        if (arguments.Has("--moves"))
        {
            // Limits count in moves, or in seconds where the stage has no moves. The loop goes
            // four steps to either side: 20 moves give 16 to 24, and 2 min 30 s give 130 to 170 in
            // steps of 5.
            var (limit, step) = data.moveMax > 0 ? (data.moveMax, 1) : (data.limitMinute * 60 + data.limitSecond, 5);
            for (var more = -4 * step; more <= 4 * step; more += step)
                Console.WriteLine($"{"with",20} {limit + more,3} {StagePlay.Tell([.. plays.Select(play => play.With(more))])}");
        }
        // Careless or helped play and stages from files cannot miss, so only a StepFailed counts
        // against them.
        return !isMissed;
    }

    /// <summary>
    /// A file is named with its folder, boards/easy/a.stage as easy/a.stage, so that equal names in
    /// different folders can be told apart.
    /// </summary>
    static string NameOf(string stage) =>
        File.Exists(stage) ? Path.Combine(Path.GetFileName(Path.GetDirectoryName(stage))!, Path.GetFileName(stage)) : stage;

    /// <summary>
    /// The fixed order matters to PlayAtRandom, where a seed picks a file by its place in the list.
    /// </summary>
    static IEnumerable<string> StageFiles(string folder) =>
        Directory.GetFiles(folder, "*.stage", SearchOption.AllDirectories).Order(StringComparer.Ordinal);

    public bool PlayWeeks()
    {
        // What help is worth shows in the tries after two defeats.
        var times = Math.Max(3, arguments.Numbers.FirstOrDefault(20));
        var plays = new StagePlays(Journey, "out/weeks", times, arguments.Has("--anew"));
        Journey.Take("scene", "adventure");
        if (arguments.Has("--part"))
        {
            // Only plays the part and judges nothing, hence the plain true. Both values after
            // --part must be whole numbers, or int.Parse throws.
            plays.PlayPart(WeeksTrial.LastStage, Part(1), Part(2));
            return true;
        }
        plays.Prepare(WeeksTrial.LastStage);
        return new WeeksTrial(plays, Console.WriteLine).Run();

        int Part(int place) => int.Parse(arguments.After("--part", place)!, CultureInfo.InvariantCulture);
    }

    public bool TakeLessons()
    {
        if (arguments.Has("--japanese"))
            Journey.Take("language", "ja");
        if (arguments.Has("--narrow"))
            Journey.Take("size", "1000", "1400");
        Journey.Take("scene", "adventure");
        var trial = new LessonTrial(Journey, arguments.Has("--pictures"));
        var times = arguments.Numbers.FirstOrDefault(1);
        // The query is lazy: lessons are taken while Tell counts, and faults appear as they are
        // found. A first word that begins with a digit is no lesson's name and leaves all lessons
        // in. Pictures need only the good pupil.
        var faults = Tell(
            from lesson in arguments.Words is [var one, ..] && !char.IsDigit(one[0]) ? [one] : LessonTrial.All
            from pupil in arguments.Has("--pictures") ? [LessonTrial.Pupil.Good] : Enum.GetValues<LessonTrial.Pupil>()
            from seed in Enumerable.Range(1, times)
            from fault in Take(lesson, pupil, seed)
            select fault);
        Console.WriteLine($"{faults} faults");
        return faults == 0;

        IReadOnlyList<string> Take(string lesson, LessonTrial.Pupil pupil, int seed)
        {
            try
            {
                return trial.Take(lesson, pupil, seed);
            }
            catch (StepFailed failed)
            {
                // A lesson that stands still becomes one fault, and the remaining lessons, pupils
                // and seeds still get their turn.
                return [$"{lesson}, {pupil}, seed {seed}: {failed.Message}"];
            }
        }
    }

    // ---- faults, by chance

    public bool PlayAtRandom()
    {
        string[] files = [.. arguments.Words.Where(Directory.Exists).SelectMany(StageFiles)];
        // Seeds go round the files: with three, seeds 1 to 4 take places 1, 2, 0, 1. Without
        // files, null leaves the choice to RandomPlayer.
        return TrySeeds(files.Length > 0 ? seed => files[seed % files.Length] : null);
    }

    public bool PlayMixed() => TrySeeds(static seed => $"mixed {seed}");

    bool TrySeeds(Func<int, string>? chooseStage)
    {
        Journey.Take("scene", "adventure");
        var player = new RandomPlayer(Journey, chooseStage);
        return TrySeeds("stages", 100, player.Play);
    }

    public bool Wander()
    {
        // With kept players no scene is opened, since the Wanderer becomes one of them and starts
        // from the title itself.
        Journey.Take(Players is null ? ["scene", "adventure"] : ["services"]);
        var guest = new Wanderer(Journey, Players);
        return TrySeeds("visits", 100, guest.Play);
    }

    public bool TryHaste()
    {
        tell = static _ => { };
        return new HastyTrial(Journey, Console.WriteLine).Run(arguments.Words.FirstOrDefault("")) == 0;
    }

    /// <summary>Each customer has a game of their own.</summary>
    public bool GoShopping() => TrySeeds("visits", 1, seed =>
    {
        using var visit = new Journey(options with { Tell = TellSteps });
        return new Customer(visit).Play(seed);
    });

    public bool Commute() => TrySeeds("players", 1, seed =>
    {
        var home = Directory.CreateTempSubdirectory("tavi-").FullName;
        try
        {
            // Disposed on leaving the try block, so before the finally deletes the folder that the
            // journey lives in.
            using var days = new Journey(options with { Home = home, Tell = TellSteps });
            return new Commuter(days, home).Play(seed);
        }
        finally
        {
            Directory.Delete(home, recursive: true);
        }
    });

    public bool TryBadLine()
    {
        tell = TellSteps;
        return new LineTrial(Journey, Console.WriteLine)
            .Run(arguments.Words.ElementAtOrDefault(0) ?? "", arguments.Words.ElementAtOrDefault(1) ?? "") == 0;
    }

    public bool Interrupt()
    {
        try
        {
            return new Interrupter(options, File.ReadAllLines(arguments.Words[0]), Console.WriteLine)
                .Play(arguments.Numbers.FirstOrDefault(1)) == 0;
        }
        catch (StepFailed failed)
        {
            Console.WriteLine(failed.Message);
            return false;
        }
    }

    /// <param name="last">Where no seed is named.</param>
    /// <param name="play">Tells the faults.</param>
    bool TrySeeds(string what, int last, Func<int, IReadOnlyList<string>> play)
    {
        (var first, last) = arguments.Range(1, last);
        // SelectMany plays a seed only when Tell asks for its faults, so a long run tells them as
        // it goes. Going through this sequence twice would play it all twice.
        var faults = Tell(Enumerable.Range(first, last - first + 1).SelectMany(play));
        Console.WriteLine($"{last - first + 1} {what}, {faults} faults");
        return faults == 0;
    }

    /// <summary>
    /// The predicate prints and is true for each fault, so a single pass both tells and counts
    /// them.
    /// </summary>
    static int Tell(IEnumerable<string> faults) => faults.Count(static fault =>
    {
        Console.WriteLine(fault);
        return true;
    });

    /// <summary>Where everything goes wrong, errors are no news.</summary>
    static void TellSteps(string line)
    {
        if (!IsError(line))
            Console.WriteLine(line);
    }

    static bool IsError(string line) => line.StartsWith("error:", StringComparison.Ordinal);

    public void Dispose() => journey?.Dispose();
}
