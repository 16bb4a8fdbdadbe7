using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Tavi.Engine.Desktop;

/// <summary>
/// A display that nobody sees, for tests and tools on a Linux machine without one. It needs the program Xvfb and ends with this one.
/// </summary>
public static partial class VirtualDisplay
{
    static Process? server;

    /// <summary>True when windows can be opened. Starts a display when there is none.</summary>
    public static bool Ensure()
    {
        if (!IsNeeded || server is not null)
            return true;
        // It finds a free number by itself and writes it when it is ready. The shell ends it when this program's end closes the pipe,
        // however that comes about.
        const string Script = """
            trap 'rm -f "$XAUTHORITY"' EXIT INT TERM HUP
            command -v Xvfb >&2 || exit 1
            Xvfb -displayfd 1 -screen 0 1920x1080x24 -nolisten tcp -auth "$XAUTHORITY" & read _; kill $!
            """;
        var authority = WriteAuthority();
        server = Process.Start(new ProcessStartInfo("sh", ["-c", Script])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["XAUTHORITY"] = authority }
        })!;
        server.BeginErrorReadLine();
        var number = server.StandardOutput.ReadLineAsync();
        if (!number.Wait(TimeSpan.FromSeconds(20)) || string.IsNullOrEmpty(number.Result))
        {
            server.StandardInput.Close();
            server = null;
            return false;
        }
        // The window library reads the process's own environment, which the runtime only copies.
        SetVariable("DISPLAY", ":" + number.Result, 1);
        SetVariable("XAUTHORITY", authority, 1);
        return true;
    }

    /// <summary>
    /// Other users of this machine may neither look at the display nor type into it: whoever comes shows the secret in this file, which
    /// only its owner reads. It holds for any address and number.
    /// </summary>
    static string WriteAuthority()
    {
        var path = Path.GetTempFileName();
        File.WriteAllBytes(path, [0xFF, 0xFF, 0, 0, 0, 0, 0, 18, .. "MIT-MAGIC-COOKIE-1"u8, 0, 16, .. RandomNumberGenerator.GetBytes(16)]);
        return path;
    }

    /// <summary>
    /// Where somebody sits before a display that does not answer, no window can be opened. The window library would draw where nobody
    /// looks.
    /// </summary>
    public static void KeepInSight()
    {
        if (OperatingSystem.IsLinux() && !IsNeeded)
            SetVariable("SDL_VIDEODRIVER", "x11,wayland", 0);
    }

    /// <summary>Nobody sits before this machine.</summary>
    public static bool IsNeeded { get; } = OperatingSystem.IsLinux()
        && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
        && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"));

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replace);
}
