/*
 * Puts its own UI root with a canvas and raycaster into the active scene, then provokes failures
 * of Tap and Until on purpose and reads the messages of their exceptions. Buttons note their names
 * in the shared Log when clicked, so TakeLog shows which taps arrived.
 */
namespace Tests;

/// <summary>
/// Checks that the methods of <see cref="GameTest"/> fail when they should. Otherwise tests that use them could miss errors.
/// </summary>
public class HandsTests : GameTest
{
    readonly SceneObject _screen = new("screen", Rect.Fill()) { new Canvas(), new UiRaycaster() };

    public HandsTests() => Scenes.Active.Add(_screen);

    SceneObject Button(string name, Rect rect)
    {
        var button = new Button();
        button.Clicked += () => Log.Add(name);
        var sceneObject = new SceneObject(name, rect) { new Image(), button };
        _screen.Add(sceneObject);
        return sceneObject;
    }

    [Fact]
    public void The_test_helper_Tap_clicks_the_visible_part_of_a_button_and_fails_if_the_button_is_covered()
    {
        var half = Button("half", Rect.Centre(200, 100, Screen.Width / 2 + 50));
        Tap(half);
        Assert.Equal("half", TakeLog());

        // Added after the first button and filling the screen, this one covers it, and the error
        // must name the culprit by its path.
        Button("window", Rect.Fill());
        Assert.Contains("screen/window", Assert.ThrowsAny<Exception>(() => Tap(half)).Message);
        half.Active = false;
        Assert.Contains("not seen", Assert.ThrowsAny<Exception>(() => Tap(half)).Message);
        // The first TakeLog emptied the log, so an empty result proves that neither failed tap
        // clicked anything, not even the window.
        Assert.Equal("", TakeLog());
    }

    [Fact]
    public void The_test_helper_Until_returns_when_its_condition_is_true_and_fails_after_the_time_limit()
    {
        double start = Run.Clock.Now;
        Until(() => Run.Clock.Now > start + 1);
        Assert.InRange(Run.Clock.Now, start + 1, start + 1.02);
        GameLog.Write("the last word");
        // Nothing writes to Log here, so this condition stays false until the limit of 2 seconds.
        string message = Assert.ThrowsAny<Exception>(() => Until(() => TakeLog() == "never", seconds: 2)).Message;
        Assert.Contains("never", message);
        Assert.Contains("the last word", message);
    }
}
