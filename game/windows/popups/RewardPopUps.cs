/*
 * Fills the pop-ups for the different reward events. NotificationQueueManager registers them and
 * queues an action per reward; when its turn comes, that action activates the pop-up and calls the
 * base class's public Display, which leads to the typed override here. The two pop-ups that
 * implement IMoneyPopUp also say which currency was won and from which picture it flies, and they
 * read the currency from their CurrencyDisplay, so it is that of the reward only after Display has
 * run.
 */
using System.Globalization;

namespace Game;

public sealed class CurrencyInfoPopUp : ANotificationDisplay<EventRewardCurrencyReceived>, IMoneyPopUp
{
    public required Image RewardImage { get; init; }

    /// <summary>The rays of light behind the reward, in the colour of the reward's currency.</summary>
    public required Image Pulse { get; init; }
    public required CurrencyDisplay CurrencyDisplay { get; init; }
    public CurrencyID CurrencyID => CurrencyDisplay.CurrentCurrencyID;
    public SceneObject Picture => RewardImage.Object;

    protected override void Display(EventRewardCurrencyReceived reward)
    {
        CurrencyDisplay.SetCurrency(reward.CurrencyAmount);
        var skin = Currency.Instance!.GetCurrencyDefinition(reward.CurrencyAmount.ID)?.CurrencySkin;
        RewardImage.SetSprite(skin?.GetSprite(reward.SpriteSize));
        // Without a skin the pulse becomes transparent, so the colour of an earlier reward does
        // not remain.
        Pulse.Color = skin?.BackgroundColor ?? Color.Clear;
    }
}

public sealed class UpgradePopUp : ANotificationDisplay<EventShopUpgradeReceived>
{
    public required Label LevelNumber { get; init; }
    public required Image Icon { get; init; }
    public required Localize MessageLocalize { get; init; }
    public required TermParameters MessageLocalizeParams { get; init; }

    protected override void Display(EventShopUpgradeReceived reward)
    {
        // The event is deconstructed into the upgrade's type and the level reached; both are
        // needed for the value below.
        var (type, level) = reward;
        var mode = GameMode.Current!;
        var upgrade = mode.Economy.GetShopUpgradeDefinition(type)!;
        LevelNumber.Text = level.ToString(CultureInfo.InvariantCulture);
        Icon.Sprite = mode.GameModeSkin.GetUpgradeIconByType(type);
        double value = mode.Economy.EconomyDefinition.GetShopUpgradeValue(type, level);
        // The parameter fills VALUE in the level description with the upgrade's effect at this
        // level, in the format that the upgrade defines.
        MessageLocalizeParams.Set("VALUE", upgrade.ValueFormatter.FormatValue((float)value));
        MessageLocalize.Term = upgrade.LevelDescTerm.Term;
    }
}

public sealed class UnitReceivedPopUp : ANotificationDisplay<EventUnitRewardReceived>
{
    public required Label UnitNameDisplay { get; init; }
    public required Image UnitImage { get; init; }

    protected override void Display(EventUnitRewardReceived reward)
    {
        // The lookup must find a mode, because its result is used without a null check. Picture
        // and name then come from the same unit skin.
        var skin = UnitorSimpleRewardsUtils.GetGameModeDefinition(reward.ForceMainGameMode)!.GameModeSkin;
        var unit = skin.GetUnitSkinByLevel(reward.UnitLevel);
        UnitImage.Sprite = unit.GetFrontSprite();
        GameMode.Current!.GameModeSkin.ApplyUnitCenterPivotOffset(UnitImage);
        UnitNameDisplay.Text = unit.DisplayName;
    }
}

public sealed class SpeedUpPopUp : ANotificationDisplay<EventSpeedUpNotify>
{
    public required Localize SpeedupPopUpTitle { get; init; }
    public required Label SpeedupPopUpSubtitle { get; init; }
    public required GameModeTermSelector TitleTermTurbo { get; init; }
    public required GameModeTermSelector TitleTermNitro { get; init; }
    public required string SubtitleTerm { get; init; }

    protected override void Display(EventSpeedUpNotify reward)
    {
        Sound.Play(GameMode.Current!.GameModeSkin.SoundModel.TurboEffect);
        // Nitro gets its own title and "x3", anything else the turbo title and "x2"; the sound is
        // the same for both.
        SpeedupPopUpTitle.Term = (reward.IsNitro ? TitleTermNitro : TitleTermTurbo).Term;
        SpeedupPopUpSubtitle.Text = Terms.Translate(SubtitleTerm) + (reward.IsNitro ? " x3" : " x2");
    }
}

public sealed class GoldenBoxPopUp : ANotificationDisplay<EventGoldenBoxGained>
{
    public required ValueDisplay NumberOfBoxesText { get; init; }

    protected override void Display(EventGoldenBoxGained reward) =>
        NumberOfBoxesText.UpdateAmountText(reward.NumberOfBoxes);
}

public sealed class TimeSkipPopUp : ANotificationDisplay<EventTimePotionClaimed>, IMoneyPopUp
{
    public required Label SkippedTime { get; init; }
    public required CurrencyDisplay CoinsGained { get; init; }
    /// <summary>
    /// Set separately, because this pop-up has no reward image of its own from which the coins
    /// could start.
    /// </summary>
    public required SceneObject Picture { get; init; }
    public CurrencyID CurrencyID => CoinsGained.CurrentCurrencyID;

    protected override void Display(EventTimePotionClaimed reward)
    {
        // Minutes are converted to seconds for the helper, so 30 minutes are passed as 1800.
        SkippedTime.Text = "+" + DateTimeHelper.TimeToStringRelevantValues(reward.Minutes * 60);
        CoinsGained.SetCurrency(reward.Currency);
    }
}

/// <summary>
/// Announces a boost that multiplies the earnings for a limited time. The template contains the whole text, so nothing has to be filled in.
/// </summary>
public sealed class EarningMultiplierPopUp : ANotificationDisplay<EventEarningMultiplierGained>
{
    /// <summary>
    /// Must exist because the base method is abstract; the pop-up still opens and closes through
    /// the queue like the others.
    /// </summary>
    protected override void Display(EventEarningMultiplierGained reward) { }
}
