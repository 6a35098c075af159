using System.Text;
using Benchmarks;

// This program runs all benchmarks except "players" if it is started without arguments. On a computer without a screen, it leaves out those
// that draw. Some benchmarks start this program again, because they need a process of their own. Most results are compared with a baseline
// from the same run, so that they do not depend on the speed of the machine.
// "players" simulates months of play, which takes minutes: dotnet run --project benchmarks -c Release players
// This benchmark saves the game about once per simulated second. It is several times as fast with temporary files in memory
// (TMPDIR=/dev/shm on Linux).
Console.OutputEncoding = Encoding.UTF8; // otherwise, Windows replaces the check marks by question marks
if (args is ["--build-server", .. var others]) (Report.IsForBuildServer, args) = (true, others);
var parts = new Dictionary<string, Action>
{
    [DrawingCost.Name] = DrawingCost.Show,
    [BoardCost.Name] = BoardCost.Show,
    [WorldCost.Name] = WorldCost.Show,
    [ModeCost.Name] = ModeCost.Show,
    [WindowCost.Name] = WindowCost.Show,
    [PlayerDays.Name] = PlayerDays.Show,
    [StartCost.Name] = StartCost.Show,
};
switch (args)
{
    case []:
        FrameworkCost.Show();
        AnalyticsCost.Show();
        FrameCost.Show();
        MoneyCost.Show();
        ViewCost.Show();
        PoolSize.Show();
        TutorialCost.Show();
        QuestCost.Show();
        OfferCost.Show();
        ServerCost.Show();
        MeshCost.Show();
        if (!DrawingCost.ShowInChildProcess()) break; // the computer has no display, and the remaining benchmarks need one, too
        BoardCost.ShowInChildProcess();
        WorldCost.ShowInChildProcess();
        ModeCost.ShowInChildProcess();
        WindowCost.ShowInChildProcess();
        StartCost.Show();
        break;
    case [var part] when parts.TryGetValue(part, out var show):
        show();
        break;
    case [StartCost.Name, var what, var folder]:
        StartCost.Start(what, folder);
        break;
    default:
        Console.Error.WriteLine($"There is no part \"{string.Join(' ', args)}\", only {string.Join(", ", parts.Keys)}.");
        return 1;
}
Report.End();
return 0;
