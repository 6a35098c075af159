namespace Game;

/// <summary>Counts the free spins.</summary>
public sealed class LuckyWheelAlertHint : AAlertHint
{
    public override int GetNumAlerts() => (int)LuckyWheel.AdsPerDay.CurrentValue;

    protected override void OnShow() => Subscribe(LuckyWheel.AdsPerDay.SignalOnValueChanged, RefreshSignal.Dispatch);
}
