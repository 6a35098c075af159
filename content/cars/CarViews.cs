namespace Content;

/// <summary>Builds the views of a car from images. Positions count from the upper left corner of the car's canvas.</summary>
static class CarViews
{
    public const float CanvasSize = 256;
    const float WheelFrame = 96, AttachmentFrame = 128;

    /// <summary>The centre of a part on the car's canvas, and the scale of its image.</summary>
    public readonly record struct Mount(float X, float Y, float Scale = 1)
    {
        /// <param name="size">The width and height of the car part's image, before <see cref="Scale"/> is applied.</param>
        public Rect ToRect(float size) => Rect.FromTopLeft(X - size * Scale / 2, Y - size * Scale / 2, size * Scale, size * Scale);
    }

    /// <summary>
    /// The positions of the parts on a car that is seen from the side. The two wheels are those on the visible side of the car.
    /// </summary>
    public sealed record Side(Mount RearWheel, Mount FrontWheel, Mount Back, Mount Front);

    /// <summary>
    /// The positions of the parts on a car that is seen from above, with its front at the bottom. The two wheels are those on the right of
    /// the drawing. Back and Front are the vertical positions of the parts at the car's back and front, such as exhaust and bumper, which
    /// are centred horizontally.
    /// </summary>
    /// <param name="IsNoseOnTop">Whether the front attachment covers the body, instead of being covered by it.</param>
    /// <param name="AreDetailsBelowTrim">Whether the car's trim, such as its windows, covers the details on the body, such as
    /// stripes.</param>
    public sealed record Top(Mount RearWheel, Mount FrontWheel, float Back, float Front, bool IsNoseOnTop = false, bool AreDetailsBelowTrim = false);

    /// <param name="name">The name of the folder with the body's drawings.</param>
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

    /// <summary>Creates the images that cars and trucks show from the side. The caller adds them to a parent, in drawing order.</summary>
    /// <param name="details">The parent of the images of the details on the body, such as stripes.</param>
    public static CarImages FromTheSide(Mount rear, Mount front, Image exhaust, Image bumper, out SceneObject details) =>
        Images(exhaust, bumper, Far(rear), rear, Far(front), front, out details) with
        {
            WheelRDetail = Wheel("WheelRDetail", rear),
            WheelFDetail = Wheel("WheelFDetail", front),
        };

    /// <summary>
    /// Creates the images that cars and trucks show from above. Unlike <see cref="FromTheSide"/>, it creates none for the rims, which are
    /// invisible from there.
    /// </summary>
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

    /// <summary>
    /// Creates an object with a vehicle and its spray can, and adds the animations in which the vehicle is put together and sprayed.
    /// </summary>
    /// <param name="farWheel">The far wheel of a third axle, if there is one. The next two parameters belong to the same axle.</param>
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

    public static Image Wheel(string name, Mount at) => Part(name, at.ToRect(WheelFrame));

    public static Image Attachment(string name, Mount at) => Part(name, at.ToRect(AttachmentFrame));

    /// <summary>Creates an image for a part of a unit. The unit's skin can colour the image.</summary>
    public static Image Part(string name, Rect rect) =>
        new SceneObject(name, rect).Add(new Image { Material = Material.Colorize, CatchesPointer = false });

    /// <summary>Creates an image that fills its parent and shows a sprite in its original colours, unlike <see cref="Part"/>.</summary>
    public static Image Body(string name, Sprite? sprite = null) =>
        new SceneObject(name, Rect.Fill()).Add(new Image { Sprite = sprite, CatchesPointer = false });
}
