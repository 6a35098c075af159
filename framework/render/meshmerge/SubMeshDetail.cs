namespace Framework;

/// <summary>Describes the part of a merged model that comes from one source model.</summary>
public sealed class SubMeshDetail
{
    internal SubMeshDetail(MergedMeshID id, Model mesh) =>
        (MergedMeshID, VertexCount, IndexCount) = (id, mesh.Vertices.Count, mesh.Triangles.Count);

    public MergedMeshID MergedMeshID { get; }

    /// <summary>
    /// An optional id with which other code can mark the model that this <see cref="SubMeshDetail"/> describes. Merging does not use it.
    /// </summary>
    public DoubleShortID PathID { get; set; }
    public int VertexStart { get; internal set; }
    public int VertexCount { get; internal set; }
    public int IndexStart { get; internal set; }
    public int IndexCount { get; internal set; }

    /// <summary>The index of the source model within the merged model.</summary>
    public int MeshIndex { get; internal set; }
    public bool IsMerged { get; internal set; }

    /// <summary>Whether the source model will be removed from the merged model.</summary>
    public bool IsMarkedForDeletion { get; internal set; }

    /// <summary>Whether the source model was removed from the merged model.</summary>
    public bool IsReleased { get; internal set; }
}
