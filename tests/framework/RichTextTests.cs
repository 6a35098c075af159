namespace Tests;

public class RichTextTests
{
    [Fact]
    public void Tags_wrap_what_was_there_before_and_stay_as_they_were()
    {
        Assert.Equal("<color=#ff0000ff><b>a</b></color>", HT.Red(HT.Bold("a")));
        Assert.Equal("[Game] start <b>a</b><i>b</i>", Log.I("Game", "start") + HT.Bold("a") + HT.Italic("b"));
        Assert.Equal("[RichTextTests] ", Log.I(this));
        Assert.Equal("x[a] ", "x" + HT.Space(HT.BctSquare("a")));
        _ = RichText.BOLD / RichText.ITALIC + "left over";
        Assert.Equal("<b>a</b>", "a" / RichText.BOLD);
        Assert.Equal("<size=25>a<b>b</b></size>", RichText.Size().Add("a").Add(HT.Bold("b")));
        Assert.Equal("", RichText.EMPTY);
    }

    [Fact]
    public void A_type_is_named_as_it_is_written()
    {
        Assert.Equal("RichTextTests", typeof(RichTextTests).GetFriendlyName());
        Assert.Equal("Dictionary<String,List<Int32>>", typeof(Dictionary<string, List<int>>).GetFriendlyName());
    }
}
