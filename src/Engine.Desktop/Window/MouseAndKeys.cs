using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;

namespace Tavi.Engine.Desktop;

/// <summary>Tells a world what mouse and keyboard do. The mouse is the touch, Escape the back key.</summary>
sealed class MouseAndKeys
{
    int wheel;
    bool wasBack, hadFocus;
    string typed = "";

    public MouseAndKeys(GameWindow window) => window.TextInput += (_, input) => typed += input.Character == '\r' ? '\n' : input.Character;

    public void Feed(World world, GameWindow window, bool hasFocus)
    {
        var input = world.Input;
        if (!hasFocus)
        {
            if (hadFocus)
                input.Cancel();
            (hadFocus, typed) = (false, "");
            return;
        }
        var mouse = Mouse.GetState(window);
        input.Point(new System.Numerics.Vector2(mouse.X, world.Screen.Height - mouse.Y), mouse.LeftButton == ButtonState.Pressed);
        if (hadFocus && mouse.ScrollWheelValue != wheel)
            input.Turn((mouse.ScrollWheelValue - wheel) / 120f);
        (wheel, hadFocus) = (mouse.ScrollWheelValue, true);

        var isBack = Keyboard.GetState().IsKeyDown(Keys.Escape);
        if (isBack && !wasBack)
            input.PressBack();
        wasBack = isBack;
        if (typed.Length > 0)
            input.Type(typed);
        typed = "";
    }
}
