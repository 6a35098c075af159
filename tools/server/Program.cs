using System.Globalization;
using Server;

// Runs a local replacement for the game's server. The game uses it if services/settings.json in its save folder contains
// {"server": "http://127.0.0.1:8080"}.
int port = args is [var number] ? int.Parse(number, CultureInfo.InvariantCulture) : 8080;
using var server = new PlayServer(port, Path.Combine(AppContext.BaseDirectory, "data")) { Log = Console.WriteLine };
Console.WriteLine($"{server.Address} (press Enter to stop)");
Console.ReadLine();
