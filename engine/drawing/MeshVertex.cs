using System.Numerics;

namespace Engine;

/// <summary>Changes the mesh of the graphic on the same object, each time after it was built.</summary>
[OnComponents]
public interface IMeshModifier
{
    /// <param name="mesh">The vertices of the mesh, four for each quad.</param>
    void ModifyMesh(Span<MeshVertex> mesh);
}

/// <summary>
/// A vertex of a mesh that an <see cref="IMeshModifier"/> can change. Of the four Uv fields, shaders only get X and Y of <see cref="Uv0"/>
/// and <see cref="Uv2"/>, and Y of <see cref="Uv3"/>. With <see cref="Material.Colorize"/>, <see cref="Uv2"/> is the strength (X) and the
/// softness (Y) of the highlights, and <see cref="Uv3"/> brightens the midtones (Y).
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
