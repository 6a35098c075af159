/*
 * Checks what the skin of a game mode changes: unit sprites, colours, fonts, icons, landscapes,
 * rectangles and the road. The tests of switching build small skins with Skin or SkinWithColors,
 * add objects with switcher components to Screen, call Play to start a mode with a skin, and then
 * read the objects. The order of the Play calls matters, because an object can keep its look from
 * the previous mode if the new skin has no entry for its id.
 */
using System.Numerics;

namespace Tests;

public class SkinTests : ModeTest
{
    /// <summary>
    /// Builds a skin with unit levels 1 to units. Parts that are not passed stay empty or null,
    /// apart from the landscapes, which default to the shared ones, so a test can see how a missing
    /// part is handled.
    /// </summary>
    static GameModeSkin Skin(int units = 1, GameModeElements? elements = null, GameModeFontPreset? font = null, Vector2 pivotOffset = default,
        MultiTemplatesDefinition? landscapes = null, CurrencySkin? rare = null, CurrencySkin? experience = null) =>
        Skins.Complete(new GameModeSkin
        {
            EventGameModePrefix = "test",
            MultiTemplatesDefinition = landscapes ?? Landscapes.All,
            PrimaryCurrencySkin = Currencies.Coins,
            RareCurrencySkin = rare,
            XPCurrencySkin = experience,
            Elements = elements ?? [],
            UnitCenterPivotOffset = pivotOffset,
            FontPreset = font,
            UnitSkins = [.. Enumerable.Range(1, units).Select(level => new CarSkinDefinition { Number = level, DisplayName = "" })],
        });

    static GameModeSkin SkinWithColors(params (GameModeColorID ID, Color Color)[] colors)
    {
        var elements = new GameModeElements();
        foreach (var (id, color) in colors) elements.Add(id, color);
        return Skin(elements: elements);
    }

    /// <summary>
    /// Levels above the last skin wrap around: with 20 skins, level 45 gives (45 - 1) % 20 + 1 = 5.
    /// Levels below 1 do not wrap but use skin 1; wrapping would give 17 for -3.
    /// </summary>
    [Theory]
    [InlineData(-3, 1)]
    [InlineData(0, 1)]
    [InlineData(20, 20)]
    [InlineData(21, 1)]
    [InlineData(45, 5)]
    public void Unit_levels_for_which_there_is_no_unit_skin_start_again_with_the_skin_of_the_first_level(int level, int number) =>
        Assert.Equal(number, Skin(units: 20).GetUnitSkinByLevel(level).Number);

    /// <summary>New tanks, sharks and animals can be added to the game without drawing a sprite for each.</summary>
    [Theory]
    [InlineData(typeof(TanksGameModeSkin))]
    [InlineData(typeof(SharksGameModeSkin))]
    [InlineData(typeof(AnimalsGameModeSkinNew))]
    public void A_unit_without_a_sprite_gets_one_that_is_rendered_from_its_parts(Type kind)
    {
        var skin = Assets.All<AGameModeSkin>().First(kind.IsInstanceOfType);
        Assert.False(skin.IsRequiresPrerendering);
        var unit = skin.UnitSkins[1];
        unit.SpriteTop = Sprite.Empty;
        Assert.Equal(Sprite.Empty, unit.SpriteFront); // emptying SpriteTop has also emptied SpriteFront, because these units use one sprite for both
        Assert.True(skin.IsRequiresPrerendering);

        Singleton.GetInstance<UnitSpritePrerenderer>()!.Accept(skin);
        Assert.NotEqual(Sprite.Empty, unit.GetFrontSprite());
        Assert.Equal(unit.SpriteFront, unit.GetTopSprite());
    }

    [Fact]
    public void Unloading_the_sprites_rendered_from_unit_parts_keeps_the_unit_sprites_that_come_from_image_files()
    {
        var (skin, prerenderer) = (Assets.All<GameModeSkin>().First(), Singleton.GetInstance<UnitSpritePrerenderer>()!);
        var unit = skin.UnitSkins[0];
        // Only the top view gets a sprite from an image file, so the front view is the one that
        // has to be rendered and later unloaded.
        unit.SpriteTop = Sprites.Refresh;
        prerenderer.Accept(skin);
        Assert.NotEqual(Sprite.Empty, unit.GetFrontSprite());
        prerenderer.UnloadAllExcept();
        Assert.Equal((Sprite.Empty, Sprites.Refresh), (unit.GetFrontSprite(), unit.GetTopSprite()));
    }

    [Fact]
    public void A_duplicate_colour_ID_in_a_skin_makes_all_colours_of_that_skin_unavailable()
    {
        var (sea, road) = (new GameModeColorID(), new GameModeColorID());
        Assert.True(SkinWithColors((sea, Color.White), (road, Color.Black)).Elements.TryGet(road, out var color));
        Assert.Equal(Color.Black, color);
        // The lookup asks for road, which occurs once; it fails because of the repeated sea.
        Assert.False(SkinWithColors((sea, Color.White), (road, Color.Black), (sea, Color.Black)).Elements.TryGet(road, out _));
    }

    /// <summary>If a skin lacks an id, objects with that id keep the sprite or colour of the previous game mode.</summary>
    [Fact]
    public void Every_skin_defines_all_sprites_and_colours()
    {
        var ids = GlobalData.Get<GameModeSkinIDs>()!;
        // The ids that GameModeSkinIDs refers to for the speed-up icon, upgrades and boxes are
        // checked along with those found as assets, so an id known only through such a reference
        // is covered too.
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
    public void A_skin_uses_its_remote_landscapes_even_if_the_default_ones_were_read_before()
    {
        // The value is a JSON string that itself contains JSON, hence the escaped quotes. Its key
        // "test" matches the EventGameModePrefix of the skins built by Skin.
        SetRemotely("backgrounds_config_v2", """ "{\"presets\": {\"test\": [{\"lvl\": 1, \"id\": \"desert\"}]}}" """);
        // The presets are borrowed from the shared definition so that both island and desert can
        // be found by id. Reading this definition while another one is in play returns its
        // default; playing a skin that owns it then has to replace that result.
        MultiTemplatesDefinition landscapes = new() { AvailablePresets = Landscapes.All.Value.AvailablePresets, DefaultConfig = [new(1, "island")] };
        Play(Skin());
        Assert.Equal("island", landscapes.GetPresetByUnitLevel(1)?.ID);
        Play(Skin(landscapes: landscapes));
        Assert.Equal("desert", landscapes.GetPresetByUnitLevel(1)?.ID);
    }

    [Theory]
    [InlineData(1280, 2569)]
    [InlineData(1480, 2969)]
    public void The_path_of_the_units_follows_the_drawn_road_on_screens_of_any_height(float height, float lap)
    {
        var screen = new SceneObject("screen", Rect.Centre(720, 1280));
        Scenes.Active.Add(screen);
        var spline = RoadTemplates.Road.Copy(screen).TrackSpline;
        Frame();
        // The height is set after the first frame, so the spline has to follow a screen that
        // already exists. 200 more units of height lengthen both sides of the road, hence 400 more
        // for the lap, while the start stays at (296, 26).
        screen.SizeDelta = new(720, height);
        Frame();
        Assert.Equal(lap, spline.Length, 1f);
        Assert.Equal((296, 26), (spline.At(0).Position.X, spline.At(0).Position.Y));
        // Samples the centre line at each unit of the first 2500. Heights count from the middle of
        // the screen, so the expected top is 410 for a height of 1280 and 510 for 1480.
        float top = Enumerable.Range(0, 2500).Max(way => spline.At(way).Position.Y);
        Assert.Equal(height / 2 - 230, top, 0.1f); // the highest point of the road's centre line is 230 units below the top of the screen
    }

    [Fact]
    public void Objects_take_their_colours_from_the_skin_of_the_game_mode()
    {
        var (sea, road) = (new GameModeColorID(), new GameModeColorID());
        GameModeSkin day = SkinWithColors((sea, Color.White), (road, Color.White));
        GameModeSkin night = SkinWithColors((sea, Color.Black)), dawn = SkinWithColors((sea, Color.Clear));
        Image water = Thing(sea), street = Thing(road), boat = Thing(sea);

        Play(day);
        Play(night);
        Assert.Equal((Color.Black, Color.White), (water.Color, street.Color)); // the road stays white, because the night skin has no colour for it
        // There are two ways to miss a change: the boat's switcher is disabled, and the water's
        // object is inactive. Both stay black when dawn starts, and the water catches up with the
        // current skin as soon as it is active again.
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
    public void Daylight_tints_white_until_the_tint_is_first_enabled_and_then_the_colour_of_the_image()
    {
        Color red = Color.FromRgb(0xFF0000), cyan = Color.FromRgb(0x00FFFF);
        var image = new Image();
        var light = new DayNightColorReceiver { Preset = new() { Gradient = new(cyan) }, TargetImage = image, Enabled = false };
        Screen.Add(new SceneObject("thing") { image, light });
        // An explicit update tints the image even while the component is disabled, starting from
        // white: white times cyan is cyan.
        light.UpdateTime();
        Assert.Equal(cyan, image.Color);
        image.Color = red;
        // Enabling takes the current red as the base colour, and red times cyan leaves 0 in all
        // three colour channels, which is black. Disabling puts the red back.
        light.Enabled = true;
        Assert.Equal(Color.Black, image.Color);
        light.Enabled = false;
        Assert.Equal(red, image.Color);
    }

    [Fact]
    public void Diamonds_and_experience_get_their_own_icons_back_after_a_game_mode_that_replaced_them()
    {
        AGameModeSkin own = Skin(), special = Skin(rare: Currencies.Coins, experience: Currencies.Diamonds);
        var before = Icons();
        Play(special);
        Assert.Equal((Currencies.Coins.Value, Currencies.Diamonds.Value), Icons());
        Play(own);
        Assert.Equal(before, Icons());

        (CurrencySkin?, CurrencySkin?) Icons() => (Get(CurrencyID.Diamonds), Get(CurrencyID.XP));
        CurrencySkin? Get(CurrencyID id) => Wallet.GetCurrencyDefinition(id)!.CurrencySkin;
    }

    [Fact]
    public void An_object_takes_its_position_and_size_from_the_skin_of_the_game_mode()
    {
        var id = new GameModeUiRectID();
        var sign = new SceneObject("sign", Rect.Centre(10, 10)) { new GameModeUiRectSwitcher { UiRectID = id } };
        Screen.Add(sign);
        var rect = Rect.Centre(40, 20, 100, 50);
        Play(Skin(elements: new() { { id, new(rect) { Scale = new(2) } } }));
        Assert.Equal((rect, new(2)), (sign.Rect, sign.LocalScale));
        Play(Skin());
        Assert.Equal(rect, sign.Rect);
    }

    [Fact]
    public void Texts_in_a_default_font_change_to_the_font_of_the_game_mode()
    {
        Screen.Add(new GameModeFontSwitcher { DefaultFonts = [new() { MainFontAsset = FontFace.Heavy }] });
        var carved = new TextEffect { Drop = 0.1f };
        GameModeFontPreset soft = new() { MainFontAsset = FontFace.Medium, FontMaterialOutline = TextEffect.Glow };
        // Title changes both font and effect. Sentence is not in a default font, and sign has an
        // effect of its own, so both keep their look.
        Label title = Text(FontFace.Heavy, TextEffect.Outline), sign = Text(FontFace.Heavy, carved);
        var sentence = Text(FontFace.Medium, TextEffect.Outline);

        Play(Skin(font: soft));
        // A label added while the mode is running is changed too, and it gets its default font
        // back together with title when a skin without a font preset is played.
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
    public void A_toggle_button_shows_by_its_sprite_whether_it_is_on()
    {
        GameModeSpriteID on = new(), off = new();
        Play(Skin(elements: new() { { on, Sprites.Hand }, { off, Sprites.HandPress } }));
        Image icon = new();
        GameModeSpriteSwitcher switcher = new();
        Button button = new();
        ToggleGameModeSpriteIDButton toggle = new() { OnSprite = on, OffSprite = off, Button = button, Target = switcher };
        SceneObject face = new("icon") { icon, switcher };
        Screen.Add(new SceneObject("button", Rect.Centre(100, 100)) { new PointerArea(), button, toggle, face });
        List<(bool, Sprite?)> notifications = [];
        // Reads the icon inside the callback, which shows that the sprite has already changed when
        // listeners are told.
        toggle.OnStatusChanged.AddListener(status => notifications.Add((status, icon.Sprite)));
        Tap(button);
        Tap(button);
        Assert.Equal([(true, Sprites.Hand), (false, Sprites.HandPress)], notifications);
        new GameModeSpriteSwitcherSpriteIDPreset(switcher, on).Apply();
        Assert.Equal(Sprites.Hand, icon.Sprite);
    }

    [Fact]
    public void A_skin_can_move_the_pivot_of_a_unit_sprite_to_the_middle_of_the_unit()
    {
        var image = new SceneObject("unit", Rect.Fill()).Add(new Image());
        var frame = new SceneObject("frame", Rect.Centre(100, 100, 30, 0)) { image };
        // The offset moves the pivot of the image's parent from 0.5 to 0.4 vertically, while the
        // parent's position and the pivot of the image itself stay as they were.
        Skin(pivotOffset: new(0, -0.1f)).ApplyUnitCenterPivotOffset(image);
        Assert.Equal((new(0.5f, 0.4f), new(30, 0)), (frame.Pivot, frame.Rect.Position));
        Assert.Equal(new(0.5f), image.Object.Pivot);
    }

    [Fact]
    public void A_template_switcher_reuses_the_previous_copy_of_a_template_that_is_shown_again()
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
        // No template is current at this point, so guest is tied to none and is merely switched
        // off when b is shown.
        switcher.CurrentInstance = guest;
        switcher.SetCurrentInstance(b);
        Assert.Equal((false, true), (guest.Active, second.Active));
        // Assigned while b is current, guest takes the place of b's stored copy, so asking for b
        // later returns guest instead of second.
        switcher.CurrentInstance = guest;
        Assert.Equal((true, false), (guest.Active, second.Active));
        switcher.SetCurrentInstance(a);
        Assert.Same(guest, switcher.SetCurrentInstance(b));

        // A destroyed copy must not be handed out again, so the switcher has to make a new one
        // from the template.
        first.Destroy();
        Assert.NotSame(first, switcher.SetCurrentInstance(a));
    }
}
