namespace Engine;

/// <summary>Pausing and the way out of the game.</summary>
public sealed partial class Run
{
    /// <summary>Longer gaps between two frames mean that the machine slept, or that its clock was set.</summary>
    const double SleepSeconds = 60;

    const float UsualFrame = 1 / 60f;

    DateTime _lastFrame;

    public bool IsPaused { get; private set; }

    /// <summary>The game has asked to end; the host then calls <see cref="ShutDown"/>.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Ends the game as its close box does, after this frame.</summary>
    public static void Quit() => Current.IsQuitting = true;

    /// <summary>
    /// One frame as a host runs it. <paramref name="minimised"/> pauses, unless the game runs in the background: the frame in which that
    /// comes runs to its end, afterwards nothing is stepped until the window is back.
    /// </summary>
    public void Step(float seconds, bool minimised)
    {
        Reminders.Look();
        if (WakesUp()) seconds = UsualFrame; // time away is paid by those who hear of the pause, not once more as a long frame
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

    /// <summary>The last passes of the game: everything marked gets saved.</summary>
    public void ShutDown()
    {
        WakesUp(); // the system may end the session before another frame comes
        if (!IsPaused) SetPaused(true);
        Routines.StepEndOfFrame();
        CallHooks(Hooks.Quit, "quitting", static component => component.OnQuit());
        Routines.StepEndOfFrame();
        Dispose();
    }

    void SetPaused(bool paused)
    {
        IsPaused = paused;
        if (paused) Pointer.Cancel();
        GameLog.Write(paused ? "paused" : "resumed");
        CallHooks(Hooks.Pause, "pause", component => component.OnPause(paused));
    }

    /// <summary>A machine that slept counts as paused, from the last frame before it on; so does one whose clock was set back.</summary>
    bool WakesUp()
    {
        if (IsPaused || _lastFrame == default || Math.Abs((_clock.UtcNow - _lastFrame).TotalSeconds) < SleepSeconds) return false;
        _clock.Hold(_lastFrame);
        SetPaused(true);
        Routines.StepEndOfFrame();
        _clock.Hold(null);
        SetPaused(false);
        return true;
    }
}
