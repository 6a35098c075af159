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
    /// <summary>All that moves on an object and below it begins anew in step.</summary>
    public static void ResetAllTimers(this SceneObject place)
    {
        var timers = new List<IResetTimers>();
        place.GetAllDown(timers);
        foreach (var timer in timers) timer.ResetTimers();
    }
}
