/*
 * Keeps one material and paints it onto a list of images, on enabling and whenever the material is
 * replaced.
 */
namespace Game;

/// <summary>Gives several images the same colour and gloss.</summary>
public sealed class UnitMaterialComponent : Component
{
    UnitMaterial _material = UnitMaterial.Plain;

    public required IReadOnlyList<Image> TargetImages { get; init; }

    public UnitMaterial UnitMaterial
    {
        get => _material;
        set
        {
            _material = value;
            // While inactive, the new material is only stored; OnEnabled applies it later.
            if (IsActiveAndEnabled) Apply();
        }
    }

    protected override void OnEnabled() => Apply();

    void Apply()
    {
        foreach (var image in TargetImages) _material.ApplyTo(image);
    }
}
