using System.Globalization;

namespace Game;

/// <summary>Notifies a player who is in an event that the event will end soon.</summary>
public sealed class EventPopUpNotificationScheduler : Component
{
    /// <summary>If a player enters an event with at most this many seconds left, a notification shows the remaining time at once.</summary>
    const double MaxSecondsForNoticeOnEntry = 7200;

    double _lastSecondsRemaining;

    public required ITimerController EventTimer { get; init; }
    public required string EventEndsInMinutesTerm { get; init; }
    public IReadOnlyList<int> NotifyAtMinutesRemaining { get; init; } = [30, 15, 10, 5, 1];

    protected override void OnStarted()
    {
        EventTimer.SignalOnTimeChange.AddListener(OnTimeChanged);
        Subscribe(Event.Of<EventGameModeTransition>(), OnGameModeTransition);
    }

    void OnTimeChanged(double secondsRemaining)
    {
        if (CountPassedThresholds(_lastSecondsRemaining) < CountPassedThresholds(secondsRemaining)) ShowTimeRemainingNotification();
        _lastSecondsRemaining = secondsRemaining;
    }

    int CountPassedThresholds(double secondsRemaining)
    {
        int passed = 0;
        for (int i = 0; i < NotifyAtMinutesRemaining.Count; i++)
            if (secondsRemaining <= 60 * NotifyAtMinutesRemaining[i]) passed++;
        return passed;
    }

    void OnGameModeTransition(EventGameModeTransition e)
    {
        if (e.Finished && EventManager.Instance!.GetSecondsRemaining() <= MaxSecondsForNoticeOnEntry) ShowTimeRemainingNotification();
    }

    public void ShowTimeRemainingNotification() =>
        UnitorGame.WindowExt?.PopUpNotifications?.EnqueueNotification(new EventTimeRemainingNotification(EventEndsInMinutesTerm));
}

/// <summary>A notification of how many minutes are left of the event. It is shown only while the player is in the event.</summary>
public sealed class EventTimeRemainingNotification(string messageTerm) : APopUpNotification
{
    /// <summary>
    /// Whether the event is still open and the player is in it. The remaining time is read first, because that can end the event.
    /// </summary>
    public override bool IsStillValid =>
        GetMinutesRemaining() >= 0 && EventManager.Instance!.CurrentEvent is { } current && GameMode.CurrentIfReady?.Definition == current.GameModeDefinition;

    /// <summary>
    /// Returns the minutes until the event ends, rounded up if at least 45 seconds of a minute are left, otherwise rounded down.
    /// </summary>
    public static int GetMinutesRemaining() => (int)Math.Floor((EventManager.Instance!.GetSecondsRemaining() + 15) / 60);

    public override void ApplyTo(Localize message, TermParameters parameters)
    {
        parameters.Set("PARAM1", GetMinutesRemaining().ToString(CultureInfo.InvariantCulture));
        parameters.Set("PARAM2", EventManager.Instance!.CurrentEvent!.ButtonSkin.NameTerm, translates: true);
        parameters.Enabled = true;
        message.Term = messageTerm;
    }
}
