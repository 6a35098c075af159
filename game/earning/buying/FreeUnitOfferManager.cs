using System.Numerics;

namespace Game;

/// <summary>
/// Offers a unit for a video from time to time. How good it is depends on how many the player has had lately: two counts come back over
/// the day, one for the best of these units and one for the next lower level.
/// </summary>
public sealed class FreeUnitOfferManager : AGameModeBehaviour
{
    const float SecondsBeforeFirstOffer = 5, SecondsAfterVideo = 3;

    static readonly RemoteConfigField<float> CooldownDuration = new("free_unit_frequency", 20, from: 1);
    static readonly RemoteFlag IsInstantLimited = new("use_instant_free_unit_limit", false);

    readonly CountPerMode _primary = new("free_unit_primary", 6), _secondary = new("free_unit_secondary", 24), _instant = new("free_unit_instant", 3);
    double _cooldownStart, _cooldownEnd, _keptUntil;
    int _keptLevel;

    /// <summary>Only some units for a video are given on the main screen.</summary>
    public bool UseInstantFreeUnitLimit => IsInstantLimited;

    /// <summary>The offer may have changed.</summary>
    public Signal RefreshSignal { get; } = new();

    /// <summary>From 1 to 0; 0 when there is none.</summary>
    public float CooldownRemaining => _cooldownEnd <= Run.Clock.UnscaledNow ? 0
        : (float)((_cooldownEnd - Run.Clock.UnscaledNow) / (_cooldownEnd - _cooldownStart));

    public bool IsFreeUnitReady => GetBestAvailableFreeUnitLevel() >= 1 && CooldownRemaining <= 0;

    /// <summary>-1 without a limit.</summary>
    public long NumInstantFreeUnitsRemaining =>
        !UseInstantFreeUnitLimit ? -1 : GetBestAvailableFreeUnitLevel() < 1 ? 0 : _instant.Left;

    /// <summary>From the best of these units: 0, or below that while there were too many of them.</summary>
    public int GetBestAvailableFreeUnitOffset() => _primary.Left > 0 ? 0 : _secondary.Left > 0 ? -1 : -2;

    /// <summary>-1 when there is none.</summary>
    public int GetBestAvailableFreeUnitLevel() =>
        IsInitialized && GameMode.Economy.FreeUnitLevel + GetBestAvailableFreeUnitOffset() is >= 1 and var level ? level : -1;

    /// <summary>A video would bring it now.</summary>
    public bool IsOffered(int unitLevel) => IsFreeUnitReady && GetBestAvailableFreeUnitLevel() == unitLevel && VideoButton.CanWatch;

    /// <summary>
    /// The offer stands in the place of its price, which it keeps while there is no video. But who comes from one and presses there again
    /// does not mean to pay.
    /// </summary>
    public bool HidesPrice(int unitLevel) => IsOffered(unitLevel) || unitLevel == _keptLevel && Run.Clock.UnscaledNow < _keptUntil;

    protected override void Initialize()
    {
        foreach (var limit in (CountPerMode[])[_primary, _secondary, _instant])
        {
            limit.FollowMode();
            Subscribe(limit.Count.SignalOnRegenerated, ForceRefresh);
        }
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitDiscovered);
        Subscribe(AGame.Service<IAds>()?.OnRewardedVideoAvailabilityChangeSignal, _ => RefreshSignal.Dispatch());
        Subscribe(VideoButton.OnRewardedVideoPlayingChangeSignal, KeepOffer);
        StartCooldown(SecondsBeforeFirstOffer);
    }

    protected override void ResetState() => _cooldownEnd = _keptUntil = 0;

    /// <summary>Whatever the video is for: all of them share the next one.</summary>
    void KeepOffer(bool isPlaying)
    {
        double now = Run.Clock.UnscaledNow;
        if (IsOffered(GetBestAvailableFreeUnitLevel())) _keptLevel = GetBestAvailableFreeUnitLevel();
        else if (now >= _keptUntil) return;
        _keptUntil = isPlaying ? double.PositiveInfinity : now + SecondsAfterVideo;
    }

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e) => ForceRefresh();

    public void ForceRefresh()
    {
        RefreshSignal.Dispatch();
        if (!IsFreeUnitReady && _cooldownEnd == 0) StartCooldown();
    }

    /// <param name="seconds">Negative for the usual time.</param>
    public void StartCooldown(float seconds = -1)
    {
        if (seconds < 0) seconds = CooldownDuration;
        _cooldownStart = Run.Clock.UnscaledNow;
        _cooldownEnd = _cooldownStart + seconds;
    }

    protected override void OnFrame()
    {
        if (HasEnded(ref _cooldownEnd) | HasEnded(ref _keptUntil)) RefreshSignal.Dispatch();
    }

    static bool HasEnded(ref double end)
    {
        if (end == 0 || Run.Clock.UnscaledNow < end) return false;
        end = 0;
        return true;
    }

    /// <summary>Something cheaper gives way to it on a full board. If there is nothing, its box waits for a place.</summary>
    /// <param name="isInstant">It was offered on the main screen.</param>
    /// <param name="origin">Where it flies from.</param>
    /// <returns>Its place; none while it waits.</returns>
    public SlotController? GrantFreeUnit(int level, BoxQuality boxQuality, bool isInstant, Vector3 origin)
    {
        StartCooldown();
        var store = GameMode.UnitStore;
        store.MakeRoom(level, Removable.Everything);
        var slot = store.GrantFreeUnit(level, boxQuality, origin);
        if (slot == null) GameMode.UnitBoxManager.SpawnBoxWhenSlotAvailable(level, boxQuality);
        UnitorGame.EventAggregator?.Trigger(new EventFreeUnitForVideo(level));
        int best = GameMode.Economy.FreeUnitLevel;
        if (level == best) _primary.Left--;
        if (level == best - 1) _secondary.Left--;
        if (isInstant) _instant.Left--;
        RefreshSignal.Dispatch();
        return slot;
    }
}
