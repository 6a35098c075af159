namespace Game;

/// <summary>
/// Sets the frame rate, and stores it for the next start of the game. The stored frame rate only applies until the player's settings are
/// loaded, because they contain a frame rate, too.
/// </summary>
public static class FrameRateSetter
{
    public const string TargetFpsID = "TargetFPS";

    /// <summary>The value that <see cref="GetDefaultSavedFPSValue"/> returns if no frame rate was stored.</summary>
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

    /// <summary>Sets the frame rate without storing it. Does nothing if a frame rate is already stored.</summary>
    public static void SetDefaultFrameRate(int defaultValue)
    {
        if (!Preferences.Has(TargetFpsID)) Device.FrameRate = defaultValue;
    }

    /// <summary>Applies the stored frame rate. To be called when the game starts.</summary>
    public static void OnRuntimeMethodLoad()
    {
        if (GetDefaultSavedFPSValue() is > 0 and var saved) Device.FrameRate = saved;
    }

    public static void ClearOnReset() => OnTargetFpsChanged.RemoveAllListeners();
}
