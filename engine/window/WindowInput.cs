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

    public static void Poll(Fit fit)
    {
        Raylib.PollInputEvents();
        Pointer.Feed(fit.ToCanvas(Raylib.GetMousePosition()), Raylib.IsMouseButtonDown(MouseButton.Left), Raylib.GetMouseWheelMove());
        // A key tapped between two looks is up again by now, but its press is reported.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            foreach (var (button, key) in Known)
                if (button == (KeyboardKey)pressed) Keys.Feed(key, isDown: true);
        foreach (var (button, key) in Known) Keys.Feed(key, Raylib.IsKeyDown(button));
        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
            if (typed <= char.MaxValue) Keys.Feed((char)typed);
    }
}
