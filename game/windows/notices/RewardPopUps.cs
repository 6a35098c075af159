/*
 * Fills the pop-ups that announce rewards, with one class for each kind of reward event. The base
 * class registers for the event type, and its public Display casts the reward and passes it to the
 * override here. The overrides only write into labels, images and localised texts that were set at
 * construction; opening, timing and closing happen elsewhere. They keep no reward, so a pop-up can
 * be filled again for the next one.
 */
using System.Globalization;
using Framework.Core.Formatting;
using Game.Earning.Rewards;
using Game.Model.Events;
using Game.Model.Hud;
using Game.Model.Modes;
using Game.Model.Wallet;

namespace Game.Windows.Notices;

public sealed class CurrencyInfoPopUp : ANotificationDisplay<EventRewardCurrencyReceived>
{
    public required Image RewardImage { private get; init; }

    /// <summary>Takes the colour of the currency.</summary>
    public required Image Pulse { private get; init; }
    public required CurrencyDisplay CurrencyDisplay { private get; init; }

    protected override void Display(EventRewardCurrencyReceived reward)
    {
        CurrencyDisplay.SetCurrency(reward.CurrencyAmount);
        // The amount is set before this check, so it appears even for a currency without a
        // definition or skin; the picture and the pulse are only touched when a skin exists.
        if (Currency.Instance!.GetCurrencyDefinition(reward.CurrencyAmount.ID)?.CurrencySkin is not { } skin) return;
        RewardImage.Sprite = skin.GetSprite(reward.SpriteSize);
        Pulse.Color = skin.BackgroundColor;
    }
}

public sealed class UpgradePopUp : ANotificationDisplay<EventShopUpgradeReceived>
{
    public required Label LevelNumber { private get; init; }
    public required Image Icon { private get; init; }
    public required Localize MessageLocalize { private get; init; }
    public required TermParameters MessageLocalizeParams { private get; init; }

    protected override void Display(EventShopUpgradeReceived reward)
    {
        var (type, level) = reward;
        // Definition, icon and value are all taken from the current mode, so a mode must be
        // running and must know this upgrade type.
        var mode = GameMode.Current!;
        var upgrade = mode.Economy.GetShopUpgradeDefinition(type)!;
        LevelNumber.Text = level.ToString(CultureInfo.InvariantCulture);
        Icon.Sprite = mode.GameModeSkin.GetUpgradeIconByType(type);
        double value = mode.Economy.EconomyDefinition.GetShopUpgradeValue(type, level);
        // VALUE is the effect of the upgrade at the level reached, not the level itself. The
        // upgrade's own formatter turns it into text and takes a float, hence the cast.
        MessageLocalizeParams.Set("VALUE", upgrade.ValueFormatter.FormatValue((float)value));
        MessageLocalize.Term = upgrade.LevelDescTerm.Term;
    }
}

public sealed class UnitReceivedPopUp : ANotificationDisplay<EventUnitRewardReceived>
{
    public required Label UnitNameDisplay { private get; init; }
    public required Image UnitImage { private get; init; }

    protected override void Display(EventUnitRewardReceived reward)
    {
        // The flag in the reward decides which mode's skin supplies the unit's picture and name.
        var skin = UnitorSimpleRewardsUtils.GetGameModeDefinition(reward.ForceMainGameMode)!.GameModeSkin;
        var unit = skin.GetUnitSkinByLevel(reward.UnitLevel);
        UnitImage.Sprite = unit.SpriteFront;
        GameMode.Current!.GameModeSkin.ApplyUnitCenterPivotOffset(UnitImage);
        UnitNameDisplay.Text = unit.DisplayName;
    }
}

public sealed class SpeedUpPopUp : ANotificationDisplay<EventSpeedUpNotify>
{
    public required Localize SpeedupPopUpTitle { private get; init; }
    public required Label SpeedupPopUpSubtitle { private get; init; }
    public required GameModeTermSelector TitleTermTurbo { private get; init; }
    public required GameModeTermSelector TitleTermNitro { private get; init; }
    public required string SubtitleTerm { private get; init; }

    protected override void Display(EventSpeedUpNotify reward)
    {
        Sound.Play(GameMode.Current!.GameModeSkin.SoundModel.TurboEffect);
        SpeedupPopUpTitle.Term = (reward.IsNitro ? TitleTermNitro : TitleTermTurbo).Term;
        // The factor is fixed text chosen by IsNitro, not a number from the event, so it does not
        // follow a change of the multiplier elsewhere.
        SpeedupPopUpSubtitle.Text = Terms.Translate(SubtitleTerm) + (reward.IsNitro ? " x3" : " x2");
    }
}

public sealed class GoldenBoxPopUp : ANotificationDisplay<EventGoldenBoxGained>
{
    public required Label NumberOfBoxesText { private get; init; }

    protected override void Display(EventGoldenBoxGained reward) =>
        NumberOfBoxesText.Text = string.Create(CultureInfo.InvariantCulture, $"x{reward.NumberOfBoxes}");
}

public sealed class TimeSkipPopUp : ANotificationDisplay<EventTimePotionClaimed>
{
    public required Label SkippedTime { private get; init; }
    public required CurrencyDisplay CoinsGained { private get; init; }

    protected override void Display(EventTimePotionClaimed reward)
    {
        // The helper is given seconds: 90 minutes become 5400.
        SkippedTime.Text = "+" + DateTimeHelper.TimeToStringRelevantValues(reward.Minutes * 60);
        CoinsGained.SetCurrency(reward.Currency);
    }
}

/// <summary>Its template says it all.</summary>
public sealed class EarningMultiplierPopUp : ANotificationDisplay<EventEarningMultiplierGained>
{
    /// <summary>
    /// The empty override is still needed: the class exists so that its event type is registered
    /// and opens this pop-up.
    /// </summary>
    protected override void Display(EventEarningMultiplierGained reward) { }
}
