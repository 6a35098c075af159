/*
 * Checks how a scroll view and a recycling list follow dragging, the mouse wheel and code that
 * moves their content. The constructor builds one view for a test; MoveMouse and Drag feed pointer
 * states and advance frames, after which the tests read how far the content has moved. Position
 * reports go to the log, which TakeLog returns and empties, so a test sees what was reported since
 * the last call. Rows and NameCell supply the list with named rows of known heights.
 */
using System.Numerics;

namespace Tests;

public class ScrollTests : GameTest
{
    readonly SceneObject _content = new("content", Rect.Top(500));
    readonly ScrollView _view;

    /// <summary>
    /// Creates a view that is 200 units high, in the lower left corner of the screen. Its content is 500 high, so 300 are hidden.
    /// </summary>
    public ScrollTests()
    {
        _view = new ScrollView { Content = _content };
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new UiRaycaster(),
            new SceneObject("view", Rect.At(default, 0, 0, 200, 200)) { new PointerArea(), _view, _content },
        });
        _view.Changed += position => Log.Add(FormattableString.Invariant($"{position.Y:0.00}"));
        // The first frame reports the start position, 1.00 at the top. Taking it here leaves an
        // empty log for the tests.
        Frame();
        Assert.Equal("1.00", TakeLog());
    }

    /// <summary>
    /// 0 at the top and 300 at the end. The normalised position runs the other way: 1 - Scrolled /
    /// 300.
    /// </summary>
    float Scrolled => _content.AnchoredPosition.Y;

    void MoveMouse(float y, bool isDown = true, float wheel = 0)
    {
        Pointer.Feed(new Vector2(100, y), isDown, wheel);
        Frame(seconds: 1 / 60f);
    }

    /// <summary>
    /// Needs at least one height, because the button is released at the last one. One frame passes
    /// per height, so the gaps set the speed: 20 units per frame are 1200 per second.
    /// </summary>
    void Drag(params ReadOnlySpan<float> heights)
    {
        foreach (float y in heights) MoveMouse(y);
        MoveMouse(heights[^1], isDown: false);
    }

    [Fact]
    public void Dragged_content_of_a_scroll_view_follows_the_mouse_and_stays_if_the_mouse_rests_before_the_release()
    {
        // The repeated 90s keep the mouse at rest before the release. Otherwise the content would
        // glide beyond 90 - 20 = 70.
        Drag(20, 30, 60, 90, 90, 90, 90, 90, 90, 90, 90, 90, 90, 90, 90, 90);
        Assert.Equal(70, Scrolled, tolerance: 0.5f);
        Assert.Equal(1 - 70 / 300f, _view.NormalisedPosition.Y, tolerance: 0.005f);
    }

    [Fact]
    public void Scroll_view_content_follows_a_drag_that_begins_and_ends_between_two_frames()
    {
        // Press, movement and release are all fed before the next frame runs, so the view must not
        // rely on the last pointer state alone.
        Pointer.Feed(new(100, 20), isDown: true);
        Pointer.Feed(new(100, 90), isDown: true);
        MoveMouse(90, isDown: false);
        Frame(seconds: 1 / 60f);
        Assert.InRange(Scrolled, 70, 300);
    }

    [Fact]
    public void After_a_quick_drag_the_content_of_a_scroll_view_scrolls_on_until_the_player_presses_the_mouse_button_again()
    {
        Drag(20, 40, 60, 80);
        float thrown = Scrolled;
        Frame(10, 1 / 60f);
        // The upper limit lies below 300, so the content is still gliding when the next press has
        // to stop it.
        Assert.InRange(Scrolled, thrown + 20, 290);
        MoveMouse(100);
        float held = Scrolled;
        Frame(10, 1 / 60f);
        Assert.Equal(held, Scrolled);
    }

    [Fact]
    public void Scroll_view_content_that_is_dragged_beyond_its_end_moves_less_than_the_mouse_and_returns_after_the_release()
    {
        // The mouse moves down by 110 while the content is already at its top, so the content may
        // follow by 60 at most.
        Drag(190, 180, 80);
        Assert.InRange(Scrolled, -60, -10);
        Assert.True(_view.NormalisedPosition.Y > 1);
        Frame(120, 1 / 60f);
        Assert.Equal(0, Scrolled, tolerance: 0.001f);
    }

    [Fact]
    public void The_mouse_wheel_scrolls_only_to_the_end_of_the_content()
    {
        MoveMouse(100, isDown: false, wheel: -1);
        Frame(60, 1 / 60f);
        Assert.InRange(Scrolled, 100, 150);
        // Five more notches would go far beyond the hidden 300 units, so the result shows the
        // limit.
        MoveMouse(100, isDown: false, wheel: -5);
        Frame(60, 1 / 60f);
        Assert.Equal(300, Scrolled, tolerance: 0.001f);
    }

    [Fact]
    public void A_scroll_view_reports_its_new_position_when_other_code_moves_the_content()
    {
        _content.TweenAnchoredY(150, 0.2f).WithEase(Eases.Linear);
        // The tween reaches 75 and then 150, which gives 1 - 75 / 300 = 0.75 and 0.50. The third
        // frame moves nothing and reports nothing.
        Frame(3);
        Assert.Equal("0.75 0.50", TakeLog());
        _view.NormalisedPosition = new(0, 0.25f);
        Frame();
        Assert.Equal((225, "0.25"), (Scrolled, TakeLog()));
    }

    sealed class Rows : IListSource
    {
        public List<string> Names { get; set; } = [];

        public int RowCount => Names.Count;

        /// <summary>
        /// With a padding of 10 and a spacing of 10, row 0 starts at 10, row 1 at 10 + 90 + 10 =
        /// 110, and row n from there on at 60 + 50 * n.
        /// </summary>
        public float GetHeight(int row) => row == 0 ? 90 : 40;

        public ListCell GetCell(int row, RecyclingList list)
        {
            var cell = (NameCell)list.Take(NameCell.Template);
            // Set on each call, because a reused cell may still hold the list that Names had
            // before. RefreshCell also reads Row, so it must come after Take.
            cell.Names = Names;
            cell.RefreshCell();
            return cell;
        }
    }

    sealed class NameCell : ListCell
    {
        public static readonly Template Template = new(() => new SceneObject("", Rect.Top(40)) { new NameCell() });

        public List<string> Names { private get; set; } = [];

        public override void RefreshCell() => Object.Name = Names[Row];
    }

    [Fact]
    public void A_recycling_list_has_cells_only_for_the_visible_rows()
    {
        var rows = new Rows { Names = [.. Enumerable.Range(0, 1000).Select(i => "r" + i)] };
        var list = new RecyclingList { Scroll = _view, Source = rows, Spacing = 10, Padding = new(0, 10, 0, 10) };
        _view.Object.Add(list);

        // Lists the cells from top to bottom with the distance of their upper edge from the top of
        // the content, whatever the order of the children.
        string Cells() => string.Join(" ", Enumerable.Range(0, _content.ChildCount).Select(_content.Child)
            .OrderByDescending(cell => cell.Position.Y).Select(cell => $"{cell.Name}@{-cell.OffsetMax.Y}"));

        list.Reload();
        Assert.Equal("r0@10 r1@110 r2@160", Cells());
        Assert.Equal(20 + 90 + 999 * 50 - 200, list.ScrollSize);
        var first = _content.Child(0);

        list.ScrollPosition = 5000;
        // The view shows 5000 to 5200. Row 98 ends exactly at 5000 and still has a cell; row 103
        // would start at 5210.
        Assert.Equal("r98@4960 r99@5010 r100@5060 r101@5110 r102@5160", Cells());
        Assert.Equal(5000 / list.ScrollSize, list.NormalisedPosition, 4);
        Assert.True(first.ActiveInHierarchy);

        _content.AnchoredPosition += new Vector3(0, 70, 0); // moves the content as a drag does
        Frame();
        rows.Names[100] = "new";
        list.RefreshCells();
        Assert.Equal("new@5060 r101@5110 r102@5160 r103@5210 r104@5260", Cells());

        // One row needs 110 units and fits into the view, so the reload has to return from far
        // down to position 0.
        rows.Names = ["only"];
        list.Reload();
        Assert.Equal(("only@10", 0, 0), (Cells(), list.ScrollPosition, _content.AnchoredPosition.Y));
    }
}
