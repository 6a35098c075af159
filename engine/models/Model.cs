using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A three-dimensional model that consists of triangles. y points up, z away from the viewer.</summary>
public sealed class Model
{
    public List<ModelVertex> Vertices { get; } = [];

    /// <summary>The indices of the triangles' vertices: three for each triangle, clockwise as seen from outside.</summary>
    public List<int> Triangles { get; } = [];

    /// <summary>
    /// Whether the model was generated from other models while the game runs. Such models are left out when the models of scene objects are
    /// merged.
    /// </summary>
    public bool IsResult { get; init; }

    /// <summary>
    /// Adds a flat, convex face. A face with four vertices shows the whole texture. The texture's left edge goes from the first vertex up
    /// to the second.
    /// </summary>
    /// <param name="outline">The vertices of the face, clockwise as seen from outside.</param>
    public void AddSide(params ReadOnlySpan<Vector3> outline)
    {
        int first = Vertices.Count;
        var normal = Vector3.Normalize(Vector3.Cross(outline[1] - outline[0], outline[2] - outline[0]));
        for (int i = 0; i < outline.Length; i++)
        {
            Vertices.Add(new(outline[i], normal, new(i is 2 or 3 ? 1 : 0, i is 1 or 2 ? 1 : 0)));
            if (i >= 2) Triangles.AddRange([first, first + i - 1, first + i]);
        }
    }

    /// <summary>Adds a copy of another model, transformed by the matrix. Returns the added vertices.</summary>
    public Span<ModelVertex> Add(Model other, in Matrix4x4 placement)
    {
        int first = Vertices.Count;
        var added = Extend(Vertices, other.Vertices);
        foreach (ref var corner in added)
        {
            corner.Position = Vector3.Transform(corner.Position, placement);
            corner.Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, placement));
        }
        foreach (ref int corner in Extend(Triangles, other.Triangles)) corner += first;
        return added;
    }

    public void Clear()
    {
        Vertices.Clear();
        Triangles.Clear();
    }

    static Span<T> Extend<T>(List<T> list, List<T> by)
    {
        int first = list.Count;
        list.AddRange(by);
        return CollectionsMarshal.AsSpan(list)[first..];
    }
}
