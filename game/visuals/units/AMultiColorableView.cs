namespace Game;

/// <param name="Targets">Take the same lacquer.</param>
/// <param name="AnimatePaint">Appears with the paint of the body.</param>
public readonly record struct ColorablePart(string Name, IReadOnlyList<Image> Targets, bool AnimatePaint = true)
{
    public ColorablePart(string name) : this(name, []) { }

    public bool HasTarget => Targets is { Count: > 0 };
}

/// <summary>The lacquer of one part. Without one, or when it is not used, the part takes that of the body.</summary>
public readonly record struct ColorablePartColor(UnitMaterial? Material, bool UseMaterial = true, string? PartName = null)
{
    public string GetPartName() => string.IsNullOrEmpty(PartName) ? "Unnamed Part" : PartName;

    public static implicit operator ColorablePartColor(UnitMaterial? material) => new(material);
}

/// <summary>Lacquers for the parts of a view, in their order.</summary>
public sealed record MultiColorablePartsSkin(params IReadOnlyList<ColorablePartColor> ColorList)
{
    public IReadOnlyList<ColorablePartColor> ColorList { get; set; } = ColorList;

    /// <summary>Makes the list as long as the view has parts, and names its entries after them.</summary>
    public void UpdateList(AMultiColorableView? view) =>
        ColorList = [.. (view?.ColorableParts ?? []).Select((part, i) => ColorList.ElementAtOrDefault(i) with { PartName = part.Name })];
}

/// <summary>Something on a vehicle whose parts have colours of their own.</summary>
public abstract class AMultiColorableView : AColorableView
{
    static readonly PerRun<Signal> ViewColorChanged = new(() => new());

    /// <summary>Somebody has chosen other colours for a view that is shown.</summary>
    public static Signal SignalViewColorChanged => ViewColorChanged.Value;

    public IReadOnlyList<ColorablePart> ColorableParts { get; init; } = [];

    public static void DispatchColorChangeSignal() => SignalViewColorChanged.Dispatch();

    public void ApplySkin(MultiColorablePartsSkin colors, UnitMaterial fallback, PaintAnim parent)
    {
        foreach (var (part, color) in ColorableParts.Zip(colors.ColorList))
        {
            if (!part.HasTarget) continue;
            var material = (color.UseMaterial ? color.Material : null) ?? fallback;
            foreach (var image in part.Targets)
            {
                material.ApplyTo(image);
                if (part.AnimatePaint) image.GetOrAddComponent<LinkedPaintAnim>().Link(parent);
            }
        }
    }
}
