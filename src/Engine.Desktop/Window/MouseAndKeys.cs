using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Vector2 = System.Numerics.Vector2;

namespace Tavi.Engine.Desktop;

/// <summary>Tells a world what mouse and keyboard do. The mouse is the touch, Escape the back key.</summary>
sealed class MouseAndKeys
{
    int wheel, backs;
    bool isBackHeld, hadFocus;
    string typed = "";

    public MouseAndKeys(GameWindow window)
    {
        window.TextInput += (_, input) => typed += input.Character == '\r' ? '\n' : input.Character;
        window.KeyDown += (_, key) => HoldBack(key.Key, true);
        window.KeyUp += (_, key) => HoldBack(key.Key, false);
        MousePresses.Listen();
    }

    /// <summary>A key that stays down is told again and again.</summary>
    void HoldBack(Keys key, bool isHeld)
    {
        if (key != Keys.Escape)
            return;
        if (isHeld && !isBackHeld)
            backs++;
        isBackHeld = isHeld;
    }

    public void Feed(World world, GameWindow window, bool hasFocus)
    {
        var input = world.Input;
        while (MousePresses.TryTake(out var press))
            if (hasFocus)
                input.Point(Place(press.X, press.Y), press.IsDown);
        if (!hasFocus)
        {
            if (hadFocus)
                input.Cancel();
            (hadFocus, typed, backs) = (false, "", 0);
            return;
        }
        var mouse = Mouse.GetState(window);
        input.Point(Place(mouse.X, mouse.Y), mouse.LeftButton == ButtonState.Pressed);
        if (hadFocus && mouse.ScrollWheelValue != wheel)
            input.Turn((mouse.ScrollWheelValue - wheel) / 120f);
        (wheel, hadFocus) = (mouse.ScrollWheelValue, true);

        for (; backs > 0; backs--)
            input.PressBack();
        if (typed.Length > 0)
            input.Type(typed);
        typed = "";

        Vector2 Place(int x, int y) => new(x, world.Screen.Height - y);
    }
}
