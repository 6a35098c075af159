using Engine;
using Game.Visuals.Units.Cars;
using Game.Visuals.Units.Paint;

namespace Content.Cars;

/// <summary>Puts the pictures of a body and its parts together. Places count from the upper left of the car's canvas.</summary>
static class CarViews
{
    const float Canvas = 256, WheelFrame = 96, AttachmentFrame = 128;

    /// <summary>Where the middle of a part lies.</summary>
    public readonly record struct Mount(float X, float Y, float Scale = 1)
    {
        /// <param name="frame">Width and height of the part's drawing.</param>
        public Rect Of(float frame) => Rect.Drawn(X - frame * Scale / 2, Y - frame * Scale / 2, frame * Scale, frame * Scale);
    }

    /// <summary>From the side. The wheels are the near ones.</summary>
    public sealed record Side(Mount RearWheel, Mount FrontWheel, Mount Back, Mount Front);

    /// <summary>From above. The wheels are those on the right; the attachments stand in the middle.</summary>
    /// <param name="IsNoseOnTop">The front attachment lies over the body.</param>
    public sealed record Top(Mount RearWheel, Mount FrontWheel, float Back, float Front, bool IsNoseOnTop = false);

    public static CarBuildDefinition Build(string name, Side side, Top top) => new()
    {
        TemplateInSlot = new(() => InSlot(side, CarParts.Picture($"builds/{name}-trim-side"))),
        TemplateOnTrack = new(() => OnTrack(top, CarParts.Picture($"builds/{name}-trim-top"))),
        BodySpritesOld = CarParts.Pictures($"builds/{name}-old"),
        BodySpritesNew = CarParts.Pictures($"builds/{name}-new"),
    };

    static CarViewInSlot InSlot(Side at, Sprite trim)
    {
        var animator = CarBuilding.Animator();
        var paint = new PaintAnim { PaintMap = CarParts.Picture("paint/map") };
        var car = new SceneObject("CarInSlot", Rect.Centre(Canvas, Canvas))
        {
            animator,
            new PaintArea(),
            Wheel("WheelRL", Far(at.RearWheel)).Named(out var rearLeft),
            Wheel("WheelFL", Far(at.FrontWheel)).Named(out var frontLeft),
            Attachment("Exhaust", at.Back).Named(out var exhaust),
            Body("OldBody").Named(out var oldBody),
            Part("NewBody", Rect.Fill()).Named(out var newBody),
            new SceneObject("BodyDetails", Rect.Fill()) { BodyDetail.Named(out var detail) },
            Body("Trim", trim),
            Attachment("Bumper", at.Front).Named(out var bumper),
            Wheel("WheelRR", at.RearWheel).Named(out var rearRight),
            Wheel("WheelFR", at.FrontWheel).Named(out var frontRight),
            Wheel("WheelRDetail", at.RearWheel).Named(out var rearDetail),
            Wheel("WheelFDetail", at.FrontWheel).Named(out var frontDetail),
            CarBuilding.Can(out var canLabel, out var mist).Named(out var can),
        }.Add(new CarViewInSlot
        {
            Bumper = bumper,
            Exhaust = exhaust,
            OldBody = oldBody,
            NewBody = newBody,
            BodyDetail = detail,
            BodyDetailTemplate = BodyDetailTemplate,
            PaintAnim = paint,
            WheelFL = frontLeft,
            WheelFR = frontRight,
            WheelRL = rearLeft,
            WheelRR = rearRight,
            WheelFDetail = frontDetail,
            WheelRDetail = rearDetail,
            Spray = can,
            SprayColoredLabel = canLabel,
            SprayParticles = mist,
        });
        newBody.Object.Add(paint);
        animator.Bring("Wheels", new(0, -60), rearLeft, frontLeft, rearRight, frontRight)
            .Bring("WheelDetail", new(0, -60), rearDetail, frontDetail)
            .Bring("BackAttachment", new(-90, 0), exhaust)
            .BringDetails("BodyDetail", new(0, 90), car)
            .Bring("FrontAttachment", new(90, 0), bumper)
            .Spray(paint, can, car);
        return car;
    }

    static CarViewOnTrack OnTrack(Top at, Sprite trim)
    {
        var bumper = Attachment("Bumper", new(Canvas / 2, at.Front));
        var car = new SceneObject("CarOnTrack", Rect.Centre(Canvas, Canvas))
        {
            Wheel("WheelRL", at.RearWheel).Named(out var rearLeft),
            Wheel("WheelRR", Mirrored(at.RearWheel)).Named(out var rearRight),
            Wheel("WheelFL", at.FrontWheel).Named(out var frontLeft),
            Wheel("WheelFR", Mirrored(at.FrontWheel)).Named(out var frontRight),
            Attachment("Exhaust", new(Canvas / 2, at.Back)).Named(out var exhaust),
            bumper,
            Body("OldBody").Named(out var oldBody),
            Part("NewBody", Rect.Fill()).Named(out var newBody),
            Body("Trim", trim),
            new SceneObject("BodyDetails", Rect.Fill()) { BodyDetail.Named(out var detail) },
        };
        if (at.IsNoseOnTop) bumper.Object.Index = car.ChildCount;
        return car.Add(new CarViewOnTrack
        {
            Bumper = bumper,
            Exhaust = exhaust,
            OldBody = oldBody,
            NewBody = newBody,
            BodyDetail = detail,
            BodyDetailTemplate = BodyDetailTemplate,
            WheelFL = frontLeft,
            WheelFR = frontRight,
            WheelRL = rearLeft,
            WheelRR = rearRight,
        });
    }

    static Mount Far(Mount near) => new(near.X + 9, near.Y - 4, near.Scale * 0.93f);

    static Mount Mirrored(Mount right) => right with { X = Canvas - right.X };

    static readonly Template<Image> BodyDetailTemplate = new(() => BodyDetail);

    static Image BodyDetail
    {
        get
        {
            var image = Part("BodyDetail", Rect.Fill());
            image.Object.Add(new LinkedPaintAnim());
            return image;
        }
    }

    static Image Wheel(string name, Mount at) => Part(name, at.Of(WheelFrame));

    static Image Attachment(string name, Mount at) => Part(name, at.Of(AttachmentFrame));

    /// <summary>Grey, to be coloured.</summary>
    static Image Part(string name, Rect rect) =>
        new SceneObject(name, rect).Add(new Image { Material = Material.Colorize, CatchesPointer = false });

    /// <summary>Keeps the colours of its drawing.</summary>
    static Image Body(string name, Sprite? sprite = null) =>
        new SceneObject(name, Rect.Fill()).Add(new Image { Sprite = sprite, CatchesPointer = false });
}
