namespace Engine;

public enum Key { None, Escape, Left, Right, Home, End, Backspace, Delete, Enter, Space }

/// <summary>The keyboard. A key tapped within one frame is pressed in that frame and released in the next.</summary>
public static class Keys
{
    /// <summary>Seconds until a held key is typed again, and from then on.</summary>
    const double FirstRepeat = 0.4, NextRepeat = 0.04;

    sealed class State
    {
        static readonly int Count = Enum.GetValues<Key>().Length;

        /// <summary>In the order in which the hand made them. Characters have no key.</summary>
        public readonly Queue<(Key Key, bool IsDown, char Character)> Changes = [];
        public readonly bool[] Latest = new bool[Count], IsDown = new bool[Count], Changed = new bool[Count];
        public readonly List<char> Typed = [];
        public Key Last;
        public double NextTyping;
        public bool Repeats;
        public Action<Key>? Taker;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static bool IsDown(Key key) => ThisRun.Value.IsDown[(int)key];
    public static bool WentDown(Key key) => IsDown(key) && ThisRun.Value.Changed[(int)key];
    public static bool WentUp(Key key) => !IsDown(key) && ThisRun.Value.Changed[(int)key];

    /// <summary>True in the frame of the press, and again and again while the key is held.</summary>
    public static bool IsTyped(Key key) => WentDown(key) || ThisRun.Value.Repeats && ThisRun.Value.Last == key;

    /// <summary>The characters that were typed since the last frame.</summary>
    public static IReadOnlyList<char> Text => ThisRun.Value.Typed;

    /// <summary>Something that is no part of the game has the keyboard, and is told of each press. The game hears nothing meanwhile.</summary>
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

    /// <summary>For hosts, after every look at the devices.</summary>
    public static void Feed(Key key, bool isDown)
    {
        var state = ThisRun.Value;
        if (state.Latest[(int)key] == isDown) return;
        state.Latest[(int)key] = isDown;
        state.Changes.Enqueue((key, isDown, default));
    }

    /// <summary>For hosts, with every character that was typed.</summary>
    public static void Feed(char character) => ThisRun.Value.Changes.Enqueue((Key.None, false, character));

    internal static void Step()
    {
        var state = ThisRun.Value;
        state.Typed.Clear();
        Array.Clear(state.Changed);
        while (state.Changes.TryPeek(out var change) && !state.Changed[(int)change.Key])
        {
            state.Changes.Dequeue();
            bool isNews = change.Key == Key.None || change.IsDown != state.IsDown[(int)change.Key];
            if (!isNews) continue; // the game never heard of the press that ends here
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
            (state.Last, state.NextTyping) = (change.Key, Run.Clock.UnscaledNow + FirstRepeat);
            break; // what came after it waits: who types "Backspace, a" must not lose the a
        }
        state.Repeats = IsDown(state.Last) && Run.Clock.UnscaledNow >= state.NextTyping;
        if (state.Repeats) state.NextTyping = Run.Clock.UnscaledNow + NextRepeat;
    }
}
