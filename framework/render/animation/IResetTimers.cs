namespace Framework;

/// <summary>Something that moves by a <see cref="TimeControler"/>.</summary>
[OnComponents]
public interface IResetTimers
{
    /// <summary>Begins anew, if it is seen.</summary>
    void ResetTimers();
}

public static class ResetTimersExtension
{
    /// <summary>All that moves in the tree of an object begins anew in step, from the topmost one on.</summary>
    public static void ResetAllTimers(this SceneObject sceneObject)
    {
        foreach (var timer in sceneObject.GetComponentsInHierarchy<IResetTimers>()) timer.ResetTimers();
    }

    /// <summary>Only what moves on the object itself and below it.</summary>
    public static void ResetAllTimersChildren(this SceneObject sceneObject)
    {
        var timers = new List<IResetTimers>();
        sceneObject.GetComponentsWithChildren(timers);
        foreach (var timer in timers) timer.ResetTimers();
    }
}
