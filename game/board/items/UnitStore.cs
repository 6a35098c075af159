using System.Numerics;

namespace Game;

public enum PurchaseUnitResult { Success, AllSlotsOccupied, InsufficientFunds }

/// <summary>What may be removed from a full board to make room for a better unit.</summary>
[Flags]
public enum Removable
{
    Nothing = 0, Units = 1, FreeBoxes = 2, GoldBoxes = 4, ShopBoxes = 8, Everything = 15,

    /// <summary>
    /// An item is removed only if the board is full and no two items on it can merge. If no other item can be removed, a box that asks for
    /// a code or a rating can be removed, too.
    /// </summary>
    LastResort = 16,
}

/// <summary>Puts bought and granted units on the board.</summary>
public sealed class UnitStore : AGameModeBehaviour
{
    /// <summary>
    /// Whether units can still be bought with coins if the board is full and nothing on it can merge. An item is then removed to make room.
    /// </summary>
    public static readonly RemoteFlag AllowOverwriteLowLvlUnits = new("allow_overwrite_low_units", false);

    /// <summary>What may be removed from a full board to make room for a unit that the player buys with coins.</summary>
    public static Removable RemovableForCoins =>
        AllowOverwriteLowLvlUnits ? Removable.Units | Removable.FreeBoxes | Removable.LastResort : Removable.Nothing;

    /// <summary>Dispatched when a unit was bought, with its level, the type of its box and the price.</summary>
    public Signal<int, BoxQuality, CurrencyAmount> OnUnitPurchased { get; } = new();

    /// <summary>Dispatched when a unit was given for free, with its level and the type of its box.</summary>
    public Signal<int, BoxQuality> OnFreeUnitGranted { get; } = new();

    IReadOnlyList<SlotController> Slots => GameMode.SlotManager.Slots;

    public bool AreSlotsFull => GameMode.SlotContentManager.SlotsOccupied;

    /// <summary>
    /// Buys a unit when the player presses its price. If the board is full, an item is removed to make room, if possible. Sometimes, the
    /// <see cref="BigSaleOfferManager"/> opens an offer of several units instead. Then, nothing is removed or paid until the player answers
    /// it.
    /// </summary>
    /// <param name="origin">The world position from which the unit flies to its slot. Not used if the unit comes in a box.</param>
    /// <param name="offersUpgrade">Whether the player may be offered a better unit afterwards.</param>
    /// <returns>The result. Also Success if an offer of several units has opened instead.</returns>
    public PurchaseUnitResult Buy(int level, BoxQuality boxType, Vector3 origin, bool offersUpgrade)
    {
        var price = GameMode.Economy.GetUnitShopPrice(level);
        bool isRare = price.ID == GameMode.RareCurrency;
        var sale = GameMode.GetService<BigSaleOfferManager>().OrNull();
        if (Currency.Instance!.HasEnoughCurrency(price))
        {
            var removable = isRare ? Removable.Everything : RemovableForCoins;
            if (!CanMakeRoom(level, removable)) return PurchaseUnitResult.AllSlotsOccupied;
            if (!isRare && sale != null && sale.TryTriggerBigSale(level)) return PurchaseUnitResult.Success;
            MakeRoom(level, removable);
        }
        var result = PurchaseUnit(level, boxType, origin, raisesPrice: true, out var slot);
        if (result != PurchaseUnitResult.Success) return result;
        if (offersUpgrade && sale is not { IsEnabled: true }) TryOfferFreeUpgrade(level, boxType, slot!);
        if (isRare) UnitorGame.EventAggregator?.Trigger(new EventUnitBoughtForDiamonds(price.Value, level));
        return result;
    }

    void TryOfferFreeUpgrade(int level, BoxQuality boxType, SlotController slot)
    {
        var (mode, windows) = (GameMode, UnitorGame.WindowMgr!);
        if (!mode.StatisticsManager.IsFreeUpgradeAvailable(level) || windows.GetOpenedWindow(WindowID.FreeUpgrade) != null) return;
        if (Chance.Range(0, 100) >= mode.Economy.GetFreeUpgradeChance(level)) return;
        if (windows.OpenWindowOnRoot(WindowID.FreeUpgrade, new FreeUpgradeContext(level, mode, slot)) is not { } offer) return;
        offer.OnAnswer<FreeUpgradeResult>(answer =>
        {
            mode.StatisticsManager.AddNewFreeUpgradeTimestamp(answer is { AcceptedUpgrade: true });
            if (answer is { AcceptedUpgrade: true }) UpgradePurchase(level, answer.UpgradedLevel, boxType, answer.TargetSlot);
        });
    }

    /// <summary>Buys a unit if a slot is free. <see cref="Buy"/> can also make room on a full board, and open special offers.</summary>
    /// <param name="origin">The world position from which the unit flies to its slot. Not used if the unit comes in a box.</param>
    /// <param name="raisesPrice">Whether the next unit of this level costs more.</param>
    public PurchaseUnitResult PurchaseUnit(int level, BoxQuality boxType, Vector3 origin, bool raisesPrice, out SlotController? slot)
    {
        slot = null;
        var (economy, wallet) = (GameMode.Economy, Currency.Instance!);
        var price = economy.GetUnitShopPrice(level);
        bool isRare = price.ID == GameMode.RareCurrency;
        if (!wallet.HasEnoughCurrency(price))
        {
            if (isRare) UnitorGame.WindowExt?.OnInsufficientGems();
            return PurchaseUnitResult.InsufficientFunds;
        }
        slot = Place(level, boxType, origin);
        if (slot == null) return PurchaseUnitResult.AllSlotsOccupied;
        if (raisesPrice) economy.IncrementNumUnitsBought(level); // done before the payment, because listeners of the payment read the new price
        wallet.SpendCurrency(price, save: true);
        if (isRare) economy.IncrementNumUnitsBoughtWithDiamonds();
        OnUnitPurchased.Dispatch(level, boxType, price);
        return PurchaseUnitResult.Success;
    }

    SlotController? Place(int level, BoxQuality boxType, Vector3 origin) => boxType == BoxQuality.None
        ? GameMode.SlotContentManager.AddUnit(level, origin)
        : GameMode.UnitBoxManager.SpawnBox(level, boxType);

    /// <returns>The unit's slot, or null if the board is full.</returns>
    public SlotController? GrantFreeUnit(int level, BoxQuality boxType, Vector3 origin)
    {
        var slot = Place(level, boxType, origin);
        if (slot != null) AnnounceFreeUnit(level, boxType);
        return slot;
    }

    public void OverwriteSlotContentWithUnit(int level, BoxQuality boxType, SlotController slot, Vector3 origin)
    {
        var contents = GameMode.SlotContentManager;
        contents.RemoveContentFromSlot(slot);
        if (boxType == BoxQuality.None) contents.AddUnitToSlot(level, slot, origin);
        else GameMode.UnitBoxManager.SpawnBox(level, boxType, slot);
        AnnounceFreeUnit(level, boxType);
    }

    /// <summary>
    /// Replaces a bought unit with a better one. If its slot now holds something else, the better unit comes in a box as soon as a slot is
    /// free.
    /// </summary>
    public void UpgradePurchase(int boughtLevel, int level, BoxQuality boxType, SlotController slot)
    {
        if (slot.Content.OrNull() is IHasUnitLevel item && item.GetUnitLevel() == boughtLevel)
            OverwriteSlotContentWithUnit(level, boxType, slot, slot.Object.Position);
        else
        {
            GameMode.UnitBoxManager.SpawnBoxWhenSlotAvailable(level, boxType);
            AnnounceFreeUnit(level, boxType);
        }
    }

    void AnnounceFreeUnit(int level, BoxQuality boxType)
    {
        OnFreeUnitGranted.Dispatch(level, boxType);
        UnitorGame.EventAggregator?.Trigger(new EventUnitRewardReceived(level));
    }

    /// <summary>Returns whether a slot is empty, or an item could be removed to make room for a unit.</summary>
    /// <inheritdoc cref="FindSlotToFree"/>
    public bool CanMakeRoom(int forUnitLevel, Removable removable) => !AreSlotsFull || FindSlotToFree(forUnitLevel, removable) != null;

    /// <summary>If the board is full, removes an item to make room for a unit.</summary>
    /// <inheritdoc cref="FindSlotToFree"/>
    /// <returns>Whether a slot is free now.</returns>
    public bool MakeRoom(int forUnitLevel, Removable removable) => !AreSlotsFull || TryFreeUpSlot(forUnitLevel, removable);

    /// <summary>
    /// Removes an item to make room for a better unit. Does not check first whether a slot is free, unless
    /// <see cref="Removable.LastResort"/> is set. A removed box that was bought or earned comes back as soon as a slot is free.
    /// </summary>
    /// <inheritdoc cref="FindSlotToFree"/>
    /// <returns>Whether an item was removed.</returns>
    public bool TryFreeUpSlot(int forUnitLevel, Removable removable)
    {
        if (FindSlotToFree(forUnitLevel, removable) is not { } slot) return false;
        GameMode.AutoHandManager.PutHandAway(); // the animated hand may be dragging the item that is removed here
        if (slot.Content.OrNull() is UnitBoxController { BoxQuality: > BoxQuality.Free } box)
            GameMode.SaveData.Slots.EnqueueUnitBox(new UnitBoxSO { UnitLevel = box.GetUnitLevel(), BoxQuality = box.BoxQuality });
        slot.Content.OrNull()?.OnThrownAway();
        GameMode.SlotContentManager.RemoveContentFromSlot(slot);
        return true;
    }

    /// <summary>
    /// Finds the item to remove for a better unit: the unit box with the lowest level, else the unit with the lowest level. With
    /// <see cref="Removable.LastResort"/>, a box that asks for a code or a rating can be the last choice.
    /// </summary>
    /// <param name="forUnitLevel">The level of the unit that needs a slot. Units and unit boxes are removed only if their level is
    /// lower.</param>
    /// <param name="removable">What may be removed. If <see cref="AllowOverwriteLowLvlUnits"/> is on, this also includes units below
    /// <see cref="GetSmallestUsefulUnitLevel"/>.</param>
    /// <returns>The slot of the item to remove, or null if nothing is removable.</returns>
    public SlotController? FindSlotToFree(int forUnitLevel, Removable removable)
    {
        bool isLastResort = removable.HasFlag(Removable.LastResort);
        if (isLastResort && !GameMode.SlotContentManager.IsSlotsJammed) return null;
        int maxUnitLevel = GetMaxRemovableUnitLevel(forUnitLevel, removable);
        var slot = FindLowestLevel<UnitBoxController>(box => box.GetUnitLevel() < forUnitLevel && removable.HasFlag(GetFlag(box.BoxQuality)))
            ?? FindLowestLevel<SlotUnitController>(unit => unit.Level <= maxUnitLevel);
        if (slot != null || !isLastResort) return slot;
        // A promo-code or rating box is removed only for a unit that is at least as good as the best one that the instant-buy button can
        // offer.
        bool isBestForCoins = forUnitLevel >= GameMode.Economy.GetInstantBuyUnitLevel(double.PositiveInfinity);
        return isBestForCoins ? Slots.LastOrDefault(slot => slot.Content.OrNull() is PromoCodeBoxController or RateBoxController) : null;
    }

    /// <summary>Finds the item with the lowest level. If several items have that level, the last one on the board is chosen.</summary>
    SlotController? FindLowestLevel<T>(Predicate<T> isRemovable) where T : ASlotItemController, IHasUnitLevel =>
        Slots.Reverse().Where(slot => slot.Content.OrNull() is T item && isRemovable(item)).MinBy(slot => ((T)slot.Content!).GetUnitLevel());

    int GetMaxRemovableUnitLevel(int forUnitLevel, Removable removable)
    {
        if (removable.HasFlag(Removable.Units)) return forUnitLevel - 1;
        return AllowOverwriteLowLvlUnits ? Math.Min(forUnitLevel, GetSmallestUsefulUnitLevel()) - 1 : 0;
    }

    static Removable GetFlag(BoxQuality quality) => quality switch
    {
        BoxQuality.Free => Removable.FreeBoxes,
        BoxQuality.Golden => Removable.GoldBoxes,
        _ => Removable.ShopBoxes,
    };

    /// <summary>
    /// Returns the lowest unit level from which the player can still merge up to a new best unit. For weaker units, the board has too few
    /// slots.
    /// </summary>
    public int GetSmallestUsefulUnitLevel()
    {
        int usableSlots = Slots.Count(slot => slot.Content.OrNull() is null or IHasUnitLevel);
        // The result is 5, for example, if there are 4 usable slots and 7 is the best level so far: units of the levels 5, 5, 6 and 7 can
        // merge up to level 8.
        return GameMode.Economy.CurrentLastUnitLevelDiscovered - usableSlots + 2;
    }
}
