using System.Numerics;

namespace Engine;

/// <summary>One corner of a <see cref="Model"/>.</summary>
public record struct ModelVertex(Vector3 Position, Vector3 Normal, Vector2 Uv0 = default)
{
    /// <summary>More places in pictures, for whoever shows the model otherwise.</summary>
    public Vector2 Uv1, Uv2;

    /// <summary>Tints what is shown there.</summary>
    public Rgba Color32 = Color.White;

    /// <summary>The one of a <see cref="SkinnedModelRenderer"/> that carries it.</summary>
    public int Bone;

    public readonly Vector2 Uv(int channel) => channel switch { 0 => Uv0, 1 => Uv1, _ => Uv2 };
}
