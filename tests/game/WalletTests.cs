/*
 * Checks the wallet, the display of large amounts and the conversion of gold bars. Open adds a
 * wallet to the scene, fetches the remote configuration and waits until the wallet is initialised;
 * tests that read or change amounts go through it first. The lookup of rewards and the formatter
 * need no initialised wallet.
 */
using System.Numerics;

namespace Tests;

public class WalletTests : GameTest
{
    /// <summary>
    /// The expected amounts below build on these defaults. TownKeys is not listed, so asking for it
    /// must throw.
    /// </summary>
    static readonly CurrencyDefinitions Definitions = new()
    {
        List = [new() { ID = CurrencyID.Coins, DefaultValue = 1000, RemoteConfigID = "start_coins" }, new() { ID = CurrencyID.Diamonds, DefaultValue = 20 }],
    };

    Currency Open(CurrencyDefinitions? definitions = null)
    {
        var wallet = new Currency { Definitions = definitions ?? Definitions };
        Scenes.Active.Add(new SceneObject("wallet") { wallet });
        RemoteConfigFetcher.Fetch();
        Until(() => wallet.IsInitialized);
        return wallet;
    }

    /// <summary>
    /// The wallet never falls below 0 here, yet listeners receive the requested change: adding
    /// -2000 to 1000 leaves 0 but reports -2000, not -1000. Setting 40 reports the difference, 40 -
    /// 1000 = -960. Adding the largest double gives that same number, because the 1000 is lost in
    /// rounding.
    /// </summary>
    [Theory]
    [InlineData("add", 50, 1050, 50)]
    [InlineData("add", -2000, 0, -2000)]
    [InlineData("add", double.MaxValue, double.MaxValue, double.MaxValue)]
    [InlineData("spend", 300, 700, -300)]
    [InlineData("spend", 3000, 0, -3000)]
    [InlineData("set", 40, 40, -960)]
    public void Wallet_listeners_receive_the_new_amount_and_the_change_and_the_position_at_which_it_happened(
        string operation, double amount, double result, double change)
    {
        var wallet = Open();
        // Starts with a currency that no case expects, so a missing notification fails the
        // comparison.
        var notification = (CurrencyID.Undefined, 0.0, 0.0, Vector3.Zero);
        wallet.SignalOnCurrencyChange.AddListener((id, now, by, where) => notification = (id, now, by, where));
        var (coins, position) = (new CurrencyAmount(CurrencyID.Coins, amount), new Vector3(1, 2, 3));
        if (operation == "add") wallet.AddCurrency(coins, position);
        else if (operation == "spend") wallet.SpendCurrency(coins, position);
        else wallet.SetCurrency(coins, position);
        Assert.Equal((CurrencyID.Coins, result, change, position), notification);
        Assert.Equal((result, result), (wallet.GetCurrency(CurrencyID.Coins), wallet.GetDisplayValue(CurrencyID.Coins)));
        Assert.Throws<KeyNotFoundException>(() => wallet.GetCurrency(CurrencyID.TownKeys));
    }

    [Fact]
    public void Currency_rewards_with_the_same_RewardID_can_be_found_by_their_SpecialID()
    {
        CurrencyMultiReward summer = Present("summer"), winter = Present("winter");
        var wallet = new Currency { Definitions = Definitions, CurrencyMultiRewards = [summer, winter] };
        // Without a SpecialID, the first reward in the list wins. An unknown SpecialID gives null
        // and does not fall back to another reward with the same RewardID.
        Assert.Equal((summer, winter, null), (wallet.GetFirstCurrencyMultiReward("gift"), wallet.GetCurrencyMultiReward("gift", "winter"),
            wallet.GetCurrencyMultiReward("gift", "autumn")));

        static CurrencyMultiReward Present(string season) => new() { RewardID = "gift", SpecialID = season, ConditionalReward = new() };
    }

    [Fact]
    public void Adding_an_amount_that_is_not_a_number_fails_and_leaves_the_wallet_unchanged()
    {
        var wallet = Open();
        Assert.Throws<ArgumentException>(() => wallet.AddCurrency(new(CurrencyID.Coins, double.NaN)));
        // A sum with NaN is NaN again, so the amount must be rejected before it reaches the
        // balance.
        Assert.Equal(1000, wallet.GetCurrency(CurrencyID.Coins));
    }

    [Fact]
    public void Money_survives_a_killed_process_and_new_currencies_start_with_their_default_amounts()
    {
        // The first session knows coins but no diamonds. In the second, coins must keep the saved
        // 1005 instead of their default, while diamonds are new and get 20.
        Open(new() { List = [Definitions.List[0]] }).AddCurrency(new(CurrencyID.Coins, 5));
        Frame(12); // runs the game for 1.2 seconds, because a change is saved within one second
        Restart(killed: true);
        var wallet = Open();
        Assert.Equal((1005, 20), (wallet.GetCurrency(CurrencyID.Coins), wallet.GetCurrency(CurrencyID.Diamonds)));
    }

    /// <summary>
    /// Amounts below the threshold keep their digits. Rounding can lead to the next unit: 999,500
    /// is 999.5K, which becomes 1.0M. After K, M, B and T come pairs of letters from AA at 1e15,
    /// one per factor of 1000, so 1e93 is 26 steps later at BA. Infinity is displayed like the
    /// largest double, about 1.8e308, which is 180 times 1e306.
    /// </summary>
    [Theory]
    [InlineData(999, 1000, "999")]
    [InlineData(1000, 1000, "1.0K")]
    [InlineData(9449, 1000, "9.4K")]
    [InlineData(9949, 1000, "10K")]
    [InlineData(12_500, 1000, "12K")]
    [InlineData(999_500, 1000, "1.0M")]
    [InlineData(999_999, 1_000_000, "999,999")]
    [InlineData(1_234_567, 1_000_000, "1,235K")]
    [InlineData(5e15, 1000, "5.0AA")]
    [InlineData(5e93, 1000, "5.0BA")]
    [InlineData(-5000, 1000, "-5,000")]
    [InlineData(double.PositiveInfinity, 1000, "180DT")]
    public void Large_amounts_of_money_are_displayed_with_a_letter_instead_of_all_digits(double amount, double threshold, string text) =>
        Assert.Equal(text, LargeCurrencyFormatter.Convert(amount, threshold));

    [Theory, InlineData(50, 2), InlineData(70, 4), InlineData(7000, 300)]
    public void ConvertGoldBarsToTools_replaces_all_gold_bars_in_the_wallet_by_town_tools(double bars, double tools)
    {
        // The gold bars arrive as a default amount and the tools have none, so the final number of
        // tools comes from the conversion alone.
        var wallet = Open(new() { List = [new() { ID = CurrencyID.TownTools }, new() { ID = CurrencyID.PrestigeGoldBars, DefaultValue = (long)bars }] });
        Scenes.Active.Add(new SceneObject("bars") { new ConvertGoldBarsToTools() });
        // Nothing calls the converter; it must do its work by itself within two frames of joining
        // the scene.
        Frame(2);
        Assert.Equal((tools, 0), (wallet.GetCurrency(CurrencyID.TownTools), wallet.GetCurrency(CurrencyID.PrestigeGoldBars)));
    }
}
