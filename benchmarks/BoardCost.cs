namespace Benchmarks;

/// <summary>Measures how much longer a frame of the main screen takes with units on the board and on the track.</summary>
static class BoardCost
{
    public const string Name = "board";

    const int Slots = 12, WarmUp = 1500, Frames = 1500;

    public static void ShowInChildProcess() => ChildProcess.Run(Name, ChildProcess.NoDrawing);

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var (empty, _) = Measure(units: 0);
        var (full, withNewSprite) = Measure(units: Slots);
        Report.Title("A frame of the main screen");
        Report.Line("with an empty board", empty, empty);
        Report.Line("with 12 units, 8 of them in turbo", full, empty, limit: 3);
        Report.Title("The same, as a share of a frame with 12 units");
        Report.Line("while a car's sprite is created", withNewSprite, full, limit: 9);
    }

    static (double Normal, double WithNewSprite) Measure(int units)
    {
        using var game = new FreshGame();
        Open(units);
        var renderer = new Renderer();
        Time(WarmUp);
        double normal = Time(Frames);
        var skins = GameMode.Current!.GameModeSkin.UnitSkins;
        int next = 0;
        return (normal, Cost.OfFrames(2 * skins.Count, quantile: 0.1, CreateSprite, before: LoadParts).Milliseconds);

        double Time(int frames) => Cost.OfFrames(frames, quantile: 0.1, Frame).Milliseconds;

        // The measurement does not include loading the sprites of the car's parts, because the game does that in the background.
        void LoadParts() => Task.WaitAll([.. Art.Pages(skins[next % skins.Count].Parts).Select(static resource => resource.Load())]);

        void CreateSprite()
        {
            var unit = skins[next++ % skins.Count];
            unit.SpriteFront = Sprite.Empty;
            _ = unit.GetFrontSprite();
            Frame();
        }

        void Frame()
        {
            game.Run.Step();
            renderer.Draw(Canvas.Frame, new Fit(720, 1280));
        }
    }

    /// <summary>Opens the main screen with this number of units.</summary>
    public static void Open(int units)
    {
        FreshGame.OpenMainScreen();
        Fill(units);
    }

    /// <summary>
    /// Gives the player twelve slots with this number of units. In game modes with a track, the first four units stay in their slots, and
    /// the others drive on the track. The player also gets so much money that the displayed amount never changes, because a new text would
    /// slow down a frame.
    /// </summary>
    public static void Fill(int units, bool isTurbo = true)
    {
        const int level = 20;
        var mode = GameMode.Current!;
        mode.UnitBoxManager.Suspend();
        Currency.Instance!.SetCurrency(new(mode.Economy.PrimaryCurrency, 1e15));
        mode.Economy.State.PlayerLevel = level;
        mode.Economy.SignalOnPlayerLevelChanged.Dispatch(level, new Dictionary<string, double>());
        while (mode.SlotManager.Slots.Count < Slots) mode.SlotManager.AddSlotController(save: true);
        FreshGame.StepUntil(() => !mode.SlotManager.IsTransitionInProgress);
        mode.SlotContentManager.ClearAllSlots(); // removes free boxes, which may have appeared on a slow machine
        if (units > 0) mode.Economy.CurrentLastUnitLevelDiscovered = Math.Min(units, mode.Definition.GetMaxUnitLevel());
        for (int i = 0; i < units; i++)
        {
            var unit = mode.SlotContentManager.AddUnitToSlot(Math.Min(i + 1, mode.Definition.GetMaxUnitLevel()), mode.SlotManager.Slots[i])!;
            if (i >= 4 && !unit.IsEarning) unit.IsEarning = true;
        }
        if (units > 0 && isTurbo) mode.EarningArea.DoubleSpeed.AddTimeOrStart(600);
    }
}
