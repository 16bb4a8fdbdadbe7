/*
 * Passes text directly to and from the SDL clipboard; a refused write is logged and otherwise
 * ignored.
 */
namespace Tavi.Engine.Desktop;

/// <summary>The desktop's clipboard.</summary>
sealed class SystemClipboard : Clipboard
{
    public override string Text
    {
        get => Sdl.GetClipboardText();
        set
        {
            if (Sdl.SetClipboardText(value) != 0)
                Log.Warning("The clipboard takes nothing.");
        }
    }
}
