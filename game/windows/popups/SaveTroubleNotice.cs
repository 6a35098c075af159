namespace Game;

/// <summary>Notifies the player when progress cannot be saved, and when it can be saved again.</summary>
public sealed class SaveTroubleNotice : Component
{
    /// <summary>
    /// The seconds for which saving must fail before the player is notified. Shorter failures are harmless, for example if a virus scanner
    /// or a cloud folder locks a save.
    /// </summary>
    const double SecondsBeforeNotice = 5;

    /// <summary>The seconds after which the player is notified again if saving still fails, because the first notice is easy to miss.</summary>
    const double SecondsBetweenNotices = 300;

    bool _isPlayerWarned;
    double _nextWarning;

    public required InGameNotification Trouble { get; init; }
    public required InGameNotification Recovery { get; init; }

    /// <summary>
    /// Notifies the player regularly while any save file cannot be written, and once when all save files can be written again.
    /// </summary>
    protected override void OnFrame()
    {
        double now = Run.Clock.RealNow;
        bool hasTrouble = ADataStorage.AnyCannotSave;
        if (!hasTrouble) _nextWarning = now + SecondsBeforeNotice;
        if (UnitorGameLoader.IsOnScreen || (hasTrouble ? now < _nextWarning : !_isPlayerWarned)) return;
        _isPlayerWarned = hasTrouble;
        if (hasTrouble) _nextWarning = now + SecondsBetweenNotices;
        UnitorGame.EventAggregator?.Trigger(hasTrouble ? Trouble : Recovery);
    }
}
