using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Hands each change of mouse and keyboard to the game, which handles them in its next frame.</summary>
sealed class WindowInput
{
    /// <summary>The game's keys are named as the library's.</summary>
    static readonly Dictionary<KeyboardKey, Key> Known =
        Enum.GetValues<Key>().Where(key => key != Key.None).ToDictionary(key => Enum.Parse<KeyboardKey>(key.ToString()));

    readonly List<KeyboardKey> _held = [];
    Vector2 _position;
    bool _isDown;

    /// <summary>What the library tells holds for one poll only.</summary>
    public void Poll(Fit fit)
    {
        Raylib.PollInputEvents();
        PollMouse(fit);
        PollKeys();
    }

    void PollMouse(Fit fit)
    {
        var position = fit.ToCanvas(Raylib.GetMousePosition());
        bool isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (position == _position && isDown == _isDown) return;
        (_position, _isDown) = (position, isDown);
        Pointer.Feed(position, isDown);
    }

    /// <summary>A key tapped between two polls is never "down", but its press is reported.</summary>
    void PollKeys()
    {
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            if (!Known.TryGetValue((KeyboardKey)pressed, out var key)) continue;
            Keys.Feed(key, isDown: true);
            _held.Add((KeyboardKey)pressed);
        }
        for (int i = _held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown(_held[i])) continue;
            Keys.Feed(Known[_held[i]], isDown: false);
            _held.RemoveAt(i);
        }
    }
}
