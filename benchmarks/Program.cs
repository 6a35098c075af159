using Benchmarks;

// Every figure is a share of a baseline from the same run: the machine's own speed cancels out.
// Some parts need a process of their own; then this program starts itself with the part's name.
// The players take minutes and are asked for by name: dotnet run --project benchmarks -c Release players
// They save each second of months. Where that goes to memory (on Linux TMPDIR=/dev/shm), they are several times as fast.
if (args is ["--build-server", .. var others]) (Report.IsForBuildServer, args) = (true, others);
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
    case [DrawingCost.Name]:
        DrawingCost.Show();
        break;
    case [BoardCost.Name]:
        BoardCost.Show();
        break;
    case [WorldCost.Name]:
        WorldCost.Show();
        break;
    case [ModeCost.Name]:
        ModeCost.Show();
        break;
    case [WindowCost.Name]:
        WindowCost.Show();
        break;
    case [PlayerDays.Name]:
        PlayerDays.Show();
        break;
    case [StartCost.Name]:
        StartCost.Show();
        break;
    case [StartCost.Name, var what, var folder]:
        StartCost.Start(what, folder);
        break;
}
Report.End();
