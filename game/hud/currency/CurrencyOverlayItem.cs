namespace Game;

/// <summary>A counter of the currency bar. It flashes when money arrives and shrinks when some is spent.</summary>
public class CurrencyOverlayItem : Component
{
    const float HaloDuration = 1;

    public required CurrencyController CurrencyController { get; init; }

    /// <summary>Leads to where one gets more diamonds. Not every currency shows it.</summary>
    public Button? Button { get; init; }

    /// <summary>Has the triggers "Flash" and "Spent".</summary>
    public required Animator Animator { get; init; }
    public required Particles Particles { get; init; }
    public required Template HaloTemplate { get; init; }
    public required SceneObject HalosParent { get; init; }

    public int ParticleNumPerEmission { get; init; } = 8;

    /// <summary>Whether a press on the button leads anywhere.</summary>
    public bool Clickable { get; set; } = true;

    /// <summary>The currency that it counts.</summary>
    public GameModeCurrencyID Role
    {
        set
        {
            CurrencyController.CurrencyID = value;
            if (Button != null)
                Button.Object.Active = Currency.Instance?.GetCurrencyDefinition(GameMode.GetGameModeCurrency(value)) is { ShowBarAddButton: true };
        }
    }

    /// <summary>What flies here makes for the icon.</summary>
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
        if (change > 0) Celebrate();
    }

    void Celebrate()
    {
        Particles.Emit(ParticleNumPerEmission);
        var halo = Pools.CoinHaloPool.Spawn(HaloTemplate, HalosParent);
        new TweenSequence().Interval(HaloDuration).Call(() => Pools.CoinHaloPool.Despawn(halo)).WithTarget(halo);
    }
}
