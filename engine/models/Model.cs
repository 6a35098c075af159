using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A solid thing, as corners in space and the triangles between them. y grows upwards, z away from the viewer.</summary>
public sealed class Model
{
    public List<ModelVertex> Vertices { get; } = [];

    /// <summary>Three numbers of corners each, clockwise as one sees it from outside.</summary>
    public List<int> Triangles { get; } = [];

    /// <summary>Filled again and again while the game runs, by what merges or bends others.</summary>
    public bool IsResult { get; init; }

    /// <summary>Adds a flat side without dents. One with four corners shows a whole picture, from the first corner upwards.</summary>
    /// <param name="outline">Clockwise, as one sees it from outside.</param>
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

    /// <summary>Adds another model, moved, and returns its corners here.</summary>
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
