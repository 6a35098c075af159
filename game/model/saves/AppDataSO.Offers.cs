using Newtonsoft.Json;

namespace Game;

/// <summary>The part of the player's save file about special offers, purchases and promotions of other games.</summary>
public sealed partial class AppDataSO
{
    [JsonProperty("spec_sta")] readonly Dictionary<string, int> _numTimesSpecialOfferStarted = [];
    [JsonProperty("spec_bgt")] readonly Dictionary<string, int> _numTimesSpecialOfferBought = [];
    [JsonProperty("spec_bgt_ts")] readonly Dictionary<string, DateTime> _boughtSpecialOfferTimeStamps = [];
    [JsonProperty("spec_show")] readonly Dictionary<string, DateTime> _shownSpecialOfferTimeStamps = [];
    [JsonProperty("claimed")] readonly HashSet<string> _claimedPurchases = [];
    [JsonProperty] readonly Dictionary<string, CrossPromotionCooldownRecordEntry> _crossPromotionCooldownRecord = [];

    /// <summary>When a special offer was last shown, in local time; null if none was shown yet.</summary>
    [field: JsonProperty("spec_last")] public DateTime? LastShownSpecialOfferTime { get; set => Set(ref field, value); }

    /// <summary>The last promotion of each other game and the reward promised for it, by the package name of that game.</summary>
    public IReadOnlyDictionary<string, CrossPromotionCooldownRecordEntry> CrossPromotionCooldownRecords => _crossPromotionCooldownRecord;

    /// <summary>How many rewarded videos were shown since one was last replaced with a promotion of another game.</summary>
    [field: JsonProperty("_crossPromoCooldownRewarded")] public int CrossPromoCooldownRewarded { get; set => Set(ref field, value); }

    /// <summary>How many interstitial adverts were shown since one was last replaced with a promotion of another game.</summary>
    [field: JsonProperty("_crossPromoCooldownInterstitial")]
    public int CrossPromoCooldownInterstitial { get; set => Set(ref field, value); }

    /// <summary>How many pop-up adverts were shown since one was last replaced with a promotion of another game.</summary>
    [field: JsonProperty("_crossPromoCooldownPopup")] public int CrossPromoCooldownPopup { get; set => Set(ref field, value); }

    /// <summary>The index of the game that was last promoted on a button, in the list of promoted games; -1 if there is none.</summary>
    [field: JsonProperty("cpBtn")] public int CrossPromoButtonPackageIndex { get; set => Set(ref field, value); } = -1;
    [field: JsonProperty("cpBtnExp")] public DateTime CrossPromoButtonExposureStart { get; set => Set(ref field, value); }

    /// <summary>The index of the game that was last promoted with a video, in the list of promoted games; -1 if there is none.</summary>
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

    /// <summary>Whether the player has received the content of a purchase.</summary>
    public bool HasClaimedPurchase(string purchaseNumber) => _claimedPurchases.Contains(purchaseNumber);

    public void RegisterClaimedPurchase(string purchaseNumber)
    {
        _claimedPurchases.Add(purchaseNumber);
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Returns the record of a promoted game. Creates a new record if there is none.</summary>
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

    /// <summary>Records the reward that the player will receive for downloading a promoted game. It is not paid yet.</summary>
    public void FlagCrossPromoEntryAsRewardPending(string packageName, string context, string targetGameID, string videoID,
        string taglineID, string triggerType, CurrencyAmount promisedReward)
    {
        var entry = GetCrossPromoCooldownRecordEntry(packageName);
        entry.IsRewardPending = true;
        entry.PromisedReward = promisedReward;
        entry.Context = context;
        entry.TargetGameID = targetGameID;
        entry.VideoID = videoID;
        entry.TaglineID = taglineID;
        entry.TriggerType = triggerType;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Cancels the reward that was promised for a promoted game. To be called if the reward has no value.</summary>
    public void WithdrawCrossPromoReward(string packageName)
    {
        var entry = GetCrossPromoCooldownRecordEntry(packageName);
        entry.IsRewardPending = false;
        entry.PromisedReward = null;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <param name="context">The part of the game in which the player clicked on the promotion.</param>
    public void FlagCrossPromoEntryAsAlreadyRewarded(string packageName, out string context)
    {
        var entry = GetCrossPromoCooldownRecordEntry(packageName);
        entry.IsRewardPending = false;
        entry.PromisedReward = null;
        entry.AppIsAlreadyRewarded = true;
        context = entry.Context;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }
}
