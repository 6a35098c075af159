using System.Collections;

namespace Game;

/// <summary>A quest to multiply offline earnings with a video or in a tutorial. Multiplying them for diamonds does not count.</summary>
public sealed class QuestMultiplyOfflineEarningsDefinition : AEventBasedQuestDefinition<EventOfflineEarningsClaimed>
{
    protected override void OnEventTriggered(EventOfflineEarningsClaimed e)
    {
        if (e.AdWatched != false) base.OnEventTriggered(e);
    }
}

public sealed class QuestNitroDefinition : AEventBasedQuestDefinition<EventNitroActivated>
{
    public override bool HasRedirect => true;

    public override bool IsViable() => !GameMode.Current!.EarningArea.DoubleSpeed.IsNitroActive;

    public override void Redirect() => GameMode.Current!.EarningArea.OpenSpeedUpWindow();
}

/// <summary>A quest that counts the seconds of turbo. They also count while the game is minimised or another game mode is played.</summary>
public sealed class QuestUseTurboDefinition : AQuestDefinition
{
    Routine? _ticker;
    float _timeBuffer;
    DateTime? _pauseTime;
    double _turboTimeRemainingAtPause;

    public override bool HasRedirect => true;

    static SpeedMultiplier Turbo => GameMode.Current!.EarningArea.DoubleSpeed;

    public override void Redirect() => GameMode.Current!.EarningArea.OpenSpeedUpWindow();

    /// <summary>Discards turbo time from before the player got this quest.</summary>
    public override void OnActivated() => _timeBuffer = 0;

    protected override void InitializeInternal()
    {
        var game = UnitorGame.Instance!;
        _ticker = game.StartRoutine(Tick());
        Subscribe(game.SignalOnApplicationPause, OnApplicationPause);
        Resume();
    }

    protected override void TerminateInternal()
    {
        _ticker?.Stop();
        Pause();
    }

    IEnumerator Tick()
    {
        while (true)
        {
            if (Turbo.IsActive) _timeBuffer += Run.Clock.Delta;
            for (; _timeBuffer >= 1; _timeBuffer--) IncrementSignal.Dispatch();
            yield return null;
        }
    }

    void OnApplicationPause(bool paused)
    {
        if (paused) Pause();
        else Resume();
    }

    void Pause()
    {
        _pauseTime = TimerManager.Instance?.Tm.GetCurrentDateTime();
        _turboTimeRemainingAtPause = Turbo.IsActive ? Turbo.GetRemainingTimeInSeconds() : 0;
    }

    void Resume()
    {
        if (_pauseTime is { } start && TimerManager.Instance?.Tm is { } timers)
            _timeBuffer += (float)Math.Clamp((timers.GetCurrentDateTime() - start).TotalSeconds, 0, _turboTimeRemainingAtPause);
        _pauseTime = null;
    }
}
