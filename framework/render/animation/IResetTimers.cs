namespace Framework;

/// <summary>Implemented by components that are animated by a <see cref="TimeControler"/>.</summary>
[OnComponents]
public interface IResetTimers
{
    /// <summary>
    /// Restarts the animation if the component is active. A <see cref="TransformAnimatorUltimate"/> restarts it only if its play mode
    /// allows that.
    /// </summary>
    void ResetTimers();
}

public static class ResetTimersExtension
{
    /// <summary>
    /// Restarts the animations on all active objects in the whole tree to which the object belongs, so that they run synchronously.
    /// </summary>
    public static void ResetAllTimers(this SceneObject sceneObject)
    {
        foreach (var timer in sceneObject.GetComponentsInHierarchy<IResetTimers>()) timer.ResetTimers();
    }

    /// <summary>Restarts the animations on the object and its children, except those on inactive objects.</summary>
    public static void ResetAllTimersChildren(this SceneObject sceneObject)
    {
        var timers = new List<IResetTimers>();
        sceneObject.GetComponentsWithChildren(timers);
        foreach (var timer in timers) timer.ResetTimers();
    }
}
