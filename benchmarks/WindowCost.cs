using System.Numerics;
using Raylib_cs;
using Button = Engine.Button;
using Image = Engine.Image;

namespace Benchmarks;

/// <summary>
/// What lies over the game, as a share of a frame of the main screen. Here filling the pixels counts too. The two are drawn by turns, so
/// that a disturbance meets both.
/// </summary>
static class WindowCost
{
    public const string Name = "windows";

    const int WarmUp = 600, Turns = 40;

    public static void ShowApart()
    {
        using var child = Child.Run([Name], variables: ("LP_NUM_THREADS", "0")); // without a graphics card: others wait for its threads
        child.WaitForExit();
    }

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var renderer = new Renderer();
        using FreshGame alone = OpenQuietScreen(), celebrating = OpenQuietScreen();
        GameMode.Current!.Economy.AddPlayerXP(5);
        FreshGame.StepUntil(static () => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>(inactive: true)!.CanBePressed);
        using var game = OpenQuietScreen();
        var windows = UnitorGame.WindowMgr!;

        Report.Title("What lies over the game, as a share of a frame of the main screen");
        Compare("nothing", Frame);
        Compare("a celebration that waits", Frame, of: celebrating);
        var backdrop = CachedRenderTextures.CreateBackground(new());
        Compare("making a backdrop", () => CachedRenderTextures.CreateBackground(backdrop, new()), limit: 5, isFree: false);
        CachedRenderTextures.ReleaseBackground(backdrop);

        ShowWindow("an open dialog", windows.OpenWindowOnRoot(ConfirmationWindows.BeforeLeaving, ConfirmationWindows.Leave)!, limit: 0.5);
        ShowWindow("a new car that is finished", windows.OpenWindowOnRoot(WindowID.NewUnitDiscovered)!);
        var wheel = windows.OpenWindowOnRoot(WindowID.LuckyWheel)!;
        Wait();
        wheel.WindowController.GetInChildren<PurchaseWithDiamondsButton>()!.SignalOnPurchaseSuccess.Dispatch();
        Compare("a wheel that turns", Frame, limit: 1);
        windows.CloseWindowImmediately(wheel);
        Wait(); // a sash tells what it has brought

        ShowMixedPicture();
        ShowShop();
        ShowTurbo();
        Compare("making a board of rivals", static () => AGame.Service<LeaderboardsManager>()!.GenerateLeaderboardEntities(LeaderboardVersion.MAIN),
            limit: 2, isFree: false);
        ShowStones();
        ShowScrolling("the diamond shop", windows.OpenWindowOnRoot(WindowID.IAPShop)!);
        ShowScrolling("the leaders", windows.OpenWindowOnRoot(WindowID.Leaderboards, new LeaderboardsContext())!);

        void ShowWindow(string what, WindowDetail opened, double limit = double.PositiveInfinity)
        {
            Wait();
            Compare(what, Frame, limit);
            windows.CloseWindowImmediately(opened);
        }

        void ShowMixedPicture()
        {
            var picture = new SceneObject("Picture", Rect.Centre(640, 640))
            {
                new Image { Color = Content.Colors.Coins }, new DynamicMaterial { LayerBlendMode = LayerBlendMode.SoftLight },
            };
            windows.TopUI.Add(picture);
            Compare("a large picture that mixes with it", Frame, limit: 1.5);
            picture.Destroy();
        }

        void ShowTurbo()
        {
            alone.Run.MakeCurrent();
            var plain = Open();
            plain.GetInChildren<FireSpriteSheet>()!.Object.Active = plain.GetInChildren<AlphaMaskBasic>()!.Object.Active = false;
            Wait();
            game.Run.MakeCurrent();
            Open();
            Wait();
            Compare("turbo, as a share of it without light", Frame, limit: 1.2);
            foreach (var played in new[] { alone, game })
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
            Compare("20 steps of it without drawing", static () =>
            {
                for (int i = 0; i < 20; i++) Run.Current.Step(); // in the best turn no text has changed
            });
            Open();
            var list = SceneObject.FindFirst<RecyclingList>()!;
            for (; list.NormalisedPosition < 1; list.ScrollPosition += row / 3) Frame();
            int cells = SceneObject.FindAll<ListCell>(inactive: true).Count;
            Close();
            Compare("opening the shop once more", () =>
            {
                Open();
                Close();
            }, limit: 10, isFree: false);
            Report.Line("its rows after scrolling", cells, list.Scroll.Viewport.Size.Y / row + 2, limit: 1, unit: "cells");

            alone.Run.MakeCurrent();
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

        void ShowStones()
        {
            alone.Run.MakeCurrent();
            var flat = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop)!;
            Wait();
            var stones = SceneObject.FindFirst<CanvasMeshRenderer>()!.Object;
            stones.Parent!.Add(Ui.Decoration("Picture", stones.Rect, Sprites.DiamondsFew).Object);
            stones.Active = false;
            game.Run.MakeCurrent();
            var solid = windows.OpenWindowOnRoot(WindowID.IAPShop)!;
            Wait();
            Compare("solid diamonds beside drawn ones", Frame, limit: 1.1);
            windows.CloseWindowImmediately(solid);
            alone.Run.MakeCurrent();
            UnitorGame.WindowMgr!.CloseWindowImmediately(flat);
            game.Run.MakeCurrent();
        }

        void ShowScrolling(string through, WindowDetail opened)
        {
            Wait();
            var list = opened.WindowController.Object.GetInChildren<ScrollView>()!;
            float way = 3;
            Compare($"scrolling through {through}", () =>
            {
                if (list.NormalisedPosition.Y is <= 0 or >= 1) way = -way;
                list.Content.AnchoredPosition += new Vector3(0, way, 0);
                Frame();
            });
            windows.CloseWindowImmediately(opened);
        }

        void Compare(string what, Action work, double limit = double.PositiveInfinity, bool isFree = true, FreshGame? of = null)
        {
            Action screen = Frame;
            var costs = Cost.Of(Turns, 1, (alone, screen + Raylib.SwapScreenBuffer), (of ?? game, work + Raylib.SwapScreenBuffer));
            game.Run.MakeCurrent();
            Report.Line(what, costs[1].Milliseconds, costs[0].Milliseconds, limit, isFree ? costs[1].Bytes : null);
        }

        void Frame()
        {
            Run.Current.Step();
            renderer.Draw(Canvas.Frame, new Fit(720, 1280));
        }
    }

    static FreshGame OpenQuietScreen()
    {
        var game = new FreshGame();
        FreshGame.OpenMainScreen();
        GameMode.Current!.UnitBoxManager.Suspend();
        GameMode.Current.HelpHandManager.Enabled = false;
        Wait();
        return game;
    }

    /// <summary>All that a player has who has found fourteen cars.</summary>
    static void UnlockMore()
    {
        var mode = GameMode.Current!;
        mode.Economy.CurrentLastUnitLevelDiscovered = 14;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(14, mode.Definition));
        mode.EarningArea.DoubleSpeed.AddTimeOrStart(600);
        Wait();
        for (var banner = FeatureUnlockAnim.Instance!.Content; banner.Active; Wait()) // each feature has one, and nothing is drawn beneath
        {
            Pointer.Feed(Screen.Size / 2, isDown: true);
            Run.Current.Step();
            Pointer.Feed(Screen.Size / 2, isDown: false);
        }
    }

    /// <summary>Plays on until all that flies has arrived.</summary>
    static void Wait()
    {
        for (int i = 0; i < WarmUp; i++) Run.Current.Step();
    }
}
