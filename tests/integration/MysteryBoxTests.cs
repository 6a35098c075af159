/*
 * Checks the contents, the price and the opening of mystery boxes, partly on the manager alone and
 * partly through the windows of the running game. Setup and Pair build remote settings as JSON,
 * which WriteRemoteValues has to store before Start so that the game begins with them. Five small
 * boxes form a row, a full row brings a key, and enough keys open the big box; the keys needed are
 * 2 in the remote settings and 3 in the built-in ones, which shows the tests whose contents are in
 * use.
 */
namespace Tests;

public class MysteryBoxTests : WholeGameTest
{
    static MysteryBoxManager Boxes => AGame.Service<MysteryBoxManager>()!;
    static AppDataSO Progress => SaveData.AppData;

    /// <summary>The visible button that opens a mystery box: "Open" for a video, "Gift" for free, "Claim" for the big box.</summary>
    static Button? OpenButton => SceneObject.FindAll<Button>().LastOrDefault(static button => button.Name is "Open" or "Claim" or "Gift");

    /// <param name="box">The possible rewards of each small mystery box, as JSON.</param>
    static string Setup(string box, int boxes = 5)
    {
        // The same box is repeated to form the row. A number other than five makes the settings
        // incomplete on purpose.
        string row = string.Join(", ", Enumerable.Repeat($$"""{"reward_probability_pairs": [{{box}}]}""", boxes));
        return $$"""
            {"townversion_mystery_box_rewards": {
                "mystery_box_reward_sub_boxes": [{{row}}],
                "final_mystery_box_reward_bundle": [{{Pair(RewardType.Diamonds, 20)}}],
                "required_keys_amount": 2
            } }
            """;
    }

    /// <summary>
    /// Invariant formatting writes 10.9 with a point in any culture, as JSON requires. The default
    /// threshold of 1 lets the reward match any random number up to 1.
    /// </summary>
    static string Pair(RewardType type, double amount, double threshold = 1) =>
        FormattableString.Invariant($$"""{"reward_type": "{{type}}", "min_reward_value": {{amount}}, "reward_decision_value": {{threshold}}}""");

    [Theory]
    [InlineData(0.25f, RewardType.Diamonds)]
    [InlineData(0.3f, RewardType.Diamonds)]
    [InlineData(0.31f, RewardType.Cars)]
    [InlineData(0.95f, null)]
    public void A_mystery_box_gives_the_first_reward_whose_threshold_is_equal_to_or_higher_than_the_random_number(float drawn, RewardType? reward)
    {
        var box = new MysteryBoxRewardSubBox
        {
            RewardProbabilityPairs =
            [
                new() { RewardType = RewardType.Diamonds, RewardDecisionValue = 0.3f },
                new() { RewardType = RewardType.Cars, RewardDecisionValue = 0.9f },
            ],
        };
        // The thresholds are upper limits in ascending order: 0.3 still gives Diamonds, 0.31
        // passes on to Cars, and 0.95 exceeds both limits, so the result is null.
        Assert.Equal(reward, box.Choose(drawn)?.RewardType);
    }

    /// <summary>
    /// TownTools serves as the reward that cannot be given, here and in the tests below.
    /// </summary>
    [Fact]
    public void A_mystery_box_has_no_content_if_none_of_its_rewards_can_be_given() =>
        Assert.Null(MysteryBoxManager.GenerateSubMysteryReward(new()
        {
            RewardProbabilityPairs = [new() { RewardType = RewardType.TownTools, RewardDecisionValue = 1 }],
        }));

    /// <param name="earnings">The highest earnings that the player's units have reached so far, in coins per minute.</param>
    [Theory]
    [InlineData(RewardType.TimeSkip, 1, 12_345, 12_000)]
    [InlineData(RewardType.TimeSkip, 10.9, 1_234.5, 12_000)]
    [InlineData(RewardType.TimeSkip, 0, 12_345, 900)]
    [InlineData(RewardType.Diamonds, 4, 0, 5)]
    [InlineData(RewardType.Cars, 2, 0, 2)]
    [InlineData(RewardType.SpeedUp, 120, 0, 120)]
    public void The_amount_of_coins_in_a_mystery_box_depends_on_the_players_earnings_but_the_amount_of_other_rewards_does_not(
        RewardType type, double amount, double earnings, double expected)
    {
        // TownTools would take random numbers up to 0.5, but the expected reward is the second one
        // in all cases, so a reward that cannot be given must be left out before the choice.
        WriteRemoteValues(Setup($"{Pair(RewardType.TownTools, 1, 0.5)}, {Pair(type, amount)}"));
        Start();
        // The earnings are given per minute but stored per second. A time skip of 10.9 at 1,234.5
        // a minute counts as 10 whole minutes, or 12,345 coins, and gives 12,000; a skip of 0
        // still gives 900. Diamonds come out one higher than the minimum, so 4 gives 5.
        Mode.Economy.HighestLifetimeSlotsEarnings = earnings / 60;
        Assert.Equal(new(type, expected), Boxes.GetNextReward());
    }

    [Theory]
    [InlineData(4, RewardType.Diamonds, 3)]
    [InlineData(5, RewardType.TownTools, 3)]
    [InlineData(5, RewardType.Diamonds, 2)]
    public void Remote_contents_of_mystery_boxes_are_used_only_if_they_define_a_possible_reward_for_each_of_five_boxes(int boxes, RewardType reward, int keys)
    {
        WriteRemoteValues(Setup(Pair(reward, 1), boxes));
        Start();
        // Three keys mean that the built-in contents are in use: four boxes are too few, and five
        // boxes with TownTools have nothing to give.
        Assert.Equal(keys, Boxes.GetRequiredAmountOfKeys);
    }

    [Theory]
    [InlineData("{", false)]
    [InlineData("{}", false)]
    [InlineData(
        """
        {
            "final_mystery_box_reward_bundle": [{"reward_type": "Diamonds", "min_reward_value": 20}, {"reward_type": "Cars", "min_reward_value": 2}],
            "required_keys_amount": 1,
            "mystery_box_reward_sub_boxes": [BOX, BOX, BOX, BOX, BOX]
        }
        """, true)]
    public void Mystery_boxes_use_contents_imported_from_a_JSON_text_only_if_the_text_is_valid_and_complete(string text, bool isTaken)
    {
        const string box = """{"reward_probability_pairs": [{"reward_type": "Diamonds", "reward_decision_value": 1}]}""";
        Start();
        // The import runs before the keys are read, since tuple elements are evaluated from left
        // to right. Replace is case-sensitive, so it leaves "box" in the member names alone.
        Assert.Equal((isTaken, isTaken ? 1 : 3), (Boxes.JSONImport(text.Replace("BOX", box)), Boxes.GetRequiredAmountOfKeys));
        // The bundle's 20 diamonds are paid as 21. Its cars do not appear among the returned
        // currencies.
        if (isTaken) Assert.Equal([new(CurrencyID.Diamonds, 21)], Boxes.ClaimMysteryBox());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_coins_in_the_next_mystery_box_increase_with_a_new_best_car_only_if_a_remote_flag_allows_it(bool allowed)
    {
        WriteRemoteValues($$"""{"allow_mysterybox_coin_reward_refresh": {{(allowed ? "true" : "false")}}}""");
        Start();
        // The first call settles the reward, so the higher earnings set next must not change its
        // amount until a better car is discovered.
        double before = Boxes.GetNextReward()!.Amount;
        Mode.Economy.HighestLifetimeSlotsEarnings = 1e6;
        Assert.Equal(before, Boxes.GetNextReward()!.Amount);
        Discover(9);
        Assert.Equal(allowed, Boxes.GetNextReward()!.Amount > before);
    }

    [Fact]
    public void The_first_mystery_box_is_free_and_each_further_one_costs_a_video()
    {
        Start();
        Discover(12);
        OpenWindow();
        Until(() => AGame.Service<ITutorialsManager>()!.IsTutorialActive && OpenButton?.Name == "Gift");
        Until(() => FollowHand(seconds: 1));
        // The free box counts as a watched video, too, so the total is 1 before the player has
        // seen any.
        Assert.Equal((1, "Open"), (Progress.TotalMysteryBoxAdsWatched, OpenButton?.Name));
        Watch(OpenButton!, Outcome.Cancelled);
        Assert.Equal(1, Progress.TotalMysteryBoxAdsWatched);
        Watch(OpenButton!, Outcome.Done);
        // A cancelled video leaves the total as it was. After two opened boxes the next index is
        // 2, as it counts from zero.
        Assert.Equal((2, 2), (Progress.TotalMysteryBoxAdsWatched, Progress.SubMysteryBoxIndexToOpenNext));
    }

    [Fact]
    public void Escape_closes_an_open_flyout_first_and_asks_about_quitting_only_afterwards()
    {
        Start();
        Discover(12);
        Tap(SceneObject.FindFirst<Flyout>()!.GetInChildren<Button>()!);
        Advance(0.5);
        Press(Key.Escape);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        // The flyout is closed by now, so the second press reaches the game itself and opens a
        // window.
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 1);
    }

    void OpenWindow()
    {
        // The button for the boxes is reached through the flyout, which gets half a second to
        // open.
        Tap(SceneObject.FindFirst<Flyout>()!.GetInChildren<Button>()!);
        Advance(0.5);
        Tap(SceneObject.FindAll<Button>().Single(static button => button.Name == "Boxes"));
        Opened<MysteryBoxWindowController>();
    }

    /// <summary>
    /// Reward pop-ups are suppressed while the big box opens, because they would reveal its content. The suppression ends early if the
    /// player closes the window.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Opening_a_whole_row_of_mystery_boxes_brings_a_key_and_enough_keys_open_the_big_mystery_box(bool closesEarly)
    {
        WriteRemoteValues(Setup(Pair(RewardType.Diamonds, 0)));
        Start();
        Discover(12);
        double before = Diamonds;
        for (int i = 0; i < 9; i++) Boxes.ClaimVideoBoxReward(watchedAd: true);
        // A minimum of 0 gives 1 diamond a box. Nine boxes are one full row, which brings a key
        // and resets the index, and four boxes of the next row.
        Assert.Equal((1, 4, before + 9), (Progress.CurrentAmountOfMysteryBoxKeys, Progress.SubMysteryBoxIndexToOpenNext, Diamonds));
        // Pop-ups from the nine rewards must be gone before the window is opened and its buttons
        // are tapped.
        Until(() => !NotificationQueueManager.DisplayingNotification, seconds: 60);
        OpenWindow();
        Watch(OpenButton!, Outcome.Done);
        Until(() => OpenButton?.Name == "Claim", seconds: 20);
        // The tenth box completes the second row: the second key arrives and the index returns to
        // 0.
        Assert.Equal((2, 0, before + 10), (Progress.CurrentAmountOfMysteryBoxKeys, Progress.SubMysteryBoxIndexToOpenNext, Diamonds));

        Tap(OpenButton!);
        Advance(0.5);
        // The big box takes both keys and pays 20 + 1 diamonds, so 10 + 21 makes 31.
        Assert.Equal((0, before + 31, true), (Progress.CurrentAmountOfMysteryBoxKeys, Diamonds, NotificationQueueManager.IsSuppressed));
        if (closesEarly)
        {
            Press(Key.Escape);
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
            // Closing the window lifts the suppression, and the pop-up that was held back is
            // shown.
            Assert.Equal((false, true), (NotificationQueueManager.IsSuppressed, NotificationQueueManager.DisplayingNotification));
            UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.MysteryBox);
        }
        Until(() => OpenButton?.Name == "Open");
        Assert.False(NotificationQueueManager.IsSuppressed);

        // the next big box must open with its animation, too
        for (int i = 0; i < 10; i++) Boxes.ClaimVideoBoxReward(watchedAd: true);
        Until(() => !NotificationQueueManager.DisplayingNotification, seconds: 60);
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        OpenWindow();
        Tap(OpenButton!);
        Advance(0.5);
        // The window was closed and opened again in between, so the animator must not be stuck in
        // a state left from the first big box.
        Assert.Equal("Opens", SceneObject.FindFirst<MysteryBoxWindowController>()!.MysteryBoxAnimator.StateName);
    }
}
