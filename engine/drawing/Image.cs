namespace Engine;

public enum ImageKind
{
    Simple,

    /// <summary>The sprite's borders keep their width.</summary>
    Sliced,

    /// <summary>Only for sprites with a texture of their own.</summary>
    Tiled,

    /// <summary>Grows from one side towards the other.</summary>
    Filled,

    /// <summary>Grows like the hand of a clock sweeps.</summary>
    Radial,
}

/// <summary>A sprite in its object's area. Without a sprite it is a plain rectangle in its colour.</summary>
public class Image : Graphic
{
    Sprite? _sprite;
    ImageKind _kind;
    Side _from = Side.Left;
    float _fill = 1, _start;
    int _sectors = 1;
    bool _clockwise = true, _fillsMiddle = true, _preserveAspect;

    public Sprite? Sprite { get => _sprite; set => Change(ref _sprite, value); }
    public ImageKind Kind { get => _kind; set => Change(ref _kind, value); }

    /// <summary>For filled and radial images: where the filling starts.</summary>
    public Side From { get => _from; set => Change(ref _from, value); }

    /// <summary>The share that is shown, from 0 to 1.</summary>
    public float Fill { get => _fill; set => Change(ref _fill, value); }

    /// <summary>For radial images.</summary>
    public bool Clockwise { get => _clockwise; set => Change(ref _clockwise, value); }

    /// <summary>For radial images: the degrees between that side and the filling.</summary>
    public float Start { get => _start; set => Change(ref _start, value); }

    /// <summary>For radial images: how many grow at once, each in its share of the turn.</summary>
    public int Sectors { get => _sectors; set => Change(ref _sectors, value); }

    /// <summary>For sliced images.</summary>
    public bool FillsMiddle { get => _fillsMiddle; set => Change(ref _fillsMiddle, value); }

    /// <summary>Fits the sprite into the area instead of stretching it. Sliced and tiled images have no shape to keep.</summary>
    public bool PreserveAspect { get => _preserveAspect; set => Change(ref _preserveAspect, value); }

    /// <summary>Gives the object the size that the sprite was drawn for.</summary>
    public void SetNativeSize()
    {
        if (_sprite is null) return;
        Object.AnchorMax = Object.AnchorMin;
        Object.SizeDelta = _sprite.Size;
    }

    protected override void Build(Mesh mesh, Area area)
    {
        var sprite = _sprite ?? Sprite.White;
        var paint = new Paint(Color, Material, IsAdditive);
        switch (_kind)
        {
            case ImageKind.Simple: mesh.AddSimple(sprite, Shown(area), paint); break;
            case ImageKind.Sliced: mesh.AddSliced(sprite, area, paint, _fillsMiddle); break;
            case ImageKind.Tiled: mesh.AddTiled(sprite, area, paint); break;
            case ImageKind.Filled: mesh.AddFilled(sprite, Shown(area), _from, _fill, paint); break;
            case ImageKind.Radial: mesh.AddRadial(sprite, Shown(area), _from, _clockwise, _fill, paint, _start, _sectors); break;
        }
    }

    /// <summary>The part of the area that the sprite takes. What stays free is shared out by the object's pivot.</summary>
    protected Area Shown(Area area)
    {
        if (!_preserveAspect || _sprite is null || area.IsEmpty) return area;
        var size = _sprite.Size * MathF.Min(area.Width / _sprite.Size.X, area.Height / _sprite.Size.Y);
        var corner = area.BottomLeft + (area.Size - size) * Object.Pivot;
        return Area.At(corner.X, corner.Y, size.X, size.Y);
    }
}
