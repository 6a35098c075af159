/*
 * Compares pairs of similar work, where the first of each pair is the baseline for the second.
 * Show hands FrameCost.Measure a setup that builds the scene and, for most pairs, an action to
 * repeat. Fill and Wait set up a thousand components or actions, and Open sets up a window
 * manager. The setups assign captured variables that the repeated actions then use, so a setup has
 * to run first.
 */
namespace Benchmarks;

/// <summary>Measures how long it takes to show views, to process waiting actions, and to open a window that stays loaded.</summary>
static class ViewCost
{
    const int Count = 1000;

    sealed class Switched : Component
    {
        /// <summary>
        /// Flips the lowest bit of the layer, so 0 becomes 1 and then 0 again. View does the same,
        /// which leaves the way of notifying as the difference between the two.
        /// </summary>
        protected internal override void OnEnabled() => Object.Layer ^= 1;
        protected internal override void OnDisabled() => Object.Layer ^= 1;
    }

    sealed class View : AViewBehaviour
    {
        protected override void OnShow() => Object.Layer ^= 1;
        protected override void OnHide() => Object.Layer ^= 1;
    }

    public static void Show()
    {
        Report.Title("Views, actions and windows, as a share of the line above");
        SceneObject things = null!;
        // One call switches the shared object once, which reaches all its components; calls
        // alternate between enabling and disabling.
        var switching = FrameCost.Measure(() => things = Fill(() => new Switched()), () => things.Active = !things.Active);
        BaseParentViewBehaviour parent = null!;
        // The parent is created as an argument of Fill, so each setup gets a new one and Toggle
        // sees it through the captured variable.
        var showing = FrameCost.Measure(() => Fill(() => new View(), parent = new()), () => Toggle(parent));
        Compare("1,000 components switched", switching, "1,000 views shown or hidden", showing, limit: 2, isFree: true);

        var stepping = FrameCost.Measure(() => Fill(() => new FrameCost.Stepper()));
        Compare("1,000 frame steps", stepping, "1,000 actions that wait", FrameCost.Measure(Wait), limit: 3, isFree: true);

        Compare("a window that is created each time", Open(WindowPreloadSetting.LoadAndDestroy),
            "one that is stored", Open(WindowPreloadSetting.LoadAndStore), limit: 0.5);
    }

    /// <summary>
    /// The baseline is divided by itself and shows 1.00. If isFree is true, the allocated bytes of
    /// the second cost are passed on, and any number above 0 is a miss; otherwise null turns that
    /// check off.
    /// </summary>
    static void Compare(string baseline, Cost cost, string what, Cost compared,
        double limit, bool isFree = false)
    {
        Report.Line(baseline, cost.Milliseconds, cost.Milliseconds);
        Report.Line(what, compared.Milliseconds, cost.Milliseconds, limit, isFree ? compared.Bytes : null);
    }

    static SceneObject Fill(Func<Component> make, params ReadOnlySpan<Component> before)
    {
        var sceneObject = new SceneObject("things");
        foreach (var component in before) sceneObject.Add(component);
        for (int i = 0; i < Count; i++) sceneObject.Add(make());
        // The object joins the scene only when it holds all its components.
        return Scenes.Active.Add(sceneObject);
    }

    static void Toggle(BaseParentViewBehaviour parent)
    {
        if (parent.IsVisible) parent.OnHideView();
        else parent.OnShowView();
    }

    static void Wait()
    {
        var sequencer = new Sequencer();
        AGame.RegisterService<ISequencer>(sequencer);
        for (int i = 0; i < Count; i++) sequencer.AddSingleImmediate(new WaitingSequenceAction());
    }

    /// <summary>Measures opening and closing a confirmation window.</summary>
    static Cost Open(WindowPreloadSetting setting)
    {
        WindowManager windows = null!;
        WindowDefinition confirmation = null!;
        return FrameCost.Measure(
            () =>
            {
                SceneObject bottom = Layer("bottom"), main = Layer("main"), top = Layer("top");
                windows = new() { BottomUI = bottom, MainUI = main, TopUI = top, WindowDefinitions = [], TurnOffBlurredBackgrounds = true };
                confirmation = new() { ID = "Question", Template = ConfirmationWindows.BeforeLeaving.Value.Template, PreloadSetting = setting };
                Scenes.Active.Add(new SceneObject("windows", Rect.Fill()) { bottom, main, top, windows });
            },
            () =>
            {
                // Opening, closing and one step form a single call, so no window is left open for
                // the next one.
                windows.OpenWindowOnRoot(confirmation, ConfirmationWindows.Leave);
                windows.CloseAllWindowsImmediately();
                Run.Current.Step();
            });

        static SceneObject Layer(string name) => new(name, Rect.Fill()) { new Canvas(), new UiRaycaster() };
    }
}
