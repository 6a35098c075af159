using Newtonsoft.Json;

namespace Game;

public enum AvatarType { Male, Female }

/// <summary>All about the player that does not belong to one mode.</summary>
public sealed partial class AppDataSO : AJsonSaveObjectDirty
{
    [JsonProperty] string? _playerName;
    [JsonProperty("_avatar")] AvatarType _avatarType;
    [JsonProperty] bool _vibrationsEnabled;
    [JsonProperty] bool _musicEnabled = true;
    [JsonProperty] bool _soundsEnabled = true;
    [JsonProperty] bool _lowFPSModeEnabled;
    [JsonProperty] int _appOpenCount;
    [JsonProperty] List<Version> _playedVersions = [];
    [JsonProperty("recorded")] bool? _isUserTrackedBySessionRecording;
    [JsonProperty("recordings")] int _numSessionsRecordedBySessionRecording;
    [JsonProperty] bool _rateAppShown;
    [JsonProperty] int _rateAppPostponedUntilLvl;
    [JsonProperty("offlineCount")] int _numTimesOfflineEarningsPresented;
    [JsonProperty("_auto")] bool _hasEverActivatedAutoMerge;
    [JsonProperty("_turbo")] bool _hasTakenFreeTurbo;
    [JsonProperty("tutSlotUnlck")] int _numTimesSlotUnlockTutorialShown;
    [JsonProperty] bool _hasRemoveAds;
    [JsonProperty] int _numRewardedAdsWatched;
    [JsonProperty("interADs")] int _numInterstitialAdsWatched;
    [JsonProperty] bool _isLegacyUser;
    [JsonProperty] bool _autoLogin;

    public Signal SignalPlayerNameChanged { get; } = new();

    /// <summary>A player without a name is a guest with a number.</summary>
    public string PlayerName
    {
        get
        {
            if (_playerName is null or "" or "Player_") Set(ref _playerName, $"Guest{Chance.Range(100_000, 999_999)}");
            return _playerName!;
        }
        set
        {
            Set(ref _playerName, value);
            SignalPlayerNameChanged.Dispatch();
        }
    }

    public AvatarType AvatarType
    {
        get => _avatarType;
        set
        {
            if (value == _avatarType) return;
            Set(ref _avatarType, value);
            UnitorGame.EventAggregator?.Trigger(new EventAvatarChanged(value));
        }
    }

    public bool VibrationsEnabled { get => _vibrationsEnabled; set => Set(ref _vibrationsEnabled, value); }
    public bool MusicEnabled { get => _musicEnabled; set => Set(ref _musicEnabled, value); }
    public bool SoundsEnabled { get => _soundsEnabled; set => Set(ref _soundsEnabled, value); }

    /// <summary>30 frames a second in place of 60.</summary>
    public bool LowFPSModeEnabled { get => _lowFPSModeEnabled; set => Set(ref _lowFPSModeEnabled, value); }

    /// <summary>Lets sound, music and the pace of the frames follow the player's settings.</summary>
    public void Apply() => (Sound.Muted, Music.Muted, Device.FrameRate) = (!SoundsEnabled, !MusicEnabled, LowFPSModeEnabled ? 30 : 60);

    /// <summary>How often the game was started.</summary>
    public int AppOpenCount { get => _appOpenCount; set => Set(ref _appOpenCount, value); }

    /// <summary>Its owner says when it is to be written.</summary>
    [JsonProperty("EnTime")] public EngagementTimeSO EngagementTimeSO { get; private set; } = new();

    /// <summary>None until that is drawn.</summary>
    public bool? IsUserTrackedBySessionRecording
    {
        get => _isUserTrackedBySessionRecording;
        set => Set(ref _isUserTrackedBySessionRecording, value);
    }

    public int NumSessionsRecordedBySessionRecording
    {
        get => _numSessionsRecordedBySessionRecording;
        set => Set(ref _numSessionsRecordedBySessionRecording, value);
    }

    public bool RateAppShown { get => _rateAppShown; set => Set(ref _rateAppShown, value); }
    public int RateAppPostponedUntilLvl { get => _rateAppPostponedUntilLvl; set => Set(ref _rateAppPostponedUntilLvl, value); }

    public int NumTimesOfflineEarningsPresented
    {
        get => _numTimesOfflineEarningsPresented;
        set => Set(ref _numTimesOfflineEarningsPresented, value);
    }

    public bool HasEverActivatedAutoMerge { get => _hasEverActivatedAutoMerge; set => Set(ref _hasEverActivatedAutoMerge, value); }

    /// <summary>The first turbo costs nothing.</summary>
    public bool HasTakenFreeTurbo { get => _hasTakenFreeTurbo; set => Set(ref _hasTakenFreeTurbo, value); }

    public int NumTimesSlotUnlockTutorialShown
    {
        get => _numTimesSlotUnlockTutorialShown;
        set => Set(ref _numTimesSlotUnlockTutorialShown, value);
    }

    /// <summary>The player has paid for a game without adverts.</summary>
    public bool HasRemoveAds { get => _hasRemoveAds; set => Set(ref _hasRemoveAds, value); }
    public int NumRewardedAdsWatched { get => _numRewardedAdsWatched; set => Set(ref _numRewardedAdsWatched, value); }
    public int NumInterstitialAdsWatched { get => _numInterstitialAdsWatched; set => Set(ref _numInterstitialAdsWatched, value); }

    /// <summary>Played before versions were noted.</summary>
    public bool IsLegacyUser { get => _isLegacyUser; set => Set(ref _isLegacyUser, value); }

    /// <summary>For a game with accounts.</summary>
    public bool AutoLogin { get => _autoLogin; set => Set(ref _autoLogin, value); }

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
