namespace Game;

/// <summary>Shows the money of the current game mode in a window, with animations for gains and expenses.</summary>
public sealed class WindowPrimaryCurrencyItem : AViewBehaviour
{
    public const string Gained = "Flash", Spent = "Spent";

    public required CurrencyController CurrencyController { get; init; }

    /// <summary>A button on the display of the player's money; null if there is none.</summary>
    public Button? Button { get; init; }

    public bool Clickable
    {
        get => Button.OrNull() is { Interactable: true };
        set
        {
            if (Button != null) Button.Interactable = value;
        }
    }

    /// <summary>
    /// Animates this display of the player's money. Receives the trigger <see cref="Gained"/> or <see cref="Spent"/> when the money
    /// changes.
    /// </summary>
    public Animator? Animator { get; init; }

    /// <summary>Emitted when the money increases, but only if there is an <see cref="Animator"/>.</summary>
    public Particles? Particles { get; init; }
    public int ParticleNumPerEmission { get; init; } = 8;

    protected override void OnShow()
    {
        CurrencyController.CurrencyID = GameModeCurrencyID.Primary;
        Subscribe(Currency.Instance?.SignalOnCurrencyDisplayValueChange, OnDisplayValueChange);
    }

    void OnDisplayValueChange(CurrencyID currency, double amount, double change)
    {
        if (Animator == null || currency != GameMode.GetGameModeCurrency(GameModeCurrencyID.Primary)) return;
        Animator.Trigger(change > 0 ? Gained : Spent);
        if (change > 0 && Particles != null) Particles.Emit(ParticleNumPerEmission);
    }
}
