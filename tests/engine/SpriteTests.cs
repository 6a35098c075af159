/*
 * Checks that sprites get their size and border from the atlas list, without a window and without
 * reading the image, and what happens if a name or an image file is bad.
 */
using System.Numerics;

namespace Tests;

public class SpriteTests : GameTest
{
    [Fact]
    public void Sprites_are_found_by_name_with_their_size_and_border_even_if_the_game_has_no_window()
    {
        var coin = Sprite.Of("icons/coin");
        Assert.Equal(new Vector2(96, 96), coin.Size);
        Assert.Equal(new Area(33, 41, 33, 45), Sprite.Of("buttons/button-yes").Border);
    }

    [Fact]
    public void An_unknown_sprite_name_gives_an_empty_sprite_and_is_reported_once()
    {
        Assert.Same(Sprite.Empty, Sprite.Of("icons/coinn"));
        // The second request must return the same empty sprite without another report.
        Assert.Same(Sprite.Empty, Sprite.Of("icons/coinn"));
        ExpectFault("icons/coinn");
    }

    [Fact]
    public async Task The_size_of_a_sprite_is_known_even_if_the_image_file_is_unreadable_but_loading_the_file_throws_an_exception()
    {
        Directory.CreateDirectory(Folder);
        File.Copy(Path.Combine(AppContext.BaseDirectory, "art", Atlas.List), Path.Combine(Folder, Atlas.List));
        // The list is genuine but the image is not, so creating the atlas and finding a sprite
        // succeed, and the fault appears only in Load.
        File.WriteAllText(Path.Combine(Folder, "loading-1.png"), "spoiled");
        var atlas = new Atlas(Folder);
        Assert.Equal(new Vector2(720, 1280), atlas.Find("title/splash")!.Size);
        var refusal = await Assert.ThrowsAsync<InvalidDataException>(atlas.Resources("loading").First().Load);
        Assert.Contains("loading-1.png", refusal.Message);
    }
}
