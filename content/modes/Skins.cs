/*
 * Assembles the skins of game modes by filling in the object that the caller passes and returning
 * that same object. The main game's skin goes straight to Complete, while the skins of events
 * first pass through Furnish, which adds what comes from the world's art. Complete runs after that
 * and fills only what is still missing, so a value set earlier wins over the usual one. Elements
 * supplies the pictures and colours by id for both kinds of skin.
 */
namespace Content;

/// <summary>The skin of the main game, and the parts that it shares with the skins of events.</summary>
public static class Skins
{
    /// <summary>
    /// The button's picture is a function because it reads Cars itself. It must not be called while
    /// this skin is still being built, as it would then ask for the value that is in the making.
    /// </summary>
    public static readonly Asset<GameModeSkin> Cars = new(() => Complete(new GameModeSkin
    {
        EventGameModePrefix = "main",
        MultiTemplatesDefinition = Landscapes.All,
        Pictures = [Sky.Art.Set],
        TitleSprite = Sprites.Emblem,
        EventButtonSkin = new("garage", Color.FromRgb(0xFF5A5F), static () => Cars!.Value.GetUnitSkinByLevel(6).GetFrontSprite()),
        SideButtonsTemplate = HudTemplates.SideButtons,
        PrimaryCurrencySkin = Currencies.Coins,
        Elements = Elements(Sprites.LevelPill, Sprites.FinishLine, WorldArt.Home["place"]),
        Music = [Songs.Calm, Songs.Morning, Songs.Evening],
        Reports = Greetings.All,
        UnitSkins = CarLevels.All,
        UnitBuildAnimation = CarBuilding.Steps,
    }));

    /// <summary>Completes the skin of an event with the sprites in <paramref name="art"/>.</summary>
    /// <param name="button">The colour of the button that leads to the event, as 0xRRGGBB.</param>
    /// <param name="unitShadow">The shadow below a unit; null for the usual one, which is as wide as a car.</param>
    public static T OfWorld<T>(WorldArt art, uint button, AttributedSong song, T skin, Sprite? unitShadow = null) where T : AGameModeSkin =>
        Complete(Furnish(skin, art, button, song, Elements(art["level-pill"], art["finish-line"], art["place"], unitShadow)));

    /// <summary>
    /// Completes the skin of an event with the sprites in <paramref name="art"/>. The event has no road: its units earn in their slots.
    /// </summary>
    /// <inheritdoc cref="OfWorld{T}"/>
    public static T OfWorldWithoutRoad<T>(WorldArt art, uint button, AttributedSong song, T skin) where T : AGameModeSkin
    {
        // The empty sprite takes the place of the finish line, which a world without a road does
        // not show.
        Furnish(skin, art, button, song, Elements(art["level-pill"], Sprite.Empty, art["place"]));
        // These two assignments replace whatever the caller has set, whereas a slot template of
        // the caller is kept. They come before Complete, which would otherwise choose the road and
        // the runner.
        skin.EarningAreaTemplate = RoadTemplates.NoRoad;
        skin.UnitOnTrackTemplate = RoadTemplates.Laps;
        skin.SlotTemplate ??= BoardTemplates.WideSlot;
        // The sign has to be removed after Complete, which replaces null with the usual sign. For
        // the same reason, passing the finished skin through Complete again would bring the sign
        // back.
        Complete(skin).RoadSlotManagerTemplate = null;
        return skin;
    }

    /// <summary>
    /// Overwrites the button, elements and music, but keeps a title sprite or splash screen that
    /// the skin already has. It must run before Complete, or the usual splash screen would take the
    /// place of the world's ground. EventGameModePrefix is read here, so the caller has to set it
    /// beforehand.
    /// </summary>
    static T Furnish<T>(T skin, WorldArt art, uint button, AttributedSong song, GameModeElements elements) where T : AGameModeSkin
    {
        // The local variable holds the sprite for the button, so a later change of TitleSprite
        // does not change the button's picture.
        var emblem = skin.TitleSprite ??= art["emblem"];
        skin.EventButtonSkin = new(skin.EventGameModePrefix, Color.FromRgb(button), () => emblem);
        skin.SplashScreen ??= art["ground"];
        skin.Elements = elements;
        skin.Music = [song];
        // Adds entries such as "turbo.text.event" for "turbo.text". Dictionary.Add throws on a key
        // that is already present, so a skin can pass through here only once and must not bring
        // overrides for these terms. The terms from ModeTerms.Of are different ones and do not
        // collide.
        ModeTerms.AddEventTexts(skin.TermOverrides);
        return skin;
    }

    /// <summary>Fills in properties that are missing in a skin, such as its background and sounds, with the usual values.</summary>
    public static T Complete<T>(T skin) where T : AGameModeSkin
    {
        // From here on, null means "use the usual one". A skin therefore cannot leave out one of
        // these parts by setting it to null before this call.
        skin.BackgroundTemplate ??= SceneryTemplates.Background;
        skin.EarningAreaTemplate ??= RoadTemplates.Road;
        skin.SlotManagerTemplate ??= BoardTemplates.Slots;
        skin.RoadSlotManagerTemplate ??= RoadTemplates.Sign;
        skin.SlotTemplate ??= BoardTemplates.Slot;
        skin.UnitTemplate ??= ItemTemplates.Unit;
        skin.UnitBoxTemplate ??= ItemTemplates.Box;
        skin.RateBoxTemplate ??= ItemTemplates.RateBox;
        skin.BoostBoxTemplate ??= ItemTemplates.BoostBox;
        skin.CodeBoxTemplate ??= ItemTemplates.PromoCodeBox;
        skin.MergeAnimTemplate ??= ItemTemplates.Merge;
        skin.UnitOnTrackTemplate ??= RoadTemplates.Runner;
        skin.CurrencyAddTemplate ??= Notices.Amount;
        skin.ShopUnitEntryTemplate ??= ShopTemplates.UnitRow;
        skin.MainButtonsTemplate ??= HudTemplates.MainButtons;
        skin.SideButtonsTemplate ??= HudTemplates.EventSideButtons;
        skin.MainCurrencyDisplayTemplate ??= HudTemplates.Money;
        skin.PlayerProfileLevelUpTemplate ??= HudTemplates.Experience;
        skin.UnitProgressDisplayTemplate ??= HudTemplates.NextUnit;
        skin.UnitBuildAnimTemplate ??= NewUnitStage.Units;
        skin.ScientistTemplate ??= Scientist;
        skin.TutorAnimator ??= Tutor.Mechanic;
        skin.TutorBubbleAnimator ??= TutorBubble.Speech;
        skin.SpeedUpDisplayTemplate ??= TurboTemplates.Gauge;
        skin.SplashScreen ??= Sprites.Splash;
        skin.SoundModel ??= Sounds.Toys;
        // Lists count as missing when they are empty, not when they are null; a null list would
        // throw here. An empty list thus cannot stand for "no turbo music". The time skip pictures
        // run from small to large.
        if (skin.TurboMusic.Count == 0) skin.TurboMusic = [Songs.Turbo];
        if (skin.TimeSkipSkins.Count == 0) skin.TimeSkipSkins = [Sprites.SmallTimePotion, Sprites.MiddleTimePotion, Sprites.LargeTimePotion];
        return skin;
    }

    static readonly Template Scientist = new(static () => new Robot(RobotPose.Pointing, 36, 40, 0.52f).Object);

    /// <summary>Returns the pictures and colours of a skin by their ids. Most of them are the same in all skins.</summary>
    public static GameModeElements Elements(Sprite levelPill, Sprite finishLine, Sprite place, Sprite? unitShadow = null)
    {
        // Some ids are members of ElementIds itself, while those of the turbo icon, upgrades and
        // boxes come from this object, where upgrades are looked up by their type.
        var ids = ElementIds.ForCode.Value;
        var elements = new GameModeElements
        {
            { ElementIds.LevelPill, levelPill },
            { ElementIds.FinishLine, finishLine },
            { ElementIds.Place, place },
            { ElementIds.UnitShadow, unitShadow ?? Sprites.UnitShadow },
            { ElementIds.PrizeBox, Sprites.Box("prize-box") },
            { ElementIds.UsedPrizeBox, Sprites.Box("prize-box-used") },
            { ElementIds.Stars, Colors.White },
            { ElementIds.NewUnitGround, Colors.White },
            { ElementIds.NewUnitGradient, Color.Clear },
            { ElementIds.NewUnitRays, Colors.White.Faded(0.3f) },
            { ElementIds.NewUnitGlow, Color.FromRgb(0xFFE0B0, 0.7f) },
            { ElementIds.NewUnitSparks, Colors.PrizeLight },
            { ElementIds.BuyReady, Sprites.BuyReady },
            { ElementIds.BuySaving, Sprites.BuySaving },
            { ElementIds.BuyLocked, Sprites.BuyLocked },
            { ElementIds.Hand, Sprites.Hand },
            { ElementIds.HandPress, Sprites.HandPress },
            { ElementIds.Man, Sprites.Man },
            { ElementIds.Woman, Sprites.Woman },
            { ids.SpeedUpIcon, Sprites.Turbo },
            { ids.UpgradeSkins[UpgradeType.Track], Sprites.EarningsUp },
            { ids.UpgradeSkins[UpgradeType.Discount], Sprites.Discount },
            { ids.UpgradeSkins[UpgradeType.Nitro], Sprites.Nitro },
            { ids.UpgradeSkins[UpgradeType.Speed], Sprites.Speed },
            { ids.UpgradeSkins[UpgradeType.OfflineEarningsMultiplier], Sprites.OfflineEarnings },
        };
        // The name is the stem of three sprites: "free-box" gives "free-box" for the closed box,
        // "free-box-base" for the open one and "free-box-lid" for its cover. A new box needs all
        // three.
        AddBox(BoxQuality.Free, "free-box");
        AddBox(BoxQuality.Shop, "shop-box");
        AddBox(BoxQuality.Golden, "golden-box");
        AddBox(BoxQuality.RateApp, "rating-box");
        AddBox(BoxQuality.PromoCode, "code-box");
        AddBox(BoxQuality.Boost, "boost-box");
        AddBox(BoxQuality.Legendary, "legendary-box");
        return elements;

        void AddBox(BoxQuality quality, string name)
        {
            // The numeric value of the quality is the index, so the order of BoxSkins has to match
            // the BoxQuality enum. The exclamation marks below check nothing at run time; each of
            // these box skins must have all three ids.
            var box = ids.BoxSkins[(int)quality];
            elements.Add(box.ClosedSpriteID!, Sprites.Box(name));
            elements.Add(box.OpenSpriteID!, Sprites.Box(name + "-base"));
            elements.Add(box.CoverSpriteID!, Sprites.Box(name + "-lid"));
        }
    }
}
