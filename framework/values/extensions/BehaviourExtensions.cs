using System.Collections;

namespace Framework;

/// <summary>
/// What a component asks of its own object, and actions for later. Those are dropped when the object is switched off or destroyed before.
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
