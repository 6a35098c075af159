using System.Globalization;

namespace Game;

/// <summary>Brings a unit for a video, as long as it is the one on offer.</summary>
public abstract class ABaseFreeUnitVideoButton : VideoButtonWithErrorMessage
{
    GameMode? _mode;

    /// <summary>Keeps the button in sight between two offers.</summary>
    public CanvasGroup? CanvasGroup { get; init; }

    /// <summary>What comes to the board: a box of that look.</summary>
    public BoxQuality BoxType { get; init; } = BoxQuality.Shop;

    protected FreeUnitOfferManager? Offers => _mode?.FreeUnitOfferManager;
    protected int Level { get; set; }

    /// <summary>Without a visit to the shop.</summary>
    protected abstract bool IsInstant { get; }

    protected virtual bool IsAvailable => Offers != null && Offers.HidesPrice(Level);

    public void Initialize(GameMode mode, int level)
    {
        Subscribe(mode.FreeUnitOfferManager.OrNull()?.RefreshSignal, UpdateState, Until.Destroyed); // also while it is off: this brings it back
        (_mode, Level) = (mode, level);
        UpdateState();
    }

    protected virtual void UpdateState()
    {
        if (!IsAvailable) Pointer.AbsorbHastyClick(Object);
        if (CanvasGroup == null) Object.Active = IsAvailable;
        else CanvasGroup.Interactable = IsAvailable;
    }

    /// <summary>No free box takes the place while the video plays.</summary>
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

/// <summary>Stands in the place of a unit's price while that unit comes for a video.</summary>
public sealed class FreeUnitVideoButton : ABaseFreeUnitVideoButton
{
    protected override bool IsInstant => false;
}

/// <summary>Stands on the main screen with whatever is on offer.</summary>
public sealed class InstantFreeUnitVideoButton : ABaseFreeUnitVideoButton
{
    public required Image FreeUnitImage { get; init; }
    public required Label FreeUnitLevelDisplay { get; init; }
    public required SceneObject HintFree { get; init; }

    /// <summary>Takes its place where only some are given.</summary>
    public required Label HintLimitNumber { get; init; }

    protected override bool IsInstant => true;

    /// <summary>It has no price to make room for: without a video it says why there is none.</summary>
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

/// <summary>Lies over the offer until the next unit is free.</summary>
public sealed class FreeOfferCooldownDisplay : Component
{
    public required Image CooldownFill { get; init; }

    /// <summary>The sign that a unit is free; switched off while none is.</summary>
    public required SceneObject FreeTag { get; init; }

    protected override void OnFrame()
    {
        if (GameMode.CurrentIfReady?.FreeUnitOfferManager is not { } offers) return;
        CooldownFill.Fill = offers.CooldownRemaining;
        FreeTag.Active = offers.IsFreeUnitReady;
    }
}
