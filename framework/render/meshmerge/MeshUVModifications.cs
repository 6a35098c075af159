using System.Numerics;

namespace Framework;

/// <summary>Shows another part of the picture.</summary>
/// <param name="OffsetIndex">Which part that is, for whoever counts them.</param>
public sealed record MeshUVModification(Vector2 UVScale, Vector2 UVOffset, int OffsetIndex = 0) : IMeshModification
{
    public void Apply(Span<ModelVertex> corners, Vector2 pivot)
    {
        foreach (ref var corner in corners) corner.Uv0 = UVOffset + UVScale * corner.Uv0;
    }
}

/// <summary>Leaves it to the shader to move the picture.</summary>
/// <param name="OffsetIndex">Which part that is, for whoever counts them.</param>
public sealed record MeshUVScaleModification(Vector2 UVScale, Vector2 UVOffset, int OffsetIndex = 0) : IMeshModification
{
    public void Apply(Span<ModelVertex> corners, Vector2 pivot)
    {
        foreach (ref var corner in corners) (corner.Uv0, corner.Uv2) = (UVScale * corner.Uv0, UVOffset);
    }
}

/// <summary>Shows another part of the picture and tells where the model stands.</summary>
public sealed record MeshUV1AndUV2Modification(Vector2 UVScale, Vector2 UVOffset) : IMeshModification
{
    /// <summary>Off, a model that is not merged shows the part at the picture's corner.</summary>
    public bool ApplyOffset { get; init; } = true;

    IMeshModification IMeshModification.Unmerged => ApplyOffset ? this : this with { UVOffset = Vector2.Zero };

    public void Apply(Span<ModelVertex> corners, Vector2 pivot)
    {
        foreach (ref var corner in corners) (corner.Uv0, corner.Uv1) = (UVOffset + UVScale * corner.Uv0, pivot);
    }
}

/// <summary>Tells where the model stands.</summary>
public sealed record MeshUV2Modification : IMeshModification
{
    public void Apply(Span<ModelVertex> corners, Vector2 pivot)
    {
        foreach (ref var corner in corners) corner.Uv1 = pivot;
    }
}

/// <summary>Tells where the model stands, and leaves it to the shader to move the picture.</summary>
public sealed record MeshUV123Modification(Vector2 UVScale, Vector2 UVOffset, float YOffset) : IMeshModification
{
    public void Apply(Span<ModelVertex> corners, Vector2 pivot)
    {
        foreach (ref var corner in corners) (corner.Uv0, corner.Uv1, corner.Uv2) = (UVScale * corner.Uv0, pivot, new(UVOffset.X, YOffset));
    }
}
