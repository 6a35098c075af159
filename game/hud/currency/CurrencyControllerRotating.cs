namespace Game;

/// <summary>A currency counter whose number rolls to each new amount of the same currency.</summary>
public sealed class CurrencyControllerRotating : CurrencyController
{
    const float Duration = 0.5f;

    double? _displayedAmount;
    CurrencyID _displayedCurrency;

    public override void SetCurrency(double amount)
    {
        Tweens.Kill(this);
        if (_displayedAmount is not { } start || _displayedCurrency != CurrentCurrencyID)
        {
            Show(amount);
            return;
        }
        Tween.To(static () => 0f, fraction => Roll(fraction == 1 ? amount : start + (amount - start) * fraction), 1, Duration)
            .WithEase(Eases.OutSine).WithTarget(this);
    }

    /// <summary>
    /// Shows an amount while the counter rolls to its new value. Creates no new text if the text would stay the same, to avoid garbage in
    /// each frame.
    /// </summary>
    void Roll(double amount)
    {
        if (LargeCurrencyFormatter.ReadAlike(amount, _displayedAmount!.Value)) _displayedAmount = amount;
        else Show(amount);
    }

    void Show(double amount)
    {
        (_displayedAmount, _displayedCurrency) = (amount, CurrentCurrencyID);
        base.SetCurrency(amount);
    }
}
