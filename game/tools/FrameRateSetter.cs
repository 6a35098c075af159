namespace Game;

/// <summary>A frame rate that outlives the run. What the player set to save power is applied later, and so decides.</summary>
public static class FrameRateSetter
{
    public const string TargetFpsID = "TargetFPS";

    /// <summary>Stands for a rate that was never set.</summary>
    public const int DefaultSaveValue = int.MinValue;

    static readonly PerRun<Signal<int>> Changed = new(static () => new());

    public static Signal<int> OnTargetFpsChanged => Changed.Value;

    public static int GetTargetFps() => Device.FrameRate;

    public static void SetTargetFps(int value)
    {
        Device.FrameRate = value;
        Preferences.Set(TargetFpsID, value);
        OnTargetFpsChanged.Dispatch(GetTargetFps());
    }

    public static int GetDefaultSavedFPSValue() => Preferences.Get(TargetFpsID, DefaultSaveValue);

    /// <summary>Only while no other rate was ever set. It is not kept.</summary>
    public static void SetDefaultFrameRate(int defaultValue)
    {
        if (!Preferences.Has(TargetFpsID)) Device.FrameRate = defaultValue;
    }

    /// <summary>At the start of the game: goes on with the rate that was set last.</summary>
    public static void OnRuntimeMethodLoad()
    {
        if (GetDefaultSavedFPSValue() is > 0 and var saved) Device.FrameRate = saved;
    }

    public static void ClearOnReset() => OnTargetFpsChanged.RemoveAllListeners();
}
