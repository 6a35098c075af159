namespace Game;

/// <summary>The images for the parts that a truck has in addition to those of a car, such as its cargo.</summary>
public sealed record TruckImages
{
    /// <summary>The paint on the part of the body behind the cab.</summary>
    public required Image NewBodyBack { get; init; }

    /// <summary>The middle wheel on the left; null on a truck with two axles.</summary>
    public Image? WheelML { get; init; }
    public Image? WheelMR { get; init; }
    public Image? WheelMDetail { get; init; }
    public required ImageLayers CargoDetails { get; init; }
}

public sealed class TruckCarViewInSlot : CarViewInSlot
{
    public required TruckImages Truck { get; init; }

    public override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        ApplyTruck(Truck, skin);
    }
}

public sealed class TruckCarViewOnTrack : CarViewOnTrack
{
    public required TruckImages Truck { get; init; }

    public override void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        ApplyTruck(Truck, skin);
    }
}
