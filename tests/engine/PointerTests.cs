/*
 * Feeds pointer positions and button states to the engine and checks which objects get presses,
 * clicks and drags. The handlers write short words to the shared log, so that the order of calls
 * can be compared as one string. Build sets up the areas for the gesture tests. Input passed to
 * Pointer.Feed is handled when Frame runs, and several feeds before one Frame count as input of
 * the same frame. The last test instead asks Pointer.IsOver which object is hit.
 */
using System.Globalization;
using System.Numerics;

namespace Tests;

public class PointerTests : GameTest
{
    /// <summary>
    /// Handles drags but no presses, so a press on a child button goes to the button, while a drag
    /// that starts there goes to the board.
    /// </summary>
    sealed class Board(List<string> log) : Component, IBeginDragHandler, IDragHandler, IEndDragHandler
    {
        public void OnBeginDrag(PointerEvent e) => log.Add("begin");
        public void OnDrag(PointerEvent e) => log.Add("drag");
        /// <summary>
        /// The event arrives already used if the drag is cut short, as by the loss of focus in the
        /// "lost focus" case.
        /// </summary>
        public void OnEndDrag(PointerEvent e) => log.Add(e.Used ? "end-used" : "end");
    }

    sealed class LoggedButton : Button
    {
        readonly List<string> _log;

        public LoggedButton(List<string> log)
        {
            _log = log;
            // Subscribed in the constructor, so this entry is written before the handlers that
            // Build adds can deactivate the object.
            Clicked += () => log.Add(Name + "!");
        }

        public override void OnPointerDown(PointerEvent e)
        {
            base.OnPointerDown(e);
            _log.Add(Name + "-down");
        }

        public override void OnPointerUp(PointerEvent e)
        {
            base.OnPointerUp(e);
            // Written after the base call, yet the expected logs have "slot-up" before "slot!", so
            // the click must be raised after this method and not within the base call.
            _log.Add(Name + (e.Used ? "-up-used" : "-up"));
        }
    }

    static SceneObject Area(string name, Rect rect, params Component[] parts)
    {
        var sceneObject = new SceneObject(name, rect) { new PointerArea() };
        foreach (var part in parts) sceneObject.Add(part);
        return sceneObject;
    }

    /// <summary>
    /// Builds six areas side by side, each 100 units wide. From left to right: a slot that can be clicked and dragged, a button in a list,
    /// a button covered by a locked one, a button covered by a window, and two buttons, each covered by another button that disappears when
    /// it is clicked.
    /// </summary>
    void Build()
    {
        var banner = new LoggedButton(Log);
        banner.Clicked += () =>
        {
            // Without this, the second half of a double click could press the button below, which
            // is uncovered as soon as the banner is gone. The cases with 470 and 480 show how far
            // from the first click a press is still swallowed: 20 units away it is, 30 units away
            // it is not.
            Pointer.AbsorbDoubleClick();
            banner.Object.Active = false;
        };
        var free = new LoggedButton(Log);
        // Does not call AbsorbDoubleClick, but the second press at 550 is still expected not to
        // reach the button "paid" that comes to light.
        free.Clicked += () => free.Object.Active = false;
        // Added before the screen but drawn above it because of its sorting order, so its shade
        // blocks the button "shaded" although it has no handler itself.
        Scenes.Active.Add(new SceneObject("window", Rect.Fill())
        {
            new Canvas { SortingOrder = 1 }, new UiRaycaster(), Area("shade", Rect.At(default, 300, 0, 100, 100)),
        });
        // Later siblings cover earlier ones, so "locked" lies over "open". It takes the press even
        // though it cannot be clicked, and nothing falls through to "open".
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new UiRaycaster(),
            Area("slot", Rect.At(default, 0, 0, 100, 100), new LoggedButton(Log), new Board(Log)),
            new SceneObject("list", Rect.At(default, 100, 0, 100, 100)) { new Board(Log), Area("row", Rect.Fill(), new LoggedButton(Log)) },
            Area("open", Rect.At(default, 200, 0, 100, 100), new LoggedButton(Log)),
            Area("locked", Rect.At(default, 200, 0, 100, 100), new LoggedButton(Log) { Interactable = false }),
            Area("shaded", Rect.At(default, 300, 0, 100, 100), new LoggedButton(Log)),
            Area("below", Rect.At(default, 400, 0, 100, 100), new LoggedButton(Log)),
            Area("banner", Rect.At(default, 400, 0, 100, 100), banner),
            Area("paid", Rect.At(default, 500, 0, 100, 100), new LoggedButton(Log)),
            Area("free", Rect.At(default, 500, 0, 100, 100), free),
        });
    }

    /// <summary>
    /// Each word of <paramref name="steps"/> is a frame: a number moves the pointer to this x position, v presses the mouse button, ^
    /// releases it, and / takes the focus from the window. In 60^, the mouse reports its movement and the release together; in 60+^, one
    /// after the other.
    /// </summary>
    [Theory]
    [InlineData("tap", "50 v ^", "slot-down slot-up slot!")]
    [InlineData("tap within one frame", "50 v+^ 50", "slot-down slot-up slot!")]
    [InlineData("trembling tap", "50 v 54 ^", "slot-down slot-up slot!")]
    [InlineData("tap, and away at once", "50 v 250^ 250", "slot-down slot-up slot!")]
    [InlineData("drag", "50 v 55 60 60 ^", "slot-down begin drag drag slot-up slot! end")]
    [InlineData("drag to elsewhere", "50 v 250 900 ^", "slot-down begin drag drag slot-up end")]
    [InlineData("throw", "50 v 250+^ 250", "slot-down begin drag slot-up end")]
    [InlineData("drag over a button in a list", "150 v 160 170 ^", "row-down begin row-up drag drag end")]
    [InlineData("release outside", "250 v 350 ^", "locked-down locked-up")]
    [InlineData("locked button over an open one", "250 v ^", "locked-down locked-up")]
    [InlineData("shade over a button", "350 v ^", "")]
    [InlineData("double click on a banner", "450 v ^ 470 v ^", "banner-down banner-up banner!")]
    [InlineData("banner, then beside it", "450 v ^ 480 v ^", "banner-down banner-up banner! below-down below-up below!")]
    [InlineData("banner, later below it", "450 v ^ 450 450 450 v ^", "banner-down banner-up banner! below-down below-up below!")]
    [InlineData("double click on what makes room", "550 v ^ 550 v ^", "free-down free-up free!")]
    [InlineData("double click on what stays", "50 v ^ 50 v ^", "slot-down slot-up slot! slot-down slot-up slot!")]
    [InlineData("lost focus", "50 v 60 / 70 ^ v ^", "slot-down begin drag slot-up-used end-used slot-down slot-up slot!")]
    public void Clicks_and_drags_go_to_the_topmost_object_or_if_it_cannot_handle_them_to_its_nearest_parent_that_can(
        string gesture, string steps, string events)
    {
        Build();
        // The height stays at 50, the middle of the areas, since the steps change x only.
        var (position, isDown) = (new Vector2(50, 50), false);
        foreach (string frame in steps.Split(' '))
        {
            foreach (string step in frame.Split('+'))
            {
                // The button state is kept here, so in "60 / 70 ^ v ^" the pointer is still down
                // at 70. The cancelled gesture must not go on there, and the next v starts a new
                // one.
                if (step == "/") Run.SetFocus(false);
                else if (step is "v" or "^") isDown = step == "v";
                else
                {
                    position.X = int.Parse(step.TrimEnd('^'), CultureInfo.InvariantCulture);
                    // A plain number leaves the button as it is, and a trailing ^ releases it.
                    // After a press at 50, "250^" is thus a single report and still a tap on the
                    // slot, whereas "250+^" reports the movement first and becomes a drag.
                    isDown &= !step.EndsWith('^');
                }
                Pointer.Feed(position, isDown);
            }
            Frame();
        }
        // The gesture stands on both sides so that a failure message names it.
        Assert.Equal($"{gesture}: {events}", $"{gesture}: {TakeLog()}");
    }

    /// <summary>
    /// Notes what it receives and then overwrites the event, so that a change that lasts too long
    /// or gets lost shows up in the calls.
    /// </summary>
    sealed class EventChanger : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler
    {
        public readonly List<PointerEvent> Events = [];
        public readonly List<string> Calls = [];

        public void OnPointerDown(PointerEvent e) => Events.Add(e);

        public void OnDrag(PointerEvent e)
        {
            Events.Add(e);
            // Must be noted before the event is changed below. A "used" here would mean that the
            // previous drag's Use call had leaked into this frame.
            Calls.Add($"{e.Position.X:0} {e.Movement.X:0} {e.Hovered.FirstOrDefault()?.Name}{(e.Used ? " used" : "")}");
            e.Position = new(7, 7);
            e.Hovered = [Object];
            e.Use();
        }

        public void OnPointerUp(PointerEvent e) => Calls.Add($"{e.Position.X:0} {e.Hovered[0].Name}");
    }

    /// <summary>The pointer moves and is released in the same frame, so OnPointerUp receives the event that OnDrag has changed.</summary>
    [Fact]
    public void A_handler_can_change_the_pointer_event_for_later_handlers_of_the_same_frame()
    {
        Build();
        var changer = new EventChanger();
        // Build adds the window first, so the root at index 1 is the screen. As its last child,
        // the new area covers "free" and "paid".
        Scenes.Active.Roots[1].Add(Area("place", Rect.At(default, 500, 0, 100, 100), changer));
        // The last entry reports the movement to 250 with the button still down and then the
        // release, both in one frame. The drag therefore sees 250, and OnPointerUp sees the 7 that
        // the drag handler has set.
        foreach (var (x, isDown) in new[] { (550, true), (560, true), (50, true), (250, false) })
        {
            Pointer.Feed(new(x, 50), isDown: true);
            Pointer.Feed(new(x, 50), isDown);
            Frame();
        }
        Assert.Equal(["560 10 place", "50 -510 slot", "250 200 locked", "7 place"], changer.Calls);
        // The press and the drags share one event object, which is filled anew for each frame.
        Assert.Single(changer.Events.Distinct());
    }

    sealed class NameRaycaster(string name) : UiRaycaster
    {
        public override void Raycast(PointerEvent e, List<SceneObject> hits)
        {
            base.Raycast(e, hits);
            hits.RemoveAll(hit => hit.Name != name);
        }
    }

    /// <summary>
    /// While the inner raycaster is disabled, "front" falls to the outer one, which drops it by
    /// name, and the button is hit. Once enabled, the inner raycaster accepts "front", which covers
    /// the button.
    /// </summary>
    [Fact]
    public void The_nearest_raycaster_among_the_parents_of_a_graphic_decides_whether_the_pointer_hits_the_graphic()
    {
        var (inner, button) = (new UiRaycaster { Enabled = false }, new LoggedButton(Log));
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new NameRaycaster("below"), Area("below", Rect.Fill(), button), Area("refused", Rect.Fill()),
            new SceneObject("inner", Rect.Fill()) { inner, Area("front", Rect.Fill()) },
        });
        Pointer.Feed(new(50), false);
        Frame();
        Assert.True(Pointer.IsOver(button.Object));
        inner.Enabled = true;
        Frame();
        Assert.False(Pointer.IsOver(button.Object));
    }
}
