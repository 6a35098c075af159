namespace Tests;

public class BackKeyTests : WholeGameTest
{
    static WindowManager Windows => UnitorGame.WindowMgr!;
    static ScreenManager Screens => UnitorGame.ScreenMgr!;

    void Ask()
    {
        Press(Key.Escape);
        Until(() => Windows.WindowDetailInFocus is { State: WindowState.Opened });
    }

    [Theory]
    [InlineData(false, "No car is on the road. Send one out before you go.")]
    [InlineData(true, "Your cars go on earning.")]
    public void It_says_what_happens_while_the_player_is_away(bool isEarning, string text)
    {
        Start();
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 1, IsEarning = isEarning }, Slots[0]);
        Ask();
        var labels = new List<Label>();
        Windows.WindowDetailInFocus!.RootSceneObject.GetComponentsWithChildren(labels);
        Assert.Contains(text, labels.Select(label => label.Text));
    }

    [Theory, InlineData(Key.Escape), InlineData(Key.Enter), InlineData(Key.Space)]
    public void It_asks_nothing_over_a_celebration_but_goes_on_like_a_click(Key key)
    {
        Start();
        Mode.Economy.AddPlayerXP(5);
        Until(() => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>() is { CanBePressed: true });
        Press(key);
        Until(() => !SceneObject.FindFirst<LevelUpPopUp>()!.IsSeen);
        Assert.Empty(Windows.OpenedWindows);
    }

    [Fact]
    public void It_asks_nothing_beneath_the_loading_picture()
    {
        GameStart.Begin();
        Until(() => UnitorGameLoader.IsOnScreen);
        while (UnitorGameLoader.IsOnScreen)
        {
            Assert.Empty(Windows.OpenedWindows);
            Press(Key.Escape);
        }
    }

    [Fact]
    public void It_asks_before_the_game_ends_also_on_a_screen_that_was_loaded_anew()
    {
        Start();
        Buy();
        Ask();
        Press(Key.Escape);
        Until(() => Windows.OpenedWindows.Count == 0);

        var first = Screens.ActiveSceneController;
        Screens.ChangeScreen(ScreenIDs.MAIN_SCREEN);
        Until(() => Screens.ActiveSceneController is MainScreenController { Ready: true, HasFocus: true } second && second != first);
        Advance(1);
        Assert.Single(SceneObject.FindAll<MainScreenController>(inactive: true));
        Assert.Equal(800, Coins);
        Buy();
        Assert.Equal(580, Coins);

        Ask();
        var answers = new List<Button>();
        Windows.WindowDetailInFocus!.RootSceneObject.GetComponentsWithChildren(answers);
        Assert.False(Run.IsQuitting);
        Tap(answers[1]);
        Until(() => Run.IsQuitting);
    }
}
