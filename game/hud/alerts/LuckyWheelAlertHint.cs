namespace Game;

/// <summary>Counts the free spins.</summary>
public sealed class LuckyWheelAlertHint : AAlertHint
{
    public override int GetNumAlerts() => (int)LuckyWheel.AdsPerDay.CurrentValue;

    protected override void OnShow() => LuckyWheel.AdsPerDay.SignalOnValueChanged.AddListener(RefreshSignal.Dispatch);

    protected override void OnHide() => LuckyWheel.AdsPerDay.SignalOnValueChanged.RemoveListener(RefreshSignal.Dispatch);
}
