using Newtonsoft.Json;

namespace Game;

/// <summary>Offers and other games that were shown to the player. Their times are those of the player's own clock.</summary>
public sealed partial class AppDataSO
{
    [JsonProperty("spec_sta")] readonly Dictionary<string, int> _numTimesSpecialOfferStarted = [];
    [JsonProperty("spec_bgt")] readonly Dictionary<string, int> _numTimesSpecialOfferBought = [];
    [JsonProperty("spec_bgt_ts")] readonly Dictionary<string, DateTime> _boughtSpecialOfferTimeStamps = [];
    [JsonProperty("spec_show")] readonly Dictionary<string, DateTime> _shownSpecialOfferTimeStamps = [];
    [JsonProperty("claimed")] readonly HashSet<string> _claimedPurchases = [];
    [JsonProperty] readonly Dictionary<string, CrossPromotionCooldownRecordEntry> _crossPromotionCooldownRecord = [];

    /// <summary>Of any offer; none before the first.</summary>
    [field: JsonProperty("spec_last")] public DateTime? LastShownSpecialOfferTime { get; set => Set(ref field, value); }

    /// <summary>By the names of their packages.</summary>
    public IReadOnlyDictionary<string, CrossPromotionCooldownRecordEntry> CrossPromotionCooldownRecords => _crossPromotionCooldownRecord;

    /// <summary>How many adverts of each kind have run since the last promotion in their place; -1 while that is open.</summary>
    [field: JsonProperty("_crossPromoCooldownRewarded")] public int CrossPromoCooldownRewarded { get; set => Set(ref field, value); }

    /// <inheritdoc cref="CrossPromoCooldownRewarded"/>
    [field: JsonProperty("_crossPromoCooldownInterstitial")]
    public int CrossPromoCooldownInterstitial { get; set => Set(ref field, value); }

    /// <inheritdoc cref="CrossPromoCooldownRewarded"/>
    [field: JsonProperty("_crossPromoCooldownPopup")] public int CrossPromoCooldownPopup { get; set => Set(ref field, value); }

    /// <summary>Which game the button shows and since when; -1 for none.</summary>
    [field: JsonProperty("cpBtn")] public int CrossPromoButtonPackageIndex { get; set => Set(ref field, value); } = -1;
    [field: JsonProperty("cpBtnExp")] public DateTime CrossPromoButtonExposureStart { get; set => Set(ref field, value); }

    /// <summary>Which game the video shows and since when; -1 for none.</summary>
    [field: JsonProperty("cpVid")] public int CrossPromoVidPackageIndex { get; set => Set(ref field, value); } = -1;
    [field: JsonProperty("cpVidExp")] public DateTime CrossPromoVidExposureStart { get; set => Set(ref field, value); }

    public int GetNumTimesSpecialOfferStarted(string id) => _numTimesSpecialOfferStarted.GetValueOrDefault(id);

    public int GetNumTimesSpecialOfferBought(string id) => _numTimesSpecialOfferBought.GetValueOrDefault(id);

    public int GetTotalTimesSpecialOfferBought() => _numTimesSpecialOfferBought.Values.Sum();

    public bool TryGetSpecialOfferLastBoughtTime(string id, out DateTime time) => _boughtSpecialOfferTimeStamps.TryGetValue(id, out time);

    public bool TryGetSpecialOfferLastShownTime(string id, out DateTime time) => _shownSpecialOfferTimeStamps.TryGetValue(id, out time);

    public void RegisterSpecialOfferStarted(string id)
    {
        _numTimesSpecialOfferStarted[id] = GetNumTimesSpecialOfferStarted(id) + 1;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public void RegisterSpecialOfferBought(string id)
    {
        _numTimesSpecialOfferBought[id] = GetNumTimesSpecialOfferBought(id) + 1;
        _boughtSpecialOfferTimeStamps[id] = Run.Clock.LocalNow;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public void RegisterSpecialOfferShown(string id) =>
        LastShownSpecialOfferTime = _shownSpecialOfferTimeStamps[id] = Run.Clock.LocalNow;

    /// <summary>Whether the player has got what he paid for with the purchase of that number.</summary>
    public bool HasClaimedPurchase(string number) => _claimedPurchases.Contains(number);

    public void RegisterClaimedPurchase(string number)
    {
        _claimedPurchases.Add(number);
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>A new one, never shown, for a game without a record.</summary>
    public CrossPromotionCooldownRecordEntry GetCrossPromoCooldownRecordEntry(string packageName)
    {
        if (!_crossPromotionCooldownRecord.TryGetValue(packageName, out var entry))
            _crossPromotionCooldownRecord[packageName] = entry = new() { AppPackageName = packageName };
        return entry;
    }

    public void RecordCrossPromoCooldown(string packageName)
    {
        GetCrossPromoCooldownRecordEntry(packageName).LastShow = Run.Clock.LocalNow;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>The player went to fetch the game, and gets the reward when it is there.</summary>
    public void FlagCrossPromoEntryAsRewardPending(string packageName, string context, string targetGameID, string videoID,
        string taglineID, string triggerType, CurrencyAmount promisedReward)
    {
        var entry = GetCrossPromoCooldownRecordEntry(packageName);
        (entry.IsRewardPending, entry.PromisedReward, entry.Context) = (true, promisedReward, context);
        (entry.TargetGameID, entry.VideoID, entry.TaglineID, entry.TriggerType) = (targetGameID, videoID, taglineID, triggerType);
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>What was promised is worth nothing.</summary>
    public void WithdrawCrossPromoReward(string packageName)
    {
        var entry = GetCrossPromoCooldownRecordEntry(packageName);
        (entry.IsRewardPending, entry.PromisedReward) = (false, null);
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <param name="context">Where the game was promoted.</param>
    public void FlagCrossPromoEntryAsAlreadyRewarded(string packageName, out string context)
    {
        var entry = GetCrossPromoCooldownRecordEntry(packageName);
        (entry.IsRewardPending, entry.PromisedReward, entry.AppIsAlreadyRewarded) = (false, null, true);
        context = entry.Context;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }
}
