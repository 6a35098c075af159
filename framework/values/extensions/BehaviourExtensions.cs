using System.Collections;

namespace Framework;

/// <summary>
/// Methods that call an action after a delay, and shortcuts to methods of the component's object. A delayed action is dropped if the object
/// is deactivated or destroyed during the delay.
/// </summary>
public static class BehaviourExtensions
{
    extension(Component component)
    {
        public T GetOrAddComponent<T>() where T : Component, new() => component.Object.GetOrAddComponent<T>();

        public T GetOrAddComponent<T>(out bool newlyAdded) where T : Component, new() =>
            component.Object.GetOrAddComponent<T>(out newlyAdded);

        public TBase GetOrAddComponent<TConcrete, TBase>() where TConcrete : Component, TBase, new() where TBase : class =>
            component.Object.GetOrAddComponent<TConcrete, TBase>();

        public Component GetOrAddComponent(Type type) => component.Object.GetOrAddComponent(type);

        public List<T> GetTopComponentsInChildren<T>(List<T>? found = null) where T : class =>
            component.Object.GetTopComponentsInChildren(found);
    }

    /// <summary>Calls an action after some seconds of game time.</summary>
    public static Routine InvokeAfterTime(this Component component, Action action, double seconds) =>
        component.InvokeAfter(Wait.Seconds(seconds), action);

    /// <summary>Calls an action after a number of frames, or at once if that is 0.</summary>
    public static Routine InvokeInFrames(this Component component, Action action, int frames) =>
        component.InvokeAfter(frames < 1 ? Wait.Until(static () => true) : new WaitForFrames(frames), action);

    public static Routine InvokeNextFrame(this Component component, Action action) => component.InvokeInFrames(action, 1);

    public static Routine InvokeOnEndOfFrame(this Component component, Action action) => component.InvokeAfter(Wait.EndOfFrame, action);

    /// <summary>Calls an action as soon as a condition is true. The condition is checked once a frame.</summary>
    public static Routine InvokeWhen(this Component component, Func<bool> predicate, Action action) =>
        component.InvokeAfter(Wait.Until(predicate), action);

    /// <summary>Calls an action once, after a wait.</summary>
    /// <param name="component">The component that waits. If its object is deactivated or destroyed during the wait, the action is
    /// dropped.</param>
    /// <param name="wait">What to wait for: anything that a routine can yield.</param>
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
