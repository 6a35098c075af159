namespace Game;

/// <summary>
/// Decides which one of several features is marked as new, and which one is recommended to the player. The <see cref="AAlertHint"/>
/// components on child objects join the group by themselves.
/// </summary>
public sealed class AlertHintGroup : AViewBehaviour
{
    readonly List<AAlertHint> _hints = [];

    /// <summary>A feature is recommended only if the player has not visited it for at least this time.</summary>
    public TimeSpan ThresholdUnvisitedTimeToRecommend { get; init; } = TimeSpan.FromHours(12);

    /// <summary>
    /// The panel with the buttons of the features, or null if they are always visible. When the player opens it, all alerts count as seen.
    /// </summary>
    public Flyout? Flyout { get; init; }

    /// <summary>
    /// The badges on the button of the <see cref="Flyout"/>: whether any feature is new, and how many features have unseen alerts. Null for
    /// no badges.
    /// </summary>
    public AlertBadges? Badges { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitDiscovered);
        Subscribe(GameMode.OnGameModeChanged, UpdateState);
        Flyout.OrNull()?.SignalOpened.AddListener(OnRolloutOpened);
    }

    internal void Join(AAlertHint hint)
    {
        _hints.Add(hint);
        hint.RefreshSignal.AddListener(UpdateState);
        UpdateState();
    }

    internal void Leave(AAlertHint hint)
    {
        _hints.Remove(hint);
        hint.RefreshSignal.RemoveListener(UpdateState);
    }

    protected override void OnShow() => UpdateState();

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e) => UpdateState();

    void OnRolloutOpened()
    {
        foreach (var hint in _hints) hint.OnRolloutOpened();
        UpdateState();
    }

    public void UpdateState()
    {
        int unseen = 0;
        AAlertHint? newest = null;
        foreach (var hint in _hints)
        {
            if (!hint.Object.Active) continue;
            hint.UpdateState();
            var state = hint.EvaluateState();
            if (state == FeatureAlertState.ActiveUnseen) unseen++;
            else if (state == FeatureAlertState.New && (newest == null || hint.SortingPriority < newest.SortingPriority)) newest = hint;
        }
        var recommended = newest ?? TryRecommendAlert();
        foreach (var hint in _hints) hint.SetVisualState(hint == newest, hint == recommended);
        DisplayHintNumber(newest != null, unseen);
    }

    /// <summary>
    /// Updates the badges on the button of the <see cref="Flyout"/>. While this component is hidden, the badges are inactive, because
    /// invisible badges could suppress less important hints.
    /// </summary>
    void DisplayHintNumber(bool isNew, int number) => Badges?.Show(IsVisible && isNew, IsVisible ? number : 0);

    /// <summary>
    /// Returns the feature to recommend: among the features that the player has not visited for at least
    /// <see cref="ThresholdUnvisitedTimeToRecommend"/>, the one with the latest visit. Null if there is none.
    /// </summary>
    public AAlertHint? TryRecommendAlert()
    {
        var before = Run.Clock.UtcNow - ThresholdUnvisitedTimeToRecommend;
        AAlertHint? found = null;
        foreach (var hint in _hints)
            if (hint.Object.Active && hint.LastVisitTime < before && !(found?.LastVisitTime >= hint.LastVisitTime)) found = hint;
        return found;
    }
}
