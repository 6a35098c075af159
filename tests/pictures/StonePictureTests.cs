using System.Runtime.InteropServices;
using Content;
using Content.Looks;
using Engine;
using Game.Shop.Diamonds;

namespace Tests;

[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class StonePictureTests : GameTest
{
    const int Size = 140;

    public StonePictureTests() : base(GameStart.Assembly) => OnScreen.Require();

    [Fact]
    public void Solid_stones_pass_for_the_drawn_ones_until_they_turn()
    {
        using var window = new GameWindow(Size, Size);
        using var target = new RenderTarget(Size, Size);
        var solid = Solids.Diamonds(Rect.Centre(Size, Size), out var stones);
        solid.Object.Add(new TurningStones { Stones = stones });
        var drawn = Ui.Still("drawn", Rect.Centre(Size, Size), Sprites.DiamondsFew);
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), solid.Object, drawn.Object });
        Picture rest = Draw(), turning = Draw(), restingAgain = Draw();
        Assert.InRange(Likeness.Worst(rest, Draw(drawn)).Difference, 0, 60); // the drawn ones sparkle
        Assert.InRange(Likeness.Worst(rest, turning).Difference, 20, 255);
        Assert.Equal(rest.Pixels, restingAgain.Pixels);

        Picture Draw(Graphic? thing = null)
        {
            Frame(20);
            target.Draw((thing ?? solid).Object);
            return new(Size, Size, MemoryMarshal.AsBytes(target.Read().AsSpan()).ToArray());
        }
    }
}
