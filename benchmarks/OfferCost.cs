namespace Benchmarks;

/// <summary>Measures how much longer a frame of the main screen takes with a construction site and a special offer.</summary>
static class OfferCost
{
    const int SlotCount = 9, BestUnit = 10;

    public static void Show()
    {
        var costs = FrameCost.MeasureInTurns(static () => Open(isBusy: false), static () => Open(isBusy: true));
        Report.Title("The main screen, as a share of it without construction site and special offer");
        Report.Line("without", costs[0], costs[0]);
        Report.Line("with both", costs[1], costs[0], limit: 1.2);
    }

    static void Open(bool isBusy)
    {
        FreshGame.OpenMainScreen();
        var mode = GameMode.Current!;
        mode.UnitBoxManager.Suspend();
        mode.HelpHandManager.Enabled = false;
        while (mode.SlotManager.Slots.Count < SlotCount) mode.SlotManager.AddSlotController(save: true);
        mode.Economy.CurrentLastUnitLevelDiscovered = BestUnit;
        GameMode.OnGameModeChanged.Dispatch(); // unlocks new features before the next line, which would otherwise show banners for them
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(BestUnit, mode.Definition));
        FreshGame.StepUntil(static () => AGame.Service<IPurchasingManager>()!.Initialized);
        Wait(seconds: 5); // until the board shows where the next slot can be built
        if (isBusy)
        {
            mode.SlotManager.SlotConstructionTimer.StartTimer(1e5, $"{SlotCount + 1}");
            if (!SpecialOffersManager.Instance!.TryStartOffer()) throw new InvalidOperationException("There is no offer.");
        }
        else mode.NextSlotPlaceholder!.CurrentInstance!.Object.Active = false;
        Wait(seconds: 3);
    }

    static void Wait(double seconds)
    {
        for (double end = Run.Clock.Now + seconds; Run.Clock.Now < end;) Run.Current.Step();
    }
}
