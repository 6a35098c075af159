using System.Numerics;

namespace Engine;

/// <summary>
/// The mouse pointer. Each event goes to the topmost object under the pointer, or to its nearest parent that handles this kind of event.
/// But a drag and the release go to the objects on which the press began, wherever the pointer is, and the exit event goes to the object
/// that the pointer has left.
/// </summary>
public static class Pointer
{
    /// <summary>The maximum time between the two presses of a double click, in seconds.</summary>
    const double DoubleClickSeconds = 0.4;

    /// <summary>The maximum distance between the two presses of a double click, in units of the 720 × 1280 layout.</summary>
    const float DoubleClickReach = 24;

    sealed class State
    {
        /// <summary>The state of the pointer before it is reported for the first time: outside of the screen, and not pressed.</summary>
        static readonly (Vector2, bool) Nowhere = (new(-1), false);

        /// <summary>
        /// Presses and releases that the game has not processed yet. Each frame takes only one, so that no short click is lost.
        /// </summary>
        public readonly Queue<(Vector2 Position, bool IsDown)> Changes = [];
        public (Vector2 Position, bool IsDown) Latest = Nowhere, Now = Nowhere;
        public float Wheel;

        public bool WentDown;
        public float DragThreshold = 5;
        public PointerEvent Event = new();
        public Press? Press;
        public (Vector2 Position, double Time) LastPress, AbsorbFrom = (default, double.NegativeInfinity);
        public Button? LastClicked;
        public SceneObject? Hit, Entered;
        public readonly List<Graphic> Found = [];
        public readonly List<SceneObject> Hits = [];
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>The position of the pointer in units of the 720 × 1280 layout, from the lower left corner of the screen.</summary>
    public static Vector2 Position => ThisRun.Value.Now.Position;
    public static bool IsDown => ThisRun.Value.Now.IsDown;

    /// <summary>Whether the pointer was pressed in this frame, no matter what lies under it.</summary>
    public static bool WentDown => ThisRun.Value.WentDown;

    /// <summary>Whether the topmost object under the pointer is the given one or lies below it in the tree.</summary>
    public static bool IsOver(SceneObject sceneObject) => IsIn(sceneObject, ThisRun.Value.Hit);

    /// <summary>Whether a click at this position would hit the given object or one below it in the tree.</summary>
    public static bool Reaches(SceneObject sceneObject, Vector2 position) => IsIn(sceneObject, FindTopmost(new() { Position = position }, ThisRun.Value));

    static bool IsIn(SceneObject sceneObject, SceneObject? hit)
    {
        for (; hit is not null; hit = hit.Parent)
            if (ReferenceEquals(hit, sceneObject)) return true;
        return false;
    }

    /// <summary>The topmost object under the pointer, or null.</summary>
    public static SceneObject? Hit => ThisRun.Value.Hit;

    /// <summary>How far the pointer has to move before a press becomes a drag, in units of the 720 × 1280 layout.</summary>
    public static float DragThreshold
    {
        get => ThisRun.Value.DragThreshold;
        set => ThisRun.Value.DragThreshold = value;
    }

    /// <summary>Reports the state of the mouse. The window calls this whenever it has polled the mouse.</summary>
    /// <param name="wheel">How many notches the wheel was turned since the last call. Positive numbers mean away from the player.</param>
    public static void Feed(Vector2 position, bool isDown, float wheel = 0)
    {
        var state = ThisRun.Value;
        // A release is reported at the last position with the button down. Otherwise, a click would become a drag if the mouse moves away
        // immediately.
        if (isDown != state.Latest.IsDown) state.Changes.Enqueue((isDown ? position : state.Latest.Position, isDown));
        state.Latest = (position, isDown);
        state.Wheel += wheel;
    }

    /// <summary>
    /// Cancels the current press. Its handlers are notified of the release and the end of a drag, with <see cref="PointerEvent.Used"/> set,
    /// but not of a click.
    /// </summary>
    public static void Cancel()
    {
        var state = ThisRun.Value;
        var press = state.Press;
        state.Press = null;
        press?.Cancel();
    }

    /// <summary>
    /// Ignores the next press if it is the second one of a double click. Otherwise, this press could, for example, hit an object behind a
    /// closed window, or pay a second time.
    /// </summary>
    public static void AbsorbDoubleClick()
    {
        var state = ThisRun.Value;
        // AbsorbHastyClick or AbsorbClicksAt may have set a later time, which must not be overwritten.
        if (state.LastPress.Time > state.AbsorbFrom.Time) state.AbsorbFrom = state.LastPress;
    }

    /// <summary>
    /// Ignores clicks near the pointer for a moment, if the pointer is over this object. To be called when the object appears or disappears
    /// by itself, because the player may have wanted to click what was visible before.
    /// </summary>
    public static void AbsorbHastyClick(SceneObject sceneObject)
    {
        if (IsOver(sceneObject)) ThisRun.Value.AbsorbFrom = (Position, Run.Clock.UnscaledNow);
    }

    /// <summary>
    /// Ignores clicks near a position for a moment, and cancels a press that has already begun there. To be called when a window appears at
    /// this position, because the player may have wanted to click what was visible before.
    /// </summary>
    public static void AbsorbClicksAt(Vector2 position)
    {
        var state = ThisRun.Value;
        if (IsNear(state.Event.PressPosition, position)) Cancel();
        state.AbsorbFrom = (position, Run.Clock.UnscaledNow);
    }

    static bool IsNear(Vector2 click, Vector2 other) => Vector2.Distance(click, other) <= DoubleClickReach;

    /// <summary>
    /// Remembers the button that receives the current click. If this button then disappears, the second press of a double click is ignored,
    /// because it would hit another object.
    /// </summary>
    internal static void RememberClicked(Button button) => ThisRun.Value.LastClicked = button;

    /// <summary>Sends an event to this object only, without looking for a parent that handles it.</summary>
    public static void Send(SceneObject? target, PointerEvent e, PointerEventKind kind) => PointerHandlers.Dispatch(target, e, kind);

    internal static void Step()
    {
        var state = ThisRun.Value;
        var before = state.Now;
        state.Now = state.Changes.TryDequeue(out var change) ? change : state.Latest;
        state.WentDown = state.Now.IsDown && !before.IsDown;

        if (state.WentDown) state.Event = new() { PressPosition = state.Now.Position };
        var e = state.Event;
        e.Position = state.Now.Position;
        e.Movement = state.Now.Position - before.Position;
        e.Used = false;
        e.Wheel = state.Wheel;
        state.Wheel = 0;
        var hit = state.Hit = FindTopmost(e, state);
        e.Hovered.Clear();
        for (var sceneObject = hit; sceneObject is not null; sceneObject = sceneObject.Parent) e.Hovered.Add(sceneObject);

        Enter(PointerHandlers.Find(hit, PointerEventKind.Enter), state);
        if (e.Wheel != 0 && state.Press is null) Send(PointerHandlers.Find(hit, PointerEventKind.Wheel), e, PointerEventKind.Wheel);
        if (state.WentDown)
        {
            if (IsPressAbsorbed(state)) return;
            state.LastPress = (e.Position, Run.Clock.UnscaledNow);
            state.LastClicked = null;
            e.PressCamera = Camera.Of(hit);
            state.Press = new Press(e, hit);
            state.Press.Begin();
            return;
        }
        if (e.Movement != Vector2.Zero) state.Press?.Move(state.DragThreshold);
        if (state.Now.IsDown) return;
        state.Press?.End(hit);
        state.Press = null;
    }

    static bool IsPressAbsorbed(State state)
    {
        if (state.LastClicked is { IsActiveAndEnabled: false }) AbsorbDoubleClick();
        var (position, time) = state.AbsorbFrom;
        return Run.Clock.UnscaledNow - time <= DoubleClickSeconds && IsNear(state.Now.Position, position);
    }

    static void Enter(SceneObject? sceneObject, State state)
    {
        if (ReferenceEquals(sceneObject, state.Entered)) return;
        PointerHandlers.Dispatch(state.Entered, state.Event, PointerEventKind.Exit);
        state.Entered = sceneObject;
        PointerHandlers.Dispatch(sceneObject, state.Event, PointerEventKind.Enter);
    }

    /// <summary>Returns the topmost object that the pointer can hit at the position of the event, or null.</summary>
    static SceneObject? FindTopmost(PointerEvent e, State state)
    {
        DrawingOrder.OfScreen.FindAt(e.Position, state.Found);
        foreach (var graphic in state.Found)
        {
            if (graphic.GetComponentInParent<UiRaycaster>() is not { Enabled: true } raycaster) continue;
            state.Hits.Clear();
            raycaster.Raycast(e, state.Hits);
            if (state.Hits.Count > 0) return state.Hits[0];
        }
        return null;
    }
}
