namespace Tests;

public class TankTests : ModeTest
{
    static TankSkinDefinition Gumball => (TankSkinDefinition)Battlefield.Look.Value.UnitSkins[7];

    /// <summary>Hidden for a while, as behind another screen.</summary>
    [Fact]
    public void What_blows_bubbles_goes_on_when_it_comes_back_and_stops_with_its_tank()
    {
        var tank = Gumball.ChassisTemplate.Copy(Screen);
        tank.ApplySkin(Gumball, isFiring: true);
        Frame();
        Assert.True(IsBlowing());
        tank.Object.Active = false;
        tank.Object.Active = true;
        Frame();
        Assert.True(IsBlowing());
        tank.ApplySkin(Gumball, isFiring: false);
        Frame();
        Assert.False(IsBlowing());

        static bool IsBlowing() => SceneObject.All<FullAutoWeaponView>().Single().WeaponAnimator.Is(FullAutoWeaponView.IsFiring);
    }

    [Fact]
    public void A_part_takes_the_colour_of_the_hull_unless_it_uses_its_own()
    {
        UnitMaterial red = new(Color.Of(0xFF0000)), blue = new(Color.Of(0x0000FF));
        var images = new Image[4];
        var view = new SceneObject("tower", Rect.Fill()).Add(new TankTowerView
        {
            ColorableParts = [.. "abcd".Select((name, i) => new ColorablePart($"{name}", [images[i] = new SceneObject("part", Rect.Fill()).Add(new Image())]))],
        });
        Scenes.Active.Add(view.Object);
        var colors = new MultiColorablePartsSkin(red, null, new(red, UseMaterial: false), red, red);
        colors.UpdateList(view);
        Assert.Equal("a b c d", string.Join(' ', colors.ColorList.Select(color => color.GetPartName())));
        view.ApplySkin(colors, blue, view.Object.Add(new PaintAnim { PaintMap = Sprite.White }));
        Assert.Equal([red.Color, blue.Color, blue.Color, red.Color], images.Select(image => image.Color));
    }
}
