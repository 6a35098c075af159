namespace Content;

/// <param name="Upper">The angle of the upper arm, in degrees clockwise. At 0, the upper arm hangs straight down.</param>
public readonly record struct ArmPose(float Upper, float Lower, float Wrist, string Hand = "hand-rest");

/// <summary>A posture of the robot that explains the game, with its facial expression.</summary>
public sealed record RobotPose(float Trunk, float Head, ArmPose Left, ArmPose Right, string Eyes = "eyes-open", string Mouth = "mouth-smile")
{
    public const float DrawnWidth = 480;

    public static readonly RobotPose
        Idle = new(0, 0, new(24, -8, 176), new(-24, 10, 184)) { HoldsWrench = true },
        Hello = new(-3, 1, new(23, -4, 176), new(-87, -158, 14, "hand-open"), "eyes-happy", "mouth-open"),
        Pointing = new(3, 7, new(29, -10, 170), new(-55, -98, 80, "hand-point")),
        ThumbsUp = new(3, -2, new(33, -14, 172), new(-55, -146, 6, "hand-thumb"), "eyes-happy"),
        Surprised = new(-2, -5, new(82, 152, -22, "hand-open"), new(-86, -152, 22, "hand-open"), "eyes-wide", "mouth-open");

    /// <summary>Whether the robot holds a wrench, in the hand on the right of the picture.</summary>
    public bool HoldsWrench { get; init; }
}

/// <summary>
/// The picture of the robot that explains the game. It is a tree of joints; each part except the shadow is attached to the joint around
/// which it turns.
/// </summary>
public sealed class Robot
{
    readonly Arm _left, _right;
    readonly ImageChoice _eyes, _mouth;

    /// <param name="x">The left edge of the robot's drawing, which is 480 × 490 canvas units large before scaling; <paramref name="y"/> is
    /// its top.</param>
    public Robot(RobotPose pose, float x, float y, float scale)
    {
        Object = new("Robot", Rect.FromTopLeft(x, y, 0, 0));
        Object.SetScale(scale);
        Object.Add(Ui.Decoration("Shadow", Rect.FromTopLeft(158.9f, 460.9f, 142.1f, 18.3f), Sprites.UnitShadow));
        Body = new("Body", Rect.FromTopLeft(0, 0, 0, 0));
        Object.Add(Body);
        Wheel = new(Body, 230, 424, "wheel");
        Trunk = new(Body, 230, 372, "trunk");
        Head = new(Trunk.Object, 0, -134);
        Antenna = new(Head.Object, 0, -122, "antenna");
        Head.Add("head");
        _eyes = new(Eyes = new(Head.Object, 0, -69), "eyes-open", "eyes-happy", "eyes-wide");
        _mouth = new(new(Head.Object, 0, -22), "mouth-smile", "mouth-open");
        _left = new(Trunk.Object, -62);
        _left.Wrist.Object.LocalScale = new(-1, 1, 1);
        _right = new(Trunk.Object, 62);
        Show(pose);
    }

    /// <summary>Creates a speech bubble with a text.</summary>
    /// <param name="tail">The distance between the left edge of the bubble and that of its tail.</param>
    public static SceneObject Speech(Rect rect, float tail, float letters, string term)
    {
        var speech = Bubble(rect, tail, out _);
        speech.Add(Ui.Text("Text", Rect.Centre(0, 0, 0, 4), new TextStyle(letters).OnCream, term));
        return speech;
    }

    /// <summary>Creates an empty speech bubble.</summary>
    /// <inheritdoc cref="Speech"/>
    public static SceneObject Bubble(Rect rect, float tail, out Image tailPicture) => new("Speech", rect)
    {
        Ui.Decoration("Bubble", Rect.Fill(), Sprites.SpeechBubble),
        Ui.Decoration("Tail", Rect.At(Anchor.BottomLeft, tail, -39, 60, 52), Sprites.SpeechTail).Assign(out tailPicture),
    };

    public SceneObject Object { get; }

    /// <summary>All parts of the robot except its shadow, which stays on the ground when the robot jumps.</summary>
    public SceneObject Body { get; }
    public Joint Wheel { get; }
    public Joint Trunk { get; }
    public Joint Head { get; }
    public Joint Antenna { get; }
    public Joint Eyes { get; }

    /// <summary>The wrist of the arm with which the robot greets and points.</summary>
    public Joint Hand => _right.Wrist;

    public void Show(RobotPose pose) => Show(pose, pose, 1);

    /// <param name="fraction">The progress from the first pose to the second, from 0 to 1. The face and the hands change at 0.5.</param>
    public void Show(RobotPose from, RobotPose to, float fraction)
    {
        float trunk = Between(from.Trunk, to.Trunk);
        Trunk.Angle = trunk;
        Head.Angle = Between(from.Head, to.Head) - trunk;
        var shown = fraction < 0.5f ? from : to;
        _eyes.Show(shown.Eyes);
        _mouth.Show(shown.Mouth);
        Bend(_left, from.Left, to.Left, shown.Left.Hand);
        Bend(_right, from.Right, to.Right, shown.Right.Hand);
        _right.Wrench.Active = shown.HoldsWrench;

        float Between(float a, float b) => a + (b - a) * fraction;

        void Bend(Arm arm, ArmPose a, ArmPose b, string hand)
        {
            float upper = Between(a.Upper, b.Upper), lower = Between(a.Lower, b.Lower);
            arm.Shoulder.Angle = upper - trunk;
            arm.Elbow.Angle = lower - upper;
            arm.Wrist.Angle = Between(a.Wrist, b.Wrist) - lower;
            arm.Hand.Show(hand);
        }
    }

    /// <summary>A joint that turns the parts of the robot attached to it, by the angle of the pose plus the swing of a gesture.</summary>
    public sealed class Joint
    {
        /// <param name="x">The horizontal distance from the parent object; <paramref name="y"/> is the vertical distance,
        /// downwards.</param>
        /// <param name="picture">The name of the first sprite to attach to the joint, or null to attach none yet.</param>
        public Joint(SceneObject parent, float x, float y, string? picture = null)
        {
            Object = new(picture ?? "Joint", Rect.FromTopLeft(x, y, 0, 0));
            parent.Add(Object);
            if (picture != null) Add(picture);
        }

        public SceneObject Object { get; }

        /// <summary>The angle of this joint in the robot's pose, in degrees clockwise relative to the parent object.</summary>
        public float Angle { private get; set { field = value; Turn(); } }
        public float Swing { private get; set { field = value; Turn(); } }

        public Image Add(string picture)
        {
            var sprite = Sprite.Of("tutor/" + picture);
            var image = Ui.Decoration(picture, new(default, default, sprite.Pivot / sprite.Size, default, sprite.Size), sprite);
            Object.Add(image);
            return image;
        }

        void Turn() => Object.SetAngle(-Angle - Swing);
    }

    /// <summary>Several images on the same joint, of which only one is visible.</summary>
    sealed class ImageChoice(Joint joint, params string[] pictures)
    {
        readonly Image[] _images = Array.ConvertAll(pictures, joint.Add);

        public void Show(string picture)
        {
            foreach (var image in _images) image.Enabled = image.Object.Name == picture;
        }
    }

    sealed class Arm
    {
        public Arm(SceneObject trunk, float shoulder)
        {
            Shoulder = new(trunk, shoulder, -108);
            Elbow = new(Shoulder.Object, 0, 44);
            Elbow.Add("arm");
            Wrist = new(Elbow.Object, 0, 46);
            Shoulder.Add("arm");
            var wrench = new Joint(Wrist.Object, 0, -22, "wrench") { Angle = -122 };
            Wrench = wrench.Object;
            Wrench.Active = false;
            Hand = new(Wrist, "hand-rest", "hand-open", "hand-point", "hand-thumb");
        }

        public Joint Shoulder { get; }
        public Joint Elbow { get; }
        public Joint Wrist { get; }
        public SceneObject Wrench { get; }
        public ImageChoice Hand { get; }
    }
}
