namespace Game;

/// <summary>
/// Lets the picture on its object appear as if it were sprayed: first where the map is dark, last where it is light. Switched off it
/// shows all of it.
/// </summary>
public abstract class BasePaintAnim : Component
{
    /// <summary>Lent to the picture until it is finished.</summary>
    Material? _paint;

    /// <summary>Knows how far the paint has come; without it all is painted.</summary>
    protected abstract PaintAnim? ParamSource { get; }

    protected override void OnEnabled() => Refresh();

    /// <summary>After the animators have moved the paint.</summary>
    protected override void OnLateFrame() => Refresh();

    protected override void OnDisabled() => Finish();

    protected void Refresh()
    {
        var source = ParamSource;
        if (source == null || source.PaintParameter >= 1)
        {
            Finish();
            return;
        }
        if (_paint == null) Begin(source);
        if (_paint != null) _paint["_BlendParam"] = source.PaintParameter;
    }

    void Begin(PaintAnim source)
    {
        if (AGame.Service<PaintMaterialsManager>() is not { } materials) return;
        _paint = materials.GetPaintMaterialInstance();
        _paint.SetPicture("_BlendMap", source.PaintMap);
        _paint["_BlendRadius"] = source.PaintRadius;
        Get<Image>()!.Material = _paint;
    }

    void Finish()
    {
        if (_paint == null) return;
        if (AGame.Service<PaintMaterialsManager>() is { } materials)
        {
            materials.ReturnPaintMaterialInstance(_paint);
            Get<Image>()!.Material = materials.UIColorizedMaterial;
        }
        _paint = null;
    }
}
