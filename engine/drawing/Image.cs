namespace Engine;

public enum ImageKind { Simple, Sliced, Tiled, Filled }

/// <summary>A sprite in its object's area. Without a sprite it is a plain rectangle in its colour.</summary>
public sealed class Image : Graphic
{
    Sprite? _sprite;
    ImageKind _kind;
    Side _from = Side.Left;
    float _fill = 1;

    public Sprite? Sprite { get => _sprite; set => Change(ref _sprite, value); }
    public ImageKind Kind { get => _kind; set => Change(ref _kind, value); }

    /// <summary>For filled images: the side that the filling starts from.</summary>
    public Side From { get => _from; set => Change(ref _from, value); }
    public float Fill { get => _fill; set => Change(ref _fill, value); }

    protected override void Build(Mesh mesh, Area area)
    {
        if (_sprite is null) return;
        if (_kind == ImageKind.Sliced) mesh.AddSliced(_sprite, area, Color);
        else if (_kind == ImageKind.Tiled) mesh.AddTiled(_sprite, area, Color);
        else if (_kind == ImageKind.Filled) mesh.AddFilled(_sprite, area, _from, _fill, Color);
        else mesh.AddSimple(_sprite, area, Color);
    }
}
