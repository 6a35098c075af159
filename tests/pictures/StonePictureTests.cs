/*
 * Checks diamonds drawn as 3D models: at rest they must resemble their flat sprite, while turning
 * they must not, and at half opacity they must let half of the background through. Each test has a
 * local Draw function that lets the game advance before it takes a picture, so the order of the
 * calls decides which moment is seen.
 */
namespace Tests;

[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class StonePictureTests : GameTest
{
    const int Size = 140;

    public StonePictureTests() : base(GameStart.Assembly) => OnScreen.Require();

    [Fact]
    public void Three_dimensional_diamonds_look_like_their_sprite_except_while_they_turn()
    {
        using var window = new GameWindow(Size, Size);
        using var target = new RenderTarget(Size, Size);
        var solid = Solids.Diamonds(Rect.Centre(Size, Size), out var stones);
        solid.Object.Add(new TurningStones { Stones = stones });
        var drawn = Ui.Decoration("drawn", Rect.Centre(Size, Size), Sprites.DiamondsFew);
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), solid.Object, drawn.Object });
        // The three calls follow each other in game time: the second picture falls into a turn,
        // and the third comes after it.
        Bitmap rest = Draw(), turning = Draw(), restingAgain = Draw();
        Assert.InRange(Likeness.Compare(rest, Draw(drawn)).Difference, 0, 60); // a high limit, because the sprite has sparkles, but the 3D models do not
        // Only the lower bound matters, because 255 is the end of the scale.
        Assert.InRange(Likeness.Compare(rest, turning).Difference, 20, 255);
        // The match must be exact, so a turn has to end precisely where it began.
        Assert.Equal(rest.Pixels, restingAgain.Pixels);

        Bitmap Draw(Graphic? thing = null)
        {
            Frame(20);
            // Draws just the given object, so the models and the sprite don't cover each other
            // although they share a canvas.
            target.Draw((thing ?? solid).Object);
            return target.ToReadable();
        }
    }

    [Fact]
    public void Half_transparent_diamonds_are_an_even_mixture_with_their_background()
    {
        using var window = new GameWindow(360, 640);
        var group = new CanvasGroup();
        Scenes.Active.Add(new SceneObject("canvas")
        {
            new Canvas(),
            Ui.Decoration("card", Rect.Centre(400, 400), Sprites.OfferCard),
            new SceneObject("group", Rect.Centre(Size, Size)) { group, Solids.Diamonds(Rect.Fill() with { Size = new(2 * Size) }, out _).Object },
        });
        byte[] without = Draw(0), half = Draw(0.5f), whole = Draw(1);
        // With 100 without the diamonds and 201 with them, the middle is 301 / 2 = 150, and 148 to
        // 153 is allowed. The upper margin is larger because the division rounds down.
        Assert.All(Enumerable.Range(0, half.Length), i => Assert.InRange(half[i], (without[i] + whole[i]) / 2 - 2, (without[i] + whole[i]) / 2 + 3));

        byte[] Draw(float alpha)
        {
            group.Alpha = alpha;
            Frame();
            return window.Draw(Run).Pixels;
        }
    }
}
