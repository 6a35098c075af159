namespace Game;

/// <summary>Holds how far the paint of a unit has come, and paints its main part.</summary>
public sealed class PaintAnim : BasePaintAnim
{
    public required override Sprite? PaintMap { get; set; }
    public override float PaintParameter { get; set; } = 1;
    public override float PaintRadius { get; set; } = 0.067f;
}

/// <summary>Keeps step with the paint of the unit's main part. Without one all is painted.</summary>
public sealed class LinkedPaintAnim : BasePaintAnim
{
    public PaintAnim? ParamSource { get; private set; }

    public override Sprite? PaintMap { get => ParamSource.OrNull()?.PaintMap; set => ParamSource.OrNull()?.PaintMap = value; }
    public override float PaintParameter { get => ParamSource.OrNull()?.PaintParameter ?? 0; set => ParamSource.OrNull()?.PaintParameter = value; }
    public override float PaintRadius { get => ParamSource.OrNull()?.PaintRadius ?? 0; set => ParamSource.OrNull()?.PaintRadius = value; }

    protected override bool IsPainting => ParamSource != null && base.IsPainting;

    public void Link(PaintAnim source)
    {
        ParamSource = source;
        if (IsActiveAndEnabled) Refresh();
    }
}
