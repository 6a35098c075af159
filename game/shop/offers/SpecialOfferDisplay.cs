using System.Globalization;

namespace Game;

/// <summary>Shows an offer, and sells it.</summary>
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

/// <summary>Shows beside the price what the product costs at other times.</summary>
public sealed class SpecialOfferPurchaseButton : IAPPurchaseButton
{
    public required Label DiscountedPriceDisplay { get; init; }
    public required Label OriginalPriceDisplay { get; init; }

    /// <summary>Holds the old price and the line through it. Switched off until the price is known.</summary>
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

/// <summary>What is in an offer. Cards of what is not in it leave their room to the others.</summary>
public sealed class SpecialOfferRewardsDisplay : Component
{
    public required SceneObject DiamondsReward { get; init; }
    public required Label DiamondsAmount { get; init; }
    public required SceneObject GoldenBoxesReward { get; init; }
    public required Label GoldenBoxesAmount { get; init; }
    public required SceneObject AdAwayReward { get; init; }

    /// <summary>Shows the unit unless the look has a display of its own.</summary>
    public required ASpecialOfferUnitDisplay UnitDisplay { get; init; }

    /// <summary>Holds the displays that looks bring.</summary>
    public required TemplateSwitcher UnitDisplaySwitcher { get; init; }
    public required Label UnitLevel { get; init; }

    public void DisplayReward(SpecialOfferRewardPack offer)
    {
        DiamondsReward.Active = offer.Diamonds > 0;
        DiamondsAmount.Text = Math.Truncate(offer.Diamonds).ToString(CultureInfo.InvariantCulture);
        GoldenBoxesReward.Active = offer.NumGoldenBoxes > 0;
        GoldenBoxesAmount.Text = offer.NumGoldenBoxes.ToString(CultureInfo.InvariantCulture);
        AdAwayReward.Active = offer.HasAdAway && GameServer.Address != null; // else there are none to switch off
        int level = offer.GetUnitLevel();
        UnitLevel.Text = level.ToString(CultureInfo.InvariantCulture);
        var (mode, skin) = (GameMode.Current!, GameMode.Current!.GameModeSkin);
        var own = UnitDisplaySwitcher.SetCurrentInstance<ASpecialOfferUnitDisplay>(skin.SpecialOfferUnitDisplayTemplate);
        UnitDisplay.Object.Active = own == null;
        (own ?? UnitDisplay).Display(mode, skin.GetUnitSkinByLevel(level), offer.PercentDiscount);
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

/// <summary>Shows the unit as a picture.</summary>
public sealed class SpecialOfferUnitDisplay_FrontSprite : ASpecialOfferUnitDisplay
{
    public required Image UnitImage { get; init; }

    public override void Display(GameMode mode, AUnitSkinDefinition unit, int percentDiscount)
    {
        base.Display(mode, unit, percentDiscount);
        UnitImage.Sprite = unit.GetFrontSprite();
    }
}

/// <summary>Puts the unit together from its parts, and so as large as one likes.</summary>
public sealed class SpecialOfferUnitDisplay_UnitViewTemplate : ASpecialOfferUnitDisplay
{
    SceneObject? _currentInstance;

    public required SceneObject TemplateSpawnParent { get; init; }

    /// <summary>Seen until there is a unit.</summary>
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

/// <summary>How long the offer still stands. While it is being bought, that does not change.</summary>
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
