namespace Framework;

/// <summary>How a canvas fills a screen. Shapes are widths divided by heights.</summary>
public sealed class CanvasScalerSettings : DataAsset
{
    /// <summary>What the canvas is drawn for.</summary>
    public float RefrenceWidth { get; set; } = 540;
    public float RefrenceHeight { get; set; } = 960;

    /// <summary>Strips of the screen that stay free.</summary>
    public float ShiftYTop { get; set; }
    public float ShiftYBottom { get; set; }
    public float DefaultZ { get; set; } = 90;

    /// <summary>Between the two the canvas stretches with the screen.</summary>
    public float MaximumAspectRatio { get; set; } = 2.3f;
    public float MinimumAspectRatio { get; set; } = 1.5f;

    /// <summary>Covers what lies beside the canvas.</summary>
    public bool BlackBorder { get; set; }
}
