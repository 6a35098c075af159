using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>The answer to a network request.</summary>
/// <param name="Status">The HTTP status code; 0 if there was no answer.</param>
public readonly record struct ServerAnswer(int Status, byte[] Body)
{
    static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true };

    public static readonly ServerAnswer None = new(0, []);

    public bool IsDone => Status is >= 200 and < 300;

    /// <summary>The body of the server's answer as text. Invalid characters are replaced by placeholders.</summary>
    public string Text
    {
        get
        {
            using var reader = new StreamReader(new MemoryStream(Body));
            return reader.ReadToEnd();
        }
    }

    /// <summary>Reads a JSON array from the server's answer. Entries that are null or cannot be read are left out.</summary>
    public IReadOnlyList<T> ReadList<T>() where T : class =>
        [.. (Read<JsonElement[]>() ?? []).Select(static entry => Try(() => entry.Deserialize<T>(Format))).OfType<T>()];

    /// <summary>Reads an object from the JSON of the answer; null if the request has failed, or if the JSON is empty or invalid.</summary>
    public T? Read<T>() where T : class
    {
        string text = IsDone ? Text : "";
        return text == "" ? null : Try(() => JsonSerializer.Deserialize<T>(text, Format));
    }

    static T? Try<T>(Func<T?> read) where T : class
    {
        try
        {
            return read();
        }
        catch (JsonException e)
        {
            GameLog.Warn($"an answer of the server cannot be read: {e.Message}");
            return null;
        }
    }
}

/// <summary>
/// Sends all network requests of the game, most of them to the game server. If the player's settings name no server, the game never uses
/// the network. Each request is answered once, on a later frame.
/// </summary>
public static class GameServer
{
    const int MaxAnswerBytes = 8 << 20;

    const double TimeoutSeconds = 10;

    static readonly PerRun<(bool IsRead, Uri? Address)> ThisRun = new();

    /// <summary>
    /// The addresses for which a failed request was logged. Further failures are not logged until a request to the same address has
    /// succeeded.
    /// </summary>
    static readonly PerRun<ConcurrentDictionary<string, bool>> LoggedFailures = new(static () => []);

    static readonly PerRun<HttpClient> Client = new(static () =>
        new(new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false })
        {
            MaxResponseContentBufferSize = MaxAnswerBytes,
            Timeout = TimeSpan.FromSeconds(TimeoutSeconds),
        });

    /// <summary>The address of the game server; null if the settings contain none, or one that is invalid or not safe.</summary>
    public static Uri? Address
    {
        get
        {
            if (!ThisRun.Value.IsRead) ThisRun.Value = (true, Read(ServiceSettings.Current.Server));
            return ThisRun.Value.Address;
        }
    }

    static Uri? Read(string address)
    {
        if (address == "") return null;
        if (Uri.TryCreate(address.TrimEnd('/') + '/', UriKind.Absolute, out var uri) && IsSafe(uri)) return uri;
        GameLog.Warn("the server in the settings is no https address: it is left out");
        return null;
    }

    /// <summary>Whether requests to this address are protected: by https, or because the server is on this computer.</summary>
    static bool IsSafe(Uri address) => address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback;

    /// <param name="path">The path on the game server.</param>
    /// <param name="seconds">The time in seconds after which the request fails, at most 10.</param>
    public static void Get(string path, Action<ServerAnswer> callback, double seconds = TimeoutSeconds) =>
        Request(HttpMethod.Get, Address is { } server ? new Uri(server, path) : null, null, callback, seconds);

    public static void Post(string path, string text, Action<ServerAnswer> callback) =>
        Request(HttpMethod.Post, Address is { } server ? new Uri(server, path) : null, text, callback, TimeoutSeconds);

    /// <summary>Downloads a file, such as a picture, from the game server or from another one.</summary>
    /// <param name="address">The address of the file, either complete or relative to that of the game server.</param>
    public static void Fetch(string address, Action<ServerAnswer> callback) =>
        Request(HttpMethod.Get, ResolveAddress(address), null, callback, TimeoutSeconds);

    /// <summary>
    /// Completes an address if it is relative to the game server. Returns null if the address is invalid or the game has no server.
    /// </summary>
    public static Uri? ResolveAddress(string address) =>
        address != "" && Address is { } server && Uri.TryCreate(server, address, out var found) ? found : null;

    static void Request(HttpMethod method, Uri? address, string? text, Action<ServerAnswer> callback, double seconds)
    {
        bool isOnline = ServiceSettings.Current.Online;
        if (address == null || !isOnline || !IsSafe(address))
        {
            if (address != null && isOnline) LogTrouble(WithoutQuery(address), "is no https address");
            else if (address != null) LogTrouble("the server", "is not asked, since the game is offline");
            Run.Post(() => callback(ServerAnswer.None));
            return;
        }
        var client = Client.Value;
        Run.Work(() =>
        {
            var answer = Send(client, method, address, text, seconds);
            Run.Post(() => callback(answer));
        });
    }

    static ServerAnswer Send(HttpClient client, HttpMethod method, Uri address, string? text, double seconds)
    {
        string name = WithoutQuery(address);
        try
        {
            using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
            using var request = new HttpRequestMessage(method, address);
            if (text != null) request.Content = new StringContent(text, Encoding.UTF8, "application/json");
            using var response = client.Send(request, timeout.Token);
            using var body = new MemoryStream();
            response.Content.CopyTo(body, null, timeout.Token);
            var answer = new ServerAnswer((int)response.StatusCode, body.ToArray());
            if (answer.IsDone) LoggedFailures.Value.TryRemove(name, out _);
            else LogTrouble(name, $"answers {answer.Status}");
            return answer;
        }
        catch (Exception e) // any exception, since the caller waits for an answer
        {
            LogTrouble(name, $"does not answer: {(e is OperationCanceledException ? "it takes too long" : e.Message)}");
            return ServerAnswer.None;
        }
    }

    /// <summary>
    /// Returns an address for the log, without the password and the query. The query can contain the number that identifies the player.
    /// </summary>
    static string WithoutQuery(Uri address) => address.GetComponents(UriComponents.SchemeAndServer | UriComponents.Path, UriFormat.UriEscaped);

    static void LogTrouble(string name, string trouble)
    {
        if (LoggedFailures.Value.TryAdd(name, true)) GameLog.Write($"{name} {trouble}");
    }
}
