using System.Numerics;

namespace Framework;

/// <summary>
/// An image that shows only a part of its sprite. The limits of that part are fractions of the sprite's size, measured from the sprite's
/// lower left corner.
/// </summary>
public sealed class ImageWithOverriddenUvs : Image
{
    float _minU, _maxU = 1, _minV, _maxV = 1;

    public float MinU { get => _minU; set => Change(ref _minU, value); }
    public float MaxU { get => _maxU; set => Change(ref _maxU, value); }
    public float MinV { get => _minV; set => Change(ref _minV, value); }
    public float MaxV { get => _maxV; set => Change(ref _maxV, value); }

    protected override void Build(Mesh mesh, Area area)
    {
        base.Build(mesh, area);
        var whole = (Sprite ?? Sprite.White).Uv; // the sprite's area within a shared texture
        Vector2 min = new(_minU, _minV), max = new(_maxU, _maxV);
        foreach (ref var corner in mesh.Vertices)
            corner.Uv = whole.BottomLeft + whole.Size * (min + (max - min) * (corner.Uv - whole.BottomLeft) / whole.Size);
    }
}
