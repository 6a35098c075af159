namespace Benchmarks;

/// <summary>What units on the board and on the road add to a frame of the main screen. The driver is told to do nothing.</summary>
static class BoardCost
{
    public const string Name = "board";

    const int Places = 12, WarmUp = 1500, Frames = 1500;

    public static void ShowApart()
    {
        using var child = Child.Run([Name], variables: ("GALLIUM_NOOP", "true"));
        child.WaitForExit();
    }

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var (empty, _) = Measure(units: 0);
        var (full, withPicture) = Measure(units: Places);
        Report.Title("A frame of the main screen");
        Report.Line("with an empty board", empty, empty);
        Report.Line("with 12 units, 8 of them in turbo", full, empty, limit: 3);
        Report.Title("The same, as a share of that with 12 units");
        Report.Line("while a car's picture is taken", withPicture, full, limit: 9);
    }

    static (double Usual, double WithPicture) Measure(int units)
    {
        using var game = new FreshGame();
        Open(units);
        var renderer = new Renderer();
        Time(WarmUp);
        double usual = Time(Frames);
        var looks = GameMode.Current!.GameModeSkin.UnitSkins;
        int next = 0;
        return (usual, Cost.OfPicture(2 * looks.Count, fastest: 0.1, TakePicture, before: ReadParts).Milliseconds);

        double Time(int frames) => Cost.OfPicture(frames, fastest: 0.1, Frame).Milliseconds;

        // In the game a worker does that, and the picture waits.
        void ReadParts() => Task.WaitAll([.. Art.Pages(looks[next % looks.Count].Parts).Select(static need => need.Load())]);

        void TakePicture()
        {
            var unit = looks[next++ % looks.Count];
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

    public static void Open(int units)
    {
        FreshGame.OpenMainScreen();
        Fill(units);
    }

    /// <summary>
    /// A board of twelve places. All units but the first four drive in turbo. What they earn does not change the amount that a rich player
    /// sees.
    /// </summary>
    public static void Fill(int units, bool isTurbo = true)
    {
        const int level = 20;
        var mode = GameMode.Current!;
        mode.UnitBoxManager.Suspend();
        Currency.Instance!.SetCurrency(new(mode.Economy.PrimaryCurrency, 1e15));
        mode.Economy.State.PlayerLevel = level;
        mode.Economy.SignalOnPlayerLevelChanged.Dispatch(level, new Dictionary<string, double>());
        while (mode.SlotManager.Slots.Count < Places) mode.SlotManager.AddSlotController(save: true);
        FreshGame.StepUntil(() => !mode.SlotManager.IsTransitionInProgress);
        mode.SlotContentManager.ClearAllSlots(); // on a slow machine a free box may have come first
        if (units > 0) mode.Economy.CurrentLastUnitLevelDiscovered = Math.Min(units, mode.Definition.GetMaxUnitLevel());
        for (int i = 0; i < units; i++)
        {
            var unit = mode.SlotContentManager.AddUnitToSlot(Math.Min(i + 1, mode.Definition.GetMaxUnitLevel()), mode.SlotManager.Slots[i])!;
            if (i >= 4 && !unit.IsEarning) unit.IsEarning = true;
        }
        if (units > 0 && isTurbo) mode.EarningArea.DoubleSpeed.AddTimeOrStart(600);
    }
}
