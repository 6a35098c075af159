namespace Tests;

[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class EffectPictureTests : GameTest
{
    const int Size = 96;

    public EffectPictureTests() : base(GameStart.Assembly) => OnScreen.Require();

    /// <summary>How much half a second changes each third, from the top: the mean of its alphas.</summary>
    double[] Changes(Sprite sprite, Component effect)
    {
        using var window = new GameWindow(Size, Size);
        var thing = new SceneObject("picture", Rect.Centre(Size, Size)) { new Image { Sprite = sprite }, effect };
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), thing });
        using var target = new RenderTarget(Size, Size);
        var (before, after) = (Draw(), Draw());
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
    public void A_flame_licks_at_its_tip_and_hardly_moves_at_its_foot()
    {
        double[] changes = Changes(Sprites.Flame, new FireSpriteSheet());
        Assert.InRange(changes[0], 5, 100);
        Assert.InRange(changes[2], 0, changes[0] / 5);
    }

    [Fact]
    public void Masks_lines_and_endless_pictures_change_all_of_an_image()
    {
        foreach (var (sprite, effect) in new (Sprite, Component)[]
        {
            (Sprites.WhiteFill, new AlphaMaskBasic { Mask = FireSheet.Picture, OffsetYSpeed = 0.4f }),
            (Sprites.WhiteFill, new ClipRotation { RotationSpeed = 4, ClipY = 0.5f }),
            (Sprites.SkidMark, new InfiniteMove { OffsetXSpeed = 0.7f }),
        }) Assert.All(Changes(sprite, effect), change => Assert.InRange(change, 5, 255));
    }
}
