using System.Numerics;

namespace Game;

/// <summary>One coin with its amount on it, on the way to the currency bar.</summary>
public sealed class CurrencyFlyInAnimator : Component
{
    GUIPositionTweener? _tweener;

    public required CurrencyDisplay AmountDisplay { get; init; }
    public FlyingAmount CarriedAmount { get; set; } = null!;

    /// <summary>Before it starts, in seconds.</summary>
    public float Delay { get; set; }

    /// <summary>Without one it makes for the upper right corner of the screen.</summary>
    public CurrencyOverlayItem? TargetCurrencyOverlayItem { get; set; }

    protected override void OnStarted()
    {
        AmountDisplay.SetCurrency(new CurrencyAmount(CarriedAmount.ID, CarriedAmount.Remaining));
        var counter = TargetCurrencyOverlayItem as DynamicCurrencyOverlayItem;
        if (counter != null) counter.OnChunksAnimationStart();
        _tweener = Object.Add(new GUIPositionTweener
        {
            Duration = 0.75f,
            Delay = Delay,
            ScaleIncrease = 2,
            WaitForSecondsAfterReachingDestination = 3,
            TargetPosInScreenSpace = GetCurrencyPosition(),
        });
        _tweener.SignalOnDestinationReached.AddListener(() =>
        {
            CarriedAmount.Deliver();
            if (counter != null) counter.OnChunksAnimationComplete();
        });
        _tweener.SignalOnFinished.AddListener(Object.Destroy);
    }

    /// <summary>The counter may still slide in.</summary>
    protected override void OnFrame() => _tweener!.TargetPosInScreenSpace = GetCurrencyPosition();

    /// <summary>Nothing is lost on the way.</summary>
    protected override void OnDestroyed() => CarriedAmount.Deliver();

    Vector3 GetCurrencyPosition() =>
        TargetCurrencyOverlayItem != null ? TargetCurrencyOverlayItem.Icon.Position : new(Screen.Size / 2, 0);
}
