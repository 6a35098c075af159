using System.Numerics;

namespace Game;

/// <summary>
/// Decides what happens when an item is dropped: it merges with an equal one, swaps slots with another, is sent to the road, or goes into
/// the bin.
/// </summary>
public sealed partial class SlotInteractionManager : AGameModeBehaviour
{
    const float SwapSeconds = 0.3f, ReturnSeconds = 0.2f;

    /// <summary>
    /// The bin pays this fraction of a unit's price, but at most what the unit earns in <see cref="MaxSaleSeconds"/> seconds. Otherwise, it
    /// would be profitable to merge units just to sell them.
    /// </summary>
    const double SaleFraction = 0.01, MaxSaleSeconds = 10;

    public static readonly RemoteFlag AllowMergeUnitsOnTrack = new("allow_merge_units_on_track", true);
    public static readonly RemoteFlag AllowDragUnitsOnTrack = new("allow_drag_units_on_track", true);
    public static readonly RemoteFlag AllowMergeIntoBox = new("allow_merge_into_box", true);
    public static readonly RemoteFlag IsTapToMergeActive = new("tap_to_merge", false);

    public required DragCursor DragCursor { get; init; }

    /// <summary>
    /// The window that asks for confirmation before the best unit is sold or a box is thrown away. If null, neither is possible.
    /// </summary>
    public WindowDefinition? ConfirmationWindowDef { get; init; }

    /// <summary>Creates the question that is shown before the best unit is sold for the given amount.</summary>
    public Func<SlotUnitController, CurrencyAmount, object>? AskAboutSale { get; init; }

    /// <summary>The question that is shown before a box is thrown away.</summary>
    public ConfirmationWindowSetup? DestroyBoxConfirmation { get; init; }

    /// <summary>Dispatched after a merge, with the level of the new unit.</summary>
    public Signal<int> SignalOnMergeUnits { get; } = new();

    protected override void Initialize()
    {
        Subscribe(SlotDragEvents.OnPreDragStart, OnDragStart);
        Subscribe(SlotDragEvents.OnDragContinue, OnDragContinue);
        Subscribe(SlotDragEvents.OnPreDragEnd, OnDragEnd);
    }

    /// <summary>
    /// Drops the dragged item on a target, or returns it to its slot if there is none. If the pointer is still above the item's own slot,
    /// the slot is clicked.
    /// </summary>
    void OnDragEnd(SlotController origin, PointerEvent e)
    {
        if (!e.Used)
        {
            if (TryAssist(origin, e) || origin.IsCurrentlyDraggable && DropOnHovered(origin, e) || TryDropOnRecentSlot(origin, e)) return;
        }
        if (SlotDragEvents.IsActualDragInProgress) ReturnToSlot(origin);
        if (!e.Used && e.Hovered.Contains(origin.Object)) origin.OnClicked(e);
    }

    bool DropOnHovered(SlotController origin, PointerEvent e)
    {
        foreach (var hovered in e.Hovered)
        {
            var dropTarget = hovered.Get<RaycastExtension>()?.TargetSceneObject.OrNull() ?? hovered;
            if (dropTarget.Get<SlotController>() is { CanCurrentlyReceiveDragEvents: true } slot && slot != origin)
            {
                ProcessSlotInteraction(origin, slot);
                return true;
            }
            if (dropTarget == GameMode.EarningArea.Object && !GameMode.EarningArea.DisableTrackInteraction
                && origin.Content.OrNull() is SlotUnitController { IsEarning: false } unit)
            {
                SendToRoadOrReturn(origin, unit);
                return true;
            }
            if (dropTarget.Get<TrashBin>() is { } bin)
            {
                CompleteAllTweensOnSlot(origin);
                SellSlotContent(origin, bin);
                Vibrations.Vibrate(VibrationIntensity.Moderate);
                return true;
            }
        }
        return false;
    }

    void SendToRoadOrReturn(SlotController origin, SlotUnitController unit)
    {
        if (!GameMode.EarningArea.IsFull())
        {
            unit.CompleteAllTweens();
            SendUnitToEarningArea(unit);
            return;
        }
        ReturnToSlot(origin);
        HintMessagesManager.SpawnMessage(HintMessagesManager.TrackIsFullTerm, HintMessagesManager.ColorNegative, unit.Object);
        Vibrations.Vibrate(VibrationIntensity.Light);
    }

    /// <summary>Merges the contents of the two slots if possible. Otherwise, swaps them if <paramref name="origin"/> allows it.</summary>
    public void ProcessSlotInteraction(SlotController origin, SlotController target)
    {
        CompleteAllTweensOnSlot(origin);
        if (target.IsCompatibleWith(origin)) MergeSlotContents(origin, target);
        else SwapSlotContents(origin, target);
    }

    public static void CompleteAllTweensOnSlot(SlotController slot) => slot.Content.OrNull()?.CompleteAllTweens();

    /// <summary>Returns the level of the unit that results when the content of the slot merges with an equal item.</summary>
    public static int GetMergeLevel(SlotController slot) => slot.Content.OrNull() is IHasUnitLevel item
        ? item.GetUnitLevel() + 1
        : throw new ArgumentException("slot must contain unit", nameof(slot));

    /// <param name="unitLevel">The level of the two units that merge.</param>
    /// <param name="position">The world position at which the animation of the gained experience starts.</param>
    public void UpdatePlayerXP(int unitLevel, Vector3 position) =>
        GameMode.Economy.AddPlayerXP(GameMode.Economy.GetUnitMergeXP(unitLevel), position);

    /// <summary>Must only be called if the contents of the two slots can merge.</summary>
    public void MergeSlotContents(SlotController origin, SlotController target)
    {
        Vibrations.Vibrate(VibrationIntensity.Moderate);
        int newLevel = GetMergeLevel(origin), oldLevel = newLevel - 1;
        UpdatePlayerXP(oldLevel, target.Object.Position);
        GameMode.SlotContentManager.RemoveContentFromSlot(origin);
        GameMode.SlotContentManager.RemoveContentFromSlot(target);
        var unit = GameMode.SlotContentManager.AddUnitToSlot(newLevel, target)!;
        SignalOnMergeUnits.Dispatch(newLevel);
        if (newLevel > GameMode.Economy.CurrentLastUnitLevelDiscovered) Discover(newLevel);

        var skin = GameMode.GameModeSkin;
        var animation = Pools.MergeAnims.Spawn(skin.MergeAnimTemplate, target.ContentParent);
        animation.Object.LocalPosition = Vector3.Zero;
        animation.Initialize(skin.GetUnitSkinByLevel(oldLevel), skin.GetUnitSkinByLevel(newLevel), target, unit);
    }

    public void SwapSlotContents(SlotController dragged, SlotController target)
    {
        if (!dragged.AllowsSwapping) return;
        Sound.Play(GameMode.GameModeSkin.SoundModel.SwapEffect);
        Vibrations.Vibrate(VibrationIntensity.Light);
        (dragged.Content, target.Content) = (target.Content, dragged.Content);
        AnimateSwap(dragged.Content, target.Object.Position, SwapSeconds);
        AnimateSwap(target.Content, DragCursor.Object.Position, ReturnSeconds);
    }

    static void AnimateSwap(ASlotItemController? item, Vector3 from, float seconds)
    {
        item.OrNull()?.TweenFrom(from, seconds);
        item.OrNull()?.TweenScaleSwapAnim(SwapSeconds); // called last, because TweenFrom hides the shadow for half of the flight
    }

    /// <summary>Lets the dragged item fly from the cursor back to its slot.</summary>
    public void ReturnToSlot(SlotController origin)
    {
        if (origin.Content.OrNull() is { } item)
            item.TweenFrom(item.Object.Position - item.GetDragPivot().Position + DragCursor.Object.Position, ReturnSeconds);
    }

    public void SendUnitToEarningArea(SlotUnitController unit)
    {
        Sound.Play(GameMode.GameModeSkin.SoundModel.PutCarOnTrack);
        Vibrations.Vibrate(VibrationIntensity.Moderate);
        unit.IsEarning = true;
    }

    /// <summary>Returns the money that the player gets for selling a unit of this level.</summary>
    public static CurrencyAmount GetSaleAmount(Economy economy, int level)
    {
        var price = economy.GetUnitCoinPrice(level);
        return price with { Value = Math.Min(SaleFraction * price.Value, MaxSaleSeconds * economy.GetUnitEarnings(level)) };
    }

    /// <summary>
    /// Sells a unit, or throws away a box without a unit, such as a boost box. The player has to confirm this, except for units below the
    /// best level. Boxes that contain a unit stay in their slots.
    /// </summary>
    public void SellSlotContent(SlotController slot, TrashBin bin)
    {
        if (slot.Content.OrNull() is { CanBeThrownAway: true } item)
        {
            AskForConfirmation(DestroyBoxConfirmation, slot, () =>
            {
                item.OnThrownAway();
                GameMode.SlotContentManager.RemoveContentFromSlot(slot);
            });
        }
        if (slot.Content.OrNull() is not SlotUnitController unit) return;
        if (unit.Level < GameMode.Economy.CurrentLastUnitLevelDiscovered) SellUnit(slot, bin, unit);
        else AskForConfirmation(AskAboutSale?.Invoke(unit, GetSaleAmount(GameMode.Economy, unit.Level)), slot, () => SellUnit(slot, bin, unit));
    }

    /// <param name="onYes">Called if the player confirms and the slot still has the same content.</param>
    void AskForConfirmation(object? question, SlotController slot, Action onYes)
    {
        var data = slot.Data.Content;
        if (ConfirmationWindowDef == null) return;
        UnitorGame.WindowMgr?.OpenWindowOnRoot(ConfirmationWindowDef, question, answer =>
        {
            if (answer.Result is true && slot.Content.OrNull()?.AData == data) onYes();
        });
    }

    /// <summary>Sells a unit without asking for confirmation.</summary>
    public void SellUnit(SlotController slot, TrashBin bin, SlotUnitController unit)
    {
        var amount = GetSaleAmount(GameMode.Economy, unit.Level);
        Currency.Instance!.AddCurrency(amount, bin.Object.Position, save: true);
        bin.DisplayEarnings(amount);
        GameMode.SlotContentManager.RemoveContentFromSlot(slot);
    }

    /// <returns>False if no other item can merge with the item in the tapped slot.</returns>
    public bool TryProcessTapToMerge(SlotController tapped) => GetSlotsByLevel().Exists(equals => equals.Contains(tapped) && TryMerge(tapped, equals));

    /// <summary>Merges the pair of items with the lowest level.</summary>
    /// <returns>False if no two items on the board can merge.</returns>
    public bool TryProcessTapToMerge() => GetSlotsByLevel().Exists(equals => equals.Skip(1).Any(slot => TryMerge(slot, equals)));

    List<List<SlotController>> GetSlotsByLevel()
    {
        var levels = new List<List<SlotController>>();
        GameMode.SlotContentManager.GetUnitSlotsByLevel(levels, draggableOnly: true);
        return levels;
    }

    /// <summary>
    /// Merges the item in the slot with another item of the same level. Returns false if that is impossible, for example at the highest
    /// level.
    /// </summary>
    bool TryMerge(SlotController slot, List<SlotController> equals)
    {
        if (equals.Find(other => other != slot && other.IsCompatibleWith(slot)) is not { } partner) return false;
        ProcessSlotInteraction(slot, partner);
        return true;
    }
}
