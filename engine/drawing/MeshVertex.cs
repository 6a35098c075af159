using System.Numerics;

namespace Engine;

/// <summary>Changes the finished mesh of the graphic on its object.</summary>
[OnComponents]
public interface IMeshModifier
{
    /// <param name="mesh">The corners of the quads, four for each.</param>
    void ModifyMesh(Span<MeshVertex> mesh);
}

/// <summary>
/// One corner of a mesh as modifiers see it. Shaders read all of it but <see cref="Uv1"/> and parts of the last two:
/// the Colorize program finds shininess and dullness in the first two numbers of <see cref="Uv2"/>, and the boost of its midtones
/// in the second one of <see cref="Uv3"/>.
/// </summary>
public struct MeshVertex
{
    static readonly PerRun<SpanList<MeshVertex>> Scratch = new();

    public Vector2 Position;
    public Color Color;
    public Vector4 Uv0, Uv1, Uv2, Uv3;

    internal static void Modify(Mesh mesh, SceneObject sceneObject)
    {
        Span<MeshVertex> seen = default;
        foreach (var component in sceneObject.Components)
        {
            if (component is not IMeshModifier modifier || !component.Enabled) continue;
            if (seen.IsEmpty) seen = Read(mesh.Vertices);
            modifier.ModifyMesh(seen);
        }
        for (int i = 0; i < seen.Length; i++) seen[i].Write(ref mesh.Vertices[i]);
    }

    static Span<MeshVertex> Read(ReadOnlySpan<Vertex> corners)
    {
        ref var scratch = ref Scratch.Value;
        scratch.Clear();
        var seen = scratch.Add(corners.Length);
        for (int i = 0; i < seen.Length; i++)
        {
            ref readonly var corner = ref corners[i];
            seen[i] = new MeshVertex
            {
                Position = corner.Position,
                Color = corner.Color,
                Uv0 = new(corner.Uv, 0, 0),
                Uv2 = new(corner.Effect.X, corner.Effect.Y, 0, 0),
                Uv3 = new(0, corner.Effect.Z, 0, 0),
            };
        }
        return seen;
    }

    readonly void Write(ref Vertex corner)
    {
        corner.Position = Position;
        corner.Color = Color;
        corner.Uv = new(Uv0.X, Uv0.Y);
        corner.Effect = new Effect(Uv2.X, Uv2.Y, Uv3.Y, corner.Effect.IsAdditive);
    }
}
