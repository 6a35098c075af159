using System.Numerics;

namespace Tests;

public class SpriteTests : GameTest
{
    [Fact]
    public void Pictures_are_found_by_name_and_know_their_size_without_a_window()
    {
        var coin = Sprite.Of("icons/coin");
        Assert.Equal(new Vector2(96, 96), coin.Size);
        Assert.Equal(new Area(33, 41, 33, 45), Sprite.Of("buttons/button-yes").Border);
    }

    [Fact]
    public void A_name_without_a_picture_is_one_error_and_an_empty_picture()
    {
        Assert.Same(Sprite.Empty, Sprite.Of("icons/coinn"));
        Assert.Same(Sprite.Empty, Sprite.Of("icons/coinn"));
        ExpectFault("icons/coinn");
    }

    [Fact]
    public async Task A_page_that_cannot_be_read_is_known_by_its_list_and_refuses_whoever_needs_it()
    {
        Directory.CreateDirectory(Folder);
        File.Copy(Path.Combine(AppContext.BaseDirectory, "art", Atlas.List), Path.Combine(Folder, Atlas.List));
        File.WriteAllText(Path.Combine(Folder, "loading-1.png"), "spoiled");
        var atlas = new Atlas(Folder);
        Assert.Equal(new Vector2(720, 1280), atlas.Find("title/splash")!.Size);
        var refusal = await Assert.ThrowsAsync<InvalidDataException>(atlas.Resources("loading").First().Load);
        Assert.Contains("loading-1.png", refusal.Message);
    }
}
