namespace Game;

/// <summary>The big amount on the main screen. What the player wins flies to the one that was shown last.</summary>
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
