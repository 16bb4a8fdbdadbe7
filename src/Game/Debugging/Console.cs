/*
 * Keeps finished lines in a queue and the line still being written in a builder, both behind one
 * lock, since writers may be on other threads. A write goes to the terminal at once in plain form,
 * and into the builder with its colour tags. The text on the overlay is rebuilt in OnLateFrame,
 * once for however many writes came before it, when isChanged asks for it.
 */
using System.Globalization;
using System.Text;

namespace Tavi.Debugging;

/// <summary>The last lines that were written, on the overlay and in the terminal. Any thread may write.</summary>
public sealed class Console : Component, IConsole
{
    /// <summary>
    /// Counts finished lines; one still being written stands below them. A text with line breaks of
    /// its own counts as one.
    /// </summary>
    const int MostLines = 24;

    [Part("Words")] readonly Text text = null!;
    [Part] readonly Image background = null!;
    readonly Lock gate = new();
    readonly StringBuilder pending = new();
    readonly Queue<string> shown = new();
    bool isChanged;

    public string ApplicationName { get; set; } = "";

    /// <summary>
    /// Keeps the colour, as BackgroundColor keeps the alpha, so the two can be set in either order.
    /// </summary>
    public float BackgroundAlphaColor { set => background.Color = background.Color.WithAlpha(value); }

    public Color BackgroundColor { set => background.Color = value.WithAlpha(background.Color.A); }

    public bool IsEnable { get => Object.IsActive; set => Object.SetActive(value); }

    public void Write(object? value) => Append($"{value}", $"{value}", isLine: false);

    public void Write(object? value, Color color) => Append($"{value}", Paint($"{value}", color), isLine: false);

    /// <summary>
    /// Without the cast the call would choose this same method again, without end. Fill has already
    /// put the arguments in.
    /// </summary>
    public void Write(string format, Color color, params object?[] args) => Write((object)Fill(format, args), color);

    public void WriteLine(object? value) => Append($"{value}", $"{value}", isLine: true);

    public void WriteLine(object? value, Color color) => Append($"{value}", Paint($"{value}", color), isLine: true);

    public void WriteLine(string format, Color color, params object?[] args) => WriteLine((object)Fill(format, args), color);

    public void AppendLine() => WriteLine("");

    public void Clear()
    {
        lock (gate)
        {
            shown.Clear();
            isChanged = true;
        }
    }

    /// <summary>Without arguments a text may have any braces.</summary>
    static string Fill(string format, object?[] args) =>
        args.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, args);

    /// <summary>
    /// Scales each part from 0..1 to a byte and cuts off the rest: 0.45 gives 114, written as 72.
    /// The alpha of the colour is not used.
    /// </summary>
    static string Paint(string text, Color color) =>
        $"<color=#{(byte)(color.R * 255):x2}{(byte)(color.G * 255):x2}{(byte)(color.B * 255):x2}ff>{text}</color>";

    void Append(string plain, string painted, bool isLine)
    {
        lock (gate)
        {
            System.Console.Write((ApplicationName.Length > 0 ? $"[{ApplicationName}]" : "") + plain + (isLine ? "\n" : ""));
            pending.Append(painted);
            if (isLine)
            {
                shown.Enqueue(pending.ToString());
                pending.Clear();
            }
            while (shown.Count > MostLines)
                shown.Dequeue();
            isChanged = true;
        }
    }

    protected override void OnLateFrame()
    {
        if (!isChanged)
            return;
        lock (gate)
        {
            text.Words = string.Join('\n', shown) + (pending.Length > 0 ? "\n" + pending : "");
            isChanged = false;
        }
    }
}
