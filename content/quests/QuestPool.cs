/*
 * Defines the quests as assets, each with a lambda that fills in the texts, the required count and
 * the reward. The type of the definition tells what kind of action counts, so several quests can
 * share a type and differ only in their numbers and texts. Rewards are either a fixed number of
 * diamonds, made by Diamonds, or the shared TenMinutes. FirstOnes reads the values of three of
 * these assets and returns them as the list for new players.
 */
namespace Content;

/// <summary>All quests. The fields must not be renamed, because save files refer to quests by these names.</summary>
public static class QuestPool
{
    /// <summary>
    /// Shared by BuyAny, BuyMiddle and TurboShort, so a change here changes the reward of all
    /// three. It is measured in minutes of earnings, so its worth in coins follows the player's
    /// income, unlike the fixed amounts from Diamonds.
    /// </summary>
    static readonly CurrencyReward TenMinutes = new() { SkipMinutes = 10 };

    public static readonly Asset<TutorialFlag> FlagQuestReceived = new(() => new());

    /// <summary>
    /// The only quest here that switches off the multiplied reward, so its five diamonds stay five.
    /// It is also the only one that refers to FlagQuestReceived, which links it to the tutorial.
    /// </summary>
    public static readonly Asset<QuestUnlockQuests> FirstQuest = new(() => new()
    {
        TitleTerm = "quest.first",
        DescTerm = "quest.first.text",
        RequiredCount = 1,
        CompletionReward = Diamonds(5),
        AllowMultiplyReward = false,
        FlagQuestReceived = FlagQuestReceived,
    });

    public static readonly Asset<QuestMergeUnitsDefinition> MergeSome = new(() => new()
    {
        TitleTerm = "quest.merge",
        DescTerm = "quest.merge.text",
        RequiredCount = 10,
        CompletionReward = Diamonds(3),
    });

    /// <summary>
    /// Uses the description of MergeSome, so that text has to suit both counts. Four times the
    /// merges bring only one diamond more: 4 for 40 merges instead of 3 for 10.
    /// </summary>
    public static readonly Asset<QuestMergeUnitsDefinition> MergeMany = new(() => new()
    {
        TitleTerm = "quest.merge_many",
        DescTerm = "quest.merge.text",
        RequiredCount = 40,
        CompletionReward = Diamonds(4),
    });

    /// <summary>
    /// Sets no unit level, in contrast to BuySmall and BuyMiddle, and asks for 15 purchases instead
    /// of 5.
    /// </summary>
    public static readonly Asset<QuestBuyAnyUnitDefinition> BuyAny = new(() => new()
    {
        TitleTerm = "quest.buy",
        DescTerm = "quest.buy.text",
        RequiredCount = 15,
        CompletionReward = TenMinutes,
    });

    /// <summary>
    /// With a car whose price rises by 10% per purchase, five purchases would make it about 61%
    /// more expensive (1.1 to the power of 5 is 1.61), and each repetition of the quest would add
    /// to that. Lowering the unit level would bring this effect in.
    /// </summary>
    public static readonly Asset<QuestBuySpecificUnitDefinition> BuySmall = new(() => new()
    {
        TitleTerm = "quest.buy_small",
        DescTerm = "quest.buy_small.text",
        UnitLevel = 6, // not lower, because lower cars become 10% more expensive with each purchase, and the player can get this quest repeatedly
        UnlockAtUnitLevel = 10,
        RequiredCount = 5,
        CompletionReward = Diamonds(2),
    });

    /// <summary>
    /// The gap between the car to buy and the level that unlocks the quest is 7 here (15 − 8), but
    /// 4 in BuySmall (10 − 6). When the unit level is raised, the unlock level has to rise with it,
    /// or the quest becomes too expensive for the players who get it.
    /// </summary>
    public static readonly Asset<QuestBuySpecificUnitDefinition> BuyMiddle = new(() => new()
    {
        TitleTerm = "quest.buy_middle",
        DescTerm = "quest.buy_middle.text",
        UnitLevel = 8,
        // Five cars of level 8 could cost hours of earnings before the player has a car of level 15.
        UnlockAtUnitLevel = 15,
        RequiredCount = 5,
        CompletionReward = TenMinutes,
    });

    public static readonly Asset<QuestFillMergeSlotsDefinition> FillBoard = new(() => new()
    {
        TitleTerm = "quest.board",
        DescTerm = "quest.board.text",
        RequiredCount = 1,
        CompletionReward = Diamonds(2),
    });

    public static readonly Asset<QuestFillTrackDefinition> FillRoad = new(() => new()
    {
        TitleTerm = "quest.road",
        DescTerm = "quest.road.text",
        RequiredCount = 5,
        CompletionReward = Diamonds(2),
    });

    public static readonly Asset<QuestMultiplyOfflineEarningsDefinition> NightShift = new(() => new()
    {
        TitleTerm = "quest.offline",
        DescTerm = "quest.offline.text",
        RequiredCount = 1,
        CompletionReward = Diamonds(4),
    });

    public static readonly Asset<QuestNitroDefinition> Nitro = new(() => new()
    {
        TitleTerm = "quest.nitro",
        DescTerm = "quest.nitro.text",
        RequiredCount = 1,
        CompletionReward = Diamonds(6),
    });

    /// <summary>
    /// Names the track as the one upgrade that counts. TwoUpgrades names no type.
    /// </summary>
    public static readonly Asset<QuestPurchaseSpecificUpgradeDefinition> BusyRoad = new(() => new()
    {
        TitleTerm = "quest.upgrade",
        DescTerm = "quest.upgrade.text",
        UpgradeType = UpgradeType.Track,
        RequiredCount = 1,
        CompletionReward = Diamonds(2),
    });

    public static readonly Asset<QuestPurchaseUpgrades> TwoUpgrades = new(() => new()
    {
        TitleTerm = "quest.upgrades",
        DescTerm = "quest.upgrades.text",
        RequiredCount = 2,
        CompletionReward = Diamonds(4),
    });

    /// <summary>
    /// The limit of 400 is a number of merges, not an experience level, so it depends on how fast
    /// players merge. It needs another look when that pace changes.
    /// </summary>
    public static readonly Asset<QuestReachNextXPLevelDefinition> NextLevel = new(() => new()
    {
        TitleTerm = "quest.level",
        DescTerm = "quest.level.text",
        ApproxMaxMergeCountNeeded = 400, // about as many as a regular player makes in a day
        RequiredCount = 1,
        CompletionReward = Diamonds(2),
    });

    public static readonly Asset<QuestUseTurboDefinition> TurboShort = new(() => new()
    {
        TitleTerm = "quest.turbo",
        DescTerm = "quest.turbo.text",
        RequiredCount = 60,
        CompletionReward = TenMinutes,
    });

    /// <summary>
    /// Asks for five times as much as TurboShort (300 instead of 60) and shares its description,
    /// which therefore has to fit both. The reward is diamonds instead of minutes of earnings.
    /// </summary>
    public static readonly Asset<QuestUseTurboDefinition> TurboLong = new(() => new()
    {
        TitleTerm = "quest.turbo_long",
        DescTerm = "quest.turbo.text",
        RequiredCount = 300,
        CompletionReward = Diamonds(4),
    });

    public static readonly Asset<QuestSpinLuckyWheelDefinition> Spins = new(() => new()
    {
        TitleTerm = "quest.wheel",
        DescTerm = "quest.wheel.text",
        RequiredCount = 3,
        CompletionReward = Diamonds(5),
    });

    public static readonly Asset<QuestVisitEventDefinition> DayTrip = new(() => new()
    {
        TitleTerm = "quest.visit",
        DescTerm = "quest.visit.text",
        RequiredCount = 1,
        CompletionReward = Diamonds(3),
    });

    public static readonly Asset<QuestWatchVideosDefinition> Videos = new(() => new()
    {
        TitleTerm = "quest.videos",
        DescTerm = "quest.videos.text",
        RequiredCount = 3,
        CompletionReward = Diamonds(3),
    });

    public static readonly Asset<QuestCompleteQuests> ThreeQuests = new(() => new()
    {
        TitleTerm = "quest.quests",
        DescTerm = "quest.quests.text",
        RequiredCount = 3,
        CompletionReward = Diamonds(3),
    });

    /// <summary>
    /// The first quests that a player gets. None of them gives coins: the usual amount, ten minutes of earnings, would buy more than the
    /// player's best car at that time.
    /// </summary>
    public static IReadOnlyList<AQuestDefinition> FirstOnes => [FirstQuest.Value, MergeSome.Value, NextLevel.Value];

    /// <summary>
    /// Makes a fixed amount that doesn't grow with the player's progress. The quests above use
    /// amounts from 2 to 6, which is the range to stay in for a new quest of similar effort.
    /// </summary>
    static CurrencyAmount Diamonds(double amount) => new(CurrencyID.Diamonds, amount);
}
