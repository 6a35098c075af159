/*
 * Checks the text system from tags to layout: widths and kerning, runs of coloured or bold letters
 * and sprites, wrapping, shrinking and cutting off, and the memory used when a label changes. Show
 * puts a label into the active scene, while the tests of tags and layout use TaggedText and
 * TextLayout directly. With TextLayout, Fit chooses size and lines before Place sets the
 * positions.
 */
using System.Text;

namespace Tests;

public class TextTests : GameTest
{
    /// <summary>
    /// A width or height of 0 sets no limit. The letter size of 100 keeps expected widths simple: a
    /// digit is 57 wide.
    /// </summary>
    static Label Show(string text, float width = 0, float height = 0, bool wraps = false)
    {
        var label = new Label { Text = text, Size = 100, Wraps = wraps };
        Scenes.Active.Add(new SceneObject("text", Rect.Centre(width, height)) { label });
        return label;
    }

    static float WidthOf(string text) => Show(text).PreferredSize.X;

    [Fact]
    public void Letters_of_different_colours_are_kerned_and_all_digits_are_equally_wide()
    {
        // Kerning has to save at least 3 units compared with the two separate letters.
        Assert.InRange(WidthOf("AV"), 10, WidthOf("A") + WidthOf("V") - 3);
        Assert.Equal(WidthOf("AV"), WidthOf("<color=#FF0000>A</color>V"), 2);
        Assert.Equal(4 * 57, WidthOf("1111"), 2);
        Assert.Equal(4 * 57, WidthOf("8058"), 2);
    }

    /// <summary>
    /// In the expected results '|' separates runs, '*' marks a bold run and braces show a change of
    /// colour as red, green, blue and opacity, with {} for no colour of its own. Colours alone do
    /// not begin a new run, and the end of an inner colour brings back the outer one.
    /// </summary>
    [Theory]
    [InlineData("a<b>b</b>c", "a|*b|c")]
    [InlineData("a<color=#FF0000>b<color=#00FF0080>c</color>d</color>e", "a{FF0000FF}b{00FF0080}c{FF0000FF}d{}e")]
    [InlineData("2 < 3<i>!</i>", "2 < 3<i>!</i>")]
    [InlineData("+5 <sprite name=\"icons/coin\">", "+5 |coin")]
    [InlineData("<sprite name=\"icons/coin\" color=#0000FF>", "coin{0000FFFF}")]
    [InlineData("<sprite name=\"icons/coinn\"><color=red>", "<sprite name=\"icons/coinn\"><color=red>")]
    public void Text_tags_for_colours_and_sprites_and_bold_letters_are_applied_and_unknown_tags_are_shown_as_plain_text(string text, string expected)
    {
        var rich = new TaggedText();
        rich.Read(text, literal: false);
        var result = new StringBuilder();
        Color? last = null;
        foreach (var run in rich.Runs)
        {
            if (result.Length > 0) result.Append('|');
            if (run.Bold) result.Append('*');
            if (run.Sprite != null) result.Append(run.Sprite == Sprite.Of("icons/coin") ? "coin" : "?").Append(run.Tint is { } tint ? Name(tint) : "");
            for (int i = run.First; i < run.End; i++)
            {
                // Writes a colour only where it differs from that of the character before, so text
                // without colours gets no braces.
                if (rich.ColorAt(i) != last) result.Append(Name(last = rich.ColorAt(i)));
                result.Append(rich.Characters[i]);
            }
        }
        Assert.Equal(expected, result.ToString());

        static string Name(Color? color) => color is { } c ? $"{{{Convert.ToHexString([Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A)])}}}" : "{}";
        // Rounds, because a fraction such as 128 / 255 may come out just below 128 when multiplied
        // again, and the cast would cut it to 127.
        static byte Byte(float fraction) => (byte)MathF.Round(fraction * 255);
    }

    [Fact]
    public void Rich_text_tags_in_a_literal_text_are_shown_instead_of_applied()
    {
        var label = Show("<b>Tom</b>");
        float plain = label.PreferredSize.X;
        // The width has already been measured once, so the switch must also discard that result.
        label.IsLiteral = true;
        Assert.True(label.PreferredSize.X > plain * 2);
    }

    [Fact]
    public void A_character_that_the_font_lacks_takes_space_and_is_reported_once()
    {
        Assert.True(FontFace.Heavy.Has("Ąžuolų ✓"));
        Assert.False(FontFace.Heavy.Has("Tom 猫"));
        // Two missing characters together have to add more than 50 units, yet one report is
        // expected.
        Assert.True(WidthOf("Tom猫猫") > WidthOf("Tom") + 50);
        ExpectFault("\"猫\" (U+732B)");
    }

    [Theory]
    [InlineData("Two equal cars make a better one.", 600, 0, true, 3, 100)] // three lines, because the area is only 600 wide
    [InlineData("Two equal cars make a better one.", 600, 250, true, 3, 75)] // smaller letters, so that the lines fit the height of 250
    [InlineData("Wide\nword", 0, 0, false, 2, 100)]
    [InlineData("8888", 171, 0, false, 1, 75)]
    [InlineData("8888", 50, 0, false, 1, 60)]
    [InlineData("8888", 50, 0, true, 1, 60)]
    public void A_text_wraps_at_spaces_and_shrinks_when_it_is_too_long(string text, float width, float height, bool wraps, int lines, float size)
    {
        var layout = TextLayout.Of(text, literal: false, FontFace.Heavy);
        layout.Fit(100, new(width, height), wraps);
        Assert.Equal(size, layout.Size, 0.1f);
        layout.Place(new Area(0, 0, width, height), Anchor.Centre);
        // Counts the lines by the different heights of the visible characters; spaces and line
        // breaks are left out.
        Assert.Equal(lines, layout.Items.ToArray().Where(item => item.Character > ' ').Select(item => item.Pen.Y).Distinct().Count());
    }

    /// <summary>
    /// The space before the ellipsis is dropped, and the ellipsis remains even where nothing else
    /// fits.
    /// </summary>
    [Theory]
    [InlineData("Reach the fifth shark", 500, "Reach the fifth…")]
    [InlineData("Reach the fifth shark", 2000, "Reach the fifth shark")]
    [InlineData("Shark", 20, "…")]
    public void A_literal_text_that_is_too_wide_is_cut_off_with_an_ellipsis(string text, float room, string shown)
    {
        var layout = TextLayout.Of(text, literal: true, FontFace.Heavy);
        layout.Fit(100, new(room, 0), wraps: false);
        Assert.Equal(shown, string.Concat(layout.Items.ToArray().Select(item => item.Character)));
    }

    [Fact]
    public void A_label_with_a_changing_number_allocates_no_memory()
    {
        var label = Show("");
        // The texts are created beforehand, so that their own memory is not counted.
        string[] numbers = [.. Enumerable.Range(0, 200).Select(i => $"<sprite name=\"icons/coin\"> <color=#FFE36B>{i * 7919}</color>/s")];
        // The first run fills caches and shows that letters are really drawn; an empty mesh would
        // pass the next check for no reason.
        Assert.NotEqual(0, Run());
        Assert.Equal(0, Garbage.Of(3, _ => Run()));

        int Run()
        {
            int corners = 0;
            foreach (string number in numbers)
            {
                label.Text = number;
                // Reading the mesh makes the label build it for each number, so the measurement
                // covers layout and mesh.
                corners += label.Mesh.Vertices.Length;
            }
            return corners;
        }
    }
}
