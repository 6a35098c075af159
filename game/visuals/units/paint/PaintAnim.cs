namespace Game;

/// <summary>Plays the spray-paint animation of a unit's main part. Images with a <see cref="LinkedPaintAnim"/> follow it.</summary>
public sealed class PaintAnim : BasePaintAnim
{
    public required override Sprite? PaintMap { get; set; }
    public override float PaintParameter { get; set; } = 1;
    public override float PaintRadius { get; set; } = 0.067f;
}

/// <summary>
/// Plays the spray-paint animation of an image in step with the main part of its unit. An image that is not linked to a main part is
/// completely visible.
/// </summary>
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
