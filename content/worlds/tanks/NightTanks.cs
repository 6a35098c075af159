namespace Content;

/// <summary>The tanks of the night event. Each is a single finished picture, with its muzzle on the left.</summary>
static class NightTanks
{
    public static readonly WorldArt Art = new("nighttanks");

    const float Canvas = 256;

    /// <summary>White light at all times of day, as if each tank had a lamp of its own.</summary>
    static readonly Asset<DayNightColorPreset> Lamplight = new(() => new() { Gradient = new([(0, Color.White)], [(0, 1)]) });

    public static readonly Template<Tank2View> Corks = new(() => Build(Shot.Cork));

    static readonly Template<Tank2View>
        Water = new(() => Build(Shot.Water)), Gum = new(() => Build(Shot.Gum)), Confetti = new(() => Build(Shot.Confetti));

    /// <summary>The view of a tank in the window that presents a new unit.</summary>
    public static readonly Template<Tank2View> New = new(() => Build(Shot.Cork, isNew: true));

    public static IReadOnlyList<Zorod2UnitSkinDefinition> All =>
    [
        Tank(1, "Bobbin Bug", Corks, 0.26f, 0.35f, 0xFFC928),
        Tank(2, "Saucy Sam", Water, 0.42f, 0.12f, 0xFF8AC4),
        Tank(3, "Cherry Pop", Corks, 0.22f, 0.15f, 0x16B8A6),
        Tank(4, "Copper Kettle", Water, 0.22f, 0.18f, 0x3B7BF0),
        Tank(5, "Bubble Bath", Water, 0.31f, 0.15f, 0xA06BFF),
        Tank(6, "Lucky Punch", Confetti, 0.27f, 0.16f, 0xFF8420),
        Tank(7, "Sugar Rush", Gum, 0.27f, 0.43f, 0xBDF3E4),
        Tank(8, "Captain Mallard", Water, 0.32f, 0.23f, 0x2F5FD0),
        Tank(9, "Pinata Parade", Confetti, 0.43f, 0.17f, 0xFF4F9A),
        Tank(10, "Blue Note Brass", Confetti, 0.44f, 0.14f, 0x4A7BFF),
        Tank(11, "Midnight Manor", Confetti, 0.34f, 0.42f, 0x5A3FA8),
        Tank(12, "Emerald Emperor", Confetti, 0.28f, 0.39f, 0x12B36E),
    ];

    /// <param name="x">The horizontal position of the muzzle, from 0 at the left edge of the picture to 1; <paramref name="y"/> counts from
    /// the top.</param>
    static Zorod2UnitSkinDefinition Tank(int number, string name, Template<Tank2View> view, float x, float y, uint trail) => new()
    {
        Number = number,
        DisplayName = name,
        SpriteFront = Art[$"units/tank-{number:00}"],
        TemplateOverride = view,
        TrailColor = Color.FromRgb(trail),
        MuzzleFlashPosition = new(x, y),
    };

    static Tank2View Build(Shot shot, bool isNew = false)
    {
        var image = Ui.Decoration("Picture", Rect.Fill(), Sprite.Empty);
        var light = new DayNightColorReceiver { Preset = Lamplight, TargetImage = image };
        image.Object.Add(light);
        var muzzle = new SceneObject("Muzzle", Rect.Centre(0, 0)) { shot.BuildMuzzle(default, out var fire) };
        var hull = new SceneObject("Hull", Rect.Fill()) { image, muzzle };
        var body = new SceneObject("Body", Rect.Fill().WithPivot(ItemTemplates.Foot)) { hull };
        var animator = new Animator(TankTowerView.Shoot, Arrival.JumpOut, AUnitView.SkipAllAnims).With(
            new State("Rest", new Clip(0.1f)).On(TankTowerView.Shoot, "Shoot"),
            new State("Shoot", new Clip(0.5f).At(TankTowerView.ShootWindupDuration, fire)).On(TankTowerView.Shoot, "Shoot").After("Rest"));
        var sceneObject = new SceneObject("Place", Rect.Fill()) { body };
        var tank = new SceneObject("Tank", Rect.Centre(Canvas, Canvas)) { sceneObject, animator }.Add(new Tank2View
        {
            SpriteView = image,
            ShootAnimator = animator,
            MuzzleFlashParent = muzzle,
            DayNightColorReceiver = light,
            Size = body.Add(new RelativeSize()),
            Hull = hull,
        });
        return isNew ? Arrival.AddJump(tank, animator, sceneObject) : tank;
    }
}
