using System.Globalization;
using System.Numerics;

namespace Tests;

public class PointerTests : GameTest
{
    sealed class Board(List<string> log) : Component, IBeginDragHandler, IDragHandler, IEndDragHandler
    {
        public void OnBeginDrag(PointerEvent e) => log.Add("begin");
        public void OnDrag(PointerEvent e) => log.Add("drag");
        public void OnEndDrag(PointerEvent e) => log.Add(e.Used ? "end-used" : "end");
    }

    sealed class LoggedButton : Button
    {
        readonly List<string> _log;

        public LoggedButton(List<string> log)
        {
            _log = log;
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
    /// Six places, 100 wide, side by side: a slot that can be pressed and dragged, a button in a list, a locked button over an open
    /// one, a button under the shade of a window, one under a banner that goes at a click, and one that makes room for another.
    /// </summary>
    void Build()
    {
        var banner = new LoggedButton(Log);
        banner.Clicked += () =>
        {
            Pointer.AbsorbDoubleClick();
            banner.Object.Active = false;
        };
        var free = new LoggedButton(Log);
        free.Clicked += () => free.Object.Active = false;
        Scenes.Active.Add(new SceneObject("window", Rect.Fill())
        {
            new Canvas { SortingOrder = 1 }, new UiRaycaster(), Area("shade", Rect.At(default, 300, 0, 100, 100)),
        });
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
    /// A number moves the pointer there, v presses, ^ releases, / takes the focus away. A + joins two in one frame, 60^ in one look.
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
    public void A_gesture_tells_who_it_concerns(string gesture, string steps, string told)
    {
        Build();
        var (position, isDown) = (new Vector2(50, 50), false);
        foreach (string frame in steps.Split(' '))
        {
            foreach (string step in frame.Split('+'))
            {
                if (step == "/") Run.SetFocus(false);
                else if (step is "v" or "^") isDown = step == "v";
                else (position.X, isDown) = (int.Parse(step.TrimEnd('^'), CultureInfo.InvariantCulture), isDown && !step.EndsWith('^'));
                Pointer.Feed(position, isDown);
            }
            Frame();
        }
        Assert.Equal($"{gesture}: {told}", $"{gesture}: {TakeLog()}");
    }

    sealed class Clamp : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler
    {
        public readonly List<PointerEvent> Events = [];
        public readonly List<string> Told = [];

        public void OnPointerDown(PointerEvent e) => Events.Add(e);

        public void OnDrag(PointerEvent e)
        {
            Events.Add(e);
            Told.Add($"{e.Position.X:0} {e.Movement.X:0} {e.Hovered.FirstOrDefault()?.Name}{(e.Used ? " used" : "")}");
            (e.Position, e.Hovered) = (new(7, 7), [Object]);
            e.Use();
        }

        public void OnPointerUp(PointerEvent e) => Told.Add($"{e.Position.X:0} {e.Hovered[0].Name}");
    }

    /// <summary>The release comes with a movement: up then sees what the drag before it made of the event.</summary>
    [Fact]
    public void Handlers_may_change_the_event_until_it_is_renewed_in_the_next_frame()
    {
        Build();
        var clamp = new Clamp();
        Scenes.Active.Roots[1].Add(Area("place", Rect.At(default, 500, 0, 100, 100), clamp));
        foreach (var (x, isDown) in new[] { (550, true), (560, true), (50, true), (250, false) })
        {
            Pointer.Feed(new(x, 50), isDown: true);
            Pointer.Feed(new(x, 50), isDown);
            Frame();
        }
        Assert.Equal(["560 10 place", "50 -510 slot", "250 200 locked", "7 place"], clamp.Told);
        Assert.Single(clamp.Events.Distinct());
    }

    sealed class Picky(string name) : UiRaycaster
    {
        public override void Raycast(PointerEvent e, List<SceneObject> hits)
        {
            base.Raycast(e, hits);
            hits.RemoveAll(hit => hit.Name != name);
        }
    }

    [Fact]
    public void A_raycaster_decides_for_the_graphics_nearest_to_it()
    {
        var (inner, button) = (new UiRaycaster { Enabled = false }, new LoggedButton(Log));
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new Picky("below"), Area("below", Rect.Fill(), button), Area("refused", Rect.Fill()),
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
