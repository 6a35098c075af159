using System.Numerics;

namespace Framework;

/// <summary>A base class for components that animate the <see cref="DynamicMaterial"/> on the same object.</summary>
public abstract class ADynamicMaterialAnimator : TimeAnimatorEngine
{
    DynamicMaterial? _target;

    protected abstract void UpdateProgress(DynamicMaterial target, float progress, bool turnOff);

    protected override void OnCreated()
    {
        _target = Get<DynamicMaterial>();
        if (_target == null) GameLog.Warn($"{Object.Path} has no dynamic material that could be animated");
    }

    protected sealed override void UpdateProgress(float progress, bool turnOff)
    {
        if (_target != null) UpdateProgress(_target, progress, turnOff);
    }
}

/// <summary>Animates one property of the material between two values, or its tint along a gradient.</summary>
public sealed class DynamicMaterialAnimator : ADynamicMaterialAnimator
{
    public enum Transition { BrightnessMultiply, BrightnessAdditive, Alpha, Color, Saturation, Contrast, Hue }

    Transition? _moved;

    public Transition Moves { get; set; }
    public Vector2 FromTo { get; set; } = new(0, 0.75f);
    public Gradient Color { get; set; } = new(Engine.Color.White);

    /// <summary>
    /// Animates the property that <see cref="Moves"/> selects. Switching the effect off restores the property, unless it is the alpha or
    /// the tint.
    /// </summary>
    protected override void UpdateProgress(DynamicMaterial target, float progress, bool turnOff)
    {
        if (_moved is { } moved && (turnOff || moved != Moves)) SetOffset(target, moved, 0);
        _moved = turnOff ? null : Moves;
        if (turnOff) return;
        float value = FromTo.X + (FromTo.Y - FromTo.X) * MathHelper.Saturate(progress);
        if (Moves == Transition.Alpha) target.SetAlpha(value);
        else if (Moves == Transition.Color) target.Color = Color.At(progress);
        else SetOffset(target, Moves, value);
    }

    static void SetOffset(DynamicMaterial target, Transition what, float value)
    {
        if (what == Transition.BrightnessMultiply) target.SetBrightnessMultiply(value, offset: true);
        else if (what == Transition.BrightnessAdditive) target.SetBrightnessAddictive(value, offset: true);
        else if (what == Transition.Saturation) target.SetSaturation(value, offset: true);
        else if (what == Transition.Contrast) target.SetContrast(value, offset: true);
        else if (what == Transition.Hue) target.SetHue(value, offset: true);
    }
}

public sealed record ShinySettings
{
    /// <summary>
    /// The width of the strip of light that moves across a graphic, as a fraction of the graphic's size in the direction of the movement.
    /// </summary>
    public float LightSize { get; init; } = 0.25f;

    /// <summary>How transparent a graphic is outside of the light that moves across it, from 0 (unchanged) to 1 (invisible).</summary>
    public float LightOnly { get; init; }

    /// <summary>The light that moves across a graphic does not brighten parts darker than this, from 0 (black) to 1 (white).</summary>
    public float LightBump { get; init; } = 0.18f;
    public float Intensity { get; init; } = 1;
}

/// <summary>Moves a light across the graphic on the same object.</summary>
public sealed class ShinyAnimator : ADynamicMaterialAnimator
{
    Sprite? _customTexture;

    public ShinyType ShinyType { get; set; }

    /// <summary>
    /// The texture that determines how the light moves across the graphic: from the white parts of the texture to the black ones. A custom
    /// texture changes <see cref="ShinyType"/> to CUSTOM. Attempts to set a predefined texture are ignored.
    /// </summary>
    public Sprite ShinyTexture
    {
        get => ShinyType == ShinyType.CUSTOM && _customTexture is { } own ? own : ShinyShared.GetTexture(ShinyType);
        set
        {
            if (!ShinyShared.IsInDatabase(value)) (ShinyType, _customTexture) = (ShinyType.CUSTOM, value);
        }
    }

    /// <summary>
    /// The position of the light at the start (x) and at the end (y) of the movement. At 1, the light is about to enter the graphic; at 0,
    /// it has just left the graphic.
    /// </summary>
    public Vector2 ShinyMove { get; set; } = new(1.18f, 0);
    public Gradient ShinyColor { get; set; } = new(Color.White);
    public ShinySettings Settings { get; set; } = new();

    protected override void UpdateProgress(DynamicMaterial target, float progress, bool turnOff)
    {
        target.IsShiny = !turnOff;
        if (turnOff || target.Material is not { } material) return;
        material.SetPicture("_MainTex2", ShinyTexture);
        material.SetColor("_ColorShiny", ShinyColor.At(progress));
        material["_Distortion"] = ShinyMove.X + (ShinyMove.Y - ShinyMove.X) * progress;
        material["_LightSize"] = Settings.LightSize;
        material["_OnlyLight"] = Settings.LightOnly;
        material["_LightBump"] = Settings.LightBump;
        material["_Intensity"] = Settings.Intensity;
    }
}
