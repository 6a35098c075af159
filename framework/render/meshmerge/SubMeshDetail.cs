namespace Framework;

/// <summary>Which part of a merged model one source has become.</summary>
public sealed class SubMeshDetail
{
    internal SubMeshDetail(MergedMeshID id, Model mesh) =>
        (MergedMeshID, VertexCount, IndexCount) = (id, mesh.Vertices.Count, mesh.Triangles.Count);

    public MergedMeshID MergedMeshID { get; }

    /// <summary>Whatever whoever merges wants to find it by.</summary>
    public DoubleShortID PathID { get; set; }
    public int VertexStart { get; internal set; }
    public int VertexCount { get; internal set; }
    public int IndexStart { get; internal set; }
    public int IndexCount { get; internal set; }

    /// <summary>Its place among the sources of the merged model.</summary>
    public int MeshIndex { get; internal set; }
    public bool IsMerged { get; internal set; }

    /// <summary>It is to leave the merged model.</summary>
    public bool IsMarkedForDeletion { get; internal set; }

    /// <summary>It has left the merged model.</summary>
    public bool IsReleased { get; internal set; }
}
