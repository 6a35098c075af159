using Newtonsoft.Json;

namespace Game;

/// <summary>The player's saved progress in the economy of one game mode.</summary>
public sealed class EconomyStateSO : AJsonSaveObjectDirty
{
    /// <summary>How many units of each level the player has bought, beginning with level 1.</summary>
    [JsonProperty("UnitsBought")] List<SInt> _unitsBought = [];
    [JsonProperty] SInt _numUnitsBoughtWithDiamonds;
    [JsonProperty("_lastUnitLevelDiscovered")] SInt _currentLastUnitLevelDiscovered = 1;
    [JsonProperty] SInt _lifetimeLastUnitLevelDiscovered = 1;
    [JsonProperty] SDouble _highestLifetimeSlotsEarnings;
    [JsonProperty] SDouble _unitPriceMod = 1;
    [JsonProperty] SDouble _earningsMod = 1;
    [JsonProperty] SInt _playerLevel = 1;
    [JsonProperty] SInt _lastLevelRewardedFor = 1;
    [JsonProperty] SInt _playerXP;
    [JsonProperty] SInt _bestUnitAtLevelUp;
    [JsonProperty] SInt _trackUpgradeBought;
    [JsonProperty] SInt _discountUpgradeBought;
    [JsonProperty] SInt _nitroUpgradeBought;
    [JsonProperty] SInt _earningsUpgradeBought;
    [JsonProperty] SInt _speedUpgradeBought;
    [JsonProperty] SInt _exchangeUpgradeBought;
    [JsonProperty] bool _luckyGameIntroWon;
    [JsonProperty] bool _rateAppShown;
    [JsonProperty] bool _fullGameVersionDownloadRedirected;
    [JsonProperty] int _rateAppPostponedUntilLvl;
    [JsonProperty] float _lastShopScrollerPos;
    [JsonProperty] DateTime _lastBigSaleOfferTriggerTime;

    public int NumUnitsBoughtWithDiamonds => _numUnitsBoughtWithDiamonds;

    public int CurrentLastUnitLevelDiscovered
    {
        get => _currentLastUnitLevelDiscovered;
        set => Set(ref _currentLastUnitLevelDiscovered, value);
    }

    public int LifetimeLastUnitLevelDiscovered
    {
        get => _lifetimeLastUnitLevelDiscovered;
        set => Set(ref _lifetimeLastUnitLevelDiscovered, value);
    }

    /// <summary>Records that the player has discovered a unit of this level. Recorded levels that are higher stay unchanged.</summary>
    public void RaiseDiscovered(int level)
    {
        if (level > CurrentLastUnitLevelDiscovered) CurrentLastUnitLevelDiscovered = level;
        if (level > LifetimeLastUnitLevelDiscovered) LifetimeLastUnitLevelDiscovered = level;
    }

    public double HighestLifetimeSlotsEarnings
    {
        get => _highestLifetimeSlotsEarnings;
        set => Set(ref _highestLifetimeSlotsEarnings, value);
    }

    /// <summary>The factor by which discounts lower the unit prices in coins.</summary>
    public double UnitPriceMod { get => _unitPriceMod; set => Set(ref _unitPriceMod, value); }

    /// <summary>The factor by which upgrades raise the payment for each lap.</summary>
    public double EarningsMod { get => _earningsMod; set => Set(ref _earningsMod, value); }

    public int PlayerLevel { get => _playerLevel; set => Set(ref _playerLevel, value); }

    public int LastPlayerLevelRewardedFor { get => _lastLevelRewardedFor; set => Set(ref _lastLevelRewardedFor, value); }

    /// <summary>The experience that the player has collected since reaching the current level.</summary>
    public int PlayerXP { get => _playerXP; set => Set(ref _playerXP, value); }

    /// <summary>
    /// The level of the player's best unit when the player last reached a new level; 0 before that, and in saves of older versions.
    /// </summary>
    public int BestUnitAtLevelUp { get => _bestUnitAtLevelUp; set => Set(ref _bestUnitAtLevelUp, value); }

    public bool LuckyGameIntroWon { get => _luckyGameIntroWon; set => Set(ref _luckyGameIntroWon, value); }

    /// <summary>
    /// Whether the player has rated the game, according to the save file of this mode. The game only reads this value, and sets
    /// <see cref="AppDataSO.RateAppShown"/> instead.
    /// </summary>
    public bool RateAppShown { get => _rateAppShown; set => Set(ref _rateAppShown, value); }
    public int RateAppPostponedUntilLvl { get => _rateAppPostponedUntilLvl; set => Set(ref _rateAppPostponedUntilLvl, value); }

    /// <summary>
    /// Whether the player was sent to the store page of the full game while playing this game mode. Stored, but not used by the game.
    /// </summary>
    public bool FullGameVersionDownloadRedirected
    {
        get => _fullGameVersionDownloadRedirected;
        set => Set(ref _fullGameVersionDownloadRedirected, value);
    }

    public float LastShopScrollerPos { get => _lastShopScrollerPos; set => Set(ref _lastShopScrollerPos, value); }

    public DateTime LastBigSaleOfferTriggerTime
    {
        get => _lastBigSaleOfferTriggerTime;
        set => Set(ref _lastBigSaleOfferTriggerTime, value);
    }

    public int GetNumUnitsBought(int level)
    {
        CheckLevel(level);
        return level <= _unitsBought.Count ? _unitsBought[level - 1] : 0;
    }

    public void IncrementNumUnitsBought(int level)
    {
        CheckLevel(level);
        while (_unitsBought.Count < level) _unitsBought.Add(0);
        _unitsBought[level - 1]++;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Resets the number of bought units of all levels, so that the prices in coins start again from their base values.</summary>
    public void ResetUnitsBoughtRecord()
    {
        _unitsBought.Clear();
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    static void CheckLevel(int level)
    {
        if (level < 1) throw new ArgumentException("minimum level is 1", nameof(level));
    }

    public void RecordUnitBoughtWithDiamonds() =>
        Set(ref _numUnitsBoughtWithDiamonds, (int)Math.Min(int.MaxValue, _numUnitsBoughtWithDiamonds.Value + 1L));

    /// <summary>Returns the current level of a shop upgrade; 0 if the player does not own it.</summary>
    public int GetUpgradeLevelByType(UpgradeType type) => UpgradeLevel(type);

    public int GetUpgradeLevelByType(WorkshopUpgradeType type) => type switch
    {
        WorkshopUpgradeType.OfflineEarningsMultiplier => _earningsUpgradeBought,
        WorkshopUpgradeType.Speed => _speedUpgradeBought,
        WorkshopUpgradeType.Exchange => _exchangeUpgradeBought,
        _ => throw new ArgumentException($"unknown type {type}", nameof(type)),
    };

    public int WorkshopExchangeUpgradeBought { get => _exchangeUpgradeBought; set => Set(ref _exchangeUpgradeBought, value); }

    public void SetUpgradeLevel(UpgradeType type, int level) => Set(ref UpgradeLevel(type), level);

    ref SInt UpgradeLevel(UpgradeType type)
    {
        switch (type)
        {
            case UpgradeType.Track: return ref _trackUpgradeBought;
            case UpgradeType.Discount: return ref _discountUpgradeBought;
            case UpgradeType.Nitro: return ref _nitroUpgradeBought;
            case UpgradeType.Speed: return ref _speedUpgradeBought;
            case UpgradeType.OfflineEarningsMultiplier: return ref _earningsUpgradeBought;
            default: throw new ArgumentException($"unknown type {type}", nameof(type));
        }
    }

    /// <summary>Resets everything except the highest unit level and the highest earnings that the player has ever reached.</summary>
    public override void WriteDefaults()
    {
        _unitsBought = [];
        _currentLastUnitLevelDiscovered = _playerLevel = _lastLevelRewardedFor = 1;
        _unitPriceMod = _earningsMod = 1;
        _numUnitsBoughtWithDiamonds = _playerXP = _bestUnitAtLevelUp = 0;
        _trackUpgradeBought = _discountUpgradeBought = _nitroUpgradeBought = _earningsUpgradeBought = _speedUpgradeBought = 0;
        _exchangeUpgradeBought = _rateAppPostponedUntilLvl = 0;
        _luckyGameIntroWon = _rateAppShown = _fullGameVersionDownloadRedirected = false;
        _lastShopScrollerPos = 0;
        _lastBigSaleOfferTriggerTime = default;
    }
}
