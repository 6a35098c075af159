/*
 * Tests how rows, columns and size fitters compute the position and size of objects. Each test
 * builds a small hierarchy in the active scene, lets Frame or Layout.Rebuild arrange it and
 * compares the result with calculated numbers. Vertical starts are read as -OffsetMax.Y, the
 * distance from the top of the parent, because y grows upwards. Some tests then change a size, a
 * text or an object and run the layout again, to check what a change affects.
 */
using System.Globalization;
using System.Numerics;

namespace Tests;

public class LayoutTests : GameTest
{
    /// <summary>
    /// Uses the number for both width and height, so that the same data can test rows and columns.
    /// </summary>
    static Vector2 ToVector(string number) => new(float.Parse(number, CultureInfo.InvariantCulture));

    /// <param name="children">The minimum/preferred/flexible size of each child.</param>
    /// <param name="results">The start+size of each child along the row or column.</param>
    [Theory]
    [InlineData("less room than they need", 80, "40/60/0 40/60/0", "10+40 55+40")]
    [InlineData("half way to the preferred sizes", 115, "40/60/0 40/60/0", "10+50 65+50")]
    [InlineData("room left over", 185, "40/60/0 40/60/0", "35+60 100+60")]
    [InlineData("one takes all that is left", 185, "40/60/0 40/60/1", "10+60 75+110")]
    [InlineData("shares of what is left", 185, "0/60/1 0/60/3", "10+72.5 87.5+97.5")]
    [InlineData("nobody there", 185, "", "")]
    public void A_layout_row_or_column_divides_its_space_according_to_the_sizes_that_its_children_request(
        string name, float room, string children, string results)
    {
        // The reversed column gets its children in reverse order, and its results are reversed
        // again below, so the same expected string applies to all three groups.
        var groups = new LayoutGroup[] { new Row(), new Column(), new Column { IsReversed = true } };
        foreach (var group in groups)
        {
            (group.Padding, group.Spacing, group.ChildAlignment) = (new(10, 10, 0, 0), 5, Anchor.Centre);
            group.ChildForceExpandWidth = group.ChildForceExpandHeight = false;
            bool isRow = group is Row;
            var sceneObject = new SceneObject(name, isRow ? Rect.Centre(room, 50) : Rect.Centre(50, room)) { group };
            // An empty string must give no children instead of one with an empty name, which could
            // not be parsed.
            var sizes = children.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            foreach (string child in group.IsReversed ? sizes.Reverse() : sizes)
            {
                var size = child.Split('/');
                var element = new LayoutElement { MinSize = ToVector(size[0]), PreferredSize = ToVector(size[1]), FlexibleSize = ToVector(size[2]) };
                sceneObject.Add(new SceneObject(child, Rect.Fill()) { element });
            }
            Scenes.Active.Add(sceneObject);
            Frame();

            var found = Enumerable.Range(0, sceneObject.ChildCount).Select(sceneObject.Child).Select(child => isRow
                ? FormattableString.Invariant($"{child.OffsetMin.X}+{child.Size.X}")
                : FormattableString.Invariant($"{-child.OffsetMax.Y}+{child.Size.Y}"));
            Assert.Equal(results, string.Join(" ", group.IsReversed ? found.Reverse() : found));
        }
    }

    /// <summary>
    /// The padding leaves 130 - 15 - 15 = 100 inside the row. A child of 30 starts at 15 + (100 -
    /// 30) / 2 = 50. A minimum of 120 exceeds the space by 20, which centring distributes to both
    /// sides, so the child starts at 15 - 10 = 5.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 30, 50, 30)] // the child has its preferred height, 30, and starts at 50, which centres it in the row
    [InlineData(true, 0, 30, 15, 100)] // the child fills the height inside the padding
    [InlineData(true, 120, 30, 5, 120)] // the child has its minimum height, although there is less space
    public void A_child_of_a_row_has_its_preferred_height_or_the_full_height_if_the_row_expands_children_but_at_least_its_minimum(
        bool expands, float min, float preferred, float start, float size)
    {
        var child = new SceneObject("child") { new LayoutElement { MinSize = new(min), PreferredSize = new(preferred) } };
        Scenes.Active.Add(new SceneObject("row", Rect.Centre(300, 130))
        {
            child, new Row { Padding = new(0, 15, 0, 15), ChildAlignment = Anchor.Centre, ChildForceExpandHeight = expands },
        });
        Frame();
        Assert.Equal((start, size), (-child.OffsetMax.Y, child.Size.Y));
    }

    [Fact]
    public void When_a_child_of_a_nested_layout_column_grows_both_columns_grow_and_later_objects_move_down()
    {
        var element = new LayoutElement { PreferredSize = new(100, 20) };
        var last = new SceneObject("last", Rect.Centre(10, 30));
        var inner = new SceneObject("inner") { new Column { Spacing = 4 }, new SizeFitter() };
        inner.Add(new SceneObject("a") { element });
        inner.Add(new SceneObject("b") { new LayoutElement { PreferredSize = new(50, 10) } });
        var outer = Scenes.Active.Add(new SceneObject("outer", Rect.Centre(0, 0))
        {
            new Column { ChildControlWidth = false, ChildControlHeight = false, ChildForceExpandHeight = false },
            new SizeFitter(), inner, last,
        });
        Frame();
        // The inner height is 20 + 4 + 10 = 34, and the last object adds 30 to the outer one. The
        // width is that of the widest child.
        Assert.Equal(new Vector2(100, 34), inner.Size);
        Assert.Equal(new Vector2(100, 64), outer.Size);

        element.PreferredSize = new(120, 40);
        last.AnchoredPosition += new Vector3(7, 0, 0); // the next change of the layout moves the object back
        // Arranges the objects at once, without a frame. The inner height becomes 40 + 4 + 10 =
        // 54, which is where the last object now starts.
        Layout.Rebuild(outer);
        Assert.Equal((new Vector2(120, 84), -54), (outer.Size, last.OffsetMax.Y));
        Assert.Equal(0, last.OffsetMin.X);

        last.AnchoredPosition += new Vector3(7, 0, 0);
        Frame();
        // Moving a child does not count as a change of the layout, so the shift of 7 survives the
        // frame.
        Assert.Equal(7, last.OffsetMin.X);
        last.Active = false;
        Frame();
        // An inactive child takes no space, so only the inner height of 54 is left.
        Assert.Equal(54, outer.Size.Y);
    }

    [Fact]
    public void The_height_of_a_wrapped_text_grows_when_the_text_gets_longer_or_its_container_narrower()
    {
        var label = new Label { Text = "Two equal cars make", Size = 20, Wraps = true };
        var bubble = Scenes.Active.Add(new SceneObject("bubble", Rect.Centre(1000, 0))
        {
            new Column(), new SizeFitter { FitsWidth = false }, new SceneObject("text") { label },
        });
        Frame();
        // The height of one line serves as the unit, so the test does not depend on the line
        // height of the font.
        float line = bubble.Size.Y;
        bubble.SizeDelta = new(120, 0);
        Frame();
        Assert.Equal(line * 2, bubble.Size.Y);
        label.Text += " a better one.";
        Frame();
        Assert.Equal(line * 3, bubble.Size.Y);
        bubble.SizeDelta = new(1000, 0);
        Frame();
        Assert.Equal(line, bubble.Size.Y);
    }
}
