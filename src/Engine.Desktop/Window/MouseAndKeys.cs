/*
 * Collects mouse and keyboard events as they arrive and hands them to the world's input on each
 * Feed. Button changes come from the MousePresses queue, text from the window's TextInput event,
 * Escape from KeyPresses. Without focus they are drained and dropped.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Vector2 = System.Numerics.Vector2;

namespace Tavi.Engine.Desktop;

/// <summary>Tells a world what mouse and keyboard do. The mouse is the touch, Escape the back key.</summary>
sealed class MouseAndKeys
{
    readonly KeyPresses presses;
    int wheel;
    bool hadFocus;
    string typed = "";

    public MouseAndKeys(GameWindow window, KeyPresses presses)
    {
        this.presses = presses;
        window.TextInput += (_, input) => typed += input.Character == '\r' ? '\n' : input.Character;
        MousePresses.Listen();
    }

    public void Feed(World world, GameWindow window, bool hasFocus)
    {
        var input = world.Input;
        while (MousePresses.TryTake(out var press))
            if (hasFocus)
                input.Point(Place(press.X, press.Y), press.IsDown);
        // Taken before the focus check, so an Escape pressed without focus cannot act later.
        var isBack = presses.Take(Keys.Escape);
        input.IsElsewhere = !hasFocus;
        if (!hasFocus)
        {
            if (hadFocus)
                input.Cancel();
            (hadFocus, typed) = (false, "");
            return;
        }
        var mouse = Mouse.GetState(window);
        input.Point(Place(mouse.X, mouse.Y), mouse.LeftButton == ButtonState.Pressed);
        // The wheel value is a running total: 240 to 360 turns by 1. The first focused frame only
        // stores it.
        if (hadFocus && mouse.ScrollWheelValue != wheel)
            input.Turn((mouse.ScrollWheelValue - wheel) / 120f);
        (wheel, hadFocus) = (mouse.ScrollWheelValue, true);

        if (isBack)
            input.PressBack();
        if (typed.Length > 0)
            input.Type(typed);
        typed = "";

        // Flips y to count from the bottom: 0 becomes the screen's height.
        Vector2 Place(int x, int y) => new(x, world.Screen.Height - y);
    }
}
