using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Which parts the car of one level is put together from, and their colours.</summary>
public class CarSkinDefinition : AVehicleSkinDefinition<CarPartType>
{
    public sealed record BodyDetailLayer(CarBodyDetailDefinition BodyDetail, UnitMaterial BodyDetailMaterial);

    public CarSkinDefinition() { }

    /// <summary>A car that wears the same as another one.</summary>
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

    /// <summary>From the lowest to the topmost.</summary>
    public IReadOnlyList<BodyDetailLayer> BodyDetailLayers { get; init; } = [];

    public override string? Parts => Build?.Pictures;

    /// <summary>All that is on its body.</summary>
    public virtual IEnumerable<CarPartDefinition> WornParts =>
        ((CarPartDefinition?[])[FrontAttachment, BackAttachment, Wheel, WheelDetail, .. BodyDetailLayers.Select(static layer => layer.BodyDetail)])
        .OfType<CarPartDefinition>();

    /// <summary>What stands in front, as the player would call it.</summary>
    public virtual string GetFrontAttachmentLabel() => "Front Attachment";

    /// <inheritdoc cref="GetFrontAttachmentLabel"/>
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

/// <summary>A car with a light beneath it.</summary>
[method: SetsRequiredMembers]
public sealed class NeonCarSkinDefinition(CarSkinDefinition car, UnitMaterial neon) : CarSkinDefinition(car)
{
    public UnitMaterial NeonMaterial => neon;
}

[method: SetsRequiredMembers]
public sealed class TruckSkinDefinition(CarSkinDefinition cab, IReadOnlyList<TruckSkinDefinition.CargoDetailLayer> cargo) : CarSkinDefinition(cab)
{
    public sealed record CargoDetailLayer(TruckCargoDetailDefinition CargoDetail, UnitMaterial CargoDetailMaterial);

    /// <summary>From the lowest to the topmost.</summary>
    public IReadOnlyList<CargoDetailLayer> CargoDetailLayers => cargo;

    public override IEnumerable<CarPartDefinition> WornParts => base.WornParts.Concat(cargo.Select(static layer => layer.CargoDetail));

    public override string GetFrontAttachmentLabel() => "Headlights";

    /// <summary>What carries the load.</summary>
    public override string GetBackAttachmentLabel() => "Cargo";

    public override Color GetTurboTrailColor() => Color.White;
}
