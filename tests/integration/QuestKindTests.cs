/*
 * Gives quests by hand in a running game, performs player actions or triggers game events, and
 * compares the quest's count or viability with an expected value. Begin must come first, because
 * it starts the game and sets up the progress and coins that the other helpers work on. Two tests
 * go through a table of rows in one game, so the board, coins, upgrades and turbo left by one row
 * are the starting state of the next. The last test follows a single quest through different kinds
 * of lost or skipped time.
 */
namespace Tests;

/// <summary>
/// Tests what each kind of quest counts, and when it can be given. The game itself gives the player no quests in these tests.
/// </summary>
public class QuestKindTests : WholeGameTest
{
    static SpeedMultiplier Turbo => Mode.EarningArea.DoubleSpeed;

    /// <summary>
    /// Single throws if no definition or more than one has the name, so a misspelt name in a table
    /// fails the test.
    /// </summary>
    static AQuestDefinition Find(string name) => Assets.All<AQuestDefinition>().Single(definition => definition.Name == name);

    /// <summary>
    /// Builds the quest straight from its definition without asking IsViable, so a row can count a
    /// quest that the game would not offer at that moment. The caller has to terminate the quest.
    /// </summary>
    static Quest Give(string name)
    {
        var quest = new Quest(new() { QuestType = Find(name) });
        Assert.True(quest.Initialize(isNew: true));
        return quest;
    }

    static void Trigger<T>(T e) where T : IEvent => UnitorGame.EventAggregator!.Trigger(e);

    void Begin(int best)
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Mode.Economy.CurrentLastUnitLevelDiscovered = best;
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 1e9), save: true);
    }

    /// <summary>
    /// Replaces the whole board: the first unit goes to slot 0, the next to slot 1. Put() without
    /// arguments therefore just empties the board.
    /// </summary>
    static void Put(params ReadOnlySpan<int> units)
    {
        Mode.SlotContentManager.ClearAllSlots();
        for (int i = 0; i < units.Length; i++) Mode.SlotContentManager.AddUnitToSlot(units[i], Slots[i]);
    }

    /// <summary>
    /// The result of the purchase is ignored, so a purchase that fails shows up only as a count
    /// that stays the same, as with four units on a full board.
    /// </summary>
    static void Buy(int level) => Mode.UnitStore.PurchaseUnit(level, BoxQuality.None, default, raisesPrice: true, out _);

    /// <summary>
    /// The outcome is set before the video is shown, and time then runs one second past the video's
    /// length, so that its result has arrived when the caller reads the count.
    /// </summary>
    void Watch(Outcome outcome)
    {
        AdvertNetwork.Next = outcome;
        Until(() => AdvertNetwork.IsVideoAvailable);
        Assert.True(AGame.Service<IAds>()!.ShowRewardedVideoIfReady("anywhere"));
        Advance(ServiceSettings.Current.VideoSeconds + 1);
    }

    /// <summary>
    /// Each row gets a new quest, but the order of rows still matters. The first 600 seconds of
    /// turbo are not enough for nitro, the next 600 on top of them start it, and the last 150 find
    /// it already running. FirstQuest reaches 1 without any action, which is why giving and
    /// terminating one adds 1 to ThreeQuests, while the completion of a ThreeQuests quest adds
    /// nothing.
    /// </summary>
    [Fact]
    public void Each_kind_of_quest_counts_only_the_actions_that_it_asks_the_player_to_do()
    {
        Begin(best: 9);
        (string Quest, Action Act, int Count)[] rows =
        [
            ("FirstQuest", () => { }, 1),
            ("MergeMany", () => { Put(1, 1); Drag(Slots[0].Object, Slots[1].Object); }, 1),
            ("MergeMany", () => { Put(1, 2); Drag(Slots[0].Object, Slots[1].Object); }, 0),
            ("BuyAny", () => { Put(); Buy(1); Buy(3); }, 2),
            ("BuyAny", () => { Put(1, 1, 1, 1); Buy(1); }, 0),
            ("BuySmall", () => { Put(); Buy(5); Buy(6); }, 1),
            ("FillBoard", () => Put(1, 2, 3), 0),
            ("FillBoard", () => Put(1, 2, 3, 4), 1),
            ("NightShift", () => Trigger(new EventOfflineEarningsClaimed(false, 1, 600)), 0),
            ("NightShift", () => Trigger(new EventOfflineEarningsClaimed(true, 2, 600)), 1),
            ("NightShift", () => Trigger(new EventOfflineEarningsClaimed(null, 2, 600)), 1),
            ("BusyRoad", () => Trigger(new EventShopUpgradePurchase(UpgradeType.Speed, 1, 0, 0)), 0),
            ("BusyRoad", () => Trigger(new EventShopUpgradePurchase(UpgradeType.Track, 1, 0, 0)), 1),
            ("TwoUpgrades", () => Trigger(new EventShopUpgradePurchase(UpgradeType.Speed, 1, 0, 0)), 1),
            ("ThreeQuests", () => Give("FirstQuest").Terminate(), 1),
            ("ThreeQuests", () => Trigger(new EventQuestCompleted(new(new() { QuestType = Find("ThreeQuests") }))), 0),
            ("Videos", () => Watch(Outcome.Cancelled), 0),
            ("Videos", () => Watch(Outcome.Done), 1),
            ("Nitro", () => Turbo.AddTimeOrStart(600), 0),
            ("Nitro", () => Turbo.AddTimeOrStart(600), 1),
            ("Nitro", () => Turbo.AddTimeOrStart(150), 0), // more turbo time does not start nitro a second time
            ("FillRoad", () => SendOut(1), 0),
            ("FillRoad", () => SendOut(2), 1),
            ("Spins", () => Trigger(new EventLuckyWheelSpinFinished()), 1),
            ("NextLevel", LevelUp, 1),
        ];
        foreach (var (name, act, count) in rows)
        {
            var quest = Give(name);
            act();
            Advance(0.2);
            // The name is the same on both sides and only serves to show in a failure message
            // which row went wrong.
            Assert.Equal((name, count), (name, quest.CurrentCount));
            // Ends this row's quest before the next row acts, so that two table quests are not
            // active together.
            quest.Terminate();
        }

        // Adds exactly the experience that the next level requires, then lets time pass and taps
        // interruptions away until none is left, so that they do not cover the game for later
        // rows.
        void LevelUp()
        {
            Mode.Economy.AddPlayerXP(Mode.Economy.GetPlayerNextLevelXPRequirement());
            do Advance(2);
            while (TapInterruptionAway());
        }

        // Spawns units that are already earning, so no drag to the road is needed. One such unit
        // leaves FillRoad at 0 and two bring it to 1.
        void SendOut(int units)
        {
            Put();
            for (int i = 0; i < units; i++) Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 1, IsEarning = true }, Slots[i]);
        }
    }

    /// <summary>
    /// An empty arrangement reuses the state of the rows above it. SetCoins(0), for example, makes
    /// both BusyRoad and TwoUpgrades unviable, and the level of 10 set for BuySmall is also what
    /// makes BusyRoad viable again without coins. Inserting or moving a row can therefore change
    /// the results below it.
    /// </summary>
    [Fact]
    public void Each_kind_of_quest_is_given_only_while_the_player_can_complete_it_soon()
    {
        Begin(best: 1);
        var economy = Mode.Economy;
        (string Quest, Action Arrange, bool IsViable)[] rows =
        [
            ("FirstQuest", () => { }, true),
            ("FirstQuest", () => Give("FirstQuest").Terminate(), false),
            ("FillBoard", () => Put(1, 2, 3), true),
            ("FillBoard", () => Put(1, 2, 3, 4), false),
            ("BusyRoad", () => SetCoins(1e9), true),
            ("TwoUpgrades", () => { }, true),
            ("BusyRoad", () => SetCoins(0), false),
            ("TwoUpgrades", () => { }, false),
            ("Spins", () => economy.CurrentLastUnitLevelDiscovered = 8, false),
            ("Spins", () => economy.CurrentLastUnitLevelDiscovered = 9, true),
            ("BuySmall", () => { }, false),
            ("BuySmall", () => economy.CurrentLastUnitLevelDiscovered = 10, true),
            ("BusyRoad", () => { }, true), // the quest is possible even without coins, because the player will soon earn enough for its upgrade
            ("BusyRoad", () => { SetCoins(1e9); economy.SetShopUpgradeLevel(UpgradeType.Track, economy.GetShopUpgradeMaxLevel(UpgradeType.Track)); }, false),
            ("Nitro", () => { }, true),
            ("Nitro", () => Turbo.AddTimeOrStart(SpeedMultiplier.MaxDuration), false),
            ("NextLevel", () => { }, true),
            ("NextLevel", () => Mode.SaveData.Economy.PlayerLevel = 16, true),
            ("NextLevel", () => Mode.SaveData.Economy.PlayerLevel = 17, false),
            ("MergeSome", () => { }, true),
            ("MergeSome", () => economy.CurrentLastUnitLevelDiscovered = Mode.Definition.GetMaxUnitLevel(), false),
        ];
        foreach (var (name, arrange, isViable) in rows)
        {
            arrange();
            Assert.Equal((name, isViable), (name, Find(name).IsViable()));
        }

        // Sets the balance instead of adding to it, so 0 really takes away the coins of earlier
        // rows.
        static void SetCoins(double coins) => Currency.Instance!.SetCurrency(new(CurrencyID.Coins, coins), save: true);
    }

    /// <summary>
    /// Turbo is active for 50 seconds. After the first 10 seconds, the game hangs or is minimised, another game mode is played, or the quest
    /// is claimed.
    /// </summary>
    [Theory]
    [InlineData("the game hangs", 20, 30)]
    [InlineData("the game is minimised", 20, 30)]
    [InlineData("the game is minimised", 200, 50)]
    [InlineData("another mode is played", 20, 30)]
    [InlineData("another mode is played", 200, 50)]
    [InlineData("the quest is claimed", 20, 0)]
    public void Turbo_time_counts_towards_a_quest_even_while_the_game_hangs_or_is_minimised_or_another_game_mode_is_played(string happens, double seconds, int count)
    {
        // The expected counts follow from 50 seconds of turbo: 10 + 20 gives 30, whereas 10 + 200
        // stops at 50 because turbo has run out by then. A quest given after the claim starts
        // again from 0.
        Begin(best: 4);
        var quest = Give("TurboLong");
        Turbo.AddTimeOrStart(48); // the game adds two more seconds
        Advance(10);
        Assert.InRange(quest.CurrentCount, 9, 10);
        if (happens.Contains("hangs")) Frame(seconds: (float)seconds);
        else if (happens.Contains("minimised")) MinimiseFor(TimeSpan.FromSeconds(seconds));
        else
        {
            // The clock moves while no quest is active. A quest rebuilt from the saved state with
            // isNew false must add the missed turbo time itself, whereas one given as new must not
            // count it.
            quest.Terminate();
            Time.Move(seconds);
            Frame();
            quest = happens.Contains("claimed") ? Give("TurboLong") : new(quest.State);
            quest.Initialize(isNew: happens.Contains("claimed"));
        }
        // A very short frame lets the quest update its count while adding almost no turbo time of
        // its own.
        Frame(seconds: 0.01f);
        Assert.InRange(quest.CurrentCount, count - 1, count + 1);
        quest.Terminate();
    }
}
