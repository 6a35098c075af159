/*
 * Animates a currency counter from the number now on screen to the new amount, while the very
 * first amount appears at once.
 */
namespace Game.Windows.Hud;

/// <summary>Lets the number roll to each new amount.</summary>
public sealed class CurrencyControllerRotating : CurrencyController
{
    const float Duration = 0.5f;

    double? _displayedAmount;

    public override void SetCurrency(double amount)
    {
        Tweens.Kill(this);
        if (_displayedAmount is not { } start)
        {
            Show(amount);
            return;
        }
        // The last step shows the amount itself, since the interpolated sum could miss it by
        // rounding.
        Tween.To(static () => 0f, share => Show(share == 1 ? amount : start + (amount - start) * share), 1, Duration)
            .By(Eases.OutSine).For(this);
    }

    void Show(double amount)
    {
        // Stored at each step, so an interrupted roll continues from the visible number.
        _displayedAmount = amount;
        base.SetCurrency(amount);
    }
}
