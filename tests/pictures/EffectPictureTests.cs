/*
 * Checks that animated effects really change the picture, by how much the alpha values differ
 * between two moments. Changes puts a sprite and one effect on a canvas, draws them twice and
 * returns one mean for each horizontal third. The tests only set bounds for these means, so they
 * don't depend on the exact shape of an animation.
 */
namespace Tests;

[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class EffectPictureTests : GameTest
{
    const int Size = 96;

    public EffectPictureTests() : base(GameStart.Assembly) => OnScreen.Require();

    /// <summary>
    /// Returns how much an effect changes a sprite within half a second: the mean difference of the alpha values in the upper, the middle
    /// and the lower third.
    /// </summary>
    double[] Changes(Sprite sprite, Component effect)
    {
        using var window = new GameWindow(Size, Size);
        var thing = new SceneObject("picture", Rect.Centre(Size, Size)) { new Image { Sprite = sprite }, effect };
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), thing });
        using var target = new RenderTarget(Size, Size);
        // Each Draw first plays ten frames of 0.05 seconds, so the first picture already shows the
        // effect after half a second and not its initial state.
        var (before, after) = (Draw(), Draw());
        // A third is 3072 of the 9216 pixels, which is exactly 32 rows, because Size is divisible
        // by 3.
        return [.. Enumerable.Range(0, 3).Select(third =>
            Enumerable.Range(third * before.Length / 3, before.Length / 3).Average(i => Math.Abs(before[i].A - after[i].A)))];

        Rgba[] Draw()
        {
            Frame(10, 0.05f);
            target.Draw(thing);
            return target.Read();
        }
    }

    [Fact]
    public void A_flame_moves_at_its_top_and_hardly_at_its_bottom()
    {
        double[] changes = Changes(Sprites.Flame, new FireSpriteSheet());
        Assert.InRange(changes[0], 5, 100);
        // The limit depends on the top: if that changes by 40, the bottom may change by 8 at most.
        Assert.InRange(changes[2], 0, changes[0] / 5);
    }

    [Fact]
    public void Animated_masks_and_rotating_clip_lines_and_scrolling_sprites_visibly_change_every_part_of_an_image()
    {
        foreach (var (sprite, effect) in new (Sprite, Component)[]
        {
            (Sprites.WhiteFill, new AlphaMaskBasic { Mask = FireSheet.Picture, OffsetYSpeed = 0.4f }),
            (Sprites.WhiteFill, new ClipRotation { RotationSpeed = 4, ClipY = 0.5f }),
            (Sprites.SkidMark, new InfiniteMove { OffsetXSpeed = 0.7f }),
        }) Assert.All(Changes(sprite, effect), change => Assert.InRange(change, 5, 255));
    }
}
