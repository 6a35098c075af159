/*
 * Claims rewards of each kind and compares what the player gains with what the pop-ups say. Gain
 * measures the goods before and after a claim, while PopUp and Shown read the texts on the screen.
 * Claims are repeated to show that a reward is given once, and further tests cover a full board,
 * the queue of pop-ups, boxes claimed in an event, and the window that multiplies a reward.
 */
using System.Numerics;

namespace Tests;

public class RewardTests : WholeGameTest
{
    /// <summary>
    /// Names each good and how to count it now. Gain lists them in this order. The remaining times
    /// are cut off at 0, so that a timer which ended long ago does not distort the difference.
    /// </summary>
    static readonly (string Name, Func<double> Count)[] Goods =
    [
        ("coins", () => Coins),
        ("diamonds", () => Diamonds),
        ("golden boxes", () => Mode.SaveData.Slots.NumEnqueuedGoldCrates),
        ("legendary boxes", () => Mode.SaveData.Slots.NumQueuedUnitBoxes),
        ("s turbo", () => Math.Max(0, Mode.EarningArea.DoubleSpeed.GetRemainingTimeInSeconds())),
        ("s double pay", () => Math.Max(0, Mode.EarningArea.EarningsMultiplier.GetRemainingTimeInSeconds())),
        ("cars", () => Slots.Count(slot => slot.Content.OrNull() is SlotUnitController)),
    ];

    /// <summary>Claims a reward, and returns what the player has gained by that.</summary>
    static string Gain(Func<bool> claim)
    {
        double[] before = [.. Goods.Select(good => good.Count())];
        bool isClaimed = claim();
        // Rounding drops tiny changes, and goods without a change are left out, so a claim of 5
        // diamonds gives "5 diamonds" and a claim without effect gives an empty text.
        var gains = Goods.Select((good, i) => (good.Name, Count: Math.Round(good.Count() - before[i]))).Where(gain => gain.Count != 0);
        string gained = string.Join(", ", gains.Select(gain => $"{gain.Count} {gain.Name}"));
        // The result of the claim must agree with the goods: true if something was gained, false
        // if not.
        Assert.Equal(isClaimed, gained != "");
        return gained;
    }

    /// <summary>Reads the texts of the current pop-up, waits until all pop-ups have disappeared, and then returns the texts.</summary>
    string PopUp()
    {
        // Gives the pop-up half a second to appear. If there is none, the result is an empty text.
        Advance(0.5);
        string texts = Shown();
        Until(() => !NotificationQueueManager.DisplayingNotification);
        return texts;
    }

    /// <summary>
    /// Joins the labels of the pop-ups that exist at this moment, without letting time pass.
    /// </summary>
    static string Shown()
    {
        var popUps = new List<INotificationDisplay>();
        SceneObject.FindFirst<NotificationQueueManager>()!.Object.GetComponentsWithChildren(popUps);
        var labels = new List<Label>();
        foreach (var popUp in popUps) popUp.Object.GetComponentsWithChildren(labels);
        return string.Join(" ", labels.Select(label => label.Text));
    }

    [Fact]
    public void Each_kind_of_reward_is_given_once_and_announced_by_a_pop_up()
    {
        Start();
        (ABaseRewardTypeDefinition Kind, double Amount, string Text, string Gain, string PopUp)[] rows =
        [
            (RewardTypes.Diamonds, 1500, "x1,500", "1500 diamonds", "+1,500"),
            (RewardTypes.RareCurrency, 25, "25", "25 diamonds", "+25"),
            (RewardTypes.TimeSkip, 90, "x1h30m", "108000 coins", "+1h30m +108,000"),
            (RewardTypes.EarningsMultiplier, 60, "+60s", "62 s double pay", "Double earnings!"),
            (RewardTypes.SpeedUp, 150, "+150s", "152 s turbo", "Turbo! Speed x2"),
            (RewardTypes.GoldenBoxes, 4.9, "x4", "4 golden boxes", "x4"),
            (RewardTypes.LegendaryBoxes, 3, "x3", "3 legendary boxes", "Rusty"),
        ];
        // A time skip of 90 minutes is 5400 seconds and brings 108000 coins, which is 20 per
        // second. An amount of 4.9 golden boxes is cut to 4, in the text and in the gain. The two
        // timers gain 2 seconds more than the text announces.
        foreach (var (kind, amount, text, gain, popUp) in rows)
        {
            // DeepClone writes the reward as JSON and reads it again, like a save
            var reward = new WeightedRewardEntry(2, new(kind, amount)).GenerateInstance().DeepClone().Reward;
            Assert.Equal((text, gain), (reward.GetFormattedAmount(), Gain(() => reward.TryClaim(showPopUp: true))));
            Assert.NotNull(kind.GetSprite(reward.VisualSize));
            // A second claim must gain nothing, and through the check in Gain it must also return
            // false.
            Assert.Equal("", Gain(() => reward.TryClaim(showPopUp: true)));
            Assert.Equal(popUp, PopUp());
            // The second claim must not have queued another pop-up either.
            Assert.Equal("", PopUp());
        }
    }

    [Fact]
    public void Money_that_a_pop_up_announces_flies_from_the_picture_in_this_pop_up()
    {
        Start();
        new RewardDefinition(RewardTypes.Diamonds, 5).GenerateInstance().TryClaim(showPopUp: true);
        Mode.EarningArea.ComputeEarningsAfterTimeSkip(60).Apply();
        foreach (var (i, currency) in ((CurrencyID[])[CurrencyID.Diamonds, CurrencyID.Coins]).Index())
        {
            // Waits for one flight in the first round and for two in the second, so the last one
            // in the list belongs to the current pop-up.
            Until(() => SceneObject.FindAll<ParticleCurrencyFlyInController>().Count > i);
            var popUp = SceneObject.FindAll<IMoneyPopUp>().Single();
            Assert.Equal(currency, popUp.CurrencyID);
            var start = SceneObject.FindAll<ParticleCurrencyFlyInController>()[^1].Object.Position;
            // The flight must begin at the picture; the small range allows for a slight offset.
            Assert.InRange(Vector3.Distance(popUp.Picture.Position, start), 0, 1);
        }
    }

    [Fact]
    public void Each_reward_that_RewardFactory_builds_is_given_only_once_even_if_it_is_claimed_twice()
    {
        Start();
        (RewardType Type, double Amount, string Text, string Gain, string PopUp)[] rows =
        [
            (RewardType.Unit, -1.5, "", "1 cars", "Rusty"),
            (RewardType.TimeSkip, 500, "500", "500 coins", "+500"),
            (RewardType.Diamonds, 5, "5", "5 diamonds", "+5"),
            (RewardType.TownTools, 5, "5", "", ""),
            (RewardType.Cars, 4, "x4", "4 golden boxes", "x4"),
            (RewardType.SpeedUp, 59.9, "+59s", "61 s turbo", "Turbo! Speed x2"),
        ];
        // Town tools bring nothing, so even the first claim must return false and no pop-up may
        // appear. The 59.9 seconds of turbo are cut to 59 in the text, while the timer gains 61.
        foreach (var (type, amount, text, gain, popUp) in rows)
        {
            var reward = RewardFactory.BuildReward(type, amount, SpriteSize.RewardMajor);
            var display = new CurrencyDisplay { TextField = new Label() };
            display.DisplayReward(reward.RewardType, reward.Amount);
            Assert.Equal(text, display.TextField.Text);
            Assert.Equal(gain, Gain(() => reward.TryClaim(showNotification: true)));
            Assert.Equal("", Gain(() => reward.TryClaim(showNotification: true)));
            Assert.Equal(popUp, PopUp());
        }
        // The factory does not build this type and must name the parameter at fault in its
        // exception.
        Assert.Throws<ArgumentOutOfRangeException>("rewardType", () => RewardFactory.BuildReward(RewardType.EarningsMultiplier, 1, default));
    }

    [Fact]
    public void Pop_ups_of_two_rewards_appear_one_after_the_other_and_a_click_skips_the_first()
    {
        Start();
        foreach (int diamonds in (int[])[3, 4]) new RewardDefinition(RewardTypes.Diamonds, diamonds).GenerateInstance().TryClaim(showPopUp: true);
        Frame(3);
        Assert.Equal("+3", Shown());
        // Frames run between pressing and releasing, so that the game sees both states of the
        // pointer as a click.
        Pointer.Feed(new(5, 700), isDown: true);
        Frame(2);
        Pointer.Feed(new(5, 700), isDown: false);
        Frame(2);
        Assert.Equal("+4", Shown());
        // The second pop-up must still be there after a second, because the click was meant for
        // the first; it then ends by itself.
        Advance(1);
        Assert.Equal("+4", Shown());
        Until(() => Shown() == "", seconds: 1);
    }

    [Fact]
    public void A_rewarded_car_that_does_not_fit_on_the_board_can_be_claimed_later()
    {
        Start();
        while (Mode.SlotManager.GetFirstUnoccupiedSlot() is { } slot) Mode.SlotContentManager.AddUnitToSlot(1, slot);
        // The board is full at this point, so the first claim fails. A failed claim must not use
        // up the reward, or the claim after slot 0 is emptied would bring nothing.
        var reward = RewardFactory.BuildReward(RewardType.Unit, -2, default);
        Assert.Equal("", Gain(() => reward.TryClaim(showNotification: true)));
        Mode.SlotContentManager.RemoveContentFromSlot(Slots[0]);
        Assert.Equal("1 cars", Gain(() => reward.TryClaim(showNotification: true)));
        // The amount of -2 leads to a car of level 1.
        Assert.Equal(1, ((SlotUnitController)Slots[0].Content!).Level);
    }

    [Fact]
    public void Golden_boxes_for_the_main_mode_are_stored_there_if_claimed_during_an_event()
    {
        Start();
        Change(GameModes.Event);
        var skin = RewardTypes.GoldenBoxes.Value.Skin;
        // Without a skin set by the test, the boxes go to the mode that is being played, so the
        // count for the main mode stays 0.
        Assert.Equal("4 golden boxes", Gain(() => Claim(RewardTypes.GoldenBoxes)));
        Assert.Equal(0, GameModeSaveData.Main.Slots.NumEnqueuedGoldCrates);
        // With this skin the boxes are stored for the main mode, although the event is still being
        // played.
        Claim(new RewardTypeGoldenBoxes { Skin = skin });
        Assert.Equal(4, GameModeSaveData.Main.Slots.NumEnqueuedGoldCrates);

        static bool Claim(RewardTypeGoldenBoxes boxes) => new RewardDefinition(boxes, 4).GenerateInstance().TryClaim(showPopUp: false);
    }

    [Theory]
    [InlineData("multiply.all", "x3")]
    [InlineData("multiply.decline", "x1")]
    [InlineData(null, "")]
    public void The_window_that_offers_to_multiply_a_reward_multiplies_the_reward_only_if_the_player_watches_a_video(string? answer, string told)
    {
        Start();
        var preset = new MultiplyRewardPreset { HintTerm = "reward.speed", Multiplier = 3, VideoLocationID = "prize" };
        // The callback notes the factor that the window reports: 3 after the video, 1 if the
        // player declines. Escape closes the window without a report, so the log stays empty.
        preset.Offer(new(CurrencyID.Diamonds, 100), times => Log.Add($"x{times}"));
        Until(() => UnitorGame.WindowMgr!.WindowDetailInFocus is { State: WindowState.Opened });
        var window = SceneObject.FindFirst<MultiplyRewardWindowController>()!.Object;
        var labels = new List<Label>();
        window.GetComponentsWithChildren(labels);
        // The window must show the multiplied amount, 3 * 100, before the player decides.
        Assert.Contains(labels, label => label.Text == "300");
        // The outcome is set and a video is available before the tap, so that the choice to
        // multiply can succeed.
        AdvertNetwork.Next = Outcome.Done;
        Until(() => AdvertNetwork.IsVideoAvailable);
        if (answer == null) Press(Key.Escape);
        else Tap(labels.Single(label => label.Get<Localize>()?.Term == answer).GetComponentInParent<Button>()!);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Equal(told, TakeLog());
    }
}
