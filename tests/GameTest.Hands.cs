using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>What a player does. The mouse takes the same road as in the window.</summary>
public abstract partial class GameTest
{
    const float FrameSeconds = 1 / 60f;

    /// <summary>Presses and releases in the middle of what is seen of an object.</summary>
    protected void Tap(SceneObject target)
    {
        var point = Reach(target);
        Pointer.Feed(point, isDown: true);
        Frame(seconds: FrameSeconds);
        Pointer.Feed(point, isDown: false);
        Frame(seconds: FrameSeconds);
    }

    protected void Tap(Component target) => Tap(target.Object);

    /// <summary>Presses on one object and lets go over another, which may come into sight on the way.</summary>
    protected void Drag(SceneObject from, SceneObject to, double seconds = 0.3)
    {
        var start = Reach(from);
        Drag(start, () => MiddleOf(to), seconds);
    }

    /// <param name="target">Known once the button is down.</param>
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

    /// <summary>Waits for the hand that helps, and does what it shows.</summary>
    /// <returns>False when it stays away.</returns>
    protected bool FollowHand(double seconds = 2.1)
    {
        const double untilArrived = 1.8;
        HelpHandController? hand = null;
        for (double latest = Run.Clock.UnscaledNow + seconds; hand == null && Run.Clock.UnscaledNow < latest; Advance(0.1))
            hand = SceneObject.FindAll<HelpHandController>().FirstOrDefault(hand => hand.IsRunning);
        if (hand == null) return false;
        var start = Place();
        for (double arrived = Run.Clock.UnscaledNow + untilArrived; Run.Clock.UnscaledNow < arrived; Frame(seconds: FrameSeconds))
            if (!hand.IsRunning) return FollowHand(seconds); // something has come between: it may begin anew with another move
        var end = Place();
        Drag(start, () => end);
        return true;

        Vector2 Place() => hand.Object.GetScreenPlace();
    }

    protected void Press(Key key)
    {
        Keys.Feed(key, isDown: true);
        Keys.Feed(key, isDown: false);
        Frame(2, FrameSeconds);
    }

    /// <summary>Plays on for some seconds.</summary>
    protected void Advance(double seconds) => Frame((int)Math.Round(seconds / FrameSeconds), FrameSeconds);

    /// <summary>Plays on until a state is reached.</summary>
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

    /// <summary>The window is minimised, and restored after a while.</summary>
    protected void MinimiseFor(TimeSpan time)
    {
        Run.Step(FrameSeconds, minimised: true);
        Time.Move(time.TotalSeconds);
        Frame(seconds: FrameSeconds);
    }

    /// <summary>Leaves by the close box.</summary>
    protected void Close() => Run.ShutDown();

    /// <summary>Moves the pointer there, and makes sure that nothing else lies on top.</summary>
    Vector2 Reach(SceneObject target)
    {
        var point = MiddleOf(target);
        Pointer.Feed(point, isDown: false);
        Frame(seconds: FrameSeconds);
        if (!Pointer.IsOver(target)) Assert.Fail($"{target.Path} cannot be reached: {Pointer.Hit?.Path ?? "nothing"} lies on top.");
        return point;
    }

    /// <summary>In screen units. What lies outside of the screen or is cut off by a list does not count.</summary>
    protected static Vector2 MiddleOf(SceneObject target)
    {
        var seen = AreaOf(target).Intersect(new Area(0, 0, Screen.Width, Screen.Height));
        for (var above = target.Parent; above is not null; above = above.Parent)
            if (above.Get<ClipArea>() is { Enabled: true }) seen = seen.Intersect(AreaOf(above));
        if (seen.IsEmpty || !target.ActiveInHierarchy) Assert.Fail($"{target.Path} is not seen.");
        return seen.Centre;
    }

    /// <summary>Also of what is hidden or lies outside.</summary>
    protected static Vector2 PlaceOf(Component thing) => thing.Object.GetScreenPlace();

    protected static Area AreaOf(SceneObject sceneObject) => sceneObject.Area.Bounds(sceneObject.FlatMatrix * Matrix3x2.CreateTranslation(Screen.Size / 2));
}
