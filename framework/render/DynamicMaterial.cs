using Engine;

namespace Framework.Render;

/// <summary>Changes to the colours of a picture. 0 changes nothing.</summary>
public readonly record struct ColorOperation
{
    /// <summary>At -1 the picture is grey.</summary>
    public float Saturation { get; init; }

    /// <summary>1 is half a turn of the colour wheel.</summary>
    public float Hue { get; init; }
    public float BrightnessAdditive { get; init; }
    public float BrightnessMultiply { get; init; }
    public float Contrast { get; init; }

    public static ColorOperation operator +(ColorOperation a, ColorOperation b) => new()
    {
        Saturation = a.Saturation + b.Saturation,
        Hue = a.Hue + b.Hue,
        BrightnessAdditive = a.BrightnessAdditive + b.BrightnessAdditive,
        BrightnessMultiply = a.BrightnessMultiply + b.BrightnessMultiply,
        Contrast = a.Contrast + b.Contrast,
    };

    /// <summary>More reaches further than less: the eye wants it.</summary>
    internal void ApplyTo(Material material)
    {
        material["_Saturation"] = Saturation < 0 ? -Saturation : -3 * Saturation;
        material["_Hue"] = Hue * MathF.PI;
        material["_BrightnessAdditive"] = BrightnessAdditive;
        material["_BrightnessMultiply"] = 1 + (BrightnessMultiply > 0 ? 5 : 1) * BrightnessMultiply;
        material["_Contrast"] = 1 + (Contrast > 0 ? 10 : 1) * Contrast;
    }
}

/// <summary>
/// Gives the picture on its object other colours. As long as only its tint differs, which is the picture's own colour, it shares the
/// usual material with all others.
/// </summary>
public sealed class DynamicMaterial : Component
{
    ColorOperation _operation, _offset;
    bool _isShiny;
    Material? _recolored, _shining;

    /// <summary>What the picture looks like at rest.</summary>
    public ColorOperation Operation { get => _operation; set => Change(ref _operation, value); }

    /// <summary>What an animation adds to that for a while.</summary>
    public ColorOperation Offset { get => _offset; set => Change(ref _offset, value); }

    /// <summary>A light may run over the picture.</summary>
    public bool IsShiny { get => _isShiny; set => Change(ref _isShiny, value); }

    /// <summary>The tint.</summary>
    public Color Color { get => Picture.Color; set => Picture.Color = value; }

    /// <summary>That of this picture alone; none while it needs none.</summary>
    public Material? Material => Picture.Material;

    Graphic Picture => Get<Graphic>()!;

    protected override void OnEnabled() => Apply();

    protected override void OnDisabled() => Picture.Material = null;

    void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        if (IsActiveAndEnabled) Apply();
    }

    void Apply()
    {
        var operation = _operation + _offset;
        Picture.Material = _isShiny ? _shining ??= Material.Shine() : operation == default ? null : _recolored ??= Material.Recolor();
        if (Material is { } own) operation.ApplyTo(own);
    }
}
