namespace Engine;

/// <summary>Pauses, resumes and ends the game.</summary>
public sealed partial class Run
{
    /// <summary>
    /// If at least this many seconds lie between two frames, the game assumes that the machine has slept or its clock was set.
    /// </summary>
    const double SleepSeconds = 60;

    const float NormalFrameSeconds = 1 / 60f;

    DateTime _lastFrame;

    public bool IsPaused { get; private set; }

    /// <summary>Whether the game has to end. The code that runs the frames then calls <see cref="ShutDown"/>.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Ends the game after one more frame, as if the player had closed its window.</summary>
    public static void Quit() => Current.IsQuitting = true;

    /// <summary>Runs one frame of the game, unless it is paused.</summary>
    /// <param name="minimised">Whether the window is minimised. This pauses the game after one more frame, unless it may run in the
    /// background.</param>
    public void Step(float seconds, bool minimised)
    {
        Reminders.ShowDue();
        if (PauseForSleep()) seconds = NormalFrameSeconds; // OnPause handles the time of the sleep, so it must not count as a long frame, too
        bool pauses = minimised && !Device.RunsInBackground;
        if (IsPaused && pauses) return;
        if (IsPaused != pauses) SetPaused(pauses);
        Step(seconds);
        _lastFrame = _clock.UtcNow;
    }

    public void SetFocus(bool focused)
    {
        if (!focused) Pointer.Cancel();
        CallHooks(Hooks.Focus, "change of focus", component => component.OnFocus(focused));
    }

    /// <summary>Ends the game: lets it save all changes, and destroys all objects.</summary>
    public void ShutDown()
    {
        PauseForSleep(); // in case the machine has slept since the last frame
        if (!IsPaused) SetPaused(true);
        Routines.StepEndOfFrame();
        CallHooks(Hooks.Quit, "quitting", static component => component.OnQuit());
        Routines.StepEndOfFrame();
        Dispose();
    }

    /// <summary>
    /// Ends the game and leaves the saves as they are. Its objects are not destroyed, because some of them would save their changes.
    /// </summary>
    internal void EndWithoutSaving(string reason)
    {
        Sound.End();
        // If a locked file has interrupted the last save, the next start would complete it with these files.
        SafeFile.DeleteTemporaries(StandardPaths.SaveDataDirectory);
        GameLog.Write($"ended without saving: {reason}");
        Log.Close(Faults);
    }

    void SetPaused(bool paused)
    {
        IsPaused = paused;
        if (paused) Pointer.Cancel();
        GameLog.Write(paused ? "paused" : "resumed");
        CallHooks(Hooks.Pause, "pause", component => component.OnPause(paused));
    }

    /// <summary>
    /// Pauses the game and resumes it at once if the clock has jumped by at least <see cref="SleepSeconds"/> since the last frame, for
    /// example because the machine has slept. While components handle the pause, the game's clock shows the time of the last frame.
    /// </summary>
    /// <returns>True if this call has paused and resumed the game; false if there was no reason to.</returns>
    bool PauseForSleep()
    {
        if (IsPaused || _lastFrame == default || Math.Abs((_clock.UtcNow - _lastFrame).TotalSeconds) < SleepSeconds) return false;
        _clock.FixedUtcNow = _lastFrame;
        SetPaused(true);
        Routines.StepEndOfFrame();
        _clock.FixedUtcNow = null;
        SetPaused(false);
        return true;
    }
}
