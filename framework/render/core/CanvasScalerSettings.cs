namespace Framework;

/// <summary>How a canvas fills a screen. Shapes are widths divided by heights.</summary>
public sealed class CanvasScalerSettings : DataAsset
{
    /// <summary>What the canvas is drawn for.</summary>
    public float RefrenceWidth { get; init; } = 540;
    public float RefrenceHeight { get; init; } = 960;

    /// <summary>Strips of the screen that stay free.</summary>
    public float ShiftYTop { get; init; }
    public float ShiftYBottom { get; init; }
    public float DefaultZ { get; init; } = 90;

    /// <summary>Between the two the canvas stretches with the screen.</summary>
    public float MaximumAspectRatio { get; init; } = 2.3f;
    public float MinimumAspectRatio { get; init; } = 1.5f;

    /// <summary>Covers what lies beside the canvas.</summary>
    public bool BlackBorder { get; init; }
}
