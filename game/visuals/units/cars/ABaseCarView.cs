namespace Game;

/// <summary>
/// The images that show the parts of a car. In the names of the wheels, the first letter means front or rear, the second left or right.
/// </summary>
public sealed record CarImages
{
    public required Image Bumper { get; init; }
    public required Image Exhaust { get; init; }
    public required Image OldBody { get; init; }
    public required Image NewBody { get; init; }
    public required ImageLayers BodyDetails { get; init; }
    public required Image WheelFL { get; init; }
    public required Image WheelFR { get; init; }
    public required Image WheelRL { get; init; }
    public required Image WheelRR { get; init; }
    public Image? WheelFDetail { get; init; }
    public Image? WheelRDetail { get; init; }
}

/// <summary>Shows a car from one side, assembled from its parts.</summary>
public abstract class ABaseCarView : AUnitView
{
    readonly List<SceneObject> _mountedDetails = [];

    public required CarImages Images { get; init; }

    /// <summary>The neon light under the car; null if this view has none.</summary>
    public Image? Neon { get; set; }

    /// <summary>
    /// The details that are attached to the body when the car is assembled. Details that consist only of paint are not included.
    /// </summary>
    public IReadOnlyList<SceneObject> MountedDetails => _mountedDetails;

    /// <summary>Animates the spray-painting of the body and its painted details; null in views that only show finished cars.</summary>
    public PaintAnim? PaintAnim { get; init; }

    /// <summary>
    /// Returns the sprite that shows a car part from the same direction as this view; null if the part is invisible from there.
    /// </summary>
    public abstract Sprite? GetSprite(CarPartSprites? sprites);

    public sealed override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is CarSkinDefinition car) ApplySkin(car, number);
    }

    public virtual void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        Apply(Images.Bumper, skin.FrontAttachment, skin.FrontAttachmentMaterial);
        Apply(Images.Exhaust, skin.BackAttachment, skin.BackAttachmentMaterial);
        Images.OldBody.Sprite = GetSprite(skin.Build?.BodySpritesOld);
        Apply(Images.NewBody, GetSprite(skin.Build?.BodySpritesNew), skin.BodyMaterial);
        ApplyBodyDetails(skin.BodyDetailLayers);
        foreach (var wheel in (ReadOnlySpan<Image>)[Images.WheelFL, Images.WheelFR, Images.WheelRL, Images.WheelRR])
            Apply(wheel, skin.Wheel, skin.WheelMaterial);
        Apply(Images.WheelFDetail, skin.WheelDetail, skin.WheelDetailMaterial);
        Apply(Images.WheelRDetail, skin.WheelDetail, skin.WheelDetailMaterial);
        if (Neon == null) return;
        if (skin is NeonCarSkinDefinition { NeonMaterial: var light }) light.ApplyTo(Neon);
        else Neon.Color = default;
    }

    protected void Apply(Image? image, CarPartDefinition? part, UnitMaterial? material) => Apply(image, GetSprite(part?.Sprites), material);

    void ApplyBodyDetails(IReadOnlyList<CarSkinDefinition.BodyDetailLayer> details)
    {
        int count = 0;
        _mountedDetails.Clear();
        foreach (var (detail, material) in details)
        {
            bool isPainted = detail.IsAffectedByPaintMask;
            int first = count;
            if (isPainted && GetUnpainted(detail) is { } unpainted) Apply(GetLayer(count++, reactsToPaint: false), unpainted, UnitMaterial.Plain);
            bool isMounted = !isPainted || count > first;
            Apply(GetLayer(count++, isPainted), detail, material);
            for (int i = first; isMounted && i < count; i++) _mountedDetails.Add(Images.BodyDetails[i].Object);
        }
        Images.BodyDetails.DisableFrom(count);
    }

    /// <summary>Applies a skin to the parts that only trucks have. The cargo stays unchanged if the skin is not that of a truck.</summary>
    protected void ApplyTruck(TruckImages images, CarSkinDefinition skin)
    {
        skin.BodyMaterial.ApplyTo(images.NewBodyBack);
        Apply(images.WheelML, skin.Wheel, skin.WheelMaterial);
        Apply(images.WheelMR, skin.Wheel, skin.WheelMaterial);
        Apply(images.WheelMDetail, skin.WheelDetail, skin.WheelDetailMaterial);
        if (skin is not TruckSkinDefinition truck) return;
        for (int i = 0; i < truck.CargoDetailLayers.Count; i++)
            Apply(images.CargoDetails[i], truck.CargoDetailLayers[i].CargoDetail, truck.CargoDetailLayers[i].CargoDetailMaterial);
        images.CargoDetails.DisableFrom(truck.CargoDetailLayers.Count);
    }

    /// <summary>Returns the sprite that shows a detail before it is painted, or null if there is none.</summary>
    protected virtual Sprite? GetUnpainted(CarBodyDetailDefinition detail) => null;

    Image GetLayer(int index, bool reactsToPaint)
    {
        var layer = Images.BodyDetails[index];
        if (PaintAnim != null && layer.Get<LinkedPaintAnim>() is { } paint)
        {
            paint.Enabled = reactsToPaint;
            paint.Link(PaintAnim);
        }
        return layer;
    }
}
