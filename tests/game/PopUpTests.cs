/*
 * Builds a window manager with three canvas layers and a queue of pop-ups, then opens windows
 * directly or through the queue. The test window renames its root object after the data it
 * receives, so the names of the open windows tell which request is showing. Since the queue does
 * its work over several frames, the tests run a few frames before each check. The last test uses
 * window components without the manager and shows them by hand.
 */
namespace Tests;

public class PopUpTests : GameTest
{
    /// <summary>
    /// The context doubles as the window's visible identity and, with "careless", as the order to
    /// fail while opening.
    /// </summary>
    sealed class Note : WindowControllerExtended<string>
    {
        protected override void PrepareToOpenWindow(string context)
        {
            if (context == "careless") throw new InvalidOperationException(context);
            Object.Get<Image>()!.Object.Name = context;
        }
    }

    /// <summary>
    /// Does nothing with its context, so the visits counted in the test come from the code it
    /// inherits or the code that opens it.
    /// </summary>
    sealed class Feature : FeatureWindowController<string>
    {
        protected override void PrepareToOpenWindow(string context) { }
    }

    /// <summary>
    /// The image has to sit on the same object as the note, because the note reaches the object it
    /// renames through that image.
    /// </summary>
    static WindowDefinition Define(string id) =>
        new() { ID = id, Template = new Template<Note>(() => new SceneObject(id, Rect.Fill()) { new Image() }.Add(new Note())) };

    readonly WindowManager _windows;
    readonly WindowExtensions _popUps = new();

    public PopUpTests()
    {
        AGame.SetRoot(() => new UnitorGame());
        SceneObject bottom = new("bottom") { new Canvas() }, main = new("main") { new Canvas() }, top = new("top") { new Canvas() };
        _windows = new() { BottomUI = bottom, MainUI = main, TopUI = top, WindowDefinitions = [Define("note"), Define("foreign")] };
        Scenes.Active.Add(new SceneObject("windows") { bottom, main, top, _windows, _popUps });
        Frame();
    }

    string Open => string.Join(" ", _windows.OpenedWindows.Select(window => window.RootSceneObject.Name));

    [Fact]
    public void Queued_pop_ups_wait_until_all_windows_are_closed_and_open_one_at_a_time()
    {
        var foreign = _windows.OpenWindowOnRoot("foreign", "foreign");
        // The callback queues "third" when "second" is already waiting, so it goes to the end. The
        // id "unknown" has no definition and must be passed over without holding up the rest.
        _popUps.EnqueuePopUp("note", "first", _ => _popUps.EnqueuePopUp("note", "third"));
        _popUps.EnqueuePopUp("unknown");
        _popUps.EnqueuePopUp("note", "second");
        Frame(5);
        Assert.Equal("foreign", Open);
        _windows.CloseWindowImmediately(foreign);
        foreach (string next in new[] { "first", "second", "third" })
        {
            Frame(5);
            Assert.Equal(next, Open);
            _windows.CloseWindowImmediately("note");
        }
        Frame(5);
        Assert.Equal("", Open);
    }

    [Fact]
    public void A_pop_up_that_fails_to_open_does_not_block_the_next_one()
    {
        // Makes the manager pass the exception on to its caller, so that the queue has to cope
        // with it as well.
        WindowManager.RethrowErrorInWindows = true;
        _popUps.EnqueuePopUp("note", "careless");
        _popUps.EnqueuePopUp("note", "next");
        Frame(5);
        ExpectFault("careless"); // logged by the window manager, which then throws the exception again
        ExpectFault("careless"); // logged a second time by the queue of pop-ups, which catches the exception
        Assert.Equal("next", Open);
    }

    [Fact]
    public void A_window_inside_the_game_closes_at_once_if_it_is_opened_with_data_of_the_wrong_type()
    {
        // The note expects a string and gets a number, so opening yields null and leaves no window
        // behind.
        Assert.Null(_windows.OpenWindowOnRoot("note", 5));
        Assert.Equal("", Open);
    }

    [Fact]
    public void Each_opening_of_the_window_of_a_feature_is_counted_as_a_visit_to_that_feature()
    {
        var template = new Template<Feature>(() => new SceneObject("garage").Add(new Feature { FeatureID = "garage" }));
        var garage = new WindowDefinition { ID = "garage", Template = template };
        SaveData.LoadAsync();
        // The visit data is read from the save data, which has to be loaded before the windows
        // open.
        Until(() => SaveData.IsLoaded);
        // The second opening has no context and must count as well, which makes 2 visits.
        foreach (object? context in new object?[] { "come in", null }) _windows.OpenWindowOnRoot(garage, context);
        Assert.Equal(2, SaveData.AppData.GetFeatureVisitData("garage").NumTimesVisited);
    }

    [Fact]
    public void An_action_that_waits_for_a_window_to_be_shown_is_dropped_if_the_window_is_destroyed()
    {
        Note ends = new(), comes = new();
        Scenes.Active.Add(new SceneObject("ends") { ends });
        Scenes.Active.Add(new SceneObject("comes") { comes });
        string seen = "";
        ends.DoWhenShown(() => seen += "ends");
        comes.DoWhenShown(() => seen += "comes");
        // Neither window has been shown yet, so both actions must still be waiting after these
        // frames.
        Frame(2);
        Assert.Equal("", seen);
        ends.Object.Destroy();
        comes.OnShowView();
        Frame(2);
        Assert.Equal("comes", seen);
    }
}
