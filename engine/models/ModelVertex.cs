using System.Numerics;

namespace Engine;

/// <summary>One corner of a <see cref="Model"/>.</summary>
public record struct ModelVertex(Vector3 Position, Vector3 Normal, Vector2 Uv0 = default)
{
    /// <summary>Additional texture coordinates, which can be used instead of <see cref="Uv0"/>.</summary>
    public Vector2 Uv1, Uv2;

    /// <summary>The colour by which the colours of the model are multiplied at this vertex.</summary>
    public Rgba Color32 = Color.White;

    /// <summary>The index of the bone that moves this vertex, in <see cref="SkinnedModelRenderer.Bones"/>.</summary>
    public int Bone;

    public readonly Vector2 Uv(int channel) => channel switch { 0 => Uv0, 1 => Uv1, _ => Uv2 };
}
