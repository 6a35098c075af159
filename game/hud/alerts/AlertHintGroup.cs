namespace Game;

/// <summary>
/// Decides which of several features is shown as the new one, and which one the player is reminded of. The hints below it join by
/// themselves.
/// </summary>
public sealed class AlertHintGroup : AViewBehaviour
{
    readonly List<AAlertHint> _hints = [];

    /// <summary>Who has not been there for longer is reminded.</summary>
    public TimeSpan ThresholdUnvisitedTimeToRecommend { get; init; } = TimeSpan.FromHours(12);

    /// <summary>Where the features stand, if they are not always in sight. Who opens it has seen their badges.</summary>
    public Flyout? Flyout { get; init; }

    /// <summary>For all of them together, on the button of the <see cref="Flyout"/>.</summary>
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

    /// <summary>Out of sight it would only take the place of badges that can be seen.</summary>
    void DisplayHintNumber(bool isNew, int number) => Badges?.Show(IsVisible && isNew, IsVisible ? number : 0);

    /// <summary>Of those that the player has not visited for long, the one that he knows best.</summary>
    public AAlertHint? TryRecommendAlert()
    {
        var before = Run.Clock.UtcNow - ThresholdUnvisitedTimeToRecommend;
        AAlertHint? found = null;
        foreach (var hint in _hints)
            if (hint.Object.Active && hint.LastVisitTime < before && !(found?.LastVisitTime >= hint.LastVisitTime)) found = hint;
        return found;
    }
}
