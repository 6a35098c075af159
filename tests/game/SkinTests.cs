using System.Numerics;

namespace Tests;

public class SkinTests : ModeTest
{
    static GameModeSkin Skin(int units = 1, GameModeElements? looks = null, GameModeFontPreset? font = null, Vector2 mid = default,
        MultiTemplatesDefinition? lands = null) =>
        Skins.Complete(new GameModeSkin
        {
            EventGameModePrefix = "test",
            MultiTemplatesDefinition = lands ?? Landscapes.All,
            PrimaryCurrencySkin = Currencies.Coins,
            Elements = looks ?? [],
            UnitCenterPivotOffset = mid,
            FontPreset = font,
            UnitSkins = [.. Enumerable.Range(1, units).Select(level => new CarSkinDefinition { Number = level, DisplayName = "" })],
        });

    static GameModeSkin Look(params (GameModeColorID ID, Color Color)[] colors)
    {
        var elements = new GameModeElements();
        foreach (var (id, color) in colors) elements.Add(id, color);
        return Skin(looks: elements);
    }

    [Theory]
    [InlineData(-3, 1)]
    [InlineData(0, 1)]
    [InlineData(20, 20)]
    [InlineData(21, 1)]
    [InlineData(45, 5)]
    public void Levels_beyond_the_last_look_start_over(int level, int number) =>
        Assert.Equal(number, Skin(units: 20).GetUnitSkinByLevel(level).Number);

    /// <summary>A new one needs no drawing: its look takes the picture from the parts.</summary>
    [Theory]
    [InlineData(typeof(TanksGameModeSkin))]
    [InlineData(typeof(SharksGameModeSkin))]
    [InlineData(typeof(AnimalsGameModeSkinNew))]
    public void A_unit_without_a_drawn_picture_gets_one_from_its_parts(Type kind)
    {
        var skin = Assets.All<AGameModeSkin>().First(kind.IsInstanceOfType);
        Assert.False(skin.IsRequiresPrerendering);
        var unit = skin.UnitSkins[1];
        unit.SpriteTop = Sprite.Empty;
        Assert.Equal(Sprite.Empty, unit.SpriteFront); // it has one for both
        Assert.True(skin.IsRequiresPrerendering);

        Singleton.GetInstance<UnitSpritePrerenderer>()!.Accept(skin);
        Assert.NotEqual(Sprite.Empty, unit.GetFrontSprite());
        Assert.Equal(unit.SpriteFront, unit.GetTopSprite());
    }

    [Fact]
    public void A_drawn_picture_stays_when_those_that_were_taken_go()
    {
        var (skin, taker) = (Assets.All<GameModeSkin>().First(), Singleton.GetInstance<UnitSpritePrerenderer>()!);
        var unit = skin.UnitSkins[0];
        unit.SpriteTop = Sprites.Refresh;
        taker.Accept(skin);
        Assert.NotEqual(Sprite.Empty, unit.GetFrontSprite());
        taker.UnloadAllExcept();
        Assert.Equal((Sprite.Empty, Sprites.Refresh), (unit.GetFrontSprite(), unit.GetTopSprite()));
    }

    [Fact]
    public void An_id_that_stands_twice_in_a_look_spoils_all_of_it()
    {
        var (sea, road) = (new GameModeColorID(), new GameModeColorID());
        Assert.True(Look((sea, Color.White), (road, Color.Black)).Elements.TryGet(road, out var color));
        Assert.Equal(Color.Black, color);
        Assert.False(Look((sea, Color.White), (road, Color.Black), (sea, Color.Black)).Elements.TryGet(road, out _));
    }

    /// <summary>What one lacks would keep the look of the mode before.</summary>
    [Fact]
    public void Every_skin_knows_every_id()
    {
        var ids = GlobalData.Get<GameModeSkinIDs>()!;
        GameModeSpriteID?[] pictures =
        [
            .. Assets.All<GameModeSpriteID>(), ids.SpeedUpIcon, .. ids.UpgradeSkins.Values,
            .. ids.BoxSkins.SelectMany(box => new[] { box.OpenSpriteID, box.ClosedSpriteID, box.CoverSpriteID }),
        ];
        foreach (var skin in Assets.All<AGameModeSkin>())
        {
            Assert.All(pictures, id => Assert.True(skin.Elements.TryGet(id, out _)));
            Assert.All(Assets.All<GameModeColorID>(), id => Assert.True(skin.Elements.TryGet(id, out _)));
        }
    }

    [Fact]
    public void A_look_takes_its_remote_landscapes_although_a_window_has_shown_it_before()
    {
        SetRemotely("backgrounds_config_v2", """ "{\"presets\": {\"test\": [{\"lvl\": 1, \"id\": \"desert\"}]}}" """);
        MultiTemplatesDefinition lands = new() { AvailablePresets = Landscapes.All.Value.AvailablePresets, DefaultConfig = [new(1, "island")] };
        Play(Skin());
        Assert.Equal("island", lands.GetPresetByUnitLevel(1)?.ID);
        Play(Skin(lands: lands));
        Assert.Equal("desert", lands.GetPresetByUnitLevel(1)?.ID);
    }

    [Theory]
    [InlineData(1280, 2569)]
    [InlineData(1480, 2969)]
    public void The_path_lies_on_the_road_in_a_screen_of_any_height(float height, float lap)
    {
        var screen = new SceneObject("screen", Rect.Centre(720, 1280));
        Scenes.Active.Add(screen);
        var spline = RoadTemplates.Road.Copy(screen).TrackSpline;
        Frame();
        screen.SizeDelta = new(720, height);
        Frame();
        Assert.Equal(lap, spline.Length, 1f);
        Assert.Equal((296, 26), (spline.At(0).Position.X, spline.At(0).Position.Y));
        float top = Enumerable.Range(0, 2500).Max(way => spline.At(way).Position.Y);
        Assert.Equal(height / 2 - 230, top, 0.1f); // the middle of the asphalt
    }

    [Fact]
    public void Things_take_the_colours_of_the_mode()
    {
        var (sea, road) = (new GameModeColorID(), new GameModeColorID());
        GameModeSkin day = Look((sea, Color.White), (road, Color.White)), night = Look((sea, Color.Black)), dawn = Look((sea, Color.Clear));
        Image water = Thing(sea), street = Thing(road), boat = Thing(sea);

        Play(day);
        Play(night);
        Assert.Equal((Color.Black, Color.White), (water.Color, street.Color)); // that look has no colour for roads
        boat.Get<GameModeColorSwitcher>()!.Enabled = false;
        water.Object.Active = false;
        Play(dawn);
        Assert.Equal((Color.Black, Color.Black), (water.Color, boat.Color));
        water.Object.Active = true;
        Assert.Equal(Color.Clear, water.Color);

        Image Thing(GameModeColorID id)
        {
            var image = new Image { Color = Color.FromRgb(0xFF0000) };
            Screen.Add(new SceneObject("thing") { image, new GameModeColorSwitcher { ColorID = id } });
            return image;
        }
    }

    [Fact]
    public void Things_stand_where_the_mode_has_its_place_for_them()
    {
        var id = new GameModeUiRectID();
        var sign = new SceneObject("sign", Rect.Centre(10, 10)) { new GameModeUiRectSwitcher { UiRectID = id } };
        Screen.Add(sign);
        var rect = Rect.Centre(40, 20, 100, 50);
        Play(Skin(looks: new() { { id, new(rect) { Scale = new(2) } } }));
        Assert.Equal((rect, new(2)), (sign.Rect, sign.LocalScale));
        Play(Skin());
        Assert.Equal(rect, sign.Rect);
    }

    [Fact]
    public void Texts_take_the_letters_of_the_mode()
    {
        Screen.Add(new GameModeFontSwitcher { DefaultFonts = [new() { MainFontAsset = FontFace.Heavy }] });
        var carved = new TextEffect { Drop = 0.1f };
        GameModeFontPreset soft = new() { MainFontAsset = FontFace.Medium, FontMaterialOutline = TextEffect.Glow };
        Label title = Text(FontFace.Heavy, TextEffect.Outline), sign = Text(FontFace.Heavy, carved);
        var sentence = Text(FontFace.Medium, TextEffect.Outline);

        Play(Skin(font: soft));
        var late = Text(FontFace.Heavy, TextEffect.Plain);
        Assert.Equal([(FontFace.Medium, TextEffect.Glow), (FontFace.Medium, TextEffect.Plain)], new[] { title, late }.Select(Letters));
        Assert.Equal([(FontFace.Medium, TextEffect.Outline), (FontFace.Heavy, carved)], new[] { sentence, sign }.Select(Letters));
        Play(Skin());
        Assert.Equal([(FontFace.Heavy, TextEffect.Outline), (FontFace.Heavy, TextEffect.Plain)], new[] { title, late }.Select(Letters));

        static (FontFace, TextEffect) Letters(Label text) => (text.Font, text.Effect);

        Label Text(FontFace font, TextEffect effect)
        {
            var text = new Label { Font = font, Effect = effect };
            Screen.Add(new SceneObject("text") { text });
            return text;
        }
    }

    [Fact]
    public void A_button_tells_by_its_picture_whether_it_is_on()
    {
        GameModeSpriteID on = new(), off = new();
        Play(Skin(looks: new() { { on, Sprites.Hand }, { off, Sprites.HandPress } }));
        Image icon = new();
        GameModeSpriteSwitcher switcher = new();
        Button button = new();
        ToggleGameModeSpriteIDButton toggle = new() { OnSprite = on, OffSprite = off, Button = button, Target = switcher };
        SceneObject face = new("icon") { icon, switcher };
        Screen.Add(new SceneObject("button", Rect.Centre(100, 100)) { new PointerArea(), button, toggle, face });
        List<(bool, Sprite?)> told = [];
        toggle.OnStatusChanged.AddListener(status => told.Add((status, icon.Sprite)));
        Tap(button);
        Tap(button);
        Assert.Equal([(true, Sprites.Hand), (false, Sprites.HandPress)], told);
        new GameModeSpriteSwitcherSpriteIDPreset(switcher, on).Apply();
        Assert.Equal(Sprites.Hand, icon.Sprite);
    }

    [Fact]
    public void A_picture_of_a_unit_turns_round_the_middle_of_the_unit()
    {
        var image = new SceneObject("unit", Rect.Fill()).Add(new Image());
        var frame = new SceneObject("frame", Rect.Centre(100, 100, 30, 0)) { image };
        Skin(mid: new(0, -0.1f)).ApplyUnitCenterPivotOffset(image);
        Assert.Equal((new(0.5f, 0.4f), new(30, 0)), (frame.Pivot, frame.Rect.Position));
        Assert.Equal(new(0.5f), image.Object.Pivot);
    }

    [Fact]
    public void A_template_that_comes_back_shows_the_same_copy()
    {
        Template a = new(() => new("a")), b = new(() => new("b"));
        var switcher = Screen.Add(new TemplateSwitcher());
        var first = switcher.SetCurrentInstance(a)!;
        var second = switcher.SetCurrentInstance(b)!;
        Assert.Equal((false, true), (first.Active, second.Active));
        Assert.Same(first, switcher.SetCurrentInstance(a));
        Assert.Null(switcher.SetCurrentInstance(null));
        Assert.Equal((false, false), (first.Active, second.Active));

        var guest = new SceneObject("guest");
        Screen.Add(guest);
        switcher.CurrentInstance = guest;
        switcher.SetCurrentInstance(b);
        Assert.Equal((false, true), (guest.Active, second.Active));
        switcher.CurrentInstance = guest;
        Assert.Equal((true, false), (guest.Active, second.Active));
        switcher.SetCurrentInstance(a);
        Assert.Same(guest, switcher.SetCurrentInstance(b));

        first.Destroy();
        Assert.NotSame(first, switcher.SetCurrentInstance(a));
    }
}
