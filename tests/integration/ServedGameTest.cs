using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Server;

namespace Tests;

/// <summary>The whole game, with servers on this machine.</summary>
public abstract class ServedGameTest : WholeGameTest
{
    /// <summary>What servers were asked for, a line each.</summary>
    protected List<string> Requests { get; } = [];

    /// <param name="port">That of a server before, which has ended; else a free one.</param>
    protected PlayServer Open(int port = 0)
    {
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "server")).FullName, "values.json"), """{"ui_scale": 0.9}""");
        var server = Listen(port);
        using var first = new HttpClient(); // the game waits two seconds, which a busy machine may need for the first request of a process
        first.GetStringAsync(server.Address + "values").Wait();
        Assert.True(SpinWait.SpinUntil(() => Requests.Count > 0, 10_000)); // it tells after it has answered
        Requests.Clear();
        return server;
    }

    /// <summary>A port that is free may be taken a moment later.</summary>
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
                // The next one.
            }
        }
    }

    /// <summary>All that the project's own server brings.</summary>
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

    /// <summary>Returns a free port that the system gives to no outgoing connection, so that a server can open it again later.</summary>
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
                // The port is in use.
            }
        }
    }

    protected static ConsentController? Question => SceneObject.FindFirst<ConsentController>();

    protected static string Asked =>
        Question!.GetInChildren<Label>()!.Object.Parent!.Name
        + string.Concat(SceneObject.FindAll<Label>().Where(label => label.Object.Name == "Text").Select(label => label.Text));

    protected void Answer(string button)
    {
        Until(() => Question != null);
        Tap(SceneObject.FindAll<Button>().First(found => found.Object.Name == button));
    }

    /// <summary>From the next start on; the player has agreed to everything.</summary>
    protected void Agree(PlayServer server)
    {
        WriteServiceSettings($$"""{"server": "{{server.Address}}", "valuesSeconds": 10}""");
        Content.GameStart.Begin();
        Answer("Agree");
        Answer("Yes");
    }
}
