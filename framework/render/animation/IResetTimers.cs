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
    public static void ResetAllTimers(this SceneObject place)
    {
        foreach (var timer in place.GetComponentsInHierarchy<IResetTimers>()) timer.ResetTimers();
    }

    /// <summary>Only what moves on the object itself and below it.</summary>
    public static void ResetAllTimersChildren(this SceneObject place)
    {
        var timers = new List<IResetTimers>();
        place.GetAllDown(timers);
        foreach (var timer in timers) timer.ResetTimers();
    }
}
