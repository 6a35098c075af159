using static Content.CarViews;
using Mount = Content.CarViews.Mount;

namespace Content;

/// <summary>
/// Builds the views of trucks, as <see cref="CarViews"/> does for cars. Trucks use <see cref="CarImages.Exhaust"/> for the part that
/// carries the load.
/// </summary>
static class TruckViews
{
    /// <summary>
    /// SideScale makes trucks a little smaller in the side view. Ground is the height of the ground, as a fraction of the canvas.
    /// </summary>
    const float SideScale = 0.94f, Ground = 72 / CanvasSize;

    /// <summary>The positions of a truck's parts in the side view. The wheels are those on the near side.</summary>
    public sealed record Side(Mount RearWheel, Mount FrontWheel, Mount Front, Mount? MiddleWheel = null);

    /// <summary>
    /// The positions of the parts on a truck that is seen from above. The wheels are those on the right of the drawing. Front is the
    /// vertical position of the headlights, which are centred.
    /// </summary>
    /// <param name="Rise">The distance by which a truck is moved up, because its drawing lies below the centre of the canvas.</param>
    public sealed record Top(Mount RearWheel, Mount FrontWheel, float Front, Mount? MiddleWheel = null, float Scale = 1, float Rise = 0);

    public static CarBuildDefinition Build(string name, Side side, Top top) => new()
    {
        TemplateInSlot = new(() => InSlot(side, "builds/" + name)),
        TemplateOnTrack = new(() => OnTrack(top, "builds/" + name)),
        BodySpritesOld = TruckParts.Pictures($"builds/{name}-old"),
        BodySpritesNew = TruckParts.Pictures($"builds/{name}-new"),
    };

    static TruckCarViewInSlot InSlot(Side at, string name)
    {
        var images = FromTheSide(at.RearWheel, at.FrontWheel, Carrier(out var cargo), Attachment("Bumper", at.Front), out var details);
        SceneObject far = new("FarWheels", Rect.Fill()) { images.WheelRL, images.WheelFL };
        SceneObject near = new("NearWheels", Rect.Fill()) { images.WheelRR, images.WheelFR, images.WheelRDetail!, images.WheelFDetail! };
        var truck = new TruckImages { NewBodyBack = Coat(name + "-back-side"), CargoDetails = cargo };
        if (at.MiddleWheel is { } middle)
        {
            truck = truck with
            {
                WheelML = CarViews.Wheel("WheelML", Far(middle)).In(far),
                WheelMR = CarViews.Wheel("WheelMR", middle).In(near),
                WheelMDetail = CarViews.Wheel("WheelMDetail", middle).In(near),
            };
        }
        var vehicle = new SceneObject("Truck", Rect.Fill().WithPivot(new(0.5f, Ground)))
        {
            far, images.OldBody, truck.NewBodyBack, images.Exhaust, images.NewBody, details, Body("Trim", TruckParts.Picture(name + "-trim-side")),
            images.Bumper, near,
        };
        vehicle.SetScale(SideScale);
        return new TruckCarViewInSlot { Images = images, PaintAnim = Paint(images), Spray = CarBuilding.Can(), Truck = truck }
            .Buildable(vehicle, truck.WheelML, truck.WheelMR, truck.WheelMDetail);
    }

    static TruckCarViewOnTrack OnTrack(Top at, string name)
    {
        var images = FromAbove(at.RearWheel, at.FrontWheel, Carrier(out var cargo), Attachment("Bumper", new(CanvasSize / 2, at.Front)), out var details);
        SceneObject wheels = new("Wheels", Rect.Fill()) { images.WheelRL, images.WheelRR, images.WheelFL, images.WheelFR };
        var truck = new TruckImages { NewBodyBack = Coat(name + "-back-top"), CargoDetails = cargo };
        if (at.MiddleWheel is { } middle)
        {
            truck = truck with
            {
                WheelML = CarViews.Wheel("WheelML", middle).In(wheels),
                WheelMR = CarViews.Wheel("WheelMR", Mirrored(middle)).In(wheels),
            };
        }
        var vehicle = new SceneObject("Truck", Rect.Centre(CanvasSize, CanvasSize, 0, at.Rise))
        {
            wheels, images.OldBody, truck.NewBodyBack, images.NewBody, Body("Trim", TruckParts.Picture(name + "-trim-top")), details,
            images.Bumper, images.Exhaust,
        };
        vehicle.SetScale(at.Scale);
        return new SceneObject("TruckOnTrack", Rect.Centre(CanvasSize, CanvasSize)) { vehicle }
            .Add(new TruckCarViewOnTrack { Images = images, Truck = truck });
    }

    static Image In(this Image wheel, SceneObject wheels)
    {
        wheels.Add(wheel);
        return wheel;
    }

    /// <summary>
    /// Returns the image of the truck part that carries the cargo, such as a tray. The images of the cargo are below it in the object tree,
    /// so that they move with it.
    /// </summary>
    static Image Carrier(out ImageLayers cargo)
    {
        var carrier = Part("Exhaust", Rect.Fill());
        carrier.Object.Add(new SceneObject("CargoDetails", Rect.Fill()) { CargoDetail.Copy().Assign(out var lowest) });
        cargo = new(lowest, CargoDetail);
        return carrier;
    }

    static readonly Template<Image> CargoDetail = new(static () => Part("CargoDetail", Rect.Fill()));

    static Image Coat(string picture)
    {
        var coat = Part("NewBodyBack", Rect.Fill());
        coat.Sprite = TruckParts.Picture(picture);
        return coat;
    }
}
