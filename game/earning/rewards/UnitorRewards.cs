using System.Numerics;

namespace Game;

/// <summary>
/// A reward that the player can claim once, for example from a mystery box, a special offer or the locked box. Created by
/// <see cref="RewardFactory"/>.
/// </summary>
public interface IUnitorReward
{
    RewardType RewardType { get; }
    double Amount { get; }

    SpriteSize RewardSize { get; }
    bool IsClaimed { get; }

    /// <param name="showNotification">Whether a pop-up announces the reward. Units are always announced.</param>
    /// <returns>Whether the player has received the reward now. A reward that could not be given can be claimed again later.</returns>
    bool TryClaim(bool showNotification);
}

public abstract class AUnitorReward(RewardType type, double amount, SpriteSize size) : IUnitorReward
{
    public RewardType RewardType => type;
    public double Amount => amount;
    public SpriteSize RewardSize => size;
    public bool IsClaimed { get; private set; }

    public bool TryClaim(bool showNotification)
    {
        if (IsClaimed) return false;
        IsClaimed = true; // before the payment, whose listeners could otherwise claim the reward again
        return IsClaimed = Grant(showNotification);
    }

    protected abstract bool Grant(bool showNotification);
}

public abstract class AUnitorCurrencyReward(RewardType type, CurrencyAmount amount, SpriteSize size) : AUnitorReward(type, amount.Value, size)
{
    public CurrencyAmount CurrencyAmount => amount;

    protected override bool Grant(bool showNotification)
    {
        Currency.Instance!.AddCurrency(amount, save: true);
        if (showNotification) UnitorGame.EventAggregator?.Trigger(new EventRewardCurrencyReceived(amount, SpriteSize.RewardMinor));
        return true;
    }
}

/// <summary>An amount of coins, for example what the units earn in an hour. The caller has to calculate the amount.</summary>
public sealed class RewardTimeSkip(double coins, SpriteSize size)
    : AUnitorCurrencyReward(RewardType.TimeSkip, new(CurrencyID.Coins, coins), size);

public sealed class RewardDiamonds(double diamonds, SpriteSize size)
    : AUnitorCurrencyReward(RewardType.Diamonds, new(CurrencyID.Diamonds, diamonds), size);

/// <summary>Town tools. This reward can only be shown, not claimed.</summary>
public sealed class RewardTools(double tools, SpriteSize size) : AUnitorReward(RewardType.TownTools, tools, size)
{
    protected override bool Grant(bool showNotification) => false;
}

public sealed class RewardGoldenBoxes(int count, SpriteSize size) : AUnitorReward(RewardType.Cars, count, size)
{
    protected override bool Grant(bool showNotification)
    {
        GameMode.Current!.UnitBoxManager.RequestGoldenBoxDelivery(count, announces: showNotification);
        return true;
    }
}

public sealed class RewardSpeedUp(int seconds, SpriteSize size) : AUnitorReward(RewardType.SpeedUp, seconds, size)
{
    protected override bool Grant(bool showNotification)
    {
        var turbo = GameMode.Current!.EarningArea.DoubleSpeed;
        turbo.AddTimeOrStart(seconds);
        if (showNotification) turbo.Announce();
        return true;
    }
}

/// <param name="levelOffset">How many levels the unit is above the best unit that the player has ever discovered; negative for a weaker
/// unit.</param>
public sealed class RewardUnit(int levelOffset, SpriteSize size) : AUnitorReward(RewardType.Unit, levelOffset, size)
{
    protected override bool Grant(bool showNotification)
    {
        var mode = GameMode.Current!;
        int level = Math.Clamp(mode.Economy.LifetimeLastUnitLevelDiscovered + levelOffset, 1, mode.Definition.GetMaxUnitLevel());
        return mode.UnitStore.MakeRoom(level, Removable.Everything)
            && mode.UnitStore.GrantFreeUnit(level, BoxQuality.None, Vector3.Zero) != null;
    }
}
