/*
 * Checks that a click meant for a window or a celebration does not fall through to the buy control
 * beneath, and that a button sounds only when it answers. Click feeds the pointer at Place, and
 * the balance tells what came of it: fewer coins mean a purchase, as many or more mean none. Each
 * of the two tests on covers ends with a later click that does buy, which proves that Place really
 * lies over the buy control.
 */
using System.Numerics;

namespace Tests;

public class DoubleClickTests : WholeGameTest
{
    /// <summary>Where the lower edge of "Great!" lies over the buy control. A celebration takes a tap anywhere.</summary>
    static readonly Vector2 Place = new(360, 100);

    [Theory, InlineData("window"), InlineData("celebration")]
    public void It_ends_what_covers_the_game_and_presses_nothing_below(string cover)
    {
        Start();
        var car = Mode.SlotContentManager.AddUnit(1)!;
        if (cover == "window") UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.NewUnitDiscovered);
        else Mode.Economy.AddPlayerXP(5);
        var end = cover == "window"
            ? SceneObject.First<NewUnitDiscoveredWindowController>()!.GetDown<Button>(inactive: true)!
            : SceneObject.First<LevelUpPopUp>()!.GetDown<Button>(inactive: true)!;
        Until(() => end.CanBePressed);
        Advance(2);

        Click();
        Assert.False(end.CanBePressed);
        double before = Coins;
        // Counted from the last frame of the first click, so the second one follows like the other
        // half of a double click.
        Advance(0.28);
        Click();
        Assert.True(Coins >= before);
        Drag(car.Object, Places[1].Object); // elsewhere at once
        Assert.IsType<SlotUnitController>(Places[1].Content.OrNone());
        Advance(2);
        before = Coins;
        Click();
        Assert.True(Coins < before);
    }

    [Fact]
    public void A_click_that_comes_just_after_a_video_presses_nothing_below_its_window()
    {
        Start();
        Mode.BoostBoxBonusManager!.ShowBonusWindow(BonusType.EarningsMultiplier);
        var video = Opened<BoxWindowController>().VideoButton;
        Until(() => AdvertNetwork.IsVideoAvailable);
        Tap(video);
        Pointer.Feed(Place, isDown: false);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        double before = Coins;
        Click();
        Assert.True(Coins >= before);
        Advance(0.4);
        before = Coins;
        Click();
        Assert.True(Coins < before);
    }

    /// <summary>
    /// Up, down and up get a frame each. The first only brings the pointer to Place, and the whole
    /// click takes 3/60 = 0.05 s.
    /// </summary>
    void Click()
    {
        foreach (bool isDown in new[] { false, true, false })
        {
            Pointer.Feed(Place, isDown);
            Frame(seconds: 1 / 60f);
        }
    }

    [Fact]
    public void A_button_is_heard_when_it_answers()
    {
        Start();
        Heard.Clear();
        Buy();
        Assert.Single(Heard, sound => sound.Clip == Sounds.Toys.Value.ButtonClick);
        // Heard is not cleared again, so a sound from the disabled button would make two.
        Mode.UnitInstantBuyController!.Button.Button.Interactable = false;
        Buy();
        Assert.Single(Heard, sound => sound.Clip == Sounds.Toys.Value.ButtonClick);
    }
}
