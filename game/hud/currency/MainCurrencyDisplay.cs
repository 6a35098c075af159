namespace Game;

/// <summary>
/// Shows the player's money on the main screen. Won money flies to the display that was shown last, the <see cref="ActiveInstance"/>,
/// unless the currency bar shows the money, too.
/// </summary>
public sealed class MainCurrencyDisplay : AViewBehaviour
{
    static readonly PerRun<MainCurrencyDisplay?> Active = new();
    static readonly PerRun<Signal> ActiveChanged = new(() => new());

    public static MainCurrencyDisplay? ActiveInstance => Active.Value;
    public static Signal SignalActiveInstanceChanged => ActiveChanged.Value;

    public required CurrencyDisplay CurrencyDisplay { get; init; }

    protected override void OnShow()
    {
        SetAsActiveInstance();
        Subscribe(GameMode.OnGameModeChanged, SetAsActiveInstance);
    }

    protected override void OnHide() => UnsetAsActiveInstance();

    public void SetAsActiveInstance() => SetActive(this);

    public void UnsetAsActiveInstance()
    {
        if (ActiveInstance == this) SetActive(null);
    }

    static void SetActive(MainCurrencyDisplay? display)
    {
        Active.Value = display;
        SignalActiveInstanceChanged.Dispatch();
    }
}
