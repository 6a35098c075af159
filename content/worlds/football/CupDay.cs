/*
 * Gathers the art, song, scenery, currency and unit templates of the event in one skin, Look, to
 * which Event refers. The slot template wraps the same puppet that PlayerViews builds for the
 * track, and the clothes come from Players. Both of those classes read their pictures from Art.
 */
namespace Content;

/// <summary>The football event: players run around the pitch and shoot at the goal.</summary>
public static class CupDay
{
    /// <summary>
    /// Must stay above Stadium and Money. Static fields are initialised from top to bottom, and
    /// these two take Art as an argument at once, not inside a lambda.
    /// </summary>
    public static readonly WorldArt Art = new("football");

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "football";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> Stadium = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xE4F7C8);
    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xD9E8FF, onCream: 0x3D62C4, huge: "coins-few");

    static SceneObject Scenery()
    {
        // The fans stand behind the road, whereas the corner flags are in a layer above the units,
        // so a unit passes behind them.
        var stadium = new LandscapeLayers(Art)
        {
            Ground = SceneryTemplates.Ground(Art),
            BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { SceneryTemplates.Standing(Art, "fans", 626, 1142, 0.8f) }],
            AboveUnits =
            [
                new("Top", Ui.ReferenceScreen(Anchor.Top)) { Flag(27, 180), Flag(649, 180, isMirrored: true) },
                new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Flag(23, 988), Flag(653, 988, isMirrored: true) },
            ],
        }.Build();
        stadium.Add(Ui.Decoration("Pitch", Rect.Centre(510, 686, 0, 26), Art["pitch"])); // added last, so that it is drawn above the floor of the board
        return stadium;
    }

    /// <summary>
    /// A negative horizontal scale mirrors the flag, so one picture serves both sides.
    /// </summary>
    static SceneObject Flag(float x, float y, bool isMirrored = false)
    {
        var flag = Ui.Decoration("Flag", Rect.FromTopLeft(x, y, 38, 50), Art["corner-flag"]).Object;
        flag.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
        return flag;
    }

    static readonly Template<SlotUnitController> PlayerInSlot = new(static () => ItemTemplates.BuildUnit(static parts =>
    {
        var view = PlayerViews.Build(out _, out var moves);
        // The puppet is built on a canvas of 256 units and shrunk to the size of a unit; a
        // UnitSize of 128 would give a scale of 0.5.
        view.Object.SetScale(ItemTemplates.UnitSize / PlayerViews.Canvas);
        // Only the image component is switched off. Its object stays, because the puppet hangs on
        // it and moves with it.
        parts.Image.Enabled = false;
        parts.Image.Object.Add(view);
        return new PuppetSlotUnitController { Parts = parts, PuppetView = view, PuppetAnimator = moves };
    }, sway: static (_, _) => { })); // the football player has a breathing animation of its own

    /// <summary>
    /// UnitBuildAnimation and BuildAnimViewTemplate belong together: the first sets the trigger
    /// JumpOut, and the animator in NewPlayer keeps the figure hidden until that trigger arrives.
    /// </summary>
    public static readonly Asset<SportsGameModeSkin> Look = new(() => Skins.OfWorld(Art, button: 0x35B45A, Song, new SportsGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Stadium,
        PrimaryCurrencySkin = Money,
        TermOverrides = ModeTerms.Of("football", namesTrack: true),
        UnitSkins = Players.All,
        PuppetTemplate = PlayerViews.Player,
        UnitTemplate = PlayerInSlot,
        UnitOnTrackTemplate = Track.Runner,
        EarningAreaTemplate = Track.Area,
        MainCurrencyDisplayTemplate = HudTemplates.NarrowMoney,
        SideButtonsTemplate = HudTemplates.EventSideButtonsOnLeft,
        ScaleOnBuyControl = 0.82f,
        UnitBuildAnimation = Arrival.Build,
        BuildAnimViewTemplate = PlayerViews.NewPlayer,
    }, Art["unit-shadow"]));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 8, GameModeDefinition = GameModes.Event, Skin = Look });
}
