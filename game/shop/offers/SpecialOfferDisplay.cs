using System.Globalization;

namespace Game;

/// <summary>Shows a special offer and the button that buys it.</summary>
public sealed class SpecialOfferDisplay : Component
{
    public required SpecialOfferRewardsDisplay RewardsDisplay { get; init; }
    public required SpecialOfferPurchaseButton PurchaseButton { get; init; }
    public required Label DiscountPercentageDisplay { get; init; }

    public void SetOffer(SpecialOfferRewardPack offer, SpecialOfferSource source)
    {
        RewardsDisplay.DisplayReward(offer);
        DiscountPercentageDisplay.Text = WriteDiscount(offer.PercentDiscount);
        PurchaseButton.PercentDiscount = offer.PercentDiscount;
        PurchaseButton.ProductID = offer.ID;
        SpecialOffersManager.Instance?.RegisterShown(offer, source);
    }

    public static string WriteDiscount(int percent) => string.Create(CultureInfo.InvariantCulture, $"-{percent}%");
}

/// <summary>Buys a special offer, and shows its price next to the price without the discount.</summary>
public sealed class SpecialOfferPurchaseButton : IAPPurchaseButton
{
    public required Label DiscountedPriceDisplay { get; init; }
    public required Label OriginalPriceDisplay { get; init; }

    /// <summary>Contains the price without the discount, crossed out. Hidden until the store's price is known.</summary>
    public required SceneObject OriginalPrice { get; init; }
    public int PercentDiscount { get; set; }

    protected override void ShowProduct(Product product)
    {
        base.ShowProduct(product);
        OriginalPrice.Active = true;
        DiscountedPriceDisplay.Text = Write(product.LocalizedPrice);
        OriginalPriceDisplay.Text = Write(LocalPrices.BeforeDiscount(product.LocalizedPrice, PercentDiscount));

        string Write(decimal price) => LocalPrices.Write(price, product.IsoCurrencyCode, DiscountedPriceDisplay.Font);
    }
}

/// <summary>Shows the contents of a special offer. Cards of rewards that the offer does not contain are hidden and take no room.</summary>
public sealed class SpecialOfferRewardsDisplay : Component
{
    public required SceneObject DiamondsReward { get; init; }
    public required Label DiamondsAmount { get; init; }
    public required SceneObject GoldenBoxesReward { get; init; }
    public required Label GoldenBoxesAmount { get; init; }
    public required SceneObject AdAwayReward { get; init; }

    /// <summary>Shows the unit in the special offer, unless the skin of the game mode has its own display for it.</summary>
    public required ASpecialOfferUnitDisplay UnitDisplay { get; init; }

    /// <summary>Contains the display for the offered unit, if the skin of the game mode provides such a display.</summary>
    public required TemplateSwitcher UnitDisplaySwitcher { get; init; }
    public required Label UnitLevel { get; init; }

    public void DisplayReward(SpecialOfferRewardPack offer)
    {
        DiamondsReward.Active = offer.Diamonds > 0;
        DiamondsAmount.Text = Math.Truncate(offer.Diamonds).ToString(CultureInfo.InvariantCulture);
        GoldenBoxesReward.Active = offer.NumGoldenBoxes > 0;
        GoldenBoxesAmount.Text = offer.NumGoldenBoxes.ToString(CultureInfo.InvariantCulture);
        AdAwayReward.Active = offer.HasAdAway && GameServer.Address != null; // without a server there are no adverts to remove
        int level = offer.GetUnitLevel();
        UnitLevel.Text = level.ToString(CultureInfo.InvariantCulture);
        var mode = GameMode.Current!;
        var skin = mode.GameModeSkin;
        var skinDisplay = UnitDisplaySwitcher.SetCurrentInstance<ASpecialOfferUnitDisplay>(skin.SpecialOfferUnitDisplayTemplate);
        UnitDisplay.Object.Active = skinDisplay == null;
        (skinDisplay ?? UnitDisplay).Display(mode, skin.GetUnitSkinByLevel(level), offer.PercentDiscount);
    }
}

public abstract class ASpecialOfferUnitDisplay : Component
{
    public Label? DiscountPercentageDisplay { get; init; }

    public virtual void Display(GameMode mode, AUnitSkinDefinition unit, int percentDiscount)
    {
        if (DiscountPercentageDisplay != null) DiscountPercentageDisplay.Text = SpecialOfferDisplay.WriteDiscount(percentDiscount);
    }
}

/// <summary>Shows the unit in a special offer as a single sprite.</summary>
public sealed class SpecialOfferUnitDisplay_FrontSprite : ASpecialOfferUnitDisplay
{
    public required Image UnitImage { get; init; }

    public override void Display(GameMode mode, AUnitSkinDefinition unit, int percentDiscount)
    {
        base.Display(mode, unit, percentDiscount);
        UnitImage.Sprite = unit.GetFrontSprite();
    }
}

/// <summary>Shows the unit in a special offer as an object that is assembled from its parts, not as a single sprite.</summary>
public sealed class SpecialOfferUnitDisplay_UnitViewTemplate : ASpecialOfferUnitDisplay
{
    SceneObject? _currentInstance;

    public required SceneObject TemplateSpawnParent { get; init; }

    /// <summary>Shown instead of the unit in the special offer until <see cref="Display"/> is called.</summary>
    public SceneObject? Placeholder { get; init; }

    public override void Display(GameMode mode, AUnitSkinDefinition unit, int percentDiscount)
    {
        base.Display(mode, unit, percentDiscount);
        if (Placeholder != null) Placeholder.Active = false;
        if (_currentInstance != null) Pools.BuildTemplates.Despawn(_currentInstance);
        _currentInstance = null;
        if (mode.GameModeSkin.GetUnitTemplateInSlot(unit) is not { } template) return;
        _currentInstance = Pools.BuildTemplates.Spawn(template, TemplateSpawnParent);
        _currentInstance.LocalPosition = default;
        _currentInstance.LocalScale = new(1);
        if (_currentInstance.Get<AUnitView>() is not { } view) return;
        view.ApplySkin(unit, number: null);
        view.SkipAllAnimations();
    }
}

/// <summary>Shows how long the current special offer remains. The time stands still while the player is buying the offer.</summary>
public sealed class SpecialOfferTimerDisplay : TimerDisplay
{
    protected override void OnShow()
    {
        if (!TimerController.Exists()) TimerController = SpecialOffersManager.Instance?.SpecialOfferTimer;
        base.OnShow();
    }

    public override void UpdateTime(double seconds)
    {
        if (SpecialOffersManager.Instance is { IsPaused: false }) base.UpdateTime(seconds);
    }
}
