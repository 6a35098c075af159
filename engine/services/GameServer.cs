using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>What a request brought.</summary>
/// <param name="Status">That of the web; 0 when nobody answered.</param>
public readonly record struct ServerAnswer(int Status, byte[] Body)
{
    static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true };

    public static readonly ServerAnswer None = new(0, []);

    public bool IsDone => Status is >= 200 and < 300;

    /// <summary>What is no letter in its encoding becomes a mark.</summary>
    public string Text
    {
        get
        {
            using var reader = new StreamReader(new MemoryStream(Body));
            return reader.ReadToEnd();
        }
    }

    /// <summary>Entries that are none, or that cannot be read, are left out.</summary>
    public IReadOnlyList<T> ReadList<T>() where T : class =>
        [.. (Read<JsonElement[]>() ?? []).Select(static entry => Try(() => entry.Deserialize<T>(Format))).OfType<T>()];

    /// <summary>None where nothing came, or nothing that can be read.</summary>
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
/// The only way out of this computer: to the server that whoever runs the game has named. Without one no request is ever made.
/// Answers come on a later frame, one for each request.
/// </summary>
public static class GameServer
{
    const int LargestAnswer = 8 << 20;

    /// <summary>In seconds.</summary>
    const double Patience = 10;

    static readonly PerRun<(bool IsRead, Uri? Address)> ThisRun = new();

    /// <summary>Places that bring nothing. The log says so once, not every ten seconds.</summary>
    static readonly PerRun<ConcurrentDictionary<string, bool>> Silent = new(static () => []);

    static readonly PerRun<HttpClient> Client = new(static () =>
        new(new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false })
        {
            MaxResponseContentBufferSize = LargestAnswer,
            Timeout = TimeSpan.FromSeconds(Patience),
        });

    /// <summary>None by default, and for whatever is no safe address.</summary>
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

    /// <summary>Nobody on the way can read or change what comes from there.</summary>
    static bool IsSafe(Uri address) => address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback;

    /// <param name="path">Below the server's address.</param>
    /// <param name="seconds">How long the answer may take.</param>
    public static void Get(string path, Action<ServerAnswer> callback, double seconds = Patience) =>
        Ask(HttpMethod.Get, Address is { } server ? new Uri(server, path) : null, null, callback, seconds);

    public static void Post(string path, string text, Action<ServerAnswer> callback) =>
        Ask(HttpMethod.Post, Address is { } server ? new Uri(server, path) : null, text, callback, Patience);

    /// <summary>A picture or a clip, wherever it lies.</summary>
    /// <param name="address">A whole one, or the rest of one on the server.</param>
    public static void Fetch(string address, Action<ServerAnswer> callback) =>
        Ask(HttpMethod.Get, ResolveAddress(address), null, callback, Patience);

    /// <summary>The whole address; none without a server.</summary>
    public static Uri? ResolveAddress(string address) =>
        address != "" && Address is { } server && Uri.TryCreate(server, address, out var found) ? found : null;

    static void Ask(HttpMethod method, Uri? address, string? text, Action<ServerAnswer> callback, double seconds)
    {
        bool isOnline = ServiceSettings.Current.Online;
        if (address == null || !isOnline || !IsSafe(address))
        {
            if (address != null && isOnline) LogTrouble(Name(address), "is no https address");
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
        string place = Name(address);
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
            using var request = new HttpRequestMessage(method, address);
            if (text != null) request.Content = new StringContent(text, Encoding.UTF8, "application/json");
            using var response = client.Send(request, patience.Token);
            using var body = new MemoryStream();
            response.Content.CopyTo(body, null, patience.Token);
            var answer = new ServerAnswer((int)response.StatusCode, body.ToArray());
            if (answer.IsDone) Silent.Value.TryRemove(place, out _);
            else LogTrouble(place, $"answers {answer.Status}");
            return answer;
        }
        catch (Exception e) // whatever it is: somebody waits for the answer
        {
            LogTrouble(place, $"does not answer: {(e is OperationCanceledException ? "it takes too long" : e.Message)}");
            return ServerAnswer.None;
        }
    }

    /// <summary>Without a password, and without what follows, which can name the player.</summary>
    static string Name(Uri address) => address.GetComponents(UriComponents.SchemeAndServer | UriComponents.Path, UriFormat.UriEscaped);

    static void LogTrouble(string place, string trouble)
    {
        if (Silent.Value.TryAdd(place, true)) GameLog.Write($"{place} {trouble}");
    }
}
