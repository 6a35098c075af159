using System.Globalization;
using Server;

// Plays the outside world on this machine. In the game's folder, services/settings.json: {"server": "http://127.0.0.1:8080"}
int port = args is [var wanted] ? int.Parse(wanted, CultureInfo.InvariantCulture) : 8080;
using var server = new PlayServer(port, Path.Combine(AppContext.BaseDirectory, "data")) { Told = Console.WriteLine };
Console.WriteLine($"{server.Address}, until Enter is pressed");
Console.ReadLine();
