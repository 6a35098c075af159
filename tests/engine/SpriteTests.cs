using System.Numerics;
using Engine;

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
}
