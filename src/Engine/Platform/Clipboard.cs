namespace Tavi.Engine;

/// <summary>What the player has copied, to paste it elsewhere. Without a window it is kept here.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
