using System.Numerics;
using Content.Windows;
using Engine;
using Framework.Core.Root;
using Framework.View.Windows;
using Game.Earning.Buying;
using Game.Meta.Leaders;
using Game.Model.Events;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Windows.Hud;

namespace Benchmarks;

/// <summary>What lies over the game, as a share of a frame of the main screen. Here filling the pixels counts too.</summary>
static class WindowCost
{
    public const string Name = "windows";

    const int WarmUp = 600, Frames = 100;

    public static void ShowApart()
    {
        using var child = Child.Run([Name]);
        child.WaitForExit();
    }

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var renderer = new Renderer();
        using var game = OpenQuietScreen();
        var windows = UnitorGame.WindowMgr!;

        Report.Title("What lies over the game, as a share of a frame of the main screen");
        var screen = Measure();
        Report.Line("the main screen alone", screen, screen);

        var backdrop = CachedRenderTextures.CreateBackground(new());
        var making = Cost.OfPicture(
            Frames, fastest: 0.25, () => CachedRenderTextures.RenderBackground(backdrop, new()), withPixels: true);
        Report.Line("making a backdrop", making.Milliseconds, screen.Milliseconds, limit: 5);
        CachedRenderTextures.ReleaseBackground(backdrop);

        var dialog = windows.OpenWindowOnRoot(ConfirmationWindows.BeforeLeaving, ConfirmationWindows.Leave.Value)!;
        Report.Line("an open dialog", Measure(), screen, limit: 0.5);
        windows.CloseWindowImmediately(dialog);

        var unit = windows.OpenWindowOnRoot("NewUnitDiscovered")!;
        Report.Line("a new car that is finished", Measure(), screen);
        windows.CloseWindowImmediately(unit);

        var wheel = windows.OpenWindowOnRoot("LuckyWheel")!;
        Wait();
        wheel.WindowController.GetDown<PurchaseWithDiamondsButton>()!.SignalOnPurchaseSuccess.Dispatch();
        Report.Line("a wheel that turns", Cost.OfPicture(Frames, fastest: 0.25, Frame, withPixels: true), screen, limit: 1);
        windows.CloseWindowImmediately(wheel);

        ShowShop();
        ShowLeaders();

        using var another = OpenQuietScreen(); // in the first one a banner waits by now
        GameMode.Current!.Economy.AddPlayerXP(5);
        FreshGame.StepUntil(() => SceneObject.First<LevelUpPopUp>()!.GetDown<Button>(inactive: true)!.CanBePressed);
        Report.Line("a celebration that waits", Measure(), screen);

        void ShowShop()
        {
            const float row = 130;
            var mode = GameMode.Current!;
            mode.Economy.CurrentLastUnitLevelDiscovered = 14;
            UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(14, mode.Definition));
            mode.EarningArea.DoubleSpeed.AddTimeOrStart(15); // over before the next part
            var garage = Measure();
            Report.Line("with more buttons and turbo", garage.Milliseconds, screen.Milliseconds);
            var steps = Cost.Of(turns: 30, calls: 20, () => Run.Current.Step())[0]; // in the best turn no text has changed
            Report.Line("20 steps of it without drawing", steps.Milliseconds, screen.Milliseconds, bytes: steps.Bytes);
            Open();
            Report.Line("the open shop, as a share of that", Measure(), garage, limit: 1);
            var list = SceneObject.First<RecyclingList>()!;
            for (; list.NormalisedPosition < 1; list.ScrollPosition += row / 3) Frame();
            int cells = SceneObject.All<ListCell>(inactive: true).Count;
            Close();
            var again = Cost.Of(10, 1, Open, Close)[0];
            Report.Line("opening it once more", again.Milliseconds, screen.Milliseconds, limit: 10);
            Report.Line("its rows after scrolling", cells, list.Scroll.Viewport.Size.Y / row + 2, limit: 1, unit: "cells");

            void Open()
            {
                UnitorGame.WindowExt!.ShowShop(new(mode));
                Frame();
            }

            void Close()
            {
                windows.CloseAllWindowsImmediately();
                Frame();
            }
        }

        void ShowLeaders()
        {
            var board = Cost.Of(20, 1, static () => AGame.Service<LeaderboardsManager>()!.GenerateLeaderboardEntities(LeaderboardVersion.MAIN))[0];
            Report.Line("making a board of rivals", board.Milliseconds, screen.Milliseconds, limit: 2);
            var leaders = windows.OpenWindowOnRoot("Leaderboards", new LeaderboardsContext())!;
            var atRest = Measure();
            var list = leaders.WindowController!.Object.GetDown<ScrollView>()!;
            float way = 3;
            var scrolling = Cost.OfPicture(Frames, fastest: 0.25, () =>
            {
                if (list.NormalisedPosition.Y is <= 0 or >= 1) way = -way;
                list.Content.AnchoredPosition += new Vector3(0, way, 0);
                Frame();
            }, withPixels: true);
            Report.Line("scrolling through the leaders", scrolling, atRest);
            windows.CloseWindowImmediately(leaders);
        }

        static FreshGame OpenQuietScreen()
        {
            var game = new FreshGame();
            FreshGame.OpenMainScreen();
            GameMode.Current!.UnitBoxManager.Suspend();
            GameMode.Current.HelpHandManager.Enabled = false;
            return game;
        }

        Cost Measure()
        {
            Wait();
            return Cost.OfPicture(Frames, fastest: 0.25, Frame, withPixels: true);
        }

        static void Wait()
        {
            for (int i = 0; i < WarmUp; i++) Run.Current.Step(); // until all have arrived
        }

        void Frame()
        {
            Run.Current.Step();
            renderer.Draw(Canvas.Frame, new Fit(720, 1280));
        }
    }
}
