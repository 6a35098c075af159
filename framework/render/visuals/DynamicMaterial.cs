namespace Framework;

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
public class DynamicMaterial : Component
{
    ColorOperation _operation, _offset;
    bool _isShiny;
    BlendMode _blendMode = BlendMode.Alpha;
    LayerBlendMode? _layerBlendMode;
    Material? _recolored, _shining, _mixing;

    /// <summary>What the picture looks like at rest.</summary>
    public ColorOperation Operation { get => _operation; set => Change(ref _operation, value); }

    /// <summary>What an animation adds to that for a while.</summary>
    public ColorOperation Offset { get => _offset; set => Change(ref _offset, value); }

    /// <summary>A light may run over the picture.</summary>
    public bool IsShiny { get => _isShiny; set => Change(ref _isShiny, value); }

    public BlendMode BlendMode { get => _blendMode; set => Change(ref _blendMode, value); }

    /// <summary>Takes the place of the other one.</summary>
    public LayerBlendMode? LayerBlendMode { get => _layerBlendMode; set => Change(ref _layerBlendMode, value); }

    /// <summary>The tint of the picture.</summary>
    public virtual Color Color { get => Get<Graphic>()!.Color; set => Get<Graphic>()!.Color = value; }

    /// <summary>That of this picture alone; none while it needs none.</summary>
    public Material? Material { get; private set; }

    protected override void OnEnabled() => Apply();

    protected override void OnDisabled() => Show(Material = null);

    protected virtual void Show(Material? material) => Get<Graphic>()!.Material = material;

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsActiveAndEnabled) Apply();
    }

    void Apply()
    {
        var operation = _operation + _offset;
        Material = _isShiny ? _shining ??= Material.Shine()
            : operation != default ? _recolored ??= Material.Recolor()
            : (_blendMode, _layerBlendMode) != (BlendMode.Alpha, null) ? _mixing ??= Material.Sprite.Copy()
            : null;
        if (Material is { } own)
        {
            operation.ApplyTo(own);
            own.SetBlendMode(_blendMode, _layerBlendMode);
        }
        Show(Material);
    }
}
