namespace Engine;

public enum Key { None, Escape, Left, Right, Home, End, Backspace, Delete, Enter, Space }

/// <summary>
/// The state of the keyboard. A key that is pressed and released within one frame is down in this frame and released in the next.
/// </summary>
public static class Keys
{
    /// <summary>How long a key must be held until it is typed again, and the time between further repetitions, in seconds.</summary>
    const double RepeatDelay = 0.4, RepeatInterval = 0.04;

    sealed class State
    {
        static readonly int Count = Enum.GetValues<Key>().Length;

        /// <summary>The changes that the game has not processed yet, oldest first. Typed characters have <see cref="Key.None"/>.</summary>
        public readonly Queue<(Key Key, bool IsDown, char Character)> Changes = [];
        public readonly bool[] LastReported = new bool[Count], IsDown = new bool[Count], Changed = new bool[Count];
        public readonly List<char> Typed = [];
        public Key LastPressed;
        public double RepeatsAt;
        public bool IsRepeating;
        public Action<Key>? Taker;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static bool IsDown(Key key) => ThisRun.Value.IsDown[(int)key];
    public static bool WentDown(Key key) => IsDown(key) && ThisRun.Value.Changed[(int)key];
    public static bool WentUp(Key key) => !IsDown(key) && ThisRun.Value.Changed[(int)key];

    /// <summary>Whether the key was pressed in this frame, or is repeated in this frame because the player holds it.</summary>
    public static bool IsTyped(Key key) => WentDown(key) || ThisRun.Value.IsRepeating && ThisRun.Value.LastPressed == key;

    /// <summary>The typed characters that the game has to process in this frame.</summary>
    public static IReadOnlyList<char> Text => ThisRun.Value.Typed;

    /// <summary>
    /// Receives each pressed key instead of the game, for example while an advert covers it. Null gives the keyboard back to the game.
    /// </summary>
    internal static Action<Key>? Taker
    {
        set
        {
            var state = ThisRun.Value;
            state.Taker = value;
            Array.Clear(state.IsDown);
            Array.Clear(state.Changed);
        }
    }

    /// <summary>Passes the state of a key to the game. The window calls this for each key whenever it has polled the keyboard.</summary>
    public static void Feed(Key key, bool isDown)
    {
        var state = ThisRun.Value;
        if (state.LastReported[(int)key] == isDown) return;
        state.LastReported[(int)key] = isDown;
        state.Changes.Enqueue((key, isDown, default));
    }

    /// <summary>Reports a character that was typed. The window calls this for each character that fits into a <see cref="char"/>.</summary>
    public static void Feed(char character) => ThisRun.Value.Changes.Enqueue((Key.None, false, character));

    internal static void Step()
    {
        var state = ThisRun.Value;
        state.Typed.Clear();
        Array.Clear(state.Changed);
        while (state.Changes.TryPeek(out var change) && !state.Changed[(int)change.Key])
        {
            state.Changes.Dequeue();
            bool isChange = change.Key == Key.None || change.IsDown != state.IsDown[(int)change.Key];
            if (!isChange) continue; // ignores the release of a key that was pressed during an advert, for example
            if (state.Taker != null)
            {
                if (change.IsDown) state.Taker(change.Key);
                continue;
            }
            if (change.Key == Key.None)
            {
                state.Typed.Add(change.Character);
                continue;
            }
            (state.IsDown[(int)change.Key], state.Changed[(int)change.Key]) = (change.IsDown, true);
            if (!change.IsDown) continue;
            (state.LastPressed, state.RepeatsAt) = (change.Key, Run.Clock.UnscaledNow + RepeatDelay);
            break; // later changes wait for the next frame: an "a" typed after Backspace would otherwise be inserted first and then deleted
        }
        state.IsRepeating = IsDown(state.LastPressed) && Run.Clock.UnscaledNow >= state.RepeatsAt;
        if (state.IsRepeating) state.RepeatsAt = Run.Clock.UnscaledNow + RepeatInterval;
    }
}
