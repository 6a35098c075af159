using System.Net;
using System.Net.Sockets;
using System.Numerics;
using Server;

namespace Benchmarks;

/// <summary>Connects a game to a local server.</summary>
static class ServedGame
{
    static readonly Vector2 AgreeButton = new(360, 448), YesButton = new(495, 443);

    /// <summary>
    /// Starts a server on a free port, and writes its address to the settings of a game. To be called before
    /// <see cref="FreshGame.OpenMainScreen"/>, because the game reads its settings only once.
    /// </summary>
    /// <param name="folder">The data folder of the game.</param>
    public static PlayServer Open(string folder)
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        int port = ((IPEndPoint)free.LocalEndpoint).Port;
        free.Stop();
        var server = new PlayServer(port, Path.Combine(AppContext.BaseDirectory, "data"));
        SetServer(server.Address, folder);
        return server;
    }

    /// <summary>Writes the address of the server to the settings of a game.</summary>
    public static void SetServer(string address, string folder) => File.WriteAllText(
        Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "services")).FullName, "settings.json"), $$"""{"server": "{{address}}"}""");

    /// <summary>Agrees to the questions about privacy at the first start.</summary>
    public static void AnswerQuestions()
    {
        foreach (var button in (Vector2[])[AgreeButton, YesButton])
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
