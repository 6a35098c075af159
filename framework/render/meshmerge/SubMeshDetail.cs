namespace Framework;

/// <summary>Which part of a merged model one source has become.</summary>
sealed class SubMeshDetail
{
    public int VertexStart, VertexCount, IndexStart, IndexCount;
    public bool IsMerged, IsMarkedForDeletion;
}
