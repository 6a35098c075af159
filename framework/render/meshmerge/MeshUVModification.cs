/*
 * Maps texture coordinates into a sub-rectangle, in place.
 */
using System.Numerics;
using Engine;

namespace Framework.Render.MeshMerge;

/// <summary>Shows another part of the picture.</summary>
public sealed record MeshUVModification(Vector2 UVScale, Vector2 UVOffset) : IMeshModification
{
    public void Apply(Span<ModelCorner> corners, Vector2 pivot)
    {
        // Repeated calls compound: scale 0.5 with offset 0.5 turns 0 into 0.5, then 0.75.
        foreach (ref var corner in corners) corner.Uv0 = UVOffset + UVScale * corner.Uv0;
    }
}
