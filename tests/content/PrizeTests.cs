/*
 * Checks that quests have unique names and defined texts, and that prize pools pay out as planned.
 * The wheel tests only read the tables. The remote test builds a pool of its own, writes a remote
 * value, waits for the fetch to end and only then lets the pool update itself.
 */
namespace Tests;

/// <summary>Checks the tables of quests and prizes.</summary>
public class PrizeTests() : GameTest(GameStart.Assembly)
{
    [Fact]
    public void Each_quest_of_the_game_has_a_unique_name_and_a_title_text_and_a_description_text()
    {
        List<AQuestDefinition> quests = [.. Assets.All<AQuestDefinition>()];
        Assert.Equal(quests.Count, quests.Select(quest => quest.Name).Distinct().Count());
        Assert.All(quests, quest => Assert.True(Terms.Has(quest.TitleTerm.Term) && Terms.Has(quest.DescTerm.Term), quest.Name));
        Assert.All(QuestPool.FirstOnes, first => Assert.Contains(first, quests));
    }

    [Fact]
    public void A_spin_of_the_lucky_wheel_returns_on_average_just_under_half_of_its_price()
    {
        var prizes = WheelPool.Prizes.Value.Rewards;
        // Sums weight times amount for the diamond prizes. Divided by the weight of all prizes,
        // this is the average per spin: 10 diamonds at weight 1 beside another prize at weight 3
        // give 10 / 4 = 2.5.
        double diamonds = prizes.Where(prize => prize.Reward.RewardType == RewardTypes.RareCurrency.Value).Sum(prize => prize.Weight * prize.Reward.Amount);
        Assert.InRange(diamonds / prizes.Sum(prize => prize.Weight), 2.4, 2.5);
    }

    [Theory]
    [InlineData("""{"spring": {"prizes": [{"r": {"type": "RewardTypeCurrency", "amt": 3}}]}}""", 3)]
    [InlineData("""{"autumn": {"prizes": [{"r": {"type": "RewardTypeCurrency", "amt": 3}}]}}""", 10)]
    public void A_remote_value_replaces_the_prizes_of_a_reward_pool_only_if_the_value_contains_the_JSON_path_of_that_pool(string value, double amount)
    {
        // The amount 10 stays when the remote value has no spring entry, as in the autumn case.
        var pool = new WeightedRewardPool { RemoteKey = "events", RemoteKeyTree = ["spring", "prizes"], Rewards = [new(1, new(RewardTypes.RareCurrency, 10))] };
        WriteRemoteValues($$"""{"events": {{value}}}""");
        RemoteConfigFetcher.Fetch();
        Until(() => RemoteConfigFetcher.HasEnded);
        pool.OnRemoteUpdate();
        Assert.Equal(amount, Assert.Single(pool.Rewards).Reward.Amount);
    }

    [Fact]
    public void Each_prize_of_the_lucky_wheel_has_a_colour_of_its_own() =>
        Assert.True(WheelPool.Colors.Distinct().Count() >= WheelPool.Prizes.Value.Rewards.Length);
}
