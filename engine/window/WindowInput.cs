using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Looks at mouse and keyboard and tells the game. What the library answers holds for one look only.</summary>
static class WindowInput
{
    static readonly (KeyboardKey Button, Key Key)[] Known =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.Space, Key.Space),
    ];

    /// <summary>By the library's own numbers for what it can replay.</summary>
    const uint TouchUp = 14, TouchDown = 15;

    public static void Poll(Fit fit)
    {
        bool wasDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        // Of a click that is over by now the library tells nothing. But its end takes away the touch that stands for the button.
        SetTouch(TouchDown);
        Raylib.PollInputEvents();
        bool isClicked = !wasDown && !Raylib.IsMouseButtonDown(MouseButton.Left);
        SetTouch(TouchUp);
        var position = fit.ToCanvas(MousePixel);
        if (isClicked) Pointer.Feed(position, isDown: true);
        Pointer.Feed(position, Raylib.IsMouseButtonDown(MouseButton.Left), Raylib.GetMouseWheelMove());
        // A key tapped between two looks is up again by now, but its press is reported.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            foreach (var (button, key) in Known)
                if (button == (KeyboardKey)pressed) Keys.Feed(key, isDown: true);
        foreach (var (button, key) in Known) Keys.Feed(key, Raylib.IsKeyDown(button));
        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
            if (typed <= char.MaxValue) Keys.Feed((char)typed);
    }

    /// <summary>Some screens have several pixels for each point in which the mouse is counted.</summary>
    static Vector2 MousePixel => Raylib.GetMousePosition() * Raylib.GetRenderWidth() / Math.Max(1, Raylib.GetScreenWidth());

    static void SetTouch(uint change) => Raylib.PlayAutomationEvent(new() { Type = change });
}
