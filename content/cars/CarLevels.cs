namespace Content;

/// <summary>The cars that share a body. The game finds all instances, so a new file can add a body with its cars.</summary>
public sealed class CarLevels : DataAsset
{
    public required IReadOnlyList<CarSkinDefinition> Cars { get; init; }

    /// <summary>All cars, from the first level to the last.</summary>
    public static IReadOnlyList<CarSkinDefinition> All =>
        [.. Assets.All<CarLevels>().SelectMany(levels => levels.Cars).OrderBy(car => car.Number)];

    /// <summary>Creates a car from its parts. Each part comes with its material, such as a paint or a metal.</summary>
    /// <param name="details">The details on the body, such as stripes and wings, from the lowest layer to the topmost.</param>
    public static CarSkinDefinition Car(
        int number, string name, CarBuildDefinition build, UnitMaterial body,
        (CarFrontAttachmentDefinition Part, UnitMaterial Material) front, (CarBackAttachmentDefinition Part, UnitMaterial Material) back,
        (CarWheelDefinition Part, UnitMaterial Material) wheel, IEnumerable<(CarBodyDetailDefinition Part, UnitMaterial Material)> details,
        (CarWheelDetailDefinition Part, UnitMaterial Material)? rim = null)
    {
        return new()
        {
            Number = number,
            DisplayName = name,
            Build = build,
            BodyMaterial = body,
            FrontAttachment = front.Part,
            FrontAttachmentMaterial = front.Material,
            BackAttachment = back.Part,
            BackAttachmentMaterial = back.Material,
            Wheel = wheel.Part,
            WheelMaterial = wheel.Material,
            WheelDetail = rim?.Part,
            WheelDetailMaterial = rim?.Material,
            BodyDetailLayers = [.. details.Select(detail => new CarSkinDefinition.BodyDetailLayer(detail.Part, detail.Material))],
        };
    }
}
