using System.Collections;

namespace Framework;

/// <summary>Actions for later. They are dropped when the component's object is switched off or destroyed before.</summary>
public static class BehaviourExtensions
{
    /// <summary>Calls after some seconds of game time.</summary>
    public static Routine InvokeAfterTime(this Component component, Action action, double seconds) =>
        component.InvokeAfter(Wait.Seconds(seconds), action);

    /// <summary>At once for no frames.</summary>
    public static Routine InvokeInFrames(this Component component, Action action, int frames) =>
        component.InvokeAfter(frames < 1 ? Wait.Until(static () => true) : new WaitForFrames(frames), action);

    public static Routine InvokeNextFrame(this Component component, Action action) => component.InvokeInFrames(action, 1);

    public static Routine InvokeOnEndOfFrame(this Component component, Action action) => component.InvokeAfter(Wait.EndOfFrame, action);

    /// <summary>Calls as soon as the condition holds, which is asked once a frame.</summary>
    public static Routine InvokeWhen(this Component component, Func<bool> predicate, Action action) =>
        component.InvokeAfter(Wait.Until(predicate), action);

    /// <param name="component">Whose action it is.</param>
    /// <param name="wait">Whatever a routine may yield.</param>
    /// <param name="action">Runs once.</param>
    public static Routine InvokeAfter(this Component component, object wait, Action action)
    {
        ArgumentNullException.ThrowIfNull(action);
        return component.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return wait;
            action();
        }
    }
}
