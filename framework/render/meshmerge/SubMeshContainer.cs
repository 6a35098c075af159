/*
 * Packs source models into the single model of a filter, where each occupies one contiguous run of
 * vertices and of triangle indices, described by its SubMeshDetail. Add appends a run at the end,
 * and RemoveMarked closes the gaps that marked sources leave. The list of details must stay in the
 * order of the runs, because the compaction relies on it.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Framework;

/// <summary>A merged model, which contains its source models one after another.</summary>
public sealed class SubMeshContainer
{
    internal const int MaxVertices = 0xFFFE;

    static readonly PerRun<ushort> CurrentID = new();

    readonly List<SubMeshDetail> _subMeshInfos = [];

    internal SubMeshContainer(ModelFilter filter) => MeshFilter = filter;

    public ushort ID { get; } = CurrentID.Value++;

    /// <summary>The source models in the order in which the merged model contains them.</summary>
    public IReadOnlyList<SubMeshDetail> SubMeshInfos => _subMeshInfos;
    public ModelFilter MeshFilter { get; }
    public Model MergedMesh => MeshFilter.SharedModel!;
    public int VertexCount => MergedMesh.Vertices.Count;
    public int IndexCount => MergedMesh.Triangles.Count;
    public int MeshCount => _subMeshInfos.Count;

    /// <summary>
    /// Ask this before Add, which does not check the limit itself. A total of exactly 65534
    /// vertices still fits.
    /// </summary>
    internal bool HasRoomFor(Model mesh) => MergedMesh.Vertices.Count + mesh.Vertices.Count <= MaxVertices;

    /// <summary>Removes the vertices and triangles of all source models that are marked for deletion.</summary>
    internal void RemoveMarked()
    {
        // The predicate also sets IsReleased on each detail it visits. If none is marked, nothing
        // has to move.
        if (_subMeshInfos.RemoveAll(static detail => detail.IsReleased = detail.IsMarkedForDeletion) == 0) return;
        var corners = CollectionsMarshal.AsSpan(MergedMesh.Vertices);
        var triangles = CollectionsMarshal.AsSpan(MergedMesh.Triangles);
        int vertex = 0, index = 0, meshIndex = 0;
        foreach (var detail in _subMeshInfos)
        {
            // Zero or negative, as runs only move towards the start. If a first source with 4
            // vertices is removed, the next one gets 0 - 4 = -4, and its triangle index 5 becomes
            // 1.
            int shift = vertex - detail.VertexStart;
            if (shift != 0)
            {
                corners.Slice(detail.VertexStart, detail.VertexCount).CopyTo(corners[vertex..]);
                // Source and target can overlap, so the copy must run forwards.
                for (int i = 0; i < detail.IndexCount; i++) triangles[index + i] = triangles[detail.IndexStart + i] + shift;
            }
            (detail.VertexStart, detail.IndexStart, detail.MeshIndex) = (vertex, index, meshIndex++);
            vertex += detail.VertexCount;
            index += detail.IndexCount;
        }
        CollectionsMarshal.SetCount(MergedMesh.Vertices, vertex);
        CollectionsMarshal.SetCount(MergedMesh.Triangles, index);
    }

    /// <param name="placement">Converts world positions into positions in the merged model.</param>
    internal void Add(in EnqueuedMesh added, in Matrix4x4 placement)
    {
        var (mesh, detail, matrix) = (added.Mesh, added.SubMeshDetail, added.LocalToWorldMatrix * placement);
        (detail.VertexStart, detail.VertexCount) = (MergedMesh.Vertices.Count, mesh.Vertices.Count);
        (detail.IndexStart, detail.IndexCount) = (MergedMesh.Triangles.Count, mesh.Triangles.Count);
        // The starts are read before this call because it lengthens both lists.
        var corners = MergedMesh.Add(mesh, matrix);
        added.MeshModification?.Apply(corners, new(matrix.M41, matrix.M43));
        (detail.MeshIndex, detail.IsMerged) = (MeshCount, true);
        _subMeshInfos.Add(detail);
    }
}
