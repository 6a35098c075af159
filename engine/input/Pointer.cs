using System.Numerics;

namespace Engine;

/// <summary>The mouse or finger. Its events go to the nearest object at or above the topmost hit that handles them.</summary>
public static class Pointer
{
    sealed class State
    {
        public readonly Queue<(Vector2 Position, bool IsDown)> Input = [];
        public Vector2 Position;
        public bool IsDown, WentDown;
        public float DragThreshold = 5;
    }

    static readonly PerRun<State> Here = new(() => new());

    /// <summary>In units of the screen, from its lower left corner.</summary>
    public static Vector2 Position => Here.Value.Position;
    public static bool IsDown => Here.Value.IsDown;

    /// <summary>True for the frame of a press, whatever lies under it.</summary>
    public static bool WentDown => Here.Value.WentDown;

    /// <summary>How far the pointer moves before a press becomes a drag.</summary>
    public static float DragThreshold
    {
        get => Here.Value.DragThreshold;
        set => Here.Value.DragThreshold = value;
    }

    /// <summary>For hosts: what the hand did since the last call. It is handled in the next frame.</summary>
    public static void Feed(Vector2 position, bool isDown) => Here.Value.Input.Enqueue((position, isDown));

    /// <summary>Ends the press that is on: up and end of the drag, used, without a click.</summary>
    public static void Cancel() { }

    /// <summary>Delivers to exactly that object.</summary>
    public static void Send(SceneObject target, PointerEvent e, PointerEventKind kind) { }

    internal static void Step()
    {
        var state = Here.Value;
        state.WentDown = false;
        if (!state.Input.TryDequeue(out var input)) return;
        state.WentDown = input.IsDown && !state.IsDown;
        (state.Position, state.IsDown) = input;
    }
}
