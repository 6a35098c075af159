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
    /// Calls <see cref="IResetTimers.ResetTimers"/> on all active objects in the whole tree to which the object belongs, to restart their
    /// animations.
    /// </summary>
    public static void ResetAllTimers(this SceneObject sceneObject)
    {
        foreach (var timer in sceneObject.GetComponentsInHierarchy<IResetTimers>()) timer.ResetTimers();
    }

    /// <summary>
    /// Calls <see cref="IResetTimers.ResetTimers"/> on the object and its children, to restart their animations. Inactive objects are left
    /// out.
    /// </summary>
    public static void ResetAllTimersChildren(this SceneObject sceneObject)
    {
        var timers = new List<IResetTimers>();
        sceneObject.GetComponentsWithChildren(timers);
        foreach (var timer in timers) timer.ResetTimers();
    }
}
