namespace Content;

/// <summary>The cars of one body. All that content declares are in the game: a new body with its cars is a new file.</summary>
public sealed class CarLevels : DataAsset
{
    public required IReadOnlyList<CarSkinDefinition> Cars { get; init; }

    /// <summary>From the first level to the last.</summary>
    public static IReadOnlyList<CarSkinDefinition> All =>
        [.. Assets.All<CarLevels>().SelectMany(levels => levels.Cars).OrderBy(car => car.Number)];

    /// <summary>A car and what it wears, each part with what covers it.</summary>
    /// <param name="details">On the body, from the lowest to the topmost.</param>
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
