namespace Game;

/// <summary>Shows pop-ups for rewards that the player receives, one after another.</summary>
public sealed class NotificationQueueManager : Component
{
    sealed class State
    {
        public readonly Signal<bool> SuppressedStateChanged = new();
        public int Suppressions;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public required IReadOnlyList<INotificationDisplay> NotificationDisplays { get; init; }

    /// <summary>Whether the pop-up of a reward is open or waits for its turn.</summary>
    public static bool DisplayingNotification => AGame.Service<ISequencer>()?.ContainsTrackSequence(SequencerTracks.RewardPopUps) == true;

    public static bool IsSuppressed => ThisRun.Value.Suppressions > 0;
    public static Signal<bool> SignalOnSuppressedStateChanged => ThisRun.Value.SuppressedStateChanged;

    /// <summary>
    /// Pauses all reward pop-ups, even an open one, until each caller has called <see cref="ResumeSuppression"/>. To be called by windows
    /// with an animation that has to end before the reward is shown.
    /// </summary>
    public static void Suppress()
    {
        if (++ThisRun.Value.Suppressions == 1) SignalOnSuppressedStateChanged.Dispatch(true);
    }

    public static void ResumeSuppression()
    {
        var state = ThisRun.Value;
        state.Suppressions = Math.Max(0, state.Suppressions - 1);
        if (state.Suppressions == 0) SignalOnSuppressedStateChanged.Dispatch(false);
    }

    protected override void OnCreated()
    {
        foreach (var display in NotificationDisplays) display.RegisterHandler(Enqueue);
    }

    protected override void OnDestroyed()
    {
        foreach (var display in NotificationDisplays) display.UnregisterAllHandlers();
    }

    static void Enqueue(INotificationDisplay display, AEventRewardReceived reward) =>
        AGame.Service<ISequencer>()?.Append(new RewardNotificationSequenceAction(display, reward), SequencerTracks.RewardPopUps);
}
