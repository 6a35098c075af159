using System.Globalization;

namespace Game;

/// <summary>Shows how far the player came in an event. Who opens it pays the diamonds when it is closed.</summary>
public sealed class EventOverWindowController : WindowControllerExtended<EventSummaryModel>
{
    public required Button ClaimRewardsButton { get; init; }

    /// <summary>For an event that is a taste of a whole game.</summary>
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

    /// <summary>The term that stands behind the percentage.</summary>
    public required string DiscountTerm { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        ClaimRewardsButton.Clicked += OnClickedClaimRewardsButton;
        CrossPromoButton.Clicked += OnClickedCrossPromoButton;
    }

    protected override void PrepareToOpenWindow(EventSummaryModel context)
    {
        var (definition, skin) = (context.EventDefinition, context.EventDefinition.GameModeSkin);
        EventTitle.Sprite = definition.TitleSprite;
        CrossPromoButton.Object.Active = CrossPromotionManager.FindWholeGame(skin.EventGameModePrefix) != null;
        var best = skin.GetUnitSkinByLevel(context.MaxCarLevel);
        Singleton.GetInstance<UnitSpritePrerenderer>()!.Accept(best, skin);
        MaxLvlCarDisplay.Sprite = best.SpriteFront;
        MaxLvlCarLevelDisplay.Text = context.MaxCarLevel.ToString(CultureInfo.InvariantCulture);
        MaxLvlCarCountDisplay.UpdateAmountText(context.MaxCarLevelCount);
        ProfileLevelDisplay.Text = context.ProfileLevel.ToString(CultureInfo.InvariantCulture);
        ShowTotalEarnings(new(definition.GameModeDefinition.PrimaryCurrency, context.TotalEarnings), skin);
        var economy = definition.GameModeDefinition.EconomyDefinition;
        Earnings.Show(skin, economy, UpgradeType.Track, context.EarningsUpgradeLvl, "+");
        Discount.Show(skin, economy, UpgradeType.Discount, context.DiscountUpgradeLvl, "");
        Discount.Value.Text += " " + Terms.Translate(DiscountTerm);
        RewardDisplay.SetCurrency(new CurrencyAmount(CurrencyID.Diamonds, definition.RewardDiamonds));
    }

    /// <summary>The money may look differently by now: another event uses the same.</summary>
    void ShowTotalEarnings(CurrencyAmount earnings, AGameModeSkin skin)
    {
        var money = Currency.Instance!.GetCurrencyDefinition(earnings.ID)!;
        var now = money.CurrencySkin;
        money.CurrencySkin = skin.LiveOpsPrimaryCurrencySkinOverride ?? skin.PrimaryCurrencySkin;
        TotalEarningsDisplay.SetCurrency(earnings);
        money.CurrencySkin = now;
    }

    protected override void OnWindowReady()
    {
        base.OnWindowReady();
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.CashRegister);
    }

    public override void HandleBackKeyPress() => OnClickedClaimRewardsButton();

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
