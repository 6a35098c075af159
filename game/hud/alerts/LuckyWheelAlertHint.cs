namespace Game;

/// <summary>The badges on the button of the lucky wheel. They show how often the player can spin the wheel for a video.</summary>
public sealed class LuckyWheelAlertHint : AAlertHint
{
    public override int GetNumAlerts() => (int)LuckyWheel.AdsPerDay.CurrentValue;

    protected override void OnShow() => Subscribe(LuckyWheel.AdsPerDay.SignalOnValueChanged, RefreshSignal.Dispatch);
}
