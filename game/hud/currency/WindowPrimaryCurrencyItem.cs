namespace Game;

/// <summary>Counts the money of the mode in a window, and stirs when that changes.</summary>
public sealed class WindowPrimaryCurrencyItem : AViewBehaviour
{
    public const string Gained = "Flash", Spent = "Spent";

    public required CurrencyController CurrencyController { get; init; }

    /// <summary>For whoever wants to answer to a press on it.</summary>
    public Button? Button { get; init; }

    public bool Clickable
    {
        get => Button.OrNull() is { Interactable: true };
        set
        {
            if (Button != null) Button.Interactable = value;
        }
    }

    /// <summary>Hears of gains and losses.</summary>
    public Animator? Animator { get; init; }
    public Particles? Particles { get; init; }
    public int ParticleNumPerEmission { get; init; } = 8;

    protected override void OnShow()
    {
        CurrencyController.CurrencyID = GameModeCurrencyID.Primary;
        Subscribe(Currency.Instance?.SignalOnCurrencyDisplayValueChange, OnDisplayValueChange);
    }

    void OnDisplayValueChange(CurrencyID currency, double amount, double change)
    {
        if (currency != GameMode.GetGameModeCurrency(GameModeCurrencyID.Primary)) return;
        if (Animator != null) Animator.Trigger(change > 0 ? Gained : Spent);
        if (change > 0 && Particles != null) Particles.Emit(ParticleNumPerEmission);
    }
}
