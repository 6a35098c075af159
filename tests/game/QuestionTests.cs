/*
 * Opens confirmation windows on a window manager with three layers and answers them by tapping
 * buttons or pressing the back key. The callback given on opening writes the result to the log as
 * True or False, and the tests compare the log with the expected answers. Ask waits until a window
 * is fully open and Answer until all windows are gone, so the two can be called in turn. The test
 * of the opening animation bypasses Ask because it needs a window that is still opening.
 */
namespace Tests;

public class QuestionTests : GameTest
{
    readonly WindowManager _windows;
    readonly SceneObject _screen;

    public QuestionTests() : base(GameStart.Assembly)
    {
        SceneObject bottom = Layer("bottom"), main = Layer("main"), top = Layer("top");
        _windows = new() { BottomUI = bottom, MainUI = main, TopUI = top, WindowDefinitions = [ConfirmationWindows.BeforeLeaving] };
        _screen = new SceneObject("windows", Rect.Fill()) { bottom, main, top, _windows };
        Scenes.Active.Add(_screen);
        Frame();

        // Each layer needs a raycaster besides its canvas, because these tests tap real buttons.
        static SceneObject Layer(string name) => new(name, Rect.Fill()) { new Canvas(), new UiRaycaster() };
    }

    SceneObject Ask(object? context)
    {
        var window = _windows.OpenWindowOnRoot(ConfirmationWindows.BeforeLeaving, context, answer => Log.Add($"{answer.Result}"))!;
        // Taps during the opening animation are ignored, so returning earlier would make the next
        // answer get lost.
        Until(() => window.State == WindowState.Opened);
        return window.RootSceneObject;
    }

    void Answer(string text)
    {
        var buttons = new List<Button>();
        _screen.GetComponentsWithChildren(buttons);
        // Finds the button by its label, so it works on whichever side the button is. Single
        // throws if no button, or more than one, has this text.
        Tap(buttons.Single(button => button.GetInChildren<Label>()!.Text == text));
        Until(() => _windows.OpenedWindows.Count == 0);
    }

    [Fact]
    public void A_confirmation_window_returns_true_for_the_yes_button_on_whichever_side_the_button_is()
    {
        var mirrored = new ConfirmationWindowSetup { YesTerm = "confirm.yes", NoTerm = "confirm.no", YesButtonPosition = Position.Left };
        var leave = ConfirmationWindows.Leave;
        // A plain string is accepted as context too and gives a window with a "Yes" button. "Stay"
        // and "No" log False, the other three answers True.
        foreach (var (context, answer) in new (object, string)[]
                 { ("Really?", "Yes"), (leave, "Stay"), (leave, "Leave"), (mirrored, "No"), (mirrored, "Yes") })
        {
            Ask(context);
            Answer(answer);
        }
        Assert.Equal("True False True False True", TakeLog());
    }

    [Fact]
    public void A_confirmation_window_can_colour_the_word_for_yes_and_grows_if_it_shows_an_icon()
    {
        var red = new ColoredTermSelector("confirm.yes") { Color = Color.FromRgb(0xFF0000) };
        // The icon makes the window 180 units taller, 508 instead of 328. The height is read from
        // the image with the window sheet, and the word for yes is expected to be the last label
        // in the window.
        foreach (var (setup, color, height) in new[]
                 {
                     (new ConfirmationWindowSetup { YesTerm = red, IconSprite = Sprites.Coin }, Color.FromRgb(0xFF0000), 508),
                     (ConfirmationWindows.Leave, Color.White, 328),
                 })
        {
            var window = Ask(setup);
            var (labels, images) = (new List<Label>(), new List<Image>());
            window.GetComponentsWithChildren(labels);
            window.GetComponentsWithChildren(images);
            Assert.Equal(color, labels[^1].Color);
            Assert.Equal(height, images.Single(image => image.Sprite == Sprites.WindowSheet).Object.Size.Y);
            _windows.CloseAllWindowsImmediately();
        }
    }

    [Fact]
    public void The_back_key_presses_the_button_that_the_confirmation_window_defines_for_it()
    {
        // These setups leave the yes button on its default side, the right, so the left button
        // gives False and the right one True.
        foreach (var side in new[] { Position.Left, Position.Right })
        {
            Ask(new ConfirmationWindowSetup { BackPressCall = side }).Get<BaseWindowController>()!.HandleBackKeyPress();
            Until(() => _windows.OpenedWindows.Count == 0);
        }
        Assert.Equal("False True", TakeLog());
        // With no button assigned, the back key must leave the window open.
        Ask(new ConfirmationWindowSetup { BackPressCall = null }).Get<BaseWindowController>()!.HandleBackKeyPress();
        Assert.Equal(WindowState.Opened, _windows.OpenedWindows[0].State);
    }

    [Fact]
    public void The_quit_button_ends_the_game_only_if_the_player_confirms_it()
    {
        var button = new Button();
        Scenes.Active.Add(new SceneObject("Quit", Rect.Centre(100, 100))
        {
            new Canvas { SortingOrder = -1 }, new UiRaycaster(), new PointerArea(), new FakeParentViewBehaviour(), button,
            new QuitGameButton
            {
                ConfirmationWindowDefinition = ConfirmationWindows.BeforeLeaving,
                ConfirmationWindowSetup = () => ConfirmationWindows.Leave,
            },
        });
        // "Stay" has to come first, since it can only be shown to have no effect while the game is
        // not quitting yet.
        foreach (var (answer, ends) in new[] { ("Stay", false), ("Leave", true) })
        {
            Tap(button);
            // The quit button opens the window itself, so Ask cannot do the waiting here. The
            // pattern demands exactly one window, fully open.
            Until(() => _windows.OpenedWindows is [{ State: WindowState.Opened }]);
            Answer(answer);
            Assert.Equal(ends, Run.IsQuitting);
        }
    }

    [Fact]
    public void A_confirmation_window_ignores_clicks_until_its_opening_animation_has_ended()
    {
        var window = _windows.OpenWindowOnRoot(ConfirmationWindows.BeforeLeaving, "Really?", answer => Log.Add($"{answer.Result}"))!;
        // Four frames make about 0.07 s, which is still within the opening animation.
        Frame(4, 1 / 60f);
        var yes = new List<Button>();
        window.RootSceneObject.GetComponentsWithChildren(yes);
        Tap(yes[1]);
        // Gives the animation time to end. The empty log then shows that the early tap was dropped
        // and not merely delayed.
        Advance(0.5);
        Assert.Equal(("", WindowState.Opened), (TakeLog(), window.State));
        Tap(yes[1]);
        window.WindowController.HandleBackKeyPress(); // ignored, because the window is already closing
        Until(() => _windows.OpenedWindows.Count == 0);
        Assert.Equal("True", TakeLog());
    }
}
