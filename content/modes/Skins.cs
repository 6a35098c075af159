namespace Content;

/// <summary>The look of the main mode, and what it shares with those of all events.</summary>
public static class Skins
{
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

    /// <summary>The look of an event, with what the folder of its world has for each of them.</summary>
    /// <param name="button">The colour of the button that leads there.</param>
    /// <param name="unitShadow">None for units as wide as cars.</param>
    public static T OfWorld<T>(WorldArt art, uint button, AttributedSong song, T look, Sprite? unitShadow = null) where T : AGameModeSkin =>
        Complete(Furnish(look, art, button, song, Elements(art["level-pill"], art["finish-line"], art["place"], unitShadow)));

    /// <summary>The look of an event whose units earn on their places: there is neither a road nor its sign.</summary>
    /// <inheritdoc cref="OfWorld{T}"/>
    public static T OfWorldWithoutRoad<T>(WorldArt art, uint button, AttributedSong song, T look) where T : AGameModeSkin
    {
        Furnish(look, art, button, song, Elements(art["level-pill"], Sprite.Empty, art["place"]));
        look.EarningAreaTemplate = RoadTemplates.NoRoad;
        look.UnitOnTrackTemplate = RoadTemplates.Laps;
        look.SlotTemplate ??= BoardTemplates.WideSlot;
        Complete(look).RoadSlotManagerTemplate = null;
        return look;
    }

    static T Furnish<T>(T look, WorldArt art, uint button, AttributedSong song, GameModeElements elements) where T : AGameModeSkin
    {
        var emblem = look.TitleSprite ??= art["emblem"];
        look.EventButtonSkin = new(look.EventGameModePrefix, Color.FromRgb(button), () => emblem);
        look.SplashScreen ??= art["ground"];
        (look.Elements, look.Music) = (elements, [song]);
        ModeTerms.AddThoseOfEvents(look.TermOverrides);
        return look;
    }

    /// <summary>Gives a look all that it doesn't bring itself.</summary>
    public static T Complete<T>(T look) where T : AGameModeSkin
    {
        look.BackgroundTemplate ??= SceneryTemplates.Background;
        look.EarningAreaTemplate ??= RoadTemplates.Road;
        look.SlotManagerTemplate ??= BoardTemplates.Slots;
        look.RoadSlotManagerTemplate ??= RoadTemplates.Sign;
        look.SlotTemplate ??= BoardTemplates.Slot;
        look.UnitTemplate ??= ItemTemplates.Unit;
        look.UnitBoxTemplate ??= ItemTemplates.Box;
        look.RateBoxTemplate ??= ItemTemplates.RateBox;
        look.BoostBoxTemplate ??= ItemTemplates.BoostBox;
        look.CodeBoxTemplate ??= ItemTemplates.PromoCodeBox;
        look.MergeAnimTemplate ??= ItemTemplates.Merge;
        look.UnitOnTrackTemplate ??= RoadTemplates.Runner;
        look.CurrencyAddTemplate ??= Notices.Amount;
        look.ShopUnitEntryTemplate ??= ShopTemplates.UnitRow;
        look.MainButtonsTemplate ??= HudTemplates.MainButtons;
        look.SideButtonsTemplate ??= HudTemplates.EventSideButtons;
        look.MainCurrencyDisplayTemplate ??= HudTemplates.Money;
        look.PlayerProfileLevelUpTemplate ??= HudTemplates.Experience;
        look.UnitProgressDisplayTemplate ??= HudTemplates.NextUnit;
        look.UnitBuildAnimTemplate ??= NewUnitStage.Units;
        look.ScientistTemplate ??= Scientist;
        look.TutorAnimator ??= Tutor.Mechanic;
        look.TutorBubbleAnimator ??= TutorBubble.Speech;
        look.SpeedUpDisplayTemplate ??= TurboTemplates.Gauge;
        look.SplashScreen ??= Sprites.Splash;
        look.SoundModel ??= Sounds.Toys;
        if (look.TurboMusic.Count == 0) look.TurboMusic = [Songs.Turbo];
        if (look.TimeSkipSkins.Count == 0) look.TimeSkipSkins = [Sprites.SmallTimePotion, Sprites.MiddleTimePotion, Sprites.LargeTimePotion];
        return look;
    }

    static readonly Template Scientist = new(static () => new Robot(RobotPose.Pointing, 36, 40, 0.52f).Object);

    /// <summary>What a look shows for each id: a few pictures of its own, and those that all share.</summary>
    public static GameModeElements Elements(Sprite levelPill, Sprite finishLine, Sprite place, Sprite? unitShadow = null)
    {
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
            var box = ids.BoxSkins[(int)quality];
            elements.Add(box.ClosedSpriteID!, Sprites.Box(name));
            elements.Add(box.OpenSpriteID!, Sprites.Box(name + "-base"));
            elements.Add(box.CoverSpriteID!, Sprites.Box(name + "-lid"));
        }
    }
}
