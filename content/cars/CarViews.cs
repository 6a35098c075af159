namespace Content;

/// <summary>Puts the pictures of a body and its parts together. Places count from the upper left of the car's canvas.</summary>
static class CarViews
{
    public const float CanvasSize = 256;
    const float WheelFrame = 96, AttachmentFrame = 128;

    /// <summary>Where the middle of a part lies.</summary>
    public readonly record struct Mount(float X, float Y, float Scale = 1)
    {
        /// <param name="frame">Width and height of the part's drawing.</param>
        public Rect Of(float frame) => Rect.FromTopLeft(X - frame * Scale / 2, Y - frame * Scale / 2, frame * Scale, frame * Scale);
    }

    /// <summary>From the side. The wheels are the near ones.</summary>
    public sealed record Side(Mount RearWheel, Mount FrontWheel, Mount Back, Mount Front);

    /// <summary>From above. The wheels are those on the right; the attachments stand in the middle.</summary>
    /// <param name="IsNoseOnTop">The front attachment lies over the body.</param>
    /// <param name="AreDetailsBelowTrim">Else they lie over it.</param>
    public sealed record Top(Mount RearWheel, Mount FrontWheel, float Back, float Front, bool IsNoseOnTop = false, bool AreDetailsBelowTrim = false);

    /// <param name="name">Of the folder with its drawings.</param>
    public static CarBuildDefinition Build(string name, Side side, Top top) => new()
    {
        Pictures = "cars/" + name,
        TemplateInSlot = new(() => InSlot(side, CarParts.Picture($"bodies/{name}/trim-side"))),
        TemplateOnTrack = new(() => OnTrack(top, CarParts.Picture($"bodies/{name}/trim-top"))),
        BodySpritesOld = CarParts.Pictures($"bodies/{name}/old"),
        BodySpritesNew = CarParts.Pictures($"bodies/{name}/new"),
    };

    static CarViewInSlot InSlot(Side at, Sprite trim)
    {
        var images = FromTheSide(at.RearWheel, at.FrontWheel, Attachment("Exhaust", at.Back), Attachment("Bumper", at.Front), out var details);
        return new CarViewInSlot { Images = images, PaintAnim = Paint(images), Spray = CarBuilding.Can() }.Buildable(new("Car", Rect.Fill())
        {
            images.WheelRL, images.WheelFL, images.Exhaust, images.OldBody, images.NewBody, details, Body("Trim", trim), images.Bumper,
            images.WheelRR, images.WheelFR, images.WheelRDetail!, images.WheelFDetail!,
        });
    }

    static CarViewOnTrack OnTrack(Top at, Sprite trim)
    {
        var images = FromAbove(at.RearWheel, at.FrontWheel, Attachment("Exhaust", new(CanvasSize / 2, at.Back)),
            Attachment("Bumper", new(CanvasSize / 2, at.Front)), out var details);
        var car = new SceneObject("CarOnTrack", Rect.Centre(CanvasSize, CanvasSize))
        {
            images.WheelRL, images.WheelRR, images.WheelFL, images.WheelFR, images.Exhaust, images.Bumper, images.OldBody, images.NewBody,
            Body("Trim", trim), details,
        };
        if (at.IsNoseOnTop) images.Bumper.Object.Index = car.ChildCount;
        if (at.AreDetailsBelowTrim) details.Index--;
        return car.Add(new CarViewOnTrack { Images = images });
    }

    /// <summary>What all vehicles show from the side. Whoever asks puts it in order.</summary>
    /// <param name="details">Holds the layers on the body.</param>
    public static CarImages FromTheSide(Mount rear, Mount front, Image exhaust, Image bumper, out SceneObject details) =>
        Images(exhaust, bumper, Far(rear), rear, Far(front), front, out details) with
        {
            WheelRDetail = Wheel("WheelRDetail", rear),
            WheelFDetail = Wheel("WheelFDetail", front),
        };

    /// <inheritdoc cref="FromTheSide"/>
    public static CarImages FromAbove(Mount rear, Mount front, Image exhaust, Image bumper, out SceneObject details) =>
        Images(exhaust, bumper, rear, Mirrored(rear), front, Mirrored(front), out details);

    static CarImages Images(
        Image exhaust, Image bumper, Mount rearLeft, Mount rearRight, Mount frontLeft, Mount frontRight, out SceneObject details)
    {
        details = new("BodyDetails", Rect.Fill()) { BodyDetail.Assign(out var lowest) };
        return new()
        {
            Bumper = bumper,
            Exhaust = exhaust,
            OldBody = Body("OldBody"),
            NewBody = Part("NewBody", Rect.Fill()),
            BodyDetails = new(lowest, BodyDetailTemplate),
            WheelRL = Wheel("WheelRL", rearLeft),
            WheelRR = Wheel("WheelRR", rearRight),
            WheelFL = Wheel("WheelFL", frontLeft),
            WheelFR = Wheel("WheelFR", frontRight),
        };
    }

    public static PaintAnim Paint(CarImages images)
    {
        var paint = new PaintAnim { PaintMap = CarParts.Picture("paint/map") };
        images.NewBody.Object.Add(paint);
        return paint;
    }

    /// <summary>Gives a vehicle that is seen from the side its canvas, and the steps in which it is built.</summary>
    /// <param name="farWheel">Of a third axle, as the other two.</param>
    public static T Buildable<T>(this T car, SceneObject vehicle, Image? farWheel = null, Image? nearWheel = null, Image? wheelDetail = null)
        where T : CarViewInSlot
    {
        var animator = CarBuilding.Animator(CarBuilding.Steps.Value.Components.Select(step => step.AnimatorBool));
        _ = new SceneObject("CarInSlot", Rect.Centre(CanvasSize, CanvasSize)) { animator, new PaintArea(), vehicle, car.Spray.Can }.Add(car);
        var images = car.Images;
        animator.Bring("Wheels", new(0, -60), images.WheelRL, farWheel, images.WheelFL, images.WheelRR, nearWheel, images.WheelFR)
            .Bring("WheelDetail", new(0, -60), images.WheelRDetail, wheelDetail, images.WheelFDetail)
            .Bring("BackAttachment", new(-90, 0), images.Exhaust)
            .BringDetails("BodyDetail", new(0, 90), car)
            .Bring("FrontAttachment", new(90, 0), images.Bumper)
            .Spray(car.PaintAnim!, car.Spray);
        return car;
    }

    public static Mount Far(Mount near) => new(near.X + 9, near.Y - 4, near.Scale * 0.93f);

    public static Mount Mirrored(Mount right) => right with { X = CanvasSize - right.X };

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

    public static Image Wheel(string name, Mount at) => Part(name, at.Of(WheelFrame));

    public static Image Attachment(string name, Mount at) => Part(name, at.Of(AttachmentFrame));

    /// <summary>A grey picture that its car colours.</summary>
    public static Image Part(string name, Rect rect) =>
        new SceneObject(name, rect).Add(new Image { Material = Material.Colorize, CatchesPointer = false });

    /// <summary>Keeps the colours of its drawing.</summary>
    public static Image Body(string name, Sprite? sprite = null) =>
        new SceneObject(name, Rect.Fill()).Add(new Image { Sprite = sprite, CatchesPointer = false });
}
