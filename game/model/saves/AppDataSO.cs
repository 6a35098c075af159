using Newtonsoft.Json;

namespace Game;

public enum AvatarType { Male, Female }

/// <summary>The player's data that all game modes share, such as name, settings and purchases.</summary>
public sealed partial class AppDataSO : AJsonSaveObjectDirty
{
    public const bool DefaultVibrationsEnabledValue = false;

    [JsonProperty] List<Version> _playedVersions = [];

    public Signal SignalPlayerNameChanged { get; } = new();

    /// <summary>The player's name. An empty name is replaced with a random guest name, such as Guest123456.</summary>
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

    /// <summary>Whether the game runs at 30 frames per second instead of 60.</summary>
    [field: JsonProperty("_lowFPSModeEnabled")] public bool LowFPSModeEnabled { get; set => Set(ref field, value); }

    /// <summary>Applies the player's settings for sound, music and frame rate.</summary>
    public void Apply()
    {
        (Sound.Muted, Music.Muted) = (!SoundsEnabled, !MusicEnabled);
        ApplyFrameRate();
    }

    public void ApplyFrameRate() => Device.FrameRate = LowFPSModeEnabled ? 30 : 60;

    [field: JsonProperty("_appOpenCount")] public int AppOpenCount { get; set => Set(ref field, value); }

    /// <summary>The total time that the player has spent in the game. Changes to this object do not request a save by themselves.</summary>
    [JsonProperty("EnTime")] public EngagementTimeSO EngagementTimeSO { get; set; } = new();

    /// <summary>Whether this player was chosen for session recording; null until that is decided. The choice is made only once.</summary>
    [field: JsonProperty("recorded")] public bool? IsUserTrackedBySessionRecording { get; set => Set(ref field, value); }
    [field: JsonProperty("recordings")] public int NumSessionsRecordedBySessionRecording { get; set => Set(ref field, value); }
    [field: JsonProperty("_rateAppShown")] public bool RateAppShown { get; set => Set(ref field, value); }
    [field: JsonProperty("_rateAppPostponedUntilLvl")] public int RateAppPostponedUntilLvl { get; set => Set(ref field, value); }
    [field: JsonProperty("offlineCount")] public int NumTimesOfflineEarningsPresented { get; set => Set(ref field, value); }
    [field: JsonProperty("_auto")] public bool HasEverActivatedAutoMerge { get; set => Set(ref field, value); }

    /// <summary>Whether the player has used the free turbo, which is available only once.</summary>
    [field: JsonProperty("_turbo")] public bool HasTakenFreeTurbo { get; set => Set(ref field, value); }
    [field: JsonProperty("tutSlotUnlck")] public int NumTimesSlotUnlockTutorialShown { get; set => Set(ref field, value); }

    /// <summary>Whether the player has bought the removal of adverts.</summary>
    [field: JsonProperty("_hasRemoveAds")] public bool HasRemoveAds { get; set => Set(ref field, value); }
    [field: JsonProperty("_numRewardedAdsWatched")] public int NumRewardedAdsWatched { get; set => Set(ref field, value); }
    [field: JsonProperty("interADs")] public int NumInterstitialAdsWatched { get; set => Set(ref field, value); }

    /// <summary>Whether the player began with an old version of the game, which did not record <see cref="PlayedVersions"/> yet.</summary>
    [field: JsonProperty("_isLegacyUser")] public bool IsLegacyUser { get; set => Set(ref field, value); }

    /// <summary>Whether to log in automatically. Has no effect, because the game has no accounts.</summary>
    [field: JsonProperty("_autoLogin")] public bool AutoLogin { get; set => Set(ref field, value); }

    public static string GetRandomPlayerName() => $"Guest{Chance.Range(100_000, 999_999)}";

    public IReadOnlyList<Version> PlayedVersions => _playedVersions;

    public bool HasPlayedVersion(Version version) => _playedVersions.Contains(version);

    /// <param name="mostSpecific">The last part of the version number that has to match. Later parts are ignored.</param>
    public bool HasPlayedVersion(Version version, Version.Category mostSpecific) =>
        HasPlayedVersionSatisfying(played => played.CompareTo(version, mostSpecific) == 0);

    public bool HasPlayedVersionSatisfying(Func<Version, bool> condition) => _playedVersions.Any(condition);

    /// <returns>False if the version was already registered.</returns>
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

    /// <summary>Does nothing: a new object already has its default values, and this save is never reset.</summary>
    public override void WriteDefaults() { }
}
