using System.Globalization;

namespace Game;

/// <summary>
/// Shows what the player has reached in an event that is over. The window does not pay the reward: the code that opened the window does,
/// after the window has closed.
/// </summary>
public sealed class EventOverWindowController : WindowControllerExtended<EventSummaryModel>
{
    public required Button ClaimRewardsButton { get; init; }

    /// <summary>
    /// Opens the store page of the full game on which the event is based. Hidden if there is no such game, or if the player already has it.
    /// </summary>
    public required Button CrossPromoButton { get; init; }
    public required Image EventTitle { get; init; }
    public required Image MaxLvlCarDisplay { get; init; }
    public required Label MaxLvlCarLevelDisplay { get; init; }
    public required ValueDisplay MaxLvlCarCountDisplay { get; init; }
    public required Label ProfileLevelDisplay { get; init; }
    public required CurrencyDisplay TotalEarningsDisplay { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }
    public required ProfileUpgrade Earnings { get; init; }
    public required ProfileUpgrade Discount { get; init; }

    /// <summary>The key of the translated text that follows the percentage of the discount.</summary>
    public required string DiscountTerm { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        ClaimRewardsButton.Clicked += OnClickedClaimRewardsButton;
        CrossPromoButton.Clicked += OnClickedCrossPromoButton;
    }

    protected override void PrepareToOpenWindow(EventSummaryModel context)
    {
        var definition = context.EventDefinition;
        SetTitleSprite(definition.TitleSprite);
        CrossPromoButton.Object.Active = CrossPromotionManager.FindWholeGame(definition.GameModeSkin.EventGameModePrefix) != null;
        SetMaxCarLvlDisplay(definition.GameModeSkin, context.MaxCarLevel, context.MaxCarLevelCount);
        SetProfileLevelDisplay(context.ProfileLevel);
        SetTotalEarnings(definition, context.TotalEarnings);
        SetUpgrades(definition, context.EarningsUpgradeLvl, context.DiscountUpgradeLvl);
        SetReward(definition);
    }

    public void SetTitleSprite(Sprite? sprite) => EventTitle.SetSprite(sprite);

    public void SetMaxCarLvlDisplay(AGameModeSkin skin, int level, int count)
    {
        var best = skin.GetUnitSkinByLevel(level);
        Singleton.GetInstance<UnitSpritePrerenderer>()!.Accept(best, skin);
        MaxLvlCarDisplay.Sprite = best.GetFrontSprite();
        MaxLvlCarLevelDisplay.Text = level.ToString(CultureInfo.InvariantCulture);
        MaxLvlCarCountDisplay.UpdateAmountText(count);
    }

    public void SetProfileLevelDisplay(int level) => ProfileLevelDisplay.Text = level.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Shows the player's earnings with the sprites of the event that is over. All events share one currency, so the currency itself can
    /// already have the sprites of another event.
    /// </summary>
    public void SetTotalEarnings(EventDefinition definition, double earnings)
    {
        var (currency, skin) = (definition.GameModeDefinition.PrimaryCurrency, definition.GameModeSkin);
        var money = Currency.Instance!.GetCurrencyDefinition(currency)!;
        var currentSkin = money.CurrencySkin;
        money.OverrideSkin(skin.LiveOpsPrimaryCurrencySkinOverride ?? skin.PrimaryCurrencySkin);
        TotalEarningsDisplay.SetCurrency(new CurrencyAmount(currency, earnings));
        money.OverrideSkin(currentSkin);
    }

    public void SetUpgrades(EventDefinition definition, int earningsLevel, int discountLevel)
    {
        var (skin, economy) = (definition.GameModeSkin, definition.GameModeDefinition.EconomyDefinition);
        Earnings.Show(skin, economy, UpgradeType.Track, earningsLevel, "+");
        Discount.Show(skin, economy, UpgradeType.Discount, discountLevel, "");
        Discount.Value.Text += " " + Terms.Translate(DiscountTerm);
    }

    public void SetReward(EventDefinition definition) =>
        RewardDisplay.SetCurrency(new CurrencyAmount(CurrencyID.Diamonds, definition.RewardDiamonds));

    protected override void OnWindowReady()
    {
        base.OnWindowReady();
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.CashRegister);
    }

    public override void HandleBackKeyPress() => ClaimRewardsButton.Press();

    void OnClickedClaimRewardsButton()
    {
        DispatchLiveOpsFinishedEvent(crossPromoClicked: false);
        CloseWindow();
    }

    void OnClickedCrossPromoButton()
    {
        DispatchLiveOpsFinishedEvent(crossPromoClicked: true);
        var game = CrossPromotionManager.FindWholeGame(Context!.EventDefinition.GameModeSkin.EventGameModePrefix);
        CrossPromotionManager.OpenStore(game?.GetStoreListingForCurrentPlatform() ?? "", "EventAd", CrossPromotionManager.OwnID + "_EventFinished_CP");
        CloseWindowImmediately();
    }

    void DispatchLiveOpsFinishedEvent(bool crossPromoClicked) => UnitorGame.EventAggregator?.Trigger(
        new EventLiveOpsFinished(Context!.EventDefinition.EventID, Context.MaxCarLevel, RewardDisplay.Amount, crossPromoClicked));
}
