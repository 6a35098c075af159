namespace Game;

/// <summary>Tells the player that his progress cannot be saved, and when it can be again.</summary>
public sealed class SaveTroubleNotice : Component
{
    /// <summary>A virus scanner or a cloud folder holds a save for some seconds only.</summary>
    const double Patience = 5;

    bool _isTold;
    double _since;

    public required InGameNotification Trouble { get; init; }
    public required InGameNotification Recovery { get; init; }

    /// <summary>Asked here and not told by the storages: some of them may succeed in the same frame in which others fail.</summary>
    protected override void OnFrame()
    {
        double now = Run.Clock.RealNow;
        if (ADataStorage.AnyCannotSave == _isTold) _since = now;
        if (_since == now || !_isTold && now - _since <= Patience || UnitorGameLoader.IsOnScreen) return;
        _isTold = !_isTold;
        UnitorGame.EventAggregator?.Trigger(_isTold ? Trouble : Recovery);
    }
}
