namespace Game;

/// <summary>
/// Lets an image appear gradually, as if it were spray-painted: first where <see cref="PaintMap"/> is dark, last where it is light. While
/// this component is disabled, the whole image is visible.
/// </summary>
public abstract class BasePaintAnim : Component
{
    /// <summary>The material that this image has only during its spray-paint animation; null at other times.</summary>
    Material? _paint;

    [AliveOrNull] public Image? Image => Get<Image>();

    /// <summary>A map for the spray-paint animation: paint appears first where the map is dark.</summary>
    public abstract Sprite? PaintMap { get; set; }

    /// <summary>The progress of the spray-paint animation, from 0 (unpainted) to 1 (finished).</summary>
    public abstract float PaintParameter { get; set; }

    /// <summary>How soft the edge of the paint is while it spreads over the unit.</summary>
    public abstract float PaintRadius { get; set; }

    protected virtual bool IsPainting => PaintParameter < 1;

    protected override void OnEnabled()
    {
        if (!IsPainting && AGame.Service<PaintMaterialsManager>() is { } materials) Image?.Material = materials.UIColorizedMaterial;
        Refresh();
    }

    /// <summary>
    /// Updates the spray-paint animation after the animators of this frame, because they change <see cref="PaintParameter"/>.
    /// </summary>
    protected override void OnLateFrame() => Refresh();

    protected override void OnDisabled() => ReturnMaterial();

    protected void Refresh()
    {
        if (!IsPainting)
        {
            ReturnMaterial();
            return;
        }
        if (_paint == null) Begin();
        if (_paint != null) _paint["_BlendParam"] = PaintParameter;
    }

    void Begin()
    {
        if (Image is not { } image || AGame.Service<PaintMaterialsManager>() is not { } materials) return;
        _paint = materials.GetPaintMaterialInstance();
        _paint.SetPicture("_BlendMap", PaintMap);
        _paint["_BlendRadius"] = PaintRadius;
        image.Material = _paint;
    }

    /// <summary>Ends the spray-paint animation: shows the whole image, and returns the material of the animation to the pool.</summary>
    public void ReturnMaterial()
    {
        if (_paint == null) return;
        if (AGame.Service<PaintMaterialsManager>() is { } materials)
        {
            materials.ReturnPaintMaterialInstance(_paint);
            Image?.Material = materials.UIColorizedMaterial;
        }
        _paint = null;
    }
}
