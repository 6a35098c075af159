/*
 * Defines two rewards of coins and diamonds as assets; ToolsWindow makes a button for each asset
 * of this type, with the RewardID as its caption.
 */
namespace Content;

public static class Presents
{
    /// <summary>
    /// The alternatives of the OR carry 60 and 40, which add up to 100.
    /// </summary>
    public static readonly Asset<CurrencyMultiReward> Few = new(() => new()
    {
        RewardID = "few",
        ConditionalReward = new()
        {
            Type = ConditionalRewardType.OR,
            Rewards =
            [
                new() { Probability = 60, CurAmnt = new(CurrencyID.Coins, 500, 1600, Modulo: 100) },
                new() { Probability = 40, CurAmnt = new(CurrencyID.Diamonds, 5) },
            ],
        },
    });

    /// <summary>
    /// Under AND, only the coins carry a Probability.
    /// </summary>
    public static readonly Asset<CurrencyMultiReward> Many = new(() => new()
    {
        RewardID = "many",
        ConditionalReward = new()
        {
            Type = ConditionalRewardType.AND,
            Rewards =
            [
                new() { CurAmnt = new(CurrencyID.Diamonds, 10) },
                new() { Probability = 50, CurAmnt = new(CurrencyID.Coins, 5000) },
            ],
        },
    });
}
