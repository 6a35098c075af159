using System.Globalization;

namespace Game;

/// <summary>
/// A button that gives the player a free unit for watching a video. It is disabled or hidden while this unit is not on offer.
/// </summary>
public abstract class ABaseFreeUnitVideoButton : VideoButtonWithErrorMessage
{
    GameMode? _mode;

    /// <summary>Disables the video button while no free unit is on offer. If this is null, the button is hidden instead.</summary>
    public CanvasGroup? CanvasGroup { get; init; }

    /// <summary>The type of the box in which the free unit comes to the board.</summary>
    public BoxQuality BoxType { get; init; } = BoxQuality.Shop;

    protected FreeUnitOfferManager? Offers => _mode?.FreeUnitOfferManager;
    protected int Level { get; set; }

    /// <summary>Whether the button for a free unit is on the main screen instead of in the shop.</summary>
    protected abstract bool IsInstant { get; }

    protected virtual bool IsAvailable => Offers != null && Offers.HidesPrice(Level);

    public void Initialize(GameMode mode, int level)
    {
        // Stays subscribed while the button is hidden, because UpdateState shows it again.
        Subscribe(mode.FreeUnitOfferManager.OrNull()?.RefreshSignal, UpdateState, Until.Destroyed);
        (_mode, Level) = (mode, level);
        UpdateState();
    }

    protected virtual void UpdateState()
    {
        if (!IsAvailable) Pointer.AbsorbHastyClick(Object);
        if (CanvasGroup == null) Object.Active = IsAvailable;
        else CanvasGroup.Interactable = IsAvailable;
    }

    /// <summary>
    /// Starts the video. Until the video ends, no free boxes appear, because they could take the slot that the free unit needs.
    /// </summary>
    protected override void OnClick()
    {
        if (!IsAvailable) return;
        bool isOffered = IsInstant || Offers!.IsOffered(Level);
        if (isOffered && !_mode!.UnitStore.CanMakeRoom(Level, Removable.Everything))
        {
            HintMessagesManager.SpawnMessage(HintMessagesManager.AllSlotsOccupiedTerm, HintMessagesManager.ColorNegative, Object);
            return;
        }
        _mode!.UnitBoxManager.Suspend();
        if (isOffered) base.OnClick();
        else OnFailedToStartVideo();
    }

    protected override void OnVideoWatched()
    {
        base.OnVideoWatched();
        if (Offers != null) Offers.GrantFreeUnit(Level, BoxType, IsInstant, Object.Position);
    }

    protected override void End(Signal outcome)
    {
        _mode!.UnitBoxManager.Resume();
        base.End(outcome);
        UpdateState();
    }
}

/// <summary>Replaces the price of a unit in the shop while that unit is free for a video.</summary>
public sealed class FreeUnitVideoButton : ABaseFreeUnitVideoButton
{
    protected override bool IsInstant => false;
}

/// <summary>Offers a free unit for a video on the main screen.</summary>
public sealed class InstantFreeUnitVideoButton : ABaseFreeUnitVideoButton
{
    public required Image FreeUnitImage { get; init; }
    public required Label FreeUnitLevelDisplay { get; init; }
    public required SceneObject HintFree { get; init; }

    /// <summary>The number of free units that are left. Replaces <see cref="HintFree"/> if that number is limited.</summary>
    public required Label HintLimitNumber { get; init; }

    protected override bool IsInstant => true;

    /// <summary>
    /// Whether a free unit is ready. Also true if no video is available, because a click then explains this to the player.
    /// </summary>
    protected override bool IsAvailable => Offers != null && Offers.IsFreeUnitReady;

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscribe(GameMode.OnGameModeChanged, FollowMode);
    }

    void FollowMode() => Initialize(GameMode.Current!, 0);

    protected override void UpdateState()
    {
        if (Offers == null) return;
        bool isLimited = Offers.UseInstantFreeUnitLimit;
        long left = Offers.NumInstantFreeUnitsRemaining;
        Level = Offers.GetBestAvailableFreeUnitLevel();
        (HintFree.Active, HintLimitNumber.Object.Active) = (!isLimited, isLimited);
        HintLimitNumber.Text = left.ToString(CultureInfo.InvariantCulture);
        Object.Active = Level > 0 && left != 0;
        if (!Object.Active) return;
        var skin = GameMode.Current!.GameModeSkin;
        FreeUnitImage.Sprite = skin.GetUnitSkinByLevel(Level).GetFrontSprite();
        skin.ApplyUnitCenterPivotOffset(FreeUnitImage);
        FreeUnitLevelDisplay.Text = Level.ToString(CultureInfo.InvariantCulture);
        base.UpdateState();
    }
}

/// <summary>Shows on the button for a free unit how long the player has to wait for the next free unit.</summary>
public sealed class FreeOfferCooldownDisplay : Component
{
    public required Image CooldownFill { get; init; }

    /// <summary>The mark on the button for a free unit. Hidden while the player has to wait for the next free unit.</summary>
    public required SceneObject FreeTag { get; init; }

    protected override void OnFrame()
    {
        if (GameMode.CurrentIfReady?.FreeUnitOfferManager is not { } offers) return;
        CooldownFill.Fill = offers.CooldownRemaining;
        FreeTag.Active = offers.IsFreeUnitReady;
    }
}
