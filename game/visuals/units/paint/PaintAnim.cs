namespace Game;

/// <summary>Holds how far the paint of a unit has come, and paints its main part.</summary>
public sealed class PaintAnim : BasePaintAnim
{
    /// <summary>From 0, bare, to 1.</summary>
    public float PaintParameter { get; set; } = 1;

    /// <summary>How soft the edge of the paint is.</summary>
    public float PaintRadius { get; init; } = 0.067f;

    /// <summary>Lies over the whole unit, so that all its parts keep step.</summary>
    public required Sprite PaintMap { get; init; }

    protected override PaintAnim ParamSource => this;
}

/// <summary>Keeps step with the paint of the unit's main part.</summary>
public sealed class LinkedPaintAnim : BasePaintAnim
{
    PaintAnim? _source;

    protected override PaintAnim? ParamSource => _source;

    public void Link(PaintAnim source)
    {
        _source = source;
        if (IsActiveAndEnabled) Refresh();
    }
}
