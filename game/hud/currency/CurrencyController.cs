namespace Game;

/// <summary>
/// Shows how much the player has of a currency, without gains that are still flying to the counter. The counter has a currency role, which
/// can stand for another currency in each game mode.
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
            UpdateValue();
            SignalOnCurrencyIDChanged.Dispatch();
        }
    }

    /// <summary>Whether the counter follows changes of the wallet and of the game mode by itself.</summary>
    public bool AutoUpdate
    {
        get => _autoUpdate;
        set
        {
            _autoUpdate = value;
            if (IsActiveAndEnabled) Follow(value);
        }
    }

    /// <summary>Returns the currency that has the counter's role in the current game mode, or Undefined if there is none.</summary>
    public CurrencyID GetCurrencyIDForGameMode() => GameMode.GetGameModeCurrency(_role);

    /// <summary>Shows the current amount. If the game mode has no currency for the counter's role, the last number stays.</summary>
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
