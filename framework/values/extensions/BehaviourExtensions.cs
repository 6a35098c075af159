using System.Collections;
using Engine;
using Framework.Core.Singletons;

namespace Framework.Values.Extensions;

/// <summary>Actions for later. They are dropped when the component's object is switched off or destroyed before.</summary>
public static class BehaviourExtensions
{
    /// <summary>Game time.</summary>
    public static Routine InvokeAfterTime(this Component component, Action action, double seconds) =>
        component.InvokeAfter(Wait.Seconds(seconds), action);

    public static Routine InvokeInFrames(this Component component, Action action, int frames) =>
        component.InvokeAfter(new WaitForFrames(frames), action);

    public static Routine InvokeAfter(this Component component, Wait wait, Action action)
    {
        return component.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return wait;
            action();
        }
    }
}
