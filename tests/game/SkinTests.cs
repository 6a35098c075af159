using Engine;
using Game.Model.Wallet;
using Game.Visuals.Skins;

namespace Tests;

public class SkinTests : GameTest
{
    static readonly CurrencySkin Money = new()
    {
        SmallSprite = Sprite.Empty,
        NormalSprite = Sprite.Empty,
        LargeSprite = Sprite.Empty,
        HugeSprite = Sprite.Empty,
        OutlineSprite = Sprite.Empty,
        RewardSpriteMinor = Sprite.Empty,
        RewardSpriteMajor = Sprite.Empty,
        ParticleSprite = Sprite.Empty,
    };

    static GameModeSkin Skin(int units = 1, params (GameModeColorID ID, Color Color)[] colors)
    {
        var elements = new GameModeElements();
        foreach (var (id, color) in colors) elements.Add(id, color);
        return new GameModeSkin
        {
            EventGameModePrefix = "test",
            PrimaryCurrencySkin = Money,
            SoundModel = new(),
            Elements = elements,
            UnitSkins = [.. Enumerable.Range(1, units).Select(level => new CarSkinDefinition { Number = level, DisplayName = "" })],
        };
    }

    [Theory]
    [InlineData(-3, 1)]
    [InlineData(0, 1)]
    [InlineData(20, 20)]
    [InlineData(21, 1)]
    [InlineData(45, 5)]
    public void Levels_beyond_the_last_look_start_over(int level, int number) =>
        Assert.Equal(number, Skin(units: 20).GetUnitSkinByLevel(level).Number);

    [Fact]
    public void An_id_that_stands_twice_in_a_look_spoils_all_of_it()
    {
        var (sea, road) = (new GameModeColorID(), new GameModeColorID());
        Assert.True(Skin(1, (sea, Color.White), (road, Color.Black)).Elements.TryGet(road, out var color));
        Assert.Equal(Color.Black, color);
        Assert.False(Skin(1, (sea, Color.White), (road, Color.Black), (sea, Color.Black)).Elements.TryGet(road, out _));
    }
}
