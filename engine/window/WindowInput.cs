using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Reads the input of mouse and keyboard from Raylib, and passes it to the game.</summary>
static class WindowInput
{
    static readonly (KeyboardKey Button, Key Key)[] KeyMap =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.Space, Key.Space),
    ];

    /// <summary>Raylib's numbers for the simulated events that end and begin a touch.</summary>
    const uint TouchUp = 14, TouchDown = 15;

    /// <summary>
    /// The factor from Raylib's wheel movement to notches of a mouse wheel. On macOS, Raylib reports a whole notch whenever the fingers have
    /// moved by ten points on a trackpad, so lists would scroll much too far. The factor is not lower, because it also applies to mice.
    /// </summary>
    static readonly float NotchesPerWheelMove = OperatingSystem.IsMacOS() ? 0.25f : 1;

    /// <summary>
    /// Whether the player may be holding the mouse button although Raylib does not report it. This is possible if the pointer has been
    /// outside of the window, or if another window has had the focus. The next release then only ends a quick click or drag if
    /// <see cref="WasPressed"/> confirms it.
    /// </summary>
    static readonly PerRun<bool> MayBeHeld = new();

    /// <summary>
    /// Whether the window lost the focus while the mouse button was down. Raylib then reports a release at once, and a second one when the
    /// player really releases the button.
    /// </summary>
    static readonly PerRun<bool> AwaitsSecondRelease = new();

    public static void Poll(Fit fit)
    {
        bool wasDown = Raylib.IsMouseButtonDown(MouseButton.Left), hadFocus = Raylib.IsWindowFocused();
        var lastDrag = Raylib.GetGestureDragVector();
        // Raylib does not report a click or drag that begins and ends between two readings of the mouse. But its release ends the touch
        // that is simulated here, and is noticed in this way.
        SetTouch(TouchDown);
        Raylib.PollInputEvents();
        bool isReleased = !Raylib.IsMouseButtonDown(MouseButton.Left);
        SetTouch(TouchUp);
        bool isQuickPress = isReleased && !wasDown && (!MayBeHeld.Value || WasPressed(lastDrag));
        if (isReleased) (MayBeHeld.Value, AwaitsSecondRelease.Value) = (false, hadFocus && !Raylib.IsWindowFocused());
        if (!Raylib.IsCursorOnScreen() || !Raylib.IsWindowFocused()) MayBeHeld.Value = true;
        bool isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        var position = fit.ToCanvas(MousePixel);
        // A press counts where it happened. The mouse may have moved since then.
        if (isQuickPress || (isDown && !wasDown)) Pointer.Feed(fit.ToCanvas(PressPixel ?? MousePixel), isDown: true);
        // A release counts at the last position that was reported with the button down. If the mouse has moved since the release, the
        // current position must not be reported, because a drag would end there.
        if ((isQuickPress || wasDown) && PressPixel != null) Pointer.Feed(position, isDown: true);
        Pointer.Feed(position, isDown, NotchesPerWheelMove * Raylib.GetMouseWheelMove());
        // A key that was pressed and released since the last reading is up now, but Raylib still reports each press.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            foreach (var (button, key) in KeyMap)
            {
                if (button != (KeyboardKey)pressed) continue;
                Keys.Feed(key, isDown: false); // ends an earlier press, which would otherwise hide this one
                Keys.Feed(key, isDown: true);
            }
        foreach (var (button, key) in KeyMap) Keys.Feed(key, Raylib.IsKeyDown(button));
        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
            if (typed <= char.MaxValue) Keys.Feed((char)typed);
    }

    /// <summary>
    /// Returns whether the last release belongs to a press in this window. Otherwise, Raylib's drag stays the same, or
    /// <see cref="PressPixel"/> is null.
    /// </summary>
    /// <param name="lastDrag">Raylib's drag before the release. Quick clicks at the same position all have the same drag.</param>
    static bool WasPressed(Vector2 lastDrag) =>
        PressPixel != null && (Raylib.GetGestureDragVector() != lastDrag || !AwaitsSecondRelease.Value);

    /// <summary>
    /// The position of the last press in pixels; null if the mouse has moved since the release. Raylib does not report this position, but
    /// the drag from there to the mouse, as a fraction of the window's size. As soon as the mouse moves without the button, Raylib measures
    /// the drag from the upper left corner of the window instead.
    /// </summary>
    static Vector2? PressPixel
    {
        get
        {
            var start = Raylib.GetMousePosition() - Raylib.GetGestureDragVector() * new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            return start.Length() < 1 ? null : ToPixels(start);
        }
    }

    static Vector2 MousePixel => ToPixels(Raylib.GetMousePosition());

    /// <summary>Converts a position of the mouse. Raylib returns it in points, which are larger than pixels on some screens.</summary>
    static Vector2 ToPixels(Vector2 points) => points * Raylib.GetRenderWidth() / Math.Max(1, Raylib.GetScreenWidth());

    static void SetTouch(uint change) => Raylib.PlayAutomationEvent(new() { Type = change });
}
