using System.Globalization;
using System.Net;
using System.Text;
using System.Text.Json;

namespace Server;

/// <summary>
/// A local replacement for the game's server, which answers most requests with JSON files. Analytics events are saved in the folder
/// "events". An offer of the offer wall counts as completed when the player opens its page.
/// </summary>
public sealed class PlayServer : IDisposable
{
    readonly HttpListener _listener = new();
    readonly string _folder;
    readonly HashSet<string> _delivered = [];
    readonly HashSet<string> _done = [];

    public PlayServer(int port, string folder)
    {
        _folder = Path.GetFullPath(folder);
        if (File.Exists(DoneFile)) _done = [.. File.ReadLines(DoneFile)];
        Address = $"http://127.0.0.1:{port}/";
        _listener.Prefixes.Add(Address);
        _listener.Start();
        new Thread(Serve) { IsBackground = true }.Start();
    }

    public string Address { get; }

    /// <summary>Receives a line of text for each request and each error.</summary>
    public Action<string> Log { private get; init; } = static _ => { };

    /// <summary>All analytics events that players have sent, as JSON.</summary>
    public IReadOnlyList<string> Events =>
        [.. Directory.CreateDirectory(EventsFolder).GetFiles().SelectMany(static file => File.ReadAllLines(file.FullName)).Where(static line => line != "")];

    /// <summary>Lists the completed offers: the player's number and the id of the offer in each line.</summary>
    string DoneFile => Path.Combine(_folder, "done.txt");

    string EventsFolder => Path.Combine(_folder, "events");

    public void Dispose() => _listener.Close();

    void Serve()
    {
        while (true)
        {
            try
            {
                Answer(_listener.GetContext());
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                if (!_listener.IsListening) return;
            }
        }
    }

    void Answer(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        string? player = request.QueryString["player"];
        try
        {
            byte[]? body = request.Url!.AbsolutePath.Trim('/').Split('/') switch
            {
                _ when request.HttpMethod == "POST" => SaveEvents(request),
                ["done", var offer] => FinishOffer(player, offer),
                ["credits"] => CountCredits(player),
                ["offers"] => ListOffers(player),
                _ => ReadFile(request.Url),
            };
            response.StatusCode = body == null ? 204 : 200;
            if (body != null) response.OutputStream.Write(body);
        }
        catch (Exception e) when (e is not (HttpListenerException or ObjectDisposedException)) // for example, an IOException while somebody edits a data file
        {
            response.StatusCode = 500;
            Log(e.Message);
        }
        response.Close();
        Log($"{request.HttpMethod} {request.Url!.PathAndQuery} {response.StatusCode}");
    }

    /// <summary>
    /// Saves new events in the player's file, one in each line, in the order of their numbers. Events that are already saved are skipped,
    /// because the game repeats a request whose answer was lost. Missing events leave empty lines.
    /// </summary>
    byte[]? SaveEvents(HttpListenerRequest request)
    {
        using var reader = new StreamReader(request.InputStream, Encoding.UTF8);
        string[] events = reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (request.QueryString["player"] is not { Length: > 0 } player || !player.All(char.IsAsciiLetterOrDigit)
            || !int.TryParse(request.QueryString["first"], out int first)) return null;
        string file = Path.Combine(Directory.CreateDirectory(EventsFolder).FullName, player + ".jsonl");
        int savedCount = File.Exists(file) ? File.ReadLines(file).Count() : 0;
        File.AppendAllLines(file, [.. Enumerable.Repeat("", Math.Max(0, first - savedCount)), .. events.Skip(savedCount - first)]);
        return [];
    }

    /// <summary>Returns the offers for the offer wall, without those that the player has already completed.</summary>
    byte[]? ListOffers(string? player)
    {
        if (Offers is not { } text) return null;
        using var offers = JsonDocument.Parse(text.Replace("{player}", player, StringComparison.Ordinal));
        return JsonSerializer.SerializeToUtf8Bytes(offers.RootElement.EnumerateArray().Where(offer => !IsDone(player, offer)));
    }

    bool IsDone(string? player, JsonElement offer) => _done.Contains($"{player} {offer.GetProperty("id").GetString()}");

    byte[] FinishOffer(string? player, string offer)
    {
        string line = $"{player} {offer}";
        if (_done.Add(line)) File.AppendAllLines(DoneFile, [line]);
        return "<!doctype html><title>Done</title><p>Well done! Your diamonds wait in the game."u8.ToArray();
    }

    /// <summary>Returns the sum of the credits for completed offers. The sum is sent as a text, because the game expects one.</summary>
    byte[] CountCredits(string? player)
    {
        using var offers = JsonDocument.Parse(Offers ?? "[]");
        string sum = offers.RootElement.EnumerateArray()
            .Where(offer => IsDone(player, offer))
            .Sum(static offer => offer.GetProperty("credits").GetInt32()).ToString(CultureInfo.InvariantCulture);
        return JsonSerializer.SerializeToUtf8Bytes(new Dictionary<string, string> { ["credits"] = sum, ["totalCredits"] = sum });
    }

    string? Offers => Path.Combine(_folder, "offers.json") is var file && File.Exists(file) ? File.ReadAllText(file) : null;

    /// <summary>
    /// Returns the file for a request, such as adverts/banner.json for "adverts/banner". Null if there is no such file, or if it is outside
    /// the data folder. Each player receives the file "messages" only once, until the server is restarted.
    /// </summary>
    byte[]? ReadFile(Uri address)
    {
        string file = Path.GetFullPath(Path.Combine(_folder, address.AbsolutePath.TrimStart('/')));
        if (!file.StartsWith(_folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)) return null;
        if (address.AbsolutePath == "/messages" && !_delivered.Add(address.Query)) return null;
        return File.Exists(file) ? File.ReadAllBytes(file) : File.Exists(file + ".json") ? File.ReadAllBytes(file + ".json") : null;
    }
}
