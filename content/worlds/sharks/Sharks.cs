/*
 * Builds the animated view of a shark and lists the skins that dress it. Build nests the parts in
 * Swimmer, Leaper and Whole, so that swimming, leaping and the arrival jump each move an object of
 * their own and add up without overwriting one another. Animate then adds the states that drive
 * the two inner objects and the joints. The parts start with empty sprites, while the definitions
 * in All carry the pictures and colours for each shark.
 */
namespace Content;

public static class Sharks
{
    static readonly Asset<SharksSpeed> Speed = new(() => new(new ReferencedFloat(1)));

    public static readonly Template<SharkView> View = new(static () => Build(isNew: false)), New = new(static () => Build(isNew: true));

    /// <summary>A joint of a shark. Its angle is the sum of two movements: swimming and leaping.</summary>
    sealed class Joint(SceneObject part)
    {
        float _swim, _leap;

        /// <param name="angle">The part of the joint's angle that comes from swimming, in degrees clockwise.</param>
        public void Swim(float angle) => Turn(angle, _leap);
        public void Leap(float angle) => Turn(_swim, angle);

        /// <summary>
        /// Both angles are stored so that one movement can change without erasing the other. With a
        /// swim of 9 and a leap of 16, the part is set to -25; the minus is there because SetAngle
        /// counts anticlockwise.
        /// </summary>
        void Turn(float swim, float leap)
        {
            (_swim, _leap) = (swim, leap);
            part.SetAngle(-swim - leap);
        }
    }

    /// <summary>
    /// Builds the view of a shark. All its parts are drawn on canvases of the same size. Tail, fin and hat turn around their joints.
    /// </summary>
    /// <param name="isNew">Whether the view is for the window that presents a new shark.</param>
    static SharkView Build(bool isNew)
    {
        // Directions around 180 degrees point to the left, behind the shark, whose tail is on the
        // left and whose eyes are on the right.
        var bubbles = new Particles
        {
            Sprite = Reef.Art["trail-bubble"],
            Rate = 14,
            Size = (8, 20),
            Speed = (60, 110),
            Direction = (168, 192),
            Gravity = 0,
            Life = (0.5f, 0.9f),
        };
        // Later parts are drawn over earlier ones, so the tail lies behind the body and the fin
        // over the clothes. The two numbers of a part are its pivot on the shared canvas, which
        // for tail, fin and hat is the joint.
        var swimmer = new SceneObject("Swimmer", Figures.Canvas)
        {
            new SceneObject("Trail", Rect.FromTopLeft(20, 114, 0, 0))
            {
                bubbles, new TurboTrailController { ParticleSystem = bubbles },
            },
            Part("Tail", 64, 114).Assign(out var tail),
            Part("Body", 128, 116).Assign(out var body),
            Part("Clothes", 128, 116).Assign(out var clothes),
            Part("Fin", 136, 138).Assign(out var fin),
            Part("Eyelids", 200, 86).Assign(out var eyelids),
            Part("Hat", 176, 58).Assign(out var hat),
        };
        var leaper = new SceneObject("Leaper", Figures.Canvas) { swimmer };
        var whole = new SceneObject("Whole", Figures.Canvas) { leaper };
        // The parameters are declared here, before Animate adds the states that refer to Speed and
        // Earned.
        var animator = new Animator(new Parameter(SharkView.Speed, 1), Figures.Earned, Arrival.JumpOut, AUnitView.SkipAllAnims);
        Animate(animator, leaper, swimmer, new(tail.Object), new(fin.Object), new(hat.Object), eyelids);
        var shark = new SceneObject("Shark", Figures.Canvas) { whole, animator }.Add(new SharkView
        {
            Tail = tail,
            Body = body,
            BodyLayerUp = clothes,
            Fin = fin,
            Eyelids = eyelids,
            HeadAccessory = hat,
            Animator = animator,
            SpeedSource = Speed,
            FastestSpeed = 3,
            TurboTrails = [bubbles],
        });
        // The jump is given Whole, the outermost of the three nested objects, which neither
        // swimming nor leaping touches.
        return isNew ? Arrival.AddJump(shark, animator, whole) : shark;

        static Image Part(string name, float x, float y) => Ui.Decoration(name, Figures.PivotAt(x, y), Sprite.Empty);
    }

    static void Animate(Animator animator, SceneObject leaper, SceneObject swimmer, Joint tail, Joint fin, Joint hat, Image eyelids)
    {
        const float leap = Figures.EarnedSeconds;
        // The times have to rise, so Figures.EarnedSeconds must be greater than 0.4. Each list of
        // values below needs one value for each of these five times.
        float[] strokes = [0, 0.4f, 0.8f, 1.2f, 1.6f], leaps = [0, 0.1f, 0.25f, 0.4f, leap];
        Action<float> lids = eyelids.SetAlpha;
        // All values start and end at 0, so the loop closes without a jerk. The fin works against
        // the tail: at 0.4 seconds the tail is at 9 and the fin at -12. The swimmer's angle goes
        // to SetAngle without a minus, so a positive value turns it anticlockwise, unlike the
        // joints.
        animator.With(new State("Swim", new Clip(1.6f, loop: true)
            .Keys(tail.Swim, strokes, 0, 9, 0, -9, 0).Keys(fin.Swim, strokes, 0, -12, 0, 8, 0).Keys(hat.Swim, strokes, 0, 1.5f, 0, -1.5f, 0)
            .Keys(swimmer.SetY, strokes, 0, 2, 0, -2, 0).Keys(angle => swimmer.SetAngle(angle), strokes, 0, 1.2f, 0, -1.2f, 0)).AtSpeedOf(SharkView.Speed));
        // Calm moves nothing, which works because each track of Leap ends at rest: angles and
        // height at 0, scale at 1. Only Calm reacts to Earned, so Leap has no transition that
        // would restart it halfway.
        animator.With(
            new State("Calm", new Clip(0.1f)).On(Figures.Earned, "Leap"),
            new State("Leap", new Clip(leap)
                .Keys(tail.Leap, leaps, 0, 16, -16, 10, 0).Keys(fin.Leap, leaps, 0, -34, 10, -20, 0).Keys(hat.Leap, leaps, 0, -6, 4, 0, 0)
                .Keys(leaper.SetY, leaps, 0, -4, 14, 4, 0).Keys(leaper.SetScale, leaps, 1, 0.94f, 1.1f, 1.02f, 1)).After("Calm"));
        Figures.Blinking(animator, eyesOpen: () => lids(0), eyesShut: () => lids(1), eyesHappy: () => lids(1));
    }

    /// <summary>
    /// Each read builds a new list of new definitions, so keep the result if identity matters. The
    /// third argument names the picture in each folder: "baby" gives "units/bodies/baby" and so on.
    /// Clothes are looked up only with isDressed, and eyelids only without hidesEyes; otherwise
    /// that sprite is null.
    /// </summary>
    public static IReadOnlyList<SharkSkinDefinition> All =>
    [
        Shark(1, "Baby Bubbles", "baby", 0x0FA894, trail: (0xC4FFF0, 0x5FD9C4)),
        Shark(2, "Lemon Paddler", "paddler", 0xC47400, trail: (0xFFF3A0, 0xFFC81F), isDressed: true),
        Shark(3, "Karate Tiger", "karate", 0xE65C14, trail: (0xFFC98A, 0xFF7A1F)),
        Shark(4, "Hammer Hank", "hammer", 0x2F86F0, trail: (0xB8E2FF, 0x3F8CF5)),
        Shark(5, "Nurse Nibble", "nurse", 0xE0488E, trail: (0xFFD9E8, 0xFF85B4), isDressed: true),
        Shark(6, "Timber Saw", "saw", 0x3FA83A, trail: (0xD4F79A, 0x58BE4A)),
        Shark(7, "Cookie Cutter", "cookie", 0xA8622E, trail: (0xF0C89A, 0xA8683A), isDressed: true),
        Shark(8, "Captain Chomp", "pirate", 0x8A5BE8, trail: (0xD9C8FF, 0x8560E0), isDressed: true),
        Shark(9, "Whale Wannabe", "whale", 0x1F7AD8, trail: (0x8FD4FF, 0x2465C4)),
        Shark(10, "Rocking Thresher", "rocker", 0xE8304C, trail: (0xFFB0A0, 0xF0384E), isDressed: true, hidesEyes: true),
        Shark(11, "Goblin Wizard", "wizard", 0x6E9C10, trail: (0xF2FFB0, 0xA6D62E)),
        Shark(12, "Copper Diver", "sub", 0xD05A20, trail: (0xFFD9A8, 0xE8743A)),
        Shark(13, "Grandpa Greenland", "viking", 0x3C8ECC, trail: (0xFFFFFF, 0x9CCBEE)),
        Shark(14, "Midnight Lantern", "lantern", 0x0E9CB4, trail: (0xD9FFFA, 0x22E3D6)),
        Shark(15, "Pearl Empress", "empress", 0xC050B8, trail: (0xFFFFFF, 0xFFB0E0), isDressed: true),
        Shark(16, "King Goldfin", "king", 0xD96800, trail: (0xFFF6A8, 0xFFB81F), isDressed: true),
    ];

    /// <param name="color">The colour with which the bubble around the shark fills up during a lap.</param>
    /// <param name="trail">The range of colours for the small bubbles behind the shark.</param>
    static SharkSkinDefinition Shark(
        int number, string name, string picture, uint color, (uint From, uint To) trail, bool isDressed = false, bool hidesEyes = false) => new()
        {
            Number = number,
            DisplayName = name,
            Prerender = Reef.Art["units/" + picture],
            EffectsColor = new(Color.FromRgb(color)),
            TrailGradient = new([(0, Color.FromRgb(trail.From)), (1, Color.FromRgb(trail.To))], [(0, 1)]),
            TailSprite = Reef.Art["units/tails/" + picture],
            BodySprite = Reef.Art["units/bodies/" + picture],
            BodySpriteLayerUp = isDressed ? Reef.Art["units/clothes/" + picture] : null,
            FinSprite = Reef.Art["units/fins/" + picture],
            EyelidsSprite = hidesEyes ? null : Reef.Art["units/eyelids/" + picture],
            HeadAccessorySprite = Reef.Art["units/hats/" + picture],
        };
}
