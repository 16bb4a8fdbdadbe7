using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Tavi.Engine.Desktop;

/// <summary>Tells each press of a key once, however short it is and however long the key is held.</summary>
sealed class KeyPresses
{
    readonly HashSet<Keys> held = [], pressed = [];

    public KeyPresses(GameWindow window)
    {
        window.KeyDown += (_, key) =>
        {
            if (held.Add(key.Key))
                pressed.Add(key.Key);
        };
        window.KeyUp += (_, key) => held.Remove(key.Key);
    }

    public bool IsHeld(Keys key) => held.Contains(key);

    /// <summary>Whether the key was pressed since it was asked for last.</summary>
    public bool Take(Keys key) => pressed.Remove(key);
}
