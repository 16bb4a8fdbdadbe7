using System.Runtime.InteropServices;
using Tavi;
using Tavi.Engine;
using Tavi.Engine.Desktop;
using Tavi.Services;
using Tavi.Startup;
using Tavi.Storage;

const string Title = "Tavi";

Log.Written += static (level, text, _) =>
{
    if (level == LogLevel.Error)
        Console.Error.WriteLine(text);
};
if (OpenFolders() is not var (folders, claim))
    return 1;
using var whileRunning = claim;
using var log = new LogFile(Path.Combine(folders.Data, "log.txt"));
AppDomain.CurrentDomain.UnhandledException += static (_, failure) =>
{
    Log.Error("The game has to end", failure.ExceptionObject as Exception);
    SystemMessage.Show(Title, "Something unexpected happened, and the game has to end. Your saved progress is safe.",
        "予期しないことが起きたため、ゲームを終了します。保存したデータは無事です。");
};

WarmUp.Start(typeof(World).Assembly, typeof(DesktopWindow).Assembly, typeof(GameProgram).Assembly);
if (!VirtualDisplay.Ensure())
{
    Console.Error.WriteLine("There is no display. Install Xvfb to run without one.");
    return 1;
}
// The services run within this program and keep their data beside the save, unless TAVI_SERVICES names others.
var address = Environment.GetEnvironmentVariable("TAVI_SERVICES") is { Length: > 0 } others
    ? Task.FromResult(others)
    : Task.Run(StartServices);
using var window = OpenWindow();
if (window is null)
    return 1;
using var world = GameProgram.Begin(folders, address, args.Contains("--debug"));
ParameterManager.Instance.TempParameter.UrlScheme =
    args.FirstOrDefault(static arg => !arg.StartsWith("--", StringComparison.Ordinal)) ?? "";
world.UsesThreads = true;
world.SystemLanguage = SystemMessage.Language;
var mixer = new Mixer();
using var sound = new SoundDevice(mixer, () => window.IsHidden);
world.Sounds.Output = mixer;
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
using var leftAlone = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
window.Run(world);
return 0;

// The game keeps its files in the user's own folder, or where TAVI_HOME says.
static (Folders, IDisposable)? OpenFolders()
{
    try
    {
        var folders = Environment.GetEnvironmentVariable("TAVI_HOME") is { Length: > 0 } home ? Folders.In(home) : Folders.For("Tavi");
        // Two games at once would write over each other's progress. One that has just been closed is gone within some seconds.
        for (var tries = 0; tries < 25; tries++)
        {
            if (folders.Claim() is { } claim)
                return (folders, claim);
            Thread.Sleep(200);
        }
        SystemMessage.Show(Title, "The game is running already.", "ゲームはもう動いています。");
    }
    catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
    {
        SystemMessage.Show(Title, $"The game has nowhere to save your progress. {failure.Message}",
            $"データを保存する場所に書きこめません。{failure.Message}");
    }
    return null;
}

static DesktopWindow? OpenWindow()
{
    try
    {
        return new DesktopWindow(Title);
    }
    catch (Exception failure)
    {
        Log.Error("The window cannot be opened", failure);
        SystemMessage.Show(Title,
            "The game cannot open its window. It needs a display that answers, and OpenGL 3: a newer graphics driver may help.",
            "ウィンドウを開けません。ディスプレイにつながることと、OpenGL 3が必要です。グラフィックドライバーを更新してみてください。");
        return null;
    }
}

async Task<string> StartServices()
{
    while (true)
        try
        {
            var services = await ServiceHost.Start(
                new ServiceOptions(Path.Combine(folders.Data, "services"), Path.Combine(folders.Content, "..", "packs"))
                {
                    Log = static line => Log.Warning(line)
                });
            return services.Entrance;
        }
        catch (Exception failure)
        {
            // Mostly the disk is full, and the player is just making room on it.
            Log.Warning("The services do not start", failure);
            await Task.Delay(TimeSpan.FromSeconds(1));
        }
}

// Whoever asks the program to end gets a game that has written everything.
void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    world.Post(world.Quit);
}
