/*
 * Checks that rich text tags produce the right markup when nested or combined with plain text, and
 * that type names are written in a readable form.
 */
namespace Tests;

public class RichTextTests
{
    [Fact]
    public void Rich_text_tags_can_be_nested_and_using_a_predefined_tag_does_not_change_the_result_of_later_uses_of_that_tag()
    {
        Assert.Equal("<color=#ff0000ff><b>a</b></color>", HT.Red(HT.Bold("a")));
        Assert.Equal("[Game] start <b>a</b><i>b</i>", Log.I("Game", "start") + HT.Bold("a") + HT.Italic("b"));
        Assert.Equal("[RichTextTests] ", Log.I(this));
        Assert.Equal("x[a] ", "x" + HT.Space(HT.BctSquare("a")));
        // The result is dropped on purpose. If the operators stored text in the shared BOLD tag,
        // "left over" would turn up in the next line.
        _ = RichText.BOLD / RichText.ITALIC + "left over";
        Assert.Equal("<b>a</b>", "a" / RichText.BOLD);
        Assert.Equal("<size=25>a<b>b</b></size>", RichText.Size().Add("a").Add(HT.Bold("b")));
        Assert.Equal("", RichText.EMPTY);
    }

    [Fact]
    public void The_friendly_name_of_a_type_includes_its_type_arguments()
    {
        Assert.Equal("RichTextTests", typeof(RichTextTests).GetFriendlyName());
        Assert.Equal("Dictionary<String,List<Int32>>", typeof(Dictionary<string, List<int>>).GetFriendlyName());
    }
}
