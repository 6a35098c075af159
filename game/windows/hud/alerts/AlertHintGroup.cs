using Framework.Values.Lists;
using Game.Model.Events;
using Game.Model.Modes;
using Game.Model.Root;

namespace Game.Windows.Hud.Alerts;

/// <summary>
/// Decides which of several features is shown as the new one, and which one the player is reminded of. The hints below it join by
/// themselves.
/// </summary>
public sealed class AlertHintGroup : AViewBehaviour
{
    readonly List<AAlertHint> _hints = [];

    /// <summary>Who has not been there for longer is reminded.</summary>
    public TimeSpan ThresholdUnvisitedTimeToRecommend { private get; init; } = TimeSpan.FromHours(12);

    protected override void OnCreated()
    {
        base.OnCreated();
        UnitorGame.EventAggregator?.Register<EventNewUnitLevelDiscovered>(OnNewUnitDiscovered);
        GameMode.OnGameModeChanged.AddListener(UpdateState);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        UnitorGame.EventAggregator?.Unregister<EventNewUnitLevelDiscovered>(OnNewUnitDiscovered);
        GameMode.OnGameModeChanged.RemoveListener(UpdateState);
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

    void UpdateState()
    {
        using var news = TempPriorityList<AAlertHint>.GetList();
        foreach (var hint in _hints)
        {
            if (!hint.Object.Active) continue;
            hint.UpdateState();
            if (hint.EvaluateState() == FeatureAlertState.New) news.Add(hint);
        }
        var newest = news.Count > 0 ? news[0] : null;
        var recommended = newest ?? FindUnvisited();
        foreach (var hint in _hints) hint.SetVisualState(hint == newest, hint == recommended);
    }

    /// <summary>Of those that the player has not visited for long, the one that he knows best.</summary>
    AAlertHint? FindUnvisited()
    {
        var before = Run.Clock.UtcNow - ThresholdUnvisitedTimeToRecommend;
        AAlertHint? found = null;
        foreach (var hint in _hints)
            if (hint.Object.Active && hint.LastVisitTime < before && !(found?.LastVisitTime >= hint.LastVisitTime)) found = hint;
        return found;
    }
}
