namespace Game;

/// <summary>
/// Counts a currency, named by its role: in another mode it is another one. It shows what has arrived, not what is still flying there.
/// </summary>
public class CurrencyController : CurrencyDisplay
{
    GameModeCurrencyID _role;
    bool _autoUpdate = true;

    public Signal SignalOnCurrencyIDChanged { get; } = new();

    public GameModeCurrencyID CurrencyID
    {
        get => _role;
        set
        {
            _role = value;
            if (!IsActiveAndEnabled && _autoUpdate) return; // it looks when it comes to life
            UpdateValue();
            SignalOnCurrencyIDChanged.Dispatch();
        }
    }

    /// <summary>Follows wallet and game mode by itself.</summary>
    public bool AutoUpdate
    {
        get => _autoUpdate;
        set
        {
            _autoUpdate = value;
            if (IsActiveAndEnabled) Follow(value);
        }
    }

    /// <summary>The currency that has its role in the mode that is played.</summary>
    public CurrencyID GetCurrencyIDForGameMode() => GameMode.GetGameModeCurrency(_role);

    /// <summary>A role that the mode has no currency for keeps the last number.</summary>
    public void UpdateValue()
    {
        CurrentCurrencyID = GetCurrencyIDForGameMode();
        if (CurrentCurrencyID == default || Currency.Instance is not { } wallet) return;
        SetCurrency(wallet.GetDisplayValue(CurrentCurrencyID));
    }

    protected override void OnEnabled()
    {
        if (!_autoUpdate) return;
        Follow(true);
        var before = CurrentCurrencyID;
        UpdateValue();
        if (CurrentCurrencyID != before) SignalOnCurrencyIDChanged.Dispatch();
    }

    void Follow(bool follows)
    {
        Unsubscribe(GameMode.OnGameModeChanged, OnGameModeChanged);
        Unsubscribe(Currency.Instance?.SignalOnCurrencyDisplayValueChange, OnDisplayValueChange);
        if (!follows) return;
        Subscribe(GameMode.OnGameModeChanged, OnGameModeChanged, Until.Disabled);
        Subscribe(Currency.Instance?.SignalOnCurrencyDisplayValueChange, OnDisplayValueChange, Until.Disabled);
    }

    void OnGameModeChanged() => CurrencyID = _role;

    void OnDisplayValueChange(CurrencyID currency, double amount, double change)
    {
        if (currency == CurrentCurrencyID) SetCurrency(amount);
    }
}
