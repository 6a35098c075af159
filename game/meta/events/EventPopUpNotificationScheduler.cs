using System.Globalization;

namespace Game;

/// <summary>Tells who is in an event that it will close soon.</summary>
public sealed class EventPopUpNotificationScheduler : Component
{
    /// <summary>In seconds. Who enters with less than that is told at once.</summary>
    const double Soon = 7200;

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
        if (CountPassed(_lastSecondsRemaining) < CountPassed(secondsRemaining)) ShowTimeRemainingNotification();
        _lastSecondsRemaining = secondsRemaining;
    }

    int CountPassed(double secondsRemaining)
    {
        int passed = 0;
        for (int i = 0; i < NotifyAtMinutesRemaining.Count; i++)
            if (secondsRemaining <= 60 * NotifyAtMinutesRemaining[i]) passed++;
        return passed;
    }

    void OnGameModeTransition(EventGameModeTransition e)
    {
        if (e.Finished && EventManager.Instance!.GetSecondsRemaining() <= Soon) ShowTimeRemainingNotification();
    }

    public void ShowTimeRemainingNotification() =>
        UnitorGame.WindowExt?.PopUpNotifications?.EnqueueNotification(new EventTimeRemainingNotification(EventEndsInMinutesTerm));
}

/// <summary>Makes sense only in the event that it is about.</summary>
public sealed class EventTimeRemainingNotification(string messageTerm) : APopUpNotification
{
    /// <summary>Whoever asks for the time may end the event by that, so this comes first.</summary>
    public override bool IsStillValid =>
        GetMinutesRemaining() >= 0 && EventManager.Instance!.CurrentEvent is { } current && GameMode.CurrentIfReady?.Definition == current.GameModeDefinition;

    /// <summary>One that has hardly begun counts.</summary>
    public static int GetMinutesRemaining() => (int)Math.Floor((EventManager.Instance!.GetSecondsRemaining() + 15) / 60);

    public override void ApplyTo(Localize message, TermParameters parameters)
    {
        parameters.Set("PARAM1", GetMinutesRemaining().ToString(CultureInfo.InvariantCulture));
        parameters.Set("PARAM2", EventManager.Instance!.CurrentEvent!.ButtonSkin.NameTerm, translates: true);
        parameters.Enabled = true;
        message.Term = messageTerm;
    }
}
