/*
 * Checks that WebPage.CanOpen and WebPage.Open agree: an accepted address raises Opened once,
 * which adds one entry to Log, and a refused one raises nothing. The scheme is matched regardless
 * of case.
 */
namespace Tests;

public class WebPageTests : GameTest
{
    [Theory]
    [InlineData("https://example.org/cars?page=7", true)]
    [InlineData("HTTP://example.org", true)]
    [InlineData("", false)]
    [InlineData("example.org", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calculator:7", false)]
    [InlineData("javascript:alert(7)", false)]
    public void Only_http_and_https_addresses_are_opened_in_the_browser(string address, bool opens)
    {
        WebPage.Opened += Log.Add;
        WebPage.Open(address);
        Assert.Equal((opens, opens ? 1 : 0), (WebPage.CanOpen(address), Log.Count));
    }
}
