namespace Framework;

/// <summary>Changes to the colours of a graphic. A value of 0 stands for no change.</summary>
public readonly record struct ColorOperation
{
    /// <summary>The change of the saturation; -1 makes the graphic grey.</summary>
    public float Saturation { get; init; }

    /// <summary>The rotation of the hue; 1 is half a turn of the colour wheel.</summary>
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

    /// <summary>Writes the saturation, hue, brightness and contrast of this <see cref="ColorOperation"/> into a material.</summary>
    internal void ApplyTo(Material material)
    {
        material["_Saturation"] = Saturation < 0 ? -Saturation : -3 * Saturation;
        material["_Hue"] = Hue * MathF.PI;
        material["_BrightnessAdditive"] = BrightnessAddictive;
        material["_BrightnessMultiply"] = 1 + (BrightnessMultiply > 0 ? 5 : 1) * BrightnessMultiply;
        material["_Contrast"] = 1 + (Contrast > 0 ? 10 : 1) * Contrast;
    }
}

/// <summary>Changes the colours of the graphic on the same object.</summary>
public partial class DynamicMaterial : Component
{
    ColorOperation _operation, _offset;
    bool _isShiny;
    BlendMode _blendMode = BlendMode.Alpha;
    LayerBlendMode? _layerBlendMode;
    Material? _recolored, _shining, _mixing;
    Tween? _tinting;
    Color? _firstColor;

    /// <summary>
    /// The changes to the colours of the graphic that stay until they are set again. Animations use <see cref="Offset"/> instead.
    /// </summary>
    public ColorOperation Operation { get => _operation; set => Change(ref _operation, value); }

    /// <summary>Temporary changes by an animation, which are added to <see cref="Operation"/>.</summary>
    public ColorOperation Offset { get => _offset; set => Change(ref _offset, value); }

    /// <summary>Whether the material can show a light that moves across the graphic.</summary>
    public bool IsShiny { get => _isShiny; set => Change(ref _isShiny, value); }

    public BlendMode BlendMode { get => _blendMode; set => Change(ref _blendMode, value); }

    /// <summary>
    /// How to mix the colours of the graphic with the background, like a layer in an image editor; null to use only the
    /// <see cref="BlendMode"/>.
    /// </summary>
    public LayerBlendMode? LayerBlendMode { get => _layerBlendMode; set => Change(ref _layerBlendMode, value); }

    /// <summary>The tint of the graphic. If set before there is a graphic, it is applied when the component is enabled.</summary>
    public virtual Color Color
    {
        get => Graphic?.Color ?? _firstColor ?? Color.White;
        set
        {
            if (Graphic is { } graphic) graphic.Color = value;
            else _firstColor = value;
        }
    }

    [AliveOrNull]
    Graphic? Graphic => Object == null ? null : Get<Graphic>();

    /// <summary>The material of the graphic; null for the default one. It can be shared with other graphics.</summary>
    public Material? Material { get; private set; }

    /// <summary>Sets the blend mode and removes the <see cref="LayerBlendMode"/>.</summary>
    public void SetBlendMode(BlendMode mode) => (BlendMode, LayerBlendMode) = (mode, null);

    /// <param name="value">The new value; 0 stands for no change of the colours.</param>
    /// <param name="offset">Whether to change <see cref="Offset"/> instead of <see cref="Operation"/>.</param>
    public void SetSaturation(float value, bool offset = false) =>
        Change(value, offset, static (operation, value) => operation with { Saturation = value });

    /// <inheritdoc cref="SetSaturation"/>
    public void SetHue(float value, bool offset = false) => Change(value, offset, static (operation, value) => operation with { Hue = value });

    /// <inheritdoc cref="SetSaturation"/>
    public void SetBrightnessAddictive(float value, bool offset = false) =>
        Change(value, offset, static (operation, value) => operation with { BrightnessAddictive = value });

    /// <inheritdoc cref="SetSaturation"/>
    public void SetBrightnessMultiply(float value, bool offset = false) =>
        Change(value, offset, static (operation, value) => operation with { BrightnessMultiply = value });

    /// <inheritdoc cref="SetSaturation"/>
    public void SetContrast(float value, bool offset = false) =>
        Change(value, offset, static (operation, value) => operation with { Contrast = value });

    public void SetAlpha(float alpha) => Color = Color with { A = alpha };

    /// <summary>Animates the tint to another colour. A previous animation of the tint is stopped.</summary>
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
        Graphic?.Material = material;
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
