/*
 * Builds the scene templates of the zoo's board and its slots. Board creates the meadow, path,
 * fences and scenery and hands the parts that later code needs to ZooSlotManager,
 * ZooBackgroundScaler and the spawners of the fence poles; the slot templates are built
 * separately, and Zoo puts them into the skin of the event. Positions are written in coordinates
 * of the 720 × 1280 layout. Thing turns them into fractions of the meadow, so that they spread out
 * on taller screens, while Standing keeps scenery at a fixed distance from the top or bottom of
 * the layout.
 */
using System.Numerics;

namespace Content;

/// <summary>The board of the zoo event: a meadow with a fence, and visitors around it.</summary>
static class Enclosure
{
    /// <summary>
    /// The area in which the centres of all slots have to be, in the 720 × 1280 layout. On taller screens, this area becomes taller, too.
    /// </summary>
    const float Left = 190, Top = 372, Width = 340, Height = 488;

    /// <summary>
    /// The bottom margin is 1280 - 372 - 488 = 420, so the meadow ends at y = 860 in the layout. As
    /// margins are given instead of a height, a taller screen makes the meadow taller.
    /// </summary>
    static Rect Meadow => Rect.CentreColumn(Width, Top, 1280 - Top - Height);

    static readonly Asset<ZooSlotGridCalculator> Grid = new(() => new());

    public static readonly Template<SlotController> Slot = new(() =>
    {
        var slot = BoardTemplates.BuildSlot(static (group, units, boxes, view) =>
            new DraggableSlotController { CanvasGroup = group, ContentParent = units, BoxContentParent = boxes, ViewSwitcher = view });
        // These two components refer to the slot itself, so they can only be added once BuildSlot
        // has returned it.
        slot.Object.Add(new SlotPreciseRaycastCatcher { Slot = slot });
        slot.Object.Add(new ZooAnimalWalk { Slot = slot });
        return slot;
    });

    /// <summary>The view of a slot in the zoo. The slot itself is invisible; only its highlights are shown.</summary>
    public static readonly Template<SlotView> SlotView = new(() =>
    {
        var partner = new CanvasGroup { Alpha = 0 };
        var glow = new SceneObject("Partner", Rect.Centre(206, 206)) { partner, Ui.Decoration("Glow", Rect.Fill(), Sprites.PartnerGlow) };
        // The loop changes the scale of the partner glow by up to 4%, so it pulses, while the
        // hover highlight stays still.
        glow.Add(Motion.Play(new Clip(0.8f, loop: true).Swing(grown => glow.SetScale(1 + grown), 0.04f)));
        var hover = Ui.Decoration("Hover", Rect.Centre(206, 206), Sprites.PartnerGlow).Object;
        // Both highlights start inactive. The partner glow is also hidden by its CanvasGroup with
        // alpha 0, so it needs both an active object and a higher alpha to become visible.
        glow.Active = hover.Active = false;
        return new SceneObject("Place", Rect.Fill()) { glow, hover }.Add(new SlotView { CompatibilityHighlight = partner, HoverHighlight = hover });
    });

    /// <summary>
    /// Ui.Puffs has to stand before the clip, because it assigns the puff that the clip plays at
    /// its start.
    /// </summary>
    public static readonly Template SlotArrival = new(() => new SceneObject("PlaceArrival", Rect.Centre(0, 0))
    {
        Ui.Puffs(Rect.Centre(60, 0, 0, -40), out var puff), Motion.Play(new Clip(0.5f).At(0, puff)),
    });

    public static readonly Template NextSlot = new(() =>
    {
        var site = BuildingTemplates.Build(new NextSlotPlaceholderActivationSimpleFade(), Zoo.Art["site"]);
        site.Rect = Rect.At(Anchor.Bottom, 292, 150, 0, 0);
        site.SetScale(0.66f);
        return site;
    });

    public static readonly Template<SlotManager> Board = new(() =>
    {
        // The same timer is a child of the board and the SlotConstructionTimer of the slot
        // manager, so both have to use this one object.
        var building = new GameModeTimerController { Timer = { TimerID = "slotConstruction" } };
        // Both parents have the rectangle of the meadow, because Thing returns anchors that are
        // fractions of it. In a parent of another shape, the things would land elsewhere.
        SceneObject grass = new("Grass", Meadow), slots = new("Places", Meadow);
        // These lie on the ground. Their parent comes before the slots in the board, so animals
        // walk over them and they need no canvas of their own.
        SceneObject[] flat =
        [
            Thing("tuft", 578, 424), Thing("tuft", 270, 470, 0.9f), Thing("tuft", 140, 560), Thing("tuft", 430, 596, 0.9f, isMirrored: true),
            Thing("tuft", 372, 790, 0.9f), Thing("tuft", 582, 800, isMirrored: true),
            Thing("daisies", 290, 500), Thing("daisies", 448, 560, 0.9f, isMirrored: true), Thing("daisies", 250, 640, 0.8f),
            Thing("daisies", 400, 830), Thing("daisies", 540, 800, 0.8f, isMirrored: true), Thing("daisies", 130, 480, 0.8f),
            Thing("daisies", 300, 850, 0.8f, isMirrored: true),
        ];
        // These share their parent with the slots, so that they can be sorted among the animals.
        // Code that goes through the children of SlotsParent therefore also meets objects that are
        // not slots.
        SceneObject[] upright =
        [
            Thing("rocks", 528, 348, 1.05f), Thing("berry-bush", 174, 350, 0.95f), Thing("log", 500, 886, 1.2f), Thing("trough", 372, 690),
            Thing("ball", 562, 914, 1.1f),
            Swaying(Thing("flowers-pink", 570, 408, 0.8f)), Swaying(Thing("flowers-blue", 570, 690, 0.8f)),
            Swaying(Thing("flowers-pink", 146, 746, 0.7f)), Swaying(Thing("flowers-blue", 156, 934, 0.8f)),
        ];
        foreach (var thing in flat) grass.Add(thing);
        foreach (var thing in upright)
        {
            thing.Add(Ui.RaisedCanvas); // so that animals can be drawn in front of the decoration or behind it
            slots.Add(thing);
        }
        // The order of the children matters in two ways. Path has to assign the path before the
        // scaler takes it, and the scaler has to exist before the fences get it. Later children
        // are also drawn over earlier ones, so the front scenery comes last.
        return new SceneObject("Board", Rect.Fill())
        {
            building,
            new ZooSlotsLayoutGraphicRaycaster(),
            Path(out var path),
            new ZooBackgroundScaler { Clutter = [.. flat, .. upright], ClutterBaseScale = 1.55f, RoadScalers = [path] }.Assign(out var scaler),
            new SceneObject("Back", Ui.ReferenceScreen(Anchor.Top)) { Fence(Rect.FromTopLeft(118, 288, 484, 0), scaler) },
            SideFence(110, scaler),
            SideFence(610, scaler),
            new SceneObject("Water", Ui.ReferenceScreen(Anchor.Top)) { Standing("pond", 344, 344, 0.82f) },
            grass,
            slots,
            Front(scaler),
        }.Add(new ZooSlotManager { SlotsParent = slots, SlotGridCalculator = Grid, SlotConstructionTimer = building });
    });

    /// <summary>Returns a decoration of the meadow. <see cref="ZooBackgroundScaler"/> scales it further.</summary>
    static SceneObject Thing(string name, float x, float y, float scale = 1, bool isMirrored = false)
    {
        // Anchors count from the bottom, so y is turned round. The trough at (372, 690) gets (372
        // - 190) / 340 ≈ 0.54 and 1 - (690 - 372) / 488 ≈ 0.35. Values outside 0 to 1 lie beside
        // the meadow: a tuft at x = 140 gets about -0.15.
        var (sprite, position) = (Zoo.Art[name], new Vector2((x - Left) / Width, 1 - (y - Top) / Height));
        var thing = Ui.Decoration(name, new(position, position, sprite.Pivot / sprite.Size, default, sprite.Size * scale), sprite).Object;
        // Half a turn about the vertical axis mirrors the picture around its pivot, so the thing
        // stays at its place.
        if (isMirrored) thing.LocalAngles = new(0, 180, 0);
        return thing;
    }

    static SceneObject Path(out RoadScaler path)
    {
        // The pieces form a grid of 3 × 3, row by row from south to north and from west to east.
        // The middle has no piece, but keeps its entry, so that the index of a piece still tells
        // its place.
        string?[] names = ["south-west", "south", "south-east", "west", null, "east", "north-west", "north", "north-east"];
        // The pieces get no rectangle here, as their layout is left to RoadScaler.
        SceneObject?[] pieces = [.. names.Select(name => name == null ? null : Ui.Decoration(name, default, Zoo.Art["path/" + name]).Object)];
        path = new RoadScaler { Pieces = pieces, CornerDefaultSize = new(64), BaseScale = 1.7f };
        var road = new SceneObject("Path", Rect.CentreColumn(496, 278, 330)) { path };
        foreach (var piece in pieces)
            if (piece != null) road.Add(piece);
        return road;
    }

    /// <param name="line">A rectangle without height: the line on which the fence stands.</param>
    static SceneObject Fence(Rect line, ZooBackgroundScaler scaler)
    {
        var fence = new SceneObject("Fence", line) { Rail("fence-rail", new(0, 0.5f), new(1, 0.5f)), Poles(0.9f, isVertical: false, scaler) };
        // The end poles are added last, so they cover the ends of the rail and the poles that are
        // spawned there.
        fence.Add(Pole("fence-end-left", 0.78f, Anchor.Left));
        fence.Add(Pole("fence-end-right", 0.78f, Anchor.Right));
        return fence;
    }

    static SceneObject SideFence(float x, ZooBackgroundScaler scaler)
    {
        const float back = 288, first = 312, last = 950;
        // The fence stretches from 288 below the top of the screen to 1280 - 950 = 330 above the
        // bottom, so it grows with the screen as the meadow does.
        var line = Rect.CentreColumn(0, back, 1280 - last);
        // CentreColumn puts the line at x = 360, the middle of the layout, so x = 110 becomes an
        // offset of -250 and x = 610 one of 250. The poles start 312 - 288 = 24 below the upper
        // end of the rail.
        return new("SideFence", line with { Position = line.Position + new Vector2(x - 360, 0) })
        {
            Rail("fence-rail-side", new(0.5f, 0), new(0.5f, 1)),
            new SceneObject("Poles", Rect.Fill(0, first - back, 0, 0)) { Poles(0.72f, isVertical: true, scaler) },
        };
    }

    /// <summary>
    /// Returns a rail that is always as long as its fence. <paramref name="from"/> and <paramref name="to"/> are the anchors of its ends.
    /// </summary>
    static Image Rail(string name, Vector2 from, Vector2 to)
    {
        var sprite = Zoo.Art[name];
        // The size is added to the distance between the anchors, so it has to be 0 along the rail.
        // From (0, 0.5) to (1, 0.5), the factor is (1, 1) - (1, 0) = (0, 1): the anchors give the
        // length and the sprite gives the thickness.
        return Ui.Decoration(name, new(from, to, sprite.Pivot / sprite.Size, default, sprite.Size * (Vector2.One - (to - from))), sprite);
    }

    static SceneObject Poles(float scale, bool isVertical, ZooBackgroundScaler scaler)
    {
        const float spacing = 62;
        var (first, last) = isVertical ? (Anchor.Top, Anchor.Bottom) : (Anchor.Left, Anchor.Right);
        var poles = new SceneObject("Poles", Rect.Fill());
        // The spawner gets its measures from three empty markers: the two ends, which move with
        // their anchors when the fence stretches, and a neighbour that stays 62 units from the
        // start. Y points up, so the neighbour in a vertical fence has a negative offset.
        return new SceneObject("Line", Rect.Fill())
        {
            Reference(first, default).Assign(out var start),
            Reference(first, isVertical ? new(0, -spacing) : new(spacing, 0)).Assign(out var neighbor),
            Reference(last, default).Assign(out var end),
            poles,
        }.Add(new ZooFencePolesSpawner
        {
            ZooBackgroundScaler = scaler,
            ReferencePoleStart = start,
            ReferencePoleEnd = end,
            ReferencePoleNeighbor = neighbor,
            PolesParent = poles,
            PoleTemplate = new(() => Pole("fence-pole", scale, Anchor.Centre)),
            IsVertical = isVertical,
        }).Object;

        static SceneObject Reference(Vector2 corner, Vector2 position) => new("Reference", new(corner, corner, Anchor.Centre, position, default));
    }

    static Image Pole(string name, float scale, Vector2 position)
    {
        var sprite = Zoo.Art[name];
        // Both anchors are the same point, so the pole keeps its size when the fence stretches,
        // and the pivot of its sprite stands on that point.
        return Ui.Decoration(name, new(position, position, sprite.Pivot / sprite.Size, default, sprite.Size * scale), sprite);
    }

    /// <summary>Returns scenery that is drawn in front of the animals, such as visitors, plants, the gate and the front fence.</summary>
    static SceneObject Front(ZooBackgroundScaler scaler) => new("Front", Rect.Fill())
    {
        Ui.RaisedCanvas,
        new SceneObject("Top", Ui.ReferenceScreen(Anchor.Top))
        {
            Standing("bush", 44, 238, 0.58f),
            Standing("berry-bush", 676, 238, 0.58f),
            Hopping(Standing("visitor-lady", 62, 404, 0.86f)),
            Hopping(Standing("visitor-boy", 66, 498, 0.8f)),
            Swaying(Standing("visitor-girl", 652, 452, 0.84f, isMirrored: true)),
            Swaying(Standing("flowers-pink", 654, 606, 0.7f)),
            Standing("gate", 360, 253, 0.84f),
            Capacity(),
        },
        new SceneObject("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
        {
            Fence(Rect.FromTopLeft(118, 968, 484, 0), scaler),
            Hopping(Standing("visitor-keeper", 656, 742, 0.88f, isMirrored: true)),
            Swaying(Standing("flowers-blue", 62, 660, 0.7f)),
            Swaying(Standing("visitor-girl", 62, 812, 0.84f)),
            Hopping(Standing("visitor-boy", 648, 860, 0.8f, isMirrored: true)),
            Standing("bush", 46, 1032, 0.62f),
            Hopping(Standing("visitor-lady", 214, 1030, 0.82f)),
            Hopping(Standing("visitor-boy", 268, 1034, 0.74f)),
            Swaying(Standing("visitor-girl", 500, 1032, 0.8f, isMirrored: true)),
            Standing("berry-bush", 674, 1032, 0.62f),
            Booth(),
        },
    };

    static SceneObject Standing(string name, float x, float y, float scale, bool isMirrored = false)
    {
        // Unlike in Thing, x and y are used as layout coordinates, so the parent has to be a
        // reference screen and not the meadow.
        var image = SceneryTemplates.Standing(Zoo.Art, name, x, y, scale);
        return (isMirrored ? SceneryTemplates.Mirrored(image) : SceneryTemplates.RoundPivot(image)).Object;
    }

    /// <summary>Makes a flower, or a child with a balloon, sway gently.</summary>
    static SceneObject Swaying(SceneObject thing)
    {
        // The random duration keeps neighbouring things from swaying in step.
        thing.Add(Motion.Play(new Clip(Chance.Range(2.5f, 4f), loop: true).Swing(angle => thing.SetAngle(angle), 3)));
        return thing;
    }

    /// <summary>Makes a visitor hop twice every few seconds.</summary>
    static SceneObject Hopping(SceneObject visitor)
    {
        // The height of the ground is read once, here, so the visitor needs its final position
        // before this call. With seconds = 5, it rests for 4.4 seconds, hops from 4.4 to 4.7 and
        // again from 4.7 to 5, and then the loop starts anew.
        float seconds = Chance.Range(4f, 9f), jump = 0.3f, ground = visitor.AnchoredPosition.Y;
        visitor.Add(Motion.Play(new Clip(seconds, loop: true)
            .Hop(visitor.SetY, ground, 4, seconds - 2 * jump, seconds - jump).Hop(visitor.SetY, ground, 4, seconds - jump, seconds)));
        return visitor;
    }

    /// <summary>Returns the bar that shows how many slots are occupied.</summary>
    static SceneObject Capacity()
    {
        var bar = Ui.Decoration("Capacity", Rect.FromTopLeft(300, 235, 120, 16), Sprites.BarTrack).Object;
        var fill = Ui.Decoration("Fill", Rect.Fill(), Sprites.DoneFill).Object.Add(new AnchoredProgressBarFill());
        var marks = new SceneObject("Marks", Rect.Fill()) { new Row { Spacing = 2 } };
        var segments = marks.Add(new ProgressBarSegmentsController { SegmentTemplate = new(static () => Ui.Plain("Mark", default, Color.White.Faded(0.18f))) });
        // The marks come after the fill, so that they stay visible on top of it. The margin of 3
        // leaves 114 × 10 of the track's 120 × 16 for them.
        bar.Add(new SceneObject("Inside", Rect.Fill(3)) { fill, marks });
        bar.Add(new SlotsCapacityProgressBar { Fill = fill, SegmentsController = segments });
        return bar;
    }

    /// <summary>
    /// Returns the ticket booth, which slides into view when the last slot has been built. Until then, the construction site of the next
    /// slot needs the space.
    /// </summary>
    static SceneObject Booth()
    {
        const float scale = 0.78f;
        var sprite = Zoo.Art["ticket-booth"];
        var room = new LayoutElement();
        var booth = Ui.Decoration("Booth", default, sprite);
        // The row sets the size of its children, so the scale goes into the minimum size instead
        // of the booth's own rectangle.
        booth.Object.Add(new LayoutElement { MinSize = sprite.Size * scale });
        // The top is calculated from the height of the sprite, so the booth stands on y = 1147
        // whatever its picture measures. While the padder keeps the site 420 wide, the booth
        // begins at 593 + 420 = 1013, outside the 720 units of the layout. Without the padding it
        // moves left to 593.
        return new("Row", Rect.FromTopLeft(593, 1147 - sprite.Size.Y * scale, 240, sprite.Size.Y * scale))
        {
            new Row { ChildAlignment = Anchor.BottomLeft, ChildForceExpandWidth = false, ChildForceExpandHeight = false },
            new SceneObject("Site") { room, new NextSlotPlaceholderPadder { Width = 420, LayoutElement = room } },
            booth,
        };
    }
}
