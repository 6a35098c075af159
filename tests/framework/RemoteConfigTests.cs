/*
 * Checks how remote settings are fetched, read and checked, and when the built-in values are used
 * instead. Fetch registers built-in values, optionally writes remote ones, requests one value
 * before the fetch and one after it, and leaves both in the log for the test to compare. The
 * static RemoteConfigField members add a third level: the value in the code, which applies until a
 * fetch has ended. They are shared by the cases of a theory, so a value read in one run must not
 * survive into the next.
 */
using System.Numerics;

namespace Tests;

public class RemoteConfigTests : GameTest
{
    /// <summary>
    /// Runs a whole fetch. GetValue returns false while its callback has to wait and true if it was
    /// called at once, so "early" is logged during the ten frames and "late" after them. Without
    /// remoteValues just the built-in values are there to be read.
    /// </summary>
    void Fetch(string? remoteValues = null)
    {
        GlobalData.RegisterData(new RemoteConfigGlobalData
        {
            DefaultValues = new Dictionary<string, string> { ["a"] = "own", ["b"] = "own", ["seconds"] = "30", ["parts"] = """{"b": {"c": 30}}""" },
        });
        if (remoteValues != null) WriteRemoteValues(remoteValues);
        Assert.False(RemoteConfigFetcher.GetValue("a", value => Log.Add("early " + value.StringValue)));
        RemoteConfigFetcher.Fetch();
        Frame(10);
        Assert.True(RemoteConfigFetcher.GetValue("b", value => Log.Add("late " + value.StringValue)));
    }

    /// <summary>
    /// The outcomes belong to three steps in a row, and one that fails or is cancelled makes the
    /// whole fetch fail. Even the successful case reads "own", because no remote values were
    /// written.
    /// </summary>
    [Theory]
    [InlineData(Outcome.Done, Outcome.Done, Outcome.Done, FetchState.Successful)]
    [InlineData(Outcome.Failed, Outcome.Done, Outcome.Done, FetchState.Failed)]
    [InlineData(Outcome.Done, Outcome.Cancelled, Outcome.Done, FetchState.Failed)]
    [InlineData(Outcome.Done, Outcome.Done, Outcome.Failed, FetchState.Failed)]
    public void Callbacks_that_wait_for_a_remote_value_get_the_built_in_value_if_the_fetch_fails(
        Outcome check, Outcome fetch, Outcome activation, FetchState state)
    {
        (CloudApp.Next, RemoteConfigClient.Next, RemoteConfigClient.NextActivation) = (check, fetch, activation);
        Fetch();
        Assert.Equal(state, RemoteConfigFetcher.CurrentState);
        Assert.Equal("early own late own", TakeLog());
    }

    [Theory]
    [InlineData("{\"a\": {\"deep\": [1, 2]}}", "early {\"deep\":[1,2]} late own")]
    [InlineData("{\"a\": 5, \"b\": \"text\"}", "early 5 late text")]
    [InlineData("{\"a\": 5, \"b", "early own late own")]
    [InlineData("{\"a\": \"\\ud83d\", \"b\": \"text\"}", "early own late text")]
    [InlineData("{\"a\": {\"deep\": \"\\ud83d\"}, \"b\": \"text\"}", "early own late text")]
    public void Valid_remote_values_replace_the_built_in_values_of_the_same_keys(string file, string read)
    {
        Fetch(file);
        Assert.Equal(read, TakeLog());
    }

    [Fact]
    public void A_remote_value_can_be_read_as_a_bool_or_number_or_vector_or_list_or_as_a_part_of_its_JSON()
    {
        static RemoteConfigValue Of(string text) => new(text);
        Assert.True(Of("YES").BooleanValue && !Of("Off").BooleanValue);
        Assert.Equal("ConfigValue 'maybe' is not a boolean value", Assert.Throws<FormatException>(() => Of("maybe").BooleanValue).Message);
        // Thousands separators, parentheses for a negative number and a fraction of zero are all
        // accepted for an integer.
        Assert.Equal((1000, -7, 2), (Of("1,000").IntValue, Of("(7)").IntValue, Of("2.0").IntValue));
        Assert.Equal(0.5, Of("5e-1").DoubleValue);
        var json = Of("{\"a\": {\"b\": [1, 2], \"date\": \"2025-01-01T00:00:00Z\", \"none\": null}}");
        // The date must come back as the text that was written, not converted to a date and
        // formatted anew.
        Assert.True(json.TryGetChildValue("a.b", out var b) && json.TryGetChildValue("a.date", out var date) && date!.StringValue == "2025-01-01T00:00:00Z");
        Assert.Equal(new Vector2(1, 2), b!.Vector2Value);
        // A member that is null counts as found but has no value, unlike a missing member, for
        // which the method returns false.
        Assert.True(json.TryGetChildValue("a.none", out var none) && !none.HasValue);
        Assert.True(json.TryGetChildValue(["a", "b"], out b) && b.StringValue == "[1,2]");
        // A missing member, a malformed path and a value that is not an object all give false
        // instead of an exception.
        Assert.False(json.TryGetChildValue("a.c", out _) || json.TryGetChildValue("a[", out _) || Of("12").TryGetChildValue("a", out _));
        Assert.True(Of("[3, 4]").TryGetTypedValue(out int[]? list) && list is [3, 4] && !Of("[3").TryGetTypedValue(out list));
    }

    /// <summary>
    /// Throws while it is being deserialized if the number is odd, which TryGetTypedValue has to
    /// turn into false and null.
    /// </summary>
    sealed class Even(int number)
    {
        public int Number { get; } = int.IsEvenInteger(number) ? number : throw new ArgumentException("odd");
    }

    [Fact]
    public void TryGetTypedValue_returns_false_if_the_constructor_of_the_type_throws_an_exception()
    {
        Assert.True(new RemoteConfigValue("""{"Number": 4}""").TryGetTypedValue(out Even? even));
        Assert.Equal(4, even!.Number);
        Assert.False(new RemoteConfigValue("""{"Number": 3}""").TryGetTypedValue(out even));
        Assert.Null(even);
    }

    [Fact]
    public void A_remote_value_that_is_requested_when_the_fetch_has_just_ended_is_delivered_at_once()
    {
        // The inner callback runs within GetValue, so "own" is logged before the result "True".
        // Both come before "early own", so this callback runs ahead of those that wait for a
        // value.
        RemoteConfigFetcher.DoWhenFetchFinished(() => Log.Add($"{RemoteConfigFetcher.GetValue("a", value => Log.Add(value.StringValue!))}"));
        Fetch();
        Assert.Equal("own True early own late own", TakeLog());
    }

    static readonly RemoteConfigField<float> Seconds = new("seconds", 20, from: 1);

    /// <summary>
    /// The built-in value is 30 and the value in the code 20, so 30 shows that the fetch took
    /// effect but the remote value was refused. Text that is no number and a 0 below the minimum of
    /// 1 are logged. An empty text counts as not set and is not logged.
    /// </summary>
    [Theory]
    [InlineData("{\"seconds\": 5}", 5, 0)]
    [InlineData("{\"seconds\": \"1,000.0\"}", 1000, 0)]
    [InlineData("{\"seconds\": \"wide\"}", 30, 1)]
    [InlineData("{\"seconds\": \"\\\"\\\\ud83d\\\"\"}", 30, 1)]
    [InlineData("{\"seconds\": 0}", 30, 1)]
    [InlineData("{\"seconds\": \"\"}", 30, 0)]
    public void A_setting_keeps_its_built_in_value_if_its_remote_value_is_invalid(string file, float value, int logLines)
    {
        Assert.Equal(20, Seconds.Value); // the value in the code, because the remote values are not fetched yet
        Fetch(file);
        // Reads the value twice, so that a complaint logged at each reading would make the count
        // 2.
        Assert.Equal((value, value), (Seconds.Value, Seconds.Value));
        Assert.Equal(logLines, GameLog.LastLines.Count(line => line.Contains("\"seconds\" cannot be used")));
    }

    static readonly RemoteConfigField<float> Part = new("parts", 20, from: 1) { RemoteKeyTree = ["b", "c"] };

    /// <summary>
    /// The complaint names the path down to the refused value: "parts.b.c" for a 0 below the
    /// minimum, but "parts" if the value is no object at all. A refused member still has its JSON,
    /// so GetJson gives "0" although Value is 30.
    /// </summary>
    [Theory]
    [InlineData("{\"parts\": {\"b\": {\"c\": 5}}}", 5, "5", "")]
    [InlineData("{\"parts\": {\"b\": {\"c\": 0}}}", 30, "0", "\"parts.b.c\" cannot be used")]
    [InlineData("{\"parts\": {\"b\": 5}}", 30, null, "")]
    [InlineData("{\"parts\": 5}", 30, null, "\"parts\" cannot be used")]
    public void A_game_setting_can_be_read_from_a_nested_member_of_a_remote_JSON_value_unless_the_member_is_missing_or_invalid(
        string file, float value, string? json, string complaint)
    {
        Fetch(file);
        Assert.Equal((value, json != null), (Part.Value, Part.GetJson(out string? found)));
        Assert.Equal(json, found);
        // An empty complaint is contained in any line, so those cases do not check that nothing
        // was logged.
        Assert.Contains(GameLog.LastLines, line => line.Contains(complaint));
    }

    static readonly RemoteConfigField<PlatformDependentBool> Kinds = new("kinds", new());

    /// <summary>
    /// Value follows "other" on the platform of the tests. The misspelt name leaves "other" at
    /// false, while "ios" beside it is still read.
    /// </summary>
    [Theory]
    [InlineData("""{"other": true, "ios": true}""", true, 0)]
    [InlineData("""{"othr": true, "ios": true}""", false, 1)]
    public void An_unknown_member_in_the_JSON_of_a_remote_value_is_logged_once(string record, bool value, int logLines)
    {
        Fetch($$"""{"kinds": {{record}}}""");
        Assert.Equal((value, true), (Kinds.Value.Value, Kinds.Value.Ios));
        Assert.Equal(logLines, GameLog.LastLines.Count(static line => line.Contains("nothing is called othr")));
    }

    /// <summary>
    /// Value in the second text is accepted when read but not written again.
    /// </summary>
    [Theory]
    [InlineData("""{"android":true,"ios":false,"other":true}""")]
    [InlineData("""{"Android":true,"Ios":false,"Other":true,"Value":true}""")]
    public void A_PlatformDependentBool_is_written_with_lower_case_names_and_read_with_any(string text)
    {
        var read = JsonDataStorageUtils.Deserialize<PlatformDependentBool>(text);
        Assert.Equal("""{"android":true,"ios":false,"other":true}""", JsonDataStorageUtils.Serialize(read));
    }

    static readonly RemoteConfigField<Dictionary<string, int[]>> Table = new("table", new() { ["a"] = [1], ["b"] = [2] });

    /// <summary>
    /// One bad entry rejects the whole remote table, so "b" is not 6 although its entry is valid.
    /// An empty table is valid and removes all built-in entries.
    /// </summary>
    [Theory]
    [InlineData("""{"a": [5]}""", "a5")]
    [InlineData("""{"a": 5, "b": [6]}""", "a1 b2")]
    [InlineData("""{"a": [null]}""", "a1 b2")]
    [InlineData("""{"c": ["x"]}""", "a1 b2")]
    [InlineData("{}", "")]
    public void A_remote_table_replaces_the_built_in_table_unless_an_entry_of_the_remote_table_is_invalid(string table, string read)
    {
        Fetch($$"""{"table": {{table}}}""");
        Assert.Equal(read, string.Join(" ", Table.Value.Select(entry => entry.Key + entry.Value.Single())));
    }

    static readonly RemoteConfigField<TimeSpan> Pause = new("pause", TimeSpan.FromHours(1));

    /// <summary>
    /// The first text means one day, no hours, no minutes and no seconds, hence 24 hours.
    /// </summary>
    [Theory]
    [InlineData("1:00:00:00", 24)]
    [InlineData("2 hours", 1)]
    public void A_duration_setting_keeps_its_built_in_value_if_its_remote_value_is_unreadable(string text, int hours)
    {
        Fetch($$$"""{"pause": {"timeSpan": "{{{text}}}"}}""");
        Assert.Equal(TimeSpan.FromHours(hours), Pause.Value);
    }

    [Theory]
    [InlineData("{}", true)]
    [InlineData("{\"hide_gift\": false}", true)]
    [InlineData("{\"hide_gift\": true}", false)]
    public void An_object_that_remote_values_can_disable_stays_hidden_until_the_values_are_fetched(string file, bool isActive)
    {
        var early = AddGift();
        Assert.False(early.Active);
        Fetch(file);
        // The first gift must change its state when the values arrive, and a gift added afterwards
        // must have the right state at once.
        Assert.Equal((isActive, isActive), (early.Active, AddGift().Active));

        static SceneObject AddGift() => Scenes.Active.Add(new SceneObject("gift")
        {
            new RemoteConfigObjectDisabler { Parameter = new("hide_gift", false) },
        });
    }
}
