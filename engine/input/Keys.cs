namespace Engine;

public enum Key { None, Escape, Left, Right, Home, End, Backspace, Delete, Enter }

/// <summary>The keyboard. A key tapped within one frame is pressed in that frame and released in the next.</summary>
public static class Keys
{
    public static bool IsDown(Key key) => false;
    public static bool WentDown(Key key) => false;
    public static bool WentUp(Key key) => false;

    /// <summary>For hosts.</summary>
    public static void Feed(Key key, bool isDown) { }
}
