namespace Game;

/// <param name="Targets">Take the same lacquer.</param>
/// <param name="AnimatePaint">Appears with the paint of the body.</param>
public readonly record struct ColorablePart(IReadOnlyList<Image> Targets, bool AnimatePaint = true);

/// <summary>Lacquers for the parts of a view, in their order. None takes that of the body.</summary>
public sealed record MultiColorablePartsSkin(params IReadOnlyList<UnitMaterial?> ColorList);

/// <summary>Something on a vehicle whose parts have colours of their own.</summary>
public abstract class AMultiColorableView : AColorableView
{
    public IReadOnlyList<ColorablePart> ColorableParts { get; init; } = [];

    public void ApplySkin(MultiColorablePartsSkin colors, UnitMaterial fallback, PaintAnim parent)
    {
        foreach (var ((targets, animatePaint), color) in ColorableParts.Zip(colors.ColorList))
        {
            foreach (var image in targets)
            {
                (color ?? fallback).ApplyTo(image);
                if (animatePaint) (image.Get<LinkedPaintAnim>() ?? image.Object.Add<LinkedPaintAnim>()).Link(parent);
            }
        }
    }
}
