using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Game;

/// <param name="NameTerm">Of the world.</param>
/// <param name="FindIcon">Asked each time: units get their pictures while the game runs.</param>
public sealed record EventButtonSkin(string NameTerm, Color ButtonColor, Func<Sprite> FindIcon)
{
    public Color BlinkingColor { get; init; } = Color.White;
    public Sprite ButtonIcon => FindIcon();
}

/// <summary>The workshop for one kind of upgrade.</summary>
public readonly record struct WorkshopSkinDefinition(Sprite? Sprite, UpgradeType UpgradeType);

/// <summary>
/// The look of one game mode: what stands on its screen, its units and money, its sounds, and whatever else the modes show each in
/// their own way. Everyone asks the mode for it anew, since the next event brings another one. What most looks share has a setter:
/// content fills in what a look leaves out.
/// </summary>
public abstract class AGameModeSkin : DataAsset
{
    /// <summary>The beginning of the names of the files that a mode with this look saves.</summary>
    public required string EventGameModePrefix { get; init; }

    /// <summary>Its landscapes, and from which unit on each is shown. None for a look that brings a ground and places of its own.</summary>
    public MultiTemplatesDefinition? MultiTemplatesDefinition { get; init; }

    /// <summary>Sets of pictures that only this look shows. Those of its landscapes come with them.</summary>
    public IReadOnlyList<string> Pictures { get; init; } = [];

    /// <summary>The name of its world as a sign.</summary>
    public Sprite? TitleSprite { get; set; }

    /// <summary>Of this world in windows. That of its button, unless it has another one.</summary>
    public Sprite IconSprite { get => field ?? EventButtonSkin.ButtonIcon; init; }

    /// <summary>Of the button that leads to this world.</summary>
    public EventButtonSkin EventButtonSkin { get; set; } = new("", Color.White, static () => Sprite.Empty);

    public Template? BackgroundTemplate { get; set; }
    public Template? EarningAreaTemplate { get; set; }
    public Template? SlotManagerTemplate { get; set; }
    /// <summary>The sign of the road; none where there is no road.</summary>
    public Template? RoadSlotManagerTemplate { get; set; }
    public Template? MainButtonsTemplate { get; set; }
    public Template? SideButtonsTemplate { get; set; }
    public Template? MainCurrencyDisplayTemplate { get; set; }
    public Template? PlayerProfileLevelUpTemplate { get; set; }
    public Template? UnitProgressDisplayTemplate { get; set; }

    /// <summary>A place of the board.</summary>
    public Template<SlotController> SlotTemplate { get; set; } = null!;

    /// <summary>How a new place comes, with an <see cref="Animator"/>. None when each landscape has its own way.</summary>
    public Template? SlotArrivalTemplate { get; init; }

    /// <summary>The place that can be built next, with a <see cref="NextSlotPlaceholderVisual"/>. None when each landscape has its own.</summary>
    public Template? NextSlotPlaceholderTemplate { get; init; }

    public Template<SlotUnitController> UnitTemplate { get; set; } = null!;
    public Template<UnitBoxController> UnitBoxTemplate { get; set; } = null!;
    public Template<RateBoxController>? RateBoxTemplate { get; set; }
    public Template<BoostBoxController>? BoostBoxTemplate { get; set; }
    public Template<PromoCodeBoxController>? CodeBoxTemplate { get; set; }
    public Template<SlotUnitMergeAnim> MergeAnimTemplate { get; set; } = null!;
    public Template<CurrencyAddDisplay> CurrencyAddTemplate { get; set; } = null!;

    /// <summary>How a new unit is put together, and where in its window.</summary>
    public AUnitBuildAnimation? UnitBuildAnimation { get; init; }
    public Template<BuildAnimTemplate>? UnitBuildAnimTemplate { get; set; }

    /// <summary>Shows a new unit while it is put together, whatever its level. None when the one for its place does that.</summary>
    public Template? BuildAnimViewTemplate { get; init; }

    /// <summary>A unit in the list of the shop.</summary>
    public Template<ShopUnitEntryDisplay> ShopUnitEntryTemplate { get; set; } = null!;

    /// <summary>Shows the unit in a special offer, with an <see cref="ASpecialOfferUnitDisplay"/>. None when the usual one does.</summary>
    public Template? SpecialOfferUnitDisplayTemplate { get; set; }

    /// <summary>Who sells the time potions.</summary>
    public Template? ScientistTemplate { get; set; }

    /// <summary>Who leads through the lessons. He is told what to do as <see cref="AUnitorTutorialController"/> says.</summary>
    public Template<Animator> TutorAnimator { get; set; } = null!;

    /// <summary>The bubble for what the figure of the lessons says.</summary>
    public Template<TutorialBubbleController> TutorBubbleAnimator { get; set; } = null!;

    /// <summary>The gauge in the window of the turbo.</summary>
    public Template<SpeedUpDisplay>? SpeedUpDisplayTemplate { get; set; }

    /// <summary>The laps of a unit: an <see cref="EarningUnit"/> of the kind that the earning area needs.</summary>
    public Template UnitOnTrackTemplate { get; set; } = null!;

    /// <summary>Who greets the player on the way.</summary>
    public IReadOnlyList<SoldierReportEntry> Reports { get; init; } = [];

    /// <summary>Texts that read differently with this look.</summary>
    public Dictionary<GameModeTerm, string> TermOverrides { get; init; } = [];

    /// <summary>The letters of all texts. None for those that they are made with.</summary>
    public GameModeFontPreset? FontPreset { get; init; }

    /// <summary>Covers the screen while the game changes to this look.</summary>
    public Sprite? SplashScreen { get; set; }

    public required CurrencySkin PrimaryCurrencySkin { get; init; }

    /// <summary>Takes its place in an event.</summary>
    public CurrencySkin? LiveOpsPrimaryCurrencySkinOverride { get; init; }

    /// <summary>Without one the currency looks as in the mode before.</summary>
    public CurrencySkin? RareCurrencySkin { get; init; }
    public CurrencySkin? XPCurrencySkin { get; init; }

    /// <summary>Colours, pictures and places by their ids.</summary>
    public GameModeElements Elements { get; set; } = [];

    public SoundModel SoundModel { get; set; } = null!;

    /// <summary>Played in turn, while turbo is on those of the second list.</summary>
    public IReadOnlyList<AttributedSong> Music { get; set; } = [];
    public IReadOnlyList<AttributedSong> TurboMusic { get; set; } = [];

    /// <summary>The look of each level, from the first on.</summary>
    public IReadOnlyList<AUnitSkinDefinition> UnitSkins { get; protected init; } = [];

    /// <summary>From the middle of a unit's picture to that of the unit, in shares of its size.</summary>
    public Vector2 UnitCenterPivotOffset { get; init; }

    /// <summary>Of the unit on the buy control, beside a car. High ones would reach under their level.</summary>
    public float ScaleOnBuyControl { get; init; } = 1;

    /// <summary>Painted on the units, from the first level on. None for a look without numbers.</summary>
    public IReadOnlyList<Sprite> RoofNumbers { get; init; } = [];

    /// <summary>From the shortest to the longest.</summary>
    public IReadOnlyList<Sprite> TimeSkipSkins { get; set; } = [];

    public IReadOnlyList<WorkshopSkinDefinition> WorkshopSkins { get; init; } = [];

    /// <summary>What shows units and boxes on the board, as far as this look has them.</summary>
    public IReadOnlyList<Template> ItemTemplates =>
        [.. new Template?[] { UnitTemplate, UnitBoxTemplate, RateBoxTemplate, CodeBoxTemplate, BoostBoxTemplate }.OfType<Template>()];

    /// <summary>The copies that the first minutes need.</summary>
    public void PreloadPoolTemplates()
    {
        Pools.SlotItems.Prepare(UnitTemplate, 12);
        Pools.SlotItems.Prepare(UnitBoxTemplate, 4);
        Pools.MergeAnims.Prepare(MergeAnimTemplate, 2);
        Pools.UnitsOnTrack.Prepare(UnitOnTrackTemplate, 8);
        Pools.CurrencyAddDisplays.Prepare(CurrencyAddTemplate, 8);
    }

    /// <summary>The sets of pictures that are shown with this best unit. The next one will be built before the player's eyes.</summary>
    public IEnumerable<string> GetPictures(int unitLevel)
    {
        string?[] changing = [MultiTemplatesDefinition?.GetPresetByUnitLevel(unitLevel)?.Pictures, UnitSkins.ElementAtOrDefault(unitLevel)?.Parts];
        return changing.OfType<string>().Concat(Pictures);
    }

    public int GetUnitSkinCount() => UnitSkins.Count;

    /// <summary>Above the last level they start over.</summary>
    public AUnitSkinDefinition GetUnitSkinByLevel(int level) => UnitSkins[(Math.Max(level, 1) - 1) % UnitSkins.Count];

    /// <summary>Whether the game takes the pictures of its units from their views, since not all have been drawn by hand.</summary>
    public virtual bool IsRequiresPrerendering =>
        UnitSkins.Any(static unit => unit.Skin != null || unit.SpriteFront == Sprite.Empty || unit.SpriteTop == Sprite.Empty);

    /// <summary>The view of a unit from the side; none for units of another kind.</summary>
    public abstract Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit);

    /// <summary>What shows a unit on the road, from above.</summary>
    public abstract Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit);

    /// <summary>Lets a picture of a unit turn and grow round the unit's own middle: it, or what it fills.</summary>
    public void ApplyUnitCenterPivotOffset(Image image)
    {
        var sceneObject = image.Object;
        while (sceneObject.AnchorMin == Vector2.Zero && sceneObject.AnchorMax == Vector2.One && sceneObject.Parent != null) sceneObject = sceneObject.Parent;
        sceneObject.Pivot = new Vector2(0.5f) + UnitCenterPivotOffset;
    }

    /// <summary>The view of a new unit while it is put together.</summary>
    public virtual Template? GetUnitBuildAnimTemplate(AUnitSkinDefinition unit) => BuildAnimViewTemplate ?? GetUnitTemplateInSlot(unit);

    /// <summary>Looks whose units differ much can give each its own ground.</summary>
    public virtual void ReskinNewUnitDiscoveredWindow(AUnitSkinDefinition unit, NewUnitDiscoveredWindowController window) { }

    /// <summary>Takes it back when the window has closed.</summary>
    public virtual void UnReskinNewUnitDiscoveredWindow(NewUnitDiscoveredWindowController window) { }

    public Sprite? GetRoofNumber(AUnitSkinDefinition unit) => RoofNumbers.ElementAtOrDefault(unit.Number - 1);

    public Sprite? GetUpgradeIconByType(UpgradeType type)
    {
        GlobalData.Get<GameModeSkinIDs>()!.TryGetUpgradeSpriteID(type, out var id);
        Elements.TryGet(id, out var icon);
        return icon;
    }

    /// <returns>An empty one for a kind without a workshop.</returns>
    public WorkshopSkinDefinition GetWorkshopSkinByType(UpgradeType type) => WorkshopSkins.FirstOrDefault(workshop => workshop.UpgradeType == type);

    /// <summary>Whether this look shows the way from one landscape to the next.</summary>
    public bool TryGetWorldMapWindow([NotNullWhen(true)] out WindowDefinition? window) =>
        (window = MultiTemplatesDefinition?.WorldMapWindowDefinition) != null;

    /// <summary>Nearest to the quality that is asked for.</summary>
    public BoxSkin GetBoxSkinByQuality(BoxQuality quality)
    {
        var boxes = GlobalData.Get<GameModeSkinIDs>()!.BoxSkins;
        return boxes[Math.Clamp((int)quality, 0, boxes.Count - 1)];
    }

    public Sprite? GetTimeSkipSpriteByIndex(int index) =>
        TimeSkipSkins.Count == 0 ? null : TimeSkipSkins[Math.Clamp(index, 0, TimeSkipSkins.Count - 1)];
}
