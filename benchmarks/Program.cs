using Benchmarks;

// Every figure is a share of a baseline from the same run: the machine's own speed cancels out.
// Some parts need a process of their own; then this program starts itself with the part's name.
// The players take minutes and are asked for by name: dotnet run --project benchmarks -c Release players
// They save each second of months. Where that goes to memory (on Linux TMPDIR=/dev/shm), they are several times as fast.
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
        RecordCost.Show();
        FrameCost.Show();
        MoneyCost.Show();
        ViewCost.Show();
        PoolSize.Show();
        LessonCost.Show();
        QuestCost.Show();
        OfferCost.Show();
        ServerCost.Show();
        SolidCost.Show();
        if (!DrawingCost.ShowApart()) break; // there is no screen, and it has said so
        BoardCost.ShowApart();
        WorldCost.ShowApart();
        ModeCost.ShowApart();
        WindowCost.ShowApart();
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
