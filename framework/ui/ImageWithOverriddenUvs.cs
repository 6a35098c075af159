using System.Numerics;

namespace Framework;

/// <summary>Shows a part of its sprite in place of all that there is of it. The limits are shares of that, from the lower left corner.</summary>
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
        var whole = (Sprite ?? Sprite.White).Uv; // its place in a texture that others share
        Vector2 min = new(_minU, _minV), max = new(_maxU, _maxV);
        foreach (ref var corner in mesh.Vertices)
            corner.Uv = whole.BottomLeft + whole.Size * (min + (max - min) * (corner.Uv - whole.BottomLeft) / whole.Size);
    }
}
