namespace Game;

/// <summary>What a truck has more than a car, from each side.</summary>
public sealed record TruckImages
{
    /// <summary>The coat of the boards behind the cab.</summary>
    public required Image NewBodyBack { get; init; }

    /// <summary>None on a truck with two axles.</summary>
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
