using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Tavi.Engine.Desktop;
using Tavi.Framework;
using Tavi.Services;
using Tavi.Startup;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// What a journey runs on: the player's devices with the program, its files, its picture and its sound, the clock, and the services.
/// </summary>
sealed class Machine : IDisposable
{
    const float Frame = 1 / 60f;

    static readonly string[] Kept = ["data", "services"];

    readonly JourneyOptions options;
    readonly string home;
    ServiceHost? services;
    DesktopWindow? window;
    Recording? recording;
    (double At, TaskCompletionSource<string> Address)? lateServices;
    string? lastKept;
    int seed = 1;

    public Machine(JourneyOptions options)
    {
        this.options = options;
        home = options.Home ?? Path.Combine(Path.GetTempPath(), "tavi-" + Guid.NewGuid().ToString("N"));
        Begin();
        Content = new ServerContent(World.Folders.Content, Path.Combine(home, "packs"));
    }

    public World World { get; private set; }

    public Screenplay Screen { get; private set; }

    /// <summary>
    /// Begins on an ordinary Wednesday at noon: no midnight and no festival comes between two steps, whenever a journey runs.
    /// </summary>
    public ManualTime Clock { get; } = new(new DateTimeOffset(2027, 5, 12, 12, 0, 0, TimeSpan.Zero));

    /// <summary>Seconds of game time since the beginning.</summary>
    public double Played { get; private set; }

    /// <summary>Sounds and music that have begun.</summary>
    public HashSet<string> Heard { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The one that the program begins on next.</summary>
    public string Device { get; set; } = "";

    /// <summary>The program begins with its overlay.</summary>
    public bool IsDebug { get; set; }

    /// <summary>What chance brings, from now on and after each beginning.</summary>
    public int Seed { set => StaticFunctions.SetSeed(seed = value); }

    DesktopWindow Window =>
        window ??= options.Shows ? new DesktopWindow("Tavi") : DesktopWindow.Offscreen(World.Screen.Width, World.Screen.Height);

    // ---- the program

    /// <summary>Starts the program: with the services it begins at the title, without them in the adventure.</summary>
    /// <param name="meanwhile">Runs when it has ended before.</param>
    [MemberNotNull(nameof(World), nameof(Screen))]
    public void Begin(Action? meanwhile = null)
    {
        var size = World?.Screen.Size;
        var (isCut, isFull) = (World?.Network.IsCut == true, SafeFile.IsDiskFull);
        World?.Dispose();
        meanwhile?.Invoke();
        var entrance = lateServices?.Address.Task ?? (services is null ? null : Task.FromResult(services.Entrance));
        World = GameProgram.Begin(Folders.In(Path.Combine(home, Device)), entrance, IsDebug);
        (World.Network.IsCut, SafeFile.IsDiskFull) = (isCut, isFull);
        if (size is { } known)
            World.Screen.Resize((int)known.X, (int)known.Y);
        World.DeviceTime = Clock;
        Content?.Publish();
        StaticFunctions.SetSeed(seed);
        World.LoadsOnThread = true;
        World.UsesThreads = options.UsesThreads;
        World.OpenPage = page => options.Tell($"page {page}");
        World.Sounds.Output = recording;
        World.Sounds.Started += voice => Heard.Add(Path.GetFileNameWithoutExtension(voice.Sound.Name));
        Screen = new Screenplay(World);
        if (options.Shows)
            Window.Show(World);
    }

    /// <summary>Ends the program at this very moment: nothing that it would still write counts.</summary>
    public void Kill()
    {
        var (data, asItIs) = (World.Folders.Data, World.Folders.Data + ".killed");
        Copy(data, asItIs);
        var isCut = World.Network.IsCut;
        World.Network.IsCut = true;
        Begin(() =>
        {
            Directory.Delete(data, recursive: true);
            Directory.Move(asItIs, data);
        });
        World.Network.IsCut = isCut;
    }

    /// <summary>Copies the player, and what the servers know of them, as they are at this very moment.</summary>
    public void Keep(string player)
    {
        foreach (var part in Kept)
            Copy(Path.Combine(home, Device, part), Path.Combine(player, part), lastKept is null ? null : Path.Combine(lastKept, part));
        File.WriteAllText(Path.Combine(player, "clock"), $"{Clock.GetUtcNow():u}");
        lastKept = Path.GetFullPath(player);
    }

    /// <summary>Begins as somebody who was kept, at the title as all do.</summary>
    public void BeginAs(string player)
    {
        StopServices();
        Begin(() =>
        {
            foreach (var part in Kept)
            {
                if (Path.Combine(home, Device, part) is var place && Directory.Exists(place))
                    Directory.Delete(place, recursive: true);
                Copy(Path.Combine(player, part), place);
            }
            Clock.Set(DateTimeOffset.Parse(File.ReadAllText(Path.Combine(player, "clock")), CultureInfo.InvariantCulture));
            services = StartServices();
        });
    }

    /// <param name="known">A copy of an earlier state. Downloads that it has, too, are not copied again, but linked to.</param>
    public static void Copy(string from, string to, string? known = null)
    {
        foreach (var folder in Directory.GetDirectories(from, "*", SearchOption.AllDirectories).Prepend(from))
            Directory.CreateDirectory(folder.Replace(from, to));
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            try
            {
                if (known is null || !TryLink(file, file.Replace(from, known), file.Replace(from, to)))
                    File.Copy(file, file.Replace(from, to), overwrite: true);
            }
            catch (FileNotFoundException)
            {
                // It has just been written, and has its final name now.
            }
    }

    static bool TryLink(string file, string known, string link)
    {
        const int Large = 1 << 20;
        var (now, before) = (new FileInfo(file), new FileInfo(known));
        // It has come since. Asked for its target, it would fail like a file that has gone.
        if (!before.Exists)
            return false;
        before = before.ResolveLinkTarget(returnFinalTarget: true) as FileInfo ?? before;
        if (now.Length < Large || !before.Exists || (before.Length, before.LastWriteTimeUtc) != (now.Length, now.LastWriteTimeUtc))
            return false;
        try
        {
            File.Delete(link);
            File.CreateSymbolicLink(link, before.FullName);
            return true;
        }
        catch (IOException)
        {
            // Not every system lets everybody link.
            return false;
        }
    }

    /// <param name="stepping">Gets the frame before it runs, and has to run it.</param>
    public void Step(Action<Action>? stepping)
    {
        if (stepping is null)
            World.Advance(Frame);
        else
            stepping(() => World.Advance(Frame));
        recording?.Step();
        Played += Frame;
        Clock.Advance(TimeSpan.FromSeconds(Frame));
        if (lateServices is var (due, address) && Played >= due)
        {
            address.SetResult(services!.Entrance);
            lateServices = null;
        }
        // Answers and work take their time, however fast the game runs: until they are there, a frame lasts as long as for a player.
        if (World.IsWorking)
            SpinWait.SpinUntil(() => !World.IsWorking, TimeSpan.FromSeconds(Frame));
        if (World.Network.Running > 0)
            SpinWait.SpinUntil(() => World.HasPosted, TimeSpan.FromSeconds(Frame));
    }

    // ---- picture and sound

    /// <summary>Draws the world as it is now.</summary>
    public Pixels Look() => Window.TakePicture(World);

    /// <summary>Gives a picture to the graphics device, as if it had been seen.</summary>
    public void Show(Texture texture) => Window.View.Prepare(texture);

    /// <summary>Records what is heard from now on.</summary>
    public void Record(string file)
    {
        recording?.Dispose();
        World.Sounds.Output = recording = new Recording(file);
    }

    // ---- the services

    /// <summary>There are some from the step "services" on.</summary>
    public ServiceHost Services => services ?? throw new StepFailed("there are no services yet");

    /// <summary>What they offer for download.</summary>
    public ServerContent Content { get; }

    /// <summary>Their database.</summary>
    public string ServiceData => Path.Combine(home, "services", "services.db");

    /// <param name="late">Seconds that they need to come up.</param>
    public void BeginWithServices(float? late = null)
    {
        services ??= StartServices();
        if (late is { } seconds)
            lateServices = (Played + seconds, new TaskCompletionSource<string>());
        Begin();
    }

    /// <summary>They end and come back, and the program with them.</summary>
    public void RenewServices(Action meanwhile)
    {
        _ = Services;
        StopServices();
        meanwhile();
        services = StartServices();
        Begin();
    }

    ServiceHost StartServices() => Task.Run(() => ServiceHost.Start(new ServiceOptions(Path.Combine(home, "services"), Content.Folder)
    {
        Clock = Clock, Chance = new Random(seed), Log = line => options.Tell($"services: {line}")
    })).GetAwaiter().GetResult();

    void StopServices()
    {
        if (services is { } running)
            Task.Run(async () => await running.DisposeAsync()).GetAwaiter().GetResult();
        services = null;
    }

    public void Dispose()
    {
        World.Dispose();
        StopServices();
        window?.Dispose();
        recording?.Dispose();
        if (options.Home is null && Directory.Exists(home))
            Directory.Delete(home, recursive: true);
    }
}
