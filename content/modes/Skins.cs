using Content.Board;
using Content.Boosts;
using Content.Cars;
using Content.Looks;
using Content.Road;
using Content.Shop;
using Content.Windows;
using Engine;
using Game.Model.Economics;
using Game.Model.Wallet;
using Game.Visuals.Skins;

namespace Content.Modes;

/// <summary>The looks of the game modes.</summary>
public static class Skins
{
    public static readonly Asset<GameModeSkin> Cars = new(() =>
        Island("main", Currencies.Coins, CarLevels.All, Elements(0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF)));

    /// <summary>The same island after sunset.</summary>
    public static readonly Asset<GameModeSkin> Night = new(() =>
        Island("night", Currencies.Bolts, Cars.Value.UnitSkins, Elements(0x6E7FE0, 0xA9A6E8, 0x8F8AD8, 0xB8B0F0)));

    /// <param name="name">The beginning of the names of its saves.</param>
    public static GameModeSkin Island(string name, CurrencySkin money, IReadOnlyList<AUnitSkinDefinition> units, GameModeElements looks) => new()
    {
        EventGameModePrefix = name,
        BackgroundTemplate = SceneryTemplates.Background,
        EarningAreaTemplate = RoadTemplates.Road,
        SlotManagerTemplate = BoardTemplates.Slots,
        RoadSlotManagerTemplate = RoadTemplates.Sign,
        SlotTemplate = BoardTemplates.Place,
        SlotArrivalTemplate = BoardTemplates.PlaceArrival,
        UnitTemplate = ItemTemplates.Unit,
        UnitBoxTemplate = ItemTemplates.Box,
        RateBoxTemplate = ItemTemplates.RateBox,
        BoostBoxTemplate = ItemTemplates.BoostBox,
        PromoCodeBoxTemplate = ItemTemplates.PromoCodeBox,
        MergeAnimTemplate = ItemTemplates.Merge,
        UnitOnTrackTemplate = RoadTemplates.Runner,
        CurrencyAddTemplate = Notices.Amount,
        ShopUnitEntryTemplate = ShopTemplates.UnitRow,
        MainButtonsTemplate = HudTemplates.MainButtons,
        SideButtonsTemplate = HudTemplates.SideButtons,
        MainCurrencyDisplayTemplate = HudTemplates.Money,
        PlayerProfileLevelUpTemplate = HudTemplates.Experience,
        UnitProgressDisplayTemplate = HudTemplates.NextUnit,
        UnitBuildAnimation = CarBuilding.Steps,
        UnitBuildAnimTemplate = NewUnitStage.Cars,
        ScientistTemplate = new(static () => new Robot(RobotPose.Pointing, 36, 40, 0.52f).Object),
        SpeedUpDisplayTemplate = TurboTemplates.Gauge,
        SplashScreen = Sprites.Splash,
        PrimaryCurrencySkin = money,
        Elements = looks,
        SoundModel = Sounds.Toys,
        Music = [Songs.Calm],
        TurboMusic = [Songs.Turbo],
        UnitSkins = units,
        TimeSkipSkins = [Sprites.SmallTimePotion, Sprites.MiddleTimePotion, Sprites.LargeTimePotion],
    };

    /// <summary>Tints of the scenery, from the water to the ground of the board, and the pictures that all islands share.</summary>
    public static GameModeElements Elements(uint sea, uint ground, uint road, uint floor)
    {
        var ids = ElementIds.ForCode.Value;
        var elements = new GameModeElements
        {
            { ElementIds.Sea, Color.Of(sea) },
            { ElementIds.Ground, Color.Of(ground) },
            { ElementIds.Road, Color.Of(road) },
            { ElementIds.Floor, Color.Of(floor) },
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
        string[] boxes = ["free-box", "shop-box", "golden-box", "rating-box", "code-box", "boost-box", "legendary-box"];
        foreach (var (box, name) in ids.BoxSkins.Zip(boxes))
        {
            elements.Add(box.ClosedSpriteID!, Sprites.Box(name));
            elements.Add(box.OpenSpriteID!, Sprites.Box(name + "-base"));
            elements.Add(box.CoverSpriteID!, Sprites.Box(name + "-lid"));
        }
        return elements;
    }
}
