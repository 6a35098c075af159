using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Game;

/// <param name="NameTerm">The translation key for the name of the world to which the button leads.</param>
/// <param name="FindIcon">Returns the icon of the button. Called for each use, because the sprites of units are created at runtime.</param>
public sealed record EventButtonSkin(string NameTerm, Color ButtonColor, Func<Sprite> FindIcon)
{
    public Color BlinkingColor { get; init; } = Color.White;
    public Sprite ButtonIcon => FindIcon();
}

/// <summary>The sprite of the workshop for one type of upgrade.</summary>
public readonly record struct WorkshopSkinDefinition(Sprite? Sprite, UpgradeType UpgradeType);

/// <summary>
/// The appearance of a game mode: its screen, units, currencies, sounds and everything else that differs between the modes. Must be read
/// from the game mode each time, because the next event has another skin. Most properties with a setter get default values if a skin omits
/// them.
/// </summary>
public abstract class AGameModeSkin : DataAsset
{
    /// <summary>The prefix of the save files of a game mode with this skin.</summary>
    public required string EventGameModePrefix { get; init; }

    /// <summary>The skin's landscapes. The unit level determines which of them is shown. Null if the skin has none.</summary>
    public MultiTemplatesDefinition? MultiTemplatesDefinition { get; init; }

    /// <summary>The names of the sets of textures that this skin always needs, regardless of the unit level.</summary>
    public IReadOnlyList<string> Pictures { get; init; } = [];

    /// <summary>The emblem of this game mode's world, which is shown on the <see cref="SplashScreen"/> and in windows.</summary>
    public Sprite? TitleSprite { get; set; }

    /// <summary>The icon of the game mode that uses this skin. By default, the icon on the button that opens this game mode.</summary>
    public Sprite IconSprite { get => field ?? EventButtonSkin.ButtonIcon; init; }

    /// <summary>The appearance of the button that leads to this game mode.</summary>
    public EventButtonSkin EventButtonSkin { get; set; } = new("", Color.White, static () => Sprite.Empty);

    public Template? BackgroundTemplate { get; set; }
    public Template? EarningAreaTemplate { get; set; }
    public Template? SlotManagerTemplate { get; set; }

    /// <summary>The sign that shows how many units are on the road; null for a game mode without a road.</summary>
    public Template? RoadSlotManagerTemplate { get; set; }
    public Template? MainButtonsTemplate { get; set; }
    public Template? SideButtonsTemplate { get; set; }
    public Template? MainCurrencyDisplayTemplate { get; set; }
    public Template? PlayerProfileLevelUpTemplate { get; set; }
    public Template? UnitProgressDisplayTemplate { get; set; }

    /// <summary>The template of each slot on the board.</summary>
    public Template<SlotController> SlotTemplate { get; set; } = null!;

    /// <summary>Shows how a new slot arrives, with an <see cref="Animator"/>. If null, the template of the landscape is used.</summary>
    public Template? SlotArrivalTemplate { get; init; }

    /// <summary>
    /// The construction site of the next slot, with a <see cref="NextSlotPlaceholderVisual"/>. If null, the template of the landscape is
    /// used.
    /// </summary>
    public Template? NextSlotPlaceholderTemplate { get; init; }

    public Template<SlotUnitController> UnitTemplate { get; set; } = null!;
    public Template<UnitBoxController> UnitBoxTemplate { get; set; } = null!;
    public Template<RateBoxController>? RateBoxTemplate { get; set; }
    public Template<BoostBoxController>? BoostBoxTemplate { get; set; }
    public Template<PromoCodeBoxController>? CodeBoxTemplate { get; set; }
    public Template<SlotUnitMergeAnim> MergeAnimTemplate { get; set; } = null!;
    public Template<CurrencyAddDisplay> CurrencyAddTemplate { get; set; } = null!;

    public AUnitBuildAnimation? UnitBuildAnimation { get; init; }
    public Template<BuildAnimTemplate>? UnitBuildAnimTemplate { get; set; }

    /// <summary>The view that shows new units of all levels while they are built. If null, the unit's view for the board is used.</summary>
    public Template? BuildAnimViewTemplate { get; init; }

    /// <summary>The template of each unit in the shop's list.</summary>
    public Template<ShopUnitEntryDisplay> ShopUnitEntryTemplate { get; set; } = null!;

    /// <summary>
    /// Shows the unit in a special offer, with an <see cref="ASpecialOfferUnitDisplay"/>. If null, the usual display is used.
    /// </summary>
    public Template? SpecialOfferUnitDisplayTemplate { get; set; }

    /// <summary>The character that sells the time potions.</summary>
    public Template? ScientistTemplate { get; set; }

    /// <summary>
    /// The character that explains the tutorials. <see cref="AUnitorTutorialController"/> names the parameters of its animator.
    /// </summary>
    public Template<Animator> TutorAnimator { get; set; } = null!;

    /// <summary>The speech bubble of the character that explains the tutorials.</summary>
    public Template<TutorialBubbleController> TutorBubbleAnimator { get; set; } = null!;

    /// <summary>The gauge in the turbo window that shows how long turbo lasts.</summary>
    public Template<SpeedUpDisplay>? SpeedUpDisplayTemplate { get; set; }

    /// <summary>
    /// A unit on the track. The template must contain an <see cref="EarningUnit"/>, or the subclass that the
    /// <see cref="EarningAreaTemplate"/> needs.
    /// </summary>
    public Template UnitOnTrackTemplate { get; set; } = null!;

    /// <summary>The messages of characters that appear when the player reaches certain unit levels.</summary>
    public IReadOnlyList<SoldierReportEntry> Reports { get; init; } = [];

    /// <summary>The texts that this skin replaces, and the translation keys of the new texts.</summary>
    public Dictionary<GameModeTerm, string> TermOverrides { get; init; } = [];

    /// <summary>The font that replaces the default fonts of texts; null to keep them.</summary>
    public GameModeFontPreset? FontPreset { get; init; }

    /// <summary>Covers the screen while the game changes to a mode with this skin.</summary>
    public Sprite? SplashScreen { get; set; }

    public required CurrencySkin PrimaryCurrencySkin { get; init; }

    /// <summary>The currency skin that replaces <see cref="PrimaryCurrencySkin"/> during events; null for no replacement.</summary>
    public CurrencySkin? LiveOpsPrimaryCurrencySkinOverride { get; init; }

    /// <summary>Replaces the skin of the rare currency while the game mode is played; null for no replacement.</summary>
    public CurrencySkin? RareCurrencySkin { get; init; }

    /// <summary>Replaces the skin of experience points while the game mode is played; null for no replacement.</summary>
    public CurrencySkin? XPCurrencySkin { get; init; }

    /// <summary>The colours, sprites and screen positions that this skin defines, by their IDs.</summary>
    public GameModeElements Elements { get; set; } = [];

    public SoundModel SoundModel { get; set; } = null!;

    /// <summary>
    /// The songs, which are played in random order. While turbo is on, the songs in <see cref="TurboMusic"/> are played instead.
    /// </summary>
    public IReadOnlyList<AttributedSong> Music { get; set; } = [];
    public IReadOnlyList<AttributedSong> TurboMusic { get; set; } = [];

    /// <summary>The skin of the unit of each level, beginning with level 1.</summary>
    public IReadOnlyList<AUnitSkinDefinition> UnitSkins { get; protected init; } = [];

    /// <summary>The distance from the centre of a unit's sprite to the centre of the unit, as a fraction of the sprite's size.</summary>
    public Vector2 UnitCenterPivotOffset { get; init; }

    /// <summary>
    /// The scale of the unit on the buy button. Less than 1 for tall units, so that the level number does not cover them.
    /// </summary>
    public float ScaleOnBuyControl { get; init; } = 1;

    /// <summary>The numbers that are painted on units, beginning with level 1. Empty for a skin without such numbers.</summary>
    public IReadOnlyList<Sprite> RoofNumbers { get; init; } = [];

    /// <summary>The sprites of the time potions, from the shortest time to the longest.</summary>
    public IReadOnlyList<Sprite> TimeSkipSkins { get; set; } = [];

    public IReadOnlyList<WorkshopSkinDefinition> WorkshopSkins { get; init; } = [];

    /// <summary>The templates of all units and boxes that the board can show with this skin.</summary>
    public IReadOnlyList<Template> ItemTemplates =>
        [.. new Template?[] { UnitTemplate, UnitBoxTemplate, RateBoxTemplate, CodeBoxTemplate, BoostBoxTemplate }.OfType<Template>()];

    /// <summary>Creates as many copies of the most important templates as the first minutes of the game need.</summary>
    public void PreloadPoolTemplates()
    {
        Pools.SlotItems.Prepare(UnitTemplate, 12);
        Pools.SlotItems.Prepare(UnitBoxTemplate, 4);
        Pools.MergeAnims.Prepare(MergeAnimTemplate, 2);
        Pools.UnitsOnTrack.Prepare(UnitOnTrackTemplate, 8);
        Pools.CurrencyAddDisplays.Prepare(CurrencyAddTemplate, 8);
    }

    /// <summary>
    /// Returns the names of the sets of textures that are needed at a unit level, including the set with the parts of the next unit.
    /// </summary>
    public IEnumerable<string> GetPictures(int unitLevel)
    {
        string?[] changing = [MultiTemplatesDefinition?.GetPresetByUnitLevel(unitLevel)?.Pictures, UnitSkins.ElementAtOrDefault(unitLevel)?.Parts];
        return changing.OfType<string>().Concat(Pictures);
    }

    public int GetUnitSkinCount() => UnitSkins.Count;

    /// <summary>Returns the skin of a unit. Levels above the last one start again with the first skin.</summary>
    public AUnitSkinDefinition GetUnitSkinByLevel(int level) => UnitSkins[(Math.Max(level, 1) - 1) % UnitSkins.Count];

    /// <summary>Whether the game has to draw the sprites of units itself, because the skin does not contain all of them.</summary>
    public virtual bool IsRequiresPrerendering =>
        UnitSkins.Any(static unit => unit.Skin != null || unit.SpriteFront == Sprite.Empty || unit.SpriteTop == Sprite.Empty);

    /// <summary>
    /// Returns the view that shows a unit in slots and windows, usually from the side. Can be null for a unit that does not belong to this
    /// skin.
    /// </summary>
    public abstract Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit);

    /// <summary>Returns the view of a unit for the road, usually from above; null if there is none.</summary>
    public abstract Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit);

    /// <summary>
    /// Lets the image of a unit rotate and grow around the centre of the unit. If the image fills its parent, the parent's pivot is set
    /// instead.
    /// </summary>
    public void ApplyUnitCenterPivotOffset(Image image)
    {
        var sceneObject = image.Object;
        while (sceneObject.AnchorMin == Vector2.Zero && sceneObject.AnchorMax == Vector2.One && sceneObject.Parent != null) sceneObject = sceneObject.Parent;
        sceneObject.Pivot = new Vector2(0.5f) + UnitCenterPivotOffset;
    }

    /// <summary>Returns the view that shows a new unit while it is built.</summary>
    public virtual Template? GetUnitBuildAnimTemplate(AUnitSkinDefinition unit) => BuildAnimViewTemplate ?? GetUnitTemplateInSlot(unit);

    /// <summary>Lets a skin change the background of the window that shows a new unit. Does nothing by default.</summary>
    public virtual void ReskinNewUnitDiscoveredWindow(AUnitSkinDefinition unit, NewUnitDiscoveredWindowController window) { }

    /// <summary>Undoes <see cref="ReskinNewUnitDiscoveredWindow"/> when the window has closed.</summary>
    public virtual void UnReskinNewUnitDiscoveredWindow(NewUnitDiscoveredWindowController window) { }

    public Sprite? GetRoofNumber(AUnitSkinDefinition unit) => RoofNumbers.ElementAtOrDefault(unit.Number - 1);

    public Sprite? GetUpgradeIconByType(UpgradeType type)
    {
        GlobalData.Get<GameModeSkinIDs>()!.TryGetUpgradeSpriteID(type, out var id);
        Elements.TryGet(id, out var icon);
        return icon;
    }

    /// <returns>The workshop for this type of upgrade, or an empty value without a sprite if the skin has no such workshop.</returns>
    public WorkshopSkinDefinition GetWorkshopSkinByType(UpgradeType type) => WorkshopSkins.FirstOrDefault(workshop => workshop.UpgradeType == type);

    /// <summary>Returns whether this skin has a world map, which shows the journey from one landscape to the next.</summary>
    public bool TryGetWorldMapWindow([NotNullWhen(true)] out WindowDefinition? window) =>
        (window = MultiTemplatesDefinition?.WorldMapWindowDefinition) != null;

    /// <summary>Returns the skin of a box. For an unknown quality, returns the skin of the nearest known quality.</summary>
    public BoxSkin GetBoxSkinByQuality(BoxQuality quality)
    {
        var boxes = GlobalData.Get<GameModeSkinIDs>()!.BoxSkins;
        return boxes[Math.Clamp((int)quality, 0, boxes.Count - 1)];
    }

    public Sprite? GetTimeSkipSpriteByIndex(int index) =>
        TimeSkipSkins.Count == 0 ? null : TimeSkipSkins[Math.Clamp(index, 0, TimeSkipSkins.Count - 1)];
}
