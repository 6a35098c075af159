/*
 * Draws the main screen of one game in turns with a scene of another, and reports the second time
 * as a share of the first. Show opens three games: comparedGame is the baseline, withPopUp holds a
 * level-up pop-up, and game goes through the windows and effects. Static lookups act on the
 * current run, so sections that prepare comparedGame make its run current and then switch back to
 * game. The order of sections matters: ShowShop unlocks the same features in both games, and the
 * baseline of later sections includes them.
 */
using System.Numerics;
using Raylib_cs;
using Button = Engine.Button;
using Image = Engine.Image;

namespace Benchmarks;

/// <summary>
/// Measures how much windows and effects slow down the main screen, including the time to fill pixels. Frames with and without them are
/// drawn in turns, so that other programs disturb both alike.
/// </summary>
static class WindowCost
{
    public const string Name = "windows";

    /// <summary>
    /// WarmUp counts steps: 600 steps for ten seconds make 60 steps per second.
    /// </summary>
    const int WarmUp = 600, Turns = 40;

    public static void ShowInChildProcess()
    {
        // The processor fills the pixels if there is no graphics card. This variable makes it use a single thread, because other programs
        // could delay additional threads.
        ChildProcess.Run(Name, ("LP_NUM_THREADS", "0"));
    }

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var renderer = new Renderer();
        using FreshGame comparedGame = OpenQuietScreen(), withPopUp = OpenQuietScreen();
        // The points go to the game opened last, which is withPopUp, so this has to happen before
        // the third game is opened.
        GameMode.Current!.Economy.AddPlayerXP(5);
        FreshGame.StepUntil(static () => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>(inactive: true)!.CanBePressed);
        using var game = OpenQuietScreen();
        var windows = UnitorGame.WindowMgr!;

        Report.Title("Windows and effects, as a share of a frame of the main screen");
        // Both sides draw the plain main screen, so the ratio should be near 1 and shows how much
        // the measurement varies.
        Compare("nothing", Frame);
        Compare("an open level-up pop-up", Frame, of: withPopUp);
        var backdrop = CachedRenderTextures.CreateBackground(new());
        // Allocation is not checked here. Each call gets the same backdrop, which is released once
        // after the measurement.
        Compare("creating a blurred background", () => CachedRenderTextures.CreateBackground(backdrop, new()), limit: 5, isFree: false);
        CachedRenderTextures.ReleaseBackground(backdrop);

        // The window opens while the arguments are evaluated, before ShowWindow waits and
        // measures. The limit of 0.5 allows a frame with the dialog at most half the time of the
        // main screen.
        ShowWindow("an open dialog", windows.OpenWindowOnRoot(ConfirmationWindows.BeforeLeaving, ConfirmationWindows.Leave)!, limit: 0.5);
        ShowWindow("the window of a new car", windows.OpenWindowOnRoot(WindowID.NewUnitDiscovered)!);
        var wheel = windows.OpenWindowOnRoot(WindowID.LuckyWheel)!;
        Wait();
        // Reports a successful purchase to the window directly, so the wheel spins without the
        // player paying.
        wheel.WindowController.GetInChildren<PurchaseWithDiamondsButton>()!.SignalOnPurchaseSuccess.Dispatch();
        Compare("the spinning lucky wheel", Frame, limit: 1);
        windows.CloseWindowImmediately(wheel);
        Wait(); // until the pop-up about the prize has gone

        ShowBlendMode();
        ShowShop();
        ShowTurbo();
        Compare("creating a leaderboard", static () => AGame.Service<LeaderboardsManager>()!.GenerateLeaderboardEntities(LeaderboardVersion.MAIN),
            limit: 2, isFree: false);
        ShowDiamonds();
        ShowScrolling("the diamond shop", windows.OpenWindowOnRoot(WindowID.IAPShop)!);
        ShowScrolling("the leaderboard", windows.OpenWindowOnRoot(WindowID.Leaderboards, new LeaderboardsContext())!);

        void ShowWindow(string what, WindowDetail opened, double limit = double.PositiveInfinity)
        {
            Wait();
            Compare(what, Frame, limit);
            windows.CloseWindowImmediately(opened);
        }

        void ShowBlendMode()
        {
            var picture = new SceneObject("Picture", Rect.Centre(640, 640))
            {
                new Image { Color = Content.Colors.Coins }, new DynamicMaterial { LayerBlendMode = LayerBlendMode.SoftLight },
            };
            windows.TopUI.Add(picture);
            Compare("a large image with a blend mode", Frame, limit: 1.5);
            picture.Destroy();
        }

        void ShowTurbo()
        {
            // Opens the same window in both games and hides two effects in comparedGame, so the
            // ratio shows what these effects cost. Both games need the turbo that UnlockMore
            // starts, so ShowShop has to come first.
            comparedGame.Run.MakeCurrent();
            var withoutEffects = Open();
            withoutEffects.GetInChildren<FireSpriteSheet>()!.Object.Active = withoutEffects.GetInChildren<AlphaMaskBasic>()!.Object.Active = false;
            Wait();
            game.Run.MakeCurrent();
            Open();
            Wait();
            Compare("turbo, compared without effects", Frame, limit: 1.2);
            // The game comes last in the array, so its run is the current one after the loop.
            foreach (var played in new[] { comparedGame, game })
            {
                played.Run.MakeCurrent();
                UnitorGame.WindowMgr!.CloseAllWindowsImmediately();
                Frame();
            }

            static SceneObject Open()
            {
                var turbo = new SpeedUpWindowContext(GameMode.Current!.EarningArea.DoubleSpeed);
                return UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.SpeedUp, turbo)!.WindowController.Object;
            }
        }

        void ShowShop()
        {
            const float row = 130;
            UnlockMore();
            Compare("with more buttons and turbo", Frame);
            // The baseline is still one drawn frame, so the ratio sets twenty steps against a
            // single frame.
            Compare("20 steps of that without drawing", static () =>
            {
                for (int i = 0; i < 20; i++) Run.Current.Step();
            });
            Open();
            var list = SceneObject.FindFirst<RecyclingList>()!;
            // Moves by a third of a row per frame, so the list also passes positions where rows
            // are partly visible at both edges.
            for (; list.NormalisedPosition < 1; list.ScrollPosition += row / 3) Frame();
            // Counts inactive cells too, so cells that the list keeps for reuse are included.
            int cells = SceneObject.FindAll<ListCell>(inactive: true).Count;
            Close();
            Compare("opening the shop again", () =>
            {
                Open();
                Close();
            }, limit: 10, isFree: false);
            // Allows the rows that fit and two more: a viewport 910 high fits 7 rows of 130, which
            // allows 9 cells, and a tenth would give 1.11 and a miss.
            Report.Line("its rows after scrolling", cells, list.Scroll.Viewport.Size.Y / row + 2, limit: 1, unit: "cells");

            // From here on the baseline has the same buttons and turbo, so the next ratio shows
            // the effect of the shop alone.
            comparedGame.Run.MakeCurrent();
            UnlockMore();
            game.Run.MakeCurrent();
            Open();
            Wait();
            Compare("the open shop, as a share of that", Frame, limit: 1);
            Close();

            void Open()
            {
                UnitorGame.WindowExt!.ShowShop(new(GameMode.Current!));
                Frame();
            }

            void Close()
            {
                windows.CloseAllWindowsImmediately();
                Frame();
            }
        }

        void ShowDiamonds()
        {
            comparedGame.Run.MakeCurrent();
            var withImage = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop)!;
            Wait();
            var diamonds = SceneObject.FindFirst<CanvasMeshRenderer>()!.Object;
            // The picture takes the place and parent of the mesh, which is then switched off, so
            // the two games differ only in how this item is drawn.
            diamonds.Parent!.Add(Ui.Decoration("Picture", diamonds.Rect, Sprites.DiamondsFew).Object);
            diamonds.Active = false;
            game.Run.MakeCurrent();
            var withMesh = windows.OpenWindowOnRoot(WindowID.IAPShop)!;
            Wait();
            Compare("3D diamonds, compared with images", Frame, limit: 1.1);
            windows.CloseWindowImmediately(withMesh);
            comparedGame.Run.MakeCurrent();
            UnitorGame.WindowMgr!.CloseWindowImmediately(withImage);
            game.Run.MakeCurrent();
        }

        void ShowScrolling(string through, WindowDetail opened)
        {
            Wait();
            var list = opened.WindowController.Object.GetInChildren<ScrollView>()!;
            // Captured by the action, so the direction lasts from one call to the next. At either
            // end the sign flips, which keeps the list moving however many frames are measured.
            float step = 3;
            Compare($"scrolling through {through}", () =>
            {
                if (list.NormalisedPosition.Y is <= 0 or >= 1) step = -step;
                list.Content.AnchoredPosition += new Vector3(0, step, 0);
                Frame();
            });
            windows.CloseWindowImmediately(opened);
        }

        // Measures the work in the given game, or in game if there is none, against a frame of
        // comparedGame. The work runs in many turns, so it has to leave the screen ready for its
        // next call.
        void Compare(string what, Action work, double limit = double.PositiveInfinity, bool isFree = true, FreshGame? of = null)
        {
            // Two method names cannot be joined with a plus sign, so Frame becomes a delegate
            // first. The joined delegate draws and then swaps the buffers.
            Action screen = Frame;
            var costs = Cost.Of(Turns, 1, (comparedGame, screen + Raylib.SwapScreenBuffer), (of ?? game, work + Raylib.SwapScreenBuffer));
            // The measurement involves other games, and the code after it expects this one to be
            // current.
            game.Run.MakeCurrent();
            Report.Line(what, costs[1].Milliseconds, costs[0].Milliseconds, limit, isFree ? costs[1].Bytes : null);
        }

        void Frame()
        {
            Run.Current.Step();
            renderer.Draw(Canvas.Frame, new Fit(720, 1280));
        }
    }

    /// <summary>
    /// Suspends the unit boxes and the helping hand, so they do not change the picture between
    /// measured frames. The opened game stays current for the caller.
    /// </summary>
    static FreshGame OpenQuietScreen()
    {
        var game = new FreshGame();
        FreshGame.OpenMainScreen();
        GameMode.Current!.UnitBoxManager.Suspend();
        GameMode.Current.HelpHandManager.Enabled = false;
        Wait();
        return game;
    }

    /// <summary>Unlocks the features of a player who has discovered fourteen cars, and starts the turbo.</summary>
    static void UnlockMore()
    {
        var mode = GameMode.Current!;
        mode.Economy.CurrentLastUnitLevelDiscovered = 14;
        // Setting the level above is followed by the event, so that listeners learn about the
        // discovery.
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(14, mode.Definition));
        mode.EarningArea.DoubleSpeed.AddTimeOrStart(600);
        Wait();
        // Closes the banners of new features, because the main screen is not drawn below them.
        for (var banner = FeatureUnlockAnim.Instance!.Content; banner.Active; Wait())
        {
            // Press and release need a step between them to be seen as a click. The Wait of the
            // loop then processes the release and gives the banner time to close or show the next
            // feature.
            Pointer.Feed(Screen.Size / 2, isDown: true);
            Run.Current.Step();
            Pointer.Feed(Screen.Size / 2, isDown: false);
        }
    }

    /// <summary>Steps the game for ten seconds, so that windows can open and animations can end.</summary>
    static void Wait()
    {
        for (int i = 0; i < WarmUp; i++) Run.Current.Step();
    }
}
