/*
 * Runs a small HTTP server on the local machine and sends it requests through GameServer and
 * WebHelper. The constructor starts the server before a test writes its address to the service
 * settings. The path of a request selects how the server answers or fails. Callbacks write to the
 * shared log and are expected there only after a frame has run. The last test needs no server and
 * reads lists from bytes directly.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

/// <summary>Tests requests to the game server, also if it is slow, broken or cannot be reached.</summary>
public sealed class RequestTests : GameTest, IDisposable
{
    const string OkHeader = "HTTP/1.1 200 OK\r\nConnection: close\r\n";

    /// <summary>
    /// Port 0 lets the system choose a free port, which can be read from LocalEndpoint after Start.
    /// </summary>
    readonly TcpListener _server = new(IPAddress.Loopback, 0);

    public RequestTests()
    {
        _server.Start();
        // Not awaited, because the loop runs until the listener is disposed and accepting fails.
        _ = Serve();
    }

    void IDisposable.Dispose()
    {
        _server.Dispose();
        // Calls the inherited method, not this explicit implementation, so it does not recurse.
        Dispose();
    }

    async Task Serve()
    {
        while (true)
        {
            var caller = await _server.AcceptTcpClientAsync();
            var stream = caller.GetStream();
            byte[] request = new byte[4096];
            // For "GET /good?player=7 HTTP/1.1", the second piece is "/good".
            string path = Encoding.ASCII.GetString(request, 0, await stream.ReadAsync(request)).Split(' ', '?')[1];
            // Leaves the connection open without an answer, so that the time limit of the caller
            // has to end the request.
            if (path == "/slow") continue;
            // "/large" sends 9 MiB without a stated length, and "/broken" promises 100 bytes but
            // sends 5 before the connection is closed.
            await stream.WriteAsync(Encoding.ASCII.GetBytes(path switch
            {
                "/large" => $"{OkHeader}\r\n{new string('x', 9 << 20)}",
                "/broken" => $"{OkHeader}Content-Length: 100\r\n\r\nhello",
                "/elsewhere" => "HTTP/1.1 302 Found\r\nLocation: /good\r\nContent-Length: 0\r\nConnection: close\r\n\r\n",
                _ => $"{OkHeader}Content-Length: 5\r\n\r\nhello",
            }));
            caller.Dispose();
        }
    }

    [Theory]
    [InlineData("good", "200 hello", null)]
    [InlineData("large", "0 ", "does not answer")]
    [InlineData("slow", "0 ", "takes too long")]
    [InlineData("broken", "0 ", "does not answer")]
    [InlineData("impossible", "0 ", "does not answer")]
    [InlineData("elsewhere", "302 ", "answers 302")]
    [InlineData("http://127.0.0.1:1/refused", "0 ", "does not answer")]
    [InlineData("http://example.org/open", "0 ", "no https address")]
    [InlineData("file:///etc/hostname", "0 ", "no https address")]
    [InlineData("good", "0 ", "offline", false)]
    public void A_request_to_the_game_server_calls_its_callback_once_even_on_failure_and_a_repeated_failure_is_logged_once(
        string path, string answer, string? trouble, bool isOnline = true)
    {
        WriteServiceSettings($$"""{"server": "http://{{_server.LocalEndpoint}}", "online": {{(isOnline ? "true" : "false")}}}""");
        for (int i = 0; i < 2; i++)
        {
            // The server would answer "impossible" normally; it is the negative time limit that
            // makes this request fail.
            double seconds = path switch { "slow" => 0.2, "impossible" => -1, _ => 10 };
            GameServer.Get($"{path}?player=7", received => Log.Add($"{received.Status} {received.Text}"), seconds);
            Assert.Empty(Log); // the answer to a request never arrives before Get returns
            Frame();
            Assert.Equal(answer, TakeLog());
        }
        // Both requests call back, but the second failure must not add another line to the log.
        Assert.Equal(trouble == null ? 0 : 1, GameLog.LastLines.Count);
        if (trouble != null) Assert.Contains(trouble, GameLog.LastLines[0]);
        // The query may identify a player, so it must stay out of the log.
        Assert.DoesNotContain("player", string.Concat(GameLog.LastLines));
    }

    [Theory]
    [InlineData(true, "True hel")]
    [InlineData(false, "False ")]
    public void WebHelper_can_check_whether_the_game_server_answers_and_can_return_just_the_beginning_of_a_web_page(bool isThere, string expected)
    {
        if (isThere) WriteServiceSettings($$"""{"server": "http://{{_server.LocalEndpoint}}"}""");
        WebHelper.CheckInternetReachability(isReachable => Log.Add($"{isReachable}"));
        WebHelper.GetHtmlFromUri("good", 3, Log.Add);
        Frame(2);
        // TakeLog joins the entries with spaces, so "False " is the failed check followed by an
        // empty page.
        Assert.Equal(expected, TakeLog());
    }

    /// <summary>
    /// An entry with a number or half a surrogate pair as its id is dropped alone, and its
    /// neighbours are kept. Latin-1 turns each character of the answer into one byte, which yields
    /// the real bytes of the mark.
    /// </summary>
    [Theory]
    [InlineData("[null, {\"id\": \"planes\"}, null]", "planes")]
    [InlineData("null", "")]
    [InlineData("{}", "")]
    [InlineData("[{\"id\": \"planes\"}, {\"id\": 5}, {\"id\": \"\\ud83d\"}, {\"id\": \"tanks\"}]", "planes tanks")]
    [InlineData("\u00ef\u00bb\u00bf[{\"id\": \"planes\", \"title\": \"\u00fc\"}]", "planes")] // a byte order mark, and text in Latin-1 instead of UTF-8
    public void Entries_that_cannot_be_read_are_left_out_of_a_JSON_list_from_the_game_server(string answer, string ids) =>
        Assert.Equal(ids, string.Join(' ', new ServerAnswer(200, Encoding.Latin1.GetBytes(answer)).ReadList<Offer>().Select(offer => offer.Id)));
}
