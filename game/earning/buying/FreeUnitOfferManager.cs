using System.Numerics;

namespace Game;

/// <summary>
/// Regularly offers the player a free unit for watching a video. If the player has received many free units in the last few hours, the
/// offered unit is one or two levels lower.
/// </summary>
public sealed class FreeUnitOfferManager : AGameModeBehaviour
{
    const float SecondsBeforeFirstOffer = 5, SecondsAfterVideo = 3;

    static readonly RemoteConfigField<float> CooldownDuration = new("free_unit_frequency", 20, from: 1);
    static readonly RemoteFlag IsInstantLimited = new("use_instant_free_unit_limit", false);

    readonly CountPerMode _primary = new("free_unit_primary", 6), _secondary = new("free_unit_secondary", 24), _instant = new("free_unit_instant", 3);
    double _cooldownStart, _cooldownEnd, _priceHiddenUntil;
    int _priceHiddenLevel;

    /// <summary>Whether the number of free units from the main screen is limited.</summary>
    public bool UseInstantFreeUnitLimit => IsInstantLimited;

    /// <summary>Dispatched when the offer of a free unit may have changed.</summary>
    public Signal RefreshSignal { get; } = new();

    /// <summary>How much of the waiting time for the next free unit remains: 1 at the start, 0 at the end.</summary>
    public float CooldownRemaining => _cooldownEnd <= Run.Clock.UnscaledNow ? 0
        : (float)((_cooldownEnd - Run.Clock.UnscaledNow) / (_cooldownEnd - _cooldownStart));

    public bool IsFreeUnitReady => GetBestAvailableFreeUnitLevel() >= 1 && CooldownRemaining <= 0;

    /// <summary>How many free units the player can still get on the main screen; -1 if they are not limited.</summary>
    public long NumInstantFreeUnitsRemaining =>
        !UseInstantFreeUnitLimit ? -1 : GetBestAvailableFreeUnitLevel() < 1 ? 0 : _instant.Left;

    /// <summary>
    /// Returns the number that is added to the level of free units: normally 0, but -1 or -2 after the player has received many free units.
    /// </summary>
    public int GetBestAvailableFreeUnitOffset() => _primary.Left > 0 ? 0 : _secondary.Left > 0 ? -1 : -2;

    /// <summary>
    /// Returns the level of the unit that the player can get for a video, now or after the waiting time; -1 if there is none.
    /// </summary>
    public int GetBestAvailableFreeUnitLevel() =>
        IsInitialized && GameMode.Economy.FreeUnitLevel + GetBestAvailableFreeUnitOffset() is >= 1 and var level ? level : -1;

    /// <summary>Whether the player can get a unit of this level for a video now.</summary>
    public bool IsOffered(int unitLevel) => IsFreeUnitReady && GetBestAvailableFreeUnitLevel() == unitLevel && VideoButton.CanWatch;

    /// <summary>
    /// Whether the video button is shown instead of the price of a unit. The price also stays hidden during a video and shortly after, so
    /// that another click does not buy the unit by mistake.
    /// </summary>
    public bool HidesPrice(int unitLevel) => IsOffered(unitLevel) || unitLevel == _priceHiddenLevel && Run.Clock.UnscaledNow < _priceHiddenUntil;

    protected override void Initialize()
    {
        foreach (var limit in (CountPerMode[])[_primary, _secondary, _instant])
        {
            limit.FollowMode();
            Subscribe(limit.Count.SignalOnRegenerated, ForceRefresh);
        }
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitDiscovered);
        Subscribe(AGame.Service<IAds>()?.OnRewardedVideoAvailabilityChangeSignal, _ => RefreshSignal.Dispatch());
        Subscribe(VideoButton.OnRewardedVideoPlayingChangeSignal, KeepPriceHidden);
        StartCooldown(SecondsBeforeFirstOffer);
    }

    protected override void ResetState() => _cooldownEnd = _priceHiddenUntil = 0;

    /// <summary>
    /// Keeps the price of the offered unit hidden during a video and shortly after, so that another click does not buy the unit by mistake.
    /// </summary>
    void KeepPriceHidden(bool isPlaying)
    {
        double now = Run.Clock.UnscaledNow;
        if (IsOffered(GetBestAvailableFreeUnitLevel())) _priceHiddenLevel = GetBestAvailableFreeUnitLevel();
        else if (now >= _priceHiddenUntil) return;
        _priceHiddenUntil = isPlaying ? double.PositiveInfinity : now + SecondsAfterVideo;
    }

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e) => ForceRefresh();

    public void ForceRefresh()
    {
        RefreshSignal.Dispatch();
        if (!IsFreeUnitReady && _cooldownEnd == 0) StartCooldown();
    }

    /// <param name="seconds">The number of seconds until the next free unit; negative for the usual waiting time.</param>
    public void StartCooldown(float seconds = -1)
    {
        if (seconds < 0) seconds = CooldownDuration;
        _cooldownStart = Run.Clock.UnscaledNow;
        _cooldownEnd = _cooldownStart + seconds;
    }

    protected override void OnFrame()
    {
        if (HasEnded(ref _cooldownEnd) | HasEnded(ref _priceHiddenUntil)) RefreshSignal.Dispatch();
    }

    static bool HasEnded(ref double end)
    {
        if (end == 0 || Run.Clock.UnscaledNow < end) return false;
        end = 0;
        return true;
    }

    /// <summary>
    /// Gives the player a free unit. On a full board, the unit replaces a unit or box of a lower level. If there is no such item, a box
    /// with the free unit appears as soon as a slot is free.
    /// </summary>
    /// <param name="isInstant">Whether the unit was offered on the main screen.</param>
    /// <param name="origin">The world position from which the unit flies to its slot. Not used if the unit comes in a box.</param>
    /// <returns>The slot of the unit, or null if the unit has to wait for a free slot.</returns>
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
