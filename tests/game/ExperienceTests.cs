/*
 * Follows experience from the economy to the screen: the economy raises the player level at once,
 * stars then carry the points to the experience bar, and a pop-up for each new level must be
 * tapped before its reward is paid. Begin starts the mode and logs the events of this sequence,
 * Bar reads the two labels, and the tests advance the game's time until the pop-up button can be
 * pressed. LastPlayerLevelRewardedFor lags behind GetPlayerLevel until the last pop-up is closed.
 */
using System.Numerics;

namespace Tests;

/// <summary>
/// Tests experience and player levels. In the economy of these tests, the player needs 5 n experience points to leave level n. Reaching
/// level n brings 100 n coins, except for level 4, which brings no money. Level 3 also brings 5 diamonds.
/// </summary>
public class ExperienceTests : ModeTest
{
    static readonly Vector3 Somewhere = new(50, -100, 0);

    /// <summary>
    /// Gives, for example, "1 3/5". Single throws if a label is missing or exists twice.
    /// </summary>
    string Bar => string.Join(" ", new[] { "Experience/Level", "Experience/Progress" }
        .Select(name => SceneObject.FindAll<Label>().Single(label => label.Object.Path.EndsWith(name, StringComparison.Ordinal)).Text));

    double Coins => Wallet.GetCurrency(CurrencyID.Coins);

    GameMode Begin()
    {
        var mode = Play(Skins.Cars);
        UnitorGame.EventAggregator!.Register<EventPlayerProfileLevelUpClosing>(e => Log.Add($"tapped {e.Level}"));
        UnitorGame.EventAggregator!.Register<EventProfileLvlIncreased>(e => Log.Add($"now {e.NewLevel}"));
        // A level without rewards is logged too, as "paid 4:" with nothing after the colon.
        mode.Economy.SignalOnPlayerLevelChanged.AddListener(
            (level, rewards) => Log.Add($"paid {level}:{string.Concat(rewards.Select(reward => $" {reward.Value} {reward.Key}"))}"));
        return mode;
    }

    [Theory]
    [InlineData(3, 3, "1 3/5", "")]
    [InlineData(5, 5, "2 0/10", "tapped 2, paid 2: 200 Coins, now 2")]
    [InlineData(25, 8, "3 10/15", "tapped 2, paid 2: 200 Coins, now 2, tapped 3, paid 3: 300 Coins 5 Diamonds, now 3")]
    [InlineData(30, 10, "4 0/20",
        "tapped 2, paid 2: 200 Coins, now 2, tapped 3, paid 3: 300 Coins 5 Diamonds, now 3, tapped 4, paid 4:, now 4")]
    public void The_level_up_pop_up_for_each_new_level_appears_before_the_reward_for_that_level_is_paid(int gain, int stars, string bar, string log)
    {
        var mode = Begin();
        mode.Economy.AddPlayerXP(gain, Somewhere);
        Assert.Equal("1 0/5", Bar);
        // The economy has already reached the final level, so this loop runs once for each unpaid
        // level: not at all for 3 points, and three times for 30 = 5 + 10 + 15.
        while (mode.Economy.LastPlayerLevelRewardedFor < mode.Economy.GetPlayerLevel())
        {
            int next = mode.Economy.LastPlayerLevelRewardedFor + 1;
            double before = Coins;
            Until(() => LevelUpButton.CanBePressed);
            // While the pop-up waits, the bar stays full at the old level, such as "2 10/10"
            // before level 3, and no coins have been added.
            Assert.Equal(($"{next - 1} {5 * (next - 1)}/{5 * (next - 1)}", before), (Bar, Coins));
            Tap(LevelUpButton);
            Until(() => mode.Economy.LastPlayerLevelRewardedFor == next);
            Assert.Equal(before + (next == 4 ? 0 : 100 * next), Coins);
        }
        Advance(4);
        Assert.Equal((bar, log), (Bar, string.Join(", ", Log)));
        Assert.Equal(stars, Heard.Count(sound => sound.Clip == Sounds.Toys.Value.XPStarFly));
        Assert.Empty(SceneObject.FindAll<XPChunkController>());
    }

    [Fact]
    public void The_experience_bar_never_moves_backwards_while_stars_arrive()
    {
        var mode = Begin();
        var view = Find<ABaseDeltaProgressBarView>();
        mode.Economy.AddPlayerXP(2);
        Advance(0.2);
        // These stars start while those of the first gain can still be on their way. Both gains
        // together make 4 of 5 points, so the level changes only with the 6 points added in the
        // loop.
        mode.Economy.AddPlayerXP(2);
        float last = 0;
        for (int i = 0; i < 300 && !LevelUpButton.CanBePressed; i++)
        {
            // The economy reaches level 2 at once. The stars that carry the new experience to the experience bar arrive later.
            if (i == 60) mode.Economy.AddPlayerXP(6, Somewhere);
            Frame(seconds: 1 / 60f);
            Assert.InRange(view.GetMainFill(), last, 1);
            last = view.GetMainFill();
        }
        // The economy is at level 2 with 5 points by now, but the bar waits for the pop-up.
        Assert.Equal("1 5/5", Bar);
    }

    [Fact]
    public void Repeated_taps_on_a_level_up_pop_up_do_not_affect_the_next_pop_up()
    {
        var mode = Begin();
        mode.Economy.AddPlayerXP(15);
        Until(() => LevelUpButton.CanBePressed);
        // 15 points bring levels 2 and 3. Only the first tap may count; the others must not close
        // the pop-up for level 3.
        for (int i = 0; i < 3; i++) Tap(LevelUpButton);
        Until(() => mode.Economy.LastPlayerLevelRewardedFor == 2);
        CloseLevelUpPopUp();
        Until(() => mode.Economy.LastPlayerLevelRewardedFor == 3);
    }

    [Theory, InlineData(0.3), InlineData(4)]
    public void A_player_level_reached_just_before_leaving_a_game_mode_is_presented_after_the_return_to_that_mode(double seconds)
    {
        Begin().Economy.AddPlayerXP(7, Somewhere);
        Advance(seconds); // after 0.3 seconds, stars still carry the experience to the experience bar; after 4, the level-up pop-up is open
        Play(Mine.GemsLook);
        Advance(5);
        // The other mode has its own level and coins, so the pending pop-up must not appear there.
        Assert.False(LevelUpButton.CanBePressed);
        Assert.Equal(("1 0/5", 1000.0), (Bar, Coins));

        var mode = Play(Skins.Cars);
        CloseLevelUpPopUp();
        Until(() => mode.Economy.LastPlayerLevelRewardedFor == 2);
        Advance(2);
        Assert.Equal(("2 2/10", 1200.0), (Bar, Coins));
    }

    [Fact]
    public void The_level_up_pop_up_waits_until_the_main_screen_of_the_game_is_visible_again()
    {
        var mode = Begin();
        var view = Screen.Get<BaseParentViewBehaviour>()!;
        view.OnHideView();
        mode.Economy.AddPlayerXP(5);
        Advance(3);
        // The sound stands for the pop-up here: it must not be heard while the view is hidden.
        Assert.DoesNotContain(Heard, sound => sound.Clip == Sounds.Toys.Value.LevelUpStar);
        view.OnShowView();
        CloseLevelUpPopUp();
        Until(() => mode.Economy.LastPlayerLevelRewardedFor == 2);
    }
}
