namespace Engine;

public enum ImageKind
{
    Simple,

    /// <summary>Stretches the sprite, but its borders keep their width, or shrink if the area is too small for them.</summary>
    Sliced,

    /// <summary>Repeats the sprite, which needs a texture of its own.</summary>
    Tiled,

    /// <summary>Shows a part of the sprite, which grows from one side towards the opposite one.</summary>
    Filled,

    /// <summary>Shows a sector of the sprite, which grows around the middle like the area that a clock hand has passed.</summary>
    Radial,
}

/// <summary>Draws a sprite in its object's area, or a plain rectangle if there is no sprite.</summary>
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

    /// <summary>The side from which a filled or radial image grows.</summary>
    public Side From { get => _from; set => Change(ref _from, value); }

    /// <summary>The visible fraction of a filled or radial image, from 0 to 1.</summary>
    public float Fill { get => _fill; set => Change(ref _fill, value); }

    /// <summary>Whether a radial image grows clockwise.</summary>
    public bool Clockwise { get => _clockwise; set => Change(ref _clockwise, value); }

    /// <summary>The angle at which a radial image starts to grow, in degrees clockwise from the side <see cref="From"/>.</summary>
    public float Start { get => _start; set => Change(ref _start, value); }

    /// <summary>
    /// The number of equal sectors into which a radial image is divided. <see cref="Fill"/> is the visible fraction of each sector.
    /// </summary>
    public int Sectors { get => _sectors; set => Change(ref _sectors, value); }

    /// <summary>Whether a sliced image shows the middle of the sprite in addition to the borders.</summary>
    public bool FillsMiddle { get => _fillsMiddle; set => Change(ref _fillsMiddle, value); }

    /// <summary>Whether to fit the sprite into the area without distortion. Has no effect on sliced and tiled images.</summary>
    public bool PreserveAspect { get => _preserveAspect; set => Change(ref _preserveAspect, value); }

    /// <summary>Gives the object the native size of its sprite.</summary>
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

    /// <summary>
    /// Returns the part of the area that the sprite covers. The object's pivot determines on which side space remains free.
    /// </summary>
    protected Area Shown(Area area)
    {
        if (!_preserveAspect || _sprite is null || area.IsEmpty) return area;
        var size = _sprite.Size * MathF.Min(area.Width / _sprite.Size.X, area.Height / _sprite.Size.Y);
        var corner = area.BottomLeft + (area.Size - size) * Object.Pivot;
        return Area.At(corner.X, corner.Y, size.X, size.Y);
    }
}
