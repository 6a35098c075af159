using System.Numerics;

namespace Game;

/// <summary>Decides what a drop does: two equal things merge, others change places, a unit goes out on the road, the bin buys it.</summary>
public sealed partial class SlotInteractionManager : AGameModeBehaviour
{
    const float SwapSeconds = 0.3f, ReturnSeconds = 0.2f;

    /// <summary>What the bin pays: a share of the price, but no more than the unit earns in a few seconds, else merging for it would pay.</summary>
    const double SaleShare = 0.01, MaxSaleSeconds = 10;

    /// <summary>Units that are out take part in merges.</summary>
    public static readonly RemoteFlag AllowMergeUnitsOnTrack = new("allow_merge_units_on_track", true);
    public static readonly RemoteFlag AllowDragUnitsOnTrack = new("allow_drag_units_on_track", true);
    public static readonly RemoteFlag AllowMergeIntoBox = new("allow_merge_into_box", true);
    public static readonly RemoteFlag IsTapToMergeActive = new("tap_to_merge", false);

    public required DragCursor DragCursor { get; init; }

    /// <summary>Asks before the best unit is sold. Without it that one stays.</summary>
    public WindowDefinition? ConfirmationWindowDef { get; init; }

    /// <summary>Makes the question that comes before the best unit is sold.</summary>
    public Func<SlotUnitController, CurrencyAmount, object>? AskAboutSale { get; init; }

    /// <summary>Asked before anything else is thrown away.</summary>
    public ConfirmationWindowSetup? DestroyBoxConfirmation { get; init; }

    /// <summary>The level of the unit that a merge has made.</summary>
    public Signal<int> SignalOnMergeUnits { get; } = new();

    protected override void Initialize()
    {
        Subscribe(SlotDragEvents.OnPreDragStart, OnDragStart);
        Subscribe(SlotDragEvents.OnDragContinue, OnDragContinue);
        Subscribe(SlotDragEvents.OnPreDragEnd, OnDragEnd);
    }

    /// <summary>The pointer was lifted. The first step that acts ends the matter.</summary>
    void OnDragEnd(SlotController origin, PointerEvent e)
    {
        if (!e.Used)
        {
            if (TryAssist(origin, e) || origin.IsCurrentlyDraggable && DropOnHovered(origin, e) || TryRescueRecentHover(origin, e)) return;
        }
        if (SlotDragEvents.IsActualDragInProgress) ReturnToSlot(origin);
        if (!e.Used && e.Hovered.Contains(origin.Object)) origin.OnClicked(e);
    }

    bool DropOnHovered(SlotController origin, PointerEvent e)
    {
        foreach (var hovered in e.Hovered)
        {
            var meant = hovered.Get<RaycastExtension>()?.TargetSceneObject.OrNull() ?? hovered;
            if (meant.Get<SlotController>() is { CanCurrentlyReceiveDragEvents: true } slot && slot != origin)
            {
                ProcessSlotInteraction(origin, slot);
                return true;
            }
            if (meant == GameMode.EarningArea.Object && !GameMode.EarningArea.DisableTrackInteraction
                && origin.Content.OrNull() is SlotUnitController { IsEarning: false } unit)
            {
                SendOrRefuse(origin, unit);
                return true;
            }
            if (meant.Get<TrashBin>() is { } bin)
            {
                CompleteAllTweensOnSlot(origin);
                SellSlotContent(origin, bin);
                Vibrations.Vibrate(VibrationIntensity.Moderate);
                return true;
            }
        }
        return false;
    }

    void SendOrRefuse(SlotController origin, SlotUnitController unit)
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

    /// <summary>Merges if the two fit, else they change places.</summary>
    public void ProcessSlotInteraction(SlotController origin, SlotController target)
    {
        CompleteAllTweensOnSlot(origin);
        if (target.IsCompatibleWith(origin)) MergeSlotContents(origin, target);
        else SwapSlotContents(origin, target);
    }

    public static void CompleteAllTweensOnSlot(SlotController slot) => slot.Content.OrNull()?.CompleteAllTweens();

    /// <summary>What would come of two of these.</summary>
    public static int GetMergeLevel(SlotController slot) => slot.Content.OrNull() is IHasUnitLevel item
        ? item.GetUnitLevel() + 1
        : throw new ArgumentException("slot must contain unit", nameof(slot));

    /// <param name="unitLevel">Of the two that merge.</param>
    /// <param name="position">The experience flies up from there.</param>
    public void UpdatePlayerXP(int unitLevel, Vector3 position) =>
        GameMode.Economy.AddPlayerXP(GameMode.Economy.GetUnitMergeXP(unitLevel), position);

    /// <summary>Both must fit.</summary>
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
        Cross(dragged.Content, target.Object.Position, SwapSeconds);
        Cross(target.Content, DragCursor.Object.Position, ReturnSeconds);
    }

    static void Cross(ASlotItemController? item, Vector3 from, float seconds)
    {
        item.OrNull()?.TweenScaleSwapAnim(SwapSeconds);
        item.OrNull()?.TweenFrom(from, seconds);
    }

    /// <summary>Lets what was dragged fly home, from where the cursor shows it.</summary>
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

    /// <summary>What the bin pays for a unit.</summary>
    public static CurrencyAmount GetSaleAmount(Economy economy, int level)
    {
        var price = economy.GetUnitCoinPrice(level);
        return price with { Value = Math.Min(SaleShare * price.Value, MaxSaleSeconds * economy.GetUnitEarnings(level)) };
    }

    /// <summary>The best unit is sold only after a question. Boxes with a unit cannot be sold, other ones are thrown away.</summary>
    public void SellSlotContent(SlotController slot, TrashBin bin)
    {
        if (slot.Content.OrNull() is { CanBeThrownAway: true } item)
        {
            Ask(DestroyBoxConfirmation, slot, () =>
            {
                item.OnThrownAway();
                GameMode.SlotContentManager.RemoveContentFromSlot(slot);
            });
        }
        if (slot.Content.OrNull() is not SlotUnitController unit) return;
        if (unit.Level < GameMode.Economy.CurrentLastUnitLevelDiscovered) SellUnit(slot, bin, unit);
        else Ask(AskAboutSale?.Invoke(unit, GetSaleAmount(GameMode.Economy, unit.Level)), slot, () => SellUnit(slot, bin, unit));
    }

    /// <param name="onYes">Only if the same thing still lies there.</param>
    void Ask(object? question, SlotController slot, Action onYes)
    {
        var data = slot.Data.Content;
        if (ConfirmationWindowDef == null) return;
        UnitorGame.WindowMgr?.OpenWindowOnRoot(ConfirmationWindowDef, question, answer =>
        {
            if (answer.Result is true && slot.Content.OrNull()?.AData == data) onYes();
        });
    }

    /// <summary>Without a question.</summary>
    public void SellUnit(SlotController slot, TrashBin bin, SlotUnitController unit)
    {
        var amount = GetSaleAmount(GameMode.Economy, unit.Level);
        Currency.Instance!.AddCurrency(amount, bin.Object.Position, save: true);
        bin.DisplayEarnings(amount);
        GameMode.SlotContentManager.RemoveContentFromSlot(slot);
    }

    /// <returns>False when there is no partner.</returns>
    public bool TryProcessTapToMerge(SlotController tapped) => FindEquals().Exists(equals => equals.Contains(tapped) && TryMerge(tapped, equals));

    /// <summary>Merges the lowest pair.</summary>
    /// <returns>False when there is none.</returns>
    public bool TryProcessTapToMerge() => FindEquals().Exists(equals => equals.Skip(1).Any(slot => TryMerge(slot, equals)));

    List<List<SlotController>> FindEquals()
    {
        var levels = new List<List<SlotController>>();
        GameMode.SlotContentManager.GetUnitSlotsByLevel(levels, draggableOnly: true);
        return levels;
    }

    /// <summary>Not all that are of one level merge: nothing is better than the best.</summary>
    bool TryMerge(SlotController slot, List<SlotController> equals)
    {
        if (equals.Find(other => other != slot && other.IsCompatibleWith(slot)) is not { } partner) return false;
        ProcessSlotInteraction(slot, partner);
        return true;
    }
}
