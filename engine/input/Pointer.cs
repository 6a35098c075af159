using System.Numerics;

namespace Engine;

/// <summary>
/// The mouse or finger. An event goes to the nearest object at or above the topmost hit that handles its kind. Up and drags reach
/// the object of the press wherever the pointer is.
/// </summary>
public static class Pointer
{
    /// <summary>The second press of a double click follows this soon, in seconds, and this near.</summary>
    const double DoubleClickSeconds = 0.4;
    const float DoubleClickReach = 24;

    sealed class State
    {
        /// <summary>Until the hand first moves.</summary>
        static readonly (Vector2, bool) Nowhere = (new(-1), false);

        /// <summary>One frame takes one change of the button: a click that is over before the frame begins keeps its two halves.</summary>
        public readonly Queue<(Vector2 Position, bool IsDown)> Changes = [];
        public (Vector2 Position, bool IsDown) Latest = Nowhere, Now = Nowhere;
        public float Wheel;

        public bool WentDown;
        public float DragThreshold = 5;
        public PointerEvent Event = new();
        public Press? Press;
        public (Vector2 Position, double Time) Began, Uncovered = (default, double.NegativeInfinity);
        public Button? Answered;
        public SceneObject? Hit, Entered;
        public readonly List<Graphic> Found = [];
        public readonly List<SceneObject> Hits = [];
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>In units of the screen, from its lower left corner.</summary>
    public static Vector2 Position => ThisRun.Value.Now.Position;
    public static bool IsDown => ThisRun.Value.Now.IsDown;

    /// <summary>True for the frame of a press, whatever lies under it.</summary>
    public static bool WentDown => ThisRun.Value.WentDown;

    /// <summary>Whether the object, or something in it, is what the pointer meets.</summary>
    public static bool IsOver(SceneObject sceneObject) => IsIn(sceneObject, ThisRun.Value.Hit);

    /// <summary>Whether the object, or something in it, is what the pointer would meet at that position.</summary>
    public static bool Reaches(SceneObject sceneObject, Vector2 position) => IsIn(sceneObject, FindTopmost(new() { Position = position }, ThisRun.Value));

    static bool IsIn(SceneObject sceneObject, SceneObject? hit)
    {
        for (; hit is not null; hit = hit.Parent)
            if (ReferenceEquals(hit, sceneObject)) return true;
        return false;
    }

    /// <summary>What the pointer meets.</summary>
    public static SceneObject? Hit => ThisRun.Value.Hit;

    /// <summary>How far the pointer moves before a press becomes a drag.</summary>
    public static float DragThreshold
    {
        get => ThisRun.Value.DragThreshold;
        set => ThisRun.Value.DragThreshold = value;
    }

    /// <summary>For hosts, after every look at the devices.</summary>
    /// <param name="wheel">Notches since the last call, away from the player is up.</param>
    public static void Feed(Vector2 position, bool isDown, float wheel = 0)
    {
        var state = ThisRun.Value;
        // A hand that lets go and moves on between two looks has let go where it was, and has dragged nothing.
        if (isDown != state.Latest.IsDown) state.Changes.Enqueue((isDown ? position : state.Latest.Position, isDown));
        state.Latest = (position, isDown);
        state.Wheel += wheel;
    }

    /// <summary>Ends the press that is on: up and end of the drag, used, without a click.</summary>
    public static void Cancel()
    {
        var state = ThisRun.Value;
        var press = state.Press;
        state.Press = null;
        press?.Cancel();
    }

    /// <summary>
    /// For whatever covers the game and goes at a click: windows, celebrations, banners. Who clicks twice by habit then does not press
    /// what lay below. Also for what stays and is dear: he then pays once.
    /// </summary>
    public static void AbsorbDoubleClick()
    {
        var state = ThisRun.Value;
        if (state.Began.Time > state.Uncovered.Time) state.Uncovered = state.Began; // a hasty click may still be awaited
    }

    /// <summary>For what makes room for something else by itself: a click that comes at once was still meant for it.</summary>
    public static void AbsorbHastyClick(SceneObject going)
    {
        if (IsOver(going)) ThisRun.Value.Uncovered = (Position, Run.Clock.UnscaledNow);
    }

    /// <summary>
    /// Ignores the clicks of the next moment at a position, and one that has already begun there, because they were meant for what was there
    /// before. Clicks elsewhere count.
    /// </summary>
    public static void AbsorbClicksAt(Vector2 position)
    {
        var state = ThisRun.Value;
        if (IsNear(state.Event.PressPosition, position)) Cancel();
        state.Uncovered = (position, Run.Clock.UnscaledNow);
    }

    static bool IsNear(Vector2 click, Vector2 other) => Vector2.Distance(click, other) <= DoubleClickReach;

    /// <summary>This button takes the click. If it goes with that, the rest of a double click is not for what comes in its place.</summary>
    internal static void Answer(Button button) => ThisRun.Value.Answered = button;

    /// <summary>Delivers to exactly that object.</summary>
    public static void Send(SceneObject? target, PointerEvent e, PointerEventKind kind) => PointerHandlers.Dispatch(target, e, kind);

    internal static void Step()
    {
        var state = ThisRun.Value;
        var before = state.Now;
        state.Now = state.Changes.TryDequeue(out var change) ? change : state.Latest;
        state.WentDown = state.Now.IsDown && !before.IsDown;

        if (state.WentDown) state.Event = new() { PressPosition = state.Now.Position };
        var e = state.Event;
        (e.Position, e.Movement, e.Used) = (state.Now.Position, state.Now.Position - before.Position, false);
        (e.Wheel, state.Wheel) = (state.Wheel, 0);
        var hit = state.Hit = FindTopmost(e, state);
        e.Hovered.Clear();
        for (var sceneObject = hit; sceneObject is not null; sceneObject = sceneObject.Parent) e.Hovered.Add(sceneObject);

        Enter(PointerHandlers.Find(hit, PointerEventKind.Enter), state);
        if (e.Wheel != 0 && state.Press is null) Send(PointerHandlers.Find(hit, PointerEventKind.Wheel), e, PointerEventKind.Wheel);
        if (state.WentDown)
        {
            if (IsSecondOfDoubleClick(state)) return;
            (state.Began, state.Answered) = ((e.Position, Run.Clock.UnscaledNow), null);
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

    static bool IsSecondOfDoubleClick(State state)
    {
        if (state.Answered is { IsActiveAndEnabled: false }) AbsorbDoubleClick();
        var (position, time) = state.Uncovered;
        return Run.Clock.UnscaledNow - time <= DoubleClickSeconds && IsNear(state.Now.Position, position);
    }

    static void Enter(SceneObject? sceneObject, State state)
    {
        if (ReferenceEquals(sceneObject, state.Entered)) return;
        PointerHandlers.Dispatch(state.Entered, state.Event, PointerEventKind.Exit);
        state.Entered = sceneObject;
        PointerHandlers.Dispatch(sceneObject, state.Event, PointerEventKind.Enter);
    }

    /// <summary>The object in front that some raycaster lets catch the pointer.</summary>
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
