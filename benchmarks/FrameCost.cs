using System.Collections;

namespace Benchmarks;

/// <summary>Measures the time and the memory that the game needs for a frame, without drawing it.</summary>
static class FrameCost
{
    const int Frames = 500, Turns = 7;

    internal sealed class Stepper : Component
    {
        protected internal override void OnFrame() => Object.Layer = (Object.Layer + 1) % 32;
    }

    sealed class Empty : Component;

    public static void Show()
    {
        Report.Title("One frame, as a share of that of 5,000 components");
        var baseline = Measure(() => Repeat(5000, () => Add(new Stepper())));
        Report.Line("5,000 components", baseline, baseline);
        Show("1,000 tweens", () => Repeat(1000, Tween), limit: 2);
        Show("1,000 routines", () => Repeat(1000, () => Add(new Empty()).StartRoutine(Steps())), limit: 2);
        Show("1,000 animators", () => Repeat(1000, () => Add(Animator())));
        Show("loading screen", LoadingScreen);
        var atRest = Measure(() => MainScreen(hasHelpHand: false));
        Report.Line("main screen at rest", atRest, baseline, limit: 5);
        var searching = Measure(() => MainScreen(hasHelpHand: true));
        Report.Title("The main screen, as a share of it at rest");
        Report.Line("while it looks for a move to show", searching, atRest, limit: 2);

        void Show(string what, Action build, double limit = double.PositiveInfinity) =>
            Report.Line(what, Measure(build), baseline, limit);
    }

    static void Repeat(int count, Action make)
    {
        for (int i = 0; i < count; i++) make();
    }

    static T Add<T>(T component) where T : Component
    {
        Scenes.Active.Add(new SceneObject("thing") { component });
        return component;
    }

    static void Tween()
    {
        float x = 0;
        Engine.Tween.To(() => x, v => x = v, 1, seconds: 1e6f);
    }

    static IEnumerator Steps()
    {
        while (true) yield return null;
    }

    static Animator Animator()
    {
        float x = 0, y = 0;
        return new Animator().With(new State("turn", new Clip(1, loop: true).Move(v => x = v, 0, 1).Move(v => y = v, 1, 0)));
    }

    /// <summary>Opens the loading screen without its loader, which would open the main screen.</summary>
    static void LoadingScreen()
    {
        var screen = LoaderScene.Loader.Build().Last();
        screen.Get<GameLoader>()!.DestroyNow();
        Scenes.Active.Add(screen);
    }

    /// <summary>
    /// Opens the main screen with an empty board and no money. If the help hand is enabled, it then keeps looking for a move to show.
    /// </summary>
    static void MainScreen(bool hasHelpHand)
    {
        FreshGame.OpenMainScreen();
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 0));
        GameMode.Current!.HelpHandManager.Enabled = hasHelpHand;
        for (double end = Run.Clock.RealNow + 3; Run.Clock.RealNow < end;) Run.Current.Step();
    }

    /// <summary>
    /// Measures the cost of a frame in each of several games. The games take turns, so that other programs disturb all of them alike.
    /// </summary>
    /// <param name="builds">Functions that prepare one game each.</param>
    internal static Cost[] MeasureInTurns(params ReadOnlySpan<Action> builds)
    {
        const int turns = 100, frames = 20;
        var games = new (FreshGame Game, Action Work)[builds.Length];
        for (int i = 0; i < builds.Length; i++)
        {
            games[i] = (new(), static () => Run.Current.Step());
            builds[i]();
            Repeat(Frames, games[i].Work);
        }
        var costs = Cost.Of(turns, frames, games!);
        foreach (var (game, _) in games) game.Dispose();
        return [.. costs.Select(cost => new Cost(cost.Milliseconds / frames, cost.Bytes / frames))];
    }

    /// <param name="build">A function that prepares the game.</param>
    /// <param name="work">The function to measure; null for a frame of the game.</param>
    internal static Cost Measure(Action build, Action? work = null)
    {
        using var game = new FreshGame();
        work ??= () => game.Run.Step();
        build();
        Repeat(Frames, work); // not measured: compiles the code and lets lists grow to their final size
        var all = Cost.Of(Turns, Frames, work)[0];
        return new(all.Milliseconds / Frames, all.Bytes / Frames);
    }
}
