namespace Tests;

/// <summary>With a server on this machine, which hears only what the player has agreed to.</summary>
public class ConsentTests : ServedGameTest
{
    [Fact]
    public void Nothing_is_sent_before_the_player_has_agreed_and_he_is_asked_once_for_each_server()
    {
        using var server = Open();
        WriteServiceSettings($$"""{"server": "{{server.Address}}", "valuesSeconds": 10}""");
        Content.GameStart.Begin();
        Until(() => Question != null);
        Assert.Contains("127.0.0.1", Asked);
        Advance(30);
        Assert.False(Preferences.Has("starts-in-vain")); // he may think as long as he likes
        Answer("Agree");
        Until(() => Question != null);
        Assert.Empty(Requests);
        Restart(killed: true); // in the middle of the second question, which counts as a no
        Start();
        Until(() => Requests.Any(static request => request.Contains("/adverts/banner?app=unitor")));
        Assert.DoesNotContain(Requests, static request => request.Contains("/adverts/") && request.Contains("player"));
        Assert.Equal("0.9", RemoteConfigFetcher.GetValueImmediately("ui_scale").StringValue);
        Assert.Equal((true, false), (ConsentManager.PPToSConsentReceived, ConsentManager.PersonalizedAdsConsentReceived));
        string? player = ConsentManager.PlayerNumber;
        Assert.Equal(16, player!.Length);

        using var another = Open();
        WriteServiceSettings($$"""{"server": "{{another.Address}}"}""");
        Restart();
        Content.GameStart.Begin();
        Answer("Agree");
        Answer("Yes");
        Until(() => RemoteConfigFetcher.HasEnded);
        Assert.True(ConsentManager.PersonalizedAdsConsentReceived && ConsentManager.PlayerNumber != player);
    }

    [Fact]
    public void Each_message_of_the_server_comes_once()
    {
        using var server = Open();
        File.WriteAllText(Path.Combine(Folder, "server", "messages.json"), """[{"from": "Ann"}, {"from": "Ben"}]""");
        Agree(server);
        Advance(130);
        Assert.Equal(2, Requests.Count(request => request.StartsWith("GET /messages", StringComparison.Ordinal)));
        Assert.Equal(["Ann", "Ben"], GameLog.LastLines.Where(line => line.Contains("new message from")).Select(line => line.Split(": ")[^1]));
        Assert.DoesNotContain(GameLog.LastLines, line => line.Contains(ConsentManager.PlayerNumber!));
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("http://example.org", "no https")]
    [InlineData("file:///etc", "no https")]
    [InlineData("nonsense", "no https")]
    public void Without_a_safe_address_nobody_is_asked_and_nothing_is_sent(string address, string said)
    {
        WriteServiceSettings($$"""{"server": "{{address}}"}""");
        Start();
        Assert.Null(Question);
        Assert.Equal(said == "" ? 0 : 1, GameLog.LastLines.Count(line => line.Contains("no https")));
        ServerAnswer? answer = null;
        GameServer.Get("values", came => answer = came);
        Assert.Null(answer); // never inside the call
        Frame();
        Assert.Equal(0, answer!.Value.Status);
    }
}
