namespace Game;

/// <summary>A counter of the currency bar. It plays one animation when money arrives, and another one when money is spent.</summary>
public class CurrencyOverlayItem : Component
{
    const float HaloDuration = 1;

    public required CurrencyController CurrencyController { get; init; }

    /// <summary>
    /// Opens the diamonds page of the shop. Hidden for currencies without <see cref="CurrencyDefinition.ShowBarAddButton"/>.
    /// </summary>
    public Button? Button { get; init; }

    /// <summary>
    /// The animator of the counter. It must have the trigger "Flash" for money that arrives, and "Spent" for money that is spent.
    /// </summary>
    public required Animator Animator { get; init; }
    public required Particles Particles { get; init; }
    public required Template HaloTemplate { get; init; }
    public required SceneObject HalosParent { get; init; }

    public int ParticleNumPerEmission { get; init; } = 8;

    /// <summary>Whether the currency counter's button reacts to clicks.</summary>
    public bool Clickable { get; set; } = true;

    /// <summary>
    /// Chooses the currency that the counter shows, by its role in the game mode, such as <see cref="GameModeCurrencyID.Primary"/>.
    /// </summary>
    public GameModeCurrencyID Role
    {
        set
        {
            CurrencyController.CurrencyID = value;
            if (Button != null)
                Button.Object.Active = Currency.Instance?.GetCurrencyDefinition(GameMode.GetGameModeCurrency(value)) is { ShowBarAddButton: true };
        }
    }

    /// <summary>The icon of the counter. Won money flies to it.</summary>
    public SceneObject Icon => CurrencyController.CurrencyImage!.Object;

    protected override void OnCreated()
    {
        if (Button != null) Button.Clicked += OnClick;
    }

    void OnClick()
    {
        if (Clickable && CurrencyController.CurrencyID == GameModeCurrencyID.Rare && UnitorGame.WindowMgr!.GetOpenedWindow(WindowID.IAPShop) == null)
            UnitorGame.WindowMgr.OpenWindowOnRoot(WindowID.IAPShop, new IAPShopWindowContext(IAPShopTabType.Diamonds));
    }

    protected override void OnEnabled() => Subscribe(Currency.Instance?.SignalOnCurrencyDisplayValueChange, OnDisplayValueChange);

    protected virtual void OnDisplayValueChange(CurrencyID currency, double amount, double change)
    {
        if (currency != CurrencyController.CurrentCurrencyID) return;
        Animator.Trigger(change > 0 ? "Flash" : "Spent");
        if (change > 0) PlayGainEffects();
    }

    void PlayGainEffects()
    {
        Particles.Emit(ParticleNumPerEmission);
        var halo = Pools.CoinHaloPool.Spawn(HaloTemplate, HalosParent);
        new TweenSequence().Interval(HaloDuration).Call(() => Pools.CoinHaloPool.Despawn(halo)).WithTarget(halo);
    }
}
