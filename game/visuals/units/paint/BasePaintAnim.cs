namespace Game;

/// <summary>
/// Lets the picture on its object appear as if it were sprayed: first where the map is dark, last where it is light. Switched off it
/// shows all of it.
/// </summary>
public abstract class BasePaintAnim : Component
{
    /// <summary>Lent to the picture until it is finished.</summary>
    Material? _paint;

    [AliveOrNullAttribute] public Image? Image => Get<Image>();

    /// <summary>Lies over the whole unit, so that all its parts keep step.</summary>
    public abstract Sprite? PaintMap { get; set; }

    /// <summary>How far the paint has come: from 0, bare, to 1.</summary>
    public abstract float PaintParameter { get; set; }

    /// <summary>How soft the edge of the paint is.</summary>
    public abstract float PaintRadius { get; set; }

    protected virtual bool IsPainting => PaintParameter < 1;

    protected override void OnEnabled()
    {
        if (!IsPainting && AGame.Service<PaintMaterialsManager>() is { } materials) Image?.Material = materials.UIColorizedMaterial;
        Refresh();
    }

    /// <summary>After the animators have moved the paint.</summary>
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

    /// <summary>Shows all of the picture.</summary>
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
