using Newtonsoft.Json;

namespace Game;

public enum AvatarType { Male, Female }

/// <summary>All about the player that does not belong to one mode.</summary>
public sealed partial class AppDataSO : AJsonSaveObjectDirty
{
    public const bool DefaultVibrationsEnabledValue = false;

    [JsonProperty] List<Version> _playedVersions = [];

    public Signal SignalPlayerNameChanged { get; } = new();

    /// <summary>A player without a name is a guest with a number.</summary>
    [field: JsonProperty("_playerName")]
    public string PlayerName
    {
        get
        {
            if (field is null or "" or "Player_") Set(ref field, GetRandomPlayerName());
            return field!;
        }
        set
        {
            Set(ref field, value);
            SignalPlayerNameChanged.Dispatch();
        }
    }

    [field: JsonProperty("_avatar")]
    public AvatarType AvatarType
    {
        get;
        set
        {
            if (value == field) return;
            Set(ref field, value);
            UnitorGame.EventAggregator?.Trigger(new EventAvatarChanged(value));
        }
    }

    [field: JsonProperty("_vibrationsEnabled")] public bool VibrationsEnabled { get; set => Set(ref field, value); } = DefaultVibrationsEnabledValue;
    [field: JsonProperty("_musicEnabled")] public bool MusicEnabled { get; set => Set(ref field, value); } = true;
    [field: JsonProperty("_soundsEnabled")] public bool SoundsEnabled { get; set => Set(ref field, value); } = true;

    /// <summary>30 frames a second in place of 60.</summary>
    [field: JsonProperty("_lowFPSModeEnabled")] public bool LowFPSModeEnabled { get; set => Set(ref field, value); }

    /// <summary>Lets sound, music and the pace of the frames follow the player's settings.</summary>
    public void Apply()
    {
        (Sound.Muted, Music.Muted) = (!SoundsEnabled, !MusicEnabled);
        ApplyFrameRate();
    }

    public void ApplyFrameRate() => Device.FrameRate = LowFPSModeEnabled ? 30 : 60;

    /// <summary>How often the game was started.</summary>
    [field: JsonProperty("_appOpenCount")] public int AppOpenCount { get; set => Set(ref field, value); }

    /// <summary>Its owner says when it is to be written.</summary>
    [JsonProperty("EnTime")] public EngagementTimeSO EngagementTimeSO { get; set; } = new();

    /// <summary>None until that is drawn.</summary>
    [field: JsonProperty("recorded")] public bool? IsUserTrackedBySessionRecording { get; set => Set(ref field, value); }
    [field: JsonProperty("recordings")] public int NumSessionsRecordedBySessionRecording { get; set => Set(ref field, value); }
    [field: JsonProperty("_rateAppShown")] public bool RateAppShown { get; set => Set(ref field, value); }
    [field: JsonProperty("_rateAppPostponedUntilLvl")] public int RateAppPostponedUntilLvl { get; set => Set(ref field, value); }
    [field: JsonProperty("offlineCount")] public int NumTimesOfflineEarningsPresented { get; set => Set(ref field, value); }
    [field: JsonProperty("_auto")] public bool HasEverActivatedAutoMerge { get; set => Set(ref field, value); }

    /// <summary>The first turbo costs nothing.</summary>
    [field: JsonProperty("_turbo")] public bool HasTakenFreeTurbo { get; set => Set(ref field, value); }
    [field: JsonProperty("tutSlotUnlck")] public int NumTimesSlotUnlockTutorialShown { get; set => Set(ref field, value); }

    /// <summary>The player has paid for a game without adverts.</summary>
    [field: JsonProperty("_hasRemoveAds")] public bool HasRemoveAds { get; set => Set(ref field, value); }
    [field: JsonProperty("_numRewardedAdsWatched")] public int NumRewardedAdsWatched { get; set => Set(ref field, value); }
    [field: JsonProperty("interADs")] public int NumInterstitialAdsWatched { get; set => Set(ref field, value); }

    /// <summary>Played before versions were noted.</summary>
    [field: JsonProperty("_isLegacyUser")] public bool IsLegacyUser { get; set => Set(ref field, value); }

    /// <summary>For a game with accounts.</summary>
    [field: JsonProperty("_autoLogin")] public bool AutoLogin { get; set => Set(ref field, value); }

    public static string GetRandomPlayerName() => $"Guest{Chance.Range(100_000, 999_999)}";

    public IReadOnlyList<Version> PlayedVersions => _playedVersions;

    public bool HasPlayedVersion(Version version) => _playedVersions.Contains(version);

    /// <param name="mostSpecific">The last part that has to be the same.</param>
    public bool HasPlayedVersion(Version version, Version.Category mostSpecific) =>
        HasPlayedVersionSatisfying(played => played.CompareTo(version, mostSpecific) == 0);

    public bool HasPlayedVersionSatisfying(Func<Version, bool> condition) => _playedVersions.Any(condition);

    /// <returns>False when it was known.</returns>
    public bool TryRegisterPlayedVersion(Version version)
    {
        if (HasPlayedVersion(version)) return false;
        _playedVersions.Add(version);
        SetDirty(DirtyFlag.OnEndOfFrame);
        return true;
    }

    public override void OnLoaded()
    {
        if (AppOpenCount > 0 && _playedVersions.Count == 0) IsLegacyUser = true;
    }

    /// <summary>A new object has all first values, and nobody begins this one anew.</summary>
    public override void WriteDefaults() { }
}
