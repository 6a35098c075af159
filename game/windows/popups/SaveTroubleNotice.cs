namespace Game;

/// <summary>Notifies the player when progress cannot be saved, and when it can be saved again.</summary>
public sealed class SaveTroubleNotice : Component
{
    /// <summary>
    /// The seconds for which saving must fail before the player is notified. Shorter failures are harmless, for example if a virus scanner
    /// or a cloud folder locks a save.
    /// </summary>
    const double SecondsBeforeNotice = 5;

    bool _isTroubleShown;
    double _changeTime;

    public required InGameNotification Trouble { get; init; }
    public required InGameNotification Recovery { get; init; }

    /// <summary>
    /// Notifies the player if any save file cannot be written for some time, and again when all save files can be written.
    /// </summary>
    protected override void OnFrame()
    {
        double now = Run.Clock.RealNow;
        if (ADataStorage.AnyCannotSave == _isTroubleShown) _changeTime = now;
        if (_changeTime == now || !_isTroubleShown && now - _changeTime <= SecondsBeforeNotice || UnitorGameLoader.IsOnScreen) return;
        _isTroubleShown = !_isTroubleShown;
        UnitorGame.EventAggregator?.Trigger(_isTroubleShown ? Trouble : Recovery);
    }
}
