namespace Content;

public static class Animals
{
    const string Earned = "Earned";

    /// <summary>
    /// Canvas is the width and height of an animal's picture. Ground is how far the ground is above the picture's lower edge.
    /// </summary>
    const float Canvas = 256, Ground = 72;

    public static readonly Template<ZooUnitView> View = new(static () => Build(isNew: false)), New = new(static () => Build(isNew: true));

    /// <param name="isNew">Whether the view is for the window that presents a new animal.</param>
    static ZooUnitView Build(bool isNew)
    {
        var canvas = Rect.Centre(Canvas, Canvas);
        var animal = Ui.Picture("Animal", canvas.WithPivot(ItemTemplates.Foot), Sprite.Empty);
        animal.CatchesPointer = !isNew;
        var shadow = Ui.UnitShadow(Rect.Centre(0, 20, 0, Ground - Canvas / 2)).Object;
        var whole = new SceneObject("Whole", canvas) { shadow, animal };
        var animator = new Animator(ZooUnitView.IsWalking, ZooUnitView.Step, Earned, Arrival.JumpOut, AUnitView.SkipAllAnims);
        Animate(animator, animal.Object);
        var view = new SceneObject("ZooAnimal", canvas) { whole, animator, new FasterDuringSpeedUp { Animator = animator, RelinkOnParentChange = true } }
            .Add(new ZooUnitView { UnitSprite = animal, Shadow = shadow, Animator = animator, Size = isNew ? null : whole.Add(new RelativeSize()) });
        return isNew ? Arrival.AddTreatAndJump(view, animator, whole) : view;
    }

    /// <summary>Adds the animations of an animal. Its picture turns and stretches around the feet.</summary>
    static void Animate(Animator animator, SceneObject animal)
    {
        const float breath = 2.4f, sway = 1, step = 0.5f, jump = 0.45f;
        float ground = animal.AnchoredPosition.Y;
        float[] halves = [0, 0.5f, 1];
        Action<float> width = x => animal.LocalScale = animal.LocalScale with { X = x }, height = y => animal.LocalScale = animal.LocalScale with { Y = y };
        Action<float> turn = angle => animal.SetAngle(-angle), lift = y => animal.SetY(ground + y);
        animator.With(
            new State("Idle", new Clip(breath, loop: true).Hold(turn, 0).Hold(lift, 0)
                .Keys(height, Times(breath, halves), 1, 1.02f, 1).Keys(width, Times(breath, halves), 1, 0.99f, 1))
                .On(Earned, Earned).On(ZooUnitView.Step, ZooUnitView.Step).While(ZooUnitView.IsWalking, "Walk"),
            new State("Walk", new Clip(sway, loop: true).Hold(width, 1).Hold(height, 1).Hold(lift, 0)
                .Keys(turn, Times(sway, halves), -1.5f, 1.5f, -1.5f))
                .On(ZooUnitView.Step, ZooUnitView.Step).On(Earned, Earned).Unless(ZooUnitView.IsWalking, "Idle"),
            new State(ZooUnitView.Step, new Clip(step).Hold(width, 1)
                .Keys(lift, Times(step, 0, 0.4f, 0.8f, 1), 0, 13, 0, 0)
                .Keys(turn, Times(step, 0, 0.3f, 0.7f, 1), 0, -6, 3, 0)
                .Keys(height, Times(step, 0, 0.1f, 0.4f, 0.8f, 1), 1, 0.94f, 1.05f, 0.93f, 1)).After("Walk"),
            new State(Earned, new Clip(jump).Hold(turn, 0)
                .Keys(height, Times(jump, 0, 0.2f, 0.5f, 0.8f, 1), 1, 0.86f, 1.12f, 0.97f, 1)
                .Keys(width, Times(jump, 0, 0.2f, 0.5f, 0.8f, 1), 1, 1.09f, 0.95f, 1.02f, 1)
                .Keys(lift, Times(jump, 0, 0.2f, 0.5f, 0.85f, 1), 0, 0, 16, 0, 0)).After("Idle"));

        static float[] Times(float seconds, params float[] fractions) => [.. fractions.Select(fraction => seconds * fraction)];
    }

    /// <summary>An animal in its slot. The sign with its level fills up during each lap.</summary>
    public static readonly Template<SlotUnitController> InSlot = new(() =>
    {
        const float scale = ItemTemplates.UnitSize / Canvas, signScale = 0.88f;
        var fill = Layer("Fill");
        (fill.Kind, fill.From) = (ImageKind.Filled, Side.Left);
        var level = new SceneObject("Level", Rect.Centre(0, 0))
        {
            new Canvas { SortingOrder = 1 }, // otherwise an animal in front would hide the sign with the unit's level
            Layer("Glow").Assign(out var glow), Layer("Track"), fill, Ui.Text("Number", Rect.Centre(0, 0), new(21)).Assign(out var number),
        };
        return ItemTemplates.BuildFigure((parts, figure, payout) => new ZooSlotUnitController
        {
            Parts = parts,
            TemplateParent = figure,
            FlippingTransform = figure,
            LevelTextPivot = level,
            Ghost = parts.GhostImage.Object,
            AnimatorTriggerOnEarned = Earned,
            Gauge = new(fill, glow, payout) { Min = 0.06f, Max = 0.94f },
        }, gauge: null, scale, payout: 76, ground: (Ground - Canvas / 2) * scale, new(level, number));

        static Image Layer(string name)
        {
            var sprite = Zoo.Art["level-" + name.ToLowerInvariant()];
            var layer = Ui.Decoration(name, Rect.Centre(sprite.Size.X * signScale, sprite.Size.Y * signScale), sprite);
            layer.Kind = ImageKind.Simple;
            return layer;
        }
    });

    public static IReadOnlyList<ZooUnitSkinDefinition> All =>
    [
        Animal(1, "Crumbs", "mouse", 0x9A8CC8, 1, level: -47.5f, shadow: (-29.1f, 179)),
        Animal(2, "Sir Chillsworth", "penguin", 0x3F8CF0, 1.04f, level: -48, shadow: (-9.4f, 190), growth: 0.96f),
        Animal(3, "Miss Pinky", "flamingo", 0xFF6FA8, 1.08f, level: -47, shadow: (-8.8f, 87), growth: 1.04f),
        Animal(4, "Bananas Joe", "monkey", 0xE08A2A, 1.12f, level: -48, shadow: (-14.7f, 169)),
        Animal(5, "Snappy Smile", "crocodile", 0x4FBF3A, 1.17f, level: -47.5f, shadow: (-18.7f, 159)),
        Animal(6, "Jab & Joey", "kangaroo", 0xF5703A, 1.22f, level: -47, shadow: (-26.7f, 220), growth: 1.06f),
        Animal(7, "Bamboo Bo", "panda", 0x6BBF3A, 1.27f, level: -47.5f, shadow: (-23.5f, 183)),
        Animal(8, "Curly King", "lion", 0xFFA81F, 1.32f, level: -47.5f, shadow: (-19.8f, 176)),
        Animal(9, "Bubble Bertha", "hippo", 0xA874F0, 1.37f, level: -47.5f, shadow: (-25, 182)),
        Animal(10, "Pyjama Zeb", "zebra", 0x2FB8C8, 1.42f, level: -47.5f, shadow: (-12.6f, 189)),
        Animal(11, "Sunny Sahara", "camel", 0xF08A3A, 1.48f, level: -47.5f, shadow: (-20.4f, 162)),
        Animal(12, "Officer Doughnut", "rhino", 0x4F9AD8, 1.54f, level: -47.5f, shadow: (-31.3f, 178)),
        Animal(13, "Scarfy Sky", "giraffe", 0xF5A81F, 1.6f, level: -46, shadow: (-21.6f, 141), growth: 1.16f),
        Animal(14, "Royal Trumpet", "elephant", 0x3FA8F5, 1.67f, level: -47, shadow: (-31.2f, 178)),
        Animal(15, "Crystalsaurus", "dinosaur", 0x1FC88A, 1.73f, level: -46.5f, shadow: (-1.7f, 148)),
        Animal(16, "Emperor Blaze", "dragon", 0xFFB01F, 1.8f, level: -46, shadow: (-24.7f, 184)),
    ];

    /// <param name="color">The colour with which the level sign fills up during a lap.</param>
    /// <param name="weight">Determines how large the animal is drawn, relative to the heaviest visible animal.</param>
    /// <param name="level">The vertical position of the level sign relative to the centre of the slot. It is multiplied by the animal's
    /// scale.</param>
    /// <param name="shadow">The horizontal position of the shadow relative to the centre of the canvas, and its width.</param>
    /// <param name="growth">An additional factor for the size of this animal.</param>
    static ZooUnitSkinDefinition Animal(
        int number, string name, string picture, uint color, float weight, float level, (float X, float Width) shadow, float growth = 1) => new()
        {
            Number = number,
            DisplayName = name,
            Prerender = Zoo.Art["units/" + picture],
            EffectsColor = new(Color.FromRgb(color)),
            ScaleWeight = weight,
            BaseScale = 1.2f,
            ScaleMultiplier = growth,
            LevelTextVerticalOffset = level,
            Shadow = shadow,
        };
}
