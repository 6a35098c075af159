namespace Framework;

/// <summary>Changes to the colours of a picture. 0 changes nothing.</summary>
public readonly record struct ColorOperation
{
    /// <summary>At -1 the picture is grey.</summary>
    public float Saturation { get; init; }

    /// <summary>1 is half a turn of the colour wheel.</summary>
    public float Hue { get; init; }
    public float BrightnessAddictive { get; init; }
    public float BrightnessMultiply { get; init; }
    public float Contrast { get; init; }

    public static ColorOperation operator +(ColorOperation a, ColorOperation b) => new()
    {
        Saturation = a.Saturation + b.Saturation,
        Hue = a.Hue + b.Hue,
        BrightnessAddictive = a.BrightnessAddictive + b.BrightnessAddictive,
        BrightnessMultiply = a.BrightnessMultiply + b.BrightnessMultiply,
        Contrast = a.Contrast + b.Contrast,
    };

    /// <summary>More reaches further than less: the eye wants it.</summary>
    internal void ApplyTo(Material material)
    {
        material["_Saturation"] = Saturation < 0 ? -Saturation : -3 * Saturation;
        material["_Hue"] = Hue * MathF.PI;
        material["_BrightnessAdditive"] = BrightnessAddictive;
        material["_BrightnessMultiply"] = 1 + (BrightnessMultiply > 0 ? 5 : 1) * BrightnessMultiply;
        material["_Contrast"] = 1 + (Contrast > 0 ? 10 : 1) * Contrast;
    }
}

/// <summary>
/// Gives the picture on its object other colours. As long as only its tint differs, which is the picture's own colour, it shares the
/// usual material with all others.
/// </summary>
public partial class DynamicMaterial : Component
{
    ColorOperation _operation, _offset;
    bool _isShiny;
    BlendMode _blendMode = BlendMode.Alpha;
    LayerBlendMode? _layerBlendMode;
    Material? _recolored, _shining, _mixing;
    Tween? _tinting;
    Color? _firstColor;

    /// <summary>What the picture looks like at rest.</summary>
    public ColorOperation Operation { get => _operation; set => Change(ref _operation, value); }

    /// <summary>What an animation adds to that for a while.</summary>
    public ColorOperation Offset { get => _offset; set => Change(ref _offset, value); }

    /// <summary>A light may run over the picture.</summary>
    public bool IsShiny { get => _isShiny; set => Change(ref _isShiny, value); }

    public BlendMode BlendMode { get => _blendMode; set => Change(ref _blendMode, value); }

    /// <summary>Takes the place of the other one.</summary>
    public LayerBlendMode? LayerBlendMode { get => _layerBlendMode; set => Change(ref _layerBlendMode, value); }

    /// <summary>The tint of the picture. Set before there is one, it waits for it.</summary>
    public virtual Color Color
    {
        get => Picture?.Color ?? _firstColor ?? Color.White;
        set
        {
            if (Picture is { } picture) picture.Color = value;
            else _firstColor = value;
        }
    }

    [AliveOrNullAttribute]
    Graphic? Picture => Object == null ? null : Get<Graphic>();

    /// <summary>What the picture is drawn with; none for the usual one. Others may share it as long as only the <see cref="BlendMode"/> differs.</summary>
    public Material? Material { get; private set; }

    /// <summary>Also ends a <see cref="LayerBlendMode"/>.</summary>
    public void SetBlendMode(BlendMode mode) => (BlendMode, LayerBlendMode) = (mode, null);

    /// <param name="offset">True for what an animation adds for a while, false for the look at rest.</param>
    public void SetSaturation(float value, bool offset = false) =>
        Change(value, offset, static (look, value) => look with { Saturation = value });

    /// <inheritdoc cref="SetSaturation"/>
    public void SetHue(float value, bool offset = false) => Change(value, offset, static (look, value) => look with { Hue = value });

    /// <inheritdoc cref="SetSaturation"/>
    public void SetBrightnessAddictive(float value, bool offset = false) =>
        Change(value, offset, static (look, value) => look with { BrightnessAddictive = value });

    /// <inheritdoc cref="SetSaturation"/>
    public void SetBrightnessMultiply(float value, bool offset = false) =>
        Change(value, offset, static (look, value) => look with { BrightnessMultiply = value });

    /// <inheritdoc cref="SetSaturation"/>
    public void SetContrast(float value, bool offset = false) =>
        Change(value, offset, static (look, value) => look with { Contrast = value });

    public void SetAlpha(float alpha) => Color = Color with { A = alpha };

    /// <summary>Leads the tint to another one. That ends the tween before.</summary>
    public Tween DoColor(Color color, float duration, float delay = 0)
    {
        _tinting?.Kill();
        return _tinting = Tween.To(() => Color, value => Color = value, color, duration).After(delay).WithTarget(this);
    }

    public Tween DoAlpha(float alpha, float duration, float delay = 0) => DoColor(Color with { A = alpha }, duration, delay);

    protected override void OnEnabled()
    {
        if (_firstColor is { } color) (_firstColor, Color) = (null, color);
        Apply();
    }

    protected override void OnDisabled() => Show(Material = null);

    protected virtual void Show(Material? material)
    {
        Picture?.Material = material;
    }

    void Change(float value, bool offset, Func<ColorOperation, float, ColorOperation> change)
    {
        if (offset) Offset = change(_offset, value);
        else Operation = change(_operation, value);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsActiveAndEnabled) Apply();
    }

    void Apply()
    {
        var operation = _operation + _offset;
        var own = _isShiny ? _shining ??= Material.Shine()
            : operation != default ? _recolored ??= Material.Recolor()
            : _layerBlendMode is not null ? _mixing ??= Material.Sprite.Copy()
            : null;
        if (own is not null)
        {
            operation.ApplyTo(own);
            own.SetBlendMode(_blendMode, _layerBlendMode);
        }
        Show(Material = own ?? (_blendMode == BlendMode.Alpha ? null : SharedMaterial.GetFast(_blendMode)));
    }
}
