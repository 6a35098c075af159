namespace Game;

/// <summary>
/// Shows how much the player has of a currency, without gains that are still flying to the counter. The currency is chosen by its role,
/// such as <see cref="GameModeCurrencyID.Primary"/>. Each game mode assigns its own currencies to the roles.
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
            if (!IsActiveAndEnabled && _autoUpdate) return; // OnEnabled will update the value
            CurrentCurrencyID = GetCurrencyIDForGameMode();
            UpdateValue();
            SignalOnCurrencyIDChanged.Dispatch();
        }
    }

    /// <summary>Whether the currency counter updates itself when the game mode or the player's amount of the currency changes.</summary>
    public bool AutoUpdate
    {
        get => _autoUpdate;
        set
        {
            _autoUpdate = value;
            if (IsActiveAndEnabled) Follow(value);
        }
    }

    /// <summary>
    /// Returns the currency that the counter shows in the current game mode, or Undefined if the mode has no such currency.
    /// </summary>
    public CurrencyID GetCurrencyIDForGameMode() => GameMode.GetGameModeCurrency(_role);

    /// <summary>Shows the current amount. If the game mode does not have the counter's currency, the last number stays visible.</summary>
    public virtual void UpdateValue()
    {
        if (!_autoUpdate) CurrentCurrencyID = GetCurrencyIDForGameMode(); // the game mode may have changed since the last update
        if (CurrentCurrencyID == default || Currency.Instance is not { } wallet) return;
        SetCurrency(wallet.GetDisplayValue(CurrentCurrencyID));
    }

    protected override void OnEnabled()
    {
        if (_autoUpdate) Follow(true);
        else if (CurrentCurrencyID == default) CurrentCurrencyID = GetCurrencyIDForGameMode(); // later changes wait for UpdateValue
    }

    void Follow(bool follows)
    {
        Unsubscribe(GameMode.OnGameModeChanged, OnGameModeChanged);
        Unsubscribe(Currency.Instance?.SignalOnCurrencyDisplayValueChange, OnDisplayValueChange);
        if (!follows) return;
        Subscribe(GameMode.OnGameModeChanged, OnGameModeChanged, Until.Disabled);
        Subscribe(Currency.Instance?.SignalOnCurrencyDisplayValueChange, OnDisplayValueChange, Until.Disabled);
        var before = CurrentCurrencyID;
        CurrentCurrencyID = GetCurrencyIDForGameMode();
        UpdateValue();
        if (CurrentCurrencyID != before) SignalOnCurrencyIDChanged.Dispatch();
    }

    void OnGameModeChanged() => CurrencyID = _role;

    void OnDisplayValueChange(CurrencyID currency, double amount, double change)
    {
        if (currency == CurrentCurrencyID) UpdateValue();
    }
}
