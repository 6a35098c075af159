using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Server;

namespace Tests;

/// <summary>The base class of tests that run the whole game together with a game server on this computer.</summary>
public abstract class ServedGameTest : WholeGameTest
{
    /// <summary>The lines that the game servers have logged, one for each request and each error.</summary>
    protected List<string> Requests { get; } = [];

    /// <param name="port">The port of an earlier server that was closed; 0 for any free port.</param>
    protected PlayServer Open(int port = 0)
    {
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "server")).FullName, "values.json"), """{"ui_scale": 0.9}""");
        var server = Listen(port);
        using var client = new HttpClient(); // makes the first request in advance, because it can take longer than the game waits for an answer
        client.GetStringAsync(server.Address + "values").Wait();
        Assert.True(SpinWait.SpinUntil(() => Requests.Count > 0, 10_000)); // the server logs a request after it has answered
        Requests.Clear();
        return server;
    }

    /// <summary>Starts a game server. Tries up to six free ports, because another program can take a port before the server does.</summary>
    PlayServer Listen(int port)
    {
        for (int i = 0; ; i++)
        {
            try
            {
                return new(port == 0 ? FreePort() : port, Path.Combine(Folder, "server")) { Log = Requests.Add };
            }
            catch (HttpListenerException) when (port == 0 && i < 5)
            {
                // this port is already used by another program, so the loop tries a different port
            }
        }
    }

    /// <summary>Copies the data of the project's own game server, such as adverts and their pictures.</summary>
    internal static void CopyData(string to)
    {
        string from = Path.Combine(AppContext.BaseDirectory, "data");
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }

    /// <summary>
    /// Returns a free port. The system does not use it for outgoing connections, so a server can open the same port again later.
    /// </summary>
    internal static int FreePort()
    {
        const string outgoingPorts = "/proc/sys/net/ipv4/ip_local_port_range";
        int end = File.Exists(outgoingPorts) ? int.Parse(File.ReadAllText(outgoingPorts).Split()[0], CultureInfo.InvariantCulture) : 32768;
        while (true)
        {
            using var listener = new TcpListener(IPAddress.Loopback, Random.Shared.Next(10_000, Math.Max(end, 20_000)));
            try
            {
                listener.Start();
                return ((IPEndPoint)listener.LocalEndpoint).Port;
            }
            catch (SocketException)
            {
                // this port is already used by another program, so the loop tries a different port
            }
        }
    }

    protected static ConsentController? Question => SceneObject.FindFirst<ConsentController>();

    protected static string QuestionText =>
        Question!.GetInChildren<Label>()!.Object.Parent!.Name
        + string.Concat(SceneObject.FindAll<Label>().Where(label => label.Object.Name == "Text").Select(label => label.Text));

    protected void Answer(string button)
    {
        Until(() => Question != null);
        Tap(SceneObject.FindAll<Button>().First(found => found.Object.Name == button));
    }

    /// <summary>Starts the game with this server, and answers yes to both questions about the player's consent.</summary>
    protected void StartWithConsent(PlayServer server)
    {
        WriteServiceSettings($$"""{"server": "{{server.Address}}", "valuesSeconds": 10}""");
        Content.GameStart.Begin();
        Answer("Agree");
        Answer("Yes");
    }
}
