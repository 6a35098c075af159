/*
 * Defines the zoo event by joining its art, song, currency, animals and board into one skin. Event
 * refers to Look, which takes Ground, Money and the templates of Enclosure and Animals. Most of
 * this is wrapped in functions, but Money calls Currencies.Money while the class is initialized.
 */
namespace Content;

/// <summary>The zoo event: sixteen kinds of animals walk about in one enclosure and earn money there.</summary>
public static class Zoo
{
    /// <summary>
    /// Has to stay above Money, because static fields are initialized from top to bottom and Money
    /// reads this one at once.
    /// </summary>
    public static readonly WorldArt Art = new("zoo");

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "zoo";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> Ground = new(() => new()
    {
        AvailablePresets =
        [
            new()
            {
                // DefaultConfig below names this preset by the same ID, so the two have to change
                // together.
                ID = Art.World,
                Pictures = Art.Set,
                Background = new(static () => new LandscapeLayers(Art) { Ground = SceneryTemplates.Ground(Art) }.Build()),
                Slot = Enclosure.SlotView,
                SlotArrival = Enclosure.SlotArrival,
                SlotPlaceholder = Enclosure.NextSlot,
            },
        ],
        DefaultConfig = [new(1, Art.World)],
    });

    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xFFE08A, onCream: 0xC9481A);

    /// <summary>
    /// TermOverrides starts from the zoo's own terms and then sets the one for selling, which takes
    /// the place of an earlier entry.
    /// </summary>
    public static readonly Asset<ZooGameModeSkin> Look = new(() => Skins.OfWorldWithoutRoad(Art, button: 0x35B45A, Song, new ZooGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Ground,
        PrimaryCurrencySkin = Money,
        TermOverrides = new(ModeTerms.Of("zoo")) { [ModeTerms.Sell] = "pets.sell.yes" },
        UnitSkins = Animals.All,
        ScaleOnBuyControl = 0.82f,
        DefaultUnitTemplate = Animals.View,
        SlotManagerTemplate = Enclosure.Board,
        SlotTemplate = Enclosure.Slot,
        UnitTemplate = Animals.InSlot,
        UnitBuildAnimation = Arrival.Build,
        BuildAnimViewTemplate = Animals.New,
    }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 5, GameModeDefinition = GameModes.Event, Skin = Look });
}
