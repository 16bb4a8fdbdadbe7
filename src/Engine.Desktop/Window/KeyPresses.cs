using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Tavi.Engine.Desktop;

/// <summary>Tells each press of a key once, however short it is and however long the key is held.</summary>
sealed class KeyPresses
{
    readonly HashSet<Keys> held = [], pressed = [], withAlt = [];

    public KeyPresses(GameWindow window)
    {
        window.KeyDown += (_, key) =>
        {
            if (!held.Add(key.Key))
                return;
            pressed.Add(key.Key);
            if (held.Contains(Keys.LeftAlt) || held.Contains(Keys.RightAlt))
                withAlt.Add(key.Key);
        };
        window.KeyUp += (_, key) => held.Remove(key.Key);
    }

    /// <summary>Whether the key was pressed since it was asked for last.</summary>
    public bool Take(Keys key) => pressed.Remove(key);

    /// <summary>The same for a key that went down while Alt was held.</summary>
    public bool TakeWithAlt(Keys key) => withAlt.Remove(key);
}
