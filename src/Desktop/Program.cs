using System.Runtime.InteropServices;
using Tavi;
using Tavi.Engine;
using Tavi.Engine.Desktop;
using Tavi.Services;
using Tavi.Storage;

// The game keeps its files in the user's own folder, or where TAVI_HOME says.
var folders = Environment.GetEnvironmentVariable("TAVI_HOME") is { Length: > 0 } home ? Folders.In(home) : Folders.For("Tavi");
// Two games at once would write over each other's progress.
using var claim = folders.Claim();
if (claim is null)
{
    Console.Error.WriteLine("The game is running already.");
    return 1;
}
using var log = new LogFile(Path.Combine(folders.Data, "log.txt"));
Log.Written += static (level, text, _) =>
{
    if (level == LogLevel.Error)
        Console.Error.WriteLine(text);
};
AppDomain.CurrentDomain.UnhandledException += static (_, failure) => Log.Error("The game has to end", failure.ExceptionObject as Exception);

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
using var window = new DesktopWindow("Tavi");
using var world = GameProgram.Begin(folders, address);
ParameterManager.Instance.TempParameter.UrlScheme = args.FirstOrDefault() ?? "";
world.UsesThreads = true;
var mixer = new Mixer();
using var sound = new SoundDevice(mixer);
world.Sounds.Output = mixer;
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
window.Run(world);
return 0;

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
            return services.Address;
        }
        catch (Exception failure)
        {
            // Mostly the disk is full, and the player is just making room on it.
            Log.Warning("The services do not start", failure);
            await Task.Delay(TimeSpan.FromSeconds(3));
        }
}

// Whoever asks the program to end gets a game that has written everything.
void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    world.Post(world.Quit);
}
