namespace Game;

/// <param name="Targets">The images that show this part. All of them get the same paint.</param>
/// <param name="AnimatePaint">Whether the part appears gradually while the body of the vehicle is being spray-painted.</param>
public readonly record struct ColorablePart(string Name, IReadOnlyList<Image> Targets, bool AnimatePaint = true)
{
    public ColorablePart(string name) : this(name, []) { }

    public bool HasTarget => Targets is { Count: > 0 };
}

/// <summary>
/// The paint of one part. The part gets the paint of the body if <see cref="Material"/> is null or <see cref="UseMaterial"/> is false.
/// </summary>
public readonly record struct ColorablePartColor(UnitMaterial? Material, bool UseMaterial = true, string? PartName = null)
{
    public string GetPartName() => string.IsNullOrEmpty(PartName) ? "Unnamed Part" : PartName;

    public static implicit operator ColorablePartColor(UnitMaterial? material) => new(material);
}

/// <summary>The paints for the parts of a view, in the order of <see cref="AMultiColorableView.ColorableParts"/>.</summary>
public sealed record MultiColorablePartsSkin(params IReadOnlyList<ColorablePartColor> ColorList)
{
    public IReadOnlyList<ColorablePartColor> ColorList { get; set; } = ColorList;

    /// <summary>Adds or removes entries until there is one for each part of the view, and names each entry after its part.</summary>
    public void UpdateList(AMultiColorableView? view) =>
        ColorList = [.. (view?.ColorableParts ?? []).Select((part, i) => ColorList.ElementAtOrDefault(i) with { PartName = part.Name })];
}

/// <summary>Shows a piece of a vehicle, such as a wing, that consists of separately coloured parts.</summary>
public abstract class AMultiColorableView : AColorableView
{
    static readonly PerRun<Signal> ViewColorChanged = new(() => new());

    /// <summary>
    /// Dispatched by <see cref="DispatchColorChangeSignal"/>. <see cref="ApplySkin"/> changes colours without dispatching this signal.
    /// </summary>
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
