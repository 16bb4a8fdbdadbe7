using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using Tavi.Adventure;
using Tavi.Debugging;
using Tavi.Engine.Desktop;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Services;
using Tavi.Services.Cloud;
using Tavi.Startup;
using Tavi.Storage;
using Tavi.Store;

namespace Tavi.Drive;

/// <summary>
/// Runs the real game by a text, one step a line, and stops at the first step that does not hold. <c>docs/drive.md</c> tells the steps.
/// </summary>
public sealed class Journey : IDisposable
{
    const float Frame = 1 / 60f;

    readonly JourneyOptions options;
    readonly string home;
    readonly Stopwatch clock = Stopwatch.StartNew();

    /// <summary>Begins on an ordinary Wednesday at noon: no midnight and no festival comes between two steps, whenever a journey runs.</summary>
    readonly ManualTime time = new(new DateTimeOffset(2027, 5, 12, 12, 0, 0, TimeSpan.Zero));

    readonly HashSet<string> heard = new(StringComparer.OrdinalIgnoreCase);
    readonly SceneReader reader;
    readonly ServerContent content;
    Screenplay screen;
    ServiceHost? services;
    DesktopWindow? window;
    string device = "";
    bool isDebug;
    int seed = 1;
    float limit = 30;
    double played, noted;
    bool hurries;
    int stageFiles;
    (double At, TaskCompletionSource<string> Address)? lateServices;
    StoreManager.Result? purchase;
    Recording? recording;

    public Journey(JourneyOptions options)
    {
        this.options = options;
        reader = new SceneReader(this, options.Tell);
        home = options.Home ?? Path.Combine(Path.GetTempPath(), "tavi-" + Guid.NewGuid().ToString("N"));
        Log.Written += Note;
        Begin();
        content = new ServerContent(World.Folders.Content, Path.Combine(home, "packs"));
    }

    public World World { get; private set; }

    /// <summary>Gets each frame before it runs and has to run it: for measuring.</summary>
    public Action<Action>? Stepping { get; set; }

    /// <summary>What goes wrong at the services; none without them.</summary>
    internal Faults? Faults => services?.Faults;

    /// <summary>What the game has logged as errors.</summary>
    public List<string> Errors { get; } = [];

    DesktopWindow Window =>
        window ??= options.Shows ? new DesktopWindow("Tavi") : DesktopWindow.Offscreen(World.Screen.Width, World.Screen.Height);

    /// <summary>Starts the program: with the services it begins at the title, without them in the adventure.</summary>
    /// <param name="meanwhile">Runs when it has ended before.</param>
    [MemberNotNull(nameof(World), nameof(screen))]
    void Begin(Action? meanwhile = null)
    {
        var size = World?.Screen.Size;
        var (isCut, isFull) = (World?.Network.IsCut == true, SafeFile.IsDiskFull);
        World?.Dispose();
        meanwhile?.Invoke();
        World = GameProgram.Begin(
            Folders.In(Path.Combine(home, device)), lateServices?.Address.Task ?? (services is null ? null : Task.FromResult(services.Entrance)), isDebug);
        (World.Network.IsCut, SafeFile.IsDiskFull) = (isCut, isFull);
        if (size is { } known)
            World.Screen.Resize((int)known.X, (int)known.Y);
        World.DeviceTime = time;
        StaticFunctions.SetSeed(seed);
        World.LoadsOnThread = true;
        World.OpenPage = page => options.Tell($"page {page}");
        World.Sounds.Output = recording;
        World.Sounds.Started += voice => heard.Add(Path.GetFileNameWithoutExtension(voice.Sound.Name));
        screen = new Screenplay(World);
        if (options.Shows)
            Window.Show(World);
    }

    /// <summary>Ends the program at this very moment: nothing that it would still write counts.</summary>
    void Kill()
    {
        var (data, asItIs) = (World.Folders.Data, World.Folders.Data + ".killed");
        foreach (var folder in Directory.GetDirectories(data, "*", SearchOption.AllDirectories).Prepend(data))
            Directory.CreateDirectory(folder.Replace(data, asItIs));
        foreach (var file in Directory.GetFiles(data, "*", SearchOption.AllDirectories))
            try
            {
                File.Copy(file, file.Replace(data, asItIs));
            }
            catch (FileNotFoundException)
            {
                // It has just been written, and has its final name now.
            }
        var isCut = World.Network.IsCut;
        World.Network.IsCut = true;
        Begin(() =>
        {
            Directory.Delete(data, recursive: true);
            Directory.Move(asItIs, data);
        });
        World.Network.IsCut = isCut;
    }

    static bool IsIn(GameSceneType scene) =>
        GameSceneManager.GetInstance() is { SceneState: GameSceneManager.UpdateSceneState.DEFAULT } scenes && scenes.CurrentSceneType == scene;

    /// <summary>A box that was won with the last stage waits to be seen.</summary>
    bool IsHome()
    {
        if (World.FindAll<UIPuzzleScenePancake>().Count > 0)
            Touch(new Vector2(1000, 400));
        return AdventureManager.GetInstance() is not null;
    }

    /// <summary>Closes what shows itself on arrival, event after event, as somebody would who wants to get on.</summary>
    /// <param name="seen">Called with each of these windows before.</param>
    internal bool CanAct(Action? seen = null)
    {
        if (AdventureManager.GetInstance() is not { UI: { } screen } hub || !BackKeyManager.Instance.Enable)
            return false;
        if (IsWaiting())
            seen?.Invoke();
        if (IsWaiting())
            World.Input.PressBack();
        return hub.Gate.CanUserAction();

        bool IsWaiting() =>
            hub.Gate.GetNotUserActionType() == (NotUserActionType.ActivePopup | NotUserActionType.StartPopup) && screen.PopupUI.IsActionDone();
    }

    /// <summary>Without the services a game begins where nothing opens by itself any more.</summary>
    static void SkipBeginning()
    {
        AdventureParameter.JumpTo(10_001_060);
        // With empty pockets: whoever tests what things cost says what the player has.
        ParameterManager.Instance.GameParameter.UserParameter.LoginCount = 1;
        var learned = ParameterManager.Instance.GameParameter.TutorialParameter;
        learned.IsGameOver = learned.IsCreateDynamite = learned.IsCreateBarrel = learned.IsCreateDoubleRainbow = learned.IsCreateMatchRainbow = true;
        foreach (var lesson in TutorialComponent.START_KEY_LIST)
            learned.EnableTutorial(Lesson.NumberOf(lesson));
    }

    ServiceHost StartServices() => Task.Run(() => ServiceHost.Start(new ServiceOptions(Path.Combine(home, "services"), content.Folder)
    {
        Clock = time, Chance = new Random(seed), Log = line => options.Tell($"services: {line}")
    })).GetAwaiter().GetResult();

    void StopServices()
    {
        if (services is not null)
            Task.Run(async () => await services.DisposeAsync()).GetAwaiter().GetResult();
    }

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
                options.Tell($"{name}:{number}: {line.Trim()}\n  {failed.Message}\n{screen.Describe()}");
                if (Errors.Count > 0)
                    options.Tell("The game's last errors:\n  " + string.Join("\n  ", Errors.TakeLast(5)));
                return false;
            }
        }
        options.Tell($"{name}: {number} lines, {played:0.0} s played in {clock.Elapsed.TotalSeconds:0.0} s");
        return true;
    }

    /// <summary>Seconds of game time since the beginning.</summary>
    public float Time => (float)played;

    /// <summary>What is on the screen.</summary>
    public string Describe() => screen.Describe();

    /// <summary>Taps something if it is there now and nothing lies over it.</summary>
    public bool TryTap(string path)
    {
        if (!screen.FindPlace(path, out var place, out _))
            return false;
        Touch(place);
        return true;
    }

    /// <summary>These words can be read now.</summary>
    public bool Sees(string words) => screen.FindText(words) is not null;

    /// <summary>Takes one step.</summary>
    /// <exception cref="StepFailed">It does not hold.</exception>
    public void Take(params IReadOnlyList<string> words)
    {
        switch (words.ToArray())
        {
            case ["seed", var number]:
                StaticFunctions.SetSeed(seed = (int)Number(number));
                break;
            case ["clock", .. var when]:
                time.Set(DateTimeOffset.Parse(string.Join(' ', when), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal));
                break;
            case ["size", var width, var height]:
                World.Screen.Resize((int)Number(width), (int)Number(height));
                break;
            case ["limit", var seconds]:
                limit = Number(seconds);
                break;
            case ["hurry", .. var no]:
                hurries = no.Length == 0;
                break;
            case ["time", .. var what]:
                options.Tell($"{string.Join(' ', what)}: {played - noted:0.0} s");
                noted = played;
                break;
            case ["scene", "adventure"]:
                Until(IsHome, "the adventure does not run");
                if (ParameterManager.Instance.GetScenarioProgress() == 0)
                    SkipBeginning();
                Until(() => CanAct(), "the player cannot do anything in the adventure");
                break;
            case ["arrive", var name]:
                Until(IsHome, "the adventure does not run");
                var arrival = new Arrival(this, reader, name);
                Until(arrival.IsOver, "the player cannot do anything in the adventure");
                options.Tell($"{name}: {arrival.Windows} windows");
                break;
            case ["scene", var id] when id.Contains('_'):
                Take("scene", "adventure");
                reader.Begin(id);
                Until(static () => AdventureManager.GetInstance()?.Scenes.PlayingScenarioID.Length > 0, "the scene does not begin");
                break;
            case ["choose", var answer]:
                reader.Choose(answer);
                break;
            case ["read"]:
                reader.Read();
                break;
            case ["read", "pictures"]:
                reader.Read(seen: line => Take("picture", $"{AdventureManager.Instance.Scenes.PlayingScenarioID}-{line:00}"));
                break;
            case ["read", var lines]:
                reader.Read((int)Number(lines));
                break;
            case ["scene", var scene]:
                var type = Enum.TryParse<GameSceneType>(scene, ignoreCase: true, out var known)
                    ? known
                    : throw new StepFailed($"there is no scene \"{scene}\"");
                Until(() => IsIn(type), $"the scene {scene} does not run");
                break;
            case ["shown", var path]:
                Until(() => screen.Find(path) is not null, $"\"{path}\" is not shown");
                break;
            case ["gone", var path]:
                Until(() => screen.Find(path) is null, $"\"{path}\" is still there");
                break;
            case ["text", var text]:
                Until(() => screen.FindText(text) is not null, $"nothing says \"{text}\"");
                break;
            case ["notext", var text]:
                Until(() => screen.FindText(text) is null, $"something still says \"{text}\"");
                break;
            case ["heard", var sound]:
                Until(() => heard.Remove(sound), $"\"{sound}\" is not heard");
                break;
            case ["record", var name]:
                recording?.Dispose();
                World.Sounds.Output = recording = new Recording(Path.Combine(options.Pictures, name));
                break;
            case ["tap", var x, var y]:
                Touch(new Vector2(Number(x), Number(y)));
                break;
            case ["tap", var path]:
                Touch(WaitForTouchable(path));
                break;
            case ["drag", var x, var y, "to", var toX, var toY]:
                Drag(new Vector2(Number(x), Number(y)), new Vector2(Number(toX), Number(toY)));
                break;
            case ["back"]:
                World.Input.PressBack();
                Step(2);
                break;
            case ["type", var text]:
                World.Input.Type(text);
                Step(2);
                break;
            case ["wait", var seconds]:
                for (var end = played + Number(seconds); played < end;)
                    Step();
                break;
            case ["picture", var name]:
                TakePicture(Path.Combine(options.Pictures, name + ".png"));
                break;
            case ["strip", var name, var seconds, var count]:
                for (var i = 0; i < (int)Number(count); i++)
                {
                    Take("picture", $"{name}-{i:00}");
                    Take("wait", (Number(seconds) / Number(count)).ToString(CultureInfo.InvariantCulture));
                }
                break;
            case ["services"]:
                services ??= StartServices();
                Begin();
                break;
            case ["services", "late", var seconds]:
                services ??= StartServices();
                lateServices = (played + Number(seconds), new TaskCompletionSource<string>());
                Begin();
                break;
            case ["restart"]:
                Begin();
                break;
            case ["debug"]:
                if (!isDebug)
                {
                    isDebug = true;
                    Begin();
                }
                Until(static () => SystemManager.GetInstance()?.DebugManager is DebugManager, "there is no overlay");
                SystemManager.Instance.DebugManager.IsEnable ^= true;
                break;
            case ["kill"]:
                Kill();
                break;
            case ["device", var name]:
                device = name;
                Begin();
                break;
            case ["logged", var wanted]:
                if (Errors.RemoveAll(error => error.Contains(wanted, StringComparison.OrdinalIgnoreCase)) == 0)
                    throw new StepFailed("no such error was logged");
                break;
            case ["lose", var files]:
                foreach (var file in Directory.GetFiles(World.Folders.Data, files, SearchOption.AllDirectories))
                    File.Delete(file);
                break;
            case ["damage", var files]:
                foreach (var file in Directory.GetFiles(World.Folders.Data, files, SearchOption.AllDirectories))
                    File.WriteAllText(file, "damaged");
                break;
            case ["server", ("on" or "off" or "offline" or "maintenance") and var status] when services is not null:
                services.Configuration.ServerStatus = Array.IndexOf(["off", "on", "offline", "maintenance"], status);
                services.Faults.IsSilent = false;
                break;
            case ["server", "silent"] when services is not null:
                services.Faults.IsSilent = true;
                break;
            case ["server", "newer"] when services is not null:
                services.Configuration.OldestAppVersion = int.MaxValue;
                break;
            case ["server", "damaged"] when services is not null:
                StopServices();
                File.WriteAllText(Path.Combine(home, "services", "services.db"), "damaged");
                services = StartServices();
                Begin();
                break;
            case ["server", "text", var id, var correction] when services is not null:
                content.ChangeText(id, correction);
                StopServices();
                services = StartServices();
                Begin();
                break;
            case ["fault", var path, var what, .. var times] when services is not null:
                services.Faults.Expect(path, what switch
                {
                    "lost" => new Faults.Fault(LosesAnswer: true),
                    "cut" => new Faults.Fault(BreaksOff: true),
                    "stuck" => new Faults.Fault(GetsStuck: true),
                    "late" => new Faults.Fault(Delay: TimeSpan.FromSeconds(0.5)),
                    "refused" => new Faults.Fault(Body: """{"status":403,"message":"Later"}"""),
                    "expired" => new Faults.Fault(Status: 401, Body: """{"status":401,"message":"Sign in again"}"""),
                    "rubbish" => new Faults.Fault(Body: "<html>Log in to use this network</html>"),
                    "silent" => new Faults.Fault(Delay: Timeout.InfiniteTimeSpan),
                    _ => new Faults.Fault((int)Number(what))
                }, times.Length > 0 ? (int)Number(times[0]) : 1);
                break;
            case ["network", "cut"]:
                World.Network.IsCut = true;
                break;
            case ["disk", ("full" or "free") and var state]:
                SafeFile.IsDiskFull = state == "full";
                break;
            case ["network", "back"]:
                World.Network.IsCut = false;
                break;
            case ["lesson", var name]:
                ParameterManager.Instance.GameParameter.TutorialParameter.Forget();
                TakeLesson(name);
                break;
            case ["stage", .. var name]:
                var (stageNo, stageType) = name switch
                {
                    ["mixed", var seed] => (TakeStage(StageMixer.Mix((int)Number(seed))), StageType.Test),
                    [var number] when int.TryParse(number, out var own) => (own, StageType.Normal),
                    _ => (TakeStageFile(string.Join(' ', name)), StageType.Test)
                };
                Begin(stageNo, stageType, lesson: "");
                break;
            case ["taught", var number]:
                ParameterManager.Instance.GameParameter.TutorialParameter.Forget();
                Begin((int)Number(number), StageType.Normal, lesson: null);
                break;
            case ["moves", var left] when PuzzleController.Instance is { } running:
                running.MoveCount = (int)Number(left);
                running.UpdateLimitDisplay();
                break;
            case ["have", "no", "lives"]:
                ParameterManager.Instance.SubHeartNum(ParameterManager.Instance.GameParameter.HeartParameter.Value);
                SaveDataManager.Instance.SaveInPlay();
                break;
            case ["have", var number, "days"]:
                ParameterManager.Instance.GameParameter.UserParameter.LoginCount = (int)Number(number);
                SaveDataManager.Instance.Save();
                break;
            case ["have", var number, "ideas"]:
                ParameterManager.Instance.SetSparkleNum((int)Number(number));
                SaveDataManager.Instance.SaveInPlay();
                AdventureManager.GetInstance()?.UI?.RequestParameterUIActive(true, bIsNumUpdate: true, false);
                AdventureManager.GetInstance()?.UI?.MainPartUI.CheckAllUIParameter();
                break;
            case ["have", var number, "hammers"]:
                Books.Change(() => ParameterManager.Instance.GameParameter.StatusParameter.SpoonNum = (int)Number(number));
                break;
            case ["have", var number, "boosters"]:
                Books.Change(() => ParameterManager.Instance.SetItemNum(
                    (int)Number(number), (int)Number(number), (int)Number(number), ParameterManager.Instance.GetBoosterSpoonNum()));
                break;
            case ["reach", var stage]:
                ParameterManager.Instance.SetPuzzleStageNo((int)Number(stage));
                SaveDataManager.Instance.SaveInPlay();
                break;
            case ["story", var step]:
                Until(static () => SqliteProvider.Instance.ParametersRepository.Driver is not null, "the story's tables are not there");
                AdventureParameter.JumpTo((int)Number(step));
                SaveDataManager.Instance.Save();
                break;
            case ["language", var language]:
                ParameterManager.Instance.SetLanguage(language == "ja" ? LanguageType.ja_jp : LanguageType.en_us);
                break;
            case ["buy", var product]:
                purchase = null;
                StoreManager.Instance.Purchase(product, product, (result, _) => purchase = result);
                break;
            case ["bought", var result]:
                Until(() => purchase is not null, "the purchase does not end");
                if ($"{purchase}" != result)
                    throw new StepFailed($"the purchase has ended with {purchase}");
                break;
            case ["lives", var number]:
                Until(() => ParameterManager.Instance.GameParameter.HeartParameter.Value == (int)Number(number),
                    $"there are {ParameterManager.Instance.GameParameter.HeartParameter.Value} lives");
                break;
            case ["send", "lives"]:
                var sent = new Answer<bool>(static take => WebAccessor.Instance.Gift.PresentHeart(SocialNetwork.Friends.Select(static friend => friend.Id), take));
                Until(() => sent.IsDone, "the lives do not arrive");
                break;
            case ["books"] when services is not null:
                CheckBooks();
                break;
            case ["coins", var number]:
                Until(() => ParameterManager.Instance.GetCoinNum() == (int)Number(number),
                    $"there are {ParameterManager.Instance.GetCoinNum()} coins");
                break;
            case ["have", var number, "coins"]:
                Books.Change(() => ParameterManager.Instance.AddCoinNum((int)Number(number)));
                break;
            case ["have", var number, "saved", "coins"]:
                ParameterManager.Instance.GameParameter.EventDataSaveParameter.SetBankSavingsCoinNum((int)Number(number));
                SaveDataManager.Instance.SaveInPlay();
                break;
            case ["boosters", var bombs, var stars, var both]:
                Until(() => Boosters == $"{bombs} {stars} {both}", $"there are {Boosters} boosters");
                break;
            case ["swap", var x, var y, var direction]:
                var (from, to) = StageBot.PlacesOf((int)Number(x), (int)Number(y), direction)
                    ?? throw new StepFailed("there is no such cell");
                Drag(from, to);
                break;
            case ["play", "story", .. var missions]:
                new StoryTrial(this, options.Tell).Run(missions.Length == 0 ? int.MaxValue : (int)Number(missions[0]));
                break;
            case ["play", .. var moves]:
                Until(() => StageBot.IsReady, "no stage waits for a move");
                Play(moves.Length == 0 ? int.MaxValue : (int)Number(moves[0]), Math.Max(limit, 600));
                if (PuzzleController.Instance is { } board)
                {
                    var end = board.PuzzleTargetManager.IsAllClear() ? "won" : "not won";
                    options.Tell($"stage {board.PuzzleManager.StageNo}: {end}, {board.MoveCount} moves and {board.LimitTimer:0} s left");
                }
                break;
            default:
                throw new StepFailed($"\"{string.Join(' ', words)}\" is no step; docs/drive.md has them all");
        }
    }

    static string Boosters => string.Join(' ', ParameterManager.Instance.GetBoosterBombNum(),
        ParameterManager.Instance.GetBoosterRainbowNum(), ParameterManager.Instance.GetBoosterDynamiteNum());

    /// <summary>Sends the save, as the game itself does from time to time, and waits until everything agrees.</summary>
    void CheckBooks()
    {
        for (var end = played + limit; ; Take("wait", "0.5"))
        {
            var sent = new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData);
            Until(() => sent.IsDone, "the save does not arrive");
            if (Books.FindFault(Path.Combine(home, "services", "services.db")) is not { } fault)
                return;
            if (played >= end)
                throw new StepFailed(fault);
        }
    }

    void Begin(int stageNo, StageType stageType, string? lesson)
    {
        // No player leaves a place that is still being built.
        Until(static () => IsIn(GameSceneType.PUZZLE) || AdventureManager.GetInstance() is { EnableSequenceType: SequenceType.OnPart }, "the place is not there");
        var before = PuzzleController.Instance;
        StageShortcut.Begin(stageNo, stageType, lesson);
        Until(() => StageBot.IsReady && PuzzleController.Instance != before, "the stage does not begin");
    }

    /// <summary>Begins a lesson in its stage: the one that the table names, or the lesson's own.</summary>
    void TakeLesson(string name)
    {
        Until(static () => SqliteProvider.Instance.ParametersRepository.Driver is not null, "the tables are not there");
        if (DataBaseManager.Instance.PuzzleTutorialDataBase.TryGetData(name, out var row) && row.StageNumber > 0)
            Begin(row.StageNumber, StageType.Normal, name);
        else
            Begin(TakeStageFile($"Lesson/{name}"), StageType.Test, name);
    }

    /// <summary>Lets the game know a stage by its file, or by its name in the content. Gives its number.</summary>
    int TakeStageFile(string name)
    {
        var file = File.Exists(name) ? name : Path.Combine(World.Folders.Content, "Puzzle", "Stage", name + ".stage");
        if (!File.Exists(file))
            throw new StepFailed($"there is no stage {name}");
        return TakeStage(File.ReadAllText(file));
    }

    int TakeStage(string text)
    {
        var number = StageFile.FirstNumber + stageFiles++;
        World.Assets.Mount(new StageFile(number, text));
        return number;
    }

    public void TakePicture(string file) => Look().SavePng(file);

    /// <summary>Gives a picture to the graphics device, as if it had been seen.</summary>
    internal void Show(Texture texture) => Window.View.Prepare(texture);

    /// <summary>Draws the world as it is now.</summary>
    public Pixels Look() => Window.TakePicture(World);

    // ---- time

    /// <summary>Lets the game go on.</summary>
    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            if (Stepping is { } stepping)
                stepping(() => World.Advance(Frame));
            else
                World.Advance(Frame);
            recording?.Step();
            played += Frame;
            time.Advance(TimeSpan.FromSeconds(Frame));
            if (lateServices is var (due, address) && played >= due)
            {
                address.SetResult(services!.Entrance);
                lateServices = null;
            }
            // Answers and loads take their time, however fast the game runs: until one comes, a frame lasts as long as for a player.
            if (World.IsLoading)
                SpinWait.SpinUntil(() => !World.IsLoading, TimeSpan.FromSeconds(Frame));
            if (WriteQueue.Instance.Written is { IsCompleted: false } writing)
                writing.Wait(TimeSpan.FromSeconds(Frame));
            if (World.Network.Running > 0)
                SpinWait.SpinUntil(() => World.HasPosted, TimeSpan.FromSeconds(Frame));
            if (WriteQueue.Instance.Written is { IsCompleted: false } written)
                written.Wait(TimeSpan.FromSeconds(Frame));
            if (options.IsRealTime || options.Shows)
                while (clock.Elapsed.TotalSeconds < played)
                    Thread.Sleep(1);
        }
    }

    /// <summary>Lets the game go on until something holds, at most for the time limit.</summary>
    void Until(Func<bool> holds, string otherwise)
    {
        for (var end = played + limit; !holds(); Step())
        {
            if (played >= end)
                throw new StepFailed($"{otherwise} after {limit} s");
            if (hurries)
                Touch(new Vector2(1000, 400));
        }
    }

    // ---- touches, from the top left of the picture in canvas units

    internal static Vector2 ToPixels(Vector2 point) => new Vector2(point.X, 1080 - point.Y) * World.Current.Screen.Height / 1080;

    /// <summary>Waits until something can be touched and no longer moves.</summary>
    Vector2 WaitForTouchable(string path)
    {
        var (at, before) = (Vector2.Zero, new Vector2(float.NaN));
        string? obstacle = null;
        Until(() =>
        {
            var isStill = screen.FindPlace(path, out at, out obstacle) && Vector2.Distance(at, before) < 0.5f;
            before = at;
            return isStill;
        }, $"\"{path}\" cannot be tapped");
        return at;
    }

    void Touch(Vector2 at)
    {
        var pixel = ToPixels(at);
        World.Input.Point(pixel, pressed: false);
        Step();
        World.Input.Point(pixel, pressed: true);
        Step(3);
        World.Input.Point(pixel, pressed: false);
        Step(2);
    }

    void Drag(Vector2 from, Vector2 to)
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

    /// <summary>Makes moves until the stage is over, or so many have been made. Tells how many they were.</summary>
    public int Play(int moves, float longest, StageBot.Player player = StageBot.Player.Good)
    {
        var made = 0;
        for (var end = played + longest; made < moves && StageBot.IsUnderWay; Step())
        {
            if (played >= end)
                throw new StepFailed("the stage does not end");
            if (LessonTrial.IsTaught)
                new LessonTrial(this).Follow();
            if (StageBot.ChooseMove(player) is not { } move)
                continue;
            made++;
            // People stop to think, which matters only against the clock.
            if (PuzzleController.Instance is { LimitType: LimitType.Time })
                Take("wait", "2");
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

    static float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : throw new StepFailed($"\"{word}\" is no number");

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

    void Note(LogLevel level, string text, Exception? cause)
    {
        if (level != LogLevel.Error)
            return;
        Errors.Add(cause is null ? text : $"{text}: {cause.Message}");
        options.Tell($"error: {text} {cause}");
    }

    public void Dispose()
    {
        Log.Written -= Note;
        World.Dispose();
        StopServices();
        window?.Dispose();
        recording?.Dispose();
        if (options.Home is null && Directory.Exists(home))
            Directory.Delete(home, recursive: true);
    }
}

/// <summary>A step does not hold.</summary>
public sealed class StepFailed(string message) : Exception(message);
