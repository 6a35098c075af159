using System.Net;
using System.Net.Sockets;
using System.Numerics;
using Server;

namespace Benchmarks;

/// <summary>A server on this machine, for a player who has agreed to everything.</summary>
static class ServedGame
{
    static readonly Vector2 Agree = new(360, 448), Yes = new(495, 443);

    /// <param name="folder">Of a game that has not begun.</param>
    public static PlayServer Open(string folder)
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        int port = ((IPEndPoint)free.LocalEndpoint).Port;
        free.Stop();
        var server = new PlayServer(port, Path.Combine(AppContext.BaseDirectory, "data"));
        Name(server.Address, folder);
        return server;
    }

    public static void Name(string address, string folder) => File.WriteAllText(
        Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "services")).FullName, "settings.json"), $$"""{"server": "{{address}}"}""");

    /// <summary>Agrees to what the game asks at its first start.</summary>
    public static void AnswerQuestions()
    {
        foreach (var button in (Vector2[])[Agree, Yes])
        {
            FreshGame.StepUntil(static () => SceneObject.FindFirst<ConsentController>() != null);
            foreach (bool isDown in (bool[])[true, false])
            {
                Pointer.Feed(button, isDown);
                Run.Current.Step();
            }
        }
    }
}
