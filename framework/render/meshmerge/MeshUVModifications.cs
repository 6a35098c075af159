using System.Numerics;

namespace Framework;

/// <summary>Makes a model show another part of its texture.</summary>
/// <param name="OffsetIndex">An optional number that identifies the part of the texture. The modification itself does not use it.</param>
public sealed record MeshUVModification(Vector2 UVScale, Vector2 UVOffset, int OffsetIndex = 0) : IMeshModification
{
    public void Apply(Span<ModelVertex> vertices, Vector2 pivot)
    {
        foreach (ref var vertex in vertices) vertex.Uv0 = UVOffset + UVScale * vertex.Uv0;
    }
}

/// <summary>
/// Scales the texture coordinates of a model. For the shader, stores the <see cref="UVOffset"/> in the third set of texture coordinates.
/// </summary>
/// <param name="OffsetIndex">An optional number that identifies the part of the texture. The modification itself does not use it.</param>
public sealed record MeshUVScaleModification(Vector2 UVScale, Vector2 UVOffset, int OffsetIndex = 0) : IMeshModification
{
    public void Apply(Span<ModelVertex> vertices, Vector2 pivot)
    {
        foreach (ref var vertex in vertices) (vertex.Uv0, vertex.Uv2) = (UVScale * vertex.Uv0, UVOffset);
    }
}

/// <summary>
/// Makes a model show another part of its texture, and stores the model's position in the second set of texture coordinates.
/// </summary>
public sealed record MeshUV1AndUV2Modification(Vector2 UVScale, Vector2 UVOffset) : IMeshModification
{
    /// <summary>
    /// Whether the <see cref="UVOffset"/> also applies to models that are drawn separately, instead of being combined with others into one
    /// mesh.
    /// </summary>
    public bool ApplyOffset { get; init; } = true;

    IMeshModification IMeshModification.Unmerged => ApplyOffset ? this : this with { UVOffset = Vector2.Zero };

    public void Apply(Span<ModelVertex> vertices, Vector2 pivot)
    {
        foreach (ref var vertex in vertices) (vertex.Uv0, vertex.Uv1) = (UVOffset + UVScale * vertex.Uv0, pivot);
    }
}

/// <summary>Stores the model's position in the second set of texture coordinates, for the shader.</summary>
public sealed record MeshUV2Modification : IMeshModification
{
    public void Apply(Span<ModelVertex> vertices, Vector2 pivot)
    {
        foreach (ref var vertex in vertices) vertex.Uv1 = pivot;
    }
}

/// <summary>
/// Scales the texture coordinates of a model. For the shader, also stores the position of the whole model, the x of <see cref="UVOffset"/>
/// and the <see cref="YOffset"/> in each vertex.
/// </summary>
public sealed record MeshUV123Modification(Vector2 UVScale, Vector2 UVOffset, float YOffset) : IMeshModification
{
    public void Apply(Span<ModelVertex> vertices, Vector2 pivot)
    {
        foreach (ref var vertex in vertices) (vertex.Uv0, vertex.Uv1, vertex.Uv2) = (UVScale * vertex.Uv0, pivot, new(UVOffset.X, YOffset));
    }
}
