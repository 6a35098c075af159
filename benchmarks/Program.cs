using Benchmarks;

// Without arguments, this program runs all benchmarks but "players". Each result is compared with a baseline from the same run, so that it
// does not depend on the speed of the machine. Benchmarks that need a process of their own start this program again, with the name of the
// benchmark as its argument.
// "players" simulates months of play, which takes minutes: dotnet run --project benchmarks -c Release players
// This benchmark saves the game every second. It is several times as fast with temporary files in memory (TMPDIR=/dev/shm on Linux).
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
        if (!DrawingCost.ShowInChildProcess()) break; // the computer has no screen, which the child process has reported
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
