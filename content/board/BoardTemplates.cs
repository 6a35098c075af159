namespace Content;

/// <summary>The board and its slots.</summary>
public static class BoardTemplates
{
    /// <summary>
    /// Arranges up to twelve slots in rows of at most three. The tenth cell begins a fourth row, although this exceeds <c>MaxRows</c>,
    /// because the other rows are full.
    /// </summary>
    static readonly Asset<StandardSlotGridCalculator> Grid =
        new(() => new() { MinCols = 2, MaxCols = 3, MaxRows = 3, MaxSlotContentScale = 1.5f });

    /// <summary>The board, to which the game adds the slots.</summary>
    public static readonly Template<SlotManager> Slots = new(() =>
    {
        var building = new GameModeTimerController { Timer = { TimerID = "slotConstruction" } };
        return new SceneObject("Board", Rect.Fill())
        {
            building,
            new SceneObject("Slots", Rect.CentreColumn(516, 271, 321)).Assign(out var parent),
        }.Add(new SlotManager { SlotsParent = parent, SlotGridCalculator = Grid, SlotConstructionTimer = building });
    });

    public static readonly Template<SlotController> Slot = new(static () => BuildSlot(static (group, units, boxes, view) =>
        new SlotController { CanvasGroup = group, ContentParent = units, BoxContentParent = boxes, ViewSwitcher = view }));

    /// <summary>
    /// Returns a slot that fills its cell of the board. The visible parts are in the slot's first child, so that the board can scale them.
    /// </summary>
    /// <param name="controller">Creates the slot's component from the canvas group of the whole slot, the parent of units, the parent of
    /// boxes, and the component that shows the slot itself.</param>
    public static T BuildSlot<T>(Func<CanvasGroup, SceneObject, SceneObject, MultiTemplateSwitcher, T> controller) where T : SlotController
    {
        var group = new CanvasGroup();
        var view = new SceneObject("View", Rect.Fill());
        var root = new SceneObject("Place")
        {
            new PointerArea(),
            group,
            new SceneObject("Content", Rect.Centre(172, 172))
            {
                new CanvasGroup(), // hidden while the arrival of a new slot is animated
                view,
                new SceneObject("Items", Rect.Centre(0, 0))
                {
                    Ui.RaisedCanvas,
                    new SceneObject("Units", Rect.Centre(0, 0)).Assign(out var units),
                    new SceneObject("Boxes", Rect.Centre(0, 0)).Assign(out var boxes),
                },
            },
        };
        var slot = root.Add(controller(group, units, boxes, SceneryTemplates.Follow(MultiTemplateType.Slot, view)));
        root.Add(new SlotDragEvents { SlotController = slot });
        return slot;
    }

    /// <summary>
    /// A slot with free ground around it. The player can also drop a unit next to this slot, to merge it with the unit in the slot.
    /// </summary>
    public static readonly Template<SlotController> WideSlot = new(() =>
    {
        const float reach = 40;
        const int below = -1;
        var slot = Slot.Build();
        var area = new PointerArea();
        slot.Object.Add(new SceneObject("Round", Rect.Fill(-reach)) { new Canvas { SortingOrder = below }, area });
        slot.Object.Add(new SlotRaycastExtender { ParentSlot = slot, Area = area });
        return slot;
    });

    /// <summary>
    /// Returns the appearance of a slot in one world: its ground while it is free or occupied, and its highlights during a drag.
    /// </summary>
    public static Template<SlotView> SlotView(WorldArt art, DayNightColorPreset? light) => new(() =>
    {
        var partner = new CanvasGroup { Alpha = 0 };
        Image free = Pad(art["place-empty"]), taken = Pad(art["place"]);
        SceneryTemplates.Lit(free.Object, light);
        SceneryTemplates.Lit(taken.Object, light);
        taken.Object.Add(new DisableWhenSlotEmpty { Otherwise = free.Object });
        var mark = new SceneObject("Partner", Rect.Centre(206, 206))
        {
            partner,
            Ui.Decoration("Glow", Rect.Fill(), Sprites.PartnerGlow),
            Ui.Decoration("Ring", Rect.Centre(174, 174), Sprites.PartnerSlot),
        };
        mark.Add(Motion.Play(new Clip(0.8f, loop: true).Swing(grown => mark.LocalScale = new(1 + grown), 0.04f)));
        var hover = Ui.Decoration("Hover", Rect.Centre(174, 174), Sprites.HoveredSlot).Object;
        mark.Active = hover.Active = false;
        return new SceneObject(art.World, Rect.Fill()) { free, taken, mark, hover }
            .Add(new SlotView { CompatibilityHighlight = partner, HoverHighlight = hover });
    });

    /// <summary>Returns the animation of a new slot, which jumps out of the ground and lands in a cloud of dust.</summary>
    /// <param name="dust">The colour of the dust cloud.</param>
    public static Template SlotArrival(WorldArt art, Color dust, Hop hop) => new(() =>
    {
        var pad = Pad(art["place-empty"]).Object;
        var flash = Ui.Decoration("Flash", Rect.Centre(174, 174), Sprites.SlotFlash);
        var cloud = new Particles { Sprite = Sprites.Puff, StartColor = dust, Size = (34, 60), Speed = (60, 150), Gravity = 0, Life = (0.35f, 0.55f) };
        float lands = hop.Lands * hop.Seconds;
        var clip = hop.Play(pad)
            .Move(flash.SetAlpha, 0, 1, lands - 0.02f, lands).Move(flash.SetAlpha, 1, 0, lands + 0.05f)
            .At(lands, () => cloud.Emit(hop.Puffs))
            .At(0, static () => Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.NewSlotArrivalAnim));
        return new SceneObject("PlaceArrival", Rect.Centre(172, 172))
        {
            pad, flash, new SceneObject("Dust", Rect.Centre(130, 0, 0, -70)) { cloud }, Motion.Play(clip),
        };
    });

    /// <summary>Returns a picture of a slot's ground, or of something that covers the ground, such as a building site.</summary>
    public static Image Pad(Sprite sprite) => Ui.Decoration("Pad", Rect.Centre(158, 163, 0, -2.5f), sprite);
}
