/*
 * Defines an event whose animals run on a road, together with a second look in which they stay in
 * their slots. Create makes both looks from the same animals, differing in scenery, slot template
 * and hasRoad. Event shows Look, while Mode lists LookAtRest as the override for the condition
 * IsTrackInteractionDisabled. For each animal, one picture name selects its still picture, its
 * running body and its leg, so the art set "friends" needs all three under matching names.
 */
namespace Content;

/// <summary>
/// The event in which animals run around a blanket. If the remote configuration prevents the player from sending units onto the road, the
/// animals earn money in their slots instead.
/// </summary>
public static class OldFriends
{
    /// <summary>
    /// ID is both the prefix of the game mode and the ID of the event, and Blanket is used by both
    /// sceneries. Each pair stays equal because it shares one constant.
    /// </summary>
    const string ID = "oldpets", Blanket = "blanket-violet";
    const uint Dust = 0xE9FFD0;

    static readonly WorldArt Art = new("friends");

    static AnimalViewOld Build(bool isNew)
    {
        // The pillow is requested explicitly here, and the view below relies on it: Pillow is
        // passed on with a null-forgiving operator.
        var friend = new Guest(isNew, hasPillow: true);
        var picture = Figures.Part("Figure", (128, 172), 128, 172).Assign(out var figure).Object;
        friend.Whole.Add(picture);
        // The height grows from 1 to 1.02 at 1.2 seconds and is 1 again at 2.4 seconds, where the
        // clip ends. Equal first and last values let the loop restart without a jump.
        var idle = new Clip(2.4f, loop: true).Keys(height => picture.LocalScale = new(1, height, 1), [0, 1.2f, 2.4f], 1, 1.02f, 1);
        return friend.Finish(idle, new AnimalViewOld { Figure = figure, Pillow = friend.Pillow! });
    }

    /// <summary>
    /// The templates differ in the isNew flag alone. Friend puts View into each animal's
    /// definition, and Create uses New for the build animation.
    /// </summary>
    static readonly Template<AnimalViewOld> View = new(static () => Build(isNew: false)), New = new(static () => Build(isNew: true));

    /// <summary>
    /// Each read of this property creates new definitions. Create reads it once per look, so the
    /// two looks don't share definition objects. An animal with one number after legsAt has one
    /// pair of legs, such as the duck; two numbers mean front and hind pairs.
    /// </summary>
    static IReadOnlyList<AnimalSkinDefinitionOld> Friends =>
    [
        Friend(1, "Grandpa Dash", "tortoise", pillow: 0xE85F5A, legsAt: (78, 178), 74, 164),
        Friend(2, "Puddle Duke", "duck", pillow: 0x4FA8F0, legsAt: (92, 164), 62),
        Friend(3, "Hot Diggity", "sausage", pillow: 0x5FC48A, legsAt: (86, 170), 58, 140),
        Friend(4, "Miss Truffle", "pig", pillow: 0x8A7CF0, legsAt: (88, 168), 74, 146),
        Friend(5, "Cloudia", "sheep", pillow: 0xFF8FC0, legsAt: (88, 168), 60, 146),
        Friend(6, "Shaggy McMoo", "highland", pillow: 0x3FB8B0, legsAt: (82, 174), 64, 144),
        Friend(7, "Drama Llama", "llama", pillow: 0xFFB02E, legsAt: (90, 166), 52, 146),
        Friend(8, "Sir Gallop", "steed", pillow: 0xE03A52, legsAt: (88, 168), 48, 146),
        Friend(9, "Lord Fantail", "peacock", pillow: 0xF59AD0, legsAt: (99, 157), 162),
        Friend(10, "Stardust", "unicorn", pillow: 0x8A5CF0, legsAt: (88, 168), 66, 146),
    ];

    /// <param name="legsAt">The distances of the left and the right legs from the left edge of the picture, which shows the animal from
    /// above.</param>
    /// <param name="rows">The distance of each pair of legs from the top of the picture, which shows the animal from above. Diagonally
    /// opposite legs move together.</param>
    static AnimalSkinDefinitionOld Friend(
        int number, string name, string picture, uint pillow, (float Left, float Right) legsAt, params float[] rows) => new()
        {
            Number = number,
            DisplayName = name,
            Prerender = Art[picture],
            PillowColor = Garden.Cloth(pillow),
            Template = View,
            TrackRunTemplate = new(() => Running(picture, legsAt, rows)),
        };

    /// <summary>Returns a running animal, seen from above, with its head at the bottom of the picture.</summary>
    static SceneObject Running(string picture, (float Left, float Right) legsAt, float[] rows)
    {
        // One cycle of the legs and the body takes step seconds. The legs swing by travel along
        // the picture's height, and the body turns by sway.
        const float step = 0.42f, travel = 13, sway = 2.5f;
        var animal = new SceneObject("Animal", Figures.Canvas) { LocalScale = new(0.45f) };
        var run = new Clip(step, loop: true);
        // Left and right always get opposite signs, and row 0 is the reverse of the row after it.
        // For the rows 74 and 164, the left leg at 74 and the right leg at 164 start with 13, the
        // other two with -13. A third row would move like the second, as the test asks just for
        // row 0.
        for (int row = 0; row < rows.Length; row++)
        {
            Add(legsAt.Left, rows[row], isFirst: row == 0);
            Add(legsAt.Right, rows[row], isFirst: row != 0);
        }
        // The body is added after the legs because children are listed from back to front; added
        // earlier, it would lie beneath them.
        var body = Ui.Decoration("Body", Figures.Canvas, Art["run/" + picture]).Object;
        animal.Add(body);
        // The body's sway joins the same clip as the legs, so a change of SpeedMultiplier, which
        // starts at 1, speeds up everything together and keeps the body in step with the legs.
        animal.Add(new Animator(new Parameter(AnimalUnitOnTrack.SpeedMultiplier, 1)).With(
            new State("Run", run.Swing(angle => body.SetAngle(angle), sway)).AtSpeedOf(AnimalUnitOnTrack.SpeedMultiplier)));
        return animal;

        // Adds one leg and its movement to the captured animal and clip. It has to run before the
        // animator is built from the clip, as the loop above does.
        void Add(float x, float y, bool isFirst)
        {
            var leg = Figures.Part("Leg", (128, 118), x, y).Object;
            leg.Get<Image>()!.Sprite = Art[$"run/{picture}-leg"];
            // The resting height is read once, before anything moves. The swing is added to it,
            // because SetY with the offset alone would move the leg around zero instead of around
            // its place.
            float rest = leg.AnchoredPosition.Y;
            animal.Add(leg);
            run.Swing(offset => leg.SetY(rest + offset), isFirst ? travel : -travel);
        }
    }

    /// <summary>
    /// The slot for the look with a road. Its content is an object of zero size with a payout of 0,
    /// and unlike AtRest it sets neither a gauge nor an earning trigger.
    /// </summary>
    static readonly Template<SlotUnitController> InSlot = new(static () => ItemTemplates.BuildFigure(
        static (parts, figure, _) => new AnimalSlotUnitControllerOld { Parts = parts, TemplateParent = figure },
        new("Nothing", Rect.Centre(0, 0)), Garden.Scale, payout: 0, Garden.Ground));

    /// <summary>
    /// The slot for the look without a road, where the animals earn in place: the controller
    /// therefore also gets the gauge and the trigger that plays when money is earned.
    /// </summary>
    static readonly Template<SlotUnitController> AtRest = new(static () => Garden.InSlot(static (parts, figure, gauge) => new AnimalSlotUnitControllerOld
    {
        Parts = parts,
        TemplateParent = figure,
        AnimatorTriggerOnEarned = Figures.Earned,
        Gauge = gauge,
    }));

    static readonly Template<UnitOnTrack> Runner = new(static () =>
    {
        var body = new SceneObject("Body", Rect.Centre(0, 0));
        // The clear colour and the empty sprite keep this image invisible, but it still gives the
        // runner an area of 60 by 100. The visible animal has its own object, for which Body is
        // the parent.
        var image = Ui.Picture("Touch", Rect.Centre(60, 100), Sprite.Empty);
        image.Color = Color.Clear;
        body.Add(image);
        // BuildRunner creates the shadow, trail and smoke and returns them through its out
        // parameters. They have to be handed to the unit component in the next statement, which
        // has no other reference to them.
        var runner = RoadTemplates.BuildRunner(body, out var shadow, out var trail, out var smoke);
        return runner.Add(new AnimalUnitOnTrack { Image = image, TemplateParent = body, Shadow = shadow, TurboTrail = trail, StartBoostParticles = smoke });
    });

    /// <summary>
    /// Both landscapes take the same art, blanket and dust colour, so switching between the looks
    /// changes the surroundings but not these.
    /// </summary>
    static readonly Asset<MultiTemplatesDefinition> Course = SceneryTemplates.SingleLandscape(Garden.Art, Scenery, Dust),
        Meadow = SceneryTemplates.SingleLandscape(Garden.Art, static () => Garden.Scenery(Blanket), Dust);

    /// <summary>
    /// Places things relative to the top or the bottom of the screen, so that they keep their
    /// distance from that edge at any screen height. The flowers form mirrored pairs on a width of
    /// 720: 40 on the left matches 680 on the right, and 42 matches 678.
    /// </summary>
    static SceneObject Scenery() => new LandscapeLayers(Garden.Art)
    {
        Ground = SceneryTemplates.Ground(Garden.Art),
        BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Garden.Standing("basket", 632, 1136, 0.74f) }],
        Blanket = Blanket,
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Flowers("pink", 40, 232, 0.62f), Flowers("blue", 680, 232, 0.62f) },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Flowers("blue", 42, 1030, 0.74f), Flowers("pink", 678, 1030, 0.74f) },
        ],
    }.Build();

    static Image Flowers(string color, float x, float y, float scale) => Garden.Swaying(3, Garden.Standing("flowers-" + color, x, y, scale));

    /// <summary>
    /// Landscape, friend and hasRoad belong together and must be chosen as a set. The remaining
    /// values are common to both looks; even the look without a road is given the runner template.
    /// </summary>
    static AnimalsGameModeSkinOld Create(Asset<MultiTemplatesDefinition> landscape, Template<SlotUnitController> friend, bool hasRoad) =>
        Garden.Complete(new AnimalsGameModeSkinOld
        {
            EventGameModePrefix = ID,
            MultiTemplatesDefinition = landscape,
            Pictures = [Art.Set],
            TitleSprite = Art["emblem"],
            PrimaryCurrencySkin = Garden.Money,
            UnitSkins = Friends,
            UnitTemplate = friend,
            UnitOnTrackTemplate = Runner,
            UnitBuildAnimation = Arrival.Build,
            BuildAnimViewTemplate = New,
            ScaleOnBuyControl = 0.82f,
        }, "friends", hasRoad);

    public static readonly Asset<AnimalsGameModeSkinOld>
        Look = new(() => Create(Course, InSlot, hasRoad: true)),
        LookAtRest = new(() => Create(Meadow, AtRest, hasRoad: false));

    /// <summary>
    /// The override pairs a condition with the look that replaces the usual one. The usual one is
    /// not named here, but in the Skin of Event.
    /// </summary>
    static readonly Asset<GameModeDefinition> Mode =
        new(() => GameModes.EventWith(Economies.Shortest, new GameModeSkinOverride(new IsTrackInteractionDisabled(), LookAtRest)));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 13, GameModeDefinition = Mode, Skin = Look });
}
