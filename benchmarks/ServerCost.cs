using Server;

namespace Benchmarks;

/// <summary>Measures how much longer a frame of the main screen takes if the game uses a server and shows an advertising banner.</summary>
static class ServerCost
{
    const int BestUnit = 3;

    public static void Show()
    {
        PlayServer? server = null;
        var costs = FrameCost.MeasureInTurns(Open, () =>
        {
            server = ServedGame.Open(StandardPaths.SaveDataDirectory);
            Open();
            FreshGame.StepUntil(static () => SceneObject.FindFirst<AdvertBanner>() != null);
        });
        server!.Dispose();
        Report.Title("The main screen at rest, as a share of it without a server");
        Report.Line("without", costs[0], costs[0]);
        Report.Line("with a server and a banner", costs[1], costs[0], limit: 1.25);
    }

    static void Open()
    {
        FreshGame.OpenMainScreen();
        var mode = GameMode.Current!;
        mode.UnitBoxManager.Suspend();
        mode.HelpHandManager.Enabled = false;
        mode.Economy.CurrentLastUnitLevelDiscovered = BestUnit;
        // Lets the manager of the advert banner check whether the banner is unlocked now.
        UnitorGame.EventAggregator!.Trigger(new EventGameModeTransition(Finished: true));
        for (double end = Run.Clock.RealNow + 5; Run.Clock.RealNow < end;) Run.Current.Step();
    }
}
