/*
 * Checks how conditions from the remote configuration combine with the unit level that a feature
 * needs. SetRemotely writes a table of conditions next to a fixed "season" value that some
 * conditions refer to, fetches it and runs some frames; IsOpen then asks for the lucky wheel at a
 * sufficient unit level, so that the condition alone decides. A condition that cannot be used is
 * logged and ignored, which leaves the feature unlocked.
 */
namespace Tests;

/// <summary>Tests conditions that a remote value adds for unlocking a feature, besides the required unit level.</summary>
public class FeatureConditionTests() : GameTest(GameStart.Assembly)
{
    /// <summary>
    /// This condition is not met, because no merges happen in these tests. Without ActivationVal
    /// the same condition is met.
    /// </summary>
    const string Merges = """{"$type": "MergeCountReq", "ActivationVal": 100}""";

    static bool IsOpen => Economies.Features.Value.IsFeatureUnlocked("LuckyWheel", 9);

    /// <summary>Adds <paramref name="document"/> to the remote configuration, as a condition for unlocking the lucky wheel.</summary>
    /// <param name="document">The condition, as JSON; empty for none.</param>
    /// <param name="lines">How many times the log says that the condition cannot be used.</param>
    [Theory]
    [InlineData("", true)]
    [InlineData(Merges, false)]
    [InlineData("""{"$type": "MergeCountReq"}""", true)]
    [InlineData($$"""{"$type": "CompoundCondition", "conditions": [{"$type": "MergeCountReq"}, {{Merges}}]}""", false)]
    [InlineData($$"""{"$type": "CompoundCondition", "operator": 1, "conditions": [{"$type": "MergeCountReq"}, {{Merges}}]}""", true)]
    [InlineData("""{"$type": "RemoteConfigBoolCondition", "remoteId": "season", "remoteKeyTree": ["sunny"]}""", true)]
    [InlineData("""{"$type": "RemoteConfigBoolCondition", "remoteId": "season", "remoteKeyTree": ["sunny"], "activationRule": 1}""", false)]
    [InlineData("""{"$type": "RemoteConfigBoolCondition", "remoteId": "season", "remoteKeyTree": ["windy"], "defaultValue": true}""", true)]
    [InlineData("""{"$type": "RemoteConfigBoolCondition", "remoteId": "season", "remoteKeyTree": ["name"], "defaultValue": true}""", true, 1)]
    [InlineData("""{"$type": "RemoteConfigIntCondition", "remoteId": "season", "remoteKeyTree": ["year"], "activationVal": 3}""", true)]
    [InlineData("""{"$type": "RemoteConfigIntCondition", "remoteId": "season", "remoteKeyTree": ["year"], "activationVal": 5}""", false)]
    [InlineData("""{"$type": "RemoteConfigIntCondition"}""", false)]
    [InlineData("""{"$type": "RemoteConfigIntCondition", "remoteId": " "}""", false)]
    [InlineData("""{"$type": "RemoteConfigStringCondition", "remoteId": " ", "ActivationVal": ""}""", false)]
    [InlineData("""{"$type": "RemoteConfigStringCondition", "remoteId": "season", "remoteKeyTree": ["name"], "ActivationVal": "cup"}""", true)]
    [InlineData("""{"$type": "RemoteConfigStringCondition", "remoteId": "season", "remoteKeyTree": ["name"], "ActivationVal": "ice"}""", false)]
    [InlineData("""
        {"$type": "ConstRemoteConfigDateTimeCondition", "remoteId": "season", "remoteKeyTree": ["end"], "useCurrentTime": true}
        """, false)] // the lucky wheel stays locked, because the season has ended: 13:30 at UTC+2 is before the current time, noon UTC
    [InlineData("""
        {"$type": "ConstRemoteConfigDateTimeCondition", "remoteId": "season", "remoteKeyTree": ["end"],
            "activationValue": {"_dateTime": "2031-05-04T11:00:00Z"}}
        """, true)]
    [InlineData("\"abc\"", true, 1)]
    [InlineData("""{"ActivationVal": 100}""", true, 1)]
    [InlineData("""{"$type": "NoSuchReq"}""", true, 1)]
    [InlineData("""{"$type": "MergeCountReq", "ActivationRule": 5}""", true, 1)]
    [InlineData("""{"$type": "CompoundCondition", "conditions": [null]}""", true, 1)]
    [InlineData("""{"$type": "RemoteConfigBoolCondition", "remoteId": "season", "remoteKeyTree": null, "defaultValue": true}""", true, 1)]
    [InlineData("""{"$type": "RemoteConfigBoolCondition", "remoteId": "season", "remoteKeyTree": ["a["], "defaultValue": true}""", true)]
    [InlineData("""{"$type": "RemoteConfigCondition", "remoteId": "feature_conditions", "remoteKeyTree": ["LuckyWheel"]}""", true, 1)]
    public void A_remote_condition_can_keep_a_feature_locked_but_is_ignored_if_it_is_unreadable(string document, bool isOpen, int lines = 0)
    {
        Assert.True(IsOpen); // before the remote values are fetched, only the unit level matters
        // A compound condition needs all its parts by default, and just one with operator 1. For
        // the bool condition, activationRule 1 reverses the result, and defaultValue replaces a
        // missing key but not a value of the wrong type. The int condition is met from its
        // activation value on: year 4 passes 3 but not 5. The date condition is met if the remote
        // time, 11:30 UTC, is later than the time it is compared with.
        SetRemotely(document == "" ? "{}" : $$"""{"LuckyWheel": {{document}}}""");
        // The condition is evaluated twice, because the answer must stay the same and an unusable
        // condition must be logged only once. This includes the last row, where the condition
        // refers to itself.
        Assert.Equal((isOpen, isOpen), (IsOpen, IsOpen));
        // A condition for the lucky wheel must not affect a feature without a condition.
        Assert.True(Economies.Features.Value.IsFeatureUnlocked("Shop", 7));
        Assert.Equal(lines, GameLog.LastLines.Count(line => line.Contains("cannot be used")));
    }

    [Fact]
    public void Features_stay_unlocked_if_the_remote_table_of_conditions_is_unreadable()
    {
        // This is valid JSON but no table. Although two features are then checked, one log line is
        // expected.
        SetRemotely("\"abc\"");
        Assert.True(IsOpen && Economies.Features.Value.IsFeatureUnlocked("Shop", 7));
        Assert.Single(GameLog.LastLines, line => line.Contains("cannot be used"));
    }

    /// <summary>
    /// The text is inserted as it is, so it must be valid JSON; otherwise "season" would be
    /// unreadable too. The fetch and the frames after it come before the callers check anything.
    /// </summary>
    void SetRemotely(string conditions)
    {
        WriteRemoteValues($$"""
            {
                "feature_conditions": {{conditions}},
                "season": {"sunny": true, "year": 4, "name": "cup", "end": "2031-05-04T13:30:00+02:00"}
            }
            """);
        RemoteConfigFetcher.Fetch();
        Frame(10);
    }
}
