namespace Game;

/// <summary>Moves while the player has free spins.</summary>
public sealed class LuckyWheelButton : AViewBehaviour
{
    public required Animator HighlightAnimator { get; init; }

    protected override void OnShow()
    {
        Hear(LuckyWheel.AdsPerDay.SignalOnValueChanged, OnLimitChanged);
        OnLimitChanged();
    }

    void OnLimitChanged() => HighlightAnimator.Enabled = LuckyWheel.AdsPerDay.CurrentValue > 0;
}
