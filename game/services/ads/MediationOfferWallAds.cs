using System.Globalization;

namespace Game;

/// <summary>
/// The offer wall of the advert network. Asks the server how much the player has earned whenever the amount may have changed.
/// </summary>
public sealed class MediationOfferWallAds : Component, IOfferWallAds, IOfferWallListener, IOfferConsumer
{
    const string CreditsEntry = "credits", TotalEntry = "totalCredits";

    bool _initialized;
    Promise<IReadOnlyList<OfferWallCurrencyUpdate>>? _currencyUpdatePromise;

    public string? CurrentPlacementID { get; private set; }
    public bool OfferWallOpened { get; private set; }

    /// <summary>Whether the server still has to answer how much the player has earned on the offer wall.</summary>
    public bool IsCurrencyUpdateRequested => _currencyUpdatePromise != null;

    public Signal<bool> OnOfferWallLoadedChangeSignal { get; } = new();
    public Signal<bool> OnOfferWallVisibleChangeSignal { get; } = new();
    public Signal<IReadOnlyList<OfferWallCurrencyUpdate>> OnOfferWallCurrencyChangeSignal { get; } = new();

    public event Action<OfferConsumedArgs>? OnOfferConsumedEvent;

    public void Initialize()
    {
        if (ConsentManager.PlayerNumber is not { } player) return;
        _initialized = true;
        OfferWall.Initialize(player, this);
        GetCurrencyUpdate();
    }

    public bool IsLoaded() => _initialized && OfferWall.IsAvailable;

    public bool ShowIfReady(string placementID)
    {
        if (!IsLoaded() || OfferWallOpened) return false;
        CurrentPlacementID = placementID;
        OfferWall.Show();
        return true;
    }

    /// <summary>Asks the server what the player has earned on the offer wall. Returns the same promise until the server answers.</summary>
    public Promise<IReadOnlyList<OfferWallCurrencyUpdate>> GetCurrencyUpdate()
    {
        if (_currencyUpdatePromise != null) return _currencyUpdatePromise;
        var promise = _currencyUpdatePromise = new();
        OfferWall.RequestCredits();
        return promise;
    }

    /// <summary>Checks for new earnings when the game gets the focus, because the player may return from an offer in the browser.</summary>
    protected override void OnFocus(bool focused)
    {
        if (focused && _initialized) GetCurrencyUpdate();
    }

    public void OnAvailable(bool canShow) => OnOfferWallLoadedChangeSignal.Dispatch(IsLoaded());

    public void OnVisible(bool isOpen)
    {
        OfferWallOpened = isOpen;
        if (!isOpen) CurrentPlacementID = null;
        OnOfferWallVisibleChangeSignal.Dispatch(isOpen);
        if (!isOpen) GetCurrencyUpdate();
    }

    public void OnOfferOpened(string id) => OnOfferConsumedEvent?.Invoke(new(id));

    public void OnCredits(IReadOnlyDictionary<string, string>? credits)
    {
        var promise = _currencyUpdatePromise;
        _currencyUpdatePromise = null;
        if (credits == null || !TryRead(credits, CreditsEntry, out long change) || !TryRead(credits, TotalEntry, out long total))
        {
            promise?.Fail(new InvalidDataException("There is no report of the offer wall that can be read."));
            return;
        }
        OfferWallCurrencyUpdate[] updates = [new(CreditsEntry, change, total)];
        OnOfferWallCurrencyChangeSignal.Dispatch(updates);
        promise?.Fulfil(updates);
    }

    /// <summary>Reads an amount, which is 0 if the entry is missing. Returns false if the entry is not a number.</summary>
    static bool TryRead(IReadOnlyDictionary<string, string> credits, string entry, out long amount)
    {
        amount = 0;
        return !credits.TryGetValue(entry, out string? text) || long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out amount);
    }
}
