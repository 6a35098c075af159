/*
 * Runs the game against a local server that records requests, to check when the game may contact
 * it and what it reveals. The first test answers the consent questions itself, while the second
 * uses StartWithConsent to get past them. Settings and server files are written before the game
 * starts, because they must be in place when it reads them. The last test covers addresses for
 * which no server is contacted.
 */
namespace Tests;

/// <summary>Tests with a local server that the game sends nothing without the player's consent.</summary>
public class ConsentTests : ServedGameTest
{
    [Fact]
    public void The_game_sends_nothing_to_a_server_before_the_player_consents_and_asks_for_consent_for_each_new_server()
    {
        using var server = Open();
        // In a string that begins with two dollar signs, single braces are plain JSON and only
        // double braces insert a value.
        WriteServiceSettings($$"""{"server": "{{server.Address}}", "valuesSeconds": 10}""");
        Content.GameStart.Begin();
        Until(() => Question != null);
        Assert.Contains("127.0.0.1", QuestionText);
        Advance(30);
        Assert.False(Preferences.Has("starts-in-vain")); // waiting for the player's consent does not count as a failed start of the game
        Answer("Agree");
        Until(() => Question != null);
        // The first "Agree" alone releases no request: the second question, about personalised
        // adverts, is still open.
        Assert.Empty(Requests);
        Restart(killed: true); // the game is killed while it asks about personalised adverts, which counts as a refusal
        Start();
        Until(() => Requests.Any(static request => request.Contains("/adverts/banner?app=unitor")));
        // After the refusal adverts are still requested, but none of these requests may contain
        // the player's number.
        Assert.DoesNotContain(Requests, static request => request.Contains("/adverts/") && request.Contains("player"));
        Assert.Equal("0.9", RemoteConfigFetcher.GetValueImmediately("ui_scale").StringValue);
        Assert.Equal((true, false), (ConsentManager.PPToSConsentReceived, ConsentManager.PersonalizedAdsConsentReceived));
        string? player = ConsentManager.PlayerNumber;
        Assert.Equal(16, player!.Length);

        using var another = Open();
        // A different address makes both questions appear again, and the player gets a new number,
        // so that two servers cannot match the same player by it.
        WriteServiceSettings($$"""{"server": "{{another.Address}}"}""");
        Restart();
        Content.GameStart.Begin();
        Answer("Agree");
        Answer("Yes");
        Until(() => RemoteConfigFetcher.HasEnded);
        Assert.True(ConsentManager.PersonalizedAdsConsentReceived && ConsentManager.PlayerNumber != player);
    }

    [Fact]
    public void Each_message_from_the_game_server_is_logged_once_and_the_log_does_not_contain_the_players_ID()
    {
        using var server = Open();
        File.WriteAllText(Path.Combine(Folder, "server", "messages.json"), """[{"from": "Ann"}, {"from": "Ben"}]""");
        StartWithConsent(server);
        Advance(130);
        // The messages are fetched twice within 130 seconds and the server returns the same two
        // each time, yet the log below must name each sender once.
        Assert.Equal(2, Requests.Count(request => request.StartsWith("GET /messages", StringComparison.Ordinal)));
        Assert.Equal(["Ann", "Ben"], GameLog.LastLines.Where(line => line.Contains("new message from")).Select(line => line.Split(": ")[^1]));
        Assert.DoesNotContain(GameLog.LastLines, line => line.Contains(ConsentManager.PlayerNumber!));
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("http://example.org", "no https")]
    [InlineData("file:///etc", "no https")]
    [InlineData("nonsense", "no https")]
    public void Without_a_secure_server_address_the_game_asks_for_no_consent_and_requests_to_the_server_fail(string address, string warning)
    {
        WriteServiceSettings($$"""{"server": "{{address}}"}""");
        Start();
        Assert.Null(Question);
        // An empty address means that no server is wanted and causes no warning; each unusable
        // address causes exactly one.
        Assert.Equal(warning == "" ? 0 : 1, GameLog.LastLines.Count(line => line.Contains("no https")));
        ServerAnswer? answer = null;
        GameServer.Get("values", received => answer = received);
        Assert.Null(answer); // the callback is never called before Get returns
        Frame();
        // The failure arrives one frame later through the same callback as an answer would, with
        // the status 0.
        Assert.Equal(0, answer!.Value.Status);
    }
}
