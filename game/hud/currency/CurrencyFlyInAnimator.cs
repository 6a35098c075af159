using System.Numerics;

namespace Game;

/// <summary>A single coin that flies to the currency bar and shows the amount that it carries.</summary>
public sealed class CurrencyFlyInAnimator : Component
{
    GUIPositionTweener? _tweener;

    public required CurrencyDisplay AmountDisplay { get; init; }
    public FlyingAmount CarriedAmount { get; set; } = null!;

    /// <summary>The seconds before the coin starts to fly.</summary>
    public float Delay { get; set; }

    /// <summary>The counter to which the coin flies; null for the upper right corner of the screen.</summary>
    public CurrencyOverlayItem? TargetCurrencyOverlayItem { get; set; }

    protected override void OnStarted()
    {
        AmountDisplay.SetCurrency(new CurrencyAmount(CarriedAmount.ID, CarriedAmount.Remaining));
        var counter = TargetCurrencyOverlayItem as DynamicCurrencyOverlayItem;
        if (counter != null) counter.OnChunksAnimationStart();
        _tweener = GUIPositionTweener.Tween(
            Object, GetCurrencyPosition(), duration: 0.75f, scaleIncrease: 2, waitForSecondsAfterReachingDestination: 3)!;
        _tweener.Delay = Delay;
        _tweener.SignalOnDestinationReached.AddListener(() =>
        {
            CarriedAmount.Deliver();
            if (counter != null) counter.OnChunksAnimationComplete();
        });
        _tweener.SignalOnFinished.AddListener(Object.Destroy);
    }

    /// <summary>Updates the target position of the coin, because its counter may still be sliding in.</summary>
    protected override void OnFrame() => _tweener!.TargetPosInScreenSpace = GetCurrencyPosition();

    /// <summary>Delivers the amount to its counter, in case the coin is destroyed before it arrives.</summary>
    protected override void OnDestroyed() => CarriedAmount.Deliver();

    Vector3 GetCurrencyPosition() =>
        TargetCurrencyOverlayItem != null ? TargetCurrencyOverlayItem.Icon.Position : new(Screen.Size / 2, 0);
}
