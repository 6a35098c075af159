using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>The parts and colours of the car of one level.</summary>
public class CarSkinDefinition : AVehicleSkinDefinition<CarPartType>
{
    public sealed record BodyDetailLayer(CarBodyDetailDefinition BodyDetail, UnitMaterial BodyDetailMaterial);

    public CarSkinDefinition() { }

    /// <summary>Copies the level, the name, the parts and the colours of another car.</summary>
    [SetsRequiredMembers]
    protected CarSkinDefinition(CarSkinDefinition car)
    {
        (Number, DisplayName, Build, BodyMaterial) = (car.Number, car.DisplayName, car.Build, car.BodyMaterial);
        (FrontAttachment, FrontAttachmentMaterial) = (car.FrontAttachment, car.FrontAttachmentMaterial);
        (BackAttachment, BackAttachmentMaterial) = (car.BackAttachment, car.BackAttachmentMaterial);
        (Wheel, WheelMaterial, WheelDetail, WheelDetailMaterial) = (car.Wheel, car.WheelMaterial, car.WheelDetail, car.WheelDetailMaterial);
        BodyDetailLayers = car.BodyDetailLayers;
    }

    public CarBuildDefinition? Build { get; init; }
    public UnitMaterial BodyMaterial { get; init; } = UnitMaterial.Plain;
    public CarFrontAttachmentDefinition? FrontAttachment { get; init; }
    public UnitMaterial? FrontAttachmentMaterial { get; init; }
    public CarBackAttachmentDefinition? BackAttachment { get; init; }
    public UnitMaterial? BackAttachmentMaterial { get; init; }
    public CarWheelDefinition? Wheel { get; init; }
    public UnitMaterial? WheelMaterial { get; init; }
    public CarWheelDetailDefinition? WheelDetail { get; init; }
    public UnitMaterial? WheelDetailMaterial { get; init; }

    /// <summary>The details on the car's body, from the bottom layer to the top one.</summary>
    public IReadOnlyList<BodyDetailLayer> BodyDetailLayers { get; init; } = [];

    public override string? Parts => Build?.Pictures;

    /// <summary>All parts of the vehicle except its body.</summary>
    public virtual IEnumerable<CarPartDefinition> WornParts =>
        ((CarPartDefinition?[])[FrontAttachment, BackAttachment, Wheel, WheelDetail, .. BodyDetailLayers.Select(static layer => layer.BodyDetail)])
        .OfType<CarPartDefinition>();

    /// <summary>Returns what the front attachment is called on this type of vehicle.</summary>
    public virtual string GetFrontAttachmentLabel() => "Front Attachment";

    /// <summary>Returns what the back attachment is called on this type of vehicle.</summary>
    public virtual string GetBackAttachmentLabel() => "Back Attachment";

    public override bool HasPart(CarPartType type) => type switch
    {
        CarPartType.Any or CarPartType.Undefined => true,
        CarPartType.FrontAttachment => FrontAttachment != null,
        CarPartType.BackAttachment => BackAttachment != null,
        CarPartType.Wheel => Wheel != null,
        CarPartType.BodyDetail => BodyDetailLayers.Count > 0,
        CarPartType.WheelDetail => WheelDetail != null,
        _ => false,
    };

    public override Color GetTurboTrailColor() => BodyMaterial.Color;
}

/// <summary>The skin of a car that has a neon light underneath.</summary>
[method: SetsRequiredMembers]
public sealed class NeonCarSkinDefinition(CarSkinDefinition car, UnitMaterial neon) : CarSkinDefinition(car)
{
    public UnitMaterial NeonMaterial => neon;
}

[method: SetsRequiredMembers]
public sealed class TruckSkinDefinition(CarSkinDefinition cab, IReadOnlyList<TruckSkinDefinition.CargoDetailLayer> cargo) : CarSkinDefinition(cab)
{
    public sealed record CargoDetailLayer(TruckCargoDetailDefinition CargoDetail, UnitMaterial CargoDetailMaterial);

    /// <summary>The parts of the cargo, from the bottom layer to the top one.</summary>
    public IReadOnlyList<CargoDetailLayer> CargoDetailLayers => cargo;

    public override IEnumerable<CarPartDefinition> WornParts => base.WornParts.Concat(cargo.Select(static layer => layer.CargoDetail));

    public override string GetFrontAttachmentLabel() => "Headlights";

    /// <summary>Returns the name of the truck's back attachment, which is the part that carries the load.</summary>
    public override string GetBackAttachmentLabel() => "Cargo";

    public override Color GetTurboTrailColor() => Color.White;
}
