using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;

namespace Tavi.Engine.Desktop;

/// <summary>
/// A window that shows a world. <see cref="Run"/> is the program's loop; tests and tools step the world themselves and take
/// pictures. Everything about it belongs to the thread that made it.
/// </summary>
public sealed class DesktopWindow : IDisposable
{
    static readonly TimeSpan HiddenFrame = TimeSpan.FromSeconds(0.05);

    readonly Loop loop;

    /// <summary>Opens a window as large as fits, at most 1920 x 1080 as the display's user sees it.</summary>
    public DesktopWindow(string title) : this(title, isTool: false) { }

    DesktopWindow(string title, bool isTool)
    {
        DisplayErrors.Survive();
        if (!isTool)
            VirtualDisplay.KeepInSight();
        loop = new Loop(isTool) { Window = { Title = title, AllowUserResizing = !isTool } };
        loop.RunOneFrame();
        View = new WorldView(loop.GraphicsDevice);
    }

    public WorldView View { get; }

    /// <summary>The player has minimised the window.</summary>
    public bool IsHidden { get; private set; }

    public GraphicsDevice Device => loop.GraphicsDevice;

    /// <summary>
    /// A device without a window worth looking at, for tests and tools: worlds that it shows are drawn into a picture of the given
    /// size. Starts a display when there is none; throws when that fails.
    /// </summary>
    public static DesktopWindow Offscreen(int width, int height)
    {
        if (!VirtualDisplay.Ensure())
            throw new InvalidOperationException("There is no display, and Xvfb, which makes one, is not installed.");
        var window = new DesktopWindow("Tavi", isTool: true);
        window.View.Target = new RenderTexture("Screen", width, height);
        return window;
    }

    /// <summary>Makes the world be drawn here, by its own steps.</summary>
    public void Show(World world)
    {
        world.View = View;
        FitScreen(world);
    }

    /// <summary>
    /// Runs the world until the window is closed or the world quits. While the window is minimised, its time stands still: it only hears
    /// what arrives from outside, such as a download.
    /// </summary>
    public void Run(World world)
    {
        Show(world);
        world.Clipboard = new SystemClipboard();
        Sdl.EnableScreenSaver();
        var mouseAndKeys = new MouseAndKeys(loop.Window, loop.Presses);
        loop.Step = seconds =>
        {
            world.IsHidden = IsHidden = (Sdl.GetWindowFlags(loop.Window.Handle) & Sdl.Minimized) != 0;
            if (IsHidden)
            {
                Thread.Sleep(HiddenFrame);
                seconds = 0;
            }
            FitScreen(world);
            mouseAndKeys.Feed(world, loop.Window, loop.IsActive);
            world.Advance(seconds);
            if (world.IsQuitting)
                loop.Exit();
        };
        loop.Run();
        world.Quit();
    }

    /// <summary>Draws the world as it is now and gives the picture.</summary>
    public Pixels TakePicture(World world)
    {
        var picture = View.TakePicture(world);
        // The device lets go of what it no longer needs when a frame ends.
        Device.Present();
        return picture;
    }

    public void Dispose()
    {
        View.Dispose();
        Finish();
        loop.Dispose();
    }

    /// <summary>
    /// Waits until everything that was asked for is drawn. A device that is closed before may wait for its own threads for ever, as the
    /// one without a graphics card does.
    /// </summary>
    static unsafe void Finish()
    {
        if (Sdl.FindDeviceOperation("glFinish") is var finish and not 0)
            ((delegate* unmanaged[Cdecl]<void>)finish)();
    }

    void FitScreen(World world)
    {
        var size = View.Target is { } target ? new Point(target.Width, target.Height) : loop.Size;
        world.Screen.Resize(size.X, size.Y);
    }

    /// <summary>The display is known only once there is a loop.</summary>
    static Point LargestFitting()
    {
        var display = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        // Windows counts the display's own pixels, of which twice as many may show the same.
        return Fit(display.Width, display.Height,
            OperatingSystem.IsWindows() && Sdl.GetDisplayDpi(0, out var dpi, out _, out _) == 0 ? dpi / 96 : 1);
    }

    /// <summary>Some room stays for the window's frame and the desktop's bars.</summary>
    /// <param name="density">How many pixels of the display show what is one pixel large on a plain one.</param>
    internal static Point Fit(int width, int height, float density)
    {
        var scale = Math.Min(Math.Max(1, density), Math.Min(width * 0.98f / 1920, height * 0.92f / 1080));
        return new Point((int)(1920 * scale), (int)(1080 * scale));
    }

    sealed class Loop : Game
    {
        readonly FramePace pace = new(TimeProvider.System, Thread.Sleep);
        Rectangle before;
        bool wasMaximized;

        public Loop(bool isTool)
        {
            var size = isTool ? new Point(64, 64) : LargestFitting();
            var graphics = new GraphicsDeviceManager(this)
            {
                GraphicsProfile = GraphicsProfile.HiDef,
                PreferredBackBufferWidth = size.X,
                PreferredBackBufferHeight = size.Y,
                PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
                SynchronizeWithVerticalRetrace = !isTool,
                HardwareModeSwitch = false
            };
            graphics.PreparingDeviceSettings += (_, settings) =>
                settings.GraphicsDeviceInformation.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents;
            IsFixedTimeStep = false;
            IsMouseVisible = true;
            InactiveSleepTime = TimeSpan.Zero;
            Presses = new KeyPresses(Window);
        }

        public Action<float>? Step { get; set; }

        public KeyPresses Presses { get; }

        public Point Size =>
            new(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);

        /// <summary>The window comes back as the player had it: as large, at its place, and maximised if it was.</summary>
        void ToggleFullScreen()
        {
            var now = Sdl.GetWindowFlags(Window.Handle);
            if ((now & Sdl.FullScreen) == 0)
            {
                (before, wasMaximized) = (Window.ClientBounds, (now & Sdl.Maximized) != 0);
                Sdl.SetFullScreen(Window.Handle, Sdl.FullScreen);
                return;
            }
            var display = Window.ClientBounds;
            Sdl.SetFullScreen(Window.Handle, 0);
            // Its own display may have been unplugged, which the window library need not know. The one that it has filled is there.
            if (!display.Contains(before.Center))
            {
                var largest = Fit(display.Width, display.Height, 1);
                var (width, height) = (Math.Min(before.Width, largest.X), Math.Min(before.Height, largest.Y));
                Sdl.Restore(Window.Handle);
                Sdl.SetSize(Window.Handle, width, height);
                Window.Position = display.Center - new Point(width / 2, height / 2);
            }
            if (wasMaximized)
                Sdl.Maximize(Window.Handle);
        }

        protected override void Update(GameTime time)
        {
            if (Presses.Take(Keys.F11) || Presses.TakeWithAlt(Keys.Enter))
                ToggleFullScreen();
        }

        protected override void Draw(GameTime time)
        {
            if (Step is not null)
                Step(pace.WaitForFrame());
        }
    }
}
