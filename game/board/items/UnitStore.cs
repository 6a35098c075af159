using System.Numerics;

namespace Game;

public enum PurchaseUnitResult { Success, AllSlotsOccupied, InsufficientFunds }

/// <summary>What may give way to a better unit on a full board.</summary>
[Flags]
public enum Removable
{
    Nothing = 0, Units = 1, FreeBoxes = 2, GoldBoxes = 4, ShopBoxes = 8, Everything = 15,

    /// <summary>Only where no merge could make room. If nothing else can go there, a box does that asks for a code or a rating: it comes again.</summary>
    LastResort = 16,
}

/// <summary>Puts bought and granted units on the board.</summary>
public sealed class UnitStore : AGameModeBehaviour
{
    /// <summary>Coins also buy on a full board: where nothing merges, the weakest thing gives way.</summary>
    public static readonly RemoteFlag AllowOverwriteLowLvlUnits = new("allow_overwrite_low_units", false);

    /// <summary>What gives way to a unit that is paid with coins.</summary>
    public static Removable RemovableForCoins =>
        AllowOverwriteLowLvlUnits ? Removable.Units | Removable.FreeBoxes | Removable.LastResort : Removable.Nothing;

    /// <summary>Level, box type and price.</summary>
    public Signal<int, BoxQuality, CurrencyAmount> OnUnitPurchased { get; } = new();

    /// <summary>A unit was given, with its level and the type of its box.</summary>
    public Signal<int, BoxQuality> OnFreeUnitGranted { get; } = new();

    public bool AreSlotsFull => GameMode.SlotContentManager.SlotsOccupied;

    /// <summary>
    /// What a press on "Buy" does. On a full board something gives way, but only when no sale takes the purchase over; and who has bought
    /// a unit may be offered a better one.
    /// </summary>
    /// <param name="origin">Where the unit flies from.</param>
    /// <returns>Success also when a sale has taken over.</returns>
    public PurchaseUnitResult Buy(int level, BoxQuality boxType, Vector3 origin, bool offersUpgrade)
    {
        var price = GameMode.Economy.GetUnitShopPrice(level);
        bool isRare = price.ID == GameMode.RareCurrency;
        var sale = GameMode.GetService<BigSaleOfferManager>().OrNull();
        if (Currency.Instance!.HasEnoughCurrency(price))
        {
            var mayGo = isRare ? Removable.Everything : RemovableForCoins;
            if (!CanMakeRoom(level, mayGo)) return PurchaseUnitResult.AllSlotsOccupied;
            if (!isRare && sale != null && sale.TryTriggerBigSale(level)) return PurchaseUnitResult.Success;
            MakeRoom(level, mayGo);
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

    /// <summary>The purchase alone: what it costs, and a free place.</summary>
    /// <param name="origin">Where the unit flies from.</param>
    /// <param name="raisesPrice">The next one of its level costs more.</param>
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
        if (raisesPrice) economy.IncrementNumUnitsBought(level); // first: whoever hears of the money then looks at the new prices
        wallet.SpendCurrency(price, save: true);
        if (isRare) economy.IncrementNumUnitsBoughtWithDiamonds();
        OnUnitPurchased.Dispatch(level, boxType, price);
        return PurchaseUnitResult.Success;
    }

    SlotController? Place(int level, BoxQuality boxType, Vector3 origin) => boxType == BoxQuality.None
        ? GameMode.SlotContentManager.AddUnit(level, origin)
        : GameMode.UnitBoxManager.SpawnBox(level, boxType);

    /// <returns>None on a full board; then nothing was granted.</returns>
    public SlotController? GrantFreeUnit(int level, BoxQuality boxType, Vector3 origin)
    {
        var slot = Place(level, boxType, origin);
        if (slot != null) AnnounceFreeUnit(level, boxType);
        return slot;
    }

    /// <summary>Whatever stands on the place gives way.</summary>
    public void OverwriteSlotContentWithUnit(int level, BoxQuality boxType, SlotController slot, Vector3 origin)
    {
        var contents = GameMode.SlotContentManager;
        contents.RemoveContentFromSlot(slot);
        if (boxType == BoxQuality.None) contents.AddUnitToSlot(level, slot, origin);
        else GameMode.UnitBoxManager.SpawnBox(level, boxType, slot);
        AnnounceFreeUnit(level, boxType);
    }

    /// <summary>Puts a better unit in the place of a bought one. If something else stands there by now, it comes elsewhere.</summary>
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

    /// <summary>Whether there is room for a unit, or something would give way to it.</summary>
    /// <inheritdoc cref="FindSlotToFree"/>
    public bool CanMakeRoom(int forUnitLevel, Removable mayGo) => !AreSlotsFull || FindSlotToFree(forUnitLevel, mayGo) != null;

    /// <summary>Something gives way to a unit, but only on a full board.</summary>
    /// <inheritdoc cref="FindSlotToFree"/>
    /// <returns>Whether there is room now.</returns>
    public bool MakeRoom(int forUnitLevel, Removable mayGo) => !AreSlotsFull || TryFreeUpSlot(forUnitLevel, mayGo);

    /// <summary>Takes away what may go for a better unit, if there is something. What was bought or earned comes back once there is room.</summary>
    /// <inheritdoc cref="FindSlotToFree"/>
    public bool TryFreeUpSlot(int forUnitLevel, Removable mayGo)
    {
        if (FindSlotToFree(forUnitLevel, mayGo) is not { } slot) return false;
        GameMode.AutoHandManager.PutHandAway(); // it may be about to clear the same place
        if (slot.Content.OrNull() is UnitBoxController { BoxQuality: > BoxQuality.Free } box)
            GameMode.SaveData.Slots.EnqueueUnitBox(new UnitBoxSO { UnitLevel = box.GetUnitLevel(), BoxQuality = box.BoxQuality });
        slot.Content.OrNull()?.OnThrownAway();
        GameMode.SlotContentManager.RemoveContentFromSlot(slot);
        return true;
    }

    /// <summary>What would give way to a better unit: the cheapest box that may go, else the cheapest unit, else a box with a question.</summary>
    /// <param name="mayGo">Units that no merge needs any more also go without being named, if <see cref="AllowOverwriteLowLvlUnits"/>.</param>
    public SlotController? FindSlotToFree(int forUnitLevel, Removable mayGo)
    {
        bool isLastResort = mayGo.HasFlag(Removable.LastResort);
        if (isLastResort && !GameMode.SlotContentManager.IsSlotsJammed) return null;
        SlotController? boxSlot = null, unitSlot = null, questionSlot = null;
        int boxLevel = forUnitLevel - 1, unitLevel = forUnitLevel - 1;
        if (!mayGo.HasFlag(Removable.Units)) unitLevel = AllowOverwriteLowLvlUnits ? Math.Min(unitLevel, GetSmallestUsefulUnitLevel() - 1) : 0;
        foreach (var slot in GameMode.SlotManager.Slots)
        {
            // Among equals the last one goes.
            var item = slot.Content.OrNull();
            if (item is UnitBoxController box && box.GetUnitLevel() <= boxLevel && MayGo(box))
                (boxSlot, boxLevel) = (slot, box.GetUnitLevel());
            else if (item is SlotUnitController unit && unit.Level <= unitLevel) (unitSlot, unitLevel) = (slot, unit.Level);
            else if (item is PromoCodeBoxController or RateBoxController && isLastResort) questionSlot = slot;
        }
        bool isDearest = forUnitLevel >= GameMode.Economy.GetInstantBuyUnitLevel(double.PositiveInfinity); // for a better one a unit may go
        return boxSlot ?? unitSlot ?? (isDearest ? questionSlot : null);

        bool MayGo(UnitBoxController box) => mayGo.HasFlag(box.BoxQuality switch
        {
            BoxQuality.Free => Removable.FreeBoxes,
            BoxQuality.Golden => Removable.GoldBoxes,
            _ => Removable.ShopBoxes,
        });
    }

    /// <summary>With one unit of each level below the best, the board would be full from this level on.</summary>
    public int GetSmallestUsefulUnitLevel()
    {
        int places = GameMode.SlotManager.Slots.Count(slot => slot.Content.OrNull() is null or IHasUnitLevel);
        return GameMode.Economy.CurrentLastUnitLevelDiscovered - places + 2;
    }
}
