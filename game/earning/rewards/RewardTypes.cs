using System.Globalization;

namespace Game;

/// <summary>A type of reward. Gives the player an amount of it, announces it in a pop-up, and writes the amount as text.</summary>
/// <param name="analyticsRewardID">The initial value of <see cref="GetAnalyticsRewardID"/>.</param>
public abstract class ABaseRewardTypeDefinition(string? analyticsRewardID = null) : SavedDefinition
{
    public required ARewardSkin Skin { get; init; }

    /// <summary>
    /// Whether the reward's sprites, currency and boxes are those of the main game mode, even while an event is played. Boosts and
    /// <see cref="RewardTypeTimeSkip"/> always apply to the current mode.
    /// </summary>
    public bool ForceMainGameModeOnly { get; init; } = true;

    /// <summary>
    /// The key of this reward type in analytics events, one of <see cref="AnalyticsRewardID"/>; null if it is not reported.
    /// </summary>
    public string? GetAnalyticsRewardID { get; init; } = analyticsRewardID;

    public abstract void Grant(double amount);

    public abstract void ShowClaimPopUp(double amount, RewardVisualSize size);

    public Sprite? GetSprite(RewardVisualSize size) => Skin.GetSprite(size, ForceMainGameModeOnly);

    public virtual string FormatAmountRangeWithUnits(double min, double max) => string.Create(CultureInfo.InvariantCulture, $"{min}-{max}");

    public virtual string FormatAmountWithUnits(double amount) => amount.ToString(CultureInfo.InvariantCulture);

    protected static void Publish(AEventRewardReceived reward) => UnitorGame.EventAggregator?.Trigger(reward);
}

public abstract class ARewardTypeCurrency() : ABaseRewardTypeDefinition(AnalyticsRewardID.Gems)
{
    protected abstract CurrencyID EvaluateCurrencyID();

    public override void Grant(double amount) => Currency.Instance!.AddCurrency(new(EvaluateCurrencyID(), amount), save: true);

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) =>
        Publish(new EventRewardCurrencyReceived(new(EvaluateCurrencyID(), amount), size.ToSpriteSize()));
}

public sealed class RewardTypeCurrency : ARewardTypeCurrency
{
    public required CurrencyID CurrencyID { get; init; }

    protected override CurrencyID EvaluateCurrencyID() => CurrencyID;

    public override string FormatAmountWithUnits(double amount) => "x" + FormatHelper.FormatLargeNumber(amount);
}

public sealed class RewardTypeGameModeCurrency : ARewardTypeCurrency
{
    public required GameModeCurrencyID GameModeCurrencyID { get; init; }

    protected override CurrencyID EvaluateCurrencyID() =>
        UnitorSimpleRewardsUtils.GetGameModeDefinition(ForceMainGameModeOnly)!.GetGameModeCurrency(GameModeCurrencyID);
}

/// <summary>
/// Pays at once what the units earn in some time. The amount of the reward is that time in minutes, although the analytics ID is named
/// after seconds.
/// </summary>
public sealed class RewardTypeTimeSkip() : ABaseRewardTypeDefinition(AnalyticsRewardID.TimeSkipSeconds)
{
    public override void Grant(double amount) => GameMode.Current!.EarningArea.ComputeEarningsAfterTimeSkip((float)amount).Pay();

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) =>
        GameMode.Current!.EarningArea.ComputeEarningsAfterTimeSkip((float)amount).Announce();

    public override string FormatAmountWithUnits(double amount) => "x" + DateTimeHelper.TimeToStringHighest2(amount * 60);
}

/// <summary>Multiplies all earnings for a while. The amount of the reward is that time in seconds.</summary>
public sealed class RewardTypeEarningsMultiplier() : ABaseRewardTypeDefinition(AnalyticsRewardID.EarningsX5Seconds)
{
    public override void Grant(double amount) => GameMode.Current!.EarningArea.EarningsMultiplier.AddTimeOrStart((float)amount);

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) => Publish(new EventEarningMultiplierGained());

    public override string FormatAmountWithUnits(double amount) => string.Create(CultureInfo.InvariantCulture, $"+{amount:0}s");
}

/// <summary>Makes the units faster for a while. The amount of the reward is that time in seconds.</summary>
public sealed class RewardTypeSpeedUp() : ABaseRewardTypeDefinition(AnalyticsRewardID.SpeedUpSeconds)
{
    public override void Grant(double amount) => GameMode.Current!.EarningArea.DoubleSpeed.AddTimeOrStart((float)amount);

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) => GameMode.Current!.EarningArea.DoubleSpeed.Announce();

    public override string FormatAmountWithUnits(double amount) => string.Create(CultureInfo.InvariantCulture, $"+{amount:0}s");
}

public abstract class ARewardTypeBoxes(string analyticsRewardID) : ABaseRewardTypeDefinition(analyticsRewardID)
{
    protected GameModeSaveData Save => UnitorSimpleRewardsUtils.GetGameModeSaveData(ForceMainGameModeOnly);

    public override string FormatAmountWithUnits(double amount) => string.Create(CultureInfo.InvariantCulture, $"x{(int)amount}");
}

public sealed class RewardTypeGoldenBoxes() : ARewardTypeBoxes(AnalyticsRewardID.GoldenBoxes)
{
    public override void Grant(double amount) => Save.Slots.NumEnqueuedGoldCrates += (int)amount;

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) => Publish(new EventGoldenBoxGained((int)amount));
}

/// <summary>Boxes with the best unit that the player has discovered in the game mode.</summary>
public sealed class RewardTypeLegendaryBoxes() : ARewardTypeBoxes(AnalyticsRewardID.LegendaryBoxes)
{
    int UnitLevel => Save.Economy.CurrentLastUnitLevelDiscovered;

    public override void Grant(double amount)
    {
        for (int i = 1; i <= amount; i++) Save.Slots.EnqueueUnitBox(new UnitBoxSO { UnitLevel = UnitLevel, BoxQuality = BoxQuality.Legendary });
    }

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) =>
        Publish(new EventUnitRewardReceived(UnitLevel, (int)amount, ForceMainGameModeOnly));
}

/// <summary>Reads and writes reward types in save files, where they are named by their ID.</summary>
public sealed class RewardTypeDefinitionsTranslator : ADefinitionsTranslator<ABaseRewardTypeDefinition>
{
    protected override ABaseRewardTypeDefinition CreateInvalidatedDefinition() =>
        new RewardTypeNothing { Skin = new RewardSkinBasic(new(Sprite.Empty)) };
}

/// <summary>Replaces a reward type in a save file if the game no longer has that type. The player gets nothing.</summary>
sealed class RewardTypeNothing : ABaseRewardTypeDefinition
{
    public override void Grant(double amount) { }

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) { }
}
