using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tavi.Engine.Desktop;

/// <summary>What the player has to know when there is no game in which it could be said: a window of the system itself.</summary>
public static class SystemMessage
{
    /// <summary>The language that the system speaks, such as "ja".</summary>
    public static unsafe string Language
    {
        get
        {
            var locales = Sdl.GetPreferredLocales();
            var language = locales is null ? null : Marshal.PtrToStringUTF8(*locales);
            Sdl.Free((nint)locales);
            return language ?? "en";
        }
    }

    /// <summary>Waits until the player has read it. Without a display it stands in the log alone, as it does in any case.</summary>
    public static void Show(string title, string english, string japanese)
    {
        Log.Error(english);
        if (VirtualDisplay.IsNeeded)
            return;
        var text = Language == "ja" ? japanese : english;
        // On Linux the library's own box needs fonts that many desktops lack, and may hang within a program like this one.
        if (OperatingSystem.IsLinux())
            _ = Run("zenity", "--error", "--title", title, "--text", text) || Run("kdialog", "--title", title, "--error", text)
                || Run("xmessage", "-center", english);
        else
            Sdl.ShowMessage(Sdl.ErrorMessage, title, text, 0);
    }

    static bool Run(string program, params ReadOnlySpan<string> words)
    {
        try
        {
            using var window = Process.Start(program, words.ToArray());
            window.WaitForExit();
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}
