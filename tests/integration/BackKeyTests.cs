/*
 * Drives the whole game through key presses to check what the Escape key does on the main screen,
 * over a level-up pop-up, while loading and after a screen reload. A test starts the game, presses
 * keys and waits with Until for the resulting state, since windows and pop-ups need several frames
 * to change. The tests read the window and screen managers of the running game.
 */
namespace Tests;

public class BackKeyTests : WholeGameTest
{
    static WindowManager Windows => UnitorGame.WindowMgr!;
    static ScreenManager Screens => UnitorGame.ScreenMgr!;

    void OpenQuitDialog()
    {
        Press(Key.Escape);
        Until(() => Windows.WindowDetailInFocus is { State: WindowState.Opened });
    }

    [Theory]
    [InlineData(false, "No car is on the road. Send one out before you go.")]
    [InlineData(true, "Your cars go on earning.")]
    public void The_quit_dialog_tells_whether_cars_earn_while_the_player_is_away(bool isEarning, string text)
    {
        Start();
        // The car is placed directly in a slot, so its IsEarning value alone decides which text
        // the dialog shows.
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 1, IsEarning = isEarning }, Slots[0]);
        OpenQuitDialog();
        var labels = new List<Label>();
        Windows.WindowDetailInFocus!.RootSceneObject.GetComponentsWithChildren(labels);
        Assert.Contains(text, labels.Select(label => label.Text));
    }

    [Theory, InlineData(Key.Escape), InlineData(Key.Enter), InlineData(Key.Space)]
    public void Escape_and_Enter_and_Space_close_the_level_up_pop_up_without_opening_the_quit_dialog(Key key)
    {
        Start();
        Mode.Economy.AddPlayerXP(5);
        Until(() => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>() is { CanBePressed: true });
        Press(key);
        // The pop-up object can still be found after it has closed, so the test checks IsSeen and
        // not whether the object exists.
        Until(() => !SceneObject.FindFirst<LevelUpPopUp>()!.IsSeen);
        Assert.Empty(Windows.OpenedWindows);
    }

    [Fact]
    public void Escape_opens_no_quit_dialog_while_the_loading_screen_is_shown()
    {
        GameStart.Begin();
        Until(() => UnitorGameLoader.IsOnScreen);
        while (UnitorGameLoader.IsOnScreen)
        {
            // The check comes before the next press, so it also covers the frames that follow the
            // previous Escape.
            Assert.Empty(Windows.OpenedWindows);
            Press(Key.Escape);
        }
    }

    [Fact]
    public void After_the_main_screen_is_reloaded_Escape_still_asks_before_the_game_quits()
    {
        Start();
        Buy();
        OpenQuitDialog();
        Press(Key.Escape);
        Until(() => Windows.OpenedWindows.Count == 0);

        var first = Screens.ActiveSceneController;
        Screens.ChangeScreen(ScreenIDs.MAIN_SCREEN);
        // Until the change is complete, the active controller may still be the old one, which is
        // also ready, so the new one must differ from it.
        Until(() => Screens.ActiveSceneController is MainScreenController { Ready: true, HasFocus: true } second && second != first);
        Advance(1);
        Assert.Single(SceneObject.FindAll<MainScreenController>(inactive: true));
        // The first purchase left 800 coins and the reload must not alter them; the next car then
        // costs 220, which leaves 580.
        Assert.Equal(800, Coins);
        Buy();
        Assert.Equal(580, Coins);

        OpenQuitDialog();
        var answers = new List<Button>();
        Windows.WindowDetailInFocus!.RootSceneObject.GetComponentsWithChildren(answers);
        Assert.False(Run.IsQuitting);
        Tap(answers[1]);
        Until(() => Run.IsQuitting);
    }
}
