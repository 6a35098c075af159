using System.Collections.Frozen;
using Raylib_cs;

namespace Engine;

/// <summary>Looks at mouse and keyboard and tells the game. What the library answers holds for one look only.</summary>
static class WindowInput
{
    /// <summary>The game's keys are named as the library's.</summary>
    static readonly FrozenDictionary<KeyboardKey, Key> Known =
        Enum.GetValues<Key>().Where(key => key != Key.None).ToFrozenDictionary(key => Enum.Parse<KeyboardKey>(key.ToString()));

    public static void Poll(Fit fit)
    {
        Raylib.PollInputEvents();
        Pointer.Feed(fit.ToCanvas(Raylib.GetMousePosition()), Raylib.IsMouseButtonDown(MouseButton.Left), Raylib.GetMouseWheelMove());
        // A key tapped between two looks is up again by now, but its press is reported.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            if (Known.TryGetValue((KeyboardKey)pressed, out var key)) Keys.Feed(key, isDown: true);
        foreach (var (button, key) in Known) Keys.Feed(key, Raylib.IsKeyDown(button));
        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
            if (typed <= char.MaxValue) Keys.Feed((char)typed);
    }
}
