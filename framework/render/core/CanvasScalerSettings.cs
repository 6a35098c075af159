namespace Framework;

/// <summary>How a canvas fills the screen. Aspect ratios are widths divided by heights.</summary>
public sealed class CanvasScalerSettings : DataAsset
{
    /// <summary>The width for which the canvas was designed.</summary>
    public float RefrenceWidth { get; set; } = 540;
    public float RefrenceHeight { get; set; } = 960;

    /// <summary>The height of the strip at the top of the screen that the canvas does not cover.</summary>
    public float ShiftYTop { get; set; }
    public float ShiftYBottom { get; set; }
    public float DefaultZ { get; set; } = 90;

    /// <summary>The widest aspect ratio to which the canvas is stretched; <see cref="MinimumAspectRatio"/> is the narrowest.</summary>
    public float MaximumAspectRatio { get; set; } = 2.3f;
    public float MinimumAspectRatio { get; set; } = 1.5f;

    /// <summary>Whether to cover the area around the canvas in black.</summary>
    public bool BlackBorder { get; set; }
}
