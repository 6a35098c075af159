using System.Globalization;

namespace Game;

/// <summary>A kind of reward: knows how to give an amount of it, to tell of it and to write it.</summary>
/// <param name="analyticsRewardID">Of its kind.</param>
public abstract class ABaseRewardTypeDefinition(string? analyticsRewardID = null) : SavedDefinition
{
    public required ARewardSkin Skin { get; init; }

    /// <summary>It belongs to the main game, whatever is played.</summary>
    public bool ForceMainGameModeOnly { get; init; } = true;

    /// <summary>Its key in the notes on what players do, one of <see cref="AnalyticsRewardID"/>; none is not noted.</summary>
    public string? GetAnalyticsRewardID { get; init; } = analyticsRewardID;

    public abstract void Grant(double amount);

    public abstract void ShowClaimPopUp(double amount, RewardVisualSize size);

    public Sprite? GetSprite(RewardVisualSize size) => Skin.GetSprite(size, ForceMainGameModeOnly);

    /// <summary>Of an amount that is not drawn yet.</summary>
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

/// <summary>The amount is in minutes: what all units earn in that time comes at once.</summary>
public sealed class RewardTypeTimeSkip() : ABaseRewardTypeDefinition(AnalyticsRewardID.TimeSkipSeconds)
{
    public override void Grant(double amount) => GameMode.Current!.EarningArea.ComputeEarningsAfterTimeSkip((float)amount).Pay();

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) =>
        GameMode.Current!.EarningArea.ComputeEarningsAfterTimeSkip((float)amount).Announce();

    public override string FormatAmountWithUnits(double amount) => "x" + DateTimeHelper.TimeToStringHighest2(amount * 60);
}

/// <summary>Its amount is in seconds.</summary>
public sealed class RewardTypeEarningsMultiplier() : ABaseRewardTypeDefinition(AnalyticsRewardID.EarningsX5Seconds)
{
    public override void Grant(double amount) => GameMode.Current!.EarningArea.EarningsMultiplier.AddTimeOrStart((float)amount);

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) => Publish(new EventEarningMultiplierGained());

    public override string FormatAmountWithUnits(double amount) => string.Create(CultureInfo.InvariantCulture, $"+{amount:0}s");
}

/// <summary>Its amount is in seconds.</summary>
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

/// <summary>Each holds the best unit of the mode.</summary>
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

/// <summary>Saves and remote values name a kind of reward by its id.</summary>
public sealed class RewardTypeDefinitionsTranslator : ADefinitionsTranslator<ABaseRewardTypeDefinition>
{
    protected override ABaseRewardTypeDefinition CreateInvalidatedDefinition() =>
        new RewardTypeNothing { Skin = new RewardSkinBasic(new(Sprite.Empty)) };
}

/// <summary>Stands for a kind that the game no longer has.</summary>
sealed class RewardTypeNothing : ABaseRewardTypeDefinition
{
    public override void Grant(double amount) { }

    public override void ShowClaimPopUp(double amount, RewardVisualSize size) { }
}
