using System.Globalization;
using System.Net;
using System.Text;
using System.Text.Json;

namespace Server;

/// <summary>
/// Answers the game from files: GET values with values.json, GET adverts/banner with adverts/banner.json, and 204 where there is none.
/// The notes of each player are kept in a file of the folder events. An offer counts as done by whoever opens its page.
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

    /// <summary>Hears a line for each request.</summary>
    public Action<string> Told { private get; init; } = static _ => { };

    /// <summary>All notes that players have sent.</summary>
    public IReadOnlyList<string> Events =>
        [.. Directory.CreateDirectory(EventsFolder).GetFiles().SelectMany(static file => File.ReadAllLines(file.FullName)).Where(static line => line != "")];

    /// <summary>Each player's number with an offer that he has done.</summary>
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
                _ when request.HttpMethod == "POST" => Keep(request),
                ["done", var offer] => FinishOffer(player, offer),
                ["credits"] => CountCredits(player),
                ["offers"] => ListOffers(player),
                _ => Find(request.Url),
            };
            response.StatusCode = body == null ? 204 : 200;
            if (body != null) response.OutputStream.Write(body);
        }
        catch (Exception e) when (e is not (HttpListenerException or ObjectDisposedException)) // a file that is half saved, or says something odd
        {
            response.StatusCode = 500;
            Told(e.Message);
        }
        response.Close();
        Told($"{request.HttpMethod} {request.Url!.PathAndQuery} {response.StatusCode}");
    }

    /// <summary>
    /// Each once: those whose answer was lost come again. The first line of the file is the player's first note, and one that never came
    /// leaves an empty line.
    /// </summary>
    byte[]? Keep(HttpListenerRequest request)
    {
        using var reader = new StreamReader(request.InputStream, Encoding.UTF8);
        string[] notes = reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (request.QueryString["player"] is not { Length: > 0 } player || !player.All(char.IsAsciiLetterOrDigit)
            || !int.TryParse(request.QueryString["first"], out int first)) return null;
        string file = Path.Combine(Directory.CreateDirectory(EventsFolder).FullName, player + ".jsonl");
        int known = File.Exists(file) ? File.ReadLines(file).Count() : 0;
        File.AppendAllLines(file, [.. Enumerable.Repeat("", Math.Max(0, first - known)), .. notes.Skip(known - first)]);
        return [];
    }

    /// <summary>Those that are still to be done.</summary>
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

    /// <summary>In texts, as the game's offer wall expects them.</summary>
    byte[] CountCredits(string? player)
    {
        using var offers = JsonDocument.Parse(Offers ?? "[]");
        string sum = offers.RootElement.EnumerateArray()
            .Where(offer => IsDone(player, offer))
            .Sum(static offer => offer.GetProperty("credits").GetInt32()).ToString(CultureInfo.InvariantCulture);
        return JsonSerializer.SerializeToUtf8Bytes(new Dictionary<string, string> { ["credits"] = sum, ["totalCredits"] = sum });
    }

    string? Offers => Path.Combine(_folder, "offers.json") is var file && File.Exists(file) ? File.ReadAllText(file) : null;

    /// <summary>Nothing from outside its folder. Messages are told once to each player.</summary>
    byte[]? Find(Uri address)
    {
        string file = Path.GetFullPath(Path.Combine(_folder, address.AbsolutePath.TrimStart('/')));
        if (!file.StartsWith(_folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)) return null;
        if (address.AbsolutePath == "/messages" && !_delivered.Add(address.Query)) return null;
        return File.Exists(file) ? File.ReadAllBytes(file) : File.Exists(file + ".json") ? File.ReadAllBytes(file + ".json") : null;
    }
}
