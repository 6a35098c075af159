using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Methods that play the game as a player would, with simulated mouse and keyboard input.</summary>
public abstract partial class GameTest
{
    const float FrameSeconds = 1 / 60f;

    /// <summary>Clicks on the centre of the visible part of an object. Fails if another object covers this point.</summary>
    protected void Tap(SceneObject target)
    {
        var point = HoverOver(target);
        Pointer.Feed(point, isDown: true);
        Frame(seconds: FrameSeconds);
        Pointer.Feed(point, isDown: false);
        Frame(seconds: FrameSeconds);
    }

    protected void Tap(Component target) => Tap(target.Object);

    /// <summary>
    /// Drags the pointer from one object to another. The second object does not have to be visible before the mouse button is pressed.
    /// </summary>
    protected void Drag(SceneObject from, SceneObject to, double seconds = 0.3)
    {
        var start = HoverOver(from);
        Drag(start, () => MiddleOf(to), seconds);
    }

    /// <param name="target">Returns the position at which the drag ends. Called after the mouse button was pressed.</param>
    protected void Drag(Vector2 start, Func<Vector2> target, double seconds = 0.3)
    {
        Pointer.Feed(start, isDown: true);
        Frame(seconds: FrameSeconds);
        var end = target();
        int steps = Math.Max(2, (int)(seconds / FrameSeconds));
        for (int i = 1; i <= steps; i++)
        {
            Pointer.Feed(Vector2.Lerp(start, end, (float)i / steps), isDown: true);
            Frame(seconds: FrameSeconds);
        }
        Pointer.Feed(end, isDown: false);
        Frame(seconds: FrameSeconds);
    }

    /// <summary>Waits until an animated hand shows the player a move, and then drags the mouse in the same way.</summary>
    /// <returns>False if no animated hand has appeared within the given seconds.</returns>
    protected bool FollowHand(double seconds = 2.1)
    {
        const double untilArrived = 1.8;
        HelpHandController? hand = null;
        for (double latest = Run.Clock.UnscaledNow + seconds; hand == null && Run.Clock.UnscaledNow < latest; Advance(0.1))
            hand = SceneObject.FindAll<HelpHandController>().FirstOrDefault(hand => hand.IsRunning);
        if (hand == null) return false;
        var start = GetPosition();
        for (double arrived = Run.Clock.UnscaledNow + untilArrived; Run.Clock.UnscaledNow < arrived; Frame(seconds: FrameSeconds))
            if (!hand.IsRunning) return FollowHand(seconds); // the hint was interrupted; the hand may appear again and show another move
        var end = GetPosition();
        Drag(start, () => end);
        return true;

        Vector2 GetPosition() => hand.Object.GetScreenPlace();
    }

    protected void Press(Key key)
    {
        Keys.Feed(key, isDown: true);
        Keys.Feed(key, isDown: false);
        Frame(2, FrameSeconds);
    }

    /// <summary>Runs the game for this many seconds.</summary>
    protected void Advance(double seconds) => Frame((int)Math.Round(seconds / FrameSeconds), FrameSeconds);

    /// <summary>Runs the game until a condition is true. Fails if that takes more than the given seconds.</summary>
    protected void Until(Func<bool> condition, double seconds = 10, [CallerArgumentExpression(nameof(condition))] string wanted = "")
    {
        double end = Run.Clock.UnscaledNow + seconds;
        while (!condition())
        {
            if (Run.Clock.UnscaledNow >= end)
            {
                string last = string.Join(Environment.NewLine, GameLog.LastLines.TakeLast(10));
                Assert.Fail(string.Create(CultureInfo.InvariantCulture, $"Not within {seconds} s: {wanted}{Environment.NewLine}{last}"));
            }
            Frame(seconds: FrameSeconds);
        }
    }

    /// <summary>Minimises the game's window for this time, and then restores it.</summary>
    protected void MinimiseFor(TimeSpan time)
    {
        Run.Step(FrameSeconds, minimised: true);
        Time.Move(time.TotalSeconds);
        Frame(seconds: FrameSeconds);
    }

    /// <summary>Ends the game as if the player had closed its window.</summary>
    protected void Close() => Run.ShutDown();

    /// <summary>
    /// Moves the pointer to the centre of an object's visible part, and returns this position. Fails if another object covers it.
    /// </summary>
    Vector2 HoverOver(SceneObject target)
    {
        var point = MiddleOf(target);
        Pointer.Feed(point, isDown: false);
        Frame(seconds: FrameSeconds);
        if (!Pointer.IsOver(target)) Assert.Fail($"{target.Path} cannot be reached: {Pointer.Hit?.Path ?? "nothing"} lies on top.");
        return point;
    }

    /// <summary>
    /// Returns the centre of the visible part of an object on the screen. Parts that a list cuts off are not visible. Fails if no part is
    /// visible.
    /// </summary>
    protected static Vector2 MiddleOf(SceneObject target)
    {
        var seen = AreaOf(target).Intersect(new Area(0, 0, Screen.Width, Screen.Height));
        for (var above = target.Parent; above is not null; above = above.Parent)
            if (above.Get<ClipArea>() is { Enabled: true }) seen = seen.Intersect(AreaOf(above));
        if (seen.IsEmpty || !target.ActiveInHierarchy) Assert.Fail($"{target.Path} is not seen.");
        return seen.Centre;
    }

    /// <summary>
    /// Returns the position of a component's object on the screen, even if the object is hidden or outside of the screen.
    /// </summary>
    protected static Vector2 PlaceOf(Component thing) => thing.Object.GetScreenPlace();

    /// <summary>Returns the opacity that an object gets from all canvas groups on it and its parents, from 0 to 1.</summary>
    protected static float OpacityOf(SceneObject target)
    {
        float opacity = 1;
        for (SceneObject? above = target; above is not null; above = above.Parent) opacity *= above.Get<CanvasGroup>()?.Alpha ?? 1;
        return opacity;
    }

    protected static Area AreaOf(SceneObject sceneObject) => sceneObject.Area.Bounds(sceneObject.FlatMatrix * Matrix3x2.CreateTranslation(Screen.Size / 2));
}
