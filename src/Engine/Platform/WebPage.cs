using System.Diagnostics;

namespace Tavi.Engine;

/// <summary>Pages that open in the system's own browser.</summary>
public static class WebPage
{
    /// <summary>Opens a page. Anything but a web address is refused, and a system without a browser is no failure.</summary>
    public static void Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warning($"\"{address}\" is no page that could be opened");
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception failure) when (failure is System.ComponentModel.Win32Exception or PlatformNotSupportedException)
        {
            Log.Warning($"No browser opens {uri}", failure);
        }
    }
}
